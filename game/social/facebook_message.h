#pragma once

#include "game/liveops/inbox/base_message.h"

namespace voyage {

enum class LocID;
class Text;

/// The inbox's row that asks the player to connect with friends or, once he has, to share the game. It stays when its
/// button is pressed.
class FacebookMessage : public BaseMessage {
public:
    void SetAsLogin();
    void SetAsInvite();
    void SetAsShare();
    void OnClickButton1() override;

    void Describe(Members& members) override;

private:
    enum class FacebookMessageType { Login, Invite, Share };

    void Set(FacebookMessageType type, LocID title, LocID description, LocID button);

    Ref<SceneObject> m_FirstLoginGO;
    Ref<Text> m_Reward;
    FacebookMessageType m_MessageType = FacebookMessageType::Login;
};

}  // namespace voyage
