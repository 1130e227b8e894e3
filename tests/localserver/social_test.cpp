/*
 * Checks the server's own social network, partly over HTTP and partly on Profiles directly. Tests
 * enter the server's state through m_Server.Use to set up profiles, then act as a profile by
 * sending its SocialToken. The middle tests look at names and numbers: which names count as alike,
 * and how numbers keep their meaning when profiles move between database files.
 */
#include "localserver/database.h"
#include "localserver/server_state.h"
#include "tests/localserver/server_fixture.h"

namespace voyage {
namespace {

TEST_F(ServerTest, TheSocialNetworkChecksWhoAsks) {
    std::string ann, bob, request;
    m_Server.Use([&](ServerState& state) {
        ann = state.m_Profiles.Add("Ann Other", "");
        bob = state.m_Profiles.Add("Bob", "");
        request = state.m_Profiles.AddRequest(ann, bob, "come");
    });
    // The cases run in order and share one request from Ann to Bob, so his successful delete has
    // to be the last. A wrong signature gives 403, while a rightly signed number without a profile
    // gives 404.
    const struct {
        const char* m_Method;
        std::string m_Path;
        std::string m_Token;
        int m_Status;
    } cases[] = {
        {"GET", "/social/me", SocialToken(ann), 200},
        {"GET", "/social/me", "1.0000", 403},
        {"GET", "/social/me", SocialToken("1"), 404},
        {"GET", "/social/profiles", SocialToken(ann), 403},  // these three are for the app
        {"POST", "/social/login", SocialToken(ann), 403},
        {"POST", "/social/" + bob + "/notifications", SocialToken(ann), 403},
        {"POST", "/social/me/feed", SocialToken(ann), 403},                             // she has not allowed it
        {"POST", "/social/" + request + "_" + bob + "/delete", SocialToken(ann), 404},  // that is Bob's
        {"POST", "/social/" + request + "_" + bob + "/delete", SocialToken(bob), 200},
    };
    for (const auto& [method, path, token, status] : cases)
        EXPECT_EQ(Send({path, method, {{"X-Access-Token", token}}, "{}"}).m_Status, status) << method << path;
}

TEST_F(ServerTest, NobodyTakesANameThatLooksLikeAnothers) {
    m_Server.Use([](ServerState& state) {
        // A name that is not taken is added by the question itself, so later names are compared
        // with all that were accepted before. The first list thus builds the stock for the second.
        const auto isTaken = [&](const char* name) {
            try {
                state.m_Profiles.Add(name, "");
                return false;
            } catch (const std::runtime_error&) {
                return true;
            }
        };
        // The readers of an alphabet tell its letters apart, as here in Hebrew, Thai, Malayalam, Persian and Turkish.
        for (const char* name : {"Ian Lee",      "Lan Lee", "Zoë Åberg", "José",  "Jose",     "Lili", "Lill", "نور",
                                 "علی\u200Cرضا", "נועה",    "Leon",      "Leo N", "👩\u200D🚀", "Анна", "Anna", "Ann A",
                                 "Erna",         "Ema",     "P1",        "P10",   "עידו",     "עידן", "แดง",  "แตง",
                                 "രവി",          "റവി",     "രവീ",       "ثریا",  "پریا",     "Sıla", "Sila"})
            EXPECT_FALSE(isTaken(name)) << name;
        // Differences in case, spacing, invisible characters or look-alike letters do not make a
        // new name: "Iаn Lee" has a Cyrillic letter, and "Jose" with U+0301 is "José" in two
        // parts. Names that show nothing at all are refused too.
        for (const char* name : {" ian  lee", "Ian\u200B Lee", "Ian Lee\u2060", "Ian\u3164Lee", "Ia\u3164n Lee",
                                 "Ian\uE000 Lee", "Ian Lee\u0378", "lan Lee", "Iаn Lee", "Leᴏn", "عليرضا", "SILA",
                                 "ZOË ÅBERG", "zoë\u00A0åberg", "Jose\u0301", " ", "\u200B", "\u2800", "\uE000"})
            EXPECT_TRUE(isTaken(name)) << name;
    });
}

TEST_F(ServerTest, NumbersMeanTheSameInEveryFile) {
    m_Server.Use([](ServerState& state) {
        state.m_Database.Run("INSERT INTO social_profiles VALUES (7, 'Old', 'Number', '')");
        const std::string ann = state.m_Profiles.Add("Ann", "");
        state.m_Database.Run("DELETE FROM social_profiles WHERE id = ?", {ann});  // as in a copy that is older than she
        // Ann's number must not go to Bob though her row is gone, because another file may still
        // know her by it.
        EXPECT_NE(state.m_Profiles.Add("Bob", ""), ann);
        // Asking for a number by name gives it back while it is free. Cy then asks for the same
        // one and is refused, as it is Ann's again.
        EXPECT_EQ(state.m_Profiles.Add("Ann", "", std::stoll(ann)), ann);
        EXPECT_THROW(state.m_Profiles.Add("Cy", "", std::stoll(ann)), std::runtime_error);
        EXPECT_EQ(state.m_Profiles.All().front().m_Id, "7");

        // This is 4504699138998272. The number asked for next, 2^53 - 1, lies above it, so Mallory
        // gets a different one.
        constexpr std::int64_t LARGEST = (1LL << 52) + (1LL << 40);  // that a server gives
        EXPECT_NE(state.m_Profiles.Add("Mallory", "", (1LL << 53) - 1), std::to_string((1LL << 53) - 1));
        // With the largest number taken, counting on from the highest would leave the range. The
        // three new names must still get numbers within it.
        state.m_Profiles.Add("Trudy", "", LARGEST);
        state.m_Profiles.Add("Eve", "", 1LL << 52);
        for (const char* name : {"Dee", "Ed", "Flo"})
            EXPECT_LE(std::stoll(state.m_Profiles.Add(name, "")), LARGEST);
    });
}

TEST_F(ServerTest, WhoComesFromAnotherFileKeepsHisNameThoughSomebodyHasIt) {
    Database database(m_Folder / "older.db");
    database.Run(  // as older versions made it
        "CREATE TABLE social_profiles (id INTEGER PRIMARY KEY AUTOINCREMENT, first_name TEXT COLLATE NOCASE, "
        "last_name TEXT COLLATE NOCASE, portrait TEXT, UNIQUE (first_name, last_name))");
    database.Run("INSERT INTO social_profiles VALUES (7, 'Ann', 'Lee', 'hers')");
    // The constructor has to bring the old table, with its name in two columns, into the present
    // form and keep number and portrait.
    Profiles profiles(database);
    EXPECT_EQ(profiles.Portrait("7"), "hers");
    // A profile that brings its own number may share a name; a newcomer without one may not.
    EXPECT_EQ(profiles.Add("Ann Lee", "", 8), "8");
    EXPECT_THROW(profiles.Add("Ann Lee", ""), std::runtime_error);
}

TEST_F(ServerTest, KeepsAchievementsWithoutTheirPages) {
    std::string ann;
    m_Server.Use([&](ServerState& state) {
        ann = state.m_Profiles.Add("Ann", "");
        // Publishing needs this permission first. Without it the feed call in the first test gets
        // 403.
        state.m_Profiles.Grant(ann, "publish_actions");
    });
    const Json achievement = Json::Object({{"achievement", "AchievementPassAFriend.html"}});
    EXPECT_EQ(
        Send({"/social/me/achievements", "POST", {{"X-Access-Token", SocialToken(ann)}}, achievement.Write()}).m_Status,
        200);
    m_Server.Use([&](ServerState& state) {
        // Just the reference is stored, exactly as sent; no page of that name has been set up.
        EXPECT_EQ(state.m_Profiles.Published(ann, "achievement"), Json::List({"AchievementPassAFriend.html"}));
    });
}

}  // namespace
}  // namespace voyage
