/*
 * Hands a test one active quest by marking the quest tutorial as done and then loading a one-quest
 * JSON state into the shared quest manager.
 */
#pragma once

#include "game/hud/tutorials/tutorial_id.h"
#include "game/hud/tutorials/tutorial_manager.h"
#include "game/quests/kinds/base_quest.h"
#include "game/quests/quest_manager.h"

namespace voyage {

/// The player's only quest, in any city; `detail` is what its kind has besides.
inline const BaseQuest& GiveQuest(QuestType type, const char* detail, int value) {
    TutorialManager::Instance()->m_Tutorials.emplace_back().m_Id = TutorialId::UNLOCK_QUEST;
    TutorialManager::Instance()->SetTutorialDone(TutorialId::UNLOCK_QUEST, true);
    const auto quests = QuestManager::Instance();
    quests->DeserializeV2(
        Json::Object({{"TokenIsEnabled", true},
                      {"TokenQuest0", Json::Object({{"TokenQuestType", static_cast<int>(type)},
                                                    {"TokenObjectif", 9},
                                                    {"TokenCity", static_cast<int>(BaseQuest::City::None)},
                                                    {detail, value}})}}));
    // The quest comes out of the manager's own list, so a later load may replace it; at() throws
    // if the load brought no quest.
    return *quests->CurrentQuests().at(0);
}

}  // namespace voyage
