/*
 * Finds where the road changes from one side of the river to the other and gathers arches for
 * these places in one surface. `Created` compares neighbouring bends, `AddBridge` lays out the
 * strip and `Passing` finds the distance for its columns.
 */
#include "game/map/city/bridges.h"

#include "engine/draw/world/mesh_renderer.h"
#include "engine/scene/scene_object.h"
#include "game/map/city/ribbon.h"

namespace voyage {
namespace {

constexpr int COLUMNS = 8;
constexpr float SPAN = 1.1f;  // of the river's width
constexpr float HEIGHT = 5.5f;
constexpr float KERB = .35f;  // of the road's width, from its middle

}  // namespace

void Bridges::Describe(Members& members) {
    members.Field("m_Road", m_Road);
    members.Field("m_River", m_River);
}

void Bridges::Created() {
    Surface arches;
    for (int bend = 0; m_River->IsThere() && bend + 1 < m_Road->BendCount(); ++bend)
        if (Beside(m_Road->BendAt(bend)) * Beside(m_Road->BendAt(bend + 1)) < 0)
            AddBridge(bend, arches);
    Object().Get<MeshRenderer>()->SetSurface(std::move(arches));
}

float Bridges::Beside(float z) const {
    return m_Road->SideAt(z) - m_River->SideAt(z);
}

float Bridges::Passing(int bend, float side) const {
    const auto isRight = [&](float z) { return Beside(z) > side; };
    float from = m_Road->BendAt(bend), to = m_Road->BendAt(bend + 1);
    // Halves the stretch and keeps the change of side between its ends: a stretch of 40 takes 12
    // halvings to get below .01.
    while (to - from > .01f) {
        const float middle = (from + to) / 2;
        (isRight(middle) == isRight(from) ? from : to) = middle;
    }
    return from;
}

void Bridges::AddBridge(int bend, Surface& arches) const {
    const bool goesRight = Beside(m_Road->BendAt(bend)) < 0;
    // Of the two kerbs this is the one with the smaller z: the right one where the road goes
    // right.
    const float nearKerb = m_Road->Width() * (goesRight ? KERB : -KERB);
    // With a river 20 wide, columns 0, 4 and 8 stand for -11, 0 and 11 beside its middle.
    const auto passing = [&](int column) {
        return Passing(bend, m_River->Width() * SPAN * (static_cast<float>(column) / COLUMNS - .5f));
    };
    arches.AddPicture(COLUMNS, 1, [&](int column, int row) {
        return m_Road->PlaceAt(passing(column), nearKerb) - Vector3(0, HEIGHT * static_cast<float>(row), 0);
    });
}

}  // namespace voyage
