/*
 * Runs the window of an offer from its loading to the report on its closing. `LoadPopup` adds the
 * window and hands it to the caller, who has to call `SetupOfferPack`; this copies the pack's
 * data, and the words, countdown and reports then work from the copy. Each frame looks for a
 * tutorial or the end of the offer's period, and either one closes the window. A purchase goes
 * through the shop, whose success event sets the flag that the closing report passes on.
 */
#include "game/economy/store/offer_pack_popup.h"

#include "engine/scene/scene_object.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "game/analytics/metrics_manager.h"
#include "game/core/run/server_time.h"
#include "game/core/values/utility.h"
#include "game/core/widgets/event_button.h"
#include "game/core/windows/window_manager.h"
#include "game/economy/rewards/reward_row.h"
#include "game/economy/store/shop_manager.h"
#include "game/hud/tutorials/tutorial_manager.h"
#include "game/liveops/leanplum_manager.h"
#include "game/storage/loc_id.h"
#include "game/storage/localization_manager.h"

namespace voyage {

void OfferPackPopup::Describe(Members& members) {
    Window::Describe(members);
    members.Field("m_BacgroundOriginal", m_BacgroundOriginal);
    members.Field("m_BacgroundCustom", m_BacgroundCustom);
    members.Field("m_TitleRibbon", m_TitleRibbon);
    members.Field("m_TitleText", m_TitleText);
    members.Field("m_DescriptionText", m_DescriptionText);
    members.Field("m_Timer", m_Timer);
    members.Field("m_TimerValueText", m_TimerValueText);
    members.Field("m_Banner", m_Banner);
    members.Field("m_BannerText", m_BannerText);
    members.Field("m_BuyButton", m_BuyButton);
    members.Field("m_PriceText", m_PriceText);
    members.Field("m_RewardsParent", m_RewardsParent);
    members.Method("OnClickPurchase", &OfferPackPopup::OnClickPurchase);
}

bool OfferPackPopup::LoadPopup(const Callback<OfferPackPopup*>& i_LoadedCallback, const Callback<>& i_EndedCallback) {
    if (WindowManager::IsDestroyed())
        return false;
    // The capture by value copies both callbacks, so they outlive this call if the window comes
    // later.
    WindowManager::Instance()->AddWindow<OfferPackPopup>(WindowID::OfferPackPopup, [=](auto& popup) {
        // Stored before the loaded callback runs, so that it is called even if that one closes the
        // popup at once.
        popup.m_EndedCallbacks.push_back(i_EndedCallback);
        i_LoadedCallback(&popup);
    });
    return true;
}

void OfferPackPopup::SetupOfferPack(bool i_IsIAMOfferPack) {
    const auto shop = ShopManager::Instance();
    // Has to come before the pack is read below. The caller has already filled in the pack of a
    // message.
    if (!i_IsIAMOfferPack)
        shop->UpdateCodeVars();
    m_PackID = i_IsIAMOfferPack ? LP_PackID::PKG_STARTER_CUSTOM : LP_PackID::PKG_STARTER;
    m_Data = shop->PackData().at(m_PackID);
    m_FormatedSalePrice = ShopManager::GetPriceText(m_Data.m_Id);
    ShowWords();
    // The row needs its rewards before the multiplier can apply to them.
    m_RewardsParent->SetRewards(m_Data.m_OfferPack_Rewards);
    m_RewardsParent->SetSlashedPrice(m_Data.m_CoinsMultiplier);
    LeanplumManager::Instance()->DownloadImage(m_Data.m_BackgroundImageUrl, {this, &OfferPackPopup::ImageDownloaded});

    // An offer without an end has nothing to count down to, so its timer stays hidden whatever the
    // data asks for.
    m_Timer->SetActive(m_Data.m_ShowTimerHolder && m_Data.m_Period.HasEnd());
    m_BuyButton->SetDisabled(false);
    MetricsManager::Instance()->TrackOfferPackView(m_Data, m_FormatedSalePrice, m_PackID);
}

void OfferPackPopup::ShowWords() {
    m_TitleRibbon->SetActive(m_Data.m_ShowTitle);
    m_TitleText->SetText(m_Data.m_Title);
    m_DescriptionText->Object().SetActive(m_Data.m_ShowSubTitle);
    m_DescriptionText->SetText(m_Data.m_SubTitle);
    m_Banner->SetActive(m_Data.m_OfferPack_ShowPercentOff);
    m_BannerText->SetText(std::to_string(m_Data.m_OfferPack_PercentOff) + "% " + TextOf(LocID::id_OfferPackPopup_Off));
    m_PriceText->SetText(m_FormatedSalePrice);
}

// An empty sprite leaves the original background in place, so one of the two is shown in either
// case.
void OfferPackPopup::ImageDownloaded(Sprite obj) {
    m_BacgroundCustom->SetSprite(obj);
    m_BacgroundCustom->Object().SetActive(static_cast<bool>(obj));
    m_BacgroundOriginal->SetActive(!obj);
}

void OfferPackPopup::FrameStep() {
    Window::FrameStep();
    if (TutorialManager::Instance()->m_IsInTuto)
        return Close();
    const TimeSpan left = m_Data.m_Period.Left(ServerTime::UtcNow());
    m_TimerValueText->SetText(Utility::GetTimeAsString(left));
    // While the popup closes, frames still arrive; without the second check each of them would
    // report the expiry again.
    if (left > TimeSpan() || IsClosing())
        return;
    m_BuyButton->SetDisabled(true);
    MetricsManager::Instance()->Send("Offer Timer Expire");
    Close();
}

void OfferPackPopup::OnClickPurchase() {
    if (IsCustom())
        MetricsManager::Instance()->TrackIAMOfferPackClick(m_Data.m_TrackingUID, m_Data.m_Id, m_FormatedSalePrice,
                                                           m_Data.m_OfferPack_Bundle);
    const auto shop = ShopManager::Instance();
    // Removing first leaves a single subscription, however often the button is clicked.
    shop->OnPurchaseSuccess.Remove({this, &OfferPackPopup::OnPurchaseSuccess});
    shop->OnPurchaseSuccess.Add({this, &OfferPackPopup::OnPurchaseSuccess});
    shop->buyItem(m_PackID, IsCustom() ? "IAM Offer Pack" : "OfferPack");
}

// The argument is ignored, so the popup closes with `false` even for a caller who asks for an
// instant end. Calls after the first do nothing.
void OfferPackPopup::Close(bool /*i_Instant*/) {
    if (IsClosing())
        return;
    Window::Close(false);
    // The list is emptied before the first callback runs, so one that reaches back into this popup
    // can't disturb the loop.
    for (const Callback<>& ended : std::exchange(m_EndedCallbacks, {}))
        ended();
}

// The report waits until the outro is over, so a purchase that succeeds during it still counts.
void OfferPackPopup::StateOutro_Exit() {
    MetricsManager::Instance()->TrackOfferPackClose(m_Data, m_FormatedSalePrice, m_PackID, m_Purchase);
    Window::StateOutro_Exit();
}

}  // namespace voyage
