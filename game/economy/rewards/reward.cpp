/*
 * Translates rewards between text, records and typed values, and maps reward types to the
 * power-up, booster and travel bonus types of other systems. `ParseReward` splits a text into
 * entries, finds each type with `GetRewardType`, can filter with `IsRewardValid`, and builds one
 * reward per number; `SerializeRewards` writes such a text. Two word tables serve different
 * readers: `Words` holds loose spellings for texts, `WordsOf` the exact enumerator names for
 * records.
 */
#include "game/economy/rewards/reward.h"

#include <algorithm>
#include <cmath>

#include "engine/data/json.h"
#include "game/core/values/enum_utils.h"
#include "game/core/values/return_extensions.h"
#include "game/core/values/string_extension.h"
#include "game/journal/travel_bonus_manager.h"
#include "game/liveops/tuning/reward_data.h"
#include "game/player/clamped_sum.h"
#include "game/player/game_data_manager.h"

namespace voyage {

/// The travel bonus was once called "ffb".
const std::vector<Reward::RewardWords>& Reward::Words() {
    // Built once, on the first call. The words must be in small letters, because `GetRewardType`
    // lowers its input and then compares whole words. Spellings with spaces match only in direct
    // calls of `GetRewardType`, since `ParseReward` strips spaces first.
    static const std::vector<RewardWords> words{
        {REWARD_TYPE::coin, {"coin", "coins"}},
        {REWARD_TYPE::thunderbolt,
         {"diffuse", "difuse", "defuse", "deffuse", "thunder", "thunderbolt", "thunderbolts", "thunderbolt power-ups",
          "thunderbolts power-ups"}},
        {REWARD_TYPE::flyby, {"flyby", "flybys", "fly-by power-ups", "flyby power-ups", "flybys power-ups"}},
        {REWARD_TYPE::foretelling, {"foretelling", "foretellings", "foretelling boosters", "foretellings boosters"}},
        {REWARD_TYPE::extratime, {"extratime", "time", "extratime boosters", "time boosters"}},
        {REWARD_TYPE::extracard,
         {"extracard", "extracards", "card", "cards", "extracard boosters", "extracards boosters", "card boosters",
          "cards boosters", "extramove", "extra move"}},
        {REWARD_TYPE::scoremultiplier, {"scoremultiplier", "score", "scoremultiplier boosters", "score boosters"}},
        {REWARD_TYPE::joker, {"joker", "jokers", "joker boosters", "jokers boosters"}},
        {REWARD_TYPE::deck, {"deck", "decks", "specialdeck", "specialdecks", "special deck", "special decks"}},
        {REWARD_TYPE::frame, {"frame", "frames", "specialframe", "specialframes", "special frame", "special frames"}},
        {REWARD_TYPE::freegame,
         {"freegame", "freegames", "free game", "free games", "freeplay", "freeplays", "free play", "free plays"}},
        {REWARD_TYPE::freespin, {"freespin", "freespins", "free spin", "free spins"}},
        {REWARD_TYPE::travelBonusFull, {"ffbfull", "travelbonusfull", "travelbonus full", "travel bonus full"}},
        {REWARD_TYPE::travelBonusDouble,
         {"ffbdouble", "travelbonusdouble", "travel bonusdouble", "travelbonus double", "travel bonus double"}},
        {REWARD_TYPE::travelBonusTimeReduce,
         {"ffbtimereduce", "travelbonustimereduce", "travel bonustimereduce", "travelbonus time reduce",
          "travel bonus time reduce"}}};
    return words;
}

// The pointer is not read; its type alone selects this overload. A new enumerator needs a line
// here, or a record that names it is read as `none`.
const std::vector<EnumerationWord>& WordsOf(const Reward::REWARD_TYPE*) {
    using enum Reward::REWARD_TYPE;
    static const std::vector<EnumerationWord> words{{"none", none},
                                                    {"deck", deck},
                                                    {"frame", frame},
                                                    {"tickets", tickets},
                                                    {"joker", joker},
                                                    {"thunderbolt", thunderbolt},
                                                    {"flyby", flyby},
                                                    {"bankslot", bankslot},
                                                    {"foretelling", foretelling},
                                                    {"extratime", extratime},
                                                    {"scoremultiplier", scoremultiplier},
                                                    {"life", life},
                                                    {"unlimitedlife", unlimitedlife},
                                                    {"extracard", extracard},
                                                    {"freegame", freegame},
                                                    {"coin", coin},
                                                    {"freespin", freespin},
                                                    {"travelBonusFull", travelBonusFull},
                                                    {"travelBonusDouble", travelBonusDouble},
                                                    {"travelBonusTimeReduce", travelBonusTimeReduce}};
    return words;
}

// `m_RewardType` is declared first and so is set before `IsIndexReward` reads it. The number
// always lands in the amount as well: (deck, 7) gives index 7 and amount 7, (coin, 100) gives
// index 0 and amount 100.
Reward::Reward(REWARD_TYPE i_Type, int i_Number)
    : m_RewardType(i_Type), m_Index(IsIndexReward() ? i_Number : 0), m_Ammount(i_Number) {}

// Starts as `none` and is replaced when a table word equals the record's type exactly, capitals
// included. An unknown type stays `none`, which `RewardManager` does not show.
Reward::Reward(const RewardData& i_Data) : Reward(REWARD_TYPE::none, i_Data.m_Param) {
    for (const EnumerationWord& word : WordsOf(&m_RewardType))
        if (word.m_Word == i_Data.m_Type)
            *this = Reward(static_cast<REWARD_TYPE>(word.m_Value), i_Data.m_Param);
    // Set after the loop, because the assignment there replaces the whole object, `m_UID`
    // included.
    m_UID = i_Data.m_UID;
}

bool Reward::IsIndexReward() const {
    return m_RewardType == REWARD_TYPE::deck || m_RewardType == REWARD_TYPE::frame;
}

// Type, index and `m_UID` are kept; only the amount changes. An amount of 3 with factor 1.5 gives
// 4.5 and ends as 4.
Reward Reward::Multiplied(float factor) const {
    Reward more = *this;
    more.m_Ammount = ClampedToInt(std::floor(Product(m_Ammount, factor)));
    return more;
}

// An amount of 0 falls back to the index: a deck with index 7 and amount 0 yields "7".
std::string Reward::GetContent() const {
    return std::to_string(m_Ammount != 0 ? m_Ammount : m_Index);
}

// The closing semicolon lets `SerializeRewards` join entries without a separator of its own. For a
// deck or frame built from a single number, the amount equals the index, so the text still says
// which one it is.
std::string Reward::StringifyReward() const {
    return EnumUtils::GetName(m_RewardType) + "," + std::to_string(m_Ammount) + ";";
}

Reward::REWARD_TYPE Reward::GetRewardType(std::string_view i_Value) {
    const std::string word = StringExtension::ToLower(i_Value);
    for (const RewardWords& kind : Words())
        if (std::find(kind.m_Words.begin(), kind.m_Words.end(), word) != kind.m_Words.end())
            return kind.m_Type;
    return REWARD_TYPE::coin;
}

// Traced with "coin, 100; deck,3,7": the spaces go, the semicolon separates two entries, and the
// result is 100 coins, deck 3 and deck 7.
std::vector<Reward> Reward::ParseReward(std::string_view i_Rewards, bool i_ValidateReward) {
    std::vector<Reward> rewards;
    for (const std::string& entry : StringExtension::Split(StringExtension::Replace(i_Rewards, " ", ""), ';')) {
        std::vector<std::string> fields = StringExtension::Split(entry, ',');
        // Drops empty fields, so "coin,,100" reads like "coin,100", and the empty piece after a
        // final semicolon is skipped.
        std::erase(fields, "");
        if (fields.empty())
            continue;
        const REWARD_TYPE type = GetRewardType(fields[0]);
        if (i_ValidateReward && !IsRewardValid(type))
            continue;
        // A word without a number means one of it: "joker" is one joker. A bare "deck" gives
        // nothing, because no number says which deck.
        if (fields.size() == 1 && !Reward(type, 1).IsIndexReward())
            rewards.emplace_back(type, 1);
        // Every further field becomes a reward of its own, which lets one entry name several decks
        // or frames.
        for (std::size_t i = 1; i < fields.size(); ++i)
            rewards.emplace_back(type, ReturnExtensions::ResultToInt(fields[i]));
    }
    return rewards;
}

std::string Reward::SerializeRewards(const std::vector<Reward>& i_Rewards) {
    std::string text;
    for (const Reward& reward : i_Rewards)
        text += reward.StringifyReward();
    return text;
}

// Power-ups depend on what the saved game has unlocked. For the other types the answer is fixed:
// four are refused, and boosters pass without a check of the player's progress.
bool Reward::IsRewardValid(REWARD_TYPE i_Reward) {
    if (const auto powerUp = ConvertPowerupType(i_Reward); powerUp != PowerUpData::PowerUpType::None)
        return SavedGame().m_PowerUpData.IsPowerUpUnlocked(powerUp);
    return i_Reward != REWARD_TYPE::none && i_Reward != REWARD_TYPE::tickets && i_Reward != REWARD_TYPE::life &&
           i_Reward != REWARD_TYPE::unlimitedlife;
}

// `None` also serves as the test for "not a power-up" in `IsRewardValid`, so a new power-up type
// must be added here to be checked against the saved game.
PowerUpData::PowerUpType Reward::ConvertPowerupType(REWARD_TYPE i_Type) {
    using PowerUpType = PowerUpData::PowerUpType;
    switch (i_Type) {
        case REWARD_TYPE::joker:
            return PowerUpType::Joker;
        case REWARD_TYPE::thunderbolt:
            return PowerUpType::Defuse;
        case REWARD_TYPE::flyby:
            return PowerUpType::FlyBy;
        case REWARD_TYPE::bankslot:
            return PowerUpType::BankSlot;
        default:
            return PowerUpType::None;
    }
}

// `GiveReward` calls this for just the four types listed, so a booster added there needs its case
// here too.
BoosterData::BoosterType Reward::ConvertBoosterType(REWARD_TYPE i_Type) {
    using BoosterType = BoosterData::BoosterType;
    switch (i_Type) {
        case REWARD_TYPE::foretelling:
            return BoosterType::Foretelling;
        case REWARD_TYPE::scoremultiplier:
            return BoosterType::ScoreMultiplier;
        case REWARD_TYPE::extratime:
            return BoosterType::ExtraTime;
        case REWARD_TYPE::extracard:
            return BoosterType::ExtraCard;
        default:
            return BoosterType::None;
    }
}

// `reward.h` only declares the enumeration, so naming its values takes the full definition.
TravelBonusBooster Reward::ConvertTravelBonusBooster(REWARD_TYPE i_Type) {
    using Booster = TravelBonusBooster;
    switch (i_Type) {
        case REWARD_TYPE::travelBonusFull:
            return Booster::Full;
        case REWARD_TYPE::travelBonusDouble:
            return Booster::Double;
        case REWARD_TYPE::travelBonusTimeReduce:
            return Booster::TimeReduce;
        default:
            return Booster::None;
    }
}

}  // namespace voyage
