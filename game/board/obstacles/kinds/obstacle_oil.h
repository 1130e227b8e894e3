#pragma once

#include "engine/base/per_run.h"
#include "game/board/obstacles/obstacle.h"
#include "game/board/rules/obstacles/snowmen.h"

namespace voyage {

/// The snowman. All those of a level take turns, and know the cards by their ids.
class ObstacleOil : public Obstacle {
public:
    static inline PerRun<Snowmen> ms_Snowmen;

    void OnCardChecked() override;
    void UnRegister() override;

protected:
    void OnChanged(Cause cause, const Outcome& outcome) override;
    bool AnswersDraw() const override;
};

}  // namespace voyage
