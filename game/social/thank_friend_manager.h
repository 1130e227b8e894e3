#pragma once

#include <string>

#include "game/core/managers/singleton.h"
#include "game/social/facebook_user.h"

namespace voyage {

/// Decides whether a card from the house pile becomes a friend's joker, and whose. There is at most one between two
/// visits to a map. Lives as long as the game.
class ThankFriendManager : public Singleton<ThankFriendManager> {
public:
    /// With a yes `m_Friend` is the one to show.
    bool CanBeFriendCard();
    /// Looks among the friends of that kind first ("new", "lapse" or "active"), then among the others.
    static FacebookUserPtr GetThankFriend(const std::string& i_Priority);
    static bool IsPriority(const std::string& text);
    void OnGameStart() { m_IsFirstCard = true; }
    void OnCardPlayed() { m_IsFirstCard = false; }

    void Describe(Members& members) override;

    FacebookUserPtr m_Friend;
    bool m_FriendCardHasBeenGiven = false;

private:
    bool m_IsFirstCard = true;
};

}  // namespace voyage
