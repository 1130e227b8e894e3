#pragma once

#include "game/map/city/ribbon.h"

namespace voyage {

/// The sea at one side of a map. Its bends are those of the shore, from where it reaches outwards by its width.
class Coast : public Ribbon {
public:
    bool Covers(float x, float z, float halfWidth) const override;
    float WaterAt(float z) const override;

protected:
    Surface MakeSurface() const override;

private:
    float Outwards() const { return SideAt(0) < 0 ? -1 : 1; }
};

}  // namespace voyage
