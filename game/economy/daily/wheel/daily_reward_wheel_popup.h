#pragma once

#include <string>

#include "game/core/windows/window.h"
#include "game/economy/rewards/reward.h"

namespace voyage {

class DailyRewardSpinView;
class DailyRewardSummaryView;
class Text;

/// The window of the prize wheel, which turns as often as the player pays: with a free spin, coins or a purchase. A
/// prize is his from the moment the wheel starts, and is shown when it stands.
class DailyRewardWheelPopup : public Window {
public:
    /// The callback runs when the window has gone, also if it was open already. False when none opens.
    static bool LoadPopup(const Callback<bool>& i_EndedCallback);
    /// For what would cover the wheel. At once if none is open.
    static void CallWhenGone(const Callback<>& callback);

    /// While it turns, or waits for the store, it takes no other payment and cannot be closed.
    bool IsBusy() const { return m_IsWaitingForPurchase || m_State == State::Spinning; }
    /// Of the next spin.
    std::string GetSpinTrackingUID() const;
    /// Sums up the last spin. Nothing in the game leads here.
    void DisplayWinningSummary();

    void OnClickSpinAgainForFree();
    void OnClickSpinAgainWithCoins();
    void OnClickSpinAgain();
    void OnClickClose() override;

    void Describe(Members& members) override;

protected:
    void Started() override;
    void StateOutro_Exit() override;

private:
    enum class State { Init, Spinning, SpinningDone, DisplayWinningSummary, Idle };

    void SetWheelState(State state);
    void ShowTitles(const std::string& title, const std::string& subtitle);
    void PurchaseCallback();
    void PurchaseFailedCallback() { m_IsWaitingForPurchase = false; }
    void Spin();
    void OnSpinningOver();
    void OnDisplayWinningsOver() { SetWheelState(State::Idle); }
    void OnClickConnect();
    void OnClickInvite();

    Ref<SceneObject> m_CloseButton;
    Ref<Text> m_TitleLabel, m_DescriptionText;
    Ref<DailyRewardSpinView> m_SpinView;
    Ref<DailyRewardSummaryView> m_SummaryView;

    State m_State = State::Init;
    int m_SpinCount = 1;  ///< the number of the next one
    Reward m_DailySpinReward;
    bool m_IsWaitingForPurchase = false;
    Event<bool> m_EndedCallback;
};

}  // namespace voyage
