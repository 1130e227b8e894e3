#pragma once

#include <utility>

#include "game/core/windows/window.h"

namespace voyage {

class EventButton;
class Text;

/// The porter brings the travel bonus: a countdown until it can be taken, then the amount. A film may double it, or be
/// the only way to it. Whoever opened the popup pays, before the coins fly: nothing that happens on their way may cost
/// the player what he, or a film, has earned.
class TravelBonusCollectPopup : public Window {
public:
    /// Pays the bonus, or twice as much. Runs once.
    void SetPayCallback(const Callback<bool>& i_Callback) { m_PayCallback = i_Callback; }
    /// The coins have landed.
    void SetCallback(const Callback<>& i_Callback) { m_Callback = i_Callback; }
    /// The popup has closed, and no coins fly.
    void SetDismissCallback(const Callback<>& i_Callback) { m_DismissCallback = i_Callback; }

    void OnShowRewardAdEnded(bool i_Success, bool i_NoVideo);
    bool OnBackButton() override;
    void Describe(Members& members) override;

protected:
    void Started() override;
    void StateIdle_Update() override;
    void StateOutro_Enter() override;
    void StateOutro_Exit() override;

private:
    enum class VideoUse { None, Doubles, Required };

    void UpdateTimer();
    void ShowAmount(int coins);
    void SetCanCollect(bool canCollect);
    void EnableCollect() { SetCanCollect(true); }
    void Pay(bool isDoubled) { std::exchange(m_PayCallback, {})(isDoubled); }
    void OnClickCollect();
    void OnWatchAdButton();
    void UnlockNormalCollect() { m_UnlockNormalCollect = true; }
    bool WaitsForVideo() const { return m_WatchingVideo && !m_UnlockNormalCollect; }
    void OnClickCloseButton();
    void DelayedClose();
    void CloseNow() { Close(); }

    Ref<SceneObject> m_Waiting;
    Ref<SceneObject> m_Ready;
    Ref<Text> m_TimerText;
    Ref<Text> m_CurrencyAmountText;
    Ref<EventButton> m_BtnCollect;
    Ref<EventButton> m_BtnPlainCollect;  ///< in its place beside a film that doubles
    Ref<EventButton> m_BtnWatchVideoCollect;
    Ref<Text> m_BtnWatchVideoCollectText;
    Ref<SceneObject> m_FxCollectCoinParent;

    VideoUse m_VideoUse = VideoUse::None;
    bool m_CanCollect = false;
    bool m_IsReady = false;
    bool m_WatchingVideo = false;
    bool m_UnlockNormalCollect = false;  ///< the film has had its time to begin
    Callback<bool> m_PayCallback;
    Callback<> m_Callback;
    Callback<> m_DismissCallback;
};

}  // namespace voyage
