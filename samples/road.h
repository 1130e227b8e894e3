#pragma once

#include "engine/base/ref.h"
#include "engine/scene/component.h"

namespace voyage {

class Spline;

/// Drives the camera along a way over the ground, and names the stop that was tapped last.
class RoadTrip : public Component {
public:
    void Describe(Members& members) override;
    const std::string& LastStop() const { return m_LastStop; }

protected:
    void FrameStep() override;

private:
    Ref<Spline> m_Way;
    float m_SecondsForAll = 4;
    float m_Part = 0;
    std::string m_LastStop;
};

}  // namespace voyage
