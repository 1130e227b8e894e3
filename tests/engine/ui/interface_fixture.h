#pragma once

#include "engine/input/input.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/interface_root.h"
#include "tests/engine/engine_fixture.h"

namespace voyage {

/// An interface root, and a way to put rectangles into it and to point at them.
class InterfaceTest : public EngineTest {
protected:
    explicit InterfaceTest(const Engine::Options& options = {})
        : EngineTest(options), m_Root(SceneObject::Make("Root")) {
        m_Root.AddComponent<InterfaceRoot>();
    }

    /// In the middle of its parent, moved by `place`.
    SceneObject& Add(const char* name, Vector2 place, Vector2 size, SceneObject* parent = nullptr) {
        SceneObject& object = SceneObject::Make(name, parent ? parent : &m_Root);
        LayoutRect layout;
        layout.m_Place = place;
        layout.m_Size = size;
        object.SetLayout(layout);
        return object;
    }

    void Press(Vector2 place) {
        Input::Get().Press(place);
        Frames(1);
    }
    void MoveTo(Vector2 place) {
        Input::Get().Move(place);
        Frames(1);
    }
    void Release(Vector2 place) {
        Input::Get().Release(place);
        Frames(1);
    }

    SceneObject& m_Root;
};

}  // namespace voyage
