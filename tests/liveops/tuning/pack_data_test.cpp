/*
 * Checks that bonus coins round up to whole ones, 333 times 1.25 being 416.25 and so 417, without
 * adding one to 53000.
 */
#include <gtest/gtest.h>

#include "game/liveops/tuning/lp_pack_data.h"

namespace voyage {
namespace {

TEST(PackDataTest, CoinsAreRoundedUp) {
    const std::tuple<int, float, int> cases[] = {{1000, 1.5f, 1500}, {333, 1.25f, 417}, {50000, 1.06f, 53000}};
    for (const auto& [coins, bonus, amount] : cases) {
        LP_PackData pack;
        pack.m_Coins = coins;
        pack.m_BonusCoinsMultipler = bonus;
        EXPECT_EQ(pack.GetCoinsAmount(), amount);
    }
}

}  // namespace
}  // namespace voyage
