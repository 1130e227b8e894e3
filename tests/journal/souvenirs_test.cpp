/*
 * Follows a city's souvenirs from the levels won to the rewards collected and the pictures shown.
 * ItemsManager works on star amounts that the tests have it take before and after a win, while
 * each world keeps its own unlocked items and collected rewards.
 */
#include "engine/draw/sprite.h"
#include "game/journal/items_manager.h"
#include "tests/player/level_fixture.h"

namespace voyage {
namespace {

class SouvenirsTest : public LevelTest {};

TEST_F(SouvenirsTest, RewardsAreCollectedInOrder) {
    WorldInfos& paris = World(1);
    EXPECT_TRUE(paris.IsNextItemToCollect(0));
    EXPECT_FALSE(paris.IsNextItemToCollect(1));
    for (int i = 0; i < 5; ++i)
        paris.CollectWorldRewards(i);
    // One bit for each reward, 0 to 4. The end of the city at 5 and the number 6 beyond it set
    // none.
    EXPECT_EQ(paris.m_WorldRewardCollected, 0b11111);
    EXPECT_FALSE(paris.IsNextItemToCollect(4));
    EXPECT_FALSE(paris.IsNextItemToCollect(5));  // the last one ends the city
    EXPECT_FALSE(paris.IsSouvenirStateCollected(5));
    EXPECT_TRUE(paris.IsSouvenirStateCollected(6));
    paris.CollectWorldRewards(6);
    EXPECT_EQ(paris.m_WorldRewardCollected, 0b11111);
}

TEST_F(SouvenirsTest, TheHighestOneReachedCounts) {
    const auto items = ItemsManager::Instance();
    items->SetNextStarAnount();
    EXPECT_EQ(items->GetCurrentItemIndex(), -1);
    Win(World(1), 1, 25);  // the second needs exactly that
    items->SetNextStarAnount();
    EXPECT_EQ(items->GetCurrentItemIndex(), 1);

    EXPECT_EQ(World(1).GetAmountOfSouvenirUnlocked(), 0);
    // Reaching a souvenir does not unlock it. This catches up on both that were passed, indices 0
    // and 1.
    items->CheckMissingItems();
    EXPECT_EQ(World(1).GetAmountOfSouvenirUnlocked(), 2);
}

TEST_F(SouvenirsTest, OneIsWonOnlyByTheLevelThatReachesIt) {
    const auto items = ItemsManager::Instance();
    const auto winUpTo = [&](int level) {
        // The win has to lie between the two amounts, as CheckIfWinItem looks for a souvenir
        // reached from one to the other. Level 10 reaches the first; level 11 reaches nothing new.
        items->SetPrevStarAmount();
        Win(World(1), 1, level);
        items->SetNextStarAnount();
        return items->CheckIfWinItem();
    };
    EXPECT_FALSE(winUpTo(9));
    EXPECT_TRUE(winUpTo(10));
    EXPECT_FALSE(winUpTo(11));
    // Level 25 would reach this one, but what is already unlocked is not won again.
    World(1).m_CollectionItem.m_ItemsInfo[1].m_IsUnlocked = true;
    EXPECT_FALSE(winUpTo(25));
}

TEST_F(SouvenirsTest, PicturesComeWithTheirPosition) {
    std::string seen;
    const Callback<Sprite, int> show(m_Levels.Get(), [&](const Sprite& picture, int position) {
        seen += picture.Name() + " " + std::to_string(position) + ", ";
    });
    const CollectionItem& paris = World(1).m_CollectionItem;
    paris.Load(CollectionItem::LOADED_SPRITE::CityPicture, show);
    // Only position 2 leads to a call, with picture 3, since the file names count from 1. The -1
    // in the result comes from the city picture, which was loaded without a position.
    for (const int position : {-1, 2, 6})
        paris.Load(CollectionItem::LOADED_SPRITE::CollectionItemPassport, show, position);
    EXPECT_EQ(seen, "paris/card -1, paris/souvenir_3 2, ");
}

}  // namespace
}  // namespace voyage
