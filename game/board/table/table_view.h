#pragma once

#include "game/board/rules/level_plan.h"
#include "game/board/rules/player_view.h"

namespace voyage {

/// The running level as its player sees it at this moment, for those who play it by program.
class TableView : public PlayerView {
public:
    TableView();

    /// Whether a move is possible now: nothing moves, and nobody else is at it.
    static bool IsReady();
    /// The card, or the house pile for `DRAW`. Empty when there is nothing to draw.
    Ref<Component> PlaceOf(int card) const;

    int CardCount() const override { return static_cast<int>(m_Cards.size()); }
    bool IsGone(int) const override { return false; }
    CardFace FaceOf(int card) const override;
    bool IsOpen(int card) const override;
    bool IsMarked(int card) const override;
    bool IsInTheWay(int card) const override { return m_Plan.m_Cards[card].m_IsInTheWay; }
    const ObstacleRule* ObstacleOf(int card) const override;
    bool CanPlay(int card) const override;
    const std::vector<int>& CardsUnder(int card) const override { return m_Plan.m_Cards[card].m_Under; }
    int CountFreed(int card) const override;
    int HouseCards() const override;
    const LevelChallengeBase* Objective() const override;

private:
    std::vector<Ref<Card>> m_Cards;
    LevelPlan m_Plan;                                        ///< who lies on whom among them
    std::vector<std::unique_ptr<ObstacleRule>> m_Obstacles;  ///< for cards that have not turned up yet
};

}  // namespace voyage
