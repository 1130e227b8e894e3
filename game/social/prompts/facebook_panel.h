#pragma once

#include "engine/scene/component.h"

namespace voyage {

class EventButton;
class LeaderboardLine;
struct LevelPlace;
class Text;

/// The friends' half of the strip below a level's preview: their best scores, or the button that connects a guest.
class FacebookPanel : public Component {
public:
    /// It is not active before.
    void Init(const LevelPlace& i_Level);

    void Describe(Members& members) override;

private:
    void RefreshConnectReward();
    void OnClickConnectPanel();
    void OnClickConnectToFacebook();
    void FailedLoginFacebook();

    Ref<SceneObject> m_LeaderboardPanel, m_LeaderboardConnectPanel;
    Ref<LeaderboardLine> m_PlayerViewPrefab;
    Ref<SceneObject> m_FreeCurrency;
    Ref<Text> m_FreeCurrencyAmount;
    Ref<EventButton> m_FBConnectBtn;
};

}  // namespace voyage
