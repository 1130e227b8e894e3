/*
 * Registers 19 component classes of the economy with the ComponentTypes object that the caller
 * hands in: rewards, boosters, annuities, offers and the shop. There is one function, and it makes
 * one Add call for each class and keeps no state of its own. The class is given as the template
 * argument, so its header must be included above. The calls stand in alphabetical order of the
 * class names, which makes a missing one easy to spot.
 */
#include "game/economy/economy_components.h"

#include "engine/scene/component_types.h"
#include "game/economy/boosters/booster_pack.h"
#include "game/economy/boosters/booster_purchase_popup.h"
#include "game/economy/rewards/new_item_popups.h"
#include "game/economy/rewards/reward_manager.h"
#include "game/economy/rewards/reward_received_popup.h"
#include "game/economy/rewards/reward_row.h"
#include "game/economy/rewards/reward_view.h"
#include "game/economy/store/annuity_manager.h"
#include "game/economy/store/annuity_message.h"
#include "game/economy/store/button_offer_pack.h"
#include "game/economy/store/convert_ticket_coin_popup.h"
#include "game/economy/store/offer_pack_popup.h"
#include "game/economy/store/shop_elements.h"
#include "game/economy/store/shop_manager.h"
#include "game/economy/store/shop_popup.h"
#include "game/economy/store/store_sheet.h"

namespace voyage {

void RegisterEconomyComponents(ComponentTypes& types) {
    types.Add<AnnuityManager>();
    types.Add<AnnuityMessage>();
    types.Add<BoosterPack>();
    types.Add<BoosterPurchasePopup>();
    types.Add<ButtonOfferPack>();
    types.Add<ConvertTicketCoinPopup>();
    types.Add<NewDeckEarnedPopup>();
    types.Add<NewFrameEarnedPopup>();
    types.Add<OfferPackPopup>();
    types.Add<PurchaseManager>();
    types.Add<RewardManager>();
    types.Add<RewardReceivedPopup>();
    types.Add<RewardRow>();
    types.Add<RewardView>();
    types.Add<ShopDeal>();
    types.Add<ShopManager>();
    types.Add<ShopPopup>();
    types.Add<ShopStandard>();
    types.Add<StoreSheet>();
}

}  // namespace voyage
