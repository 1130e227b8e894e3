#pragma once

#include "game/core/managers/singleton.h"

namespace voyage {

/// The globe behind the choice of the city, a paper disc on a pin. It turns as the cities go by, and lives as long as
/// that scene.
class WorldMap : public Singleton<WorldMap> {
public:
    /// `delta` is the way from the first city to the last, 0 to 1.
    void ScrollChange(float delta);

    void Describe(Members& members) override;

protected:
    void FrameStep() override;

private:
    void Turn(float angle);

    // in degrees
    Ref<SceneObject> m_Map;
    float m_CurrentRot = 0;
    float m_FinalRot = 0;
    float m_Speed = 50;     ///< each second
    float m_Direction = 0;  ///< 1 or -1 turns it by itself until it is where it has to be
    float m_DeltaMin = -50;
    float m_DeltaMax = 50;
};

}  // namespace voyage
