#pragma once

#include "game/board/obstacles/obstacle_data.h"
#include "game/board/rules/obstacles/obstacle_rule.h"

namespace voyage {

/// An obstacle that leaves its card a rank, and goes when the card is played as any other. A spotlight is no more than
/// this; what it does to the others stands in `PlainCard`.
class RankRule : public ObstacleRule {
public:
    REMOVE_TYPE GetRemoveType() const override { return REMOVE_TYPE::CardMoveToStack; }
    bool KeepsRank() const override { return true; }
    CardWish Wish(const CardFace& card) const override;
    bool Takes(const CardFace& card, const CardFace& top) const override;
    bool IsColorClearable(const CardFace& card, SuitSet colour) const override;
    Outcome Tap(const CardFace& top) override;
    Outcome ColorClear(SuitSet colour) override;

protected:
    /// What it does when it is matched.
    virtual Outcome::Deed Completion() const { return Outcome::Deed::NONE; }
};

/// Costs a match, and the card that fitted; its own card stays.
class CloudRule : public RankRule {
public:
    REMOVE_TYPE GetRemoveType() const override { return REMOVE_TYPE::ClearObstacle; }
    Outcome Tap(const CardFace&) override { return {.m_HasChanged = true, .m_TakesTopCard = true, .m_IsDone = true}; }
};

/// A cloud that moves on with every draw.
class WindRule : public CloudRule {
public:
    Outcome Draw(CardFace&) override { return {true, Outcome::Deed::BLOW_ON}; }
};

/// Leaves clouds on other cards, unless lightning strikes it.
class StormRule : public RankRule {
public:
    static constexpr int MaxAmountOfCardToAddCloud = 3;

protected:
    Outcome::Deed Completion() const override { return Outcome::Deed::RAIN; }
};

/// Freezes a card with every draw; see `Snowmen`. However he goes, all ice goes with him.
class SnowmanRule : public RankRule {
public:
    Outcome Draw(CardFace&) override { return {true, Outcome::Deed::THROW_SNOW}; }
    Outcome::Deed Blast() const override { return Completion(); }
    Outcome::Deed FlyBy() const override { return Completion(); }

protected:
    Outcome::Deed Completion() const override { return Outcome::Deed::THAW; }
};

/// A flower, which wears down vines, or a stamp, which clears the passports of its colour.
class KeyRule : public RankRule {
public:
    KeyRule() = default;
    explicit KeyRule(const ObstacleStampData& data) : m_Key(KeyOf(data)) {}

    static ObstacleKey KeyOf(const ObstacleStampData& data);

    ObstacleKey KeyHeld() const override { return m_Key; }
    Outcome::Deed Blast() const override { return Completion(); }

protected:
    Outcome::Deed Completion() const override { return Outcome::Deed::USE_KEY; }

private:
    ObstacleKey m_Key = ObstacleKey::FLOWER;
};

}  // namespace voyage
