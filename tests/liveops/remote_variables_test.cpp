/*
 * Reads variables through the manager under changing conditions: before anything is sent, after
 * values of the right and wrong kind, and after a shipped value is taken away. A value that cannot
 * be used gives way to the default, not to the one sent before. Here a change is visible at once,
 * with no frames in between, because the tests ask for the variable itself and not for fields the
 * manager fills from it. The last tests compare the shipped content with the variables the code
 * knows and read a text file with foreign line ends.
 */
#include <climits>

#include "engine/content/content.h"
#include "engine/content/text_file.h"
#include "game/liveops/leanplum_manager.h"
#include "platform/liveops/live_operations.h"
#include "tests/core/game_fixture.h"

namespace voyage {
namespace {

class RemoteVariablesTest : public GameTest {
protected:
    template <class T>
    T Get(const char* key) {
        return m_Manager->GetLeanplumCodeValue<T>(key);
    }

    Ref<LeanplumManager> m_Manager = LeanplumManager::Instance();
};

TEST_F(RemoteVariablesTest, HaveValuesBeforeTheServiceSendsAny) {
    EXPECT_EQ(Get<int>("Quest.Settings.PN Threshold"), 25);
    EXPECT_FLOAT_EQ(Get<float>("Store.Offer Pack.Pack Price.Percent Off"), 25);
    EXPECT_EQ(Get<std::string>("Gift Box.Relative Level 07.TrackingUID"), "Level 07: GIFTBOXREL07");
    EXPECT_EQ(Get<std::string>("Engagement.Event.Hud Icon3.Image"), "");
    EXPECT_EQ(m_Manager->GetPromoValue<std::string>("event_04", ".Tracking UID"), "Event04UID");
    EXPECT_TRUE(Get<bool>("Worlds.1 - Paris Is Active"));
    // An empty Json removes the value, and what remains is the default in the code, which is false
    // for this city.
    LiveOperations::Get().Change("Worlds.2 - Rio Is Active", Json());  // takes the shipped value away
    EXPECT_FALSE(Get<bool>("Worlds.2 - Rio Is Active"));

    EXPECT_EQ(Get<int>("Engagement.Prize Wheel.Enabled"), 0);  // of another kind
    EXPECT_EQ(Get<std::string>("Engagement.Announcements.OFFER_01.Reward Bundle"), "");
}

TEST_F(RemoteVariablesTest, TakeFromTheServiceWhatIsOfTheirKind) {
    struct Case {
        Json m_Sent;
        int m_Whole;
        float m_Number;
    };
    // Negative numbers count as 0. Halves go to the even neighbour, so 2.5 gives 2 and 3.5 gives
    // 4, while 2.51 gives 3. A number too large for an int stops at INT_MAX. Text and booleans are
    // not converted: both leave the default of 10, even right after 1e12 was in force.
    for (const Case& c : {Case{-5, 0, 0},
                          {2.5, 2, 2.5f},
                          {3.5, 4, 3.5f},
                          {2.51, 3, 2.51f},
                          {1e12, INT_MAX, 1e12f},
                          {"7", 10, 10},
                          {true, 10, 10}}) {
        LiveOperations::Get().Change("Ads.Min Level", c.m_Sent);
        EXPECT_EQ(Get<int>("Ads.Min Level"), c.m_Whole) << c.m_Sent.Write();
        EXPECT_FLOAT_EQ(Get<float>("Ads.Min Level"), c.m_Number) << c.m_Sent.Write();
    }
}

TEST_F(RemoteVariablesTest, DatesAreReadMonthFirst) {
    const DateTime builtIn(2019, 3, 1, 8, 30);
    // Single digits and seconds are accepted. In "25/12/2027" the 25 would be the month, so the
    // default date is used instead of swapping the two.
    const std::pair<const char*, DateTime> cases[] = {{"02/11/2027 09:05", {2027, 2, 11, 9, 5}},
                                                      {"2/3/2027 9:05", {2027, 2, 3, 9, 5}},
                                                      {"02/03/2027 09:05:30", {2027, 2, 3, 9, 5, 30}},
                                                      {"25/12/2027 08:30", builtIn},
                                                      {"soon", builtIn}};
    for (const auto& [sent, date] : cases) {
        LiveOperations::Get().Change("Engagement.Event.Hud Icon2.Start Time", sent);
        // The time is returned as written. The shift from Pacific time happens only when a period
        // is made from it.
        EXPECT_EQ(Get<DateTime>("Engagement.Event.Hud Icon2.Start Time"), date) << sent;
    }
}

TEST_F(RemoteVariablesTest, ADurationWithATypingErrorCountsAsNotSent) {
    // An empty text is a valid duration of 0. "1.5h" is not read as one hour or as five, but
    // leaves the default of 180 seconds.
    for (const auto& [sent, seconds] : {std::pair("1h,30m", 5400), {"", 0}, {"1.5h", 180}, {"half an hour", 180}}) {
        LiveOperations::Get().Change("Engagement.Leanplum Variables Refresh Delay", sent);
        EXPECT_EQ(RemoteSeconds("Engagement.Leanplum Variables Refresh Delay"), seconds) << sent;
    }
}

TEST_F(RemoteVariablesTest, TheContentNamesOnlyThoseThatExist) {
    const auto expectToExist = [&](const std::string& key, const Json& value) {
        // The value sent has the kind of the shipped one, since another kind would be ignored and
        // the key would seem unknown.
        const Json other = value.IsNumber() ? Json(12345) : value.IsText() ? Json("other") : Json(true);
        LiveOperations::Get().Change(key, other);
        if (value.IsNumber())
            EXPECT_EQ(m_Manager->GetLeanplumCodeValue<int>(key), 12345) << key;
        else if (value.IsText())
            EXPECT_EQ(m_Manager->GetLeanplumCodeValue<std::string>(key), "other") << key;
        else
            EXPECT_TRUE(m_Manager->GetLeanplumCodeValue<bool>(key)) << key;
    };
    const auto values = Json::Parse(Content::Read("liveops/variables.json").value());
    // A key counts as known if a value sent under it can be read back, so a misspelt name in the
    // content shows up here with its key.
    for (const JsonMember& member : values->Members())
        expectToExist(member.m_Name, member.m_Value);
    for (const TextLine& line : ReadTextFile(Content::Read("texts/live_en.txt").value()))
        expectToExist(line.m_Key, line.m_Text);
}

TEST_F(RemoteVariablesTest, WordsMayComeFromAnEditorOfAnotherSystem) {
    // The three bytes in front are the UTF-8 byte order mark. Left in place it would become part
    // of the first key, and the carriage return part of the text.
    const auto lines = ReadTextFile("\xEF\xBB\xBFHelp.Title = Help\r\n");
    ASSERT_EQ(lines.size(), 1u);
    EXPECT_EQ(lines[0].m_Key + "=" + lines[0].m_Text, "Help.Title=Help");
}

}  // namespace
}  // namespace voyage
