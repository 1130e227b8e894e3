#include "game/economy/economy_components.h"

#include "engine/scene/component_types.h"
#include "game/economy/boosters/booster_pack.h"
#include "game/economy/boosters/booster_purchase_popup.h"
#include "game/economy/daily/daily_reward_card_popup.h"
#include "game/economy/daily/daily_reward_collect_popup.h"
#include "game/economy/daily/daily_reward_manager.h"
#include "game/economy/daily/prize_game_manager.h"
#include "game/economy/daily/wheel/button_wheel.h"
#include "game/economy/daily/wheel/daily_reward_arrow.h"
#include "game/economy/daily/wheel/daily_reward_spin_view.h"
#include "game/economy/daily/wheel/daily_reward_summary_view.h"
#include "game/economy/daily/wheel/daily_reward_wheel_popup.h"
#include "game/economy/daily/wheel/daily_reward_wheel_reward.h"
#include "game/economy/films/ad_relay_manager.h"
#include "game/economy/films/daily_video_message.h"
#include "game/economy/films/film_sheet.h"
#include "game/economy/films/video_reward_popups.h"
#include "game/economy/gifts/gift_manager.h"
#include "game/economy/gifts/gift_message.h"
#include "game/economy/gifts/gift_ui.h"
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
    types.Add<AdRelayManager>();
    types.Add<AnnuityManager>();
    types.Add<AnnuityMessage>();
    types.Add<BoosterPack>();
    types.Add<BoosterPurchasePopup>();
    types.Add<ButtonOfferPack>();
    types.Add<ButtonWheel>();
    types.Add<ConvertTicketCoinPopup>();
    types.Add<DailyRewardArrow>();
    types.Add<DailyRewardCardPopup>();
    types.Add<DailyRewardCollectPopup>();
    types.Add<DailyRewardManager>();
    types.Add<DailyRewardSpinView>();
    types.Add<DailyRewardSummaryView>();
    types.Add<DailyRewardWheelPopup>();
    types.Add<DailyRewardWheelReward>();
    types.Add<DailyVideoMessage>();
    types.Add<DailyVideoRewardPopup>();
    types.Add<FilmSheet>();
    types.Add<GiftManager>();
    types.Add<GiftMessage>();
    types.Add<GiftUI>();
    types.Add<NewDeckEarnedPopup>();
    types.Add<NewFrameEarnedPopup>();
    types.Add<OfferPackPopup>();
    types.Add<PrizeGameManager>();
    types.Add<PurchaseManager>();
    types.Add<RewardCard>();
    types.Add<RewardManager>();
    types.Add<RewardReceivedPopup>();
    types.Add<RewardRow>();
    types.Add<RewardView>();
    types.Add<ShopDeal>();
    types.Add<ShopManager>();
    types.Add<ShopPopup>();
    types.Add<ShopStandard>();
    types.Add<StoreSheet>();
    types.Add<VideoRewardPopup>();
}

}  // namespace voyage
