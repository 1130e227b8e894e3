/*
 * Shows one item of a sale and sells it for coins. Setup copies the sale into m_Sale and must run
 * first, because the button state and the purchase both work from that copy. A purchase checks the
 * coins, gives the reward, takes the price and then asks for a save.
 */
#include "game/liveops/messages/iam_item_sale_element.h"

#include <algorithm>

#include "engine/scene/scene_object.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "game/analytics/metrics_manager.h"
#include "game/core/values/utility.h"
#include "game/core/widgets/event_button.h"
#include "game/economy/rewards/reward_manager.h"
#include "game/economy/store/shop_popup.h"
#include "game/journal/unlockable_manager.h"
#include "game/player/game_data_manager.h"
#include "game/storage/localization_manager.h"

namespace voyage {
namespace {

constexpr const char* SOURCE = "IAMItemsSale";
constexpr int SLASH_A_LETTER = 15, SLASH_OVERHANG = 30, LONGEST_SLASH = 110;

}  // namespace

void IAMItemSaleElement::Describe(Members& members) {
    members.Field("m_Price", m_Price);
    members.Field("m_OriginalPrice", m_OriginalPrice);
    members.Field("m_RewardCallout", m_RewardCallout);
    members.Field("m_RewardAmount", m_RewardAmount);
    members.Field("m_RewardIcon", m_RewardIcon);
    members.Field("m_Slash", m_Slash);
    members.Field("m_BuyButton", m_BuyButton);
    members.Method("OnClickPurchase", &IAMItemSaleElement::OnClickPurchase);
}

void IAMItemSaleElement::Setup(const ItemSale& i_Sale) {
    m_Sale = i_Sale;
    // The sale's own tag wins; without one, the localized word for a sale stands in.
    m_RewardCallout->SetText(m_Sale.m_TagText.empty() ? TextOf(LocID::id_LevelPreview_Sale) : m_Sale.m_TagText);
    m_RewardIcon->SetSprite(Reward::GetRewardIco(m_Sale.m_Reward.m_RewardType, m_Sale.m_Reward.m_Index, true));
    m_RewardAmount->SetText(Utility::GetAmountAsString(m_Sale.GetQuantity()));
    m_OriginalPrice->SetText(Utility::GetAmountAsString(m_Sale.GetOriginalPrice()));
    m_Price->SetText("<sprite=9> " + Utility::GetAmountAsString(m_Sale.GetSalePrice()));

    // This is a copy of the layout, so the new width takes effect only through SetLayout below.
    LayoutRect slash = m_Slash->Layout();
    const int letters = Utility::GetAmountLength(m_Sale.GetOriginalPrice());
    // The line through the old price grows with its length: 3 letters give 75, 5 give 105, and 6
    // would give 120 but stop at 110.
    slash.m_Size.x = static_cast<float>(std::min(letters * SLASH_A_LETTER + SLASH_OVERHANG, LONGEST_SLASH));
    m_Slash->SetLayout(slash);
    RefreshBuyButton();
}

void IAMItemSaleElement::RefreshBuyButton() {
    m_BuyButton->SetDisabled(UnlockableManager::IsOwned(m_Sale.m_Reward));
}

void IAMItemSaleElement::OnClickPurchase() {
    const auto data = GameDataManager::Instance();
    const int price = m_Sale.GetSalePrice();
    // Coins equal to the price are enough. With fewer, the shop opens and nothing is tracked,
    // given or charged.
    if (data->PlayerData().Coins() < price)
        return ShopPopup::LoadPopup(SOURCE);
    MetricsManager::Instance()->TrackIAMItemPurchase("IAMItemSaleElement", m_Sale.GetQuantity(), m_Sale.m_BasePrice,
                                                     m_Sale.m_MessageUID, m_Sale.m_Discount);
    Reward::GiveReward(m_Sale.m_Reward, GameLocation::ID::None, {}, {}, false, true);
    // Comes after the reward is given, so that IsOwned can already see it and the button is
    // disabled against a second purchase.
    RefreshBuyButton();
    data->PlayerData().RefreshCoinsValue(-price, SOURCE, {}, m_Sale.GetQuantity());
    data->PlayerData().AddCoinsChangeInfo("IAM SALE", -price);
    // Asked for after both the reward and the coins have changed, so that a save does not hold one
    // without the other.
    data->PromiseSaveGame();
    RewardManager::Instance()->GiveRewards({m_Sale.m_Reward}, {}, false, LocID::id_Passport_Reward_Claim);
}

}  // namespace voyage
