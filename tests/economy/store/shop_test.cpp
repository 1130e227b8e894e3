/*
 * Checks purchases from the request to the coins, and the parts around them: the payment sheet,
 * restoring, the check of the shelf and the voucher account. A purchase begins with a call to the
 * shop, waits at the sheet, and is settled by Pay() or by closing the sheet. The fixture notes
 * each outcome as a plus or a minus. Several tests change something between request and payment,
 * since the delivery must follow what was asked for.
 */
#include <gmock/gmock.h>

#include "engine/content/content_folder.h"
#include "engine/data/files.h"
#include "engine/ui/event_system.h"
#include "game/core/values/string_extension.h"
#include "game/economy/store/shelf_check.h"
#include "game/economy/store/store_goods.h"
#include "game/social/login_manager.h"
#include "tests/economy/store/store_fixture.h"

namespace voyage {
namespace {

const std::string PRODUCT = "com.brightfold.qv.";

TEST_F(StoreTest, AProductIsItsFirstPackOrATurnOfTheWheel) {
    m_Shop->buyItem(PRODUCT + "tickets.99", "Promo");
    m_Shop->buyItem(PRODUCT + "tickets.199", "Promo");  // one at a time
    Pay();
    EXPECT_EQ(m_Player.Coins(), 10000);

    m_Shop->buyItem(PRODUCT + "deck.199", "offer");  // nothing is sold as that
    EXPECT_FALSE(Open(WindowID::StoreSheet));

    m_Shop->buyItem(PRODUCT + "spin.199", "PrizeWheel");  // the wheel is gone by the time it is paid
    Pay();
    EXPECT_EQ(m_Player.FreeSpins(), 1);
    // Paid, refused, paid. The second request, made while the first was still open, leaves no mark
    // at all.
    EXPECT_EQ(m_Outcomes, "+-+");
    EXPECT_EQ(LocalStore::Get().Account().Vouchers(), 0);
}

TEST_F(StoreTest, ADealBringsWhatItShowed) {
    const std::string left = "Store.Special Offers Config.Special Offer Left.";
    Live(left + "Pack Price.Coins Multiplier", 1.5);
    // The multiplier turns 20000 into 30000, but an offer shown as a picture brings the plain
    // 20000.
    for (const auto& [isPicture, coins] : {std::pair(false, 30000), {true, 20000}}) {
        m_Player.SetCoinsValue(0);
        DeviceClock::Hold({2026, 3, isPicture ? 9 : 2, 10, 0, 0, DateKind::UTC});  // a week brings another voucher
        Live(left + "Image Template Override", isPicture);
        Live(left + "Pack Bundle", "coin,20000");
        const StoreDealData deal = StoreGoods::ReadDeal(StoreGoods::OfferPosition::Left);
        m_Shop->BuyItem(deal.m_PriceProductIDAndroid, deal, "shop");
        // Changed after the request and before the payment: the purchase must deliver from the
        // deal that was handed over, not from the live value.
        Live(left + "Pack Bundle", "coin,1");
        Pay();
        EXPECT_EQ(m_Player.Coins(), coins);
    }
}

TEST_F(StoreTest, WhatALoginHasUndoneIsDeliveredAgain) {
    LoginManager::Instance()->m_LoginState = LoginManager::LoginState::Guest;
    const auto data = GameDataManager::Instance();
    m_Shop->buyItem(PRODUCT + "tickets.99", "Promo");
    Pay();
    data->ResetGame();  // the server never got the game with the coins
    m_Player.SetCoinsValue(0);
    // The first save has to bring the lost coins back. The second must not bring them twice, so
    // the same 10000 is expected in both rounds.
    for (int save = 0; save < 2; ++save) {
        data->SaveOccured.Raise();
        Seconds(1);
        EXPECT_EQ(m_Player.Coins(), 10000);
    }
    EXPECT_TRUE(LocalStore::Get().Account().OpenTransactions().empty());
}

TEST_F(StoreTest, TheSheetFeelsThePointerWhateverTheGameWants) {
    const auto windows = WindowManager::Instance();
    windows->EnableEventSyst(false);
    m_Shop->buyItem(PRODUCT + "tickets.99", "Promo");
    // The sheet stays open when the game closes all its windows, and meanwhile the event system is
    // on against the game's wish.
    windows->RemoveAllWindows();
    Seconds(1);
    EXPECT_TRUE(EventSystem::Get().IsEnabled());
    // Leaving the sheet gives the game its own setting back and counts as a failed purchase.
    Open(WindowID::StoreSheet)->OnBackButton();
    Seconds(1);
    EXPECT_FALSE(EventSystem::Get().IsEnabled());
    EXPECT_EQ(m_Outcomes, "-");
}

TEST_F(StoreTest, ARepliedPurchaseThatNobodyAskedForCountsNothing) {
    // The reply names a real product, but no purchase is under way that it could belong to.
    LocalStore::Get().m_Replied.Raise(
        "TransactionSuccess",
        Json::Object({{"ProductID", PRODUCT + "tickets.99"}, {"Quantity", 1}, {"Receipt", "forged"}}).Write());
    EXPECT_EQ(m_Player.Coins(), 0);
}

TEST_F(StoreTest, ARestoreAnswersWithJson) {
    std::string answer;
    const auto bridge = PurchaseManager::Instance();
    ASSERT_TRUE(bridge->RestoreTransactions(
        {bridge.Get(), [&](auto, const std::string& text, const std::string&, auto) { answer = text; }}));
    // The known product is answered by its title. The other id holds a quotation mark, which has
    // to be escaped for the answer to remain valid Json.
    for (const std::string& id : {PRODUCT + "pack.199", std::string("a\"b")})
        LocalStore::Get().m_Replied.Raise("RestoredTransaction", Json::Object({{"ProductID", id}}).Write());
    Frames(2);
    EXPECT_EQ(answer, R"({"restored_products":["Travel kit"],"unknown_skus":["a\"b"]})");
    EXPECT_FALSE(bridge->IsBusy());
}

