#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "game/economy/boosters/booster_data.h"
#include "game/economy/boosters/power_up_data.h"
#include "game/economy/game_location.h"

namespace voyage {

enum class TravelBonusBooster;
class Sprite;
struct RewardData;

/// Something the player gains. Lists of them travel as text: "coin,100;joker,2;deck,7".
class Reward {
public:
    enum class REWARD_TYPE {
        none,
        deck,
        frame,
        tickets,
        joker,
        thunderbolt,
        flyby,
        bankslot,
        foretelling,
        extratime,
        scoremultiplier,
        life,
        unlimitedlife,
        extracard,
        freegame,
        coin,
        freespin,
        travelBonusFull,
        travelBonusDouble,
        travelBonusTimeReduce
    };

    Reward() = default;
    Reward(REWARD_TYPE i_Type, int i_Index, int i_Amount)
        : m_RewardType(i_Type), m_Index(i_Index), m_Ammount(i_Amount) {}
    /// As texts and records write it: the number is the amount, or says which deck or frame.
    Reward(REWARD_TYPE i_Type, int i_Number);
    explicit Reward(const RewardData& i_Data);

    void Reset() { *this = {}; }
    /// Decks and frames: `m_Index` says which one.
    bool IsIndexReward() const;
    /// With that many times the amount, rounded down.
    Reward Multiplied(float factor) const;
    std::string GetRewardText() const;
    std::string GetContent() const;
    std::string StringifyReward() const;

    struct RewardWords {
        REWARD_TYPE m_Type;
        std::vector<std::string_view> m_Words;
    };
    /// The words that remote values use, in small letters.
    static const std::vector<RewardWords>& Words();
    /// Reads the words that remote values use, in any case. What is no such word counts as coins.
    static REWARD_TYPE GetRewardType(std::string_view i_Value);
    /// With validation, rewards that the player can't use yet are left out.
    static std::vector<Reward> ParseReward(std::string_view i_Rewards, bool i_ValidateReward);
    /// What `ParseReward` reads: "coin,100;joker,2;"
    static std::string SerializeRewards(const std::vector<Reward>& i_Rewards);
    static bool IsRewardValid(REWARD_TYPE i_Reward);

    /// Adds the reward to what the player has; shows nothing.
    static void GiveReward(const Reward& i_Reward, GameLocation::ID i_Source, const std::string& i_MsgID,
                           const std::string& i_UID, bool i_Refresh, bool i_TrackMetrics);

    static std::string GetRewardString(REWARD_TYPE i_Type, bool i_Plural);
    static std::string GetRewardsText(const std::vector<Reward>& i_Rewards);
    /// `i_Param` names the deck or frame. Their pictures have one size, and a deck is not square.
    static Sprite GetRewardIco(REWARD_TYPE i_Type, int i_Param, bool i_IsBig);

    static PowerUpData::PowerUpType ConvertPowerupType(REWARD_TYPE i_Type);
    static BoosterData::BoosterType ConvertBoosterType(REWARD_TYPE i_Type);
    static TravelBonusBooster ConvertTravelBonusBooster(REWARD_TYPE i_Type);

    REWARD_TYPE m_RewardType = REWARD_TYPE::none;
    int m_Index = 0;
    int m_Ammount = 0;
    std::string m_UID;  ///< tracking id of the remote reward behind it
};
const std::vector<EnumerationWord>& WordsOf(const Reward::REWARD_TYPE*);

}  // namespace voyage
