/*
 * The tests push one player's data to the server's limits and check that the excess is refused
 * with 413 or pushes out older entries, while what others read stays whole. Requests go through
 * Post and Get of the fixture. What a request could not bring in, such as data that is already too
 * deep, or what would take hundreds of calls, is put straight into the ServerState inside
 * m_Server.Use. Each test then looks at the result from the player's side or counts the rows left
 * in the tables.
 */
#include "localserver/server_state.h"
#include "tests/localserver/server_fixture.h"

namespace voyage {
namespace {

// Wraps an empty list in depth - 1 further lists, so that Nested(3) is [[[]]]. A depth of 1 or
// less gives the empty list alone.
Json Nested(int depth) {
    Json value = Json::List();
    while (--depth > 0)
        value = Json::List({value});
    return value;
}
Json SaveOf(const Json& data) {
    return Json::Object({{"data", data}});
}

TEST_F(ServerTest, NoPlayerClosesTheMailboxOfAnother) {
    const Player ann = MakeGuest(), bob = MakeGuest();
    const auto send = [&](const Json& content) {
        const Json gift = Json::Object({{"recipient", bob.m_Id}, {"content", content}, {"expiresIn", 60}});
        return Post("/v2/thank-you-gift-event", gift, ann.m_Token).m_Status;
    };
    const auto countWaiting = [&] { return Get("/v2/me.get-events", bob.m_Token).m_Body.Count(); };
    // This content is a few hundred characters long, so only its depth can be the reason to refuse
    // it. The next one is flat and is refused for its length.
    EXPECT_EQ(send(Json::Object({{"x", Nested(100)}})), 413);
    EXPECT_EQ(send(Json::Object({{"x", std::string(100'000, 'x')}})), 413);
    m_Server.Use([&](ServerState& state) {  // as an older server has taken it
        // Goes past the check that has just refused 100 levels, so that the mailbox holds a
        // content which no request could put there now.
        state.m_Mailbox.Add({bob.m_Id, ann.m_Id, "facebook_friend", Json::Object({{"x", Nested(198)}}), 60, ""});
        state.m_Mailbox.AddFromSupport(bob.m_Id, Json::Object({{"type", "gift"}, {"joker", 3}}));
    });
    // Two events were added and one comes back: the one that is too deep is left out, and it must
    // not keep bob from the other.
    EXPECT_EQ(countWaiting(), 1u);
    int taken = 0;
    // Ends at the first gift that is refused. The limit of 100 turns keeps a mailbox without
    // bounds from looping for ever, and the test then fails below.
    while (taken < 100 && send(Json::Object({{"coin", 5}})) == 200)
        ++taken;
    EXPECT_GT(taken, 5);
    EXPECT_LT(taken, 100);
    // Everything that was answered with 200 has to be there, besides the one event from before. A
    // refused gift must not push out an accepted one.
    EXPECT_EQ(countWaiting(), taken + 1u);
}

TEST_F(ServerTest, AllFriendsAreSeenWhateverOneOfThemSaves) {
    constexpr int FRIENDS = 199, LEVELS = 1000;
    // What a friend saves and what others get of it differ: "LevelCount" is in city but not in
    // seen, so the comparison at the end also shows that it is dropped.
    Json city = Json::Object(), seen = Json::Object();
    for (int level = 0; level < LEVELS; ++level) {
        const Json score = Json::Object({{"BestScore", 100'000 + level}, {"ScoreStar", true}});
        Json saved = score;
        saved.Set("LevelCount", 5);
        seen.Set("Level_" + std::to_string(level), score);
        city.Set("Level_" + std::to_string(level), saved);
    }
    const auto inCity = [](const Json& levels) {
        return Json::Object({{"ProgressionData", Json::Object({{"World_1", levels}})}});
    };
    // Stays 1000 characters below 2 MiB, which leaves room for the key and the braces around the
    // text.
    const Json heavy = Json::Object({{"PlayerData", std::string((2 << 20) - 1000, 'x')}});
    // The heavy save is asked for first, where it would use up a bound on the whole answer before
    // the friends have their turn. No account has the name "nobody".
    std::string ids = "heavy,nobody";
    m_Server.Use([&](ServerState& state) {
        const auto save = [&](const std::string& name, const Json& data) {
            // The account has to exist before its save, as the id under which the save is stored
            // comes from FindSocial.
            state.m_Accounts.CreateSocial(name);
            state.m_Saves.Store(state.m_Accounts.FindSocial(name).value(), {data, ""});
        };
        save("heavy", heavy);
        save("stranger", inCity(city));
        for (int i = 0; i < FRIENDS; ++i) {
            ids += "," + std::to_string(i);
            save(std::to_string(i), inCity(city));
        }
    });
    const Json saves = Get("/get-public-save-games-by-fbids?fbids=" + ids, MakeGuest().m_Token).m_Body;
    // 201 ids are asked for and 199 saves come back. "stranger" has a save of the same kind but is
    // not among the ids.
    ASSERT_EQ(saves.Count(), std::size_t{FRIENDS});
    EXPECT_EQ(saves.Items().back()["data"], inCity(seen));
}

TEST_F(ServerTest, ASaveDoesNotGrowBeyondItsBoundsByDifferences) {
    const Player guest = MakeGuest();
    // This save is the ground for the differences below: 20 lists under "a" are accepted, 100 are
    // not.
    EXPECT_EQ(Post("/me.store-save-game", SaveOf(Json::Object({{"a", Nested(20)}})), guest.m_Token).m_Status, 200);
    EXPECT_EQ(Post("/me.store-save-game", SaveOf(Json::Object({{"a", Nested(100)}})), guest.m_Token).m_Status, 413);
    Json change = Json::List({Nested(20)});
    // In this form of a difference "_t": "a" marks a change inside a list, and a list with one
    // value adds that value. Each turn goes one list further down, so 19 steps lead into the
    // stored 20 lists and 20 more are added there, which would make 19 + 20 = 39.
    for (int i = 0; i < 19; ++i)
        change = Json::Object({{"_t", "a"}, {"0", change}});
    const Json deeper = Json::Object({{"a", change}});
    EXPECT_EQ(Post("/me.store-save-game-diff", SaveOf(deeper), guest.m_Token).m_Status, 413);
    const std::string megabyte(1 << 20, 'x');
    EXPECT_EQ(
        Post("/me.store-save-game-diff", SaveOf(Json::Object({{"b", Json::List({megabyte})}})), guest.m_Token).m_Status,
        200);
    // The request is as large as the one before, which was accepted. Only together with the
    // megabyte already stored under "b" is it too much, so the bound holds for the result and not
    // just for the request.
    EXPECT_EQ(
        Post("/me.store-save-game-diff", SaveOf(Json::Object({{"c", Json::List({megabyte})}})), guest.m_Token).m_Status,
        413);
}

TEST_F(ServerTest, TheOldestLetterThatNobodyAnswersMakesRoom) {
    const Player guest = MakeGuest();
    std::vector<std::string> letters;
    // The text serves as the id too, so writing the same text twice is the same letter sent twice.
    // The answer holds the whole conversation, which is why letters is emptied first.
    const auto write = [&](const std::string& text) {
        const Answer answer = Post("/support/write", Json::Object({{"id", text}, {"text", text}}), guest.m_Token);
        EXPECT_EQ(answer.m_Status, 200);
        letters.clear();
        for (const Json& letter : answer.m_Body.Items())
            letters.push_back(letter["text"].AsText());
    };
    write("answered");
    m_Server.Use([&](ServerState& state) { state.m_Conversations.Answer(guest.m_Id, "answer"); });
    for (int i = 0; i < 60; ++i)
        write(std::to_string(i));
    write("59");  // whoever has missed the answer sends it again
    // Of the 60 letters after the answer the newest 50 remain, "10" to "59", and with "answered"
    // and "answer" that makes 52. The repeated "59" adds nothing.
    EXPECT_EQ(letters.size(), 52u);
    // The oldest letter of all is still there because it was answered; "0" to "9" had to go
    // instead.
    EXPECT_EQ(std::vector(letters.begin(), letters.begin() + 3),
              (std::vector<std::string>{"answered", "answer", "10"}));
    EXPECT_EQ(letters.back(), "59");
}

TEST_F(ServerTest, WhatOnePlayerStoresIsBounded) {
    const Player guest = MakeGuest();
    const auto post = [&](const std::string& target, const Json& body) {
        return Post(target, body, guest.m_Token).m_Status;
    };
    // 2,000 characters fit everywhere and a million nowhere. The 10,000 between them tell the
    // narrow bounds from the wider one of the undeserializable save.
    for (const std::size_t size : {2'000, 10'000, 1'000'000}) {
        const std::string text(size, 'x');
        const int expected = size == 2'000 ? 200 : 413;
        EXPECT_EQ(post("/register-notifications", Json::Object({{"platform", "p"}, {"token", text}})), expected);
        EXPECT_EQ(post("/register-notifications", Json::Object({{"platform", text}})), expected);
        EXPECT_EQ(post("/support/write", Json::Object({{"id", text}, {"text", "hi"}})), expected);
        EXPECT_EQ(post("/me.store-undeserializable-save", Json::Object({{"message", text}})),
                  size > 10'000 ? 413 : 200);
        const Json login = Json::Object({{"loginKey", guest.m_Key}, {"deviceIDFV", text}});
        EXPECT_EQ(PostSolved("/guest-login", login).m_Status, expected);
    }
    for (int i = 0; i < 300; ++i) {
        // A new operation for each turn, since a repeated one would not be done again and the
        // tables would not fill.
        m_Operation = std::to_string(i) + std::string(2'000, 'x');
        post("/register-notifications", Json::Object({{"platform", m_Operation}, {"token", m_Operation}}));
    }
    m_Server.Use([&](ServerState& state) {
        for (int i = 0; i < 300; ++i) {
            state.m_Accounts.LogIn(guest.m_Id, std::to_string(i), Accounts::Claimant::GUEST);
            state.m_Profiles.Publish("1", "story", std::to_string(i));
            state.m_Mailbox.Add({guest.m_Id, "another", "facebook_friend", Json::Object({{"x", i}}), 0, ""});
        }
        // Each table was offered about 300 rows, so a count of at most 200 shows that older ones
        // were removed. The name of the table is printed if one grows further.
        for (const char* table : {"push_tokens", "devices", "logins", "answers", "social_posts", "events"})
            EXPECT_LE(state.m_Database.Run((std::string("SELECT count(*) FROM ") + table).c_str())[0][0].AsInt(), 200)
                << table;
    });
    EXPECT_EQ(Get("/me.get-save-game", guest.m_Token).m_Status, 401);  // whose login has made room gets a new one
}

TEST_F(ServerTest, TakesNoPortraitThatAGameCannotDraw) {
    const auto add = [&](const std::string& name, const std::string& portrait) {
        const Json profile = Json::Object({{"name", name}, {"portrait", portrait}});
        return Send({"/social/profiles", "POST", {{"X-App-Token", "app"}}, profile.Write()}).m_Status;
    };
    EXPECT_EQ(add("Ann", R"(<svg viewBox="0 0 96 96"><path d="M0 0h96v96z"/></svg>)"), 200);
    EXPECT_EQ(add("Bob", ""), 200);
    // The same drawing as Ann's but for the dash pattern, whose tiny length is enough to have it
    // refused.
    EXPECT_EQ(add("Cem", R"(<svg viewBox="0 0 96 96"><path d="M0 0h96v96z" stroke-dasharray="0.0001"/></svg>)"), 400);
    EXPECT_EQ(add("Dan", "any other bytes"), 400);
}

}  // namespace
}  // namespace voyage
