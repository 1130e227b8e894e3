/*
 * Shows a level before it is played: title, stars, win condition, challenge, boosters and the
 * price of a try. Created takes the selected level as the place, Open can put another one there,
 * and the other methods find the level through GetLevel. Started fills the popup, and the idle
 * state then adds lessons and the delayed glow of the start button and keeps the price up to date.
 * Challenge levels also bring in the sisters and their music, which Close calls off again before
 * the city's music returns.
 */
#include "game/map/preview/level_preview_popup.h"

#include <algorithm>
#include <stdexcept>

#include "engine/base/fatal_error.h"
#include "engine/content/content.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/text.h"
#include "game/analytics/metrics_manager.h"
#include "game/audio/audio_manager.h"
#include "game/audio/dynamic_load_manager.h"
#include "game/board/characters/characters_manager.h"
#include "game/board/levels/level_card_infos.h"
#include "game/board/rules/objectives/level_challenge_base.h"
#include "game/core/application/application_manager.h"
#include "game/core/values/utility.h"
#include "game/core/widgets/event_button.h"
#include "game/core/windows/window_manager.h"
#include "game/devtools/cheats/debug_log_box.h"
#include "game/hud/table/difficulty_meter.h"
#include "game/hud/tutorials/tutorial_id.h"
#include "game/hud/tutorials/tutorial_manager.h"
#include "game/liveops/leanplum_manager.h"
#include "game/liveops/tuning/tuning_cost.h"
#include "game/liveops/tuning/tuning_gain.h"
#include "game/map/city/level_selector.h"
#include "game/map/city/level_selector_city.h"
#include "game/map/preview/level_preview_booster_panel.h"
#include "game/map/preview/level_preview_progression_panel.h"
#include "game/map/preview/star_panel.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "game/server/server_manager.h"
#include "game/social/prompts/facebook_panel.h"
#include "game/storage/loc_id.h"
#include "game/storage/localization_manager.h"

