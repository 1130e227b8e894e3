/*
 * Turns rewards into what a player reads and sees: a phrase with an amount, a plain name, one
 * sentence for a whole list, and a picture. They share one constant table, which is indexed by the
 * numeric value of the reward's kind and holds text ids rather than texts, so the words are looked
 * up at each call. The sentence first merges rewards of the same kind, then names each kind once.
 * A deck or frame that the unlockable manager knows brings its own picture; the rest take theirs
 * from the table.
 */
#include <algorithm>
#include <array>

#include "engine/draw/sprite.h"
#include "game/core/values/string_extension.h"
#include "game/core/values/utility.h"
#include "game/economy/rewards/reward.h"
#include "game/journal/unlockable_manager.h"
#include "game/player/clamped_sum.h"
#include "game/storage/loc_id.h"
#include "game/storage/localization_manager.h"

namespace voyage {
namespace {

/// How players see a kind of reward. `NONE` gives no text.
struct RewardLook {
    // The middle of a sprite's name; `GetRewardIco` adds what comes before and after it.
    const char* m_Picture;
    LocID m_Name, m_Names;      ///< "Joker", "Jokers"
    LocID m_Amount, m_Amounts;  ///< "1 joker", "2 jokers"
};

const RewardLook& LookOf(Reward::REWARD_TYPE type) {
    using enum LocID;
    // A row's position is the numeric value of its `REWARD_TYPE`, so the rows must stay in the
    // order of that enum, and a new kind needs its row at the matching place as well as a larger
    // array size.
    static constexpr std::array<RewardLook, 20> LOOKS{{
        {"coins", NONE, NONE, NONE, NONE},
        {"deck", id_Reward_Deck, id_Reward_Decks, NONE, NONE},
        {"frame", id_Reward_Frame, id_Reward_Frames, NONE, NONE},
        {"coins", NONE, NONE, NONE, NONE},
        {"joker", id_Reward_Joker, id_Reward_Jokers, id_DailyReward_Joker_sing, id_DailyReward_Joker_plur},
        {"lightning", id_Reward_Thunderbolt, id_Reward_Thunderbolts, id_DailyReward_Thunder_sing,
         id_DailyReward_Thunder_plur},
        {"plane", id_Reward_Flyby, id_Reward_Flybys, id_DailyReward_FlyBy_sing, id_DailyReward_FlyBy_plur},
        {"pocket", id_Reward_BankSlot, id_Reward_BankSlots, id_DailyReward_BankSlot_sing, id_DailyReward_BankSlot_plur},
        {"opera_glasses", id_Reward_Foretelling, id_Reward_Foretellings, id_DailyReward_Foretelling_sing,
         id_DailyReward_Foretelling_plur},
        {"more_time", id_Reward_ExtraTime, id_Reward_ExtraTimes, id_DailyReward_Time_sing, id_DailyReward_Time_plur},
        {"twin_stars", id_Reward_ScoreMultiplier, id_Reward_ScoreMultipliers, id_DailyReward_Score_sing,
         id_DailyReward_Score_plur},
        {"coins", NONE, NONE, NONE, NONE},
        {"coins", NONE, NONE, NONE, NONE},
        {"more_cards", id_Reward_ExtraCard, id_Reward_ExtraCards, id_DailyReward_Card_sing, id_DailyReward_Card_plur},
        {"free_play", id_Reward_FreeGame, id_Reward_FreeGames, id_DailyReward_FreeGames_sing,
         id_DailyReward_FreeGames_plur},
        {"coins", id_Reward_Coin, id_Reward_Coins, id_DailyReward_Coins_sing, id_DailyReward_Coins_plur},
        {"free_spin", id_Reward_FreeSpin, id_Reward_FreeSpins, NONE, NONE},
        {"bonus_full", id_Reward_TravelBonusFull, id_Reward_TravelBonusFull, id_DailyReward_TravelBonus_Full_sing,
         id_DailyReward_TravelBonus_Full_plur},
        {"bonus_double", id_Reward_TravelBonusDouble, id_Reward_TravelBonusDouble,
         id_DailyReward_TravelBonus_Double_sing, id_DailyReward_TravelBonus_Double_plur},
        {"bonus_faster", id_Reward_TravelBonusTimeReduce, id_Reward_TravelBonusTimeReduce,
         id_DailyReward_TravelBonus_TimeReduce_sing, id_DailyReward_TravelBonus_TimeReduce_plur},
    }};
    // `at` throws for a value beyond the last row instead of reading past the table.
    return LOOKS.at(static_cast<std::size_t>(type));
}

std::string Localized(LocID id) {
    return id == LocID::NONE ? std::string() : TextOf(id);
}

/// How many there are of each kind: two card backs are two rewards.
std::vector<std::pair<Reward::REWARD_TYPE, int>> CountKinds(const std::vector<Reward>& rewards) {
    // A vector instead of a map keeps the kinds in the order in which they first appear, and the
    // sentence lists them in that order.
    std::vector<std::pair<Reward::REWARD_TYPE, int>> kinds;
    for (const Reward& reward : rewards) {
        // The amount of an index reward isn't read: each entry counts as one.
        const int amount = reward.IsIndexReward() ? 1 : reward.m_Ammount;
        // A kind that is already listed grows in place: 2 jokers, a deck and 3 jokers give jokers
        // 5, deck 1.
        const auto kind = std::ranges::find(kinds, reward.m_RewardType, [](const auto& one) { return one.first; });
        if (kind == kinds.end())
            kinds.emplace_back(reward.m_RewardType, amount);
        else
            kind->second = ClampedSum(kind->second, amount);
    }
    return kinds;
}

}  // namespace

// Amounts below 2 take the singular, 0 included. The text holds "[x]" where the number belongs; a
// kind without an amount text, such as a deck, gives an empty string.
std::string Reward::GetRewardText() const {
    const RewardLook& look = LookOf(m_RewardType);
    return StringExtension::Replace(Localized(m_Ammount < 2 ? look.m_Amount : look.m_Amounts), "[x]",
                                    Utility::GetAmountAsString(m_Ammount));
}

std::string Reward::GetRewardString(REWARD_TYPE i_Type, bool i_Plural) {
    const RewardLook& look = LookOf(i_Type);
    return Localized(i_Plural ? look.m_Names : look.m_Name);
}

std::string Reward::GetRewardsText(const std::vector<Reward>& i_Rewards) {
    const auto kinds = CountKinds(i_Rewards);
    std::string text;
    for (std::size_t i = 0; i < kinds.size(); ++i) {
        const auto& [type, amount] = kinds[i];
        // Nothing goes before the first kind, the word for "and" before the last, and a comma
        // before those between. With three kinds, i = 1 gives 2 < 3 and so a comma, while i = 2
        // gives 3 < 3, which is false, and so "and".
        if (i > 0)
            text += i + 1 < kinds.size() ? ", " : " " + Localized(LocID::id_General_And) + " ";
        // The summed amount decides on the plural, so two entries of one joker each read as "2
        // Jokers".
        text += Utility::GetAmountAsString(amount) + " " + GetRewardString(type, amount > 1);
    }
    return text;
}

// `i_Param` counts only for decks and frames, as the index of the unlockable, and `i_IsBig` makes
// no difference to their own pictures. An index that the manager doesn't know falls through to the
// general picture of the kind.
Sprite Reward::GetRewardIco(REWARD_TYPE i_Type, int i_Param, bool i_IsBig) {
    if (i_Type == REWARD_TYPE::deck && UnlockableManager::Instance()->ContainsDeck(i_Param))
        return UnlockableManager::Instance()->LoadDeck(i_Param);
    if (i_Type == REWARD_TYPE::frame && UnlockableManager::Instance()->ContainsFrame(i_Param))
        return UnlockableManager::Instance()->LoadFrame(i_Param);
    // A joker gives "economy/reward_joker" when big and "economy/reward_joker_small" otherwise.
    return Sprite::Named(std::string("economy/reward_") + LookOf(i_Type).m_Picture + (i_IsBig ? "" : "_small"));
}

}  // namespace voyage
