/*
 * Checks which message a player gets at which moment. Ship sets the templates and messages,
 * OnEvent tells what the player did, and Take asks for a message at a moment of the game. A
 * message counts as seen only after CountTaken, and moving the device clock stands for the days in
 * between.
 */
#include "platform/liveops/campaigns.h"

#include "engine/data/date.h"
#include "engine/data/preferences.h"
#include "tests/engine/engine_fixture.h"

namespace voyage {
namespace {

using enum Campaigns::Moment;

class CampaignsTest : public EngineTest {
protected:
    // Note has an action as one of its values, which names the template Close. The 20 hours
    // between messages apply to everything the tests ship.
    void Ship(const std::string& messages) {
        m_Campaigns.Define("Close", Json::Object({{"Id", "c"}, {"Speed", 1}}), Json::Object(), 1);
        m_Campaigns.Define("Note", Json::Object({{"Text", "plain"}, {"Tap", "Close"}}),
                           Json::Object({{"Tap", "Action"}}), 3);
        m_Campaigns.SetMessages(Json::Parse(R"({"hoursBetween": 20, "messages": [)" + messages + "]}").value());
    }
    /// The text of the message that is sent, or nothing.
    std::string Open(Campaigns::Moment moment, int level = 1, const char* player = "me") {
        // Without CountTaken the message stays open. When nothing is due, the empty Json turns
        // into an empty text.
        return m_Campaigns.Take(moment, player, Json::Object({{"Level", level}})).value_or(Json())["Text"].AsText();
    }
    /// The same, and the player closes it.
    std::string Take(Campaigns::Moment moment, int level = 1, const char* player = "me") {
        const std::string text = Open(moment, level, player);
        m_Campaigns.CountTaken();
        return text;
    }

    Campaigns m_Campaigns;
};

// An answer comes although unasked messages are forbidden. It is lost if the first moment after
// its event is busy: the idle moment that follows brings nothing.
TEST_F(CampaignsTest, AnAnswerComesAtOnceOrNever) {
    Ship(
        R"({"name": "a", "answers": "Tap", "template": "Note", "values": {"Text": "level {Level}", "Tap": {"__name__": "Close", "Id": "x"}}})");
    m_Campaigns.AllowUnasked(false);
    m_Campaigns.OnEvent("Tap", "me");
    EXPECT_EQ(Take(BUSY), "");
    EXPECT_EQ(Take(IDLE), "");
    m_Campaigns.OnEvent("Tap", "me");
    // The placeholder takes the level from the facts, and the inner action gets the Speed it
    // doesn't give from its template.
    EXPECT_EQ(
        m_Campaigns.Take(AWAKE, "me", Json::Object({{"Level", 4}})),
        Json::Parse(
            R"({"BF_ActionName": "Note", "Text": "level 4", "Tap": {"__name__": "Close", "Id": "x", "Speed": 1}})"));
    DeviceClock::Move(TimeSpan::FromDays(-1));
    m_Campaigns.OnEvent("Tap", "me");
    EXPECT_EQ(Take(AWAKE), "level 1");
}

// Message a needs a win and 3 days between its 2 showings; b needs level 5. On day 0 a comes
// first, and the 20 hours hold b back. On day 1 it is b's turn, on day 3 a comes for the second
// and last time. On day 12 a is used up and b has ended, but for this player only.
TEST_F(CampaignsTest, OthersWaitForAQuietMomentAndAreRare) {
    Ship(R"({"name": "a", "after": "Win", "times": 2, "daysBetween": 3, "template": "Note", "values": {"Text": "a"}},
            {"name": "b", "when": {"Level": {"least": 5}}, "until": "Enough", "template": "Note", "values": {"Text": "b"}})");
    const auto winAfter = [&](int days) {
        DeviceClock::Move(TimeSpan::FromDays(days));
        m_Campaigns.OnEvent("Win", "me");
    };
    EXPECT_EQ(Take(IDLE), "");
    winAfter(0);
    EXPECT_EQ(Take(BUSY) + Take(AWAKE), "");
    EXPECT_EQ(Take(IDLE, 5), "a");
    EXPECT_EQ(Take(IDLE, 5), "");
    winAfter(1);
    EXPECT_EQ(Take(IDLE, 5), "b");
    winAfter(2);
    EXPECT_EQ(Take(IDLE), "a");
    winAfter(9);
    m_Campaigns.OnEvent("Enough", "me");
    EXPECT_EQ(Take(IDLE, 5), "");
    EXPECT_EQ(Take(IDLE, 5, "another"), "b");
}

TEST_F(CampaignsTest, AnEndThatTheVersionBeforeNotedHoldsForThoseWhoPlayedThen) {
    Ship(R"({"name": "a", "until": "Enough", "template": "Note", "values": {"Text": "a"}})");
    EXPECT_EQ(Take(IDLE), "a");
    Preferences::Get().Set("LiveOperationsEnded a", 1);
    // Two days put the 20 hours behind, so the silence comes from the end that was noted. Another
    // player has not seen the message before, and for him that end does not count.
    DeviceClock::Move(TimeSpan::FromDays(2));
    EXPECT_EQ(Take(IDLE), "");
    EXPECT_EQ(Take(IDLE, 1, "another"), "a");
}

TEST_F(CampaignsTest, OneThatWasOpenWhenTheGameEndedComesAgain) {
    // Assigning a new object drops what is held in memory, as the end of the game would. The win
    // and the count must come back from what was stored, since the event is not sent again.
    const auto restart = [&] {
        m_Campaigns = {};
        Ship(R"({"name": "a", "after": "Win", "times": 1, "template": "Note", "values": {"Text": "a"}})");
    };
    restart();
    m_Campaigns.OnEvent("Win", "me");
    EXPECT_EQ(Open(IDLE), "a");
    restart();
    EXPECT_EQ(Take(IDLE), "a");
    restart();
    EXPECT_EQ(Take(IDLE), "");
}

}  // namespace
}  // namespace voyage
