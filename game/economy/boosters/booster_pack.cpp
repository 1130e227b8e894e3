/*
 * Sells one booster, either at its remote price or at a sale price handed to SetPack, which has to
 * run before the pack can be used. A click at the usual price goes through SellAndArm and Sell and
 * then runs the callback. On a sale the click runs the callback at once, and its receiver has to
 * call Sell. A completed Sell sets m_PurchaseMade, which makes further clicks do nothing until the
 * next SetPack.
 */
#include "game/economy/boosters/booster_pack.h"

#include "engine/animation/animator.h"
#include "game/analytics/metrics_manager.h"
#include "game/core/values/enum_utils.h"
#include "game/core/windows/window_manager.h"
#include "game/economy/store/shop_popup.h"
#include "game/liveops/leanplum_manager.h"
#include "game/map/preview/level_preview_popup.h"
#include "game/player/game_data_manager.h"

namespace voyage {

void BoosterPack::Describe(Members& members) {
    ConsumablePack::Describe(members);
    members.Field("m_Icons", m_Icons);
    members.Method("OnClick_Purchase", &BoosterPack::OnClick_Purchase);
}

void BoosterPack::SetPack(BoosterData::BoosterType i_Type, const Callback<BoosterPack*>& i_PurchaseCallback,
                          std::optional<int> i_SalePrice) {
    m_PackType = PackType::Booster;
    m_PurchaseMade = false;
    m_BoosterType = i_Type;
    m_PurchaseCallback = i_PurchaseCallback;
    m_SalePrice = i_SalePrice;
    // Has to come last, since it asks for the sprite and the price, which depend on m_BoosterType
    // and m_SalePrice.
    RefreshInfo();
}

int BoosterPack::GetBasePrice() const {
    // A sale price of 0 still wins, because the optional holds a value. Without one, ExtraTime
    // looks up "Economy.Booster Manager.Time.Coin Base Cost": the key takes GetBoosterName, not
    // the enumeration word.
    return m_SalePrice.value_or(
        Remote<int>("Economy.Booster Manager." + BoosterData::GetBoosterName(m_BoosterType) + ".Coin Base Cost"));
}

std::string BoosterPack::GetDataType() const {
    return EnumUtils::GetName(m_BoosterType);
}

Sprite BoosterPack::GetSprite() const {
    return m_Icons.At(m_BoosterType);
}

void BoosterPack::OnClick_Purchase() {
    if (!m_PurchaseMade && (m_SalePrice || SellAndArm()))
        m_PurchaseCallback(this);
}

bool BoosterPack::Sell(const std::string& source, const std::string& storeEntry, const std::string& ledgerEntry) {
    const auto data = GameDataManager::Instance();
    const int price = GetBasePrice();
    // Exactly enough is enough: 100 coins pay a price of 100. The test precedes every change, so a
    // refusal leaves stock and coins as they were.
    if (data->PlayerData().Coins() < price) {
        ShopPopup::LoadPopup(storeEntry);
        return false;
    }
    data->m_GameInfos.m_BoosterData.ChangeBoosterNumber(m_BoosterType, 1, source);
    data->PlayerData().RefreshCoinsValue(-price, source, GetDataType());
    data->PlayerData().AddCoinsChangeInfo(ledgerEntry, -price);
    data->PromiseSaveGame();
    OnPurchaseMade();
    DisableBuy();
    m_FxAnimator->SetTrigger("BoosterPurchase");
    return true;
}

bool BoosterPack::SellAndArm() {
    if (!Sell("levelpreview", "boosterPurchase", "BOOSTER PACK"))
        return false;
    // Arming waits for a completed sale, so a refused one leaves the active flag untouched.
    SavedGame().m_BoosterData.SetActive(m_BoosterType, true);
    MetricsManager::Instance()->LogGameAnalyticsCoinEvent(false, GetBasePrice(), "Boosters", GetDataType());
    // The preview may not be open, hence the null test; it is told of ExtraTime alone.
    if (auto* preview = WindowManager::Instance()->GetWindow<LevelPreviewPopup>();
        preview && m_BoosterType == BoosterData::BoosterType::ExtraTime)
        preview->OnExtraTimeBoosterActivated();
    return true;
}

}  // namespace voyage
