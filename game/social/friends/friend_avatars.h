#pragma once

#include "engine/scene/component.h"
#include "game/social/facebook_user.h"

namespace voyage {

class FramedPortrait;
class SpriteRenderer;

/// A friend's figure beside a level on the map. A tap opens the ranking of his city.
class FBFriendAvatar : public Component {
public:
    void SetFBUser(const FacebookUserPtr& i_FBUser);
    void OnClick();

    void Describe(Members& members) override;

private:
    void FBAvatarLoaded(Sprite i_Picture);

    Ref<SpriteRenderer> m_Picture, m_Frame;
    FacebookUserPtr m_FBUser;
};

/// The same on the card of a city.
class FriendAvatarUI : public Component {
public:
    void SetFBUser(const FacebookUserPtr& i_FBUser);

    void Describe(Members& members) override;

private:
    void OnClickAvatar();

    Ref<FramedPortrait> m_Portrait;
    FacebookUserPtr m_FBUser;
};

/// Those who have come as far as that world, and no further.
FacebookUsers FriendsInWorld(int i_World);

}  // namespace voyage
