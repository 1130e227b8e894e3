/*
 * Builds the pool of quests from remote values and draws one from it. Load walks the LOADERS
 * table; for each enabled kind and difficulty LoadTier makes quests for each goal through the
 * row's function and fills in what the kinds share. GetNewQuest draws a difficulty by odds, picks
 * a possible quest of a type not yet current, and turns to the other difficulties when there is
 * none.
 */
#include "game/quests/quest_pool.h"

#include <algorithm>

#include "game/core/values/enum_utils.h"
#include "game/core/values/string_extension.h"
#include "game/liveops/leanplum_manager.h"
#include "game/player/level_manager.h"
#include "game/quests/kinds/journey_quests.h"
#include "game/quests/kinds/level_quests.h"
#include "game/quests/kinds/table_quests.h"
#include "game/quests/quest_support.h"
#include "game/quests/quest_words.h"

namespace voyage {
namespace {

using namespace QuestSupport;
using Quests = std::vector<QuestPtr>;

// Relies on Count standing last and the difficulties running from 0; GetNewQuest turns numbers
// back into difficulties with it.
constexpr int TIER_COUNT = static_cast<int>(QuestDifficulty::Count);

// Text that is no number gives 0, which GetGoals drops.
int ToNumber(const std::string& text) {
    return StringExtension::ToInt(text).value_or(0);
}

/// The remote values of one kind at one difficulty.
struct Tier {
    // Ends in a dot, since names are appended as they are.
    std::string m_Prefix;

