#pragma once

#include <random>
#include <string>
#include <vector>

#include "engine/draw/sprite.h"
#include "engine/scene/component.h"

namespace voyage {

class Ribbon;

/// Puts up the sets of a city from the pictures in its folder. Across the river from each bend of the road is a square
/// with a sight or a small scene; rows of houses stand further out, trees where room is left. Nothing hides the road or
/// a square. Does so once, when the scene is made, always alike for the same city.
class CityScenery : public Component {
public:
    void Describe(Members& members) override;

protected:
    void Created() override;

private:
    /// Ground on which nothing else may stand.
    struct Plot {
        float m_Left, m_Right, m_Near, m_Far;
    };

    void AddSquares();
    void AddBoats();
    void AddHouses(float z, float side);
    void AddTrees();
    /// On the bank across from that bend, so far from the water.
    SceneObject& AddToSquare(const Sprite& sprite, int bend, float fromBank, float scale);
    bool IsFree(const Sprite& sprite, float x, float z) const;
    /// `room` is kept free before it.
    SceneObject& Add(const Sprite& sprite, float x, float z, float scale, float room);
    Sprite Picture(const std::string& kind, int number) const;
    float Between(float least, float most);

    std::string m_City;
    std::vector<Sprite> m_Boats;  ///< those of the city's props that swim, or others
    Ref<Ribbon> m_Road;
    Ref<Ribbon> m_River;
    Ref<SceneObject> m_Sights;  ///< holds them apart, as they are lit at night
    std::vector<Plot> m_Plots;
    std::minstd_rand m_Dice;
};

}  // namespace voyage
