/*
 * Runs the bot through the selected levels and records how they went. `FrameStep` drives
 * `m_StateMachine`, which waits in `StartLevel` for the board and in `PlayLevel` drives a second
 * machine for the play itself. `PlayNextLevel` is where a level ends: it repeats the level or
 * moves on, and `LoadLevel` leads back to `StartLevel`. Levels named in the run settings are
 * played in one pass that ends the program; otherwise the bot goes round until it is stopped. It
 * runs only while the sandbox is on.
 */
#include <algorithm>
#include <cmath>
#include <iostream>

#include "engine/base/log.h"
#include "engine/data/promise.h"
#include "engine/engine.h"
#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"
#include "game/board/levels/level_card_infos.h"
#include "game/board/piles/card_pile.h"
#include "game/board/scoring/score_manager.h"
#include "game/board/scoring/time_manager.h"
#include "game/board/table/game_board_manager.h"
#include "game/board/table/touch_manager.h"
#include "game/core/application/application_manager.h"
#include "game/core/run/run_settings.h"
#include "game/core/windows/window_manager.h"
#include "game/devtools/bot/stats_manager.h"
#include "game/devtools/bot_manager.h"
#include "game/devtools/sandbox.h"
#include "game/hud/table/challenge_view.h"
#include "game/hud/table/in_game_hud_window.h"
#include "game/liveops/leanplum_manager.h"
#include "game/liveops/tuning/tuning_cost.h"
#include "game/liveops/tuning/tuning_gain.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "game/social/login_manager.h"