namespace voyage {
namespace {

constexpr float START_BTN_FX_DELAY = 3;
constexpr float STOP_MUSIC_DELAY = 1;

using Sister = LevelInfos::SisterCharacterFlag;
using People = CharactersManager;

/// How the sisters come to see their level's preview.
struct Visit {
    Sister m_Flag;
    People::CHARACTER m_Who;
    People::CHARACTERS_ACTIONS m_Action;
};
// AnnounceSisters adds these actions and Close calls them off, both from this table, so a further
// sister needs just a row here.
constexpr Visit VISITS[] = {
    {Sister::SisterHouseCardStealer, People::CHARACTER::Shelly, People::CHARACTERS_ACTIONS::ShellyPreview},
    {Sister::SisterNewCard, People::CHARACTER::Selma, People::CHARACTERS_ACTIONS::SelmaPreview},
    {Sister::SisterObstacle, People::CHARACTER::Sandra, People::CHARACTERS_ACTIONS::SandraPreview}};

void SetupTierDebug(const std::string& tier) {
    const auto liveops = LeanplumManager::Instance();
    DebugLogBox::ClearLogs();
    DebugLogBox::AddLog("Tier  " + tier + "\nCost  " + liveops->GetTuningCost(tier).GetDebugInfo() + "\nGains  " +
                        liveops->GetTuningGain(tier).GetDebugInfo());
}

}  // namespace

// Sets the place on the popup and leaves the selection of LevelManager alone. The two can differ,
// which is why StateIdle_Enter compares them before it moves the avatar.
void LevelPreviewPopup::Open(const LevelPlace& i_Place) {
    WindowManager::Instance()->AddWindow<LevelPreviewPopup>(WindowID::LevelPreviewPopup,
                                                            [=](auto& popup) { popup.m_Place = i_Place; });
}

void LevelPreviewPopup::Describe(Members& members) {
    Window::Describe(members);
    members.State("m_World", m_Place.m_World);
    members.State("m_Level", m_Place.m_Level);
    members.Field("m_TitleText", m_TitleText);
    members.Field("m_ProgressionPanel", m_ProgressionPanel);
    members.Field("m_BoosterPanel", m_BoosterPanel);
    members.Field("m_Objectives", m_Objectives);
    members.Field("m_Challenge1", m_Challenge1);
    members.Field("m_DifficultyPrefab", m_DifficultyPrefab);
    members.Field("m_DifficultyParent", m_DifficultyParent);
    members.Field("m_FacebookAndQuestPanelPrefab", m_FacebookAndQuestPanelPrefab);
    members.Field("m_FacebookAndQuestPanelParent", m_FacebookAndQuestPanelParent);
    members.Field("m_ButtonParent", m_ButtonParent);
    members.Field("m_ButtonNoFreeGamePosition", m_ButtonNoFreeGamePosition);
    members.Field("m_ButtonFreeGamePosition", m_ButtonFreeGamePosition);
    members.Field("m_StartBtn", m_StartBtn);
    members.Field("m_StartText", m_StartText);
    members.Field("m_PriceText", m_PriceText);
    members.Field("m_FreeGameIcon", m_FreeGameIcon);
    members.Field("m_FreemGameAmount", m_FreemGameAmount);
    members.Field("m_StartBtnFx", m_StartBtnFx);
    members.Field("m_StartBtnTutoFx", m_StartBtnTutoFx);
    members.ClipMethod("CreateBoosterBtns", &LevelPreviewPopup::CreateBoosterBtns);
    members.ClipMethod("CreateFacebookAndQuestPanel", &LevelPreviewPopup::CreateFacebookAndQuestPanel);
    members.Method("OnClickStart", &LevelPreviewPopup::OnClickStart);
}

void LevelPreviewPopup::Created() {
    Window::Created();
    // The default for a popup that is added without Open, as the landmark's map does after it has
    // selected a level.
    m_Place = LevelManager::Instance()->Selected();
}

// Looks the level up on each call and throws when the place has none, so callers need no check for
// null.
LevelInfos& LevelPreviewPopup::GetLevel() const {
    if (LevelInfos* level = LevelManager::Instance()->FindLevel(m_Place))
        return *level;
    throw std::runtime_error("there is no such level");
}

void LevelPreviewPopup::Started() {
    m_StartBtnFx->SetActive(false);
    m_StartText->SetText(TextOf(LocID::id_LevelPreview_Start));
    MetricsManager::Instance()->AdvanceState(MetricsManager::State::PreLevel);
    SetupTierDebug(GetLevel().m_Tier);
    // Comes before the display is filled, so a level whose layout is missing fails here, and the
    // win condition is set for whatever reads the level next.
    CheckLevelObjective();
    Refresh();
    ShowPrice();
    SetObjectives();
    NotesForMap().CallOffPreview();
    if (GetLevel().IsChallengeLevel())
        AnnounceSisters();
    // The challenge lesson and the difficulty meter below belong to landmarks; a city's level is
    // finished here.
    if (!m_Place.m_IsLandmark)
        return;
    TutorialManager::Instance()->ShowTutorial(TutorialId::AIRPORT_CHALLENGE, 0, {}, false, true);
    Instantiate(*m_DifficultyPrefab, m_DifficultyParent.Get())
        .Get<DifficultyMeter>()
        ->SetupDifficulty(GetLevel().m_DifficultyLevel);
}

/// The layout tells what wins the level.
void LevelPreviewPopup::CheckLevelObjective() const {
    LevelInfos& level = GetLevel();
    // A challenge level is won by gold cards whatever its layout holds, so its file isn't read
    // here.
    bool isGolden = level.IsChallengeLevel();
    if (!isGolden) {
        const std::string name = LevelCardInfos::GetName(m_Place.m_World, m_Place.m_Level, m_Place.m_IsLandmark);
        if (!Content::Has("levels/" + name + ".json"))  // before anybody pays for it
            throw ContentError("the level " + name + " is missing");
        std::vector<std::string> problems;  // whoever deals the cards reports them
        const auto layout = LevelCardInfos::Read(ApplicationManager::Instance()->LoadLevelJson(name), problems);
        // One gold card in the layout is enough to change the goal from clearing the board to the
        // gold cards.
        isGolden = std::ranges::any_of(layout.m_BoardCardsInfo, &CardInfos::m_IsGoldCard);
    }
    // Written to the level itself and not to the popup, so it outlives this window although the
    // method is const.
    level.m_WinCondition = isGolden ? LevelInfos::WinCondition::GoldCard : LevelInfos::WinCondition::ClearBoard;
}

void LevelPreviewPopup::SetObjectives() {
    const auto objective =
        LevelChallengeBase::Create(LeanplumManager::Instance()->GetAirportChallenge(GetLevel().m_ChallengeName));
    // A level whose challenge name leads to no objective hides the whole box.
    m_Objectives->SetActive(objective != nullptr);
    if (objective)
        m_Challenge1.SetText(objective->GetDescription());
}

void LevelPreviewPopup::Refresh() {
    const LevelInfos& level = GetLevel();
    m_ProgressionPanel->RefreshStars(level);
    // Pads to two digits: level 7 reads 07, level 12 stays 12.
    const std::string number = (level.m_Index < 10 ? "0" : "") + std::to_string(level.m_Index);
    const WorldInfos& world = *LevelManager::Instance()->GetWorld(m_Place.m_World);
    m_TitleText->SetText(level.IsChallengeLevel() ? TextOf(LocID::id_LevelPreview_Title_Challenge)
                                                  : world.GetName(m_Place.m_IsLandmark) + " - " + number);
    m_BoosterPanel->RefreshBtns();
}

void LevelPreviewPopup::ShowPrice() {
    // The number shown is remembered, and StateIdle_Update compares it with the player's to see
    // when the price is out of date.
    m_FreeGames = Player().FreeGames();
    const bool isFree = m_FreeGames > 0;
    // One free game is enough to replace the price with the icon and the count, and the button
    // moves to the place that leaves room for them.
    m_PriceText->SetText(
        isFree ? "" : TextOf(LocID::id_Lose_SkipCurrencyPrice, {"<sprite=9>", Utility::GetAmountAsString(Price())}));
    m_FreeGameIcon->SetActive(isFree);
    m_FreemGameAmount->SetText(std::to_string(m_FreeGames));
    m_ButtonParent->SetPosition(isFree ? m_ButtonFreeGamePosition : m_ButtonNoFreeGamePosition);
}

void LevelPreviewPopup::AnnounceSisters() {
    // The handle is kept so that Close can stop the countdown. When the server is bypassed, the
    // city's music isn't stopped here.
    if (!ServerManager::Instance()->BypassServer())
        m_StopMusicDelayedRoutine = StartRoutine(StopMusicDelayed(STOP_MUSIC_DELAY));
    AudioManager::Instance()->Play(AudioID_Global::mus_challenge_intro);
    // The flags are tested one by one, so a level can bring several sisters.
    for (const Visit& visit : VISITS)
        if (GetLevel().IsSisterActive(visit.m_Flag))
            People::Instance()->AddAction(visit.m_Who, visit.m_Action);
}

Routine LevelPreviewPopup::StopMusicDelayed(float delay) {
    co_await Seconds(delay);
    DynamicLoadManager::Instance()->StopCityMusic();
}

void LevelPreviewPopup::CreateBoosterBtns() {
    m_BoosterPanel->CreateBtns();
}

void LevelPreviewPopup::CreateFacebookAndQuestPanel() {
    Instantiate(*m_FacebookAndQuestPanelPrefab, m_FacebookAndQuestPanelParent.Get())
        .GetBelow<FacebookPanel>(true)
        ->Init(m_Place);
}

void LevelPreviewPopup::StateIdle_Enter() {
    Window::StateIdle_Enter();
    // The avatar moves only on a city's map and only if the popup shows the selected level. Levels
    // count from 1 and the avatar's places from 0, so level 5 gives place 4.
    if (LevelSelectorCity* city = LevelSelector::City(); city && m_Place == LevelManager::Instance()->Selected())
        city->RefreshAvatarPosition(m_Place.m_Level - 1, false);
    ShowTutorials();
    if (!TutorialManager::Instance()->IsLevelForBoosterTuto(m_Place))  // there the boosters come first
        StartRoutine(StartDelayedStartBtnFX(START_BTN_FX_DELAY));
}

/// The store sells free games, too.
void LevelPreviewPopup::StateIdle_Update() {
    // Once the level has started, the price stays as it was, even if the count of free games
    // changes.
    if (!m_HasStarted && m_FreeGames != Player().FreeGames())
        ShowPrice();
}

void LevelPreviewPopup::ShowTutorials() {
    if (m_Place.m_IsLandmark)
        return;
    const auto tutorials = TutorialManager::Instance();
    // The boosters' lesson is passed over here, since the booster panel runs it with its own glow.
    // For each lesson that does open, the start button's lesson effect goes off until
    // OnTutorialDone turns it on again.
    for (const auto& tutorial : tutorials->GetTutorialAtLevelWithTrigger(m_Place.m_World, m_Place.m_Level,
                                                                         {TutorialManager::Trigger::inpreview}))
        if (tutorial.m_Id != TutorialId::BOOSTERS &&
            tutorials->ShowTutorial(tutorial.m_Id, 0, {this, &LevelPreviewPopup::OnTutorialDone}, true, false))
            m_StartBtnTutoFx->SetActive(false);
}

void LevelPreviewPopup::OnTutorialDone(TutorialId) {
    m_StartBtnTutoFx->SetActive(true);
}

const Ref<SceneObject>& LevelPreviewPopup::GetStar(int i_Index) const {
    // The index is cast without a check, so the caller must pass a value that Star knows.
    return m_ProgressionPanel->GetStar(static_cast<LevelPreviewProgressionPanel::Star>(i_Index))->GetStar();
}

void LevelPreviewPopup::ActivateStarFX(int i_Index, bool i_IsActive) {
    m_ProgressionPanel->GetStar(static_cast<LevelPreviewProgressionPanel::Star>(i_Index))->ActivateStarFX(i_IsActive);
}

// Switches the effect used by lessons. The glow that StartDelayedStartBtnFX turns on is a separate
// object, and the two don't affect each other.
void LevelPreviewPopup::ActivateStartBtnFx(bool i_IsActive) {
    m_StartBtnTutoFx->SetActive(i_IsActive);
}

Routine LevelPreviewPopup::StartDelayedStartBtnFX(float i_Delay) {
    co_await Seconds(i_Delay);
    // A lesson may still be open after the delay, so the glow waits frame by frame until it is
    // over.
    while (TutorialManager::Instance()->m_IsInTuto)
        co_await NextFrame();
    m_StartBtnFx->SetActive(true);
}

void LevelPreviewPopup::OnExtraTimeBoosterActivated() {
    m_ProgressionPanel->StartExtraTimeAnim(GetLevel());
}

void LevelPreviewPopup::OnClickClose() {
    // Taps that come while the popup is still opening or already closing are ignored.
    if (CurrentState() != WindowState::Idle)
        return;
    MetricsManager::Instance()->AdvanceState(MetricsManager::State::Null);
    Close();
}

void LevelPreviewPopup::Close(bool i_Instant) {
    AudioManager::Instance()->Stop(AudioID_Global::mus_challenge_intro);
    // Must be stopped before the city's music is loaded below. If the popup closes within the
    // first second, the countdown would otherwise run out afterwards and silence that music.
    m_StopMusicDelayedRoutine.Stop();
    // Calls off the actions of all the sisters, whether or not this level announced them.
    for (const Visit& visit : VISITS)
        People::Instance()->CallOff(visit.m_Action);
    // The city's music returns only when the player stays on a map: not when the level has
    // started, not during a transition, and not where neither a city nor a landmark is open.
    if (!m_HasStarted && !WindowManager::Instance()->GetWindow(WindowID::TransitionWindow) &&
        (LevelSelector::CityExist() || LevelSelector::AirportExist()))
        DynamicLoadManager::Instance()->LoadCityMusic();  // which the sisters had silenced
    Window::Close(i_Instant);
}

}  // namespace voyage
