/*
 * Hands out stars, levels, worlds, decks and frames directly, and passes the change on to quests,
 * map notes, an open map and the saved game. The small steps set completion stars on the first
 * levels of a world, and the larger calls repeat them world by world. Unlocking all levels of a
 * world moves the selected world and level along, so callers must not expect their selection to
 * survive. Worlds and levels given as numbers are positions from 0 in their lists, not the indexes
 * used for selecting.
 */
#include <algorithm>

#include "game/core/windows/window_manager.h"
#include "game/journal/travel_bonus_manager.h"
#include "game/journal/unlockable_manager.h"
#include "game/map/city/level_selector.h"
#include "game/map/city/level_selector_city.h"
#include "game/map/city/voyage_window.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_data.h"
#include "game/player/level_manager.h"
#include "game/quests/quest_manager.h"

namespace voyage {
namespace {

using StarFlag = LevelInfos::StarFlag;

/// After any such change a city may be open, quests may begin, and the saved game is out of date.
void TellOthers() {
    NotesForMap().RefreshProgression();
    QuestManager::Instance()->EnableQuestIfPossible();
    QuestManager::Instance()->EnableSpecialQuestIfPossible();
    GameDataManager::Instance()->PromiseSaveGame();
}

/// A map that is open shows the new stars, and the player at the level that is next now.
void RefreshOpenMap() {
    if (LevelSelectorBase* map = LevelSelector::Manager()) {
        const auto levels = LevelManager::Instance();
        map->RefreshNodes();
        // Selected before the avatar moves, because the avatar's position is taken from it. Levels
        // count from 1 and positions from 0, hence the - 1. Without an open map the selection
        // stays as it was.
        levels->SetSelectedLevel(levels->GetSelectedWorld()->GetLevelProgression());
        if (LevelSelectorCity* city = LevelSelector::City())
            city->RefreshAvatarPosition(levels->SelectedLevel() - 1, false);
    }
    if (auto* window = WindowManager::Instance()->GetWindow<VoyageWindow>())
        window->RefreshCityInfos();
}

// Decks and frames are numbered separately but begin at the same number: from 0, with 3 decks and
// 2 frames, decks 0 to 2 and frames 0 and 1 are unlocked.
void UnlockDecksAndFrames(int first, int decks, int frames) {
    auto& unlocked = SavedGame().m_UnlockedData;
    for (int i = 0; i < decks; ++i)
        unlocked.UnlockDeck(first + i);
    for (int i = 0; i < frames; ++i)
        unlocked.UnlockFrame(first + i);
}

void UnlockRegularDecksAndFrames() {
    const auto collection = UnlockableManager::Instance();
    UnlockDecksAndFrames(0, collection->GetDeckAmount(), collection->GetFrameAmount());
}

}  // namespace

void LevelData::UnlockLevelsUpTo(WorldInfos* i_World, bool i_IsAirport) {
    if (i_World)
        UnlockLevelsUpTo(i_World, i_World->LevelCount(i_IsAirport), i_IsAirport);
}

void LevelData::UnlockLevelsUpTo(WorldInfos* i_World, int i_Count, bool i_IsAirport) {
    if (!i_World)
        return;
    // A count beyond the end is cut, so 30 in a world of 20 completes 20; zero or less completes
    // none.
    for (int i = 0; i < std::min(i_Count, i_World->LevelCount(i_IsAirport)); ++i)
        i_World->GetLevelInfos(i_IsAirport)[i].UnlockStar(StarFlag::CompletionStar);
}

void LevelData::UnlockAllLevels(WorldInfos* i_World, bool i_AllStars, int i_LevelOffset, bool i_IsAirport) {
    if (i_World) {
        const auto levels = LevelManager::Instance();
        levels->SetSelectedWorld(i_World->m_Index);
        // The offset leaves out levels at the end: 20 levels with an offset of 3 complete the
        // first 17. A negative offset counts as 0.
        for (int i = 0; i < i_World->LevelCount(i_IsAirport) - std::max(i_LevelOffset, 0); ++i) {
            LevelInfos& level = i_World->GetLevelInfos(i_IsAirport)[i];
            // The quests are told of a success below without being given the level, so the
            // selection has to name it by then.
            levels->SetSelectedLevel(level.m_Index);
            level.UnlockStar(StarFlag::CompletionStar);
            if (i_AllStars) {
                level.UnlockStar(StarFlag::TimeStar);
                level.UnlockStar(StarFlag::ScoreStar);
            }
            QuestManager::Instance()->OnLevelSuccess(0);
        }
        NotesForMap().RefreshProgression();
        i_World->UpdateItemsState();
        // Comes last, so that an open map is drawn after progression and souvenirs are up to date.
        RefreshOpenMap();
    }
    // Also runs without a world, when no level has changed.
    TravelBonusManager::Instance()->UpdatePermanentIncrease();
    TellOthers();
}

// Completes the worlds before this position, landmarks included, and leaves the world itself
// alone: 2 completes positions 0 and 1. A position outside the list changes no world, but the
// others are still told.
void LevelData::UnlockWorld(int i_World) {
    if (i_World >= 0 && i_World < static_cast<int>(m_WorldInfos.size()))
        for (int i = 0; i < i_World; ++i) {
            m_WorldInfos[i].m_IsComingSoon = false;
            UnlockLevelsUpTo(&m_WorldInfos[i], false);
            UnlockLevelsUpTo(&m_WorldInfos[i], true);
        }
    TellOthers();
}

// Here the landmarks of the earlier worlds stay as they are. The level is a count, so 5 completes
// the first five levels of the world.
void LevelData::UnlockWorld(int i_World, int i_Level, bool i_IsAirport) {
    if (i_World >= 0 && i_World < static_cast<int>(m_WorldInfos.size())) {
        for (int i = 0; i < i_World; ++i) {
            m_WorldInfos[i].m_IsComingSoon = false;
            UnlockLevelsUpTo(&m_WorldInfos[i], false);
        }
        WorldInfos& world = m_WorldInfos[i_World];
        // A landmark level implies that the city's normal levels are done, so these are completed
        // first.
        if (i_IsAirport)
            UnlockLevelsUpTo(&world, false);
        UnlockLevelsUpTo(&world, i_Level, i_IsAirport);
    }
    TellOthers();
}

void LevelData::SetLevelInfo(int i_World, int i_Level, bool i_IsAirport, bool i_Completion, bool i_Time, bool i_Score) {
    if (i_World >= 0 && i_World < static_cast<int>(m_WorldInfos.size()) && i_Level >= 0 &&
        i_Level < m_WorldInfos[i_World].LevelCount(i_IsAirport)) {
        LevelInfos& level = m_WorldInfos[i_World].GetLevelInfos(i_IsAirport)[i_Level];
        level.UnlockStar(i_Completion ? StarFlag::CompletionStar : StarFlag::None);
        level.UnlockStar(i_Time ? StarFlag::TimeStar : StarFlag::None);
        level.UnlockStar(i_Score ? StarFlag::ScoreStar : StarFlag::None);
    }
    TellOthers();
}

void LevelData::UnlockGame(int i_WorldOffset, int i_LevelOffset) {
    std::vector<WorldInfos*> worlds;
    // The offset counts from the end of the full list, before worlds coming soon are dropped. With
    // five worlds, the last coming soon, an offset of 1 leaves out only that one.
    for (int i = 0; i < static_cast<int>(m_WorldInfos.size()) - std::max(i_WorldOffset, 0); ++i)
        if (!m_WorldInfos[i].m_IsComingSoon)
            worlds.push_back(&m_WorldInfos[i]);
    for (WorldInfos* world : worlds) {
        // The worlds are gathered beforehand so that the last one to be unlocked is known. Only
        // there does the level offset apply, to the city and the landmark alike.
        const int offset = world == worlds.back() ? i_LevelOffset : 0;
        UnlockAllLevels(world, true, offset, false);
        UnlockAllLevels(world, true, offset, true);
    }
    if (!LevelManager::Instance()->IsAirportMode())
        UnlockRegularDecksAndFrames();
    TellOthers();
}

void LevelData::UnlockAllGameLevels(bool i_AllStars) {
    int open = 0;
    for (WorldInfos& world : m_WorldInfos)
        if (!world.m_IsComingSoon) {
            UnlockAllLevels(&world, i_AllStars, 0, false);
            UnlockAllLevels(&world, i_AllStars, 0, true);
            ++open;
        }
    // Counts just the worlds unlocked here and replaces what the refreshes in the loop worked out.
    m_WorldProgression = open;
    LevelManager::Instance()->SetSelectedWorld(open - 1);
    GameDataManager::Instance()->PromiseSaveGame();
}

void LevelData::UnlockNextLevel() {
    if (WorldInfos* world = GetProgressionWorld(-1)) {
        // Progression counts from 1, so 7 means position 6. A progression of 0 would wrap round to
        // a huge position, which the bounds check then rejects.
        const std::size_t position = world->GetLevelProgression(false) - 1;
        if (auto& levels = world->GetLevelInfos(world->IsWorldCompleted()); position < levels.size())
            levels[position].UnlockStar(StarFlag::CompletionStar);
    }
    // Follows the star, so that the level just completed is taken into account.
    RefreshProgression();
    GameDataManager::Instance()->PromiseSaveGame();
}

void LevelData::UnlockAllPassportDatas() {
    UnlockRegularDecksAndFrames();
    const auto collection = UnlockableManager::Instance();
    // Special decks and frames have numbers of their own that begin at this offset, whereas the
    // regular ones begin at 0.
    UnlockDecksAndFrames(UnlockableManager::SPECIAL_ITEM_OFFSET, collection->GetSpecialDeckAmount(),
                         collection->GetSpecialFrameAmount());
    GameDataManager::Instance()->PromiseSaveGame();
}

}  // namespace voyage
