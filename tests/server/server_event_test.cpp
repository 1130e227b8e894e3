/*
 * Applies events to the saved game and checks what stays behind. An event is built from a fragment
 * of JSON, applied, and the outcome is read from the player's data or from the levels of a world.
 * Two kinds change the save here: a gift adds to what is there, a save_modification replaces it.
 * Other tests ask whether an event belongs in the inbox, and clear pending life transfers between
 * friends.
 */
#include "game/core/run/server_time.h"
#include "game/player/game_data_manager.h"
#include "game/server/api/server_event_v2.h"
#include "game/server/server_event_manager.h"
#include "tests/map/map_fixture.h"

namespace voyage {
namespace {

class ServerEventTest : public MapTest {
protected:
    // The braces are added here, so callers pass just the members, and they must parse because the
    // result is unwrapped at once. With secondsLeft at 0 the event ends at the moment it is made.
    static ServerEventV2 Make(const std::string& data, const char* status = "emitted", int secondsLeft = 60) {
        ServerEventV2 event;
        event.status = status;
        event.expireAt = ServerTime::UtcNow() + TimeSpan::FromSeconds(secondsLeft);
        event.data = Json::Parse("{" + data + "}").value();
        return event;
    }
    // The level must exist, as the result of the search is used unchecked.
    bool HasStar(int world, int level, LevelInfos::StarFlag star = LevelInfos::StarFlag::CompletionStar) {
        return World(world).FindLevel(level, false)->IsStarUnlocked(star);
    }

    GameInfos& m_Save = SavedGame();
};

TEST_F(ServerEventTest, GiftsAddAndCorrectionsSet) {
    // In a gift both spellings count: 100 + 10 + 5 = 115, and the text "12" is read as a number, 1
    // + 12 = 13. A save_modification with both takes "coins" and cuts 2.9 to 2. Negative amounts
    // never take anything from a gift's receiver, but set a balance to 0. Large gifts stop at a
    // ceiling instead of wrapping round.
    const struct {
        const char* m_Data;
        int m_Coins, m_Jokers;
    } cases[] = {{R"("type": "gift", "coin": 10, "coins": 5, "joker": "12")", 115, 13},
                 {R"("type": "save_modification", "coins": 5, "coin": 10, "joker": 2.9)", 5, 2},
                 {R"("type": "save_modification", "coin": -5, "joker": -5)", 0, 0},
                 {R"("type": "gift", "coin": -5, "joker": "x")", 100, 1},
                 {R"("type": "save_modification", "coin": null, "joker": {}, "Coins": 7)", 100, 1},
                 {R"("type": "gift", "coin": 2147483647, "joker": 2147483647)", 999'999'999, 2147483647},
                 {R"("type": "Gift", "coin": 10)", 100, 1},
                 {R"("type": "thank_you_gift", "coin": 10)", 100, 1}};
    for (const auto& [data, coins, jokers] : cases) {
        // Both balances go back to 100 and 1, so that no case depends on the one before.
        m_Save.m_PlayerData.SetCoinsValue(100);
        m_Save.m_PowerUpData.SetPowerUpNumber(PowerUpData::PowerUpType::Joker, 1);
        Make(data).ApplyChanges();
        EXPECT_EQ(m_Save.m_PlayerData.Coins(), coins) << data;
        EXPECT_EQ(m_Save.m_PowerUpData.GetPowerUpNumber(PowerUpData::PowerUpType::Joker), jokers) << data;
    }
    Make(R"("type": "gift", "deck": 3, "freespin": 2)").ApplyChanges();
    EXPECT_TRUE(m_Save.m_UnlockedData.IsDeckUnlocked(3));
    EXPECT_EQ(m_Save.m_PlayerData.FreeSpins(), 2);
}

TEST_F(ServerEventTest, GivesProgressAndStars) {
    Make(R"("type": "gift", "score": {"levelIndex": 3, "stars": {"starOne": true, "completionStar": false}})")
        .ApplyChanges();
    EXPECT_FALSE(HasStar(1, 3));

    Make(R"("type": "gift", "progression": {"worldIndex": 2, "levelIndex": 5})").ApplyChanges();
    // Progress up to level 5 of world 2 also fills in the levels before it, in world 1 too, and
    // leaves level 6 as the next to play.
    EXPECT_TRUE(HasStar(1, 40) && HasStar(2, 5));
    EXPECT_FALSE(HasStar(2, 6));
    EXPECT_TRUE(LevelManager::Instance()->GetWorld(2)->IsWorldUnlocked());
    EXPECT_EQ(LevelManager::Instance()->GetWorld(2)->GetLevelProgression(false), 6);

    Make(R"("type": "save_modification",
            "score": {"worldIndex": 2, "levelIndex": 4, "stars": {"starThree": true, "setAllUpToSelectedLevel": true}})")
        .ApplyChanges();
    using enum LevelInfos::StarFlag;
    // The star is spread backwards from level 4 of world 2 into world 1, but not on to level 5.
    EXPECT_TRUE(HasStar(1, 40, TimeStar) && HasStar(2, 4, TimeStar));
    EXPECT_FALSE(HasStar(2, 5, TimeStar) || HasStar(2, 4, ScoreStar));

    // Nothing is checked afterwards: indices outside the worlds must simply be survived.
    Make(R"("type": "gift", "progression": {"worldIndex": 9999, "levelIndex": 9999},
            "score": {"worldIndex": 2147483647, "levelIndex": -4, "stars": {"setAllUpToSelectedLevel": true}})")
        .ApplyChanges();
}

TEST_F(ServerEventTest, TheInboxShowsLivingGifts) {
    EXPECT_TRUE(Make(R"("type": "life_gift_ask")").ShouldBeShownInInbox());
    EXPECT_FALSE(Make(R"("type": "gift")", "seen").ShouldBeShownInInbox());
    EXPECT_FALSE(Make(R"("type": "gift")", "emitted", 0).ShouldBeShownInInbox());
    EXPECT_FALSE(Make(R"("type": "save_modification")").ShouldBeShownInInbox());
    EXPECT_FALSE(Make("").ShouldBeShownInInbox());
    // A progression without its levelIndex keeps the gift out of the inbox.
    EXPECT_FALSE(Make(R"("type": "gift", "progression": {"worldIndex": 2})").ShouldBeShownInInbox());
}

TEST_F(ServerEventTest, RemovesOldTransfersOfOneFriendAndKind) {
    using enum TransferData::TRANSFER_STATE;
    EventData& transfers = m_Save.m_PrivateData.m_EventData;
    // "u1" has asked twice, so removal may not stop at the first match.
    transfers.m_AllTransferData = {{"u1", LifeAsked}, {"u2", LifeAsked}, {"u1", LifeAsked}, {"u1", LifeToGive}};
    ServerEventManager::Instance()->RemoveTransferData("u1", LifeAsked);
    EXPECT_FALSE(transfers.UserBeggedForLife("u1"));
    EXPECT_TRUE(transfers.UserBeggedForLife("u2"));
    // The other kind is still found although it is expired, so removal goes by friend and kind
    // together.
    EXPECT_TRUE(transfers.GetTransferData("u1", LifeToGive)->IsExpired());
}

}  // namespace
}  // namespace voyage
