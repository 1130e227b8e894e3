/*
 * Checks when the offer pack opens by a trigger, and how an offer that came with a message
 * behaves. Opens() asks for the popup, closes it again and checks the callback, so each call
 * leaves no window behind for the next. ShowMessage() first hands the message's values to the shop
 * and then loads the popup, which is set up from them. The clock is moved by hand to pass
 * cooldowns and deadlines.
 */
#include "game/economy/store/offer_pack_popup.h"
#include "tests/economy/store/store_fixture.h"

namespace voyage {
namespace {

class OfferPackTest : public StoreTest {
protected:
    /// Whether it opens. It is closed again, and must have called back once.
    bool Opens(const char* trigger) {
        int calls = 0;
        const bool isOpen = m_Live->CheckOfferPack(trigger, {m_Live.Get(), [&] { ++calls; }});
        // Closing is what brings the callback; where nothing opened, none may come.
        WindowManager::Instance()->RemoveAllWindows();
        Seconds(1);
        EXPECT_EQ(calls, isOpen ? 1 : 0);
        return isOpen;
    }
    void ShowMessage() {
        const Json message = Json::Object({{"Offer Pack Price.Product Android ID", "com.brightfold.qv.pack.199"},
                                           {"Offer Pack Price.Coins Multiplier", 1.5},
                                           {"Offer Pack Content.Pack Bundle", "coin,101"},
                                           {"Offer Pack Timer Settings.Show Timer", true},
                                           {"Offer Pack Timer Settings.Use Current Time as Start Time", "True"},
                                           {"Offer Pack Timer Settings.Countdown Timer", "0d,1h,0m"}});
        m_Shop->UpdateStarterCustomPackVars(message);
        OfferPackPopup::LoadPopup({m_Shop.Get(), [](OfferPackPopup* popup) { popup->SetupOfferPack(true); }}, {});
        Seconds(1);
    }

    Ref<LeanplumManager> m_Live = LeanplumManager::Instance();
};

TEST_F(OfferPackTest, OpensByItsTriggerAfterItsCooldownWhileThereIsTime) {
    Live("Store.Offer Pack.Trigger", "map");
    Live("Store.Offer Pack.Trigger Cooldown Hours", 2);
    EXPECT_FALSE(Opens("APP_LAUNCH"));
    EXPECT_FALSE(m_Live->IsOfferPackRunning());
    // The trigger is set as "map", so case doesn't matter. The second "MAP" falls into the
    // cooldown, which an empty trigger passes by.
    EXPECT_TRUE(Opens("MAP"));
    EXPECT_FALSE(Opens("MAP"));
    EXPECT_TRUE(Opens(""));
    DeviceClock::Move(TimeSpan::FromHours(2));
    EXPECT_TRUE(Opens("MAP"));

    Live("Store.Offer Pack.Timer.Enabled", true);
    Live("Store.Offer Pack.Timer.Expiration", "03/02/2026 06:00");  // 13:00 in UTC
    EXPECT_TRUE(Opens(""));
    // The two hours moved above made it 12:00 in UTC, so this hour reaches the expiration exactly,
    // and that already counts as too late.
    DeviceClock::Move(TimeSpan::FromHours(1));
    EXPECT_FALSE(Opens(""));
}

TEST_F(OfferPackTest, TheOfferOfAMessageOutlastsANewTableAndBringsWhatItShowed) {
    ShowMessage();
    // The table is read anew while the popup is open, and the purchase must still use the values
    // of the message.
    m_Shop->UpdateCodeVars();
    Open(WindowID::OfferPackPopup)->Call("OnClickPurchase");
    Pay();
    // 101 coins times 1.5 are 151.5, and the fraction is dropped.
    EXPECT_EQ(m_Player.Coins(), 151);
    EXPECT_FALSE(Open(WindowID::OfferPackPopup));
}

TEST_F(OfferPackTest, TheOfferOfAMessageClosesWhenItsTimeIsUp) {
    ShowMessage();
    EXPECT_TRUE(Open(WindowID::OfferPackPopup));
    // The countdown of one hour began when the message was shown; the popup gets two seconds to
    // notice its end.
    DeviceClock::Move(TimeSpan::FromHours(1));
    Seconds(2);
    EXPECT_FALSE(Open(WindowID::OfferPackPopup));
}

}  // namespace
}  // namespace voyage
