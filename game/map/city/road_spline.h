#pragma once

#include "game/map/city/ribbon.h"

namespace voyage {

/// The road of a city, with a place for each level at even distances along it.
class RoadSpline : public Ribbon {
public:
    void Describe(Members& members) override;

protected:
    void Created() override;

private:
    Ref<SceneObject> m_Places;  ///< holds them apart, as night doesn't darken them
    int m_Levels = 40;
    float m_FirstNodeAt = 0;
    float m_LastNodeAt = 1;
};

}  // namespace voyage
