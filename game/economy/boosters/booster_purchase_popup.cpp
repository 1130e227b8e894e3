/*
 * Shows one booster with its texts, its price and the player's coins, and closes once it is
 * bought. LoadPopup asks for the window, and its callback must then call SetBooster or
 * SetupIAMItemsSale, which set m_PopupType and fill the pack. That type decides who sells: for
 * Booster the pack has already done so when OnPurchaseMade runs, for IamItemSale OnPurchaseMade
 * does it through SellItem. If a board exists, touches are locked and the board is paused from the
 * end of the intro to the end of the outro.
 */
#include "game/economy/boosters/booster_purchase_popup.h"

#include <algorithm>

#include "engine/scene/scene_object.h"
#include "engine/ui/text.h"
#include "game/analytics/metrics_manager.h"
#include "game/board/characters/characters_manager.h"
#include "game/board/table/game_board_manager.h"
#include "game/board/table/touch_manager.h"
#include "game/core/values/enum_utils.h"
#include "game/core/values/utility.h"
#include "game/core/windows/board_pause.h"
#include "game/core/windows/window_manager.h"
#include "game/economy/boosters/booster_pack.h"
#include "game/economy/rewards/reward.h"
#include "game/hud/tutorials/tutorial_manager.h"
#include "game/player/game_data_manager.h"

namespace voyage {

void BoosterPurchasePopup::Describe(Members& members) {
    Window::Describe(members);
    members.Field("m_TitleText", m_TitleText);
    members.Field("m_DescriptionText", m_DescriptionText);
    members.Field("m_Pack", m_Pack);
    members.Field("m_CurrencyText", m_CurrencyText);
}

bool BoosterPurchasePopup::LoadPopup(const Callback<BoosterPurchasePopup*>& i_LoadedCallback) {
    if (WindowManager::IsDestroyed())
        return false;
    // The lambda holds its own copy of the callback, so it does not depend on the caller's
    // reference staying alive. The true below says that the window was asked for, not that it is
    // ready.
    WindowManager::Instance()->AddWindow<BoosterPurchasePopup>(WindowID::BoosterPurchasePopup,
                                                               [=](auto& popup) { i_LoadedCallback(&popup); });
    return true;
}

void BoosterPurchasePopup::SetBooster(BoosterData::BoosterType i_BoosterToPurchase,
                                      const Callback<>& i_PurchaseCallback) {
    m_PopupType = PopupType::Booster;
    m_PurchaseBoosterCallback = i_PurchaseCallback;
    m_TitleText->SetText(BoosterData::GetTitle(i_BoosterToPurchase));
    m_DescriptionText->SetText(BoosterData::GetDescription(i_BoosterToPurchase));
    m_Pack->Object().SetActive(true);
    // Passing no sale price makes the pack charge the usual price and do the selling itself.
    m_Pack->SetPack(i_BoosterToPurchase, {this, &BoosterPurchasePopup::OnPurchaseMade}, std::nullopt);
}

void BoosterPurchasePopup::SetupIAMItemsSale(const Json& i_Data) {
    m_PopupType = PopupType::IamItemSale;
    m_TitleText->SetText(i_Data["Title"].AsText());
    m_DescriptionText->SetText(i_Data["Description"].AsText());
    m_TrackingUID = i_Data["Message UID"].AsText();
    const auto type = Reward::ConvertBoosterType(Reward::GetRewardType(i_Data["Item"].AsText()));
    m_Pack->Object().SetActive(type != BoosterData::BoosterType::None);
    // A negative cost becomes 0, so -5 sells for nothing. The pack gets a price in either case,
    // and so leaves the selling to OnPurchaseMade.
    m_Pack->SetPack(type, {this, &BoosterPurchasePopup::OnPurchaseMade}, std::max(i_Data["Coin Base Cost"].AsInt(), 0));
}

void BoosterPurchasePopup::Started() {
    if (!TutorialManager::Instance()->m_IsInTuto)
        CharactersManager::Instance()->ChangeCameraDepth(CharactersManager::CAMERA_BACK_DEPTH);
    const Callback<int> showCoins{this,
                                  [this](int coins) { m_CurrencyText->SetText(Utility::GetAmountAsString(coins)); }};
    // The callback added below reports changes only, so the present amount has to be shown by hand
    // first.
    showCoins(Player().Coins());
    GameDataManager::Instance()->m_CoinsChangeCallback.Add(showCoins);
}

void BoosterPurchasePopup::OnPurchaseMade(BoosterPack* i_Pack) {
    // When the coins do not suffice, SellItem answers false and the popup stays open, so the
    // player can try again.
    if (m_PopupType == PopupType::IamItemSale && !SellItem(*i_Pack))
        return;
    Close();
    m_PurchaseBoosterCallback();
}

bool BoosterPurchasePopup::SellItem(BoosterPack& pack) const {
    if (!pack.Sell("IAMItemsSale", "IAMItemsSale", "IAM ITEM SALE"))
        return false;
    const auto metrics = MetricsManager::Instance();
    // GetBasePrice still gives the sale price here, because selling does not clear it.
    metrics->TrackIAMItemPurchase("Booster", 1, pack.GetBasePrice(), m_TrackingUID, 0);
    metrics->LogGameAnalyticsCoinEvent(false, pack.GetBasePrice(), "Boosters",
                                       EnumUtils::GetName(Reward::GetRewardType(pack.GetDataType())));
    return true;
}

void BoosterPurchasePopup::StateIntro_Exit() {
    // A popup that is already closing, or one with no board behind it, takes neither the lock nor
    // the pause.
    if (IsClosing() || !GameBoardManager::Exists())
        return;
    TouchManager::Instance()->Lock(TouchManager::LockLocation::IAMItemsSalePopup);
    BoardPause::Begin();
}

void BoosterPurchasePopup::StateOutro_Exit() {
    Window::StateOutro_Exit();
    if (!GameBoardManager::Exists())
        return;
    // Ends what StateIntro_Exit began; a lock or pause added there needs its counterpart here.
    TouchManager::Instance()->Unlock(TouchManager::LockLocation::IAMItemsSalePopup);
    TouchManager::Instance()->Unlock(TouchManager::LockLocation::PowerUpPopup);
    BoardPause::End();
}

}  // namespace voyage
