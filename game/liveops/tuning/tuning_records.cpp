/*
 * Gives the tuning records their behaviour: each names its members in Describe, through which its
 * values are read from the files, and some add a lookup or a text for display. TuningGame is the
 * exception, as it copies its values from remote variables in LoadValues. A new member has to be
 * added to the Describe of its record as well, or reading passes it by and it keeps its default.
 */
#include "engine/base/number_text.h"
#include "game/core/values/string_extension.h"
#include "game/liveops/leanplum_manager.h"
#include "game/liveops/tuning/airport_challenge.h"
#include "game/liveops/tuning/tuning_airport_rewards.h"
#include "game/liveops/tuning/tuning_cost.h"
#include "game/liveops/tuning/tuning_daily_reward.h"
#include "game/liveops/tuning/tuning_gain.h"
#include "game/liveops/tuning/tuning_game.h"
#include "game/liveops/tuning/tuning_level.h"
#include "game/liveops/tuning/tuning_special.h"
#include "game/liveops/tuning/tuning_travel_bonus.h"

namespace voyage {
namespace {

// Puts the numbers into the placeholders by position: the first goes to {0}, the second to {1}.
// The order of the list at the call therefore has to follow the text.
std::string Fill(std::string_view text, std::initializer_list<int> numbers) {
    std::vector<std::string> texts;
    for (const int number : numbers)
        texts.push_back(std::to_string(number));
    return StringExtension::Format(text, texts);
}

}  // namespace

// Translates a kind of power-up into the member that holds its price. Undo and extra cards have
// prices too, but are not asked for here.
int TuningCost::GetPowerUpPrice(PowerUpData::PowerUpType i_Type) const {
    switch (i_Type) {
        case PowerUpData::PowerUpType::Joker:
            return m_Joker;
        // The names differ here: the price of Defuse is kept as m_Thunderbolt, which is also its
        // key in the file.
        case PowerUpData::PowerUpType::Defuse:
            return m_Thunderbolt;
        case PowerUpData::PowerUpType::FlyBy:
            return m_Flyby;
        case PowerUpData::PowerUpType::BankSlot:
            return m_BankSlot;
        // A type without a price in this table yields 0, which a caller can't tell from a price
        // that is set to 0.
        default:
            return 0;
    }
}

std::string TuningCost::GetDebugInfo() const {
    return Fill(
        "Play {0}  Undo {1}  ExtraCard {2}  ExtraCardIncrement {3}  Joker {4}  Thunder {5}  FlyBy {6}  "
        "BankSlot {7}",
        {m_Play, m_Undo, m_ExtraCard, m_ExtraCardIncrement, m_Joker, m_Thunderbolt, m_Flyby, m_BankSlot});
}

// The strings are the keys in the delivered and packaged files, so renaming one here means
// renaming it in the files too.
void TuningCost::Describe(Members& members) {
    members.Field("m_Play", m_Play);
    members.Field("m_Undo", m_Undo);
    members.Field("m_ExtraCard", m_ExtraCard);
    members.Field("m_ExtraCardIncrement", m_ExtraCardIncrement);
    members.Field("m_Joker", m_Joker);
    members.Field("m_Thunderbolt", m_Thunderbolt);
    members.Field("m_Flyby", m_Flyby);
    members.Field("m_BankSlot", m_BankSlot);
}

std::string TuningGain::GetDebugInfo() const {
    // The two pairs joined by a plus are a value and its bonus: with m_CardRemaining 100 and
    // m_CardRemainingBonus 50 the text reads "HouseRemaining 100+50".
    return Fill(
        "Match {0}  Streak {1}  Blue {2}  LevelComp {3}  Time {4}  HouseRemaining {5}+{6}  "
        "BoardRemaining {7}+{8} ChallengeComp {9}",
        {m_MatchBase, m_StreakBonus, m_BlueCardMatch, m_LevelCompBonus, m_TimeBonus, m_CardRemaining,
         m_CardRemainingBonus, m_BoardBase, m_BoardBonus, m_ChallengeCompBonus});
}

void TuningGain::Describe(Members& members) {
    members.Field("m_MatchBase", m_MatchBase);
    members.Field("m_StreakBonus", m_StreakBonus);
    members.Field("m_BlueCardMatch", m_BlueCardMatch);
    members.Field("m_LevelCompBonus", m_LevelCompBonus);
    members.Field("m_TimeBonus", m_TimeBonus);
    members.Field("m_CardRemaining", m_CardRemaining);
    members.Field("m_CardRemainingBonus", m_CardRemainingBonus);
    members.Field("m_BoardBase", m_BoardBase);
    members.Field("m_BoardBonus", m_BoardBonus);
    members.Field("m_ChallengeCompBonus", m_ChallengeCompBonus);
}

void TuningDailyReward::Describe(Members& members) {
    members.Field("m_Bonus", m_Bonus);
}

// Each entry of m_Rewards is the text for one row, and it is parsed anew on every call.
std::vector<Reward> TuningAirportRewards::GetRowRewards(int i_RowIndex) const {
    // Rows count from 0. With three entries, 0 to 2 are valid, while -1 and 3 bring no rewards.
    // std::ssize is signed, so the comparison with an int stays correct for negative numbers.
    if (i_RowIndex < 0 || i_RowIndex >= std::ssize(m_Rewards))
        return {};
    return Reward::ParseReward(m_Rewards[static_cast<std::size_t>(i_RowIndex)], true);
}

void TuningAirportRewards::Describe(Members& members) {
    members.Field("m_Rewards", m_Rewards);
}

// City and airport levels fill the meter separately, each with one value for completion and one
// for stars.
void TuningTravelBonus::Describe(Members& members) {
    members.Field("m_CityCompletionBonus", m_CityCompletionBonus);
    members.Field("m_CityStarBonus", m_CityStarBonus);
    members.Field("m_AirportCompletionBonus", m_AirportCompletionBonus);
    members.Field("m_AirportStarBonus", m_AirportStarBonus);
}

// The order is avoid, force, random, which differs from the order of the members. With the
// defaults the weights are 0, 0 and 100.
std::string TuningLevel::GetCommaSeparatedMatch() const {
    return StringExtension::Format("{0},{1},{2}",
                                   {WriteNumber(m_AvoidMatch), WriteNumber(m_ForceMatch), WriteNumber(m_RandomMatch)});
}

// Members that a level's file leaves out are meant to fall back on the defaults in the struct, so
// those matter as much as the keys here.
void TuningLevel::Describe(Members& members) {
    members.Field("m_Score", m_Score);
    members.Field("m_Time", m_Time);
    members.Field("m_Name", m_Name);
    members.Field("m_HouseCard", m_HouseCard);
    members.Field("m_Tier", m_Tier);
    members.Field("m_ChallengeName", m_ChallengeName);
    members.Field("m_DifficultyLevel", m_DifficultyLevel);
    members.Field("m_ForceMatch", m_ForceMatch);
    members.Field("m_AvoidMatch", m_AvoidMatch);
    members.Field("m_RandomMatch", m_RandomMatch);
    members.Field("m_SpecialMatch", m_SpecialMatch);
    members.Field("m_ObjectiveMatch", m_ObjectiveMatch);
    members.Field("m_TargetATW", m_TargetATW);
    members.Field("m_ObjectiveATW", m_ObjectiveATW);
    members.Field("m_LevelCardOffset", m_LevelCardOffset);
    members.Field("m_LevelPercentAdjuster", m_LevelPercentAdjuster);
    members.Field("m_LevelPercentAdjusterEnabled", m_LevelPercentAdjusterEnabled);
    members.Field("m_SisterNewCardUAC", m_SisterNewCardUAC);
    members.Field("m_SisterObstacleUAC", m_SisterObstacleUAC);
    members.Field("m_SisterStealCardUAC", m_SisterStealCardUAC);
}

void TuningSpecial::Describe(Members& members) {
    members.Field("m_ColorClear", m_ColorClear);
    members.Field("m_ThunderBolt", m_ThunderBolt);
    members.Field("m_FlyBy", m_FlyBy);
    members.Field("m_Joker", m_Joker);
}

// Takes a snapshot: later changes of the remote variables have no effect here until this is called
// again.
void TuningGame::LoadValues() {
    // Adds the common prefix, so "ATW Level Card Inflation" is looked up as "Tuning.Level.ATW
    // Level Card Inflation". It serves whole numbers only; the text and the switch below spell out
    // their full names.
    const auto number = [&](const char* name) { return Remote<int>(std::string("Tuning.Level.") + name); };
    m_StartingRandomOffsetTrigger = number("Starting Random Offset Trigger");
    m_IncreaseRandomOffsetTrigger = number("Random Offset Trigger Increase");
    m_RandomOffsetTriggerAmount = Remote<std::string>("Tuning.Level.Random Offset Trigger Amount");
    m_AvoidMatchHouseEnhancementPerc = number("Avoid Match Enhancement House Card");
    // What the variable calls the match card is the level card in the member's name.
    m_AvoidMatchLevelEnhancementPerc = number("Avoid Match Enhancement Match Card");
    m_ATWLevelCardInflation = number("ATW Level Card Inflation");
    m_ATWTargetCardOffsetReduction = Remote<bool>("Tuning.Level.ATW Target Card Offset Reduction");
}

void AirportChallengeCardData::Describe(Members& members) {
    members.Field("m_Symbol", m_Symbol);
    members.Field("m_Type", m_Type);
    members.Field("m_Color", m_Color);
}

void AirportChallenge::Describe(Members& members) {
    members.Field("m_Name", m_Name);
    members.Field("m_Streak", m_Streak);
    members.Field("m_Targets", m_Targets);
}

}  // namespace voyage
