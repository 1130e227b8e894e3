/*
 * SendGifts opens the database file by itself while the server of the fixture runs on the same
 * file, and the tests look at what the player then gets through the server. An order is checked as
 * a whole before anything is sent, so one wrong part leaves no event behind.
 */
#include "localserver/gifts.h"

#include <set>

#include "engine/data/files.h"
#include "tests/localserver/server_fixture.h"

namespace voyage {
namespace {

TEST_F(ServerTest, AGiftOrderBecomesOneEventForEachGoodOrNone) {
    const Player player = MakeGuest();
    const auto file = MakeSettings(m_Folder).m_Database;
    const auto waiting = [&] {
        Json data = Json::List();
        const Json events = Get("/v2/me.get-events", player.m_Token).m_Body;
        for (const Json& event : events.Items())
            data.Add(event["data"]);
        return data;
    };
    // Each wrong good follows a right one. Had "joker=1" been sent before the other was checked,
    // it would show up in the list at the end.
    for (const char* wrong : {"freespin=1", "coins", "coins=", "coins=0", "coins=5x", "coins=99999999999"})
        EXPECT_THROW(SendGifts(file, {"", {"joker=1", wrong}, false, {}}), std::runtime_error) << wrong;
    EXPECT_THROW(SendGifts(file, {"nobody", {"joker=1"}, false, {}}), std::runtime_error);
    // The first number is the world and the second the level; each pair has one of them outside
    // the game.
    for (const auto& wrong : {std::vector{0, 5}, {19, 1}, {2, 41}})
        EXPECT_THROW(SendGifts(file, {"", {"joker=1"}, false, wrong}), std::runtime_error) << wrong[0];

    // Without a player the order goes to the only one there is, and his id is returned. Two goods
    // and a progression become three events.
    EXPECT_EQ(SendGifts(file, {"", {"coins=500", "deck=3"}, false, {2, 5}}), player.m_Id);
    MakeGuest("second");
    // With a second player an empty name is no longer clear, so the order is refused.
    EXPECT_THROW(SendGifts(file, {"", {"joker=1"}, false, {}}), std::runtime_error);
    // With true the amount is set and not added, which makes 0 a sensible value here, though it
    // was refused as a gift above.
    SendGifts(file, {player.m_Id, {"coins=0"}, true, {}});
    EXPECT_EQ(waiting(), Json::Parse(R"([{"type": "gift", "coins": 500}, {"type": "save_modification", "deck": 3},
        {"type": "save_modification", "progression": {"worldIndex": 2, "levelIndex": 5}},
        {"type": "save_modification", "coins": 0}])"));
}

TEST_F(ServerTest, GiftsKnowTheCardBacksAndFramesOfTheGame) {
    const std::string player = MakeGuest().m_Id;
    const auto file = MakeSettings(m_Folder).m_Database;
    // Finds out by sending, so each number that is accepted also leaves an order for the player.
    const auto exists = [&](const std::string& good, int number) {
        try {
            SendGifts(file, {player, {good + "=" + std::to_string(number)}, false, {}});
            return true;
        } catch (const std::runtime_error&) {
            return false;
        }
    };
    // The path is relative, so the test has to run in the folder that holds "content".
    const auto unlockables = Json::Parse(Files::Read("content/tuning/Leanplum/Unlockables.json").value());
    for (const auto& [good, list] : {std::pair("deck", "m_DecksUnlockables"), {"frame", "m_FramesUnlockables"}}) {
        std::set<int> known;
        for (const Json& item : (*unlockables)[list].Items())
            known.insert(item["m_ID"].AsInt());
        // Tries every number and not just the known ones, so that gaps in the list are found as
        // well.
        for (int number = 0; number < 1100; ++number)
            EXPECT_EQ(exists(good, number), known.contains(number)) << good << " " << number;
    }
}

}  // namespace
}  // namespace voyage
