#pragma once

#include <string>
#include <vector>

#include "engine/base/per_run.h"
#include "engine/scene/component.h"

namespace voyage {

/// What a ray through the 3D world can hit: a box, or the disc inside it, which is round about its z axis. It moves,
/// turns and grows with its object.
class RayBox : public Component {
public:
    void Describe(Members& members) override;

    const Vector3& Size() const { return m_Size; }
    void SetSize(const Vector3& size) { m_Size = size; }
    void SetRound(bool isRound) { m_IsRound = isRound; }
    const std::string& Layer() const { return m_Layer; }
    void SetLayer(std::string layer) { m_Layer = std::move(layer); }

    /// How far along the ray it is hit, in lengths of `direction`; below 0 when it is missed.
    float Hit(const Vector3& from, const Vector3& direction) const;
    /// All that are switched on.
    static const std::vector<RayBox*>& All() { return ms_All; }

protected:
    void Enabled() override;
    void Disabled() override;

private:
    Vector3 m_Center{0, 0, 0};
    Vector3 m_Size{1, 1, 1};
    bool m_IsRound = false;
    std::string m_Layer;

    static PerRun<std::vector<RayBox*>> ms_All;
};

}  // namespace voyage
