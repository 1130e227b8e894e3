/*
 * Shows what a draw has done to a calendar, cycling, flipping or clock obstacle. Obstacle gives
 * the card its new rank before it calls OnChanged, so the views can be fed from the card. For the
 * first three a draw and its undo play the same animation, and differ only in where they end.
 */
#include "game/board/obstacles/kinds/draw_obstacles.h"

#include "game/board/cards/card.h"
#include "game/board/effects/fx_cycling.h"
#include "game/board/obstacles/views/draw_views.h"
#include "game/board/rules/obstacles/draw_rules.h"

namespace voyage {

void ObstacleCalendar::OnChanged(Cause cause, const Outcome&) {
    auto* view = View<ObstacleCalendarVisualController>();
    if (!view)
        return;
    // Set before the flip, so that the view turns to the new rank and not to the old one.
    view->SetCurrentValue(m_MyCard->m_CardInfos.m_Type, m_MyCard->m_CardInfos.m_Symbol);
    if (cause == Cause::SHOW) {
        m_MyCard->SetRankHidden(true);  // it shows the ranks itself
        view->Refresh();
    } else if (cause == Cause::DRAW || cause == Cause::UNDO)
        view->FlipCalendar();
}

void ObstacleCycling::OnChanged(Cause cause, const Outcome&) {
    auto* view = View<FXCycling>();
    if (!view)
        return;
    view->SetNewInfos(m_MyCard->m_CardInfos.m_Type, m_MyCard->m_CardInfos.m_Symbol);
    if (cause == Cause::SHOW) {
        m_MyCard->SetRankHidden(true);  // it shows the ranks itself
        view->SetCyclingType(RuleAs<CyclingRule>().IsAscending());
        view->RefreshVisual();
    } else if (cause == Cause::DRAW || cause == Cause::UNDO) {
        Play(AudioID_Global::ob_cycling);
        view->Cycling();
    }
}

void ObstacleFlipping::OnChanged(Cause cause, const Outcome&) {
    if (cause == Cause::SHOW)
        ShowSide();
    // The sides are switched in HideObstacle, not here: changed at once, the new side would show
    // before the card has turned.
    if (cause == Cause::DRAW || cause == Cause::UNDO) {
        Play(AudioID_Global::ca_deal);
        m_MyCard->TurnCard(false);
    }
}

void ObstacleFlipping::HideObstacle(bool i_Hide) {
    Obstacle::HideObstacle(i_Hide);
    ShowSide();
}

void ObstacleFlipping::ShowSide() {
    const bool isBack = RuleAs<FlippingRule>().BackSided();
    // The effect or either of its sides may be missing, and is then passed over.
    for (const auto& [name, isShown] : {std::pair("spriteFront", !isBack), {"spriteBack", isBack}})
        if (SceneObject* side = m_ObstacleFX ? m_ObstacleFX->Object().Find(name) : nullptr)
            side->SetActive(isShown);
}

int ObstacleClock::NumTurnUntilGameOver() const {
    return RuleAs<ClockRule>().NumTurnUntilGameOver();
}

void ObstacleClock::OnChanged(Cause cause, const Outcome& outcome) {
    if (auto* view = View<ObstacleClockVisualController>())
        view->SetTime(NumTurnUntilGameOver());
    // A draw that sets the bomb off is no tick: Apply has already passed on that deed, so only the
    // time is updated. An undo sounds, but without the effect for a lost turn.
    const bool hasTicked = cause == Cause::DRAW && outcome.m_Deed != Outcome::Deed::EXPLODE;
    if (hasTicked)
        m_MyCard->ShowAtPlace("fxObstacleClock_Decrease");
    if (hasTicked || cause == Cause::UNDO)
        Play(AudioID_Global::ob_clock_progress);
}

}  // namespace voyage