TEST_F(StoreTest, TheCheckNamesAProductThatTheShelfLacks) {
    Live("Store.Offer Pack.Pack Price.Product ID Android", "gold.5");
    // Exactly one complaint is expected, so this also fails if the check finds something else in
    // the content.
    EXPECT_THAT(CheckShelf(ContentFolder("content")), testing::ElementsAre(testing::HasSubstr("gold.5")));
}

TEST_F(StoreTest, TheCheckNamesAPriceThatNobodyPays) {
    const auto folder = m_Engine->GetOptions().m_Data / "content";
    const std::string shelf = Files::Read("content/liveops/store.json").value();
    for (const auto& [price, told] :
         {std::pair("0.99", "\"Price\" can't be 0.99"), {"2", "reads \"1 voucher\", and pays 2"}}) {
        const std::string mistake = std::string("\"Price\": ") + price + ",";
        // Each round starts from the unchanged text of the shelf, so the mistakes don't add up.
        // The price of 2 is told because the text beside it still says 1 voucher.
        Files::Write(folder / "liveops/store.json", StringExtension::Replace(shelf, "\"Price\": 1,", mistake));
        EXPECT_THAT(CheckShelf(ContentFolder(folder)), testing::Contains(testing::HasSubstr(told)));
    }
}

TEST_F(StoreTest, VouchersComeWeekByWeekUpToTheLimit) {
    const auto file = m_Engine->GetOptions().m_Data / "account.json";
    // A new account for each call, so whatever carries over has gone through the file.
    const auto account = [&] { return VoucherAccount(file, {.m_First = 5, .m_Days = 7, .m_Most = 10}); };
    account().Pay("a", 1, 3);
    // Only 2 of the first 5 vouchers are left. The refused payment must leave no transaction
    // behind.
    EXPECT_THROW(account().Pay("b", 1, 3), std::runtime_error);
    EXPECT_EQ(account().OpenTransactions().size(), 1u);
    // Six days bring nothing, the seventh brings one: 2 + 1 = 3. With the clock set back 30 days
    // there are 2 again, and counting goes on from there: 37 days hold five whole weeks, 2 + 5 =
    // 7. After 700 days the limit of 10 holds.
    for (const auto& [days, vouchers] : {std::pair(6, 2), {1, 3}, {-30, 2}, {37, 7}, {700, 10}}) {
        DeviceClock::Move(TimeSpan::FromDays(days));
        EXPECT_EQ(account().Vouchers(), vouchers) << days;
    }
    account().Pay("c", 1, 10);
    EXPECT_EQ(account().Vouchers(), 0);  // weeks at the limit are not saved up
    // An unreadable file is put aside with its content kept, and the account begins anew with the
    // first 5.
    Files::Write(file, "{");
    EXPECT_EQ(account().Vouchers(), 5);
    EXPECT_EQ(Files::Read(file.string() + ".aside-1"), "{");
}

}  // namespace
}  // namespace voyage
