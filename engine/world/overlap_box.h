#pragma once

#include <array>
#include <string>

#include "engine/scene/component.h"

namespace voyage {

/// A flat box that turns, grows and moves with its object, and feels other boxes. Both objects' components hear of the
/// begin and the end of an overlap (`Component::OverlapBegan`, `OverlapEnded`), before the next frame step. The same
/// box is what a tap finds (`Picker`).
class OverlapBox : public Component {
public:
    void Describe(Members& members) override;

    Vector2 Offset() const { return m_Offset; }
    void SetOffset(Vector2 offset) { m_Offset = offset; }
    Vector2 Size() const { return m_Size; }
    void SetSize(Vector2 size) { m_Size = size; }
    const std::string& Layer() const { return m_Layer; }
    void SetLayer(std::string layer) { m_Layer = std::move(layer); }

    /// In the world, one after the other around the box.
    std::array<Vector2, 4> Corners() const;

protected:
    void Enabled() override;
    void Disabled() override;

private:
    Vector2 m_Offset{0, 0};
    Vector2 m_Size{1, 1};
    std::string m_Layer;
};

}  // namespace voyage
