/*
 * Picks the friend whose joker may replace a card. `CanBeFriendCard` goes through its refusals
 * first, then has `GetThankFriend` try the kinds of friends in the order that a remote variable
 * names, and leaves the result in `m_Friend`. The flag for the first card, which `OnGameStart` and
 * `OnCardPlayed` switch, keeps the start of a game free of jokers.
 */
#include "game/social/thank_friend_manager.h"

#include <array>
#include <map>

#include "engine/data/random.h"
#include "game/board/piles/card_deck_manager.h"
#include "game/core/run/server_time.h"
#include "game/core/values/string_extension.h"
#include "game/liveops/leanplum_manager.h"
#include "game/player/player_data.h"
#include "game/social/facebook_manager.h"

namespace voyage {
namespace {

enum class Kind { NEW, LAPSED, ACTIVE };

constexpr int DAYS_UNTIL_LAPSED = 7;

FacebookUsers FriendsOf(Kind kind) {
    const auto network = FacebookManager::Instance();
    if (kind == Kind::NEW)
        return network->GetInvitableFriendList();
    // Counted from midnight, so that nobody changes from active to lapsed in the middle of a day.
    // Friends without player data are neither.
    const DateTime lapsedBefore =
        ServerTime::UtcNow().Midnight() + TimeSpan::FromSeconds(1) - TimeSpan::FromDays(DAYS_UNTIL_LAPSED);
    FacebookUsers users;
    for (const FacebookUserPtr& user : network->GetFriendList())
        if (user->m_Playerdata && (user->m_Playerdata->m_SessionStartTime < lapsedBefore) == (kind == Kind::LAPSED))
            users.push_back(user);
    return users;
}

/// In which order the kinds of friends are asked; null when there is no such one.
const std::array<Kind, 3>* FindOrder(const std::string& priority) {
    using enum Kind;
    // Each order holds all three kinds, so a priority decides who comes first and excludes nobody.
    static const std::map<std::string, std::array<Kind, 3>> ORDERS{
        {"new", {NEW, LAPSED, ACTIVE}}, {"lapse", {LAPSED, NEW, ACTIVE}}, {"active", {ACTIVE, LAPSED, NEW}}};
    const auto order = ORDERS.find(StringExtension::ToLower(priority));
    return order == ORDERS.end() ? nullptr : &order->second;
}

}  // namespace

void ThankFriendManager::Describe(Members& members) {
    members.State("m_FriendCardHasBeenGiven", m_FriendCardHasBeenGiven);
}

bool ThankFriendManager::CanBeFriendCard() {
    if (m_FriendCardHasBeenGiven || m_IsFirstCard || !FacebookManager::Instance()->GetConnectedUser())
        return false;
    // With a rate of 0.25, a roll of 0.3 refuses and one of 0.2 goes on. The roll comes first in
    // the condition, so it is used up even when the card is forced.
    if (Random::Rules().Float() > LeanplumManager::Instance()->m_FriendCardRate && !*CardDeckManager::m_ForceFriendCard)
        return false;
    m_Friend = GetThankFriend(Remote<std::string>("Engagement.Friend Joker Card.Selection Priority"));
    return m_Friend != nullptr;
}

bool ThankFriendManager::IsPriority(const std::string& text) {
    return FindOrder(text);
}

FacebookUserPtr ThankFriendManager::GetThankFriend(const std::string& i_Priority) {
    // An unknown priority gives no friend at all, even if there are some.
    const auto* order = FindOrder(i_Priority);
    if (!order)
        return nullptr;
    for (const Kind kind : *order)
        if (const FacebookUsers users = FriendsOf(kind); !users.empty())
            return users[static_cast<std::size_t>(Random::Rules().Int(0, static_cast<int>(users.size())))];
    return nullptr;
}

}  // namespace voyage
