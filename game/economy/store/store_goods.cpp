/*
 * Turns remote variables, or the JSON of a message, into the records that the store sells from.
 * Each reader fills a fresh record on every call and stores nothing, so callers who need stable
 * contents must keep their copy. Bundles arrive as text and are parsed into rewards here, while
 * the multiplier is kept apart and applied only by ContentOf.
 */
#include "game/economy/store/store_goods.h"

#include "engine/data/json.h"
#include "game/core/values/enum_utils.h"
#include "game/economy/store/purchase_manager.h"
#include "game/liveops/leanplum_manager.h"
#include "game/liveops/messages/message_period.h"

namespace voyage {
namespace {

/// The remote variables whose keys begin alike.
struct Variables {
    template <class T>
    void Read(const char* name, T& value) const {
        // T is deduced from the field passed in, so changing the type of a field also changes the
        // type in which its variable is requested.
        value = Remote<T>(m_Prefix + name);
    }
    std::string m_Prefix;
};

std::string NameOf(const std::string& productID) {
    // The result is used without a check, so this relies on the lookup, called with true, giving a
    // product for every ID, even an empty one.
    return PurchaseManager::Instance()->GetProductInformationByID(productID, true)->m_Name;
}

std::vector<Reward> WithMoreCoins(std::vector<Reward> rewards, float multiplier) {
    // The list was passed by value, so the caller's rewards stay as they are. A multiplier of 1.5
    // applies to coin rewards alone; 1, 0.5 or an unset 0 change nothing, and so a missing
    // multiplier cannot wipe out the coins.
    for (Reward& reward : rewards)
        if (reward.m_RewardType == Reward::REWARD_TYPE::coin && multiplier > 1)
            reward = reward.Multiplied(multiplier);
    return rewards;
}

}  // namespace

LP_PackData StoreGoods::ReadCoinPack(LP_PackID pack) {
    // The enum's own name is part of the key, so renaming an id also changes which variables are
    // read for it.
    const Variables variables{"Store.Package Config." + EnumUtils::GetName(pack) + "."};
    LP_PackData data;
    std::string dailyRewards;
    variables.Read("Product ID Android", data.m_Id);
    variables.Read("Coins Base Amount", data.m_Coins);
    variables.Read("Coins Bonus Multiple", data.m_BonusCoinsMultipler);
    variables.Read("Annuity Package", data.m_Annuity);
    variables.Read("Annuity Payout Period Days", data.m_AnnuityDays);
    variables.Read("Annuity Daily Rewards", dailyRewards);
    variables.Read("Callout Text", data.m_CalloutText);
    variables.Read("Tracking UID", data.m_TrackingUID);
    // This and the next line work on values read above, so they must stay below the reads.
    data.m_AnnuityRewards = Reward::ParseReward(dailyRewards, false);
    data.m_Product = NameOf(data.m_Id);
    return data;
}

LP_PackData StoreGoods::ReadStarterPack() {
    const Variables variables{"Store.Offer Pack."};
    LP_PackData data;
    variables.Read("Pack Price.Product ID Android", data.m_Id);
    variables.Read("Pack Price.Show Percent Off", data.m_OfferPack_ShowPercentOff);
    variables.Read("Pack Price.Percent Off", data.m_OfferPack_PercentOff);
    variables.Read("Pack Price.Coins Multiplier", data.m_CoinsMultiplier);
    variables.Read("Pack Content.Pack Bundle", data.m_OfferPack_Bundle);
    variables.Read("TrackingUID", data.m_TrackingUID);
    variables.Read("Title", data.m_Title);
    variables.Read("Sub Title", data.m_SubTitle);
    variables.Read("Background Image", data.m_BackgroundImageUrl);
    variables.Read("Show Title", data.m_ShowTitle);
    variables.Read("Show Sub Title", data.m_ShowSubTitle);
    variables.Read("Show Timer", data.m_ShowTimerHolder);
    variables.Read("Trigger", data.m_OfferPack_Trigger);
    // Unlike the other fields, the period is not read under this prefix but asked of
    // LeanplumManager.
    data.m_Period = LeanplumManager::Instance()->GetOfferPackPeriod();
    data.m_OfferPack_Rewards = Reward::ParseReward(data.m_OfferPack_Bundle, false);
    data.m_Product = NameOf(data.m_Id);
    return data;
}

// Builds the same kind of record as the starter pack, but from the keys of one message. The remote
// variables play no part, so the record cannot be read again later without that message;
// ShopManager therefore keeps it in its table.
LP_PackData StoreGoods::ReadCustomPack(const Json& message) {
    LP_PackData data;
    data.m_Id = message["Offer Pack Price.Product Android ID"].AsText();
    data.m_Product = NameOf(data.m_Id);
    data.m_OfferPack_ShowPercentOff = message["Offer Pack Price.Show Percent Off Flag"].AsBool();
    data.m_OfferPack_PercentOff = message["Offer Pack Price.Percent Off"].AsInt();
    data.m_CoinsMultiplier = message["Offer Pack Price.Coins Multiplier"].AsFloat();
    data.m_OfferPack_Bundle = message["Offer Pack Content.Pack Bundle"].AsText();
    data.m_OfferPack_Rewards = Reward::ParseReward(data.m_OfferPack_Bundle, false);
    data.m_TrackingUID = message["Offer Pack Settings.Tracking UID"].AsText();
    data.m_ShowTitle = message["Offer Pack Settings.Show Title"].AsBool();
    data.m_ShowSubTitle = message["Offer Pack Settings.Show Sub Title"].AsBool();
    for (const auto& [name, text] : {std::pair("Offer Pack Settings.Title", &data.m_Title),
                                     {"Offer Pack Settings.Sub Title", &data.m_SubTitle},
                                     {"Offer Pack Settings.Background", &data.m_BackgroundImageUrl}}) {
        if (!message.Has(name))
            break;
        *text = message[name].AsText();
    }
    const std::string timer = "Offer Pack Timer Settings.";
    data.m_ShowTimerHolder = message[timer + "Show Timer"].AsBool();
    // The prefix is passed along so that the period is read from the same group of keys as the
    // timer flag above.
    data.m_Period = ReadMessagePeriod(message, timer, false);
    return data;
}

StoreDealData StoreGoods::ReadDeal(OfferPosition position) {
    // The side becomes part of the key, as in "Store.Special Offers Config.Special Offer
    // Left.Enabled".
    const std::string side = position == OfferPosition::Left ? "Left" : "Right";
    const Variables variables{"Store.Special Offers Config.Special Offer " + side + "."};
    StoreDealData deal;
    // The flag is only recorded. A deal that is switched off is still read in full and returned,
    // so callers have to look at the flag themselves where it matters.
    variables.Read("Enabled", deal.m_IsEnabled);
    variables.Read("Image", deal.m_ImageURL);
    variables.Read("Image Template Override", deal.m_ImageTemplateOverride);
    variables.Read("Pack Bundle", deal.m_PackBundle);
    variables.Read("Tracking UID", deal.m_TrackingUID);
    variables.Read("Pack Price.Coins Multiplier", deal.m_CoinsMultiplier);
    variables.Read("Pack Price.Product ID Android", deal.m_PriceProductIDAndroid);
    variables.Read("Pack Price.Title", deal.m_Title);
    variables.Read("Pack Price.Ribbon", deal.m_RibbonText);
    variables.Read("Pack Price.Ribbon Color", deal.m_RibbonColor);
    deal.m_Rewards = Reward::ParseReward(deal.m_PackBundle, false);
    return deal;
}

std::string StoreGoods::SpinProductID() {
    // ShopManager compares a product with this to tell a turn of the wheel from an ID that nothing
    // is sold under.
    return Remote<std::string>("Engagement.Prize Wheel.Config.Product ID Android");
}

std::vector<Reward> StoreGoods::ContentOf(const LP_PackData& offerPack) {
    return WithMoreCoins(offerPack.m_OfferPack_Rewards, offerPack.m_CoinsMultiplier);
}

std::vector<Reward> StoreGoods::ContentOf(const StoreDealData& deal) {
    // A multiplier of 1 makes WithMoreCoins return the rewards unchanged.
    return WithMoreCoins(deal.m_Rewards, deal.m_ImageTemplateOverride ? 1 : deal.m_CoinsMultiplier);
}

}  // namespace voyage
