/*
 * Sends campaign messages to the manager as the service would, as JSON text, and checks whether a
 * window opens, where its parts stand and what a sale costs. Messages are composed from the
 * shipped campaigns or built by hand where their size or a single value matters. The remaining
 * tests cover the link for a support mail and the answers to game locations. Windows need time to
 * come and go, so some tests let a second pass before looking.
 */
#include "engine/scene/scenes.h"
#include "game/core/application/transition_window.h"
#include "game/core/windows/window_manager.h"
#include "game/liveops/messages/item_sale.h"
#include "game/liveops/tuning/tuning_cost.h"
#include "game/settings/support_mail.h"
#include "platform/liveops/live_operations.h"
#include "tests/map/map_fixture.h"

namespace voyage {
namespace {

class MessagesTest : public MapTest {
protected:
    static Json Compose(const std::string& name, const std::string& values = "{}", const Json& facts = {}) {
        // Both value() calls throw on bad JSON or an unknown result, so a mistake in a test ends
        // it at once.
        return LiveOperations::Get().GetCampaigns().Compose(name, Json::Parse(values).value(), facts).value();
    }
    /// Whether a window opens for it, which is closed again.
    bool Opens(const Json& message) {
        LeanplumManager::Instance()->MessageArrived(message.Write());
        const bool isOpen = WindowManager::Instance()->GetWindowCount() > 0;
        WindowManager::Instance()->RemoveAllWindows();
        // Gives the closed window time to go, so that the next call starts from a count of zero.
        Seconds(1);
        return isOpen;
    }
};

TEST_F(MessagesTest, APromotionNeedsTwentyFiveValues) {
    Json message = Json::Object({{"BF_ActionName", "IAMPromo"}});
    // The action name and the values 1 to 23 make 24 entries, one too few. Adding "24" makes the
    // 25th.
    for (int i = 1; i < 24; ++i)
        message.Set(std::to_string(i), i);
    EXPECT_FALSE(Opens(message));
    message.Set("24", 24);
    EXPECT_TRUE(Opens(message));
    // A message that is not an object opens nothing.
    EXPECT_FALSE(Opens(Json::List()));
}

TEST_F(MessagesTest, AnOfferNeedsTimeToBeRead) {
    DeviceClock::Hold({2026, 3, 2, 10, 0, 0, DateKind::UTC});
    const auto opens = [&](const char* start, const char* countdown) {
        // The word "now" is no date. It only selects the flag that makes the start the current
        // time.
        const bool isNow = std::string_view(start) == "now";
        Json message = Compose("IAMOfferPack");
        message.Set("Offer Pack Timer Settings.Enable Timer", "TRUE");
        message.Set("Offer Pack Timer Settings.Use Install Time as Start Time", "false");
        message.Set("Offer Pack Timer Settings.Use Current Time as Start Time", isNow ? "true" : "false");
        message.Set("Offer Pack Timer Settings.Timer Start Time", start);
        message.Set("Offer Pack Timer Settings.Countdown Timer", countdown);
        return Opens(message);
    };
    // More than ten seconds must be left: 11 are enough, 10 are not.
    EXPECT_TRUE(opens("now", "11s"));
    EXPECT_FALSE(opens("now", "10s"));
    // The start was exactly 24 hours ago, so the extra minute is all that remains, and that is
    // enough. With a plain "1d" nothing remains.
    EXPECT_TRUE(opens("03/01/2026 10:00", "1d,0h,1m"));  // a day ago, in UTC
    EXPECT_FALSE(opens("03/01/2026 10:00", "1d"));
    // An unreadable start refuses the offer, however long its countdown.
    EXPECT_FALSE(opens("soon", "7d"));
}

TEST_F(MessagesTest, PlacesButtonsByPercentages) {
    LeanplumManager::Instance()->MessageArrived(
        Compose("IAMPromo",
                R"({"Background.Image Scale Pct": 50, "Background.X Location Pct": 25, "Button 02.Enabled": "TRUE",
            "Button 02.Scale Pct": 200, "Button 02.X Location Pct": 100, "Button 02.Y Location Pct": 0})")
            .Write());
    Seconds(1);
    EXPECT_EQ(Scenes::Find("Popup")->Position().x, -256);
    // Buttons are numbered from 01 in the message but from 0 in the scene, so "Button 02" is
    // Button1. No Button0 exists, since the message does not enable the first one.
    EXPECT_EQ(Vector2(Scenes::Find("Button1")->Position()), Vector2(150, 87.5f));
    EXPECT_EQ(Scenes::Find("Button1_Text")->Layout().m_Size, Vector2(280, 75));
    EXPECT_EQ(Scenes::Find("Button0"), nullptr);
}

TEST_F(MessagesTest, PricesOfASale) {
    // For jokers the cost is per piece: 3 at 99 make 297, less 15 percent is 252.45, cut to 252.
    // For the deck it covers the whole lot, so five at 500 stay 500. Prices never fall below 0 or
    // pass the largest int, and a reward with no positive count gives no sale at all.
    const struct {
        const char* m_Reward;
        int m_Cost, m_Discount;
        std::optional<int> m_Price;
    } cases[] = {{"joker,3", 100, 33, 200}, {"joker,3", 99, 15, 252}, {"deck,5", 500, 0, 500},
                 {"joker,1", 50, 150, 0},   {"joker,1", -50, 150, 0}, {"joker,3", 2'000'000'000, -50, 2147483647},
                 {"joker,0", 50, 0, {}},    {"joker,-2", 50, 0, {}},  {"", 50, 0, {}}};
    for (const auto& [reward, cost, discount, price] : cases) {
        const auto sale = ItemSale::Read(Json::Object({{"Slot 2.Reward", reward},
                                                       {"Slot 2.Coin Base Cost", cost},
                                                       {"Slot 2.Coin Discount Percent", discount}}),
                                         2);
        EXPECT_EQ(sale ? std::optional(sale->GetSalePrice()) : std::nullopt, price) << reward << " " << cost;
    }
}

TEST_F(MessagesTest, TheShippedSaleStrikesTheOrdinaryPrice) {
    for (const auto& [world, level] : {std::pair(1, 21), {1, 40}, {2, 1}, {18, 40}}) {
        // Progression counts levels through all cities, 40 to each: level 1 of city 2 is 41, level
        // 40 of city 18 is 720.
        const Json sale = Compose("sale", "{}", Json::Object({{"Current Progression", (world - 1) * 40 + level}}));
        const std::string& tier = World(world).FindLevel(level, false)->m_Tier;
        // The sale repeats a price that also stands in the cost table, so whoever changes the
        // joker cost of a tier must change the campaign with it.
        EXPECT_EQ(ItemSale::Read(sale, 1)->m_BasePrice, LeanplumManager::Instance()->GetTuningCost(tier).m_Joker)
            << tier;
    }
}

TEST_F(MessagesTest, NoTextAddsFieldsToAMail) {
    // In the subject every special character is escaped, so "&cc=" stays text. In the body a
    // complete escape such as %0A is kept, while a percent sign without two hex digits after it
    // becomes %25.
    EXPECT_EQ(SupportMail::GetLink("a b&cc=x", "100%%0Aok%4"), "mailto:?subject=a%20b%26cc%3Dx&body=100%25%0Aok%254");
}

TEST_F(MessagesTest, ALocationAnswersOnceAndAnUnknownOneDoesNothingElse) {
    const auto manager = LeanplumManager::Instance();
    std::vector<std::string> answers;
    const std::vector<std::string> locations{"",     "Nowhere",  "level_x", "V4VC",
                                             "text", "fbinvite", "quests",  "xlandmark"};
    for (const std::string& location : locations)
        manager->DoGameLocationAction(location, "", {manager.Get(), [&](std::string at) { answers.push_back(at); }},
                                      true);
    Seconds(1);
    // One answer is expected for each location, the empty one included, since whoever asked waits
    // for it.
    EXPECT_EQ(answers.size(), locations.size());
    // The location comes back in lower case.
    EXPECT_EQ(answers[1], "nowhere");
    EXPECT_FALSE(TransitionWindow::Request().m_DestroyAllWindow);
    EXPECT_EQ(WindowManager::Instance()->GetWindowCount(), 0);
}

}  // namespace
}  // namespace voyage
