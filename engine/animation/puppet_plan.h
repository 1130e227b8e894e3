#pragma once

#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/animation/animator_graph.h"
#include "engine/draw/affine.h"
#include "engine/draw/sprite.h"

namespace voyage {

/// A part of a puppet, pinned to another one. Places are in picture units, y up.
struct PuppetJoint {
    int m_Parent = -1;
    Vector2 m_Pin{0, 0};
    float m_Turn = 0;    ///< at rest
    float m_Shadow = 0;  ///< how high it lies above what is behind it
    bool m_IsFlipped = false;
    bool m_IsLevel = false;  ///< turns with nobody
    Sprite m_Look;           ///< at rest
};

/// How one joint is held.
struct JointPose {
    Vector2 m_Move{0, 0};
    float m_Turn = 0;
    Sprite m_Look;

    friend bool operator==(const JointPose&, const JointPose&) = default;
};
using PuppetPose = std::vector<JointPose>;

/// A jointed figure of paper and all that it can do: content/art/people/NAME/puppet.json. It never changes once it is
/// read; all puppets of that name share it.
class PuppetPlan {
public:
    /// Null when there is no such puppet. A file that cannot be read is an error.
    static std::shared_ptr<const PuppetPlan> Named(std::string_view name);

    const std::string& Name() const { return m_Name; }
    /// For each action the states NameIN and NameOUT, and one for each movement by itself.
    const AnimatorGraphPointer& Graph() const { return m_Graph; }
    const std::vector<PuppetJoint>& Joints() const { return m_Joints; }
    const std::vector<int>& DrawingOrder() const { return m_DrawingOrder; }

    PuppetPose PoseAt(const Clip& clip, float time) const;
    /// All pictures that a movement shows, some of them several times.
    std::vector<Sprite> LooksIn(const Clip& clip) const;
    /// Where each joint is, counted from the puppet's foot.
    std::vector<Affine> Places(const PuppetPose& pose) const;

private:
    friend PuppetPlan ReadPuppetPlan(std::string_view name, std::string_view puppetJson, std::string_view actionsJson);

    struct LookKey {
        float m_Time;
        Sprite m_Look;
    };
    struct JointTracks {
        Curve m_X, m_Y, m_Turn;
        std::vector<LookKey> m_Looks;
    };

    std::string m_Name;
    AnimatorGraphPointer m_Graph;
    std::vector<PuppetJoint> m_Joints;
    std::vector<int> m_DrawingOrder;
    std::map<std::string, std::vector<JointTracks>, std::less<>> m_Movements;  ///< by clip; one for each joint
};

using PuppetPlanPointer = std::shared_ptr<const PuppetPlan>;
const ValueType& TypeOf(const PuppetPlanPointer*);

}  // namespace voyage
