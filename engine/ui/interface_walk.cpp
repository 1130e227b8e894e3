/*
 * Walks an object tree depth first, each parent before its children, and multiplies opacity on the
 * way down: 0.5 inside 0.5 arrives as 0.25.
 */
#include "engine/ui/interface_walk.h"

#include "engine/scene/scene_object.h"
#include "engine/ui/interface_objects.h"

namespace voyage {

void InterfaceWalk::Visit(SceneObject& object, float opacityAbove) {
    const float opacity = opacityAbove * object.Opacity() * object.GetMotion().m_Opacity;
    if (!object.IsActiveSelf())
        return;
    if (opacity <= 0)
        return MeetFaded(object);
    const Seen seen{object, object.LocalRect(), ToView(object), opacity};
    Meet(seen);
    // Without children neither clip call is made, and a false from BeginClip skips both the
    // children and EndClip, so the two stay paired.
    if (object.ChildCount() == 0 || (object.Clips() && !BeginClip(seen)))
        return;
    for (int i = 0; i < object.ChildCount(); ++i)
        Visit(object.Child(i), opacity);
    if (object.Clips())
        EndClip();
}

}  // namespace voyage
