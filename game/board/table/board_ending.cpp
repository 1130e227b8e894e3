/*
 * Decides when a level is over and plays its ending through the board states. A win first scores
 * the time left, then the cards left on the board, in the bank slot and in the pile, one pause
 * after another, before the result is shown. Even then the level is lost if its challenge was not
 * completed. m_GameOver and m_IsQuit keep an ending from being started twice, and m_Counter paces
 * the steps. EndAtOnce runs through the same states without the pauses.
 */
#include <utility>

#include "engine/data/random.h"
#include "engine/scene/scene_object.h"
#include "game/analytics/events/table_parameters.h"
#include "game/analytics/metrics_manager.h"
#include "game/audio/audio_manager.h"
#include "game/board/cards/card.h"
#include "game/board/challenges/challenge_mode_manager.h"
#include "game/board/challenges/level_challenge_manager.h"
#include "game/board/characters/characters_manager.h"
#include "game/board/piles/bank_slot.h"
#include "game/board/piles/card_pile.h"
#include "game/board/piles/card_stack.h"
#include "game/board/scoring/score_manager.h"
#include "game/board/scoring/time_manager.h"
#include "game/board/table/game_board_manager.h"
#include "game/board/table/gameplay_event_manager.h"
#include "game/board/table/touch_manager.h"
#include "game/core/pools/pool_manager.h"
#include "game/core/windows/window_manager.h"
#include "game/economy/gifts/gift_manager.h"
#include "game/hud/level_end/won_level.h"
#include "game/hud/table/in_game_hud_progression_view.h"
#include "game/hud/table/in_game_hud_window.h"
#include "game/hud/tutorials/tutorial_id.h"
#include "game/hud/tutorials/tutorial_manager.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "game/quests/quest_manager.h"

