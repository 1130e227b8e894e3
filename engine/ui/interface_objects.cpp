/*
 * Converts between an object's space and the view, and lists or finds the objects that can be
 * seen. A search starts with a full walk over all active roots, then drops what does not match the
 * path. Nothing is kept between calls, so each result describes only the moment of the call.
 */
#include "engine/ui/interface_objects.h"

#include <algorithm>

#include <glm/mat4x4.hpp>

#include "engine/scene/scene_object.h"
#include "engine/ui/interface_root.h"
#include "engine/ui/interface_walk.h"

namespace voyage {
namespace {

class ListingWalk : public InterfaceWalk {
public:
    std::vector<VisibleObject> m_Found;

private:
    void Meet(const Seen& seen) override {
        const Rect& place = seen.m_Place;
        // Starting from infinity, the first corner sets both ends. All four corners are needed
        // because the object may be turned: a square of side 1 turned by 45 degrees needs about
        // 1.41 each way.
        Vector2 low{INFINITY, INFINITY}, high{-INFINITY, -INFINITY};
        for (const float x : {place.x, place.x + place.width})
            for (const float y : {place.y, place.y + place.height}) {
                const Vector2 corner = seen.m_At({x, y});
                low = {std::min(low.x, corner.x), std::min(low.y, corner.y)};
                high = {std::max(high.x, corner.x), std::max(high.y, corner.y)};
            }
        m_Found.push_back({&seen.m_Object, {low.x, low.y, high.x - low.x, high.y - low.y}});
    }
};

std::string_view PlainName(const SceneObject& object) {
    constexpr std::string_view COPY = "(Clone)";
    std::string_view name = object.Name();
    if (name.ends_with(COPY))
        name.remove_suffix(COPY.size());
    return name;
}

bool IsAt(const SceneObject& object, std::string_view path) {
    const auto slash = path.rfind('/');
    const std::string_view name = slash == path.npos ? path : path.substr(slash + 1);
    if (object.Name() != name && PlainName(object) != name)
        return false;
    if (slash == path.npos)
        return true;
    // Levels may be skipped: "PausePopup/Help" also finds Help in a panel inside PausePopup. When
    // one object above has the right name but the rest of the path fails there, the search goes on
    // further up.
    for (const SceneObject* above = object.Parent(); above; above = above->Parent())
        if (IsAt(*above, path.substr(0, slash)))
            return true;
    return false;
}

}  // namespace

Affine ToView(const SceneObject& object) {
    const glm::mat4& world = object.WorldMatrix();
    // glm stores columns first: columns 0 and 1 hold the axes and column 3 the position. Depth is
    // dropped.
    return {world[0][0], world[0][1], world[1][0], world[1][1], world[3][0], world[3][1]};
}

Vector2 FromView(const SceneObject& object, Vector2 place) {
    return ToView(object).Inverse()(place);
}

std::vector<VisibleObject> VisibleObjects() {
    ListingWalk walk;
    for (InterfaceRoot* root : InterfaceRoot::All())
        walk.Visit(root->Object());
    return std::move(walk.m_Found);
}

std::vector<VisibleObject> FindVisible(std::string_view path) {
    std::vector<VisibleObject> found = VisibleObjects();
    std::erase_if(found, [path](const VisibleObject& visible) { return !IsAt(*visible.m_Object, path); });
    // The walk lists from back to front, so turning the list round puts the topmost first.
    std::reverse(found.begin(), found.end());
    return found;
}

}  // namespace voyage
