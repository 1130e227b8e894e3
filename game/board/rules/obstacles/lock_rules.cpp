/*
 * Keeps up to four locks as suit sets, where an empty set means open or absent. Wishes, taps and
 * colour clears all work on the union of these sets, and the obstacle is done once that union is
 * empty. The subclasses differ in how they fill the sets, and the changing lock also picks new
 * suits on a draw.
 */
#include "game/board/rules/obstacles/lock_rules.h"

#include <algorithm>
#include <utility>

#include "engine/content/record_json.h"

namespace voyage {
namespace {

SuitSet LockOf(bool isActive, CardInfos::Symbol suit) {
    if (!isActive)
        return 0;
    // A random suit becomes the full set, which `ChooseSuits` later takes as its sign to pick one.
    return suit == CardInfos::Symbol::Random ? CardSets::ALL_SUITS : CardSets::Only(suit);
}

}  // namespace

CardWish LockRule::Wish(const CardFace&) const {
    return {.m_By = CardWish::By::SUIT, .m_Suits = Wanted(), .m_IsWholeLock = Wanted() == CardSets::ALL_SUITS};
}

Outcome LockRule::Show(CardFace&) {
    return {.m_HasChanged = true, .m_IsDone = !Wanted()};
}

Outcome LockRule::Tap(const CardFace& top) {
    // The caller must have checked `Takes`, or no lock matches and the end iterator is
    // dereferenced. Only the first match opens, so two corners with the same suit cost two cards.
    SuitSet& lock = *std::ranges::find_if(m_Locks, [&](SuitSet suits) { return suits & CardSets::SuitOf(top); });
    m_LastUnlocked = std::exchange(lock, 0);
    return {.m_HasChanged = true, .m_TakesTopCard = true, .m_IsDone = !Wanted(), .m_IsPlay = true};
}

Outcome LockRule::ColorClear(SuitSet colour) {
    // Unlike a tap, this opens every matching lock, not just the first.
    for (SuitSet& lock : m_Locks)
        if (lock & colour)
            m_LastUnlocked = std::exchange(lock, 0);
    return {.m_HasChanged = true, .m_IsDone = !Wanted()};
}

Outcome ColorLockRule::Tap(const CardFace& top) {
    Outcome outcome = LockRule::Tap(top);
    outcome.m_IsPlay = false;
    return outcome;
}

SuitLockRule::SuitLockRule(const ObstacleSuitData& data) {
    constexpr auto ANY = CardInfos::Symbol::Random;
    // This has to come before `LockOf`, which would turn such a corner into a lock that any suit
    // opens.
    if ((data.m_TopLeftSymbolActive && data.m_TopLeftSymbol == ANY) ||
        (data.m_TopRightSymbolActive && data.m_TopRightSymbol == ANY) ||
        (data.m_BotLeftSymbolActive && data.m_BotLeftSymbol == ANY) ||
        (data.m_BotRightSymbolActive && data.m_BotRightSymbol == ANY))
        throw RecordError("a corner is active, but has no suit");
    m_Locks = {LockOf(data.m_TopLeftSymbolActive, data.m_TopLeftSymbol),
               LockOf(data.m_TopRightSymbolActive, data.m_TopRightSymbol),
               LockOf(data.m_BotLeftSymbolActive, data.m_BotLeftSymbol),
               LockOf(data.m_BotRightSymbolActive, data.m_BotRightSymbol)};
}

ChangingLockRule::ChangingLockRule(const ObstacleChangingSuitData& data) {
    m_Locks = {LockOf(data.m_TopSymbolActive, data.m_TopSymbol), LockOf(data.m_BotSymbolActive, data.m_BotSymbol)};
}

void ChangingLockRule::ChooseSuits() {
    for (const auto& [half, other] : {std::pair(TOP, BOTTOM), {BOTTOM, TOP}})
        if (m_Locks[half] == CardSets::ALL_SUITS) {
            // An undecided other half excludes nothing. With both undecided, the top picks from
            // all suits and the bottom then from the rest. The XOR removes the taken suit because
            // it is always part of the full set.
            const SuitSet taken = m_Locks[other] == CardSets::ALL_SUITS ? 0 : m_Locks[other];
            m_Locks[half] = CardSets::Only(CardSets::PickSuit(CardSets::ALL_SUITS ^ taken, Random::Rules()));
        }
}

Outcome ChangingLockRule::Show(CardFace& card) {
    ChooseSuits();
    return LockRule::Show(card);
}

Outcome ChangingLockRule::Draw(CardFace&) {
    m_CardHistory.push_back(m_Locks);
    // Closed locks become undecided again, while open ones stay at 0 and so are passed over by
    // `ChooseSuits`.
    for (SuitSet& lock : m_Locks)
        lock = lock ? CardSets::ALL_SUITS : 0;
    ChooseSuits();
    return {.m_HasChanged = true};
}

void ChangingLockRule::UndoDraw(CardFace&) {
    // The saved sets come back whole, so the undo makes no random pick.
    m_Locks = m_CardHistory.back();
    m_CardHistory.pop_back();
}

}  // namespace voyage
