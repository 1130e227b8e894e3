#include "game/map/city/completed_voyage_popup.h"

#include <utility>

#include "engine/scene/scene_object.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "game/core/application/application_manager.h"
#include "game/core/values/string_extension.h"
#include "game/core/values/utility.h"
#include "game/core/windows/window_manager.h"
#include "game/hud/level_end/fx_trail_coins.h"
#include "game/liveops/leanplum_manager.h"
#include "game/liveops/tuning/tuning_travel_bonus.h"
#include "game/map/bar/hud_manager.h"
#include "game/map/city/level_selector.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "game/storage/loc_id.h"
#include "game/storage/localization_manager.h"

namespace voyage {
namespace {

bool IsJustWon(const LevelInfos* level) {
    return level && level->HasStarJustUnlocked(LevelInfos::StarFlag::CompletionStar);
}

int GrowthOfTravelBonus(const WorldInfos& world, bool isLandmark) {
    const LevelInfos* last = world.GetLastLevelInfos(false);
    const TuningTravelBonus bonus = LeanplumManager::Instance()->GetTuningTravelBonus(last ? last->m_Tier : "");
    int growth = 0;
    if (world.IsFullyCompleted(isLandmark))
        growth += isLandmark ? bonus.m_AirportStarBonus : bonus.m_CityStarBonus;
    if (IsJustWon(world.GetLastLevelInfos(isLandmark)))
        growth += isLandmark ? bonus.m_AirportCompletionBonus : bonus.m_CityCompletionBonus;
    return growth;
}

}  // namespace

bool CompletedVoyagePopup::CanShow() {
    const auto levels = LevelManager::Instance();
    const int played = levels->LastLevelIndexPlayed();
    if (played <= 0 || !Remote<bool>("Levels.Show End of City Summary"))
        return false;
    const WorldInfos* world = levels->GetSelectedWorld();
    const LevelInfos* level = levels->GetSelectedLevelFromIndex(played);
    if (!world || !level || !LevelSelector::Any() || !level->AnyJustUnlockedStar())
        return false;
    levels->SetLastLevelIndexPlayed(-1);
    return (played >= world->LevelCount() && IsJustWon(level)) ||
           world->HasCurrentAmountOfStarReachedMax(levels->IsAirportMode());
}

void CompletedVoyagePopup::LoadPopup(const Callback<CompletedVoyagePopup*>& i_Loaded) {
    if (WindowManager::Exists())
        WindowManager::Instance()->AddWindow<CompletedVoyagePopup>(
            WindowID::CompletedVoyagePopup, [=](auto& popup) { popup.m_LoadedCallback = i_Loaded; });
}

void CompletedVoyagePopup::Describe(Members& members) {
    Window::Describe(members);
    members.Field("m_Picture", m_Picture);
    members.Field("m_Stamp", m_Stamp);
    members.Field("m_SubTitle", m_SubTitle);
    members.Field("m_DescriptionAmount", m_DescriptionAmount);
    members.Field("m_ShareBtn", m_ShareBtn);
    members.Method("OnClickContinue", &CompletedVoyagePopup::OnClickContinue);
    members.Method("OnClickShare", &CompletedVoyagePopup::OnClickShare);
}

void CompletedVoyagePopup::Started() {
    const WorldInfos& world = LevelSelector::World();
    const bool isLandmark = LevelManager::Instance()->IsAirportMode();
    const std::string city = StringExtension::ToLower(world.m_Name);
    m_Picture->SetSprite(Sprite::Named(city + "/card"));
    m_Stamp->SetSprite(Sprite::Named(city + "/stamp"));
    m_SubTitle->SetText(
        TextOf(isLandmark ? LocID::id_CompletedVoyage_SubTitleChallenge : LocID::id_CompletedVoyage_SubTitle,
               {world.GetName(false)}));
    m_DescriptionAmount->SetText("<sprite=9> " + Utility::GetAmountAsString(GrowthOfTravelBonus(world, isLandmark)));
    std::exchange(m_LoadedCallback, {})(this);
}

void CompletedVoyagePopup::StateIdle_Enter() {
    Window::StateIdle_Enter();
    m_ShareBtn->SetActive(true);
    if (!LevelManager::Instance()->IsAirportMode())
        FxTrailCoins::TakeAt(m_DescriptionAmount->Object().WorldPosition())
            .Setup(HUDManager::Instance()->GetTravelBonusPosition(), true, {});
}

void CompletedVoyagePopup::StateOutro_Exit() {
    Window::StateOutro_Exit();
    std::exchange(m_CloseCallback, {})(m_Travel);
}

void CompletedVoyagePopup::OnClickContinue() {
    m_Travel = true;
    Close();
}

void CompletedVoyagePopup::OnClickClose() {
    if (IsClosing())
        return;
    GameDataManager::Instance()->m_NextFromLastLevel = false;
    Close();
}

void CompletedVoyagePopup::OnClickShare() {
    using enum ApplicationManager::ShareEntryPoint;
    ApplicationManager::Instance()->Share(LevelManager::Instance()->IsAirportMode() ? ExitingAirport : ExitingCity);
}

}  // namespace voyage
