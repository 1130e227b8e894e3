/*
 * Builds the board for the selected level and deals it through a chain of board states.
 * InitializeBoard makes the cards and hands the pile its own, then StartBoardFeeding enters the
 * first state. From there the board cards, the pile, the booster intros, the turning of cards and
 * the bank slot price follow one another until Play begins. The states share m_Counter: a step
 * sets the pause, and the next step waits until it has run out.
 */
#include <algorithm>

#include <glm/geometric.hpp>

#include "engine/base/log.h"
#include "engine/data/random.h"
#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"
#include "game/audio/audio_manager.h"
#include "game/board/cards/card.h"
#include "game/board/challenges/challenge_mode_manager.h"
#include "game/board/challenges/level_challenge_manager.h"
#include "game/board/levels/level_card_infos.h"
#include "game/board/levels/tuning_manager.h"
#include "game/board/obstacles/kinds/draw_obstacles.h"
#include "game/board/obstacles/kinds/obstacle_oil.h"
#include "game/board/piles/bank_slot.h"
#include "game/board/piles/card_pile.h"
#include "game/board/scoring/time_manager.h"
#include "game/board/table/game_board_manager.h"
#include "game/board/table/game_mode_manager.h"
#include "game/board/table/gameplay_event_manager.h"
#include "game/core/application/application_manager.h"
#include "game/core/windows/window_manager.h"
#include "game/devtools/editor/level_editor_manager.h"
#include "game/hud/table/in_game_hud_window.h"
#include "game/liveops/leanplum_manager.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"

