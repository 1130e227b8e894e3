/*
 * The tests follow events from the request that creates them to the player who reads and consumes
 * them. One player posts, the server puts an event into the mailbox of the receiver, and Get on
 * "/v2/me.get-events" shows it until it is consumed or expires. Several tests send the same thing
 * twice, because a repeated call must not give anything twice.
 */
#include "engine/data/date.h"
#include "tests/localserver/server_fixture.h"

namespace voyage {
namespace {

Json Read(const std::string& text) {
    return Json::Parse(text).value();
}

TEST_F(ServerTest, EventsReachTheirPlayerAndCountOnce) {
    const Player ann = MakeGuest(), bob = MakeGuest();
    // The content says "gift", but bob reads "thank_you_gift" below: the server sets the type
    // itself and keeps the rest.
    const Json gift =
        Json::Object({{"recipient", bob.m_Id}, {"content", Read(R"({"type":"gift","coin":5})")}, {"expiresIn", 60}});
    EXPECT_EQ(Post("/v2/thank-you-gift-event", gift, ann.m_Token).m_Status, 200);
    EXPECT_EQ(Post("/v2/life-gift-ask-event?sponsor=" + bob.m_Id + "&expiresIn=3600", {}, ann.m_Token).m_Status, 200);
    EXPECT_EQ(Post("/v2/life-gift-ask-event?sponsor=nobody&expiresIn=3600", {}, ann.m_Token).m_Status, 422);

    const Json events = Get("/v2/me.get-events", bob.m_Token).m_Body;
    ASSERT_EQ(events.Count(), 2u);
    const Json& thanks = events.Items()[0];
    EXPECT_EQ(thanks["data"].Write(), R"({"type":"thank_you_gift","coin":5})");
    EXPECT_EQ(thanks["orig_user"].AsText(), ann.m_Id);
    EXPECT_EQ(thanks["status"].AsText(), "emitted");
    // Measured against the server's clock, which can be moved, and not against that of the
    // machine. The 10 seconds allow for a slow run.
    const TimeSpan left =
        *DateTime::ParseIso(thanks["expireAt"].AsText()) - DateTime::FromUnixMilliseconds(m_Server.GetClock().Now());
    EXPECT_NEAR(left.TotalSeconds(), 60, 10);

    // Events come in the order in which they were sent, so the second one is the request for a
    // life.
    const std::string consume = "/v2/me.consume-event?eventId=" + events.Items()[1]["_id"].AsText() + "&expiresIn=60";
    EXPECT_EQ(Post(consume, {}, ann.m_Token).m_Status, 422);  // not hers
    EXPECT_EQ(Post(consume, {}, bob.m_Token).m_Status, 200);
    // The event is gone after the first time, so one request can't be granted twice.
    EXPECT_EQ(Post(consume, {}, bob.m_Token).m_Status, 422);
    // Bob's consent has become an event for ann, who asked.
    EXPECT_EQ(Get("/v2/me.get-events", ann.m_Token).m_Body.Items().at(0)["data"]["type"].AsText(), "life_gift_send");
    // Two minutes are more than the 60 seconds of the gift. The request for a life would have
    // lasted an hour, but it has been consumed, so nothing is left.
    m_Server.GetClock().Move(TimeSpan::FromMinutes(2));
    EXPECT_EQ(Get("/v2/me.get-events", bob.m_Token).m_Body.Count(), 0u);
}

TEST_F(ServerTest, AnOperationThatIsRepeatedIsDoneOnce) {
    const Player ann = MakeGuest(), bob = MakeGuest();
    const auto give = [&](const std::string& to, const std::string& operation) {
        // The fixture sends this name along with the request, and by it the server knows a
        // repetition.
        m_Operation = operation;
        const Json gift = Json::Object({{"recipient", to}, {"expiresIn", 60}});
        return Post("/v2/thank-you-gift-event", gift, ann.m_Token).m_Status;
    };
    EXPECT_EQ(give(bob.m_Id, "first"), 200);
    // Answered like the first time, as a client that missed the answer must be able to ask again.
    // Three calls succeed, yet bob gets two events.
    EXPECT_EQ(give(bob.m_Id, "first"), 200);
    EXPECT_EQ(give(bob.m_Id, "second"), 200);
    EXPECT_EQ(Get("/v2/me.get-events", bob.m_Token).m_Body.Count(), 2u);
    EXPECT_EQ(give("nobody", "third"), 422);
    EXPECT_EQ(give(bob.m_Id, "third"), 200);  // what was refused was not done
}

TEST_F(ServerTest, TurnsOldTransfersIntoEventsOnce) {
    const Player guest = MakeGuest();
    const std::string records = R"([{"TokenUserID":"u1","TokenTransferState":"LifeToGive","TokenTimeStamp":1},)"
                                R"({"TokenUserID":"u2","TokenTransferState":"LifeAsked","TokenTimeStamp":2}])";
    const Json old = Read(R"({"data":{"PrivateData":{"TokenEventData":{"TokenAllTransferData":)" + records + "}}}}");
    Post("/me.store-save-game", old, guest.m_Token);
    // This save no longer holds the transfers. They still have to become events, so the server
    // can't rely on the latest save alone.
    const Json renewed = Read(R"({"data":{"SaveVersion":2}})");  // as after reading a first version
    Post("/me.store-save-game", renewed, guest.m_Token);
    // Both calls succeed, but the second finds nothing left to turn into an event.
    for (int i = 0; i < 2; ++i)
        EXPECT_EQ(Post("/v2/me.transform-transfer-data?expiresIn=60", {}, guest.m_Token).m_Status, 200);
    const Json events = Get("/v2/me.get-events", guest.m_Token).m_Body;
    ASSERT_EQ(events.Count(), 1u);
    EXPECT_EQ(events.Items()[0]["type"].AsText(), "life_gift_ask");
}

TEST_F(ServerTest, CustomerSupportReachesOnlyTheCaller) {
    const Player ann = MakeGuest(), bob = MakeGuest();
    EXPECT_EQ(Post("/add-joker?receiver=" + ann.m_Id + "&nbrJokers=5", {}, ann.m_Token).m_Status, 200);
    // The receiver in the address must be the player whose token is sent; bob can't give anything
    // to ann in this way.
    EXPECT_EQ(Post("/add-joker?receiver=" + ann.m_Id + "&nbrJokers=5", {}, bob.m_Token).m_Status, 403);
    EXPECT_EQ(Post("/set-progression?receiver=" + ann.m_Id + "&worldIndex=-1", {}, ann.m_Token).m_Status, 200);
    const Json events = Get("/v2/me.get-events", ann.m_Token).m_Body;
    ASSERT_EQ(events.Count(), 2u);
    EXPECT_EQ(events.Items()[0]["data"].Write(), R"({"type":"gift","joker":5})");
    // A world of -1 is passed on as it is, and no level appears because none was given.
    EXPECT_EQ(events.Items()[1]["data"].Write(), R"({"type":"save_modification","progression":{"worldIndex":-1}})");
    EXPECT_EQ(Post("/debug.delete-account", {}, ann.m_Token).m_Status, 200);
    // The token ends with the account, while bob's still works.
    EXPECT_EQ(Get("/v2/me.get-events", ann.m_Token).m_Status, 401);
    EXPECT_EQ(Get("/v2/me.get-events", bob.m_Token).m_Status, 200);
}

}  // namespace
}  // namespace voyage
