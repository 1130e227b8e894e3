#pragma once

#include "game/core/windows/window.h"
#include "game/social/facebook_user.h"

namespace voyage {

class FramedPortrait;
class Text;

/// The player beside the friends whom he has just left behind on the road.
class PassFriendsPopup : public Window {
public:
    /// The callback runs when he has answered. Else the next map tells him again.
    static void LoadPopup(const FacebookUsers& i_PassedFriends, const Callback<>& i_EndCallback);

    void Describe(Members& members) override;

private:
    void Setup(const FacebookUsers& i_PassedFriends, const Callback<>& i_EndCallback);
    void OnClickQuit() { OnClickClose(); }
    void OnClickClose() override;

    Ref<Text> m_Decription;
    Ref<FramedPortrait> m_User;
    Ref<FramedPortrait> m_FriendPrefab;
    Ref<SceneObject> m_FriendsTransform;
};

}  // namespace voyage
