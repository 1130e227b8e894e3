#pragma once

#include <string>

#include "engine/scene/component.h"

namespace voyage {

class RoadSpline;

/// Puts up the sets of a city beside its road, from the pictures in the city's folder: sights, houses in rows, trees,
/// and small things by the way. Does so once, when the scene is made, for each city in its own way.
class CityScenery : public Component {
public:
    void Describe(Members& members) override;

protected:
    void Created() override;

private:
    void AddSights();
    void AddRows();
    void Add(const std::string& picture, float side, float z, float scale);
    /// A number from 0 to 1 that depends on the city and on these two alone.
    float Chance(int a, int b) const;

    std::string m_City;
    Ref<RoadSpline> m_Road;
};

}  // namespace voyage
