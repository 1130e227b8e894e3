/*
 * Turns the prize wheel and decides where it stops. Init fills the fields and builds three tables
 * of running chances; StartSpinning draws a field from one of them, answers its prize at once and
 * sets the wheel in motion. FrameStep then leads through acceleration, full speed, slowing down
 * and a short rest, after which the callback runs. The motion only plays out m_RewardIndex and has
 * no influence on the prize. Init has to come before StartSpinning, which reads both the tables
 * and the prizes on the fields.
 */
#include "game/economy/daily/wheel/daily_reward_spin_view.h"

#include <algorithm>
#include <cmath>
#include <limits>

#include "engine/data/random.h"
#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"
#include "engine/ui/text.h"
#include "game/analytics/metrics_manager.h"
#include "game/audio/audio_manager.h"
#include "game/core/values/utility.h"
#include "game/economy/daily/wheel/daily_reward_arrow.h"
#include "game/economy/daily/wheel/daily_reward_wheel_reward.h"
#include "game/economy/daily/wheel/wheel_values.h"
#include "game/economy/store/shop_manager.h"
#include "game/player/game_data_manager.h"

namespace voyage {
namespace {

constexpr float FULL_TURN = 360;
constexpr float FIELD_ANGLE = FULL_TURN / DailyRewardSpinView::DivisionAmount;

template <class T>
T PrizeValue(int field, const std::string& name) {
    // Fields count from 0 in the code and from 1 in the values, so field 0 reads "Prizes.Prize 1"
    // and field 7 "Prizes.Prize 8".
    return WheelValue<T>("Prizes.Prize " + std::to_string(field + 1) + " " + name);
}

const Reward& AnyOf(const std::vector<Reward>& rewards) {
    // The upper bound is taken as exclusive, and the list must not be empty. The answer refers
    // into the list, which has to outlive it.
    return rewards[Random::Rules().Int(0, static_cast<int>(rewards.size()))];
}

}  // namespace

void DailyRewardSpinView::Describe(Members& members) {
    members.Field("m_WheelRewards", m_WheelRewards);
    members.Field("m_Wheel", m_Wheel);
    members.Field("m_Arrow", m_Arrow);
    members.Field("m_SpinAgainButton", m_SpinAgainButton);
    members.Field("m_SpinAgainButtonWithCoins", m_SpinAgainButtonWithCoins);
    members.Field("m_SpinAgainButtonWithFreeSpins", m_SpinAgainButtonWithFreeSpins);
    members.Field("m_BtnSpinAgainLabel", m_BtnSpinAgainLabel);
    members.Field("m_BtnSpinAgainButtonWithCoinsLabel", m_BtnSpinAgainButtonWithCoinsLabel);
    members.Field("m_BtnSpinAgainCoinLabel", m_BtnSpinAgainCoinLabel);
    members.Field("m_BtnSpinAgainButtonWithFreeSpinsLabel", m_BtnSpinAgainButtonWithFreeSpinsLabel);
    members.Field("m_SpinAgainButtonWithFreeSpinsCountLabel", m_SpinAgainButtonWithFreeSpinsCountLabel);
    members.Field("m_AcceleratingTime", m_AcceleratingTime);
    members.Field("m_SpinningTime", m_SpinningTime);
    members.Field("m_RestTime", m_RestTime);
    members.Field("m_MaxSpeed", m_MaxSpeed);
    members.Field("m_MinSpeed", m_MinSpeed);
    members.State("m_RewardIndex", m_RewardIndex);
}

void DailyRewardSpinView::Init() {
    std::vector<Reward> defaults =
        Reward::ParseReward(WheelValue<std::string>("Prizes.Prize Default Reward Bundle"), true);
    // AnyOf and front() below need at least one entry, so a single coin steps in.
    if (defaults.empty())
        defaults.emplace_back(Reward::REWARD_TYPE::coin, 0, 1);
    for (int field = 0; field < DivisionAmount; ++field) {
        const auto prizes = Reward::ParseReward(PrizeValue<std::string>(field, "Reward Bundle"), true);
        m_WheelRewards.at(field)->SetReward(AnyOf(prizes.empty() ? defaults : prizes), defaults.front(), false);
        const auto add = [field](Chances& sums, const char* name) {
            // Chances of 10, 0 and 30 become the sums 10, 10 and 40. The sums are 64 bits wide, so
            // adding eight int values cannot overflow them. No chance may be negative, because
            // StartSpinning searches the sums as a sorted list.
            sums[field] = (field > 0 ? sums[field - 1] : 0) + PrizeValue<int>(field, name);
        };
        add(m_Chances, "Chance");
        add(m_RespinChances, "Chance ReSpin");
        add(m_ThresholdChances, "Chance Threshold Hit");
    }
}

void DailyRewardSpinView::SetSpinAgainButtonEnabled(bool i_Enabled, bool i_IsRespin) {
    const int freeSpins = Player().FreeSpins();
    const bool usesCoins = WheelValue<bool>("Config.Use Coins");
    // The three conditions exclude each other: when enabled, exactly one button shows, and a free
    // spin goes before coins or a purchase.
    m_SpinAgainButtonWithFreeSpins->SetActive(i_Enabled && freeSpins > 0);
    m_SpinAgainButtonWithCoins->SetActive(i_Enabled && freeSpins <= 0 && usesCoins);
    m_SpinAgainButton->SetActive(i_Enabled && freeSpins <= 0 && !usesCoins);

    const std::string label = i_IsRespin ? "SPIN AGAIN" : "SPIN";
    m_BtnSpinAgainButtonWithFreeSpinsLabel->SetText(label);
    m_SpinAgainButtonWithFreeSpinsCountLabel->SetText(std::to_string(freeSpins));
    m_BtnSpinAgainButtonWithCoinsLabel->SetText(label);
    m_BtnSpinAgainCoinLabel->SetText("<sprite=9> " + Utility::GetAmountAsString(WheelValue<int>("Config.Coin Cost")));
    m_BtnSpinAgainLabel->SetText(label + " " +
                                 ShopManager::GetPriceText(WheelValue<std::string>("Config.Product ID Android")));
}

const DailyRewardSpinView::Chances& DailyRewardSpinView::ChancesFor(int spinCount) const {
    if (spinCount == 1 || Player().m_IsUsedFreeSpin)
        return m_Chances;
    return spinCount > WheelValue<int>("Config.Respin Threshold") ? m_ThresholdChances : m_RespinChances;
}

Reward DailyRewardSpinView::StartSpinning(const Callback<>& i_Callback, int i_SpinCount) {
    const Chances& sums = ChancesFor(i_SpinCount);
    const int total = static_cast<int>(std::min<std::int64_t>(sums.back(), std::numeric_limits<int>::max()));
    // This finds the first sum greater than the draw. With sums of 10, 10 and 40, a draw of 9
    // gives field 0 and a draw of 10 gives field 2, so a field with no chance is passed over.
    const auto drawn = std::ranges::upper_bound(sums, Random::Rules().Int(0, total));
    m_RewardIndex = drawn == sums.end() ? 0 : static_cast<int>(drawn - sums.begin());  // where no field has a chance
    const Reward prize = m_WheelRewards.at(m_RewardIndex)->GetReward();
    MetricsManager::Instance()->TrackPriceWheelSpinComplete(PrizeValue<std::string>(m_RewardIndex, "Tracking UID"),
                                                            prize, i_SpinCount);
    m_Callback = i_Callback;
    // The first tick measures its interval from here, not from the last tick of an earlier spin.
    m_LastAnimTime = Time::UnscaledNow();
    Enter(State::Accelerating);
    return prize;
}

void DailyRewardSpinView::Enter(State state) {
    m_State = state;
    m_SpinTimer = 0;
    if (state == State::Decelerating) {
        // The added turn keeps the value from going negative, as fmod keeps the sign of its
        // argument. For field 3 at 135 degrees and a wheel at 200, this gives 295; with the
        // further full turn below, the wheel slows down over 655 degrees and ends at 855, which is
        // 135 again.
        const float toTarget =
            std::fmod(FIELD_ANGLE * static_cast<float>(m_RewardIndex) - m_Angle + FULL_TURN, FULL_TURN);
        m_SlowDownAngle = m_SlowDownLeft = toTarget + FULL_TURN;
    } else if (state == State::Done) {
        AudioManager::Instance()->Play(AudioID_Global::sfx_DailyReward_SpinPick);
        m_WheelRewards[m_RewardIndex]->StartAnim();
    } else if (state == State::Idle) {
        // The callback is taken out before it runs and the state is already Idle, so it may start
        // another spin without its new callback being wiped.
        std::exchange(m_Callback, {})();
    }
}

void DailyRewardSpinView::FrameStep() {
    const float seconds = Time::UnscaledDelta();
    m_SpinTimer += seconds;
    switch (m_State) {
        case State::Idle:
            return;
        case State::Accelerating:
            // The speed grows in a straight line: with the default values it is 360 degrees a
            // second after a quarter of a second and 720 after half.
            TurnBy(m_MaxSpeed * std::min(m_SpinTimer / m_AcceleratingTime, 1.f) * seconds);
            if (m_SpinTimer >= m_AcceleratingTime)
                Enter(State::Spinning);
            return;
        case State::Spinning:
            TurnBy(m_MaxSpeed * seconds);
            if (m_SpinTimer >= m_SpinningTime)
                Enter(State::Decelerating);
            return;
        case State::Decelerating:
            return Decelerate(seconds);
        case State::Done:
            if (m_SpinTimer >= m_RestTime)
                Enter(State::Idle);
    }
}

void DailyRewardSpinView::Decelerate(float seconds) {
    // The speed depends on the angle left, not on time: halfway it is 380 with the default values.
    // Without a minimum above 0 the wheel would creep ever slower and not arrive.
    const float speed = std::lerp(m_MinSpeed, m_MaxSpeed, m_SlowDownLeft / m_SlowDownAngle);
    // Limited to what is left, the last step ends exactly on the field, whatever the frame rate.
    const float step = std::min(speed * seconds, m_SlowDownLeft);
    TurnBy(step);
    if ((m_SlowDownLeft -= step) <= 0)
        Enter(State::Done);
}

void DailyRewardSpinView::TurnBy(float degrees) {
    // Edges lie midway between fields, at 22.5, 67.5 and so on, so a step from 20 to 25 degrees
    // passes one. The sum is compared before it is wrapped, or going from 350 to 10 would look
    // like an edge. A long step over several edges still gives one tick.
    const bool passesEdge = std::round(m_Angle / FIELD_ANGLE) != std::round((m_Angle + degrees) / FIELD_ANGLE);
    m_Angle = std::fmod(m_Angle + degrees, FULL_TURN);
    m_Wheel->SetTurn({0, 0, -m_Angle});
    if (passesEdge)
        m_Arrow->StartAnim(
            static_cast<float>(Time::UnscaledNow() - std::exchange(m_LastAnimTime, Time::UnscaledNow())));
}

}  // namespace voyage
