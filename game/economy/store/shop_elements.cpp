/*
 * Fills the store window's entries and starts a purchase when one is clicked. The shared base
 * shows the ribbon and the price; `ShopStandard` adds the amounts of a coin pack, and `ShopDeal` a
 * bundle of rewards or its picture. `Setup` has to come before a click, since it stores the pack
 * id or the deal that the click buys. A deal's picture arrives later through a callback, and until
 * then its rewards are shown.
 */
#include "game/economy/store/shop_elements.h"

#include <algorithm>

#include "engine/scene/scene_object.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "game/core/values/string_extension.h"
#include "game/core/values/utility.h"
#include "game/economy/rewards/reward_row.h"
#include "game/economy/store/shop_manager.h"
#include "game/liveops/leanplum_manager.h"
#include "game/storage/loc_id.h"
#include "game/storage/localization_manager.h"

namespace voyage {
namespace {

constexpr const char* ENTRY = "shop";
constexpr float ONE_LINE = 15;
// The position is the link to `m_PossibleBanners` and `m_PossibleLabelColors`, so all three have
// to keep the same order.
constexpr std::array<std::string_view, 4> BANNER_COLORS{"blue", "green", "yellow", "red"};

// Upper and lower case are the same: "Green" gives 1. An unknown word such as "pink" gives 4, one
// past the last color.
std::size_t FindBannerColor(const std::string& word) {
    return std::ranges::find(BANNER_COLORS, StringExtension::ToLower(word)) - BANNER_COLORS.begin();
}

/// "+ 3,000 a day for 7 days"
std::string AnnuityText(const LP_PackData& pack) {
    const std::vector<Reward>& daily = pack.m_AnnuityRewards;
    // A single coin reward is shown as a bare amount, anything else in words. The size is tested
    // first, so an empty list is never indexed.
    const bool isCoins = daily.size() == 1 && daily[0].m_RewardType == Reward::REWARD_TYPE::coin;
    return TextOf(LocID::id_Shop_AnnuityTag,
                  {isCoins ? Utility::GetAmountAsString(daily[0].m_Ammount) : Reward::GetRewardsText(daily),
                   std::to_string(pack.m_AnnuityDays)});
}

}  // namespace

void ShopElement::Describe(Members& members) {
    members.Field("m_Banner", m_Banner);
    members.Field("m_BannerLabel", m_BannerLabel);
    members.Field("m_PurchaseButtonLabel", m_PurchaseButtonLabel);
    members.Method("OnClickPurchase", &ShopElement::OnClickPurchase);
}

void ShopElement::ShowTags(const std::string& ribbon, const std::string& productID) {
    // An empty ribbon hides the whole banner, not just its words.
    m_Banner->Object().SetActive(!ribbon.empty());
    m_BannerLabel->SetText(ribbon);
    m_PurchaseButtonLabel->SetText(ShopManager::GetPriceText(productID));
}

void ShopStandard::Describe(Members& members) {
    // The base registers the fields that `ShowTags` uses; without this call they would be missing
    // from this class's description.
    ShopElement::Describe(members);
    members.Field("m_Icon", m_Icon);
    members.Field("m_CurrencyAmount", m_CurrencyAmount);
    members.Field("m_BaseCurrencyAmount", m_BaseCurrencyAmount);
    members.Field("m_Slash", m_Slash);
    members.Field("m_AnnuityText", m_AnnuityText);
}

void ShopStandard::Setup(LP_PackID i_PackID) {
    const auto shop = ShopManager::Instance();
    const LP_PackData& pack = shop->PackData().at(i_PackID);
    m_PackID = i_PackID;
    ShowTags(pack.m_CalloutText, pack.m_Id);
    m_Icon->SetSprite(shop->GetSpriteForPack(i_PackID));
    m_CurrencyAmount->SetText(Utility::GetAmountAsString(pack.GetCoinsAmount()));

    // `GetCoinsAmount` includes the bonus and `m_Coins` does not, so a difference means there is
    // an old amount to show beside the new one.
    const bool hasBonus = pack.GetCoinsAmount() != pack.m_Coins;
    m_BaseCurrencyAmount->Object().SetActive(hasBonus);
    m_BaseCurrencyAmount->SetText(Utility::GetAmountAsString(pack.m_Coins));
    LayoutRect slash = m_Slash->Layout();
    // The line grows with the number it crosses out: a length of 5 gives 15 * 5 + 25 = 100. From a
    // length of 15 on it stays at 250.
    slash.m_Size.x = static_cast<float>(std::min(15 * Utility::GetAmountLength(pack.m_Coins) + 25, 250));
    m_Slash->SetLayout(slash);

    m_AnnuityText->Object().SetActive(pack.HasAnnuity());
    m_AnnuityText->SetText(AnnuityText(pack));
    if (hasBonus) {  // there is room for three lines
        LayoutRect daily = m_AnnuityText->Object().Layout();
        daily.m_Size.y = ONE_LINE;
        m_AnnuityText->Object().SetLayout(daily);
    }
}

void ShopStandard::OnClickPurchase() {
    ShopManager::Instance()->buyItem(m_PackID, ENTRY);
}

void ShopDeal::Describe(Members& members) {
    ShopElement::Describe(members);
    members.Field("m_Title", m_Title);
    members.Field("m_PossibleBanners", m_PossibleBanners);
    members.Field("m_PossibleLabelColors", m_PossibleLabelColors);
    members.Field("m_Image", m_Image);
    members.Field("m_Rewards", m_Rewards);
    members.Field("m_FxPanelIdle", m_FxPanelIdle);
}

void ShopDeal::Setup(const StoreDealData& i_Data) {
    // Kept as a copy, because the picture's callback and the click need the deal after this call
    // has returned.
    m_Data = i_Data;
    // A deal that is switched off or holds nothing is hidden, but the rest of the setup still
    // runs.
    Object().SetActive(m_Data.m_IsEnabled && !m_Data.m_Rewards.empty());
    m_Title->SetText(m_Data.m_Title);
    ShowTags(m_Data.m_RibbonText, m_Data.m_PriceProductIDAndroid);
    ShowRibbonColor();
    m_Rewards->SetRewards(m_Data.m_Rewards);
    // The rewards have been set above in either case, so they fill the gap until the picture
    // comes. The crossed-out price belongs only to deals without one.
    if (m_Data.m_ImageTemplateOverride)
        LeanplumManager::Instance()->DownloadImage(m_Data.m_ImageURL, {this, &ShopDeal::OnImageDownloaded});
    else
        m_Rewards->SetSlashedPrice(m_Data.m_CoinsMultiplier);
}

bool ShopDeal::IsRibbonColor(const std::string& word) {
    return FindBannerColor(word) < BANNER_COLORS.size();
}

void ShopDeal::ShowRibbonColor() {
    const std::size_t color = FindBannerColor(m_Data.m_RibbonColor);
    // Catches an unknown word, which is 4, and a color for which the scene has no banner. The
    // banner then keeps the look it had.
    if (color >= m_PossibleBanners.size())
        return;
    m_Banner->SetSprite(m_PossibleBanners[color]);
    m_BannerLabel->SetColor(m_PossibleLabelColors.at(color));
}

/// Without its picture the deal still has to say what it holds.
void ShopDeal::OnImageDownloaded(Sprite i_Picture) {
    if (!i_Picture)
        return;
    // The rewards make room only now that the picture is there, so the deal is never blank.
    m_Rewards->Object().SetActive(false);
    m_Image->SetSprite(i_Picture);
    m_Image->Object().SetActive(true);
}

void ShopDeal::ShowFxPanelIdle(bool i_Show) {
    m_FxPanelIdle->SetActive(i_Show);
}

void ShopDeal::OnClickPurchase() {
    // Passes the deal stored by `Setup`, so the player buys the contents he has been shown, even
    // if the remote values have changed since.
    ShopManager::Instance()->BuyItem(m_Data.m_PriceProductIDAndroid, m_Data, ENTRY);
}

}  // namespace voyage
