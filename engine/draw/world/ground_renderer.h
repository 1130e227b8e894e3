#pragma once

#include <vector>

#include "engine/draw/world/world_renderer.h"

namespace voyage {

/// Level ground up to the horizon of an upright camera that looks along the z axis: sheets of plain paper one behind
/// the other, whose swinging edges look like hills. Only what the camera sees is laid out, so it has no end.
class GroundRenderer : public WorldRenderer {
public:
    void Describe(Members& members) override;
    void Draw(const WorldView& view, float opacity) const override;

private:
    /// How far from the origin a sheet begins, so far to its side.
    float EdgeAt(int sheet, float x) const;

    std::vector<Color> m_Colors{Color()};  ///< of the sheets, by turns
    float m_Depth = 20;                    ///< of a sheet
    float m_Swing = 0;                     ///< of its edge, to each side
};

}  // namespace voyage
