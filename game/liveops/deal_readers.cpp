/*
 * Reads special cards and zones from JSON and hands them to `TuningManager`. Each reader fills a
 * table of its own first, then clears what the manager had and adds the new entries in the order
 * of the list, so that reading again replaces them.
 */
#include "engine/content/record_json.h"
#include "game/board/tuning_manager.h"
#include "game/liveops/tuning_readers.h"
#include "game/liveops/tuning_special.h"

namespace voyage {
namespace {

struct SpecialGroup : Record {
    TuningSpecial m_Tuning;

    void Describe(Members& members) override { members.Field("m_Tuning", m_Tuning); }
};

struct SpecialTable : Record {
    std::vector<SpecialGroup> m_SpecialTuning;

    void Describe(Members& members) override { members.Field("m_SpecialTuning", m_SpecialTuning); }
};

// Lets the members of a `TuningZone` be read straight from the entry, whereas a `SpecialGroup`
// expects its tuning one level deeper, under `m_Tuning`.
struct Zone : Record {
    TuningZone m_Zone;

    void Describe(Members& members) override {
        members.Field("m_Name", m_Zone.m_Name);
        members.Field("m_MinDelta", m_Zone.m_MinDelta);
        members.Field("m_MaxDelta", m_Zone.m_MaxDelta);
        members.Field("m_ForceWeight", m_Zone.m_ForceWeight);
        members.Field("m_AvoidWeight", m_Zone.m_AvoidWeight);
        members.Field("m_SpecialWeight", m_Zone.m_SpecialWeight);
    }
};

struct ZoneTable : Record {
    std::vector<Zone> m_Zones;

    void Describe(Members& members) override { members.Field("m_Zones", m_Zones); }
};

}  // namespace

void TuningReaders::ReadSpecialCards(const Json& content, TuningTables&) {
    SpecialTable table;
    ReadRecord(content, table);
    const auto manager = TuningManager::Instance();
    manager->ClearSpecialTuning();
    // Groups are named by their place in the list, from "Group1" on, so moving an entry changes
    // its name.
    int group = 0;
    for (const SpecialGroup& entry : table.m_SpecialTuning)
        manager->AddSpecialTuning("Group" + std::to_string(++group), entry.m_Tuning);
}

void TuningReaders::ReadZones(const Json& content, TuningTables&) {
    ZoneTable table;
    ReadRecord(content, table);
    const auto manager = TuningManager::Instance();
    manager->ClearTuningZones();
    for (const Zone& entry : table.m_Zones)
        manager->AddTuningZone(entry.m_Zone);
}

}  // namespace voyage
