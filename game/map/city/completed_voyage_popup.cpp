/*
 * Keeps a finished city or landmark in the map's notes until the player has answered the popup
 * about it. NoteWonLevel writes the place after a win, CanShow reads it, and Started copies it to
 * fill the pictures and texts. Continuing and closing both go through Answer, which drops the
 * note, asks for a save and begins the closing. The answer reaches m_CloseCallback at the end of
 * the outro.
 */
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

bool IsWanted() {
    return Remote<bool>("Levels.Show End of City Summary");
}

// The two parts add up: a level that finishes a city and also brings its last star counts both the
// star bonus and the completion bonus.
int GrowthOfTravelBonus(const WorldInfos& world, const FinishedPlace& place) {
    const LevelInfos* last = world.GetLastLevelInfos(false);
    const TuningTravelBonus bonus = LeanplumManager::Instance()->GetTuningTravelBonus(last ? last->m_Tier : "");
    int growth = 0;
    if (world.IsFullyCompleted(place.m_IsLandmark))
        growth += place.m_IsLandmark ? bonus.m_AirportStarBonus : bonus.m_CityStarBonus;
    if (place.m_IsLastLevelNew)
        growth += place.m_IsLandmark ? bonus.m_AirportCompletionBonus : bonus.m_CityCompletionBonus;
    return growth;
}

}  // namespace

void CompletedVoyagePopup::NoteWonLevel() {
    if (!IsWanted())
        return;
    const LevelInfos& level = PlayedLevel();
    const WorldInfos& world = *LevelManager::Instance()->GetSelectedWorld();
    const bool isLandmark = LevelManager::Instance()->IsAirportMode();
    // In a city of 12 levels, level 12 counts when its completion star is new; level 11 does not,
    // nor does level 12 when it is won again.
    const bool isLastNew = level.m_Index >= world.LevelCount(isLandmark) &&
                           level.HasStarJustUnlocked(LevelInfos::StarFlag::CompletionStar);
    // A new star is asked for as well, else a further win in a place that already has its full
    // count would bring the popup again.
    if (isLastNew || (level.AnyJustUnlockedStar() && world.HasCurrentAmountOfStarReachedMax(isLandmark)))
        NotesForMap().m_FinishedPlace = {world.m_Index, isLandmark, isLastNew};
}

bool CompletedVoyagePopup::CanShow() {
    if (!IsWanted())
        NotesForMap().m_FinishedPlace = {};  // else it would come whenever it is wanted again
    return NotesForMap().m_FinishedPlace.m_World > 0;
}

void CompletedVoyagePopup::LoadPopup(const Callback<CompletedVoyagePopup*>& i_Loaded) {
    // The callback has to reach the popup before Started runs, since that is where it is called.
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
    // A copy, since Answer clears the note while the popup is still on screen.
    m_Place = NotesForMap().m_FinishedPlace;
    const WorldInfos& world = *LevelManager::Instance()->GetWorld(m_Place.m_World);
    const std::string city = StringExtension::ToLower(world.m_Name);
    m_Picture->SetSprite(Sprite::Named(city + "/card"));
    m_Stamp->SetSprite(Sprite::Named(city + "/stamp"));
    m_SubTitle->SetText(
        TextOf(m_Place.m_IsLandmark ? LocID::id_CompletedVoyage_SubTitleChallenge : LocID::id_CompletedVoyage_SubTitle,
               {world.GetName(false)}));
    m_DescriptionAmount->SetText("<sprite=9> " + Utility::GetAmountAsString(GrowthOfTravelBonus(world, m_Place)));
    // Comes last, so that the listener gets a popup that is already filled. The exchange empties
    // the member first, so the callback runs once.
    std::exchange(m_LoadedCallback, {})(this);
}

void CompletedVoyagePopup::StateIdle_Enter() {
    Window::StateIdle_Enter();
    m_ShareBtn->SetActive(true);
    // Coins fly just for a city, and on a city's map; otherwise the amount is shown without them.
    if (!m_Place.m_IsLandmark && !LevelManager::Instance()->IsAirportMode())
        FxTrailCoins::TakeAt(m_DescriptionAmount->Object().WorldPosition())
            .Setup(HUDManager::Instance()->GetTravelBonusPosition(), true, {});
}

void CompletedVoyagePopup::StateOutro_Exit() {
    Window::StateOutro_Exit();
    // m_Travel stays empty unless Answer ran, so another way of closing tells the listener
    // nothing.
    if (m_Travel)
        std::exchange(m_CloseCallback, {})(*m_Travel);
}

/// Whatever else closes it leaves it to the next map.
void CompletedVoyagePopup::Answer(bool travel) {
    // A second tap during the closing must not change an answer that is already given.
    if (IsClosing())
        return;
    m_Travel = travel;
    NotesForMap().m_FinishedPlace = {};
    GameDataManager::Instance()->PromiseSaveGame();
    Close();
}

void CompletedVoyagePopup::OnClickContinue() {
    // If world 3 was finished but the popup is answered on the map of world 4, the comparison is
    // false and he stays where he is.
    Answer(LevelManager::Instance()->SelectedWorld() == m_Place.m_World);  // else he has travelled on already
}

void CompletedVoyagePopup::OnClickClose() {
    Answer(false);
}

void CompletedVoyagePopup::OnClickShare() {
    using enum ApplicationManager::ShareEntryPoint;
    ApplicationManager::Instance()->Share(m_Place.m_IsLandmark ? ExitingAirport : ExitingCity);
}

}  // namespace voyage
