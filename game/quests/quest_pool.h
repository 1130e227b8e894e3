#pragma once

#include <string>
#include <vector>

#include "game/quests/kinds/quest_kinds.h"

namespace voyage {

/// The quests that the remote values under "Quest.Quest Types." describe, and the draw among them.
namespace QuestPool {

/// The kinds, as those values call them.
std::vector<std::string> KindNames();
/// New ones, whose clocks are not set: kind by kind, tier by tier, goal by goal.
std::vector<QuestPtr> Load();
/// By the remote odds.
QuestDifficulty GetDifficulty();
/// One that is possible now and of a kind that no current quest has. Where the drawn difficulty has none, the easier
/// ones are tried, and after them the hardest. Null when there is none at all.
QuestPtr GetNewQuest(const std::vector<QuestPtr>& pool, const std::vector<QuestPtr>& current);

}  // namespace QuestPool

}  // namespace voyage
