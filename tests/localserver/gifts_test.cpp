#include "localserver/gifts.h"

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
    for (const char* wrong : {"freespin=1", "coins", "coins=", "coins=0", "coins=5x", "coins=99999999999"})
        EXPECT_THROW(SendGifts(file, {"", {"joker=1", wrong}, false, {}}), std::runtime_error) << wrong;
    EXPECT_THROW(SendGifts(file, {"nobody", {"joker=1"}, false, {}}), std::runtime_error);

    EXPECT_EQ(SendGifts(file, {"", {"coins=500", "deck=3"}, false, {2, 5}}), player.m_Id);
    MakeGuest("second");
    EXPECT_THROW(SendGifts(file, {"", {"joker=1"}, false, {}}), std::runtime_error);
    SendGifts(file, {player.m_Id, {"coins=0"}, true, {}});
    EXPECT_EQ(waiting(), Json::Parse(R"([{"type": "gift", "coins": 500}, {"type": "save_modification", "deck": 3},
        {"type": "save_modification", "progression": {"worldIndex": 2, "levelIndex": 5}},
        {"type": "save_modification", "coins": 0}])"));
}

}  // namespace
}  // namespace voyage
