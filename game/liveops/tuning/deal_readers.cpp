/*
 * Replaces the special cards or the zones held by the tuning manager with those of a content
 * table. Parsing comes first, so the old entries are cleared only once the new table has been
 * read.
 */
#include "engine/content/record_json.h"
#include "game/board/levels/tuning_manager.h"
#include "game/liveops/tuning/tuning_readers.h"

namespace voyage {
namespace {

// Mirrors the nesting of the content, where each entry wraps its tuning in a member of its own.
struct SpecialTable : Record {
    struct Group : Record {
        TuningSpecial m_Tuning;

        void Describe(Members& members) override { members.Field("m_Tuning", m_Tuning); }
    };
    std::vector<Group> m_SpecialTuning;

    void Describe(Members& members) override { members.Field("m_SpecialTuning", m_SpecialTuning); }
};

struct ZoneTable : Record {
    std::vector<TuningZone> m_Zones;

    void Describe(Members& members) override { members.Field("m_Zones", m_Zones); }
};

}  // namespace

void TuningReaders::ReadSpecialCards(const Json& content, TuningTables&) {
    SpecialTable table;
    ReadRecord(content, table);
    const auto manager = TuningManager::Instance();
    manager->ClearSpecialTuning();
    int number = 0;
    // The name comes from the place in the list, starting at "Group1", so reordering the entries
    // renames them.
    for (const SpecialTable::Group& group : table.m_SpecialTuning)
        manager->AddSpecialTuning("Group" + std::to_string(++number), group.m_Tuning);
}

void TuningReaders::ReadZones(const Json& content, TuningTables&) {
    ZoneTable table;
    ReadRecord(content, table);
    const auto manager = TuningManager::Instance();
    manager->ClearTuningZones();
    for (const TuningZone& zone : table.m_Zones)
        manager->AddTuningZone(zone);
}

}  // namespace voyage
