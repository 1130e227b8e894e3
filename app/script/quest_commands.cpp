/*
 * Narrows the quests on offer to the kinds a script needs, by setting live values, and compares
 * the number of current quests and their counts with what the script expects.
 */
#include <set>

#include "app/script/command.h"
#include "app/script/stage.h"
#include "game/quests/kinds/base_quest.h"
#include "game/quests/quest_manager.h"
#include "game/quests/quest_pool.h"

namespace voyage {
namespace {

void OnlyQuests(Stage& stage, const Arguments& arguments) {
    std::set<std::string> wanted;
    for (std::size_t i = 0; i < arguments.Count(); ++i)
        wanted.insert(arguments.Text(i));
    // Each kind is enabled exactly if it was named, and erasing the name leaves only unknown ones.
    // With kinds A and B, the names "B X" disable A, enable B and leave X, which is then reported;
    // the kinds have been switched by that time.
    for (const std::string& kind : QuestPool::KindNames())
        stage.SetLiveValue("Quest.Quest Types." + kind + ".Enabled", wanted.erase(kind) > 0);
    if (!wanted.empty())
        throw ScriptError("there are no quests called " + *wanted.begin());
    stage.SetLiveValue("Quest.Difficulty Odds.Medium", 0);
    stage.SetLiveValue("Quest.Difficulty Odds.Hard", 0);
}

void ExpectQuests(Stage&, const Arguments& arguments) {
    arguments.Compare(0, "the number of quests", std::to_string(QuestManager::Instance()->CurrentQuests().size()));
}

void ExpectQuest(Stage&, const Arguments& arguments) {
    const auto& quests = QuestManager::Instance()->CurrentQuests();
    const int number = arguments.Whole(0);
    // Scripts count quests from 1, so the number must lie between 1 and the size before number - 1
    // may be used as an index.
    if (number < 1 || number > std::ssize(quests))
        throw ScriptError("there is no quest " + arguments.Text(0));
    arguments.Compare(1, "the count of quest " + arguments.Text(0), std::to_string(quests[number - 1]->m_CurrentCount));
}

constexpr Command COMMANDS[] = {
    {"only quests", OnlyQuests}, {"expect quests", ExpectQuests}, {"expect quest", ExpectQuest}};

}  // namespace

std::span<const Command> QuestCommands() {
    return COMMANDS;
}

}  // namespace voyage
