#pragma once

#include "engine/scene/members.h"

namespace voyage {

/// Weights of the special cards for one group of players.
struct TuningSpecial : Record {
    float m_ColorClear = 0;
    float m_ThunderBolt = 0;
    float m_FlyBy = 0;
    float m_Joker = 0;

    void Describe(Members& members) override;
};

}  // namespace voyage
