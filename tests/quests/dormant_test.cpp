/*
 * Drives the achievement and mission managers with goals that add up the values notified for their
 * type, and checks what is left after a save is read back. Goals go into the initial lists before
 * the first frames run, and Notify then feeds them.
 */
#include "game/quests/dormant/achievement_manager.h"
#include "game/quests/dormant/mission_manager.h"
#include "game/storage/save_game_manager.h"
#include "tests/core/game_fixture.h"

namespace voyage {
namespace {

using DormantTest = GameTest;
using Type = TrackedGoal::TypeID;

// Works for both managers' goal types because it sets just the members they share. The goal is
// reached once the sum is at least the target, so 3 + 4 completes a target of 5.
template <class Goal>
Goal AddingUpTo(float target, const char* name) {
    Goal goal;
    goal.m_Name = name;
    goal.m_Incremantal = true;
    goal.m_FinalFalue = target;
    goal.m_OBJECTIVE = TrackedGoal::OBJECTIVE::EQUAL_MORE;
    goal.m_Type = Type::Type_01;
    return goal;
}

TEST_F(DormantTest, AchievementsComeBackFromTheirFileWithThoseDefinedSince) {
    using Info = AchievementManager::AchivementInfo;
    const auto achievements = AchievementManager::Instance();
    achievements->m_InitialAchievements = {AddingUpTo<Info>(5, "few"), AddingUpTo<Info>(10, "many")};
    Frames(2);
    for (const float value : {3.0f, 4.0f})
        achievements->Notify(Type::Type_01, value);
    achievements->Reset(Type::Type_01);
    // This 99 would be enough for "many", which the read below must still give back locked and at
    // 0.
    achievements->Notify(Type::Type_01, 99);

    // Defined after the earlier notifications, so the list read back must have a third entry
    // beside the two known before.
    achievements->m_InitialAchievements.push_back(AddingUpTo<Info>(1, "new"));
    SaveGameManager::Instance()->ReadSaveGame("AchievementManager");
    const auto& list = achievements->GetAchievementList();
    ASSERT_EQ(list.size(), 3u);
    EXPECT_TRUE(list[0].m_Unlocked);
    EXPECT_EQ(list[0].m_CurrentValue, 7);
    EXPECT_FALSE(list[1].m_Unlocked);
    EXPECT_EQ(list[1].m_CurrentValue, 0);
}

TEST_F(DormantTest, MissionsAreDrawnTierByTierAndOnlyOnce) {
    using Info = MissionManager::MissionInfo;
    using enum MissionManager::Tier;
    const auto missions = MissionManager::Instance();
    // CurrentMissions gives positions in this list, with -1 for an empty place: 2 is the goal
    // without a tier, 1 that of Tier_01 and 0 that of Tier_03, which is not drawn yet.
    for (const auto& [tier, target] : {std::pair(Tier_03, 9), {Tier_01, 9}, {NONE, 1}})
        missions->m_InitialMissions.emplace_back(AddingUpTo<Info>(static_cast<float>(target), "")).m_Tier = tier;
    Frames(2);
    EXPECT_EQ(missions->CurrentMissions(), (std::vector{2, 1, -1}));

    // One unit completes mission 2, whose target is 1. After the save is read it is not drawn
    // again, and mission 1 moves up to the first place.
    missions->Notify(Type::Type_01, 1);
    SaveGameManager::Instance()->WriteSaveGame("MissionManager");
    SaveGameManager::Instance()->ReadSaveGame("MissionManager");
    missions->UpdateCurrentMissions();
    EXPECT_EQ(missions->CurrentMissions(), (std::vector{1, -1, -1}));
}

}  // namespace

}  // namespace voyage
