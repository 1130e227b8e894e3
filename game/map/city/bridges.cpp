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
    members.Field("m_Lamp", m_Lamp);
    members.Field("m_Light", m_Light);
    members.Field("m_Lights", m_Lights);
}

void Bridges::Created() {
    Surface arches;
    for (int bend = 0; bend + 1 < m_Road->BendCount(); ++bend)
        AddBridge(bend, arches);
    Object().Get<MeshRenderer>()->SetSurface(std::move(arches));
}

float Bridges::Passing(int bend, float side) const {
    const auto isRight = [&](float z) { return m_Road->SideAt(z) - m_River->SideAt(z) > side; };
    float from = m_Road->BendAt(bend), to = m_Road->BendAt(bend + 1);
    while (to - from > .01f) {
        const float middle = (from + to) / 2;
        (isRight(middle) == isRight(from) ? from : to) = middle;
    }
    return from;
}

void Bridges::AddBridge(int bend, Surface& arches) const {
    const bool goesRight = m_Road->SideAt(m_Road->BendAt(bend)) < 0;
    const float nearKerb = m_Road->Width() * (goesRight ? KERB : -KERB);
    const auto passing = [&](int column) {
        return Passing(bend, m_River->Width() * SPAN * (static_cast<float>(column) / COLUMNS - .5f));
    };
    arches.AddPicture(COLUMNS, 1, [&](int column, int row) {
        return m_Road->PlaceAt(passing(column), nearKerb) - Vector3(0, HEIGHT * static_cast<float>(row), 0);
    });
    for (const int column : {0, COLUMNS / 2, COLUMNS}) {
        const Vector3 foot = m_Road->PlaceAt(passing(column), -nearKerb * 1.2f);
        Instantiate(*m_Lamp, &Object()).SetPosition(foot);
        Instantiate(*m_Light, m_Lights.Get()).SetPosition(foot);
    }
}

}  // namespace voyage
