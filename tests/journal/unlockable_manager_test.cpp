/*
 * Loads the picture of each deck and frame in the catalogue and checks its size, then checks the
 * icons that rewards show for them.
 */
#include "game/journal/unlockable_manager.h"

#include "engine/scene/scenes.h"
#include "game/economy/rewards/reward.h"
#include "tests/core/game_fixture.h"

namespace voyage {
namespace {

using UnlockableManagerTest = GameTest;

TEST_F(UnlockableManagerTest, AllThatTheBalanceOffersHasItsPicture) {
    Scenes::Load("ApplicationLauncher");
    Frames(5);
    const auto catalogue = UnlockableManager::Instance();
    catalogue->LoadAllData();
    // With an empty catalogue the loops below would pass without checking anything.
    ASSERT_FALSE(catalogue->m_DecksInfo.empty());
    for (const auto& [id, info] : catalogue->m_DecksInfo)
        EXPECT_EQ(catalogue->LoadDeck(id).Size(), Vector2(72, 100)) << id;
    for (const auto& [id, info] : catalogue->m_FramesInfo)
        EXPECT_EQ(catalogue->LoadFrame(id).Size(), Vector2(160, 160)) << id;

    using enum Reward::REWARD_TYPE;
    EXPECT_EQ(Reward::GetRewardIco(deck, 4, true).Name(), "rio/deck");
    EXPECT_EQ(catalogue->GetWorldIndexForDeckIndex(4), 2);
    EXPECT_EQ(Reward::GetRewardIco(frame, 1001, false).Name(), "collection/frame_lighthouse");
    // The catalogue's icon is not found for deck 77, so the general deck picture stands in.
    EXPECT_EQ(Reward::GetRewardIco(deck, 77, true).Name(), "economy/reward_deck");
}

}  // namespace
}  // namespace voyage
