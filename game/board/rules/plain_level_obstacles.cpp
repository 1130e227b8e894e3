/*
 * Carries out what the obstacles' rules answer. An Outcome goes to Apply, which queues a finished
 * obstacle for Settle, has Do work the deed and takes a dropped card off; RemoveObstacle deals
 * with the queued ones later. Deeds can lead back to Apply, as a key does with the cards that want
 * it. The spotlight count bears on the whole board, so CountSpotlights refreshes each card.
 */
#include <utility>

#include "game/board/rules/obstacles/rank_rules.h"
#include "game/board/rules/picking.h"
#include "game/board/rules/plain_level.h"

namespace voyage {

// They come.

void PlainLevel::PutObstacle(int card, ObstacleKind kind) {
    m_Cards[card].m_Obstacle = ObstacleRule::Read(kind)();
    if (kind == ObstacleKind::Spotlight)
        CountSpotlights(+1);
    ShowObstacle(card);
    // The card lies open already and is not turned up again; this lets a snowman join the turns.
    Uncover(card);
}

void PlainLevel::ShowObstacle(int card) {
    Apply(card, m_Cards[card].m_Obstacle->Show(m_Cards[card].m_Face));
}

void PlainLevel::Widen(int card) {
    // Once for each card, or the same covers would raise the counts a second time.
    if (std::exchange(m_Cards[card].m_IsWide, true))
        return;
    for (const LevelPlan::Cover& cover : m_Cards[card].m_Plan->m_BoxCovers)
        if (!m_Cards[cover.m_Above].m_IsGone && !m_Cards[cover.m_Under].m_IsGone)
            AddCover(cover);
}

void PlainLevel::CountSpotlights(int change) {
    m_Spotlights += change;
    for (int card = 0; card < CardCount(); ++card)
        Refresh(card);
}

// They act.

void PlainLevel::Apply(int card, const Outcome& outcome) {
    if (!outcome.m_HasChanged)
        return;
    if (outcome.m_IsDone) {
        // Until Settle removes it, IsListening passes the card over, so an obstacle that is done
        // hears of no further event.
        m_Cards[card].m_IsLeaving = true;
        m_Leaving.push_back(card);
        if (ObstacleOf(card)->Kind() == ObstacleKind::Spotlight)  // what lay in the dark sees it being played
            CountSpotlights(-1);
    }
    Do(card, outcome.m_Deed);
    Refresh(card);
    if (outcome.m_TakesTopCard)
        TakeTopCard();
    if (outcome.m_DropsCard) {
        Score(card);
        Remove(card);
    }
}

void PlainLevel::Do(int card, Outcome::Deed deed) {
    switch (deed) {
        using enum Outcome::Deed;
        case NONE:
            break;
        case DEAL_FACE:
            DealFace(card);
            break;
        case RAIN:
            for (const int other : PickSome(Select([this](int c) { return PlainOf(c).CanTakeCloud(); }),
                                            StormRule::MaxAmountOfCardToAddCloud))
                PutObstacle(other, ObstacleKind::Cloud);
            break;
        case BLOW_ON:
            m_Winds.push_back(card);
            break;
        case THROW_SNOW:
            ThrowSnow(card);
            break;
        case THAW:
            for (const int frozen : m_Snowmen.Thaw()) {
                m_Cards[frozen].m_IsFrozen = false;
                Refresh(frozen);
            }
            break;
        case USE_KEY:
            // The key's own rule is read throughout, so callers do the deed before they remove the
            // card.
            for (int other = 0; other < CardCount(); ++other)
                if (IsListening(other) && ObstacleOf(other)->KeyWanted() == ObstacleOf(card)->KeyHeld())
                    Apply(other, m_Cards[other].m_Obstacle->TakeKey());
            break;
        case EXPLODE:
            m_HasExploded = true;
            break;
    }
}

void PlainLevel::ThrowSnow(int snowman) {
    if (!m_Snowmen.IsTurnOf(snowman))
        return;
    if (const auto hit = m_Snowmen.Throw(Select([this](int card) { return PlainOf(card).CanTakeIce(); }))) {
        m_Cards[*hit].m_IsFrozen = true;
        Refresh(*hit);
    }
}

void PlainLevel::MoveWinds() {
    SortFromLeft(m_Winds);
    for (const int from : m_Winds) {
        // Asked anew for each wind, as the last one has filled one place and left another. With
        // two winds and one free card, the first moves there and the second can take the place it
        // left.
        const auto places = Select([this](int card) { return PlainOf(card).CanTakeWind(m_Spotlights > 0); });
        if (places.empty())
            break;
        PutObstacle(PickOne(places), ObstacleKind::Windy);
        ForgetObstacle(from);
    }
    m_Winds.clear();
}

// They go.

void PlainLevel::RemoveObstacle(int card) {
    const ObstacleRule& obstacle = *ObstacleOf(card);
    // Scored first, while the obstacle still sets the points.
    if (obstacle.Scores())
        Score(card);
    switch (obstacle.GetRemoveType()) {
        case ObstacleRule::REMOVE_TYPE::ClearObstacle:
            // The card stays but its box is gone, so what lay under the box is released.
            if (!m_Cards[card].m_Plan->m_BoxCovers.empty())
                RemoveCovers(card);
            return ForgetObstacle(card);
        case ObstacleRule::REMOVE_TYPE::ClearCard:
            return Remove(card);
        case ObstacleRule::REMOVE_TYPE::CardMoveToStack:
            return MoveToStack(card);
    }
}

void PlainLevel::ForgetObstacle(int card) {
    const ObstacleKind kind = PlainOf(card).m_Obstacle;
    const bool wasLeaving = std::exchange(m_Cards[card].m_IsLeaving, false);
    m_Cards[card].m_Obstacle = nullptr;
    if (kind == ObstacleKind::Oil)
        m_Snowmen.Leave(card);
    // Apply has counted a leaving spotlight already; one that is blasted or flown by is counted
    // off here.
    if (kind == ObstacleKind::Spotlight && !wasLeaving)
        CountSpotlights(-1);
    Refresh(card);
}

}  // namespace voyage
