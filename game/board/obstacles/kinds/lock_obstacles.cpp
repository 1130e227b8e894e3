/*
 * Turns the opening of suit and colour locks into sounds and views. The suit locks run the shared
 * sounds of ObstacleBaseSuit first, then hand their view the locks that are still closed; the
 * colour lock asks its rule which colour went last.
 */
#include "game/board/obstacles/kinds/lock_obstacles.h"

#include "game/board/cards/card.h"
#include "game/board/obstacles/views/lock_views.h"

namespace voyage {

constexpr float UNLOCK_TIME = 0.5f;

void ObstacleBaseSuit::OnChanged(Cause cause, const Outcome& outcome) {
    // The tap that opens the last lock plays both sounds, this one and the completed one.
    if (cause == Cause::TAP || cause == Cause::COLOR_CLEAR)
        Play(AudioID_Global::ob_suit_fill);
    if (outcome.m_IsDone)
        Play(AudioID_Global::ob_suit_completed);
}

float ObstacleBaseSuit::DelayOfRemoval(Cause) const {
    return UNLOCK_TIME;
}

void ObstacleSuit::OnChanged(Cause cause, const Outcome& outcome) {
    ObstacleBaseSuit::OnChanged(cause, outcome);
    auto* view = View<ObstacleSuitVisualController>();
    if (view && cause == Cause::SHOW)
        view->InitSuit(Closed());
    if (cause == Cause::SHOW)
        return;
    m_MyCard->ShowAtPlace("fxObstacleSuit_Clear");
    if (view)
        view->Open(Closed());
}

void ObstacleChangingSuit::OnChanged(Cause cause, const Outcome& outcome) {
    ObstacleBaseSuit::OnChanged(cause, outcome);
    auto* view = View<ObstacleChangingSuitVisualController>();
    if (!view)
        return;
    // The locks come before the flip, so that the view turns to the new suits.
    view->SetLocks(Closed());
    if (cause == Cause::DRAW || cause == Cause::UNDO)
        view->FlipCard();
    else
        view->Refresh();
}

void ObstacleColor::OnChanged(Cause cause, const Outcome&) {
    auto* view = View<ObstacleColorVisualController>();
    if (cause == Cause::SHOW) {
        if (view)
            view->Close();
        return;
    }
    Play(AudioID_Global::ob_color_go);
    // What isn't red counts as black, so this may be reached only after a lock has opened.
    if (view && RuleAs<LockRule>().LastUnlocked() == CardSets::RED)
        view->RemoveRed();
    else if (view)
        view->RemoveBlack();
}

}  // namespace voyage
