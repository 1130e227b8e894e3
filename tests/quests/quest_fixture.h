/*
 * Prepares the state that quest tests share and offers short ways to change it: live settings, the
 * clock, the selected level and the current quests. Quests are written as Json records and enter
 * through DeserializeV2, the way a saved game does, so a test can also choose a start time or a
 * count that play would take long to reach.
 */
#pragma once

#include <memory>

#include "game/core/run/server_time.h"
#include "game/hud/tutorials/tutorial_id.h"
#include "game/hud/tutorials/tutorial_manager.h"
#include "game/quests/kinds/base_quest.h"
#include "game/quests/quest_manager.h"
#include "game/social/login_manager.h"
#include "platform/liveops/live_operations.h"
#include "tests/map/map_fixture.h"

namespace voyage {

/// A player in Paris who knows quests, and has none.
class QuestTest : public MapTest {
protected:
    QuestTest() {
        for (const TutorialId id : {TutorialId::UNLOCK_QUEST, TutorialId::UNLOCK_SPECIAL_QUEST}) {
            TutorialManager::Instance()->m_Tutorials.emplace_back().m_Id = id;
            TutorialManager::Instance()->SetTutorialDone(id, true);
        }
        // A minimum of 0 goes with the empty list set below, as tests expect to find just the
        // quests they put in.
        Live("Quest.Settings.Min Quests Open", 0);
        LoginManager::Instance()->m_LoginState = LoginManager::LoginState::Guest;
        Have({});
        Select(1, 1);
    }

    static void Live(const std::string& key, Json value) { LiveOperations::Get().Change(key, std::move(value)); }
    // Moves the clock by a distance and may go backwards with a negative number.
    static void PassHours(double hours) { DeviceClock::Move(TimeSpan::FromHours(hours)); }
    void Select(int world, int level) {
        m_Levels->SetSelectedWorld(world);
        m_Levels->SetSelectedLevel(level);
    }

    /// The record of a quest for any city, with these members besides.
    static Json Record(QuestType type, int goal, std::initializer_list<JsonMember> members = {}) {
        Json record = Json::Object({{"TokenQuestType", static_cast<int>(type)},
                                    {"TokenObjectif", goal},
                                    {"TokenCity", static_cast<int>(BaseQuest::City::None)},
                                    {"TokenStartingTime", ServerTime::UtcNow().Text()}});
        // Set after the defaults, so that a given member can replace one of them.
        for (const JsonMember& member : members)
            record.Set(member.m_Name, member.m_Value);
        return record;
    }
    /// These become the current quests.
    void Have(const std::vector<Json>& records) {
        // The whole list is replaced. Records are numbered from 0 in the given order, so Quest(i)
        // belongs to records[i].
        Json section = Json::Object({{"TokenIsEnabled", true}});
        for (std::size_t i = 0; i < records.size(); ++i)
            section.Set("TokenQuest" + std::to_string(i), records[i]);
        m_Quests->DeserializeV2(section);
    }
    // Throws if there is no quest at that position. Fetch it again after Have or SaveAndLoad,
    // which build the list anew.
    BaseQuest& Quest(std::size_t position = 0) { return *m_Quests->CurrentQuests().at(position); }
    // Goes through the Json form in memory, without a file.
    void SaveAndLoad() { m_Quests->DeserializeV2(m_Quests->Serialize()); }

    Ref<QuestManager> m_Quests = QuestManager::Instance();
};

}  // namespace voyage
