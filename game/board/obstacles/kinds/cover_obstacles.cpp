/*
 * Shows and sounds the changes of boxes, baggage, vines, passports and stamps. The rules decide
 * what changes; OnChanged reads their new state and passes it to the view, which may be missing,
 * while the sounds play regardless. DelayOfRemoval gives the time that the last animation needs
 * before the obstacle goes.
 */
#include "game/board/obstacles/kinds/cover_obstacles.h"

#include <algorithm>
#include <utility>

#include "game/board/cards/card.h"
#include "game/board/obstacles/views/cover_views.h"
#include "game/board/piles/card_stack.h"
#include "game/board/rules/obstacles/cover_rules.h"
#include "game/board/table/game_board_manager.h"

namespace voyage {
namespace {

constexpr float STAMPING_TIME = 1, LIGHTNING_TIME = 1;
constexpr float AFTER_ITS_FLOWER = 0.05f;

bool IsLightningStriking() {
    return GameBoardManager::Instance()->m_CardsStack->HasDefuse();
}

// A stamp's colour is its distance from BLUE_STAMP, so the stamp keys must stand together in the
// enum, with blue as 0.
int ColourOf(ObstacleKey stamp) {
    return static_cast<int>(stamp) - static_cast<int>(ObstacleKey::BLUE_STAMP);
}

}  // namespace

std::string ObstacleBox::GetFXName() const {
    return RuleAs<BoxRule>().IsBig() ? "FX_ObstacleBigBox" : "FX_ObstacleSmallBox";
}

void ObstacleBox::OnChanged(Cause cause, const Outcome&) {
    Play(cause == Cause::SHOW ? AudioID_Global::ob_box_appear : AudioID_Global::ob_box_open);
}

void ObstacleBaggage::OnChanged(Cause cause, const Outcome&) {
    const int bags = std::max(RuleAs<BaggageRule>().Bags(), 0);
    const int before = std::exchange(m_BagsShown, bags);
    if (auto* view = View<ObstacleBaggageVisualController>()) {
        view->RefreshCardBaggage(bags);
        // From 3 bags to 1 the view is told 1 and then 2, one call for each bag gone. When bags
        // come back the loop doesn't run, and RefreshCardBaggage alone shows them.
        for (int bag = bags; bag < before; ++bag)
            view->UpdateBaggagesCount(bag);
    }
    if (cause == Cause::SHOW)
        return;
    m_MyCard->ShowAtPlace("fxObstacleBaggage_Clear");
    Play(bags < before ? AudioID_Global::ob_baggage_goes_feed : AudioID_Global::ob_baggage_return_feed);
}

float ObstacleBaggage::DelayOfRemoval(Cause) const {
    return IsLightningStriking() ? LIGHTNING_TIME : 0;
}

// A key plays the loss of a flower, whereas other causes just set the count. m_IsDone is asked as
// well, since a vine may end by something other than a key.
void ObstacleVine::OnChanged(Cause cause, const Outcome& outcome) {
    auto* view = View<ObstacleVineVisualController>();
    if (view && cause == Cause::KEY)
        view->UpdateFlowersCount(Rule().KeysMissing());
    else if (view)
        view->RefreshCardFlower(Rule().KeysMissing());
    if (cause == Cause::KEY)
        Play(AudioID_Global::ob_baggage_goes_feed);
    if (cause == Cause::KEY || outcome.m_IsDone)
        m_MyCard->ShowAtPlace("fxObstacleVine_Clear");
}

float ObstacleVine::DelayOfRemoval(Cause cause) const {
    if (cause != Cause::KEY)
        return 0;
    return IsLightningStriking() ? LIGHTNING_TIME : AFTER_ITS_FLOWER;
}

void ObstaclePassport::OnChanged(Cause cause, const Outcome& outcome) {
    auto* view = View<ObstaclePassportVisualController>();
    // Two separate tests, with the colour first: a passport that is done as soon as it shows still
    // gets its colour before the stamp.
    if (view && cause == Cause::SHOW)
        view->InitPassport(ColourOf(Rule().KeyWanted()));
    if (view && outcome.m_IsDone)
        view->StampPassport();
}

float ObstaclePassport::DelayOfRemoval(Cause) const {
    return STAMPING_TIME;
}

void ObstacleStamp::OnChanged(Cause cause, const Outcome&) {
    if (auto* view = View<ObstacleStampVisualController>(); view && cause == Cause::SHOW)
        view->InitStamp(ColourOf(Rule().KeyHeld()));
}

}  // namespace voyage
