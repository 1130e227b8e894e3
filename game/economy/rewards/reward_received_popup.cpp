/*
 * Shows a set of rewards with a title and their names, and closes when the player collects them.
 * `LoadPopup` opens the window and passes its arguments to `Setup`, which fills the reward row and
 * notes whether a free spin is included. Collecting then closes the popup and, for a free spin,
 * opens the prize wheel.
 */
#include "game/economy/rewards/reward_received_popup.h"

#include <algorithm>

#include "engine/scene/scene_object.h"
#include "engine/ui/text.h"
#include "game/analytics/metrics_manager.h"
#include "game/audio/audio_manager.h"
#include "game/core/widgets/event_button.h"
#include "game/core/windows/window_manager.h"
#include "game/economy/daily/prize_game_manager.h"
#include "game/economy/rewards/reward_row.h"
#include "game/storage/loc_id.h"
#include "game/storage/localization_manager.h"

namespace voyage {
namespace {

constexpr int LAYER = 100;

}  // namespace

void RewardReceivedPopup::Describe(Members& members) {
    Window::Describe(members);
    members.Field("m_CollectButton", m_CollectButton);
    members.Field("m_TitleLabel", m_TitleLabel);
    members.Field("m_NamesLabel", m_NamesLabel);
    members.Field("m_RewardParent", m_RewardParent);
    members.Method("OnClickCollect", &RewardReceivedPopup::OnClickCollect);
}

bool RewardReceivedPopup::LoadPopup(const std::vector<Reward>& i_Rewards, const Callback<>& i_EndCallback,
                                    LocID i_Title) {
    // The end callback is not called in this case.
    if (WindowManager::IsDestroyed())
        return false;
    AudioManager::Instance()->Play(AudioID_Global::ui_quest_Reward_Collected);
    WindowManager::Instance()->AddWindow<RewardReceivedPopup>(
        WindowID::RewardReceivedPopup, [=](auto& popup) { popup.Setup(i_Rewards, i_EndCallback, i_Title); }, LAYER);
    return true;
}

void RewardReceivedPopup::Setup(const std::vector<Reward>& rewards, const Callback<>& endCallback, LocID title) {
    m_EndCallback = endCallback;
    m_TitleLabel->SetText(TextOf(title));
    m_RewardParent->SetRewards(rewards);
    m_HasFreeSpinReward = std::ranges::count(rewards, Reward::REWARD_TYPE::freespin, &Reward::m_RewardType) > 0;
    std::vector<Reward> named = rewards;
    // Only the copy loses its coins; the row above still shows them.
    std::erase_if(named, [](const Reward& reward) { return reward.m_RewardType == Reward::REWARD_TYPE::coin; });
    m_NamesLabel->SetText(Reward::GetRewardsText(named));
}

// The collect button is activated once the intro is over.
void RewardReceivedPopup::StateIntro_Exit() {
    m_CollectButton->Object().SetActive(true);
    WindowManager::Instance()->EnableEventSyst(true);
}

void RewardReceivedPopup::OnClickCollect() {
    // A second click during closing would otherwise play the sound and open the wheel again.
    if (IsClosing())
        return;
    m_CollectButton->SetDisabled(true);
    Close();
    AudioManager::Instance()->Play(AudioID_Global::ui_bigger_reward);
    if (m_HasFreeSpinReward) {
        MetricsManager::Instance()->TrackPriceWheelOpened();
        PrizeGameManager::Instance()->ShowPrizeWheel();
    }
}

// Goes through the collect button's method, so leaving this way still starts a free spin.
bool RewardReceivedPopup::OnBackButton() {
    OnClickCollect();
    return true;
}

}  // namespace voyage
