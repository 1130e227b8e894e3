/*
 * Calls the tracking methods with chosen values and compares the events that the sinks received as
 * text. Each sink is a file that Sent empties as it reads, so a check sees just what was sent
 * since the last check of that same sink, and the order of calls and checks matters.
 * LastParameters searches the same file but leaves it as it was. The clock is held still, so dates
 * in the events can be predicted.
 */
#include <functional>

#include <gmock/gmock.h>

#include "game/analytics/kochava_manager.h"
#include "game/analytics/metrics_manager.h"
#include "game/analytics/purchase_records.h"
#include "game/analytics/quest_record.h"
#include "game/economy/films/ad_sources.h"
#include "game/liveops/leanplum_manager.h"
#include "game/liveops/tuning/lp_pack_data.h"
#include "game/player/game_data_manager.h"
#include "platform/liveops/live_operations.h"
#include "tests/analytics/sent_events.h"
#include "tests/player/level_fixture.h"

namespace voyage {
namespace {

using Type = Reward::REWARD_TYPE;

/// Nobody is logged in, so events have only their own parameters.
class NamedEventsTest : public LevelTest {
protected:
    NamedEventsTest() {
        // A test that ran across midnight could otherwise get one date in the event and another in
        // the expected text.
        DeviceClock::Hold(DateTime(2026, 3, 2, 10, 0, 0, DateKind::UTC));
        LeanplumManager::Instance();
        Frames(2);
    }

    /// Since the last call, a line an event.
    static std::string Sent(Sink sink = Sink::LIVE_OPERATIONS) {
        std::string lines;
        // Events keep the order in which they were sent. The separator goes before each but the
        // first, so a single event equals its own text without a line break.
        for (const std::string& event : TakeEvents(sink))
            lines += (lines.empty() ? "" : "\n") + event;
        return lines;
    }
    // A reference into the saved game, so what a test sets here is what the metrics go on counting
    // from.
    static UserAttributesData& Counters() { return SavedGame().m_UserAttributesData; }

