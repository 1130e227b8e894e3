/*
 * Turns a kind and its layout text into a maker of obstacles. The text is read once into a
 * prototype rule, and the maker then hands out copies of it. Errors in the data therefore show up
 * while reading, not when an obstacle is made.
 */
#include "game/board/rules/obstacles/obstacle_rule.h"

#include "game/board/rules/obstacles/cover_rules.h"
#include "game/board/rules/obstacles/draw_rules.h"
#include "game/board/rules/obstacles/lock_rules.h"
#include "game/board/rules/obstacles/rank_rules.h"

namespace voyage {

template <class Rule>
ObstacleRule::Maker ObstacleRule::CopiesOf(Rule rule, ObstacleKind kind) {
    // Set before the capture, so that every copy reports the right kind. `KeyRule` serves two
    // kinds, so the class alone would not tell.
    rule.m_Kind = kind;
    // The prototype is captured by value and never played itself, so each obstacle begins in the
    // starting state and shares nothing with its sisters.
    return [rule] { return std::make_unique<Rule>(rule); };
}

template <class Rule, class Data>
ObstacleRule::Maker ObstacleRule::ReadRule(ObstacleKind kind, const std::string& text) {
    Data data;
    ReadObstacleData(text, data);
    return CopiesOf(Rule(data), kind);
}

ObstacleRule::Maker ObstacleRule::Read(ObstacleKind kind, const std::string& data) {
    switch (kind) {
        using enum ObstacleKind;
        // Kinds without settings ignore `data`. A flower uses the default key of `KeyRule`, while
        // a stamp reads its colour.
        case Cloud:
            return CopiesOf(CloudRule(), kind);
        case Windy:
            return CopiesOf(WindRule(), kind);
        case Storm:
            return CopiesOf(StormRule(), kind);
        case Spotlight:
            return CopiesOf(RankRule(), kind);
        case Oil:
            return CopiesOf(SnowmanRule(), kind);
        case Flower:
            return CopiesOf(KeyRule(), kind);
        case Stamp:
            return ReadRule<KeyRule, ObstacleStampData>(kind, data);
        case Calendar:
            return CopiesOf(CalendarRule(), kind);
        case Cycling:
            return ReadRule<CyclingRule, ObstacleCyclingData>(kind, data);
        case Flipping:
            return ReadRule<FlippingRule, ObstacleFlippingData>(kind, data);
        case Clock:
            return ReadRule<ClockRule, ObstacleClockData>(kind, data);
        case Color:
            return CopiesOf(ColorLockRule(), kind);
        case Suit:
            return ReadRule<SuitLockRule, ObstacleSuitData>(kind, data);
        case ChangingSuit:
            return ReadRule<ChangingLockRule, ObstacleChangingSuitData>(kind, data);
        case Box:
            return ReadRule<BoxRule, ObstacleBoxData>(kind, data);
        case Baggage:
            return ReadRule<BaggageRule, ObstacleBaggageData>(kind, data);
        case Vine:
            return ReadRule<VineRule, ObstacleVineData>(kind, data);
        case Passport:
            return ReadRule<PassportRule, ObstaclePassportData>(kind, data);
        case None:
        case Count:
            break;
    }
    // An empty function, which must be tested before it is called: calling it throws
    // `std::bad_function_call`.
    return {};
}

}  // namespace voyage
