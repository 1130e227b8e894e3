#include "game/map/city/city_scenery.h"

#include <algorithm>
#include <cmath>

#include "engine/draw/world/sprite_renderer.h"
#include "engine/scene/scene_object.h"
#include "game/map/city/ribbon.h"

namespace voyage {
namespace {

constexpr float UNIT = .1f;  // of the world for one of a picture
constexpr int HOUSES = 3, TREES = 2, PROPS = 3;
/// By the number of the sight. The first is the best known, so the road ends with it.
constexpr int BENDS_OF_SIGHTS[] = {11, 2, 3, 5, 6, 8};
constexpr float SIGHT_SCALE = 1.35f, PROP_SCALE = .7f, BOAT_SCALE = .7f;
constexpr float FIRST_HOUSE = 34, LAST_HOUSE = 170;  // beside the axis
constexpr float BETWEEN_ROWS = 24;
constexpr int GROVES_PER_BEND = 26;
constexpr float LAST_GROVE = 100;
constexpr float SIGHT_FROM_BANK = 15, PROP_FROM_BANK = 5;
constexpr float SQUARE_BEHIND_BEND = 4, BOAT_BEFORE_BEND = 5;
constexpr float SQUARE_DEPTH = 16, ROOM_BEFORE = 5, ROOM_BEHIND = 8;
constexpr float SOLID = .8f;  // of a picture's width; neighbours may overlap the rest

float HalfWidth(const Sprite& sprite) {
    return sprite.Size().x * UNIT / 2;
}

}  // namespace

void CityScenery::Describe(Members& members) {
    members.Field("m_City", m_City);
    members.Field("m_Boats", m_Boats);
    members.Field("m_Road", m_Road);
    members.Field("m_River", m_River);
    members.Field("m_Sights", m_Sights);
}

void CityScenery::Created() {
    std::seed_seq seed(m_City.begin(), m_City.end());
    m_Dice.seed(seed);
    AddSquares();
    AddBoats();
    for (float z = BETWEEN_ROWS / 2; z < m_Road->Length(); z += BETWEEN_ROWS) {
        AddHouses(z, -1);
        AddHouses(z + BETWEEN_ROWS / 2, 1);
    }
    AddTrees();
}

void CityScenery::AddSquares() {
    std::vector<Sprite> props;
    for (int number = 1; number <= PROPS; ++number)
        if (const Sprite prop = Picture("prop", number); std::ranges::count(m_Boats, prop) == 0)
            props.push_back(prop);
    std::size_t nextProp = 0;
    for (int bend = 1; bend < m_Road->BendCount(); ++bend) {
        const auto sight = std::ranges::find(BENDS_OF_SIGHTS, bend);
        const int number = static_cast<int>(sight - BENDS_OF_SIGHTS) + 1;
        if (sight != std::end(BENDS_OF_SIGHTS))
            AddToSquare(Picture("sight", number), bend, SIGHT_FROM_BANK, SIGHT_SCALE).SetParent(m_Sights.Get());
        else if (!props.empty())
            AddToSquare(props[nextProp++ % props.size()], bend, PROP_FROM_BANK, PROP_SCALE);
    }
}

SceneObject& CityScenery::AddToSquare(const Sprite& sprite, int bend, float fromBank, float scale) {
    const float z = m_Road->BendAt(bend) + SQUARE_BEHIND_BEND;
    const float fromMiddle = m_River->Width() / 2 + fromBank + HalfWidth(sprite) * scale;
    return Add(sprite, m_River->SideAt(z) - std::copysign(fromMiddle, m_Road->SideAt(z)), z, scale,
               SQUARE_DEPTH * scale);
}

void CityScenery::AddBoats() {
    for (int bend = 2; bend < m_Road->BendCount() && !m_Boats.empty(); bend += 2) {
        const float z = m_Road->BendAt(bend) - BOAT_BEFORE_BEND;
        Add(m_Boats[bend / 2 % m_Boats.size()], m_River->SideAt(z), z, BOAT_SCALE, 0);
    }
}

/// Wall to wall, with a gap after a few of them.
void CityScenery::AddHouses(float z, float side) {
    for (float edge = FIRST_HOUSE + Between(0, 10); edge < LAST_HOUSE; edge += Between(10, 26)) {
        const int first = static_cast<int>(Between(0, HOUSES)), count = static_cast<int>(Between(3, 6));
        for (int i = first; i < first + count; ++i) {
            const Sprite house = Picture("house", i % HOUSES + 1);
            const float halfWall = HalfWidth(house) - .5f;  // the picture has room for a shadow
            const float x = side * (edge + halfWall);
            if (IsFree(house, x, z))
                Add(house, x, z, 1, ROOM_BEFORE);
            edge += 2 * halfWall;
        }
    }
}

void CityScenery::AddTrees() {
    for (int grove = 0; grove < GROVES_PER_BEND * m_Road->BendCount(); ++grove) {
        const Sprite tree = Picture("tree", grove % TREES + 1);
        const float across = Between(-1, 1), z = Between(0, m_Road->Length());
        float x = across * std::abs(across) * LAST_GROVE;  // more of them near the road
        for (int count = static_cast<int>(Between(2, 4)); count > 0; --count, x += 2 * HalfWidth(tree))
            if (IsFree(tree, x, z))
                Add(tree, x, z + Between(0, 1), Between(.85f, 1), ROOM_BEFORE);
    }
}

bool CityScenery::IsFree(const Sprite& sprite, float x, float z) const {
    const float halfWidth = HalfWidth(sprite);
    const auto touches = [&](const Ribbon& ribbon, float at) {
        return std::abs(ribbon.SideAt(at) - x) < halfWidth + ribbon.Width() / 2;
    };
    // Seen from above at a slant, it covers about twice its height of the ground behind it.
    for (float at = z - 4; at < z + 2 * sprite.Size().y * UNIT; ++at)
        if (touches(*m_Road, at))
            return false;
    return !touches(*m_River, z) && std::ranges::none_of(m_Plots, [&](const Plot& plot) {
        return x + halfWidth * SOLID > plot.m_Left && x - halfWidth * SOLID < plot.m_Right && z > plot.m_Near &&
               z < plot.m_Far;
    });
}

SceneObject& CityScenery::Add(const Sprite& sprite, float x, float z, float scale, float room) {
    SceneObject& object = SceneObject::Make(sprite.Name(), &Object());
    object.SetPosition({x, 0, z});
    object.SetScale(Vector3(100 * UNIT * scale));
    object.AddComponent<SpriteRenderer>().SetSprite(sprite);
    const float halfWidth = HalfWidth(sprite) * scale * SOLID;
    m_Plots.push_back({x - halfWidth, x + halfWidth, z - room, z + ROOM_BEHIND});
    return object;
}

Sprite CityScenery::Picture(const std::string& kind, int number) const {
    return Sprite::Named(m_City + "/" + kind + "_" + std::to_string(number));
}

float CityScenery::Between(float least, float most) {
    return std::lerp(least, most, static_cast<float>(m_Dice() % 1000) / 1000);
}

}  // namespace voyage