    // Initialised after LevelTest's constructor but before the body of this one, so it is fetched
    // before the clock is held.
    MetricsManager& m_Metrics = *MetricsManager::Instance();
};

// One purchase is told through three calls. Wherever the receipt "abc" would appear, its SHA-256
// digest has to stand instead, and the event for ANALYTICS_SDK has no receipt at all.
TEST_F(NamedEventsTest, APurchaseReachesFourSinksWithoutItsReceipt) {
    const ProductRecord product{"shop.qv.sale.499", "Coins", 4.99f, "EUR"};
    const PurchaseRecord purchase{"abc", 1, product.m_ID, "t1"};
    // The 500 coins become Quantity, while the 1 in the purchase record is told apart from them as
    // Receipt_Quantity.
    m_Metrics.TrackPurchase("Purchase: Coins Confirmation", true, 4.99f, 0, 500, "shop", "4.99", "Sale", "a", "b",
                            "uid", &purchase);
    m_Metrics.LogGameAnalyticsPurchaseEvent(product, "shop");
    KochavaManager::Instance()->FireStandardPurchaseEvents(product, purchase.m_Receipt);

    // Written out rather than computed, so that a mistake in the hashing shows too.
    const std::string digest = "'sha256:ba7816bf8f01cfea414140de5dae2223b00361a396177a9cb410ff61f20015ad'";
    // LIVE_OPERATIONS and APP_EVENTS must get the same parameters in the same order. The date
    // comes from the local clock because its day depends on the time zone: 10:00 UTC on 2 March is
    // already 3 March at UTC+14.
    const std::string parameters =
        " {'Sandbox':0,'Quantity':500,'Source':'shop','Cost':'4.99','Pack_Bundle':'Sale','Product_ID_Apple':'a',"
        "'Product_ID_Android':'b','Tracking_UID':'uid','Store':'Google','App_Version':'2.1.0.26000','Receipt':" +
        digest +
        ",'Receipt_Quantity':1,'Receipt_Product_ID':'shop.qv.sale.499','Receipt_Transaction_ID':'t1',"
        "'Receipt_Purchase_Date':'" +
        DeviceClock::LocalNow().Text("MM/dd/yy") + "'}";
    // The price is also the value of the event here, hence "= 4.99". For APP_EVENTS below the
    // value is missing or 0, so that part is left out.
    EXPECT_EQ(Sent(), "Purchase: Coins Confirmation = 4.99" + parameters);
    EXPECT_EQ(Sent(Sink::APP_EVENTS), "Purchase: Coins Confirmation" + parameters);
    // The amount is in hundredths, so 4.99 becomes 499. 4.99f lies slightly below 4.99, so the
    // result has to be rounded, not cut off.
    EXPECT_EQ(Sent(Sink::ANALYTICS_SDK),
              "business {'currency':'EUR','amount':499,'item_type':'CoinPackagesSale',"
              "'item_id':'shop.qv.sale.499','cart_type':'Store'}");
    EXPECT_EQ(
        Sent(Sink::ATTRIBUTION),
        "Purchase {'user_id':'','name':'shop.qv.sale.499','price':4.99,'currency':'EUR','receipt':" + digest + "}");
    // A UID is stored with a semicolon behind it, even when it is the only one.
    EXPECT_EQ(Counters().m_TrackingUIDList, "uid;");
}

// An ordinary pack gives its trigger, "map", as the source. For the custom starter pack the
// trigger is not told: both the name and the source say IAM Offer Pack instead.
TEST_F(NamedEventsTest, AnOfferIsNamedAfterWhatOpenedIt) {
    LP_PackData pack;
    pack.m_OfferPack_Trigger = "map";
    m_Metrics.TrackOfferPackView(pack, "1", LP_PackID::PKG_STARTER);
    m_Metrics.TrackOfferPackClose(pack, "1", LP_PackID::PKG_STARTER_CUSTOM, true);
    const std::string offer = "{'Tracking_UID':'','Product_ID':'','Cost':'1','Pack_Bundle':'',";
    EXPECT_EQ(Sent(), "Offer Pack: View " + offer + "'Source':'map'}\nIAM Offer Pack: Close " + offer +
                          "'Purchase':true,'Source':'IAM Offer Pack'}");
}

TEST_F(NamedEventsTest, AViewCountsItselfAndOneWithoutASourceIsNotSent) {
    // Three different limits, so an event that took the wrong one would show it: 3 for quest
    // videos, 9 for all videos, 2 for interstitials.
    LiveOperations::Get().Change("Video Rewards.Quest Skip.Max Views Per Day", 3);
    LiveOperations::Get().Change("Video Rewards.Total Views Per Day", 9);
    LiveOperations::Get().Change("Ads.Max Views Per Day", 2);
    // A view is counted before its event is built: the total is 4 here, so the event must say 5.
    // The interstitial after it says 1, not 6, as its global count is separate from that of the
    // videos.
    Counters().SetValue("VideoTotalViewsPerDayCount", 4);
    m_Metrics.TrackVideoCompleted(VideoSource::Quest, "own");
    m_Metrics.TrackInterstitialRequested(InterstitialSource::Level);
    m_Metrics.TrackVideoFail(VideoSource::SkipLevel, "own");
    EXPECT_EQ(Sent(),
              "Video: Completed "
              "{'Ad_Networks':'own','Source':'Quest','Daily_Count':1,'Limit':3,'Global_Count':5,'Global_Limit':9}\n"
              "Interstitial: Requested {'Source':'Level','Daily_Count':1,'Limit':2,'Global_Count':1}\n"
              "Video: Failed {'Source':'Level Skip','Ad_Networks':'own','Ad_Call_ID':'','Result':''}");
    // A completed video has a different name here and no parameters. The interstitial and the
    // failed video do not reach this sink.
    EXPECT_EQ(Sent(Sink::APP_EVENTS), "video_completed");

    m_Metrics.TrackVideoCompleted(VideoSource::None, "own");
    m_Metrics.TrackVideoViewLimitReached(VideoSource::None, "own", 3);
    // The joined text is empty only if both sinks got nothing.
    EXPECT_EQ(Sent() + Sent(Sink::APP_EVENTS), "");
    // The limit is counted although no event was sent, so the counting must not be skipped
    // together with the sending.
    EXPECT_EQ(Counters().GetValue("VideoViewLimitReachedTotal"), 1);
}

TEST_F(NamedEventsTest, AQuestReportsWhatItsKindHasAndASpecialOneTwice) {
    QuestRecord quest;
    // This kind of quest has a goal and a card, so Goal and the Card_ parameters are expected;
    // WinLevels further down must have no Goal.
    quest.m_QuestType = "GlobalMatch";
    quest.m_QuestDifficulty = "Hard";
    quest.m_StartingTime = DateTime(2026, 3, 1);
    // Midnight UTC on this day is 1772496000 seconds after the start of 1970, which is what
    // Expired_Time must say.
    quest.m_EndingTime = DateTime(2026, 3, 3);
    quest.m_Rewards = {{Type::joker, 0, 1}, {Type::coin, 0, 50}};
    quest.m_Objectif = 8;
    quest.m_CardType = CardInfos::Type::Ace;
    // Without a name, Type tells the kind of the quest. The later calls pass "Spring", and Type
    // tells that.
    m_Metrics.TrackQuestStarted(quest, "");
    EXPECT_EQ(
        Sent(),
        "Quest Started {'End_Date':'Tuesday, 03 March 2026 00:00:00','Expired_Time':1772496000,'Total_Count':1,"
        "'Special_Quest':false,'Difficulty_Group':'Hard','Start_Date':'Sunday, 01 March 2026 00:00:00',"
        "'Reward':'joker,1;coin,50;','Type':'GlobalMatch','Tracking_UID':'','Levels_Started':0,'Levels_Completed':0,"
        "'Achieved':0,'Goal':8,'Card_Type':{'name':'Ace'},'Card_Symbol':{'name':'Random'},'Card_Gold_Card':false,"
        "'Voyage':{'name':'None'},'Require_Level_Success':false}");

    quest.m_QuestType = "WinLevels";
    quest.m_IsSpecialQuest = true;
    m_Metrics.TrackQuestCompleted(quest, "Spring");
    m_Metrics.TrackQuestCollected(quest, "Spring");
    // Two events have to be picked out by name, so the file is searched, not emptied. The second
    // event of a special quest differs in Type alone, where it has the kind of the quest, so
    // changing that one field must make both equal.
    Json first = LastParameters(Sink::LIVE_OPERATIONS, "Quest Completed");
    EXPECT_EQ(first["Type"], "Spring");
    EXPECT_FALSE(first.Has("Goal"));
    first.Set("Type", "WinLevels");
    EXPECT_EQ(LastParameters(Sink::LIVE_OPERATIONS, "Special Quest Completed"), first);
    // Of the two rewards only the 50 coins are reported as a resource; the joker is not.
    EXPECT_EQ(Sent(Sink::ANALYTICS_SDK),
              "resource {'flow':'source','currency':'Coins','amount':50,'item_type':'Quests','item_id':'Spring'}");
}

TEST_F(NamedEventsTest, NamesAndParametersFollowTheirArguments) {
    // The first spin reports this flag as Free_Play_Used; the respin after it reports false.
    Player().m_IsUsedFreeSpin = true;
    PlayerData friendsPurse;
    // It differs from the player's own purse, so that Balance_Coins shows whose coins are told: 12
    // are the friend's.
    friendsPurse.SetCoinsValue(12);
    const Reward coins{Type::coin, 0, 5};
    auto& m = m_Metrics;
    // The cases run from top to bottom on one player, so what a call changes is seen by those
    // after it. Whether a number is written as text is checked too: the daily reward has '5', a
    // collected power-up has 1. An empty UID leaves Tracking_UID out of the power-up's event. The
    // balances are all different, so two that were swapped would show.
    const std::pair<std::function<void()>, const char*> cases[] = {
        {[&] {
             // A deck is told by its number, here 7, with no quantity.
             m.TrackReward("IAM", "", "u", {Type::deck, 7, 0});
         },
         "Reward {'Source':'IAM','Tracking_UID':'u','Reward':'deck','Deck':7}"},
        {[&] { m.TrackIAMItemPurchase("Pack", 1, 90, "u", 0); },
         "IAM Item Purchase {'Item':{'name':'Pack'},'Quantity':'1','Cost':'90','Tracking_UID':'u'}"},
        {[&] { m.TrackCollectPowerup("s", "Joker", 1, 2, 3, 4, ""); },
         "Collect: Power Ups "
         "{'Source':'s','Item':'Joker','Quantity':1,'Balance_Power_Up_Joker':2,'Balance_Power_Up_ThunderBolt':3,'"
         "Balance_Power_Up_FlyBy':4}"},
        {[&] { m.TrackCollectBooster("s", "i", 1, 2, 3, 4, 5, "u"); },
         "Collect: Boosters "
         "{'Source':'s','Item':'i','Quantity':1,'Balance_Booster_Foretelling':2,'Balance_Booster_Time':3,'Balance_"
         "Booster_Card':4,'Balance_Booster_Score':5,'Tracking_UID':'u'}"},
        {[&] { m.TrackDailyRewardStart(coins, 9); },
         "Daily Reward: Start {'Reward':'coin','Quantity':'5','Ready_Time':9}"},
        {[&] { m.TrackCollectDailyRewardCard("r", "s", "c", true); },
         "Collect: Daily Reward: Extra Pick A Card {'Reward':'r','Reward_Settings':'s','Reward_Chance':'c'}"},
        {[&] { m.TrackPriceWheelSpinComplete("u", coins, 1); },
         "Spin: Complete {'Tracking_UID':'u','Reward':'coin','NthSpin':1,'Free_Play_Used':true}"},
        {[&] { m.TrackPriceWheelSpinComplete("u", coins, 2); },
         "Spin: Respin Complete {'Tracking_UID':'u','Reward':'coin','NthSpin':2,'Free_Play_Used':false}"},
        {[&] { m.TrackEventIcon2Clicked("u"); }, "Event Icon2 Clicked = 1.0 {'Tracking_UID':'u','Daily_Count':1}"},
        {[&] { m.TrackSetting("SFX", false); }, "Settings: SFX {'Flag':0}"},
        {[&] { m.TrackSurveyClick(true); }, "Survey Click {'Having_Fun':0}"},
        {[&] { m.TrackFacebookInviteFriendPromptView(0); }, "Facebook: Invite Friends Prompt View {'Show':'false'}"},
        {[&] { m.TrackFriendData("Accepted", &friendsPurse, nullptr, true, true); }, "Accepted {'Balance_Coins':12}"},
        {[&] {
             m.SetUserFacebookAttribute(Json::Object({{"timezone", 2}, {"age", 30}}));
         },
         "User Attributes {'Facebook Timezone':'2','Random Number App Start':"},
    };
    for (const auto& [call, expected] : cases) {
        call();
        // Only the last case needs a comparison of beginnings, because its text stops before a
        // random number. In the others the closing brace is part of the expected text, so an
        // additional parameter still fails.
        EXPECT_THAT(Sent(), testing::StartsWith(expected));
    }
}

}  // namespace
}  // namespace voyage
