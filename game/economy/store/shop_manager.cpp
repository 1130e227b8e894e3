/*
 * Takes a purchase from the player's choice to the handing over of the goods, and keeps the table
 * of packs. The buying methods put what was shown into m_Attempt; Begin then reports the choice
 * and asks the store. The answer comes back through PurchaseCallback, which passes a new payment
 * to PurchaseItem and a refusal to Fail. While m_Attempt is set, IsBusy is true and further
 * requests are dropped, so both ways out go through ClearPurchase. DeliverLeftovers sends pending
 * transactions to the same callback, where a payment that fits no attempt is looked up by its
 * product ID.
 */
#include "game/economy/store/shop_manager.h"

#include <algorithm>

#include "game/analytics/metrics_manager.h"
#include "game/core/application/transition_manager.h"
#include "game/core/run/server_time.h"
#include "game/core/windows/error_handler_manager.h"
#include "game/core/windows/message_popup.h"
#include "game/core/windows/window_manager.h"
#include "game/economy/store/store_goods.h"
#include "game/player/game_data_manager.h"
#include "game/server/server_manager.h"
#include "game/social/login_manager.h"

namespace voyage {
namespace {

using OPERATION_STATE = PurchaseManager::OPERATION_STATE;

/// The player's game is loaded, and he has arrived in it.
bool CanReceiveGoods() {
    const auto windows = WindowManager::Instance();
    return LoginManager::Instance()->IsLoggedIn() && !ServerManager::Instance()->BypassServer() &&
           std::ranges::none_of(std::array{WindowID::LoginWindow, WindowID::LoadingWindow, WindowID::TransitionWindow},
                                [&](WindowID id) { return windows->GetWindow(id); });
}

}  // namespace

void ShopManager::Describe(Members& members) {
    members.Field("m_PacksSprite", m_PacksSprite);
}

void ShopManager::Started() {
    StartRoutine(DeliverLeftovers());
}

Routine ShopManager::DeliverLeftovers() {
    // The wait stands in the loop's step, so the first check comes before the first wait and then
    // once a frame. A busy store is left alone, as it is still working on something else.
    const auto store = PurchaseManager::Instance();
    for (;; co_await NextFrame())  // each buyer may log in later in this run
        if (store->HasPendingTransactions() && !store->IsBusy() && CanReceiveGoods())
            store->ProcessPendingTransactions({this, &ShopManager::PurchaseCallback});
}

void ShopManager::UpdateCodeVars() {
    // Every id from 0 up to PKG_STARTER is read as a coin pack, so an id inserted below it is
    // treated as one too.
    for (int i = 0; i < static_cast<int>(LP_PackID::PKG_STARTER); ++i)
        m_PackData[static_cast<LP_PackID>(i)] = StoreGoods::ReadCoinPack(static_cast<LP_PackID>(i));
    m_PackData[LP_PackID::PKG_STARTER] = StoreGoods::ReadStarterPack();
    LP_PackData& custom = m_PackData[LP_PackID::PKG_STARTER_CUSTOM];
    // The custom pack comes from a message and cannot be read again here, so it is emptied only
    // when it is neither being bought nor on show. Its key stays in the map.
    const bool isBeingBought = m_Attempt && m_Attempt->m_PackID == LP_PackID::PKG_STARTER_CUSTOM;
    if (!isBeingBought && !WindowManager::Instance()->GetWindow(WindowID::OfferPackPopup))
        custom = {};
}

void ShopManager::UpdateStarterCustomPackVars(const Json& i_Parameters) {
    if (i_Parameters.IsObject())
        m_PackData[LP_PackID::PKG_STARTER_CUSTOM] = StoreGoods::ReadCustomPack(i_Parameters);
}

LP_PackID ShopManager::GetAssociatedPackID(const std::string& i_ProductID) const {
    // The map is ordered by id, so of two packs with the same product the lower id wins. An empty
    // ID is refused because packs without a product would match it.
    for (const auto& [id, pack] : m_PackData)
        if (!i_ProductID.empty() && pack.m_Id == i_ProductID)
            return id;
    return LP_PackID::None;
}

int ShopManager::GetCoinsValue(LP_PackID i_PackID) const {
    return m_PackData.contains(i_PackID) ? m_PackData.at(i_PackID).GetCoinsAmount() : 0;
}

Sprite ShopManager::GetSpriteForPack(LP_PackID i_PackID) const {
    // A negative id turns into a huge unsigned number here, so the single comparison below rejects
    // it along with ids past the end of the list.
    const auto pack = static_cast<std::size_t>(i_PackID);
    return pack < m_PacksSprite.size() ? m_PacksSprite[pack] : Sprite();
}

std::optional<ProductInformation> ShopManager::GetProductInfo(const std::string& i_ProductID) {
    return PurchaseManager::Instance()->GetProductInformationByID(i_ProductID);
}

std::string ShopManager::GetPriceText(const std::string& i_ProductID) {
    return PurchaseManager::Instance()->GetProductInformationByID(i_ProductID, true)->m_FormattedPrice;
}

bool ShopManager::ValidateExpiration(const std::string& i_Date) {
    // Comparing with today's midnight lets the last day count in full: at 15:00 UTC on the 10th,
    // midnight of the 10th is not later than the 10th, while from 00:00 on the 11th the answer is
    // false.
    for (const char* pattern : {"MM/dd/yyyy", "MM/dd/yy"})
        if (const auto lastDay = DateTime::Parse(i_Date, pattern))
            return ServerTime::UtcNow().Midnight() <= *lastDay;
    return true;
}

std::string ShopManager::GetAccountType() {
    return LoginManager::Instance()->m_IsFistTimeConnectAfterEconomyUpdate ? "Facebook:FIRST TIME" : "GUEST";
}

void ShopManager::InvalidToken() {
    ErrorHandlerManager::Instance()->PushError(LocID::id_ServerError_Login_title, LocID::id_ServerError_Login_desc,
                                               "QV500", {}, false, LocID::NONE);
    TransitionManager::Instance()->HardReset();
}

bool ShopManager::Goods::IsEmpty() const {
    // Goods with neither a deal nor a pack do not count as empty. A turn of the wheel looks like
    // that, and Begin must let it through to the store.
    return m_Deal ? m_Deal->m_Rewards.empty() : m_PackID != LP_PackID::None && m_Pack.IsEmpty();
}

ShopManager::Goods ShopManager::GoodsOf(LP_PackID pack, const std::string& entry) const {
    if (!m_PackData.contains(pack))
        return {{}, entry};
    return {m_PackData.at(pack).m_Id, entry, pack, m_PackData.at(pack)};
}

// Rereads the table first, so the ID is compared with what is on sale now. A pack is preferred to
// a deal, and the left deal to the right one; if nothing matches, only the product ID is filled
// in.
ShopManager::Goods ShopManager::FindGoods(const std::string& productID) {
    UpdateCodeVars();
    if (const LP_PackID pack = GetAssociatedPackID(productID); pack != LP_PackID::None)
        return GoodsOf(pack, {});
    Goods goods{productID, {}};
    for (const auto position : {StoreGoods::OfferPosition::Left, StoreGoods::OfferPosition::Right})
        if (StoreDealData deal = StoreGoods::ReadDeal(position);
            !goods.m_Deal && deal.m_PriceProductIDAndroid == productID)
            goods.m_Deal = std::move(deal);
    return goods;
}

void ShopManager::buyItem(LP_PackID i_PackID, const std::string& i_Entry) {
    Begin(GoodsOf(i_PackID, i_Entry));
}

void ShopManager::buyItem(const std::string& i_ProductID, const std::string& i_Entry) {
    if (IsBusy())
        return;
    Goods goods = FindGoods(i_ProductID);
    goods.m_Entry = i_Entry;
    if (goods.m_PackID == LP_PackID::None && !goods.m_Deal && i_ProductID != StoreGoods::SpinProductID())
        goods.m_ProductID.clear();  // nobody pays for what nothing is sold as
    Begin(goods);
}

void ShopManager::BuyItem(const std::string& i_ProductID, const StoreDealData& i_Deal, const std::string& i_Entry) {
    Begin({.m_ProductID = i_ProductID, .m_Entry = i_Entry, .m_Deal = i_Deal});
}

void ShopManager::Begin(const Goods& goods) {
    if (IsBusy())
        return;
    m_Attempt = goods;
    m_Buyer = &LoginManager::Instance()->Turn();
    ReportChoice(goods);
    // What the game is given without its server is not kept, but the vouchers would be gone.
    if (ServerManager::Instance()->BypassServer() || goods.IsEmpty() || !AskStore())
        Fail(PurchaseFailedReason::Failed);
}

bool ShopManager::AskStore() {
    const auto store = PurchaseManager::Instance();
    const std::string name = store->GetProductInformationByID(m_Attempt->m_ProductID, true)->m_Name;
    const PurchaseManager::Callback callback{this, &ShopManager::PurchaseCallback};
    // Pending transactions go first, and then no new payment is started. The callback may
    // therefore bring a different product from the one asked for.
    return store->HasPendingTransactions() ? store->ProcessPendingTransactions(callback)
                                           : store->Purchase(name, 1, callback);
}

void ShopManager::PurchaseCallback(OPERATION_STATE i_State, const std::string&, const std::string&,
                                   const PurchaseInformation* i_Purchase) {
    if (i_State != OPERATION_STATE::SUCCESS)
        return Fail(i_State == OPERATION_STATE::CANCELLED ? PurchaseFailedReason::UserCanceled
                                                          : PurchaseFailedReason::Failed);
    // These values are worked out before ClearPurchase empties m_Attempt, and goods is a copy for
    // the same reason. A new payment for the attempt's product takes the goods stored with the
    // attempt, so the buyer gets what he was shown even if the variables have changed since.
    const bool isNew = !IsDelivered(*i_Purchase);
    const bool isAskedFor = isNew && m_Attempt && m_Attempt->m_ProductID == i_Purchase->m_ProductID;
    const Goods goods = isAskedFor ? *m_Attempt : FindGoods(i_Purchase->m_ProductID);
    // The store has settled another payment, or one delivered earlier, so the attempt ends as
    // failed, though without a message to the player.
    const bool isInPlaceOfAttempt = m_Attempt && !isAskedFor;
    ClearPurchase();
    if (isInPlaceOfAttempt)
        OnPurchaseFailed.Raise();

    PurchaseManager::Instance()->CompletePurchase(*i_Purchase);
    if (isNew)
        PurchaseItem(goods, *i_Purchase);
    GameDataManager::Instance()->PromiseSaveGame();
}

void ShopManager::Fail(PurchaseFailedReason reason) {
    if (m_Buyer)  // else he has left meanwhile
        TellOfFailure(reason);
    // Clearing comes after TellOfFailure, which reads m_Attempt, and before the event, so that a
    // listener finds IsBusy false and can begin a new purchase.
    ClearPurchase();
    OnPurchaseFailed.Raise();
}

void ShopManager::TellOfFailure(PurchaseFailedReason reason) const {
    const Goods goods = m_Attempt.value_or(Goods());
    const bool isCancelled = reason == PurchaseFailedReason::UserCanceled;
    if (isCancelled) {
        MessagePopup::Tell(LocID::id_Shop_CancelPopup_Title, LocID::id_Shop_CancelPopup_Text);
        LogEventOnPurchase("Purchase: Coins Cancel", goods, nullptr);
    } else {
        MessagePopup::Tell(LocID::id_Shop_FailPopup_Title, LocID::id_Shop_FailPopup_Text);
    }
    MetricsManager::Instance()->TrackPurchaseFailed(isCancelled ? "UserCanceled" : "Failed", goods.m_Entry);
}

void ShopManager::ClearPurchase() {
    PurchaseManager::Instance()->ClearPurchase();
    m_Attempt.reset();
}

}  // namespace voyage