    template <class T>
    T Get(const char* name) const {
        return Remote<T>(m_Prefix + name);
    }
    std::vector<std::string> List(const char* name) const { return GetListLeanplumVariable(m_Prefix + name); }
};

// Leaves out worlds marked as coming soon and those up to the player's progress. The pointers lead
// into the data of LevelManager, so they should not be stored.
std::vector<const WorldInfos*> OpenWorldsAhead() {
    const LevelData& data = LevelManager::Instance()->m_LevelData;
    std::vector<const WorldInfos*> worlds;
    for (const WorldInfos& world : data.m_WorldInfos)
        if (!world.m_IsComingSoon && world.m_Index > data.m_WorldProgression)
            worlds.push_back(&world);
    return worlds;
}

// Each of these makes the quests of a tier for one goal, with what only their kind has.

template <class Quest>
Quests MakePlain(const Tier&) {
    return {std::make_shared<Quest>()};
}

// Sets the given member to a random entry of the list; with an empty list the tier makes no quest.
template <class Quest>
Quests MakeWithNumber(const std::vector<std::string>& numbers, int Quest::*member) {
    if (numbers.empty())
        return {};
    const auto quest = std::make_shared<Quest>();
    (*quest).*member = ToNumber(PickOne(numbers));
    return {quest};
}

Quests MakeCombo(const Tier& tier) {
    return MakeWithNumber(tier.List("Combo Multiplier List"), &ComboQuest::m_ComboMultiplier);
}

Quests MakeCards(const Tier& tier) {
    return MakeWithNumber(tier.List("Min Cards Left List"), &CardsQuest::m_MinCardsLeft);
}

Quests MakeGlobalMatch(const Tier& tier) {
    const auto cards = tier.List("Card Type List");
    if (cards.empty())
        return {};
    const auto card = QuestWords::ReadCard(PickOne(cards)).value_or(QuestWords::Card());
    const auto quest = std::make_shared<GlobalMatchQuest>();
    quest->m_CardType = card.m_Type;
    quest->m_CardSymbol = card.m_Symbol;
    quest->m_GoldCard = card.m_IsGold;
    return {quest};
}

// Makes a quest for each card in the list, not for one picked at random; an entry read as Suit
// makes none.
Quests MakeClear(const Tier& tier) {
    Quests quests;
    for (const std::string& card : tier.List("Card List")) {
        const auto quest = std::make_shared<ClearQuest>();
        quest->m_Cards = QuestWords::ReadObstacle(card).value_or(ObstacleKind::None);
        if (quest->m_Cards != ObstacleKind::Suit)
            quests.push_back(quest);
    }
    return quests;
}

Quests MakeCollect(const Tier& tier) {
    const auto quest = std::make_shared<CollectQuest>();
    quest->m_Chance = tier.Get<int>("Chance");
    quest->m_NewLevelChance = tier.Get<int>("Chance New Level");
    quest->m_ObjectName = tier.Get<std::string>("Object Name");
    return {quest};
}

Quests MakeUnlock(const Tier& tier) {
    const int ahead = static_cast<int>(OpenWorldsAhead().size());
    if (ahead == 0)
        return {};
    const auto quest = std::make_shared<UnlockQuest>();
    quest->m_Range = tier.Get<int>("Range");
    // Reaches no further than the number of open worlds: a range of 5 with 2 ahead passes 1 and 3
    // to Int.
    quest->m_TargetWorld = LevelManager::Instance()->m_LevelData.m_WorldProgression +
                           Random::Rules().Int(1, std::min(quest->m_Range, ahead) + 1);
    return {quest};
}

Quests MakeSpecificLevel(const Tier& tier) {
    if (std::ranges::none_of(OpenWorldsAhead(), [](const WorldInfos* world) {
            return world->GetLevelProgression(false) < world->LevelCount(false);
        }))
        return {};
    const auto quest = std::make_shared<SpecificLevelQuest>();
    quest->m_MinRange = tier.Get<int>("Min Range");
    quest->m_MaxRange = tier.Get<int>("Max Range");
    int toGo = Random::Rules().Int(std::max(quest->m_MinRange, 1), std::max(quest->m_MaxRange, 2));
    const LevelData& data = LevelManager::Instance()->m_LevelData;
    // Counts toGo levels on from the player's progress, world by world. With 5 to go at level 8 of
    // 10, level is 8 + 5 - 1 = 12, so toGo becomes 12 - 10 + 1 = 3; a fresh next world of 10 then
    // gives level 2, and toGo falls below 1.
    for (int index = data.m_WorldProgression; toGo > 0 && index < std::ssize(data.m_WorldInfos); ++index) {
        const WorldInfos& world = *data.FindWorld(index);
        if (world.m_IsComingSoon)
            break;
        const int level = world.GetLevelProgression(false) + toGo - 1, count = world.LevelCount(false);
        quest->m_TargetWorld = index;
        // Held to the last level of this world, so the target stands if no open world follows.
        quest->m_TargetLevel = std::min(level, count - 1);
        toGo = level - count + 1;
    }
    return {quest};
}

// AsRemote reads the remote switch, Only makes the quest wait for a win, and DontMatter counts
// without one.
enum class Wins { AsRemote, Only, DontMatter };
// AnyCity leaves the quest without a voyage; VoyageList picks one from the remote list.
enum class Where { VoyageList, AnyCity };

/// How the quests of one kind are made.
struct Loader {
    // Part of the remote key, so it must match the name used there.
    const char* m_Name;
    const char* m_Goals;  ///< the list of goals; without one the goal is 1
    Wins m_Wins;
    Where m_Where;
    Quests (*m_Make)(const Tier&);
};

// A new kind needs a row here; Load and KindNames both walk the table.
constexpr Loader LOADERS[] = {
    {"Global Match", "Card Goal List", Wins::AsRemote, Where::VoyageList, MakeGlobalMatch},
    {"Score Match", "Score Goal List", Wins::AsRemote, Where::VoyageList, MakePlain<ScoreMatchQuest>},
    {"Currency Match", "Currency Goal List", Wins::AsRemote, Where::VoyageList, MakePlain<CurrencyMatchQuest>},
    {"Clear", "Card Goal List", Wins::AsRemote, Where::VoyageList, MakeClear},
    {"Combo", "Number of Times Goal List", Wins::AsRemote, Where::VoyageList, MakeCombo},
    {"Cards", "Number of Times Goal List", Wins::Only, Where::VoyageList, MakeCards},
    {"Collect", "Object Collect Goal List", Wins::AsRemote, Where::VoyageList, MakeCollect},
    {"Unlock", nullptr, Wins::Only, Where::AnyCity, MakeUnlock},
    {"Star Collection", "Star Goal List", Wins::Only, Where::AnyCity, MakePlain<StarCollectionQuest>},
    {"Play Levels", "Level Goal List", Wins::DontMatter, Where::VoyageList, MakePlain<PlayLevelsQuest>},
    {"Win Levels", "Level Goal List", Wins::Only, Where::VoyageList, MakePlain<WinLevelsQuest>},
    {"Specific Level", nullptr, Wins::Only, Where::AnyCity, MakeSpecificLevel}};

/// Those that are no number above 0 would be done before they began.
std::vector<int> GetGoals(const Loader& loader, const Tier& tier) {
    if (!loader.m_Goals)
        return {1};
    // An entry may hold several goals: 5;10 gives 5 and 10. With none left, the tier adds no
    // quests.
    std::vector<int> goals;
    for (const std::string& entry : tier.List(loader.m_Goals))
        for (const std::string& piece : StringExtension::Split(entry, ';'))
            if (const int goal = ToNumber(piece); goal > 0)
                goals.push_back(goal);
    return goals;
}

void LoadTier(const Loader& loader, const Tier& tier, QuestDifficulty difficulty, Quests& pool) {
    // The row's function runs anew for each goal, so quests share no object and make their own
    // random picks: 2 goals and 3 cards to clear give 6 quests.
    for (const int goal : GetGoals(loader, tier))
        for (const QuestPtr& quest : loader.m_Make(tier)) {
            quest->m_QuestDifficulty = difficulty;
            quest->m_Objectif = goal;
            quest->m_TrackingUID = tier.Get<std::string>("Tracking UID");
            quest->m_Rewards = Reward::ParseReward(tier.Get<std::string>("Reward Bundle"), true);
            quest->m_Voyage =
                loader.m_Where == Where::AnyCity ? BaseQuest::City::None : GetRandomVoyage(tier.List("Voyage List"));
            quest->m_RequestLevelSuccess =
                loader.m_Wins == Wins::AsRemote ? tier.Get<bool>("Require Level Success") : loader.m_Wins == Wins::Only;
            pool.push_back(quest);
        }
}

}  // namespace

std::vector<std::string> QuestPool::KindNames() {
    std::vector<std::string> names;
    for (const Loader& loader : LOADERS)
        names.push_back(loader.m_Name);
    return names;
}

Quests QuestPool::Load() {
    using enum QuestDifficulty;
    Quests pool;
    for (const Loader& loader : LOADERS) {
        // Kind and difficulty have a switch each; for easy combos the second is Quest.Quest
        // Types.Combo.Easy.Enabled.
        const std::string prefix = std::string("Quest.Quest Types.") + loader.m_Name + ".";
        if (Remote<bool>(prefix + "Enabled"))
            for (const QuestDifficulty difficulty : {Easy, Medium, Hard})
                if (const Tier tier{prefix + EnumUtils::GetName(difficulty) + "."}; tier.Get<bool>("Enabled"))
                    LoadTier(loader, tier, difficulty, pool);
    }
    return pool;
}

QuestDifficulty QuestPool::GetDifficulty() {
    const Tier odds{"Quest.Difficulty Odds."};
    const int easy = odds.Get<int>("Easy"), medium = odds.Get<int>("Medium");
    // The odds are weights and need not sum to 100. With 50, 30 and 20, a roll of 50 is easy, 51
    // to 80 medium and above that hard.
    const int roll = Random::Rules().Int(0, easy + medium + odds.Get<int>("Hard"));
    if (roll <= easy)
        return QuestDifficulty::Easy;
    return roll <= easy + medium ? QuestDifficulty::Medium : QuestDifficulty::Hard;
}

QuestPtr QuestPool::GetNewQuest(const Quests& pool, const Quests& current) {
    const int drawn = static_cast<int>(GetDifficulty());
    for (int pass = 0; pass < TIER_COUNT; ++pass) {
        // Tries the drawn difficulty first, then the one below, wrapping round: of 3, a drawn 1
        // gives 1, 0, 2. Adding TIER_COUNT keeps the remainder from being negative.
        const auto difficulty = static_cast<QuestDifficulty>((drawn + TIER_COUNT - pass) % TIER_COUNT);
        Quests candidates;
        // Leaves out types the player already has and quests that are not possible now.
        std::ranges::copy_if(pool, std::back_inserter(candidates), [&](const QuestPtr& quest) {
            return quest->m_QuestDifficulty == difficulty &&
                   std::ranges::count(current, quest->m_QuestType, &BaseQuest::m_QuestType) == 0 &&
                   quest->QuestIsPossible();
        });
        if (candidates.empty())
            continue;
        const QuestPtr quest = PickOne(candidates);
        quest->UpdateVoyage();
        return quest;
    }
    return nullptr;
}

}  // namespace voyage
