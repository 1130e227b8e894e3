/*
 * Holds what the popups after a won and a lost level share: the sheet's place, the level's name,
 * the bonus section, the flight of the coins and the way out. CreateGameBonusSection must run
 * before FlyCoins, which takes its start from the section. CloseWindow disables the buttons,
 * settles coins and balance, and then goes on, with an advertisement in between if one may be
 * shown. m_HaveCoinsFlown tells that exit whether the flight has begun.
 */
#include "game/hud/level_end/level_end_popup.h"

#include "engine/scene/scene_object.h"
#include "engine/ui/text.h"
#include "game/analytics/metrics_manager.h"
#include "game/board/characters/characters_manager.h"
#include "game/board/table/game_mode_manager.h"
#include "game/board/table/gameplay_event_manager.h"
#include "game/core/application/application_manager.h"
#include "game/core/widgets/event_button.h"
#include "game/economy/films/ad_relay_manager.h"
#include "game/hud/level_end/fx_trail_coins.h"
#include "game/hud/level_end/game_bonus_calculator.h"
#include "game/hud/table/difficulty_meter.h"
#include "game/hud/table/in_game_hud_window.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "game/quests/quest_manager.h"
#include "game/storage/loc_id.h"
#include "game/storage/localization_manager.h"

namespace voyage {
namespace {

// Lifts the popup to y = 70 when there are quests to show; without them it stays at 0.
constexpr float HEIGHT_OVER_QUESTS = 70;

}  // namespace

void LevelEndPopup::Describe(Members& members) {
    Window::Describe(members);
    members.Field("m_Popup", m_Popup);
    members.Field("m_Sheet", m_Sheet);
    members.Field("m_LevelName", m_LevelName);
    members.Field("m_RetryBtn", m_RetryBtn);
    members.Field("m_ExitBtn", m_ExitBtn);
    members.Field("m_StandardPosition", m_StandardPosition);
    members.Field("m_FacebookAndQuestPanelPrefab", m_FacebookAndQuestPanelPrefab);
    members.Field("m_FacebookAndQuestPanelParent", m_FacebookAndQuestPanelParent);
    members.Field("m_GameBonusPanelPrefab", m_GameBonusPanelPrefab);
    members.Field("m_GameBonusPanelParent", m_GameBonusPanelParent);
    members.Field("m_DifficultyMeterPrefab", m_DifficultyMeterPrefab);
    members.Field("m_DifficultyMeterParent", m_DifficultyMeterParent);
    members.ClipMethod("CreateFacebookAndQuestPanel", &LevelEndPopup::CreateFacebookAndQuestPanel);
    members.Method("CheckForLowBalanceTracking", &LevelEndPopup::CheckForLowBalanceTracking);
}

void LevelEndPopup::Started() {
    m_Popup->SetPosition({0, QuestManager::Instance()->HasQuestsToShow() ? HEIGHT_OVER_QUESTS : 0, 0});

    const auto levels = LevelManager::Instance();
    // With no world selected the label keeps the text of its layout.
    if (const WorldInfos* world = levels->GetSelectedWorld())
        m_LevelName->SetText(TextOf(LocID::id_LevelEnd_Level, {world->GetName(levels->IsAirportMode()),
                                                               std::to_string(levels->SelectedLevel())}));
    if (levels->IsAirportMode())
        Instantiate(*m_DifficultyMeterPrefab, m_DifficultyMeterParent.Get())
            .Get<DifficultyMeter>()
            ->SetupDifficulty(PlayedLevel().m_DifficultyLevel);
}

void LevelEndPopup::StateIdle_Update() {
    CharactersManager::Instance()->StandBefore(*this);
}

bool LevelEndPopup::CanLeave() const {
    // The disabled exit button doubles as the sign that a way out has been taken. After the first
    // press this is false, and further presses do nothing.
    return CurrentState() == WindowState::Idle && !m_ExitBtn->IsDisabled();
}

void LevelEndPopup::CenterSheet() const {
    m_Sheet->SetPosition({0, 0, 0});
}

// An override has to call this one too, because CanLeave relies on the state of m_ExitBtn.
void LevelEndPopup::DisableButtons() {
    m_RetryBtn->SetDisabled(true);
    m_ExitBtn->SetDisabled(true);
}

void LevelEndPopup::CreateFacebookAndQuestPanel() {
    Instantiate(*m_FacebookAndQuestPanelPrefab, m_FacebookAndQuestPanelParent.Get());
}

void LevelEndPopup::CreateGameBonusSection(const char* animation, bool isStandard) {
    m_GameBonusCalculator =
        Instantiate(*m_GameBonusPanelPrefab, m_GameBonusPanelParent.Get()).Get<GameBonusCalculator>();
    // A challenge bonus above 0 replaces the animation asked for, be it "Win" or "Lose". The
    // height still follows isStandard.
    const bool hasMetTask = GameplayEventManager::Instance()->LastGameEndedData().m_ChallengeBonus > 0;
    m_GameBonusCalculator->StartInAnim(hasMetTask ? "WinChallenge" : animation);  // which leaves room for its line
    m_GameBonusCalculator->SetPosition(m_StandardPosition);
    m_GameBonusCalculator->SetHeight(isStandard);
}

FxTrailCoins& LevelEndPopup::FlyCoins() {
    // Set at the start of the flight, not at its landing, so leaving halfway doesn't make
    // FinishCounting refresh the purse as well.
    m_HaveCoinsFlown = true;
    return FxTrailCoins::FlyToCounter(m_GameBonusCalculator->GetStartPosition(), {});
}

void LevelEndPopup::CheckForLowBalanceTracking() {
    const auto data = GameDataManager::Instance();
    if (!data->PlayerData().CheckIfNeedsLowBalanceUpdate())
        return;
    // Entered before the save is promised, so that the new status is part of it.
    data->PlayerData().m_LastLowBalanceStatus = true;
    data->PromiseSaveGame();
    MetricsManager::Instance()->TrackLowBalance();
}

void LevelEndPopup::FinishCounting() {
    // Refreshes the purse only if coins were earned and no flight has begun. The calculator is
    // tested first because it is empty until CreateGameBonusSection has run.
    if (!m_HaveCoinsFlown && m_GameBonusCalculator && m_GameBonusCalculator->UserEarnedCoins())
        Player().RefreshCoinsValue(0, "", "");
    CheckForLowBalanceTracking();
}

void LevelEndPopup::CloseWindow(int nextLevel, bool showPreview) {
    if (!CanLeave())
        return;
    // Comes before anything that may take time: a second press during the advertisement then fails
    // at CanLeave and can't start another change of scene.
    DisableButtons();
    FinishCounting();
    if (GameModeManager::Exists())
        GameModeManager::Instance()->HudWindow = nullptr;
    constexpr auto source = AdRelayManager::SourceInterstitial::Level;
    const auto ads = AdRelayManager::Instance();
    // Captures by value, since after an advertisement it runs when this method has long returned.
    // Success is ignored, so the player gets on even if the showing failed.
    const auto goOn = [=](bool /*success*/, bool noInterstitial) {
        ads->IncrementInterstitialShowed(source, noInterstitial);
        if (ApplicationManager::Instance()->m_InDesignerMode)
            LevelManager::Instance()->ShowCities();
        else
            LevelManager::Instance()->GoOn(nextLevel, showPreview);
    };
    if (ads->CanViewInsterstitialAdInRegardsToSource(source, false))
        ads->ShowInterstitialAd(source, {this, goOn});
    else
        goOn(false, true);
}

}  // namespace voyage
