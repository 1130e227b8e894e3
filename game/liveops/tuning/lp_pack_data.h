#pragma once

#include <string>
#include <vector>

#include "game/core/values/period.h"
#include "game/economy/rewards/reward.h"

namespace voyage {

/// The packs of the store, whose variables bear these names: ten of coins, the offer pack, and the one of a message.
enum class LP_PackID {
    PKG_TICKETS_0099,
    PKG_TICKETS_0199,
    PKG_TICKETS_0299,
    PKG_TICKETS_0499,
    PKG_TICKETS_0999,
    PKG_TICKETS_1499,
    PKG_TICKETS_1999,
    PKG_TICKETS_2499,
    PKG_TICKETS_4999,
    PKG_TICKETS_9999,
    PKG_STARTER,
    PKG_STARTER_CUSTOM,
    Count,
    None
};
const std::vector<EnumerationWord>& WordsOf(const LP_PackID*);

/// What remote variables say of a pack. The store fills it.
struct LP_PackData {
    /// Whether it pays out rewards over several days.
    bool HasAnnuity() const { return m_Annuity && m_AnnuityDays > 0 && !m_AnnuityRewards.empty(); }
    /// With the bonus, rounded up.
    int GetCoinsAmount() const;
    /// Nobody may pay for it.
    bool IsEmpty() const { return GetCoinsAmount() == 0 && !HasAnnuity() && m_OfferPack_Rewards.empty(); }

    std::string m_Id;       ///< product id in the store
    std::string m_Product;  ///< name that the store gives it
    int m_Coins = 0;
    float m_BonusCoinsMultipler = 0;
    bool m_Annuity = false;
    int m_AnnuityDays = 0;
    std::vector<Reward> m_AnnuityRewards;  ///< of each day
    std::string m_CalloutText;
    std::string m_TrackingUID;

    // offer packs
    std::string m_BackgroundImageUrl;
    std::string m_Title;
    bool m_ShowTitle = false;
    std::string m_SubTitle;
    bool m_ShowSubTitle = false;
    bool m_ShowTimerHolder = false;
    bool m_OfferPack_ShowPercentOff = false;
    int m_OfferPack_PercentOff = 0;
    float m_CoinsMultiplier = 0;  ///< by how much the crossed-out amount is smaller
    std::string m_OfferPack_Bundle;
    std::vector<Reward> m_OfferPack_Rewards;  ///< the same, read
    std::string m_OfferPack_Trigger;
    Period m_Period;  ///< when it can be bought
};

}  // namespace voyage
