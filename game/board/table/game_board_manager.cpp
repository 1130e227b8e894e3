/*
 * Runs a level from set-up to scoring through a state machine whose steps are registered in
 * Created. Play resets the table and spends the armed boosters, and StartGame opens it to the
 * player. FrameStep updates the machine and then does the work that runs beside the states:
 * turning cards, marks, wind, bonus cards and lessons. Events leave requests in flags such as
 * m_HasTableChanged and m_CheckForetelling, which are served once NoMoreCardMovement finds the
 * table at rest. Most data of a single level sits in m_Level, replaced as a whole by BeginLevel.
 */
#include "game/board/table/game_board_manager.h"

#include <algorithm>

#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"
#include "game/analytics/metrics_manager.h"
#include "game/audio/audio_manager.h"
#include "game/board/cards/card.h"
#include "game/board/characters/characters_manager.h"
#include "game/board/levels/tuning_manager.h"
#include "game/board/obstacles/obstacle.h"
#include "game/board/piles/bank_slot.h"
#include "game/board/piles/card_deck_manager.h"
#include "game/board/piles/card_pile.h"
#include "game/board/piles/card_stack.h"
#include "game/board/scoring/score_manager.h"
#include "game/board/scoring/time_manager.h"
#include "game/board/table/touch_manager.h"
#include "game/core/application/application_manager.h"
#include "game/core/pools/pool_manager.h"
#include "game/core/windows/board_pause.h"
#include "game/core/windows/window_manager.h"
#include "game/hud/table/in_game_hud_window.h"
#include "game/hud/tutorials/tutorial_id.h"
#include "game/hud/tutorials/tutorial_manager.h"
#include "game/journal/travel_bonus_manager.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "game/quests/quest_manager.h"
#include "game/social/thank_friend_manager.h"

