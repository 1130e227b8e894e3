#pragma once

#include "game/core/managers/singleton.h"
#include "game/social/facebook_user.h"

namespace voyage {

/// The joker that a friend brings. Without a social network there are no friends to bring one.
class ThankFriendManager : public Singleton<ThankFriendManager> {
public:
    FacebookUser m_Friend;
    bool m_FriendCardHasBeenGiven = false;

    bool CanBeFriendCard() const { return false; }
    void OnGameStart() {}
    void OnCardPlayed() {}
};

}  // namespace voyage
