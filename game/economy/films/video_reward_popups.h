#pragma once

#include <string>

#include "game/core/windows/window.h"

namespace voyage {

class DailyVideoMessage;
class RewardView;
class Text;

/// After a film of the inbox, the pilot offers the next one and what it would bring.
class DailyVideoRewardPopup : public Window {
public:
    void SetMessage(DailyVideoMessage& i_Message);

    void Describe(Members& members) override;

protected:
    void Started() override;
    void StateIdle_Update() override;
    void StateOutro_Enter() override;

private:
    void OnClickAccept();
    void OnClickCancel() { Close(); }

    Ref<RewardView> m_Reward;
    Ref<DailyVideoMessage> m_Message;
};

/// Holds out the coins for a film, and pays them when the player takes them.
class VideoRewardPopup : public Window {
public:
    /// False while the game is shutting down.
    static bool LoadPopup(const Callback<VideoRewardPopup*>& i_Callback);
    /// A message tells why there was no film.
    void SetInfoPopup(int i_Reward, bool i_IsNoAdReward, const std::string& i_Message);

    void OnClickClaim();
    bool OnBackButton() override;

    void Describe(Members& members) override;

private:
    Ref<Text> m_Title;
    Ref<Text> m_RewardText, m_RewardWithMessageText, m_MessageText;
    Ref<SceneObject> m_RewardAlone, m_RewardWithMessage;
    Ref<SceneObject> m_FxCollectCoinParent;
    int m_Reward = 0;
    bool m_IsNoAdReward = false;
};

}  // namespace voyage
