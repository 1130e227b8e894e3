/*
 * Plays the social side of the game against a local server. Profiles and saves are put straight
 * into the server's state, then the player connects and frames run until friends, scores and
 * requests have arrived. Results are read either from the game's managers or from the server,
 * which shows what was really published. The tests cover rankings, thank-you cards, permission to
 * publish, achievements, invites and the queue of requests.
 */
#include "engine/data/http_client.h"
#include "game/core/application/application_manager.h"
#include "game/core/run/server_time.h"
#include "game/core/values/enum_utils.h"
#include "game/liveops/leanplum_manager.h"
#include "game/player/level_manager.h"
#include "game/social/facebook_achievement_manager.h"
#include "game/social/leaderboard_manager.h"
#include "game/social/network/requests.h"
#include "game/social/thank_friend_manager.h"
#include "platform/liveops/live_operations.h"
#include "tests/social/social_fixture.h"

namespace voyage {
namespace {

using Result = ResultData::Result;
using Feeds = FacebookAchievementManager::Feeds;

class FriendsTest : public SocialTest {
protected:
    /// Of somebody who has won so many levels of Paris, each with this score.
    static Json Save(int count, int score, int daysAway = 0) {
        // A copy, so the friend's wins don't touch the player's own levels.
        LevelData levels = LevelManager::Instance()->m_LevelData;
        Win(levels, count, score);
        PlayerData player;
        player.m_SessionStartTime = ServerTime::UtcNow() - TimeSpan::FromDays(daysAway);
        return Json::Object(
            {{"SaveVersion", 2}, {"PlayerData", player.Serialize()}, {"ProgressionData", levels.Serialize()}});
    }
    // Changes the levels it is given, be it a copy for a friend or the player's own. The
    // progression is refreshed after the loop, once all stars are set.
    static void Win(LevelData& levels, int count, int score) {
        for (int i = 1; i <= count; ++i) {
            LevelInfos& level = *levels.FindWorld(1)->FindLevel(i, false);
            level.UnlockStar(LevelInfos::StarFlag::CompletionStar);
            level.m_BestScore = score;
        }
        levels.RefreshProgression();
    }
    /// Without a save he doesn't play.
    std::string AddProfile(const std::string& name, const Json& save = {}) {
        std::string id;
        m_Server.Use([&](ServerState& state) {
            // The id is handed out through the captured variable, so it is complete only after Use
            // has run the function.
            id = state.m_Profiles.Add(name, "no picture");
            if (save.IsNone())
                return;
            // The account has to exist first, because the save is stored under what FindSocial
            // returns, unchecked.
            state.m_Accounts.CreateSocial(id);
            state.m_Saves.Store(*state.m_Accounts.FindSocial(id), {save, ""});
        });
        return id;
    }
    void ConnectAndMeetFriends(const std::string& name = "Me") {
        // A failed ASSERT leaves just this helper, and the calling test goes on. The frames after
        // it give the friends' data time to arrive.
        ASSERT_EQ(Connect(name), "done");
        Frames(240);
    }
    /// Where the player is asked for his permission. Nothing else opens there.
    static void OpenMap() {
        for (const char* news : {"Store.Offer Pack.Enabled", "Engagement.Daily Reward.Enabled"})
            LiveOperations::Get().Change(news, false);
        WindowManager::Instance()->AddWindow(WindowID::WorldSelectorWindow);
    }
    // Outcome runs the frames until the promise settles, so the answer can be picked up right
    // after. Cancelled remains where the promise failed.
    ResultData Answer(const Promise<ResultData>& promise) {
        EXPECT_EQ(Outcome(promise), "done");
        ResultData answer{Result::Cancelled};
        promise.Then(&Login(), [&](const ResultData& data) { answer = data; });
        return answer;
    }
    // A space follows each name, so one comparison covers both who is listed and in what order.
    static std::string Names(const FacebookUsers& users) {
        std::string names;
        for (const FacebookUserPtr& user : users)
            names += user->m_FirstName + " ";
        return names;
    }
    // The path begins with a slash, as it is appended to the server's address. A status other than
    // 200 gives empty text.
    std::string Fetch(const std::string& path) {
        const auto call = HttpClient::Get().Send({m_Server.Address() + path});
        for (int frame = 0; frame < 60 && !call->IsDone(); ++frame)
            Frames(1);
        return call->Status() == 200 ? call->Body() : "";
    }
    // Read from the server for the user now connected, so it counts what arrived there and not
    // what the game believes it sent.
    Json Published(const std::string& kind) {
        Json pages;
        m_Server.Use(
            [&](ServerState& state) { pages = state.m_Profiles.Published(Social().Network().UserId(), kind); });
        return pages;
    }
};

TEST_F(FriendsTest, ScoresAndPlacesAreCompared) {
    AddProfile("Ann", Save(10, 900));
    AddProfile("Bob", Save(11, 800));
    AddProfile("<b1>Cy", Save(9, 600));
    // This save claims a later version, and the next holds a list where a number of coins belongs.
    // Neither friend may appear in the list, nor keep the others out of it.
    AddProfile("Newer", Json::Object({{"SaveVersion", 3}}));
    AddProfile("Damaged", Json::Object({{"SaveVersion", 2}, {"PlayerData", Json::Object({{"Coins", Json::List()}})}}));
    AddProfile("Dee", Save(1, 700));
    ConnectAndMeetFriends();
    // The angle brackets are gone from Cy's name, so it can't act as markup in a text.
    EXPECT_EQ(Names(Social().GetServerFriendList()), "Ann Bob b1Cy Dee ");

    const auto levels = LevelManager::Instance();
    const auto board = LeaderboardManager::Instance();
    const auto shown = [&](int own) {
        PlayedLevel().m_BestScore = own;
        FacebookUsers users;
        for (const auto& entry : board->GetShownEntries(levels->Selected()))
            users.push_back(entry.m_User);
        return Names(users);
    };
    // Three names come back: Dee's 700 and Cy's 600 are left out although both exceed the player's
    // 500. On a tie at 900 the friend stays ahead.
    EXPECT_EQ(shown(500), "Ann Bob Me ");
    EXPECT_EQ(shown(900), "Ann Me Bob ");
    // Going from 600 to 650 passes Cy's 600. Going from 601 to 700 passes nobody: Cy was already
    // beaten, and Dee's 700 is only equalled.
    EXPECT_TRUE(board->HasBeatenFriendScore(600, 650));
    EXPECT_FALSE(board->HasBeatenFriendScore(601, 700));
    // Of the scores from 650 to 1000 Dee's 700 is the lowest, while Cy's 600 lies below the range.
    EXPECT_EQ(Social().GetBeatenFriendWithLowestScore(1, 1, false, 650, 1000)->m_FirstName, "Dee");
    EXPECT_FALSE(Social().GetBeatenFriendWithLowestScore(1, 1, true, 0, 1000));  // which nobody has played
    // Being first takes more than the best friend's 900, so 900 fails and 901 succeeds.
    EXPECT_FALSE(board->IsRankedNumberOneForSpecificLevel(1, 1, false, 900));
    EXPECT_TRUE(board->IsRankedNumberOneForSpecificLevel(1, 1, false, 901));
    EXPECT_FALSE(board->IsRankedNumberOneForSpecificLevel(1, 1, true, 901));

    // The player now has 11 levels, as many as Bob. Equal progress isn't enough to be first.
    Win(levels->m_LevelData, 11, 1);
    EXPECT_FALSE(Social().GetMyUser()->IsRankedNumberOneAmongFriends({Social().GetFriendList()[1]}));
    EXPECT_TRUE(Social().GetMyUser()->IsRankedNumberOneAmongFriends({Social().GetFriendList()[2]}));
    Social().CheckPassedFriends = true;
    // Ann, with 10 levels, is one behind the player's 11. Cy with 9 and Dee with 1 aren't named,
    // nor is Bob, who is level.
    EXPECT_EQ(Names(Social().GetPassedFriends()), "Ann ");
    EXPECT_TRUE(Social().CheckPassedFriends);  // until the player has read of her

    // Somebody who joins while the game runs is found after the login token is refreshed.
    AddProfile("Late", Save(1, 1));
    EXPECT_EQ(Outcome(Login().PromiseRefreshLoginToken()), "done");
    Frames(60);
    EXPECT_EQ(Names(Social().GetServerFriendList()), "Ann Bob b1Cy Dee Late ");
}

TEST_F(FriendsTest, TheCardShowsAFriendOfTheKindThatComesFirst) {
    // Six days away still counts as active and eight as lapsed, so the border lies between them.
    AddProfile("Active", Save(1, 1, 6));
    AddProfile("Lapsed", Save(1, 1, 8));
    ConnectAndMeetFriends();
    // The kind is accepted in capitals and in small letters. Asking for "new" finds the lapsed
    // friend here and not the active one, while an unknown kind finds nobody.
    for (const auto& [priority, name] : {std::pair("ACTIVE", "Active"), {"lapse", "Lapsed"}, {"new", "Lapsed"}})
        EXPECT_EQ(ThankFriendManager::GetThankFriend(priority)->m_FirstName, name);
    EXPECT_FALSE(ThankFriendManager::GetThankFriend("other"));

    const auto cards = ThankFriendManager::Instance();
    const auto among1000 = [&] {
        int count = 0;
        for (int i = 0; i < 1000; ++i)
            count += cards->CanBeFriendCard();
        return count;
    };
    cards->OnGameStart();
    EXPECT_EQ(among1000(), 0);
    cards->OnCardPlayed();
    // The draw is random, with a chance of about 2 in 100. Over 1000 draws the spread is roughly
    // 4.4, so a tolerance of 15 rarely fails by chance.
    EXPECT_NEAR(among1000(), 20, 15);
    cards->m_FriendCardHasBeenGiven = true;
    EXPECT_EQ(among1000(), 0);
}

TEST_F(FriendsTest, PermissionIsAskedOnceADayAndFiveTimesInAll) {
    ConnectAndMeetFriends();
    OpenMap();
    UserAttributesData& counters = SavedGame().m_UserAttributesData;
    for (int day = 1; day <= 6; ++day) {
        // Asked twice on the same day, of which just one may reach the player.
        Facebook::PublishFeed::Request("", "", "");
        EXPECT_EQ(Answer(Facebook::PublishFeed::Request("", "", "")).m_Result, Result::Failed);
        // On day 6 the expected count stays at 5, the limit over all days.
        EXPECT_EQ(m_TimesAskedToPublish, std::min(day, 5));
        // Clearing the daily counter stands for the next day, without moving the clock.
        counters.SetValue("DailyCountFBAskPublishPermission", 0);
    }
    EXPECT_EQ(Published("story").Count(), 0u);
}

TEST_F(FriendsTest, EveryAchievementIsPublishedWithItsPageAndPicture) {
    m_AllowsPublishing = true;
    ConnectAndMeetFriends();
    OpenMap();
    std::vector<std::string> names{"PassAFriend", "NewHighScore", "BeatingFriendScore", "RankFirstAmongFriends",
                                   "LeaderAmongFriends"};
    // This relies on the order of the enum: whatever is inserted between these two values is
    // tested as well.
    for (int i = static_cast<int>(Feeds::DailyStreak3Days); i <= static_cast<int>(Feeds::UnlockSouvenir6); ++i)
        names.push_back(EnumUtils::GetName(static_cast<Feeds>(i)));
    for (int i = 0; i < static_cast<int>(AssetBundleUtility::City::Count); ++i)
        for (const char* place : {"ArrivedAtVoyage", "ArrivedAtAirport"})
            names.push_back(place + EnumUtils::GetName(static_cast<AssetBundleUtility::City>(i)));
    const auto achievements = FacebookAchievementManager::Instance();
    for (const std::string& name : names) {
        achievements->UnlockAchievement(name);
        // The second unlocking must not publish again, or the count below would exceed the number
        // of names.
        achievements->UnlockAchievement(name);
        EXPECT_TRUE(achievements->GetFacebookAchievement(name)->IsValid());
    }
    achievements->UnlockAchievement("Unknown");
    EXPECT_EQ(Answer(Facebook::PublishFeed::Request("a&b", "", "<i>")).m_Result, Result::Success);
    Frames(600);
    EXPECT_EQ(m_TimesAskedToPublish, 1);
    EXPECT_EQ(Published("achievement").Count(), names.size());
    EXPECT_NE(Fetch("/achievements/AchievementArrivedAtVoyageRio.html").find("Set foot in Rio."), std::string::npos);
    EXPECT_TRUE(Sprite::FromBytes(Fetch("/achievements/Rio.png")));
    // The published link is a full address. Its server part is cut off because Fetch puts it in
    // front again.
    const std::string story = Fetch(Published("story").Items().at(0).AsText().substr(m_Server.Address().size()));
    // Text from the request lands in a web page, so the ampersand must arrive escaped and the tag
    // must not arrive as one.
    EXPECT_NE(story.find("a&#38;b"), std::string::npos);
    EXPECT_EQ(story.find("<i>"), std::string::npos);

    // The unlocked achievements have to be stored before the game ends, or the restarted one
    // couldn't know them.
    AwaitSaves();
    RestartGame();
    Frames(300);
    // Asked for anew, since the manager used above belonged to the engine that has been shut down.
    EXPECT_TRUE(FacebookAchievementManager::Instance()->IsAchievementUnlocked("UnlockSouvenir6"));
}

TEST_F(FriendsTest, APlaceThatWaitsForAnInviteAnswersForItself) {
    AddProfile("Ann");
    ConnectAndMeetFriends();
    std::string answers;
    for (const char* place : {"FBInvite", "nowhere"})
        LeanplumManager::Instance()->DoGameLocationAction(
            place, "", {&Login(), [&](std::string location) { answers += location + " "; }}, false);
    Frames(120);
    // The invite was asked for first but answers last, because it waits for its dialogue with the
    // server while the other place answers without it. Its name comes back in small letters.
    EXPECT_EQ(answers, "nowhere fbinvite ");
}

TEST_F(FriendsTest, InvitesBringTheirLinks) {
    const std::string ann = AddProfile("Ann");
    ConnectAndMeetFriends();
    EXPECT_EQ(Answer(Facebook::FetchUserName::Request(ann)).m_User->m_FirstName, "Ann");
    EXPECT_EQ(Answer(Facebook::CheckLoginID::Request()).m_Result, Result::Success);
    // Two ways of inviting are used, yet Ann must end up with a single request.
    EXPECT_EQ(Answer(Facebook::SendAppInvites::Request("inbox")).m_Result, Result::Success);
    EXPECT_EQ(Outcome(Social().SendAppInvite("inbox")), "done");
    Frames(30);
    const auto requests = [&] {
        std::size_t count = 0;
        m_Server.Use([&](ServerState& state) { count = state.m_Profiles.Requests(ann).Count(); });
        return count;
    };
    EXPECT_EQ(requests(), 1u);
    EXPECT_EQ(Outcome(Login().DisconnectFB({}, {}, false)), "done");
    Frames(240);
    // Connecting as the invited friend uses up the request, and the link that it carried becomes
    // the game's custom address.
    ConnectAndMeetFriends("Ann");
    EXPECT_EQ(requests(), 0u);
    EXPECT_EQ(ApplicationManager::Instance()->CustomURL(), "play");
}

TEST_F(FriendsTest, TheQueueSurvivesASilentNetworkAndBeingEmptied) {
    const std::string ann = AddProfile("Ann", Save(1, 1));
    ConnectAndMeetFriends();
    // The delay keeps the first request running while the second still waits behind it, which is
    // the state that the emptying below needs.
    m_Server.GetFaults().Set("/social/" + ann, {.m_DelaySeconds = 2});
    const auto running = Facebook::FetchUserName::Request(ann), waiting = Facebook::CheckLoginID::Request();
    Frames(5);
    Social().InitFacebook();
    // Emptying the queue must fail the waiting request, not leave it pending. The running one may
    // still finish.
    EXPECT_EQ(Outcome(waiting), "The request was dropped before it started");
    EXPECT_EQ(Answer(running).m_Result, Result::Success);

    m_Server.GetFaults().Set("/social/me/applink", {.m_DelaySeconds = Fault::FOR_EVER});
    Facebook::FetchAppLink::Request();
    // The request in front never gets an answer, so this one succeeds only if the queue gives up
    // on it. That takes time, hence 20 seconds instead of the usual 10.
    EXPECT_EQ(Outcome(Facebook::CheckLoginID::Request(), 20), "done");

    // Fails the test when called. Ann's picture is no address, and the second one is a file
    // address, which must not be loaded even from the game's own content.
    const Callback<Sprite> never(&Login(), [](Sprite) { ADD_FAILURE(); });
    Social().DownloadPic(*Social().GetFriend(ann), never);
    Social().DownloadPic("file://" + (m_Engine->GetOptions().m_Content / "art/ui/badge.svg").string(), never);
    Frames(10);
}

}  // namespace
}  // namespace voyage
