#pragma once

#include <vector>

#include "game/board/rules/obstacles/rank_rules.h"

namespace voyage {

// Obstacles that change with every draw, and change back when it is undone.

/// Turns to a page with another rank and suit. It keeps its pages, so an undo buys no new one.
class CalendarRule : public RankRule {
public:
    Outcome Show(CardFace& card) override;
    Outcome ColorClear(SuitSet colour) override;
    Outcome Draw(CardFace& card) override;
    void UndoDraw(CardFace& card) override;

private:
    void TurnTo(std::size_t page, CardFace& card);

    std::vector<CardFace> m_AllCalendarStates;
    std::size_t m_CurrentCalendarIndex = 0;
};

/// Counts the rank up or down, round and round.
class CyclingRule : public RankRule {
public:
    explicit CyclingRule(const ObstacleCyclingData& data) : m_IsAscending(data.m_Ascending) {}

    bool IsAscending() const { return m_IsAscending; }
    Outcome Draw(CardFace& card) override;
    void UndoDraw(CardFace& card) override;

private:
    bool m_IsAscending;
};

/// Shows its back after every other draw, and nothing fits it then.
class FlippingRule : public RankRule {
public:
    explicit FlippingRule(const ObstacleFlippingData& data) : m_IsBackSided(data.m_StartingBackSided) {}

    bool BackSided() const { return m_IsBackSided; }
    CardWish Wish(const CardFace& card) const override;
    bool Takes(const CardFace& card, const CardFace& top) const override;
    bool IsColorClearable(const CardFace& card, SuitSet colour) const override;
    Outcome ColorClear(SuitSet colour) override;
    Outcome Draw(CardFace& card) override;
    void UndoDraw(CardFace& card) override { Draw(card); }

private:
    bool m_IsBackSided;
};

/// Counts the draws down, and ends the level with the last.
class ClockRule : public RankRule {
public:
    explicit ClockRule(const ObstacleClockData& data) : m_NumTurnUntilGameOver(data.m_NumTurn) {}

    int NumTurnUntilGameOver() const { return m_NumTurnUntilGameOver; }
    Outcome ColorClear(SuitSet colour) override;
    Outcome Draw(CardFace& card) override;
    void UndoDraw(CardFace&) override { ++m_NumTurnUntilGameOver; }

private:
    int m_NumTurnUntilGameOver;
};

}  // namespace voyage
