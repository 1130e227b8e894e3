#pragma once

#include <array>
#include <vector>

#include "game/board/obstacles/obstacle_data.h"
#include "game/board/rules/obstacles/obstacle_rule.h"

namespace voyage {

/// Up to four locks, each of which a card of its suits opens, at the price of that card. With the last one the card
/// behind them goes. A colour clear opens all of its colour for nothing.
class LockRule : public ObstacleRule {
public:
    /// What opens each; nothing for one that is open or not there.
    using Locks = std::array<SuitSet, 4>;

    const Locks& Closed() const { return m_Locks; }
    /// What opened the lock that was opened last.
    SuitSet LastUnlocked() const { return m_LastUnlocked; }

    CardWish Wish(const CardFace& card) const override;
    bool Takes(const CardFace&, const CardFace& top) const override { return Wanted() & CardSets::SuitOf(top); }
    bool IsColorClearable(const CardFace&, SuitSet colour) const override { return Wanted() & colour; }
    Outcome Show(CardFace& card) override;
    Outcome Tap(const CardFace& top) override;
    Outcome ColorClear(SuitSet colour) override;

protected:
    SuitSet Wanted() const { return m_Locks[0] | m_Locks[1] | m_Locks[2] | m_Locks[3]; }

    Locks m_Locks{};

private:
    SuitSet m_LastUnlocked = 0;
};

/// Wants a red card and a black one.
class ColorLockRule : public LockRule {
public:
    enum Half { RED, BLACK };

    ColorLockRule() { m_Locks = {CardSets::RED, CardSets::BLACK}; }

    Outcome Tap(const CardFace& top) override;
};

/// A suit in each corner, from the upper left to the lower right.
class SuitLockRule : public LockRule {
public:
    explicit SuitLockRule(const ObstacleSuitData& data);
};

/// A suit above and one below, which every draw replaces while they are closed.
class ChangingLockRule : public LockRule {
public:
    enum Half { TOP, BOTTOM };

    explicit ChangingLockRule(const ObstacleChangingSuitData& data);

    Outcome Show(CardFace& card) override;
    Outcome Draw(CardFace& card) override;
    void UndoDraw(CardFace& card) override;

private:
    /// For the locks that any suit would open: one each, and none that the other has.
    void ChooseSuits();

    std::vector<Locks> m_CardHistory;  ///< before each draw
};

}  // namespace voyage
