#pragma once

#include <optional>
#include <random>
#include <string>
#include <vector>

#include "engine/draw/sprite.h"
#include "engine/scene/component.h"

namespace voyage {

class Ribbon;

/// Puts up the sets of a city from the pictures in its folder: sights and small scenes on squares in the loops of the
/// road, lamps along it, boats on the water, hills and rows of houses further out, trees and bushes where room is left.
/// Nothing hides the road or a square. Does so once, when the scene is made, always alike for the same city.
class CityScenery : public Component {
public:
    /// Where a small thing can stand beside a level: off the road and clear of the sets, on land or water. Of places
    /// that are about as near it takes the one towards `wanted`, which counts from the level.
    std::optional<Vector3> FindRoom(const Vector3& level, const Vector3& wanted) const;
    bool IsWater(const Vector3& place) const { return !IsDry(place.x, place.z, 0); }

    void Describe(Members& members) override;

protected:
    void Created() override;
    void Started() override;

private:
    /// Ground on which nothing else may stand.
    struct Plot {
        float m_Left, m_Right, m_Near, m_Far;
    };

    void AddSights();
    void AddProps();
    void AddBoats();
    void AddLamps();
    void AddHills();
    void AddHouses(float z, float side);
    /// So many attempts at a few of that kind side by side, no farther than `reach` from the axis.
    void AddGroups(const std::string& kind, int pictures, int attempts, float reach);
    /// On the free place nearest to that point. Null when there is none.
    SceneObject* AddOnSquare(const Sprite& sprite, float x, float z, float scale);

    /// Whether something slender there would stand before the stars of a level.
    bool HidesLevel(const Vector3& place) const;
    bool IsDry(float x, float z, float halfWidth) const;
    bool HasRoom(float x, float z) const;
    bool IsFree(Vector2 size, float x, float z) const;
    SceneObject& Add(const Sprite& sprite, float x, float z, float scale);
    /// Nothing else will stand on the ground of something that large, nor so far before and behind it.
    void Reserve(Vector2 size, float x, float z, float before, float behind);
    Sprite Picture(const std::string& kind, int number = 0) const;
    float Between(float least, float most);

    std::string m_City;
    std::vector<Sprite> m_Boats;  ///< those of the city's props that swim, or others
    Ref<Ribbon> m_Road;
    std::vector<Ref<Ribbon>> m_Waters;
    Ref<SceneObject> m_Levels;         ///< holds their places
    Ref<SceneObject> m_Sights;         ///< holds them apart, as they are lit at night
    Ref<SceneObject> m_Lamp, m_Light;  ///< templates
    Ref<SceneObject> m_Lights;         ///< holds them apart, as night doesn't darken them
    float m_BetweenLamps = 40;         ///< along the road
    float m_BetweenHouses = 26;        ///< from row to row
    int m_Groves = 200;
    int m_Hills = 12;

    std::vector<Plot> m_Plots;
    std::minstd_rand m_Dice;
};

}  // namespace voyage