namespace voyage {
namespace {

bool IsOpen(WindowID window) {
    return WindowManager::Instance()->GetWindow(window) != nullptr;
}

// Levels in the run settings mean a single pass: the bot starts by itself, doesn't begin again
// after the last level, and quits the program.
bool IsOnePass() {
    return !GetRunSettings().m_BotLevels.empty();
}

/// Levels without a layout can't be won.
void UnmarkMissing(std::vector<bool>& marks, int worldIndex, bool isAirport) {
    const WorldInfos* world = LevelManager::Instance()->GetWorld(worldIndex);
    // Levels count from 1, marks from 0. A level that isn't marked is never looked up, so its
    // layout isn't loaded for nothing. A challenge level keeps its mark without a layout.
    for (int index = 1; index <= std::ssize(marks); ++index) {
        const LevelInfos* level = world && marks[index - 1] ? world->FindLevel(index, isAirport) : nullptr;
        const std::string name = LevelCardInfos::GetName(worldIndex, index, isAirport);
        marks[index - 1] =
            level && (level->IsChallengeLevel() || !ApplicationManager::Instance()->LoadLevelJson(name).empty());
    }
}

/// What the cards that are left bring, each more than the one before.
int EstimateBonus(int cards, int base, int bonus) {
    // With 3 cards, base 10 and bonus 5: 3 * (10 + 5 * 2) * 0.5 = 30. No cards give 0, and a half
    // coin is rounded up.
    return static_cast<int>(std::ceil(cards * (base + bonus * (cards - 1)) * 0.5));
}

}  // namespace

void CardsInPileRemainingChances::Describe(Members& members) {
    members.Field("m_AmountOfCardsRemaining", m_AmountOfCardsRemaining);
    members.Field("m_Chances", m_Chances);
}

void BotManager::Describe(Members& members) {
    members.Field("m_MaxTotalPlayTime", m_MaxTotalPlayTime);
    members.Field("m_MaxTimeInSameState", m_MaxTimeInSameState);
    members.Field("m_MinWaitingTime", m_MinWaitingTime);
    members.Field("m_MaxWaitingTime", m_MaxWaitingTime);
    members.Field("m_BuyJokerChances", m_BuyJokerChances);
    members.Field("m_Buy5CardsChances", m_Buy5CardsChances);
    members.Field("m_Selection", m_Selection);
}

void BotManager::Created() {
    Singleton::Created();
    // `Idle` gets no callbacks here. `StartLevel` has only an update, since it does nothing but
    // wait for the board.
    for (const BotState state : {Idle, InitBot, StartLevel, PlayLevel})
        m_StateMachine.AddState(state);
    m_StateMachine.AddCallback(InitBot, StateMachine::ENTER, {this, &BotManager::EnterInitBot});
    m_StateMachine.AddCallback(StartLevel, StateMachine::UPDATE, {this, &BotManager::UpdateStartLevel});
    m_StateMachine.AddCallback(PlayLevel, StateMachine::ENTER, {this, &BotManager::EnterPlayLevel});
    m_StateMachine.AddCallback(PlayLevel, StateMachine::UPDATE, {this, &BotManager::UpdatePlayLevel});
    BuildLogic();
}

// Without levels in the run settings nothing starts here; `SelectLevels` and `StartBot` have to be
// called.
void BotManager::Started() {
    if (IsOnePass())
        StartRoutine(StartAfterLogin());
}

Routine BotManager::StartAfterLogin() {
    while (!IsOpen(WindowID::LoginWindow) || IsOpen(WindowID::TransitionWindow))
        co_await NextFrame();
    const auto login = LoginManager::Instance();
    // A guest login is attempted only when no other login is running, done or about to come by
    // itself.
    if (!login->IsLoggingIn() && !login->IsLoggedIn() && !login->ConnectsByItself())
        login->AttemptToLoginAsGuest({}, {this, &BotManager::EndPass});
    // The levels are selected only after the login window and the transition are both gone.
    while (IsOpen(WindowID::LoginWindow) || IsOpen(WindowID::TransitionWindow))
        co_await NextFrame();
    SelectLevels(GetRunSettings().m_BotLevels);
    StartBot();
}

void BotManager::SelectLevels(const std::string& selection) {
    // The same selection again keeps the cursor, so the bot goes on where it stood. The test for
    // an empty list lets the first call through even if `m_Selection` already holds that text.
    if (selection == m_Selection && !m_BotData.m_CityToPlay.empty())
        return;
    // `Parse` throws on a bad selection before anything is assigned, so the previous levels and
    // their text stay together.
    m_BotData = BotData::Parse(selection);
    m_Selection = selection;
    // Counts from 1 and grows only in the second call below, so both lists of a city are checked
    // under the same number.
    for (int world = 1; CityToPlayInfo & city : m_BotData.m_CityToPlay) {
        UnmarkMissing(city.m_CityLevelToPlay, world, false);
        UnmarkMissing(city.m_AirportLevelToPlay, world++, true);
    }
}

void BotManager::StartBot() {
    Sandbox::Instance()->Enter({this, &BotManager::Run});
}

void BotManager::Run() {
    IsRunning = true;
    m_LevelsWon = 0;
    m_StateMachine.ForceSetState(InitBot);
}

void BotManager::StopBot() {
    IsRunning = false;
    m_Pause.Stop();
    Sandbox::Instance()->Leave();
}

// Without a level won the exception comes before `SaveStats`, so no statistics are written. `Quit`
// stands outside the guarded part and isn't skipped along with it.
void BotManager::EndPass() {
    Guarded("the bot's statistics", [this] {
        if (m_LevelsWon == 0)
            throw std::runtime_error("no level was played");
        std::cout << StatsManager::Instance()->SaveStats().string() << std::endl;
    });
    Engine::Get().Quit();
}

void BotManager::FrameStep() {
    if (!IsRunning)
        return;
    // The sandbox can be left from elsewhere; the bot then stops before it touches the game again.
    if (!Sandbox::IsOn())
        return StopBot();
    m_StateMachine.OnUpdate();
    m_TimeInSameState += Time::Delta();
    // Asked a second time, because the update may have stopped the bot. A state that lasts too
    // long counts as stuck, and the same level is started again.
    if (IsRunning && m_TimeInSameState >= m_MaxTimeInSameState)
        PlayNextLevel(true);
}

void BotManager::UpdateStartLevel() {
    constexpr WindowID BEFORE_A_LEVEL[] = {WindowID::VoyageWindow, WindowID::AirportWindow, WindowID::TransitionWindow,
                                           WindowID::LevelPreviewPopup};
    // While one of these is open the level is still on its way. If they are all gone and there is
    // no board, the start has failed and is tried again.
    if (std::ranges::any_of(BEFORE_A_LEVEL, IsOpen))
        return;
    if (!GameBoardManager::Exists())
        return PlayNextLevel(true);
    const auto board = GameBoardManager::Instance();
    if (board->IsPlaying())
        m_StateMachine.ForceSetState(PlayLevel);
    else if (const auto hud = board->Hud())  // the deal waits for the sheet of a landmark's task
        hud->Object().GetBelow<ChallengeView>(true)->Call("OnClickContinue");
}

void BotManager::EnterPlayLevel() {
    // `SaveStats` takes the coins earned as the difference from this amount, so it has to be noted
    // before the first move. The flags are cleared for the same reason: each attempt has its own
    // record.
    m_StartingCoins = Player().Coins();
    m_UsedJoker = m_UsedExtraCards = m_GameWon = false;
    m_TotalPlayTime = 0;
    StartOver(0);
}

void BotManager::UpdatePlayLevel() {
    m_TotalPlayTime += Time::Delta();
    m_LogicStateMachine.OnUpdate();
    // Limits the whole attempt, whereas `FrameStep` limits the stay in one state. If the logic has
    // already gone on to another level, the total is back at 0 and this doesn't fire a second
    // time.
    if (m_TotalPlayTime >= m_MaxTotalPlayTime)
        PlayNextLevel(true);
}

void BotManager::PlayNextLevel(bool restart) {
    // Locks left over from the level that was broken off would otherwise carry over into the next
    // one.
    if (TouchManager::Exists())
        TouchManager::Instance()->ClearAllLocks();
    m_Pause.Stop();
    m_TimeInSameState = m_TotalPlayTime = 0;
    // Counts the repeats of one level: after two restarts it is 2, and the log says attempt 3.
    // Moving on sets it back to 0.
    m_BotData.m_TimeLevelRestarted = restart ? m_BotData.m_TimeLevelRestarted + 1 : 0;
    // On a restart the cursor isn't moved, since `SelectNextLevel` isn't even called.
    if (restart || SelectNextLevel())
        LoadLevel();
    else if (IsOnePass())
        EndPass();
    else
        StopBot();
}

bool BotManager::SelectNextLevel() {
    const BotData::Step step = m_BotData.SelectNextLevel();
    // Coming round to the first level ends a single pass but not a bot that runs on. With no level
    // marked it is false either way.
    return step == BotData::Step::Onward || (step == BotData::Step::Around && !IsOnePass());
}

void BotManager::LoadLevel() {
    const auto levels = LevelManager::Instance();
    levels->SetIsAirportMode(m_BotData.m_IsInAirportMode);
    // The bot's data count worlds and levels from 0, the `LevelManager` from 1.
    levels->SetSelectedWorld(m_BotData.m_CurrentWorldIndex + 1);
    levels->SetSelectedLevel(m_BotData.m_CurrentLevelIndex + 1);
    Log::Info("Bot: " + levels->GetSemanticLevelName() + " " + std::to_string(levels->SelectedLevel()) + ", attempt " +
              std::to_string(m_BotData.m_TimeLevelRestarted + 1));
    Sandbox::ShowTable(false);
    m_StateMachine.SetState(StartLevel);
}

void BotManager::SaveStats() const {
    // Without these managers there is no score or time to record, so the attempt leaves no entry.
    if (!ScoreManager::Exists() || !TimeManager::Exists())
        return;
    const auto board = GameBoardManager::Instance();
    const auto time = TimeManager::Instance();
    const PlayerData& player = Player();
    // The record names the city itself rather than its place in the journey; the level stays an
    // index from 0.
    const auto city = AssetBundleUtility::GetAssetBundleCity(m_BotData.m_CurrentWorldIndex + 1, false);
    // The fields must stand in the order in which `LevelStats` declares them, or this doesn't
    // compile.
    LevelStats record{.m_WorldID = static_cast<int>(city),
                      .m_LevelID = m_BotData.m_CurrentLevelIndex,
                      .m_DifficultyLevel = static_cast<int>(player.ATWLevelTuningGroup()),
                      .m_Time = time->GameTimer(),
                      .m_Score = ScoreManager::Instance()->GetCurrentScore(),
                      .m_GameWon = m_GameWon,
                      .m_Used5ExtraCards = m_UsedExtraCards,
                      .m_UsedJoker = m_UsedJoker,
                      .m_IsAirport = m_BotData.m_IsInAirportMode,
                      .m_Restart = m_BotData.m_TimeLevelRestarted,
                      .m_HouseCards = static_cast<int>(board->m_CardPile->m_CardQueue.size()),
                      .m_RemainingCards = static_cast<int>(board->m_CardsOnBoard.size()),
                      .m_CoinsEarned = player.Coins() - m_StartingCoins};

    // The bot leaves before the end of the level pays.
    const std::string& tier = PlayedLevel().m_Tier;
    const TuningGain gain = LeanplumManager::Instance()->GetTuningGain(tier);
    // A lost level gets none of this and keeps only the plain difference in coins.
    if (m_GameWon)
        record.m_CoinsEarned += gain.m_LevelCompBonus + gain.m_TimeBonus * time->GetCurrentTimeSpan() +
                                EstimateBonus(record.m_RemainingCards, gain.m_BoardBase, gain.m_BoardBonus) +
                                EstimateBonus(record.m_HouseCards, gain.m_CardRemaining, gain.m_CardRemainingBonus);
    const TuningCost cost = LeanplumManager::Instance()->GetTuningCost(tier);
    // Each cost comes off at most once: 500 earned, 200 to play, 100 for a joker and no extra
    // cards leave 200.
    record.m_CoinsVariation = record.m_CoinsEarned - cost.m_Play - (m_UsedJoker ? cost.m_Joker : 0) -
                              (m_UsedExtraCards ? cost.m_ExtraCard : 0);
    StatsManager::Instance()->AddRecord(record);
}

}  // namespace voyage
