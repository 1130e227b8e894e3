/*
 * Checks how rewards are read from text and from remote entries, how they are put into words, and
 * what giving them changes in the saved game. Parse() writes each parsed reward back as text, so
 * that the tables compare whole lists at once. Reading text is lenient about names and blanks,
 * while a remote entry has to name its kind exactly. The last test covers the texts for the places
 * that rewards come from.
 */
#include "game/economy/rewards/reward.h"

#include "engine/draw/sprite.h"
#include "game/liveops/tuning/reward_data.h"
#include "game/player/game_data_manager.h"
#include "tests/player/level_fixture.h"

namespace voyage {
namespace {

using REWARD_TYPE = Reward::REWARD_TYPE;

class RewardTest : public LevelTest {
protected:
    /// "joker 1/0, ": kind, amount and index of each.
    static std::string Parse(const char* text, bool validate = false) {
        std::string result;
        for (const Reward& reward : Reward::ParseReward(text, validate)) {
            // The written form ends with a separator, which is cut off. An index other than 0
            // follows after a #, so deck 7 reads "deck,7#7".
            std::string written = reward.StringifyReward();
            result += written.substr(0, written.size() - 1) + (reward.m_Index ? "#" : "") +
                      (reward.m_Index ? std::to_string(reward.m_Index) : "") + " ";
        }
        return result;
    }
};

TEST_F(RewardTest, ReadsRewardStrings) {
    // Each number after a kind makes a reward of its own, so "joker,1,2" gives two. Without a
    // number a joker counts as 1, but a deck is left out, as nothing says which one. Text and
    // fractions are read as 0, and negative amounts are kept.
    const std::pair<const char*, const char*> cases[] = {
        {"", ""},
        {";;", ""},
        {"Coins,10;Joker,1", "coin,10 joker,1 "},
        {" joker , 1, 2 ;", "joker,1 joker,2 "},
        {"deck,7;deck;joker", "deck,7#7 joker,1 "},
        {"FFBDouble,1;thunder,3", "travelBonusDouble,1 thunderbolt,3 "},
        {"bankslot,4;tickets,5", "coin,4 coin,5 "},  // nobody gives these
        {",5", "coin,1 "},
        {"coin,many;coin,-3;coin,2.5", "coin,0 coin,-3 coin,0 "},
    };
    for (const auto& [text, rewards] : cases)
        EXPECT_EQ(Parse(text), rewards) << text;
    EXPECT_EQ(Reward::GetRewardType("Thunderbolt Power-Ups"), REWARD_TYPE::thunderbolt);
    // Writing uses the kind's own name and ends with a separator, so "Coins,100;joker,2" does not
    // come back letter for letter.
    EXPECT_EQ(Reward::SerializeRewards(Reward::ParseReward("Coins,100;joker,2", false)), "coin,100;joker,2;");
}

TEST_F(RewardTest, LeavesOutWhatThePlayerCannotUseYet) {
    // Validation drops the joker at the start but keeps the deck, and the tickets, which have
    // become coins. At progression 4 jokers pass and thunderbolts still don't.
    EXPECT_EQ(Parse("joker,2;deck,3;tickets,5", true), "deck,3#3 coin,5 ");
    World(1).SetLevelProgression(4);
    EXPECT_EQ(Parse("joker,2;thunder,1", true), "joker,2 ");
}

TEST_F(RewardTest, RemoteEntriesNameTheirKindExactly) {
    // Unlike ParseReward, this way keeps "bankslot" as it is and turns "Coin" and "coins" into
    // none, with the amount of 5 kept.
    const auto made = [](const char* type) { return Reward(RewardData{type, 5, 1, ""}).StringifyReward(); };
    EXPECT_EQ(made("bankslot"), "bankslot,5;");
    EXPECT_EQ(made("Coin"), "none,5;");
    EXPECT_EQ(made("coins"), "none,5;");
    // For a deck the amount says which one it is, so it has to arrive as the index.
    EXPECT_EQ(Reward(RewardData{"deck", 5, 1, ""}).m_Index, 5);
}

TEST_F(RewardTest, EachKindGoesToItsStock) {
    GameInfos& save = SavedGame();
    save.m_PlayerData.SetCoinsValue(0);
    for (const Reward& reward : Reward::ParseReward("coin,7;freegame,2;thunder,3;time,4;deck,1005", false))
        Reward::GiveReward(reward, GameLocation::ID::GiftBox, {}, {}, true, true);
    EXPECT_EQ(save.m_PlayerData.Coins(), 7);
    EXPECT_EQ(save.m_PlayerData.FreeGames(), 2);
    EXPECT_EQ(save.m_PowerUpData.GetPowerUpNumber(PowerUpData::PowerUpType::Defuse), 3);
    EXPECT_EQ(save.m_BoosterData.GetBoosterNumber(BoosterData::BoosterType::ExtraTime), 4);
    EXPECT_TRUE(save.m_UnlockedData.IsDeckUnlocked(1005));
    // Each counter stands at 1 although 3 thunderbolts and 4 times were given: it goes by the
    // reward, not by its amount.
    for (const char* counter : {"SpendPowerUpThunderboltsTotal", "SpendBoosterExtraTimeTotal"})
        EXPECT_EQ(save.m_UserAttributesData.GetValue(counter), 1) << counter;
}

TEST_F(RewardTest, SaysWhatItIs) {
    EXPECT_EQ(Reward(REWARD_TYPE::joker, 0, 1).GetRewardText(), "1 joker");
    EXPECT_EQ(Reward(REWARD_TYPE::joker, 0, 2).GetRewardText(), "2 jokers");
    EXPECT_EQ(Reward::GetRewardsText({}), "");
    // Card backs are counted by entries, since 7 and 8 are indexes; coins and free spins are
    // counted by their amounts.
    EXPECT_EQ(Reward::GetRewardsText(Reward::ParseReward("coin,100;deck,7,8;freespin,2", false)),
              "100 coins, 2 card backs and 2 free spins");
    // The loop relies on travelBonusTimeReduce being the last kind; one added behind it would not
    // be checked for its pictures.
    for (int type = 0; type <= static_cast<int>(REWARD_TYPE::travelBonusTimeReduce); ++type)
        for (const bool isBig : {false, true})
            EXPECT_TRUE(Reward::GetRewardIco(static_cast<REWARD_TYPE>(type), 0, isBig)) << type;
}

TEST(GameLocation, TextsOfSources) {
    EXPECT_EQ(GameLocation::ConvertToString(GameLocation::ID::None), "");
    EXPECT_EQ(GameLocation::ConvertToString(GameLocation::ID::Passport), "Passport");
    EXPECT_EQ(GameLocation::ConvertToString(GameLocation::ID::IAMReward), "IAM Reward");
}

}  // namespace
}  // namespace voyage
