/*
 * Checks which events and parameters MetricsManager passes to each sink, and which counters and
 * attributes outlive a restart. The tests send events through Track, BaseTrack or the calls for
 * single occasions and read them back from the sinks' files. Forget deletes these files, so that
 * only later events count. What has been saved is checked after RestartGame, in the counter test
 * with AwaitSaves before it.
 */
#include "game/analytics/metrics_manager.h"

#include <gmock/gmock.h>

#include "engine/data/files.h"
#include "platform/liveops/live_operations.h"
#include "tests/analytics/sent_events.h"
#include "tests/server/server_game_fixture.h"

namespace voyage {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using testing::StartsWith;
using State = MetricsManager::State;

class MetricsTest : public ServerGameTest {
protected:
    // Starting the game may already have written events, so each test begins without any.
    MetricsTest() { Forget(); }

    static MetricsManager& Metrics() { return *MetricsManager::Instance(); }
    static UserAttributesData& Counters() { return SavedGame().m_UserAttributesData; }
    static void Forget() { std::filesystem::remove_all(EventFiles::Folder()); }
    // ASSERT_EQ leaves only this function: after a failed login the calling test still goes on.
    void LogIn() { ASSERT_EQ(Outcome(LoginManager::Instance()->AttemptToLoginAsGuest()), "done"); }
};

TEST_F(MetricsTest, TheBridgeGetsOnlyTextsAndSmallNumbersAsTexts) {
    const Json parameters = Json::Object({{"text", "a"},
                                          {"empty", ""},
                                          {"int", -3},
                                          {"float", 0.1f},
                                          {"whole", 5.0f},
                                          {"bool", true},
                                          {"long", std::int64_t{7}},
                                          {"double", 0.5},
                                          {"none", Json()}});
    // The three flags choose live operations, the bridge and the description of the player, in
    // this order; the number behind them is the event's value.
    Metrics().Track("Mixed", parameters, true, true, false, 0);
    EXPECT_EQ(LastParameters(Sink::LIVE_OPERATIONS, "Mixed"), parameters);
    // The empty text, the bool, the long, the double and the null are dropped, and the whole float
    // is written without a fraction.
    EXPECT_THAT(TakeEvents(Sink::BRIDGE), ElementsAre("Mixed {'text':'a','int':'-3','float':'0.1','whole':'5'}"));
}

TEST_F(MetricsTest, TheBridgeGetsTenParametersAtATime) {
    const std::pair<int, const char*> cases[] = {
        {0, "E:0 "}, {10, "E:10 "}, {11, "E:10 E-1:1 "}, {20, "E:10 E-1:10 "}, {21, "E:10 E-1:10 E-2:1 "}};
    for (const auto& [count, expected] : cases) {
        // The bool does not reach the bridge, so it must not take one of the ten places. With 21
        // numbers the calls hold 10, 10 and 1; with none, one empty call still goes out.
        Json parameters = Json::Object({{"left out", false}});
        for (int i = 0; i < count; ++i)
            parameters.Set(std::to_string(i), i);
        // Events are appended to the same file, so without this a case would also count the calls
        // of those before it.
        Forget();
        Metrics().Track("E", parameters, false, true, false, 0);
        std::string calls;
        for (const Json& call : EventFiles::Read(Sink::BRIDGE))
            calls += call["event"].AsText() + ":" + std::to_string(call["parameters"].Count()) + " ";
        EXPECT_EQ(calls, expected);
    }
    EXPECT_THAT(TakeEvents(Sink::LIVE_OPERATIONS), IsEmpty());
}

TEST_F(MetricsTest, ALoggedInPlayerIsDescribedBehindTheCallersParameters) {
    LogIn();
    Player().SetCoinsValue(77);
    Counters().m_TrackingUIDList = "B;";
    Forget();
    // The caller's parameters must come first and keep their values, with the player's behind
    // them. The new UID A is put in front of the B that is already in the list.
    Metrics().Track("E", Json::Object({{"Current_Level", 99}, {"Tracking_UID", "A"}}), true, false, true, 2.5);
    EXPECT_THAT(TakeEvents(Sink::LIVE_OPERATIONS),
                ElementsAre(StartsWith(
                    "E = 2.5 {'Current_Level':99,'Tracking_UID':'A','Balance_Coins':77,'Current_Progression':")));
    EXPECT_THAT(TakeEvents(Sink::BRIDGE), IsEmpty());
    EXPECT_EQ(Counters().m_TrackingUIDList, "A;B;");
}

TEST_F(MetricsTest, AnEventWithoutParametersOnlyEntersTheHistory) {
    for (int i = 0; i < 30; ++i)
        Metrics().BaseTrack(std::to_string(i), {}, true, true, 0);
    EXPECT_THAT(TakeEvents(Sink::LIVE_OPERATIONS), IsEmpty());
    // Of 30 events the oldest 5 are gone, which leaves the names 5 to 29.
    EXPECT_EQ(Metrics().GetEventHistoric().front(), "5");
    EXPECT_EQ(Metrics().LastEvent(), "29");
}

TEST_F(MetricsTest, GoingBackRemembersOneState) {
    // Null asks to go back. Two of the three return to Pre-Level and none reaches Store again, so
    // five calls leave four events.
    for (const State state : {State::PreLevel, State::Store, State::Null, State::Null, State::Null})
        Metrics().AdvanceState(state);
    EXPECT_THAT(TakeEvents(Sink::LIVE_OPERATIONS),
                ElementsAre("State: Pre-Level {}", "State: Store {}", "State: Pre-Level {}", "State: Pre-Level {}"));
    EXPECT_EQ(Counters().GetValue("TokenPreLevelDailyCount"), 0);  // nobody is logged in
}

TEST_F(MetricsTest, CountersReachTheSaveWhenNoSinkCanBeWritten) {
    LogIn();
    AwaitSaves();
    Forget();
    // A plain file takes the folder's name, so no event file can be created inside. Forget has to
    // remove the folder first.
    Files::Write(EventFiles::Folder(), "in the way");
    Metrics().AdvanceState(State::PreLevel);
    Metrics().TrackTravelBonusCollect();
    Metrics().TrackShare("Voyage", "success", "clipboard");
    // The counters must have reached the disk before the restart, which has to find them there.
    AwaitSaves();
    RestartGame();
    LogIn();
    for (const char* counter : {"TokenPreLevelDailyCount", "DailyCountTravelBonusCollect", "TokenNativeShareGameTotal"})
        EXPECT_EQ(Counters().GetValue(counter), 1) << counter;
}

TEST_F(MetricsTest, AttributesAreKeptOverARestartAndOnlyChangesAreAnnounced) {
    LogIn();
    Metrics().SetRatingAttribute(MetricsManager::Rating::LOW, true, DateTime(2026, 3, 2));
    RestartGame();
    const Json& attributes = LiveOperations::Get().UserAttributes();
    EXPECT_EQ(attributes["Name"], "Guest");
    // The month comes first: 2 March 2026 becomes 03/02/26.
    EXPECT_EQ(attributes["Rating Date"], "03/02/26");

    std::string changes;
    LiveOperations::Get().m_UserAttributeChanged.Add(
        {&Metrics(), [&](const std::string& name, const Json& before, const Json& now) {
             changes += name + " " + before.AsText() + ">" + now.AsText();
         }});
    // Rating Ask Again is already true from SetRatingAttribute, so only the rating may be
    // announced.
    LiveOperations::Get().SetUserAttributes(Json::Object({{"Rating", "HIGH"}, {"Rating Ask Again", true}}));
    EXPECT_EQ(changes, "Rating LOW>HIGH");
}

}  // namespace
}  // namespace voyage
