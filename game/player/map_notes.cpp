/*
 * Keeps what the next map has still to show, such as the next stop or a newly opened city, and
 * carries it through the saved game. Saving writes down what the player has seen, and loading
 * compares that with the cities and landmarks open now. The level data must therefore be in place
 * before the notes are read.
 */
#include "game/player/map_notes.h"

#include "engine/data/json.h"
#include "engine/scene/members.h"
#include "game/player/level_manager.h"
#include "game/player/saved_section.h"
#include "game/social/facebook_manager.h"

namespace voyage {

void MapNotes::Describe(Members& members) {
    members.State("m_ShowNextLevel", m_ShowNextLevel);
    members.State("ShowPreview", m_ShowPreview);
    members.State("m_NextFromLastLevel", m_NextFromLastLevel);
    members.State("m_ShowUnlockVoyage", m_ShowUnlockVoyage);
    members.State("m_CanShowProgression", m_CanShowProgression);
}

void MapNotes::SetNextStop(int i_Level, bool i_ShowPreview) {
    const WorldInfos* world = LevelManager::Instance()->GetSelectedWorld();
    m_ShowNextLevel = i_Level;
    m_ShowPreview = i_ShowPreview;
    // Set when the preview belongs to a level past the end of the selected world, such as 21 of
    // 20. The world must be selected before this call.
    m_NextFromLastLevel = i_ShowPreview && world && i_Level > world->LevelCount();
}

void MapNotes::RefreshProgression() {
    // Only adds to the note, so a city not yet shown is not forgotten by a later refresh.
    m_ShowUnlockVoyage |= LevelManager::Instance()->m_LevelData.RefreshProgression();
}

void MapNotes::RefreshOpenCities() {
    LevelData& levels = LevelManager::Instance()->m_LevelData;
    const int before = levels.LastUnlockedWorld();
    levels.UpdateComingSoon();
    m_ShowUnlockVoyage |= levels.LastUnlockedWorld() > before;
}

void MapNotes::OnMapSettled() {
    OnLevelShown();
    m_CanShowProgression = false;
}

void MapNotes::Write(Json& document) const {
    const auto levels = LevelManager::Instance();
    // A city still to be shown is saved as unseen: with 4 open, 3 is written, and reading finds 3
    // < 4 and sets the note again.
    document.Set("SeenWorld", levels->m_LevelData.LastUnlockedWorld() - (m_ShowUnlockVoyage ? 1 : 0));
    document.Set("HasSeenLandmark", levels->IsAnyAirportUnlocked() && !levels->JustUnlockedFirstAirport());
    document.Set("FinishedWorld", m_FinishedPlace.m_World);
    document.Set("FinishedLandmark", m_FinishedPlace.m_IsLandmark);
    document.Set("FinishedByLastLevel", m_FinishedPlace.m_IsLastLevelNew);
    document.Set("HasPassedFriends", FacebookManager::Instance()->CheckPassedFriends);
}

void MapNotes::Read(const SavedSection& document) {
    const auto levels = LevelManager::Instance();
    // These starting values stand for an entry that is absent: everything open counts as seen, so
    // nothing is announced.
    int seenWorld = levels->m_LevelData.LastUnlockedWorld();
    bool hasSeenLandmark = true;
    document.Read("SeenWorld", seenWorld);
    document.Read("HasSeenLandmark", hasSeenLandmark);
    document.Read("FinishedWorld", m_FinishedPlace.m_World);
    document.Read("FinishedLandmark", m_FinishedPlace.m_IsLandmark);
    document.Read("FinishedByLastLevel", m_FinishedPlace.m_IsLastLevelNew);
    bool hasPassedFriends = false;
    document.Read("HasPassedFriends", hasPassedFriends);
    FacebookManager::Instance()->CheckPassedFriends = hasPassedFriends;
    m_ShowUnlockVoyage = seenWorld < levels->m_LevelData.LastUnlockedWorld();
    // Also needs an open landmark now, since the flag is saved as unseen while there is none.
    levels->SetJustUnlockedFirstAirport(!hasSeenLandmark && levels->IsAnyAirportUnlocked());
}

}  // namespace voyage
