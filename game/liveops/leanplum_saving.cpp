/*
 * Writes the delivered table texts and the offer pack times to the save file, and reads them back.
 * Values are stored without names, so LoadGame and SaveGame must go through them in the same
 * order: an unused text, the souvenirs, two times, then the tables of SavedTables. A new value
 * belongs at the end with the file version that brings it, because files of lower versions are
 * read by skipping what they do not hold.
 */
#include <algorithm>

#include "game/core/run/server_time.h"
#include "game/liveops/leanplum_manager.h"
#include "game/liveops/tuning/tuning_file.h"
#include "game/liveops/tuning/tuning_tables.h"
#include "game/player/level_manager.h"
#include "game/storage/save_game_manager.h"
#include "game/storage/tvk_serializer.h"

namespace voyage {
namespace {

constexpr const char* SOUVENIRS = "Souvenirs.Souvenir";
constexpr int FIRST_FILE_VERSION_WITH_OFFER = 4;
// Fixed, whatever the number of worlds in the game, so that the layout does not shift: 18 worlds
// with two modes make 36 texts.
constexpr std::size_t WORLDS_IN_FILE = 18;

/// A table whose text the file holds, and the version of the file that brought it.
struct SavedTable {
    int m_Since;
    std::string m_Variable;
};

/// Those after the times of the offer pack, in the order of the file.
std::vector<SavedTable> SavedTables() {
    std::vector<SavedTable> tables{{8, "Tuning.Special.Tuning"}, {10, "Unlockables.Unlockable"},
                                   {11, "Economy.Costs"},        {11, "Economy.Gains"},
                                   {11, "Economy.DailyRewards"}, {11, "Tuning.LandmarkRewards"},
                                   {11, "Economy.TravelBonus"},  {11, "Tuning.LandmarkChallenges"}};
    const auto& worlds = LevelManager::Instance()->m_LevelData.m_WorldInfos;
    for (std::size_t i = 0; i < WORLDS_IN_FILE; ++i)
        for (const bool isAirport : {false, true}) {
            // A place without a world is still listed, under an empty name, to keep the count.
            const std::string world = i < worlds.size() ? worlds[i].m_Name : "";
            tables.push_back({14, TuningFile::LevelsOf(world, isAirport).m_Variable});
        }
    return tables;
}

}  // namespace

void LeanplumManager::LoadGame(BinaryReader& reader) {
    const auto readText = [&](const std::string& variable) {
        std::string text;
        TvkSerializer<std::string>::Read(reader, text);
        // An empty text leaves the entry as it was instead of replacing it with nothing.
        if (!text.empty())
            m_Tables->m_DeliveredTexts[variable] = text;
    };
    const int version = SaveGameManager::Instance()->GetCurrentFileVersion();
    std::string unused;
    // Read only to move past it; SaveGame writes an empty text in the same place.
    TvkSerializer<std::string>::Read(reader, unused);
    readText(SOUVENIRS);
    if (version >= FIRST_FILE_VERSION_WITH_OFFER) {
        TvkSerializer<std::int64_t>::Read(reader, m_OfferPackStartTime);
        TvkSerializer<std::int64_t>::Read(reader, m_OfferPackLastTime);
        // A time in the future is pulled back to now; otherwise the cooldown would last until the
        // clock had caught up with it.
        m_OfferPackLastTime = std::min(m_OfferPackLastTime, ServerTime::UtcNow().Ticks());
    }
    // A file of version 10 yields the first two tables only, one of version 11 the first eight,
    // and the levels of the worlds need 14.
    for (const SavedTable& table : SavedTables())
        if (version >= table.m_Since)
            readText(table.m_Variable);
}

// Writes the newest layout in full, with no version checks. A table without a delivered text is
// written as an empty one, so that those after it stay in place.
void LeanplumManager::SaveGame(BinaryWriter& writer) {
    const auto writeText = [&](const std::string& variable) {
        const auto text = m_Tables->m_DeliveredTexts.find(variable);
        TvkSerializer<std::string>::Write(writer, text == m_Tables->m_DeliveredTexts.end() ? "" : text->second);
    };
    TvkSerializer<std::string>::Write(writer, "");
    writeText(SOUVENIRS);
    TvkSerializer<std::int64_t>::Write(writer, m_OfferPackStartTime);
    TvkSerializer<std::int64_t>::Write(writer, m_OfferPackLastTime);
    for (const SavedTable& table : SavedTables())
        writeText(table.m_Variable);
}

// Forgets the texts only; the offer pack times stay.
void LeanplumManager::ResetData() {
    m_Tables->m_DeliveredTexts.clear();
}

}  // namespace voyage
