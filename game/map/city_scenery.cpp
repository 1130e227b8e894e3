/*
 * Places a city's pictures on both sides of its road in a layout that looks random but is worked
 * out from fixed numbers. Created puts up the sights, then the rows; both go through Add, which
 * measures sideways from the road's middle at that z. Chance supplies the variation without any
 * stored state.
 */
#include "game/map/city_scenery.h"

#include <cmath>
#include <functional>

#include "engine/draw/world/sprite_renderer.h"
#include "engine/scene/scene_object.h"
#include "game/map/road_spline.h"

namespace voyage {
namespace {

constexpr float SCALE = 10;  // of the pictures, in whose units a level is wide

}  // namespace

void CityScenery::Describe(Members& members) {
    members.Field("m_City", m_City);
    members.Field("m_Road", m_Road);
}

void CityScenery::Created() {
    AddSights();
    AddRows();
}

void CityScenery::AddSights() {
    constexpr int COUNT = 6;
    for (int i = 0; i < COUNT; ++i) {
        // On a road 600 long the sights stand at 40, 140, 240 and so on, on alternating sides.
        const float z = m_Road->Length() * (static_cast<float>(i) + .4f) / COUNT;
        Add("sight_" + std::to_string(i + 1), i % 2 ? -26 : 26, z, 1.5f);
    }
}

void CityScenery::AddRows() {
    for (int row = 0; row < 26; ++row) {
        const float z = static_cast<float>(row) * 20;
        for (const int side : {-1, 1}) {
            // About six in ten of the house plots are filled, from 34 to 84 beside the road. Eight
            // keys per row keep the plots of different rows apart.
            for (int i = 0; i < 6; ++i)
                if (Chance(row * 8 + i, side) < .6f)
                    Add("house_" + std::to_string(1 + (row + i) % 3), side * (34.f + i * 10), z, 1);
            // The second argument is 2 or 4 here and -1 or 1 for houses, so trees don't repeat the
            // houses' numbers.
            for (int i = 0; i < 4; ++i)
                Add("tree_" + std::to_string(1 + row % 2), side * (9 + 50 * Chance(row * 8 + i, 3 + side)), z + 5 + i * 4, 1);
        }
        // Row 1 puts prop_1 at 14, row 5 puts prop_2 at -14, row 9 prop_3 at 14.
        if (row % 4 == 1)
            Add("prop_" + std::to_string(1 + row / 4 % 3), row % 8 == 1 ? 14 : -14, z, 1);
    }
}

void CityScenery::Add(const std::string& picture, float side, float z, float scale) {
    SceneObject& object = SceneObject::Make(picture, &Object());
    object.SetPosition({m_Road->SideAt(z) + side, 0, z});
    object.SetScale(Vector3(SCALE * scale));
    object.AddComponent<SpriteRenderer>().SetSprite(Sprite::Named(m_City + "/" + picture));
}

float CityScenery::Chance(int a, int b) const {
    const auto mixed = static_cast<unsigned>(a * 374761393 + b * 668265263) ^ static_cast<unsigned>(std::hash<std::string>()(m_City));
    const unsigned scattered = (mixed ^ mixed >> 13) * 1274126177u;
    // Dividing 16 bits by 0xFFFF lets both 0 and 1 come out.
    return static_cast<float>((scattered ^ scattered >> 16) & 0xFFFF) / 0xFFFF;
}

}  // namespace voyage
