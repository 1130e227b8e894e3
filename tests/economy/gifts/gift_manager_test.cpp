/*
 * Checks gift boxes that live values define for a level of a city, and boxes that are placed
 * relative to where the player stands. Levels() first makes the manager look for new boxes and
 * then lists those of the city, so a changed live value or world flag shows in its next answer.
 * The other tests work on a GiftBox by itself: one places it ahead, one reads it from stored Json.
 */
#include "game/economy/gifts/gift_manager.h"

#include "tests/economy/store/store_fixture.h"

namespace voyage {
namespace {

using AssetBundleUtility::City;

class GiftManagerTest : public StoreTest {
protected:
    /// "3 7 ": the levels that have a box.
    std::string Levels(City city) {
        m_Gifts->CheckForNewGiftBox(true);
        std::string levels;
        for (const GiftBox* gift : m_Gifts->GetGiftBoxForCity(city, false))
            levels += std::to_string(gift->m_Level) + " ";
        return levels;
    }

    Ref<GiftManager> m_Gifts = GiftManager::Instance();
};

TEST_F(GiftManagerTest, AParcelComesWhenItsCityOpensAndOnceUnderItsName) {
    const auto expectAfterEachSwitch = [&](const std::string& levels) {
        // Without its definition the box must be gone, and once that is back the answer must be
        // the same as before.
        for (const bool isDefined : {false, true}) {
            Live("Gift Box.Fixed Level 09.Enabled", isDefined);
            World(2).m_IsComingSoon = false;
            EXPECT_EQ(Levels(City::Rio), isDefined ? levels : "");
        }
    };
    World(2).m_IsComingSoon = true;
    EXPECT_EQ(Levels(City::Rio), "");
    World(2).m_IsComingSoon = false;
    ASSERT_EQ(Levels(City::Rio), "27 ");
    expectAfterEachSwitch("27 ");

    // A copy, so that the second opening has its box whatever the manager lists by then.
    const GiftBox gift = *m_Gifts->GetGiftBoxForCity(City::Rio, false).front();
    m_Gifts->OpenGiftBox(gift, {});
    m_Gifts->OpenGiftBox(gift, {});
    EXPECT_EQ(m_Player.Coins(), 1200);
    m_Gifts->DeserializeV2(m_Gifts->Serialize());
    EXPECT_EQ(Levels(City::Rio), "");
    expectAfterEachSwitch("");
}

TEST_F(GiftManagerTest, APlaceAheadCountsOnIntoTheNextCities) {
    // Paris ends at level 40: 35 + 5 is still Paris, but 38 + 5 = 43 is level 3 of Rio. The last
    // case counts past the last city, which leaves the box invalid.
    struct {
        int m_Reached, m_Ahead;
        City m_City;
        int m_Level;
    } cases[] = {{3, 5, City::Paris, 8}, {35, 5, City::Paris, 40}, {38, 5, City::Rio, 3}, {1, 18 * 40, City::None, 1}};
    LevelManager::Instance()->SetIsAirportMode(true);  // the levels of the landmark where he is don't count
    for (const auto& [reached, ahead, city, level] : cases) {
        World(1).SetLevelProgression(reached);
        GiftBox gift;
        gift.m_Type = GiftBox::GiftType::RelativeLevel;
        gift.PlaceAhead(ahead);
        EXPECT_TRUE(gift.m_TargetCity == city && gift.m_Level == level) << reached << '+' << ahead;
        EXPECT_EQ(gift.IsValid(), city != City::None);
    }
}

TEST_F(GiftManagerTest, StoredRewardsKeepTheirDeckAndCountsAndKindsAreChecked) {
    // The count 7 comes back as the index. Type 20 stays in the list as none, and the third type,
    // which has no count, adds no entry.
    const GiftBox gift = GiftBox::Deserialize(*Json::Parse(
        R"({"RewardAmount": 2000000000, "RewardType0": 1, "RewardCount0": 7, "RewardType1": 20, "RewardCount1": 1, "RewardType2": 4})"));
    ASSERT_EQ(gift.m_Rewards.size(), 2u);
    EXPECT_EQ(gift.m_Rewards[0].m_Index, 7);
    EXPECT_EQ(gift.m_Rewards[1].m_RewardType, Reward::REWARD_TYPE::none);
}

}  // namespace
}  // namespace voyage