namespace voyage {
namespace {

constexpr float FIRST_TURN_DELAY = 0.1f;
constexpr float NEXT_TURN_DELAY = 0.05f;
constexpr float START_LOCK = 1;
constexpr float TUTORIAL_DELAY = 0.5f;
// Assigned as a depth rather than added to the old one, so StartBlurAnim can be called twice with
// the same value without moving the board further.
constexpr float BEHIND_THE_BLUR = -20;

void SetDepth(SceneObject& object, float depth) {
    const Vector3 place = object.Position();
    object.SetPosition({place.x, place.y, depth});
}

/// True when the player had armed one for this level.
bool UseBooster(BoosterData::BoosterType type, const char* event, const char* item) {
    BoosterData& boosters = SavedGame().m_BoosterData;
    // An armed booster is used up by this call, so it should run once per level for each type.
    if (!boosters.IsActive(type))
        return false;
    boosters.ChangeBoosterNumber(type, -1, "pre_level");
    MetricsManager::Instance()->TrackUseBooster(event, item, 1, "in_level", GameBoardManager::Instance()->CardMove);
    return true;
}

}  // namespace

void GameBoardManager::Describe(Members& members) {
    members.Field("m_GameBoardRoot", m_GameBoardRoot);
    members.Field("m_CardsStack", m_CardsStack);
    members.Field("m_CardPile", m_CardPile);
    members.Field("m_BankSlot", m_BankSlot);
    members.Field("m_SpotlightPrefab", m_SpotlightPrefab);

    members.Field("m_InitialClearDelay", m_InitialClearDelay);
    members.Field("m_TimeBetweenClearCards", m_TimeBetweenClearCards);
    members.Field("m_TimeBetweenPilCards", m_TimeBetweenPilCards);
    members.Field("m_TimeBeforeTurnCards", m_TimeBeforeTurnCards);
    members.Field("m_TimeBetweenBoardCards", m_TimeBetweenBoardCards);
    members.Field("m_TimeBeforeGameStart", m_TimeBeforeGameStart);
    members.Field("m_CardMoveTime", m_CardMoveTime);
    members.Field("m_PileCardMoveTime", m_PileCardMoveTime);
    members.Field("m_BankCardMoveTime", m_BankCardMoveTime);
    members.Field("m_WinGame_Delay", m_WinGame_Delay);
    members.Field("m_LoseGame_Delay", m_LoseGame_Delay);
    members.Field("m_TimeBetweenWindyCard", m_TimeBetweenWindyCard);
    members.Field("m_TimedMarker", m_TimedMarker);
    members.Field("m_TimeBetweenBoosters", m_TimeBetweenBoosters);
    members.Field("m_TimeBetweenTimerAndBoardScore", m_TimeBetweenTimerAndBoardScore);
    members.Field("m_TimeBetweenBoardScoreAndHouseScore", m_TimeBetweenBoardScoreAndHouseScore);
    members.Field("m_TimeBetweenBoardCardScoreFall", m_TimeBetweenBoardCardScoreFall);
    members.Field("m_TimeBetweenHouseScoreAndWinGame", m_TimeBetweenHouseScoreAndWinGame);
    members.Field("m_TimeBetweenHouseCardScoreFall", m_TimeBetweenHouseCardScoreFall);

    members.State("m_Playing", m_Playing);
    members.State("m_CardsOnBoard", m_CardsOnBoard);
    members.State("m_NumCardsLeftOnBoard", m_NumCardsLeftOnBoard);
    members.State("CardMove", CardMove);
    members.State("ExtraMoveUsed", ExtraMoveUsed);
    // Listed under the plain member name, although the value lives in m_Level.
    members.State("m_GameOver", m_Level.m_GameOver);
}

void GameBoardManager::AddState(BOARD_STATE state, Step update, Step enter, Step exit) {
    const int number = static_cast<int>(state);
    m_Board_SM.AddState(number);
    // A null step gets no callback. Idle therefore registers a state with nothing to do, and Play
    // has an enter step but no update.
    for (const auto& [type, step] :
         {std::pair(StateMachine::UPDATE, update), {StateMachine::ENTER, enter}, {StateMachine::EXIT, exit}})
        if (step)
            m_Board_SM.AddCallback(number, type, {this, step});
}

void GameBoardManager::Created() {
    Singleton::Created();
    BoardPause::SetTable({this, &GameBoardManager::Pause});
    using Board = GameBoardManager;
    AddState(BOARD_STATE::Idle, nullptr);
    AddState(BOARD_STATE::InitializeWait, &Board::UpdateInitializeWait);
    AddState(BOARD_STATE::InitializeGameBoard, &Board::UpdateInitializeGameBoard, &Board::EnterInitializeGameBoard,
             &Board::ExitInitializeGameBoard);
    AddState(BOARD_STATE::InitializePile, &Board::UpdateInitializePile);
    AddState(BOARD_STATE::InitializeBoosters, &Board::UpdateInitializeBoosters);
    AddState(BOARD_STATE::TurnCards, &Board::UpdateTurnCards);
    AddState(BOARD_STATE::InitializeBankSlot, &Board::UpdateInitializeBankSlot);
    AddState(BOARD_STATE::DelayPlay, &Board::UpdateDelayPlay, nullptr, &Board::ExitDelayPlay);
    AddState(BOARD_STATE::Play, nullptr, &Board::EnterPlay);
    AddState(BOARD_STATE::FeedNewCards, &Board::UpdateFeedNewCards);
    AddState(BOARD_STATE::ScoringTimer, &Board::UpdateScoringTimer, &Board::EnterScoringTimer);
    AddState(BOARD_STATE::ScoringLevelCard, &Board::UpdateScoringLevelCard, &Board::EnterScoringLevelCard);
    AddState(BOARD_STATE::ScoringBankSlotCard, &Board::UpdateScoringBankSlotCard, &Board::EnterScoringBankSlotCard);
    AddState(BOARD_STATE::ScoringHouseCard, &Board::UpdateScoringHouseCard, &Board::EnterScoringHouseCard);
    AddState(BOARD_STATE::WinGame, &Board::UpdateWinGame, &Board::EnterWinGame);
    AddState(BOARD_STATE::LoseGame, &Board::UpdateLoseGame, &Board::EnterLoseGame);
}

void GameBoardManager::Started() {
    Player().CalculateATWTuningGroup();
}

void GameBoardManager::Destroyed() {
    // At shutdown the pool may be gone before the table is.
    if (PoolManager::Exists())
        PoolManager::Instance()->ClearPool();
    Time::SetScale(1);  // a message may have stopped the level that now ends
    Singleton::Destroyed();
}

bool GameBoardManager::IsCountedDown() {
    m_Counter -= Time::Delta();
    return m_Counter <= 0;
}

// Returns true when the level begins with foretelling or extra cards, including the foretelling
// that world 1, level 2 gives without a booster.
bool GameBoardManager::Play() {
    ApplicationManager::Instance()->m_CurrentGameMode = ApplicationManager::GAME_MODE::Play;
    // Has to come first: it clears m_Level and all touch locks, and would wipe out the foretelling
    // flag and the Intro lock set further down.
    BeginLevel();
    m_CardsStack->Init();
    m_BankSlot->Init();
    TravelBonusManager::Instance()->ShouldPlayTuto = true;
    TuningManager::Instance()->InitGame();
    if (const auto hud = Hud())
        hud->ResetExtraCardPrice();

    const auto levels = LevelManager::Instance();
    if (!levels->IsAirportMode() && levels->SelectedWorld() == 1 && levels->SelectedLevel() == 2)
        m_Level.m_IsForetellingActivated = true;
    // Asked even if foretelling is already on, so an armed booster is spent in world 1, level 2 as
    // well.
    if (UseBooster(BoosterData::BoosterType::Foretelling, "Foretelling", "booster_foretelling"))
        m_Level.m_IsForetellingActivated = true;
    // Kept in a variable rather than called in the return statement, where || would skip it, and
    // leave the booster unspent, whenever foretelling is active.
    const bool hasExtraCards = UseBooster(BoosterData::BoosterType::ExtraCard, "ExtraCard", "booster_extracard");
    // Held until StartGame releases it, so the player can't touch the cards while the table is
    // being set up.
    TouchManager::Instance()->Lock(TouchManager::LockLocation::Intro);
    return m_Level.m_IsForetellingActivated || hasExtraCards;
}

void GameBoardManager::BeginLevel() {
    // Routines and delayed calls of the previous level are stopped before the data changes, or
    // they could still act on the new one.
    StopAllRoutines();
    CancelCalls();
    TouchManager::Instance()->ClearAllLocks();
    CharactersManager::Instance()->ResetAllCharacters();
    // Resets the whole of m_Level at once. Members outside it need their own line, as below, so a
    // new value that belongs to one level is best kept inside m_Level.
    m_Level = {};
    m_Playing = m_RemoveWindyCard = false;
    m_HasTableChanged = m_CheckForetelling = false;
    m_TimeMarkerToAdd = BoosterUsed = 0;
    CardDeckManager::Instance()->Initialize();
    InitializeBoard();
}

void GameBoardManager::StartGame() {
    m_CardPile->StartHouseCountIn();
    QuestManager::Instance()->LevelStart();
    ThankFriendManager::Instance()->OnGameStart();
    MetricsManager::Instance()->AdvanceState(MetricsManager::State::Play);
    const auto data = GameDataManager::Instance();
    data->m_MapNotes.ForgetNextStop();
    data->m_GameInfos.m_UserAttributesData.IncrementValue("LevelStartTotal", 1);
    CardMove = PwrUpUsed = ExtraMoveUsed = ExtraTimeUsed = 0;
    // Set before the first card is picked and the lessons start, since checks such as
    // IsNoMorePossibleMoves and ShowTutorials do nothing useful until the level counts as playing.
    m_Playing = true;
    m_StartGameLockDelay = START_LOCK;

    m_CardPile->PickNextCard(true);
    ThankFriendManager::Instance()->OnCardPlayed();
    TouchManager::Instance()->Unlock(TouchManager::LockLocation::Intro);
    UndoManager::Instance()->StartGame();
    QuestManager::Instance()->OnStartGame();
    ShowFirstTutorial();
    TimeManager::Instance()->Unpause(TimeManager::PauseLocation::Init);

    const auto levels = LevelManager::Instance();
    // There may be no selected level, in which case only the level data below hears of the start.
    if (LevelInfos* level = levels->GetSelectedLevel())
        level->OnGameStarted();
    levels->m_LevelData.OnGameStart();
    MetricsManager::Instance()->TrackLevelStart();
}

void GameBoardManager::ShowFirstTutorial() {
    const auto levels = LevelManager::Instance();
    const auto tutorials = TutorialManager::Instance();
    if (levels->IsAirportMode())
        return;
    const auto placed = tutorials->GetTutorialAtLevelWithTrigger(levels->SelectedWorld(), levels->SelectedLevel(),
                                                                 {TutorialManager::Trigger::game});
    if (placed.empty())
        return;
    // If several lessons are placed here, only the last one listed is shown.
    const TutorialId id = placed.back().m_Id;
    if (id != TutorialId::MATCHING_CARDS) {
        tutorials->ShowTutorial(id, TUTORIAL_DELAY, {}, true, false);
        return;
    }
    // This lesson alone gets a callback, which turns on foretelling when it is completed.
    // m_FTUELevel records whether it really came up, and the start is tracked only then.
    m_Level.m_FTUELevel =
        tutorials->ShowTutorial(id, TUTORIAL_DELAY, {this, &GameBoardManager::OnTutorialCardComplete}, true, false);
    if (m_Level.m_FTUELevel)
        MetricsManager::Instance()->Track("FTUE: Level 1 Start", Json::Object(), true, true, true, 0);
}

void GameBoardManager::OnTutorialCardComplete(TutorialId) {
    // Only asks for the marks; they appear in a later FrameStep, when the board is in Play,
    // unlocked and at rest.
    m_CheckForetelling = true;
    m_Level.m_IsForetellingActivated = true;
}

void GameBoardManager::FrameStep() {
    // Runs before the checks below, so they already see what the current state's step has changed.
    m_Board_SM.OnUpdate();
    if (m_StartGameLockDelay > 0)
        m_StartGameLockDelay -= Time::Delta();
    TurnNextCard();
    PlaceTimedMarkers();
    // The request stays set until all conditions hold, so one made during a deal or under a touch
    // lock is delayed, not lost.
    if (m_CheckForetelling && CurrentState() == BOARD_STATE::Play && !TouchManager::Instance()->Locked() &&
        NoMoreCardMovement()) {
        CheckForetellingMarker();
        m_CheckForetelling = false;
    }
    MoveWind();
    if (m_HasTableChanged && !IsEnding() && NoMoreCardMovement()) {
        // Cleared before the calls, so a table change that they cause asks for another pass
        // instead of being wiped out.
        m_HasTableChanged = false;
        CheckNoMorePossibleMoves();
        if (CurrentState() == BOARD_STATE::Play)  // else cards are on their way into the pile
            m_CardPile->OfferExtraCards();
    }
    FeedBonusCard();
    ShowTutorials();
}

bool GameBoardManager::IsEnding() const {
    // Reads the next state, so an ending already requested counts before it is entered. The
    // comparison relies on the order of BOARD_STATE: ScoringTimer and all states numbered after it
    // count as ending, and a state used during play must come before it.
    return static_cast<BOARD_STATE>(m_Board_SM.NextState()) >= BOARD_STATE::ScoringTimer;
}

void GameBoardManager::TurnNextCard() {
    if (m_CardsToTurn.empty()) {
        // Reset while the queue is empty, so each new batch waits 0.1 s before its first card and
        // 0.05 s before the others. Three cards queued together turn at about 0.1, 0.15 and 0.2 s.
        m_CardToTurnDelay = FIRST_TURN_DELAY;
        return;
    }
    m_CardToTurnDelay -= Time::Delta();
    if (m_CardToTurnDelay > 0)
        return;
    // Set anew rather than added to the remainder, so a long frame still turns only one card.
    m_CardToTurnDelay = NEXT_TURN_DELAY;
    const Ref<Card> card = m_CardsToTurn.front();
    m_CardsToTurn.erase(m_CardsToTurn.begin());
    // Passes from the waiting list to the turning list within one call, so NoMoreCardMovement
    // never sees the card missing from both.
    m_TurningCards.push_back(card);
    card->TurnCard(false);
    AudioManager::Instance()->Play(AudioID_Global::ca_deal);
}

void GameBoardManager::ShowTutorials() {
    auto& waiting = m_Level.m_TutorialToShow;
    const auto characters = CharactersManager::Instance();
    // Lessons wait while a character is on either side or cards are moving; the list is kept for a
    // later frame.
    if (waiting.empty() || !m_Playing || characters->CurrentActiveLeftCharacter() ||
        characters->CurrentActiveRightCharacter() || !NoMoreCardMovement())
        return;
    while (!waiting.empty()) {
        const TutorialId id = waiting.back();
        waiting.pop_back();
        // Taken from the back, so the last one added comes first. The timed-marker lesson is
        // dropped, not put back, if the streak can't go on at this moment.
        if (id != TutorialId::TIMED_MARKERS || CanStreakGoOn())
            TutorialManager::Instance()->ShowTutorial(id, 0, {}, true, false);
    }
}

bool GameBoardManager::CanStreakGoOn() const {
    const auto canTurnBlue = [](const Ref<Card>& card) { return card->IsTimedMarkerAvailable(); };
    // The combo must equal the lesson's streak exactly; a longer one doesn't count. One card that
    // can take a marker is too few, two are enough.
    return ScoreManager::Instance()->GetCombo() == ScoreManager::STREAK_OF_LESSON && IsAnyPossibleMatchOnBoard() &&
           std::ranges::count_if(m_CardsOnBoard, canTurnBlue) > 1;  // one may be the next to be played
}

bool GameBoardManager::NoMoreCardMovement() const {
    // An obstacle keeps the table busy while its card isn't idle or while it is itself hiding.
    // Cards of kind None are passed over.
    const auto hasMovingObstacle = [](const Ref<Card>& card) {
        const Obstacle* obstacle = card->GetObstacle();
        return obstacle && card->m_CardInfos.m_Obstacle != ObstacleKind::None && (!card->IsIdle() || obstacle->m_Hide);
    };
    // Cards still owed by Rezu or as a bonus count as moving, although they don't exist yet.
    // Marks, lessons and the check for remaining moves all wait on this answer, so any new list of
    // cards in flight has to be added here.
    return m_DroppingCards.empty() && m_CardsToTurn.empty() && m_TurningCards.empty() && m_CardsToClear.empty() &&
           m_CardsStack->m_CardMovingToStack.empty() && m_BankSlot->m_CardsMovingToBank.empty() &&
           m_CardPile->m_CardMovingToPile.empty() && m_Level.m_RezuCardsToFeed <= 0 && BonusCardsComing() <= 0 &&
           std::ranges::none_of(m_CardsOnBoard, hasMovingObstacle);
}

void GameBoardManager::Pause(bool i_Pause) {
    // Sets and releases only the Popup hold; the Init hold is released by StartGame.
    if (i_Pause)
        TimeManager::Instance()->Pause(TimeManager::PauseLocation::Popup);
    else
        TimeManager::Instance()->Unpause(TimeManager::PauseLocation::Popup);
    MetricsManager::Instance()->PauseState(i_Pause);
    // They lie over what holds the level, and need time: a lesson's speaker must come, the journal's cards must turn, a
    // journey must end.
    const auto windows = WindowManager::Instance();
    const bool mustGoOn = windows->GetWindow(WindowID::TutorialPopup) ||
                          windows->GetWindow(WindowID::TransitionWindow) ||
                          windows->GetWindow(WindowID::TravelJournalPopup);
    // With the journal open a pause keeps the scale at 1, while the level's timer is still held by
    // the pause above. Resuming sets 1 in either case.
    Time::SetScale(i_Pause && !mustGoOn ? 0 : 1);
    // During a lesson the characters' camera stays at the depth it has.
    if (!TutorialManager::Instance()->m_IsInTuto)
        CharactersManager::Instance()->ChangeCameraDepth(i_Pause ? CharactersManager::CAMERA_BACK_DEPTH
                                                                 : CharactersManager::CAMERA_FRONT_DEPTH);
}

Ref<InGameHUDWindow> GameBoardManager::Hud() {
    // Looked up on first use and then kept. A failed lookup isn't remembered, so the next call
    // tries again, and callers must be ready for an empty result.
    if (!m_Hud && WindowManager::Exists())
        m_Hud = WindowManager::Instance()->GetWindow<InGameHUDWindow>();
    return m_Hud;
}

void GameBoardManager::StartBlurAnim(bool i_Blur) {
    const float depth = i_Blur ? BEHIND_THE_BLUR : 0;
    // The bank's parent is moved separately from the board's root, and skipped if there is none.
    // The root itself must be set.
    if (SceneObject* bank = m_BankSlot->Object().Parent())
        SetDepth(*bank, depth);
    SetDepth(*m_GameBoardRoot, depth);
}

}  // namespace voyage
