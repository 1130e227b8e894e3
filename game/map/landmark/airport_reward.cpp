/*
 * Shows the rewards of a row and whether they have been collected. SetReward sets the state at
 * once, while Collect plays the change to collected with animation and sound; paying is left to
 * the caller.
 */
#include "game/map/landmark/airport_reward.h"

#include "engine/animation/animator.h"
#include "engine/scene/scene_object.h"
#include "game/audio/audio_manager.h"
#include "game/economy/rewards/reward_row.h"

namespace voyage {
namespace {

constexpr float STAMP_DELAY = 1;  // seconds

}  // namespace

void AirportReward::Describe(Members& members) {
    members.Field("m_RewardData", m_RewardData);
    members.Field("m_Check", m_Check);
    members.Field("m_Anim", m_Anim);
}

void AirportReward::SetReward(const std::vector<Reward>& i_Rewards, bool i_Collected) {
    Object().SetActive(!i_Rewards.empty());
    m_RewardData->SetRewards(i_Rewards);
    m_Check->SetActive(i_Collected);
}

void AirportReward::Collect() {
    m_Check->SetActive(true);
    m_Anim->SetTrigger("Collect");
    AudioManager::Instance()->Play(AudioID_Global::ui_new_best_score);
    // The stamp sounds one second after the first sound, which starts at once.
    AudioManager::Instance()->Play(AudioID_Global::ui_passport_stamp, nullptr, false, STAMP_DELAY);
}

}  // namespace voyage
