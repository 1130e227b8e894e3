#pragma once

#include <optional>

#include "game/core/windows/window.h"
#include "game/economy/rewards/reward.h"

namespace voyage {

class Text;

/// The porter brings the day's coins; how many follows from how far the player has come.
class DailyRewardCollectPopup : public Window {
public:
    /// The callback runs when the popup has gone. False when none opens.
    static bool LoadPopup(const Callback<bool>& i_EndedCallback);

    void OnClickCollect();
    bool OnBackButton() override;
    /// The day's coins are paid, however the popup closes.
    void Close(bool i_Instant = false) override;

    void Describe(Members& members) override;

protected:
    void Started() override;
    void StateIdle_Update() override;
    void StateOutro_Enter() override;
    void StateOutro_Exit() override;

private:
    void Pay(bool showsCoinsAtOnce);
    Routine AllowCollect();
    Routine CloseAfterCollect();

    Ref<Text> m_WelcomeBackText;
    Ref<Text> m_CurrencyAmountText;
    Ref<EventButton> m_BtnCollect;
    Ref<SceneObject> m_FxCollectCoinParent;
    Ref<Animator> m_FxCoinCollect;

    std::optional<Reward> m_Reward;  ///< until it is paid
    bool m_CanCollect = false;
    Callback<bool> m_EndedCallback;
};

}  // namespace voyage