namespace voyage {
namespace {

constexpr float BANK_CARD_FALL = 0.25f;
constexpr float BETWEEN_PILE_CARDS = 0.1f;

/// The player has come to this level for the first time.
bool IsNewLevel() {
    const auto levels = LevelManager::Instance();
    // The selected world is counted one higher than the progression index. With the indices at
    // world 2 and level 5, only level 5 of world 3 is new.
    return levels->GetCurrentLevelProgressionIndex() == levels->SelectedLevel() &&
           levels->GetCurrentWorldProgressionIndex() + 1 == levels->SelectedWorld();
}

/// A card that is left over brings points, and leaves the table.
void Drop(Card& card, int points, bool force) {
    ScoreManager::Instance()->AddScore(card.Object().WorldPosition(), points, nullptr, "fxScore", "", false, true);
    card.SetState(Card::CARD_STATE::FallToDestroy, force);
}

/// And coins.
void Score(Card& card, int points, GameplayEvent::EventType type, bool force) {
    Drop(card, points, force);
    GameplayEventManager::Instance()->AddEvent(card.GetCoinFXPosition(), {0, false, type});
}

template <class Action>
void AddResultAction(Action ofAce, Action ofRezu) {
    using Character = CharactersManager::CHARACTER;
    const bool isAce = Random::Looks().Float() > 0.5f;
    CharactersManager::Instance()->AddResultAction(isAce ? Character::Ace : Character::Rezu, isAce ? ofAce : ofRezu);
}

}  // namespace

// Forcing the time over leaves m_ForceWin as it was. Otherwise m_ForceWin takes i_Force, even if
// the check then returns early, so an ordinary check resets it to false.
void GameBoardManager::CheckWin(bool i_Force, bool i_ForceTimeOver) {
    if (i_ForceTimeOver)
        TimeManager::Instance()->ForceTimeOver();
    else
        m_Level.m_ForceWin = i_Force;
    // Cards can still leave the board after the level is over, quit or lost, and each of them
    // calls this again; none may start a second ending.
    if (m_Level.m_GameOver || m_Level.m_IsQuit || CurrentState() == BOARD_STATE::LoseGame)
        return;
    if (i_Force || (LevelManager::Instance()->IsChallengeLevel() ? ChallengeModeManager::Instance()->CheckWin()
                                                                 : CheckBoardWinCondition()))
        OnObjectiveCompleted();
}

// With the gold card condition the level is won when no golden card is left, even if others
// remain. Those are then scored in ScoringLevelCard.
bool GameBoardManager::CheckBoardWinCondition() const {
    return PlayedLevel().m_WinCondition == LevelInfos::WinCondition::GoldCard ? GetGoldenCards().empty()
                                                                              : m_CardsOnBoard.empty();
}

void GameBoardManager::OnObjectiveCompleted() {
    // Set before the state changes, so that a CheckWin or LoseGame called from what follows
    // returns at once.
    m_Level.m_GameOver = true;
    SetState(BOARD_STATE::ScoringTimer);
    MetricsManager::Instance()->TrackLevel("Level: Score before Bonus Card Points", TableParameters(), true, true, 0);
    // An obstacle that took its time may have been the last: nothing is left to give up.
    WindowManager::Instance()->RemoveWindow(WindowID::GameQuitConfirmationPopup);
    if (const auto hud = Hud())
        hud->GameIsDone();
}

// A win comes through here twice, from EnterScoringTimer and again from EnterWinGame, so whatever
// is added must bear being repeated.
void GameBoardManager::EndPlay() {
    TimeManager::Instance()->GameEnd();
    UndoManager::Instance()->ClearAllUndos();
    TouchManager::Instance()->Lock(TouchManager::LockLocation::EndGame);
}

void GameBoardManager::EnterScoringTimer() {
    m_Playing = false;
    CharactersManager::Instance()->ClearQueue();
    EndPlay();
    m_Counter = m_TimeBetweenTimerAndBoardScore;
    const auto hud = Hud();
    if (!hud)
        return;
    hud->ShowEndOfGame(false);
    hud->ShowExtraCards(false);
    const auto score = ScoreManager::Instance();
    // With 20 seconds left and 50 points per second the bonus is 1000. With no time left, no bonus
    // is shown.
    if (const int seconds = TimeManager::Instance()->GetCurrentTimeSpan(); seconds > 0)
        hud->GetProgressionView()->ShowTimeBonus(
            score->AddScore({}, seconds * score->m_PointsPerSec, nullptr, "", "", false, true));
}

void GameBoardManager::UpdateScoringTimer() {
    // The pause is not asked for while a tutorial is showing, so the scoring waits for the lesson
    // to end.
    if (!TutorialManager::Instance()->m_IsInTuto && IsCountedDown())
        SetState(BOARD_STATE::ScoringLevelCard);
}

void GameBoardManager::EnterScoringLevelCard() {
    m_Counter = m_TimeBetweenBoardCardScoreFall;
}

// Drops one random card for each pause. When none is left the bank slot's state is entered only if
// it holds a card, since EnterScoringBankSlotCard relies on there being one.
void GameBoardManager::UpdateScoringLevelCard() {
    if (!IsCountedDown())
        return;
    if (m_CardsOnBoard.empty())
        return SetState(m_BankSlot->m_BankCard ? BOARD_STATE::ScoringBankSlotCard : BOARD_STATE::ScoringHouseCard);
    // The upper bound is exclusive: with five cards the index runs from 0 to 4.
    const int place = Random::Looks().Int(0, static_cast<int>(m_CardsOnBoard.size()));
    // A copy of the reference, because the entry is erased before the card is scored.
    const Ref<Card> card = m_CardsOnBoard[place];
    m_CardsOnBoard.erase(m_CardsOnBoard.begin() + place);
    Score(*card, ScoreManager::Instance()->m_PointsPerLevelCards, GameplayEvent::EventType::Remaining, true);
    if (const auto hud = Hud())
        hud->RefreshCardCount();
    m_Counter = m_CardsOnBoard.empty() ? m_TimeBetweenBoardScoreAndHouseScore : m_TimeBetweenBoardCardScoreFall;
}

void GameBoardManager::EnterScoringBankSlotCard() {
    // The slot is emptied as its card is taken, so the ClearBoard that follows the scoring no
    // longer finds the card there.
    Score(*std::exchange(m_BankSlot->m_BankCard, nullptr), ScoreManager::Instance()->m_PointsPerHouseCards,
          GameplayEvent::EventType::Remaining, false);
    m_Counter = BANK_CARD_FALL;
}

void GameBoardManager::UpdateScoringBankSlotCard() {
    if (IsCountedDown())
        SetState(BOARD_STATE::ScoringHouseCard);
}

void GameBoardManager::EnterScoringHouseCard() {
    m_Counter = m_TimeBetweenHouseCardScoreFall;
    m_CardsStack->Fall();
}

void GameBoardManager::UpdateScoringHouseCard() {
    // This is a reference to the live queue, so the test that follows TakeFrontCard already sees
    // it without that card and can choose the longer-term pause before the result.
    const auto& cards = m_CardPile->m_CardQueue;
    if (cards.empty())
        AudioManager::Instance()->Stop(LevelManager::Instance()->IsChallengeLevel() ? AudioID_Global::mus_challenge
                                                                                    : AudioID_Global::mus_gameplay);
    if (!IsCountedDown())
        return;
    if (!cards.empty()) {
        Score(m_CardPile->TakeFrontCard(), ScoreManager::Instance()->m_PointsPerHouseCards,
              GameplayEvent::EventType::House, false);
        m_Counter = cards.empty() ? m_TimeBetweenHouseScoreAndWinGame : m_TimeBetweenHouseCardScoreFall;
        return;
    }
    // Bonus cards still on their way hold the state open. Once they are in the queue they are
    // scored like the others.
    if (BonusCardsComing() > 0)
        return;
    // Clearing the board is not enough if the level's challenge was missed. The loss is set here
    // directly, because LoseGame returns early once m_GameOver is true.
    const bool isWon = LevelChallengeManager::Instance()->HasCompletedChallenge();
    if (isWon)
        PoolManager::Instance()->GetObjectForType("fxGameComplete");
    else
        m_Level.m_LoseGameType = LoseGameType::challenge;
    ClearBoard();
    SetState(isWon ? BOARD_STATE::WinGame : BOARD_STATE::LoseGame);
}

void GameBoardManager::EndAtOnce() {
    if (!IsEnding())
        return;
    // What the count would wait for.
    TutorialManager::Instance()->RemoveTutorial(false);
    // The number is taken before the counters are zeroed, and the cards then go straight into the
    // pile, so that the loop below scores them without waiting for their flight.
    if (const int coming = BonusCardsComing(); coming > 0) {
        m_Level.m_CardsToFeed = m_ExtraCardMovingToPile = 0;
        m_CardPile->AddPileCard(coming, Card::PILECARD_FEEDING_STATE::Direct);
    }
    // The counter is zeroed on each pass because the states set new pauses as they go. The loop
    // relies on the order of BOARD_STATE: the scoring states must come before WinGame, and
    // LoseGame must not, or it would not stop there.
    while (CurrentState() < BOARD_STATE::WinGame) {
        m_Counter = 0;
        m_Board_SM.OnUpdate();
    }
}

void GameBoardManager::EnterWinGame() {
    const auto metrics = MetricsManager::Instance();
    // Asked before OnGameCompleted records the win, and kept, so that the tracking further down
    // reports the same answer.
    const bool isNew = IsNewLevel();
    ScoreManager::Instance()->FinishCounting();
    m_Counter = m_WinGame_Delay;
    WonLevel::Write();
    GameplayEventManager::Instance()->OnGameEnded(TimeManager::Instance()->GetCurrentTimeSpan(), true);
    QuestManager::Instance()->OnLevelSuccess(GameplayEventManager::Instance()->HouseCardsLeft());
    GiftManager::Instance()->OnFinishLevel();
    EndPlay();
    LevelManager::Instance()->m_LevelData.OnGameCompleted(isNew);
    if (const auto hud = Hud()) {
        hud->HideBankSlotPrice();
        hud->GetProgressionView()->WinGame();
    }
    AudioManager::Instance()->Play(AudioID_Global::ui_win_jingle);
    metrics->TrackLevelCompleted(isNew);
    WonLevel::Settle();
    if (m_Level.m_FTUELevel)
        metrics->Track("FTUE: Level 1 Complete", Json::Object(), true, true, true, 0);
}

void GameBoardManager::UpdateWinGame() {
    // The first test lets the result appear only once, as it fails when the pause has run out. It
    // also means that m_WinGame_Delay must be above zero for a result to be shown.
    if (m_Counter > 0 && IsCountedDown())
        ShowResult();
}

// A challenge level supplies its own result action. Otherwise one of two characters, picked at
// random, presents the result, except where the star lesson is still due and the HUD shows it
// directly.
void GameBoardManager::ShowResult() {
    const auto levels = LevelManager::Instance();
    const auto tutorials = TutorialManager::Instance();
    if (LevelManager::Instance()->IsChallengeLevel())
        return PlayedLevel().AddResultAction(true);
    // The lesson about stars wants the popup at once.
    if (const auto hud = Hud(); hud && levels->SelectedWorld() == 1 && levels->SelectedLevel() == 2 &&
                                !tutorials->IsTutorialDone(TutorialId::STAR_SYSTEM))
        return hud->ShowGameOver(true, {this, &GameBoardManager::OnGameWin});
    using Action = CharactersManager::CHARACTERS_ACTIONS;
    AddResultAction(Action::AceWin, Action::RezuWin);
}

void GameBoardManager::OnGameWin() {
    TutorialManager::Instance()->SetTutorialDone(TutorialId::MATCHING_CARDS, true);
    WindowManager::Instance()->AddWindow(WindowID::GameWinPopup);
}

// Does nothing once the level is won or quit, so a loss that comes late, during the scoring,
// cannot overturn the win.
void GameBoardManager::LoseGame(LoseGameType i_Type) {
    if (m_Level.m_GameOver || m_Level.m_IsQuit)
        return;
    m_Level.m_LoseGameType = i_Type;
    SetState(BOARD_STATE::LoseGame);
}

void GameBoardManager::QuitGame() {
    m_Playing = false;
    m_Level.m_IsQuit = true;
    // An ending or a deal in progress is stopped by going to Idle. In Play the state may stay,
    // since m_IsQuit already keeps CheckWin and LoseGame from acting.
    if (IsEnding() || CurrentState() != BOARD_STATE::Play)  // else it ends, or begins, behind whoever has left it
        SetState(BOARD_STATE::Idle);
    BoosterData& boosters = SavedGame().m_BoosterData;
    // They were paid for this level, though the deal may not have shown them.
    for (const auto type : boosters.GetActivatedBoostersList())
        boosters.SetActive(type, false);
}

void GameBoardManager::EnterLoseGame() {
    m_Playing = false;
    GameplayEventManager::Instance()->OnGameEnded(0, false);
    EndPlay();
    ScoreManager::Instance()->m_SetInactive.Raise();
    QuestManager::Instance()->OnLevelFailed();
    m_Counter = m_LoseGame_Delay;
    if (const auto hud = Hud()) {
        hud->HideBankSlotPrice();
        hud->ShowEndOfGame(false);
        hud->ShowExtraCards(false);
    }
}

void GameBoardManager::UpdateLoseGame() {
    // Shows the window once, by the same rule as UpdateWinGame, so m_LoseGame_Delay must be above
    // zero as well.
    if (m_Counter > 0 && IsCountedDown())
        ShowLoseWindow();
}

void GameBoardManager::ShowLoseWindow() {
    GiftManager::Instance()->CheckForNewGiftBox();
    if (LevelManager::Instance()->IsChallengeLevel()) {
        const auto characters = CharactersManager::Instance();
        // The no more moves action is taken back both if it is showing and if it is still queued,
        // so that it cannot get in the way of the result.
        characters->RemoveAceNoMoreMoves();
        characters->UnQueueAceNoMoreMoves();
        return PlayedLevel().AddResultAction(false);
    }
    using Action = CharactersManager::CHARACTERS_ACTIONS;
    AddResultAction(Action::AceLose, Action::RezuLose);
}

void GameBoardManager::ClearBoard() {
    const auto pools = PoolManager::Instance();
    for (auto* cards : {&m_CardsOnBoard, &m_DroppingCards})
        while (!cards->empty()) {
            // The entry leaves the list before its object is pooled, so a call back into
            // ForgetCard during the pooling cannot upset the loop. Empty references are dropped
            // without pooling.
            const Ref<Card> card = cards->back();
            cards->pop_back();
            if (card)
                pools->PoolObject(&card->Object());
        }
    if (const auto hud = Hud())
        hud->RefreshCardCount();
    if (LevelManager::Instance()->IsChallengeLevel())
        ChallengeModeManager::Instance()->ClearBoard();
    m_CardID = 0;
    m_CardPile->Clear();
    m_CardsStack->Clear();
    m_BankSlot->Clear();

    // Some are in no list: those on their way into the pile, and those that vanish after a clear. And no
    // effect of this level may decide anything in the next.
    m_Level.m_CardsToFeed = m_ExtraCardMovingToPile = 0;
    for (const char* kind : {"Card", "fxAddCard", "fxObstacleClock_GameOver", "fxShelly_ScreenShake"})
        pools->DeActivateObjectsByType(kind);
}

// Cards left in the pile fall one by one and bring points but no coins, since Drop adds no
// gameplay event. The pause follows the last card too: five cards take half a second before the
// board is cleared.
Routine GameBoardManager::RemovePileCardsDelayed() {
    while (!m_CardPile->m_CardQueue.empty()) {
        Drop(m_CardPile->TakeFrontCard(), ScoreManager::Instance()->m_PointsPerHouseCards, false);
        co_await Seconds(BETWEEN_PILE_CARDS);
    }
    ClearBoard();
}

}  // namespace voyage