namespace voyage {
namespace {

constexpr float WAIT_BEFORE_DEAL = 0.3f;  // from when the curtain begins to open
constexpr float BANK_SLOT_POP_IN_SPEED = 13;
constexpr float BANK_SLOT_POP_IN_THRESHOLD = 0.99f;
constexpr Vector3 CORNERS[] = {{-9, 9, 0}, {-9, -9, 0}};

// While editing, the layout comes from the editor's draft instead of the stored level. Problems
// found in reading are reported under the level's name but do not stop it: the layout is used as
// far as it was read.
LevelCardInfos LoadBoardInfos() {
    const auto levels = LevelManager::Instance();
    const std::string name =
        LevelCardInfos::GetName(levels->SelectedWorld(), levels->SelectedLevel(), levels->IsAirportMode());
    std::vector<std::string> problems;
    const std::string text = GameModeManager::IsEditing() ? GameModeManager::Instance()->Editor().m_Draft
                                                          : ApplicationManager::Instance()->LoadLevelJson(name);
    LevelCardInfos layout = LevelCardInfos::Read(text, problems);
    for (const std::string& problem : problems)
        Errors::Report(name + ": " + problem);
    return layout;
}

}  // namespace

// The old result popups and the old board go before the level is looked up, so without a selected
// level the table is left empty.
void GameBoardManager::InitializeBoard() {
    for (const WindowID result : {WindowID::GameLosePopup, WindowID::GameWinPopup})
        WindowManager::Instance()->RemoveWindow(result);
    ClearBoard();
    const LevelInfos* level = LevelManager::Instance()->GetSelectedLevel();
    if (!level)
        return;

    std::vector<CardInfos> pile;
    if (level->IsChallengeLevel()) {
        const auto challenge = ChallengeModeManager::Instance();
        m_CardsOnBoard = challenge->Initialize(*level);
        // A challenge level reads no layout: its pile is m_NumStartingCard undealt cards, and its
        // board comes from the challenge manager.
        pile.assign(level->m_NumStartingCard, CardInfos::Undealt());
        FillFxPool(challenge->GetPossibleObstacles());
        FillFxPool(challenge->GetPossibleGameboardObstacles());
    } else {
        LevelCardInfos layout = LoadBoardInfos();
        for (const CardInfos& infos : layout.m_BoardCardsInfo) {
            Card& card = TakeCard(infos.GetCopy());
            card.InitCard(true, false, false, false);
            m_CardsOnBoard.emplace_back(&card);
        }
        pile = std::move(layout.m_PileCardsInfo);
        ParseFxPool(m_CardsOnBoard);
    }
    // The cards went into the list directly and not through AddCardToBoard, so both counts are set
    // here in one go. From then on m_NumCardsLeftOnBoard follows the cards that come and go.
    m_NumCardsOnBoard = m_NumCardsLeftOnBoard = static_cast<int>(m_CardsOnBoard.size());
    m_CardPile->Initialize(pile);
    // In another mode, such as Editor, the board stays as it was built and no deal starts.
    if (ApplicationManager::Instance()->m_CurrentGameMode == ApplicationManager::GAME_MODE::Play)
        StartBoardFeeding();
}

void GameBoardManager::StartBoardFeeding() {
    m_Counter = WAIT_BEFORE_DEAL;
    m_CardPile->AddAllStartPileCard();
    SetState(BOARD_STATE::InitializeWait);
}

void GameBoardManager::UpdateInitializeWait() {
    m_CardPile->InitializeStartPileCard();  // the deal comes out of a full tray
    const Window* curtain = WindowManager::Instance()->GetWindow(WindowID::TransitionWindow);
    // IsCountedDown is asked only once the curtain is gone or closing, which is why
    // WAIT_BEFORE_DEAL runs from that moment and not from the start of the state.
    if ((!curtain || curtain->IsClosing()) && IsCountedDown())
        SetState(BOARD_STATE::InitializeGameBoard);
}

void GameBoardManager::EnterInitializeGameBoard() {
    const auto liveops = LeanplumManager::Instance();
    const LevelInfos& level = PlayedLevel();
    const auto objective = LevelChallengeManager::Instance();
    objective->StartNewLevel(liveops->GetAirportChallenge(level.m_ChallengeName));
    TuningManager::Instance()->InitLevelCardOffset();
    // When the level has a challenge to introduce, this is false and UpdateInitializeGameBoard
    // holds the deal back until the flag is set.
    m_ReadyToInitializeBoard = !objective->HasChallenge();
    if (const auto hud = Hud(); hud && !m_ReadyToInitializeBoard)
        hud->StartChallengeIntro();
    GameplayEventManager::Instance()->StartLevel(liveops->GetTuningGain(level.m_Tier), level.m_Tier);
    // This and the snowmen below are static, so without being set here they would carry over from
    // the level before.
    ObstacleClock::m_BombWillExplode = false;
    ObstacleOil::ms_Snowmen = Snowmen();
    SortCards();
    m_Counter = 0;
}

/// They come from one of the left corners, the nearest first.
void GameBoardManager::SortCards() {
    // The upper bound is exclusive, so the index is 0 or 1. With the corner (-9, 9), a card at
    // (-9, 5) is 4 away and one at (-6, 5) is 5 away, so the first is dealt before the second.
    const Vector3 corner = CORNERS[Random::Looks().Int(0, 2)];
    // The deal uses up a copy, and m_CardsOnBoard keeps its own order.
    m_CardsToDeal = m_CardsOnBoard;
    std::ranges::stable_sort(m_CardsToDeal, {}, [corner](const Ref<Card>& card) {
        return glm::distance(corner, card->Object().WorldPosition());
    });
}

void GameBoardManager::ShowNextCards() {
    if (m_CardsToDeal.empty())
        return;
    m_CardsToDeal.front()->InitializeBoardCard();
    m_CardsToDeal.erase(m_CardsToDeal.begin());
}

// Deals one card for each pause. With three cards, the third pass empties the list and changes the
// state at once, with the counter at 0 so that the pile need not wait. An empty board passes
// straight through, because ShowNextCards does nothing without cards.
void GameBoardManager::UpdateInitializeGameBoard() {
    if (!IsCountedDown() || !m_ReadyToInitializeBoard)
        return;
    // The sound goes on until it is stopped, so it must not begin while the deal waits.
    AudioManager::Instance()->Play(AudioID_Global::ca_shuffle_card_sequence);
    m_Counter = m_TimeBetweenBoardCards;
    ShowNextCards();
    if (!m_CardsToDeal.empty())
        return;
    m_Counter = 0;
    SetState(BOARD_STATE::InitializePile);
}

void GameBoardManager::ExitInitializeGameBoard() {
    AudioManager::Instance()->Stop(AudioID_Global::ca_shuffle_card_sequence);
    // The box obstacles are checked when the deal is over, with the whole board out, and not card
    // by card.
    for (const Ref<Card>& card : m_CardsOnBoard)
        card->CheckBoxObstacle();
}

void GameBoardManager::UpdateInitializePile() {
    if (!IsCountedDown())
        return;
    m_Counter = m_TimeBetweenPilCards;
    m_CardPile->InitializeStartPileCard();
    if (!m_CardPile->m_CardList.empty())
        return;
    // The intros use up the level's own list, so the activated boosters in the saved game are not
    // changed by showing them.
    m_Level.m_BoosterFxToPlay = SavedGame().m_BoosterData.GetActivatedBoostersList();
    m_Counter = 0;
    SetState(BOARD_STATE::InitializeBoosters);
}

void GameBoardManager::UpdateInitializeBoosters() {
    if (!IsCountedDown())
        return;
    auto& boosters = m_Level.m_BoosterFxToPlay;
    if (boosters.empty()) {
        m_Counter = m_TimeBeforeTurnCards;
        SetState(BOARD_STATE::TurnCards);
        return;
    }
    m_Counter = m_TimeBetweenBoosters;
    const BoosterData::BoosterType booster = boosters.front();
    boosters.erase(boosters.begin());
    if (const auto hud = Hud())
        hud->PlayBoosterIntro(booster);
    AudioManager::Instance()->Play(AudioID_Global::ui_booster_activate);
    ++BoosterUsed;
}

// Works in two phases, told apart by m_HasBeenDealt. When the pause is over, InitEnd is called
// once for each card; from the next pass on the state waits until m_CardsToTurn is empty.
void GameBoardManager::UpdateTurnCards() {
    if (!m_Level.m_HasBeenDealt) {
        if (!IsCountedDown())
            return;
        for (const Ref<Card>& card : m_CardsOnBoard)
            card->InitEnd();
        m_Level.m_HasBeenDealt = true;
    } else if (m_CardsToTurn.empty()) {
        m_Counter = m_TimeBeforeGameStart;
        SetState(BOARD_STATE::InitializeBankSlot);
    }
}

void GameBoardManager::UpdateInitializeBankSlot() {
    if (!m_BankSlot->HasDisplayedPrice())
        return SetState(BOARD_STATE::DelayPlay);
    const auto hud = Hud();
    if (!hud)
        return;
    // The tag is kept in the level's data, so later passes find it and go on scaling it instead of
    // making another. It starts at scale 0.
    Ref<SceneObject>& tag = m_Level.m_BankSlotPrice;
    if (!tag) {
        tag = hud->ShowBankSlotPrice(m_BankSlot->Price());
        tag->SetScale(Vector3(0));
    }
    float scale = tag->Scale().x;
    // Each frame covers a share of what is left. With a delta of 0.02 the share is 0.26, so the
    // scale goes from 0 to 0.26 and then to about 0.45. The cap at 1 keeps a long frame from
    // overshooting.
    scale += (1 - scale) * std::min(Time::Delta() * BANK_SLOT_POP_IN_SPEED, 1.0f);
    // Steps that cover only a share get close to 1 without arriving, so the last hundredth is
    // skipped and the scale set to exactly 1.
    if (scale >= BANK_SLOT_POP_IN_THRESHOLD) {
        scale = 1;
        SetState(BOARD_STATE::DelayPlay);
    }
    tag->SetScale(Vector3(scale));
}

void GameBoardManager::UpdateDelayPlay() {
    if (IsCountedDown())
        SetState(BOARD_STATE::Play);
}

void GameBoardManager::ExitDelayPlay() {
    TimeManager::Instance()->Unpause(TimeManager::PauseLocation::FeedCards);
}

// Entering Play while a game is already running does not start it a second time.
void GameBoardManager::EnterPlay() {
    if (!m_Playing)
        StartGame();
}

}  // namespace voyage
