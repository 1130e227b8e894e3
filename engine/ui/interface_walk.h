#pragma once

#include "engine/draw/affine.h"

namespace voyage {

class SceneObject;

/// Goes through the interface objects that can be seen, in the order in which they are drawn. Drawing, finding what is
/// touched and listing what is visible are such walks.
class InterfaceWalk {
public:
    virtual ~InterfaceWalk() = default;
    void Visit(SceneObject& object, float opacityAbove = 1);

protected:
    struct Seen {
        SceneObject& m_Object;
        Rect m_Place;  ///< in its own space
        Affine m_At;   ///< from there to the view
        float m_Opacity;
    };
    virtual void Meet(const Seen& seen) = 0;
    /// An active object at opacity 0; nothing below it is met.
    virtual void MeetFaded(SceneObject&) {}
    /// What follows is seen only inside this object. False passes it over.
    virtual bool BeginClip(const Seen&) { return true; }
    virtual void EndClip() {}
};

}  // namespace voyage
