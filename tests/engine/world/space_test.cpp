/*
 * Checks which shape a ray meets first and how a spline is walked. The ray test puts a flat disc
 * in front of a flat box, both under one map object, so that turning the map has to carry them
 * along. The spline test sets its points at uneven distances, yet expects even progress and the
 * way back from a place to its part.
 */
#include <glm/geometric.hpp>

#include "engine/scene/scene_object.h"
#include "engine/world/picker.h"
#include "engine/world/ray_box.h"
#include "engine/world/spline.h"
#include "tests/engine/engine_fixture.h"

namespace voyage {
namespace {

using SpaceTest = EngineTest;

TEST_F(SpaceTest, ARayFindsTheFirstThingOfItsLayer) {
    SceneObject& map = SceneObject::Make("map");
    const auto box = [&](const char* name, Vector3 place, const char* shape) {
        SceneObject& object = SceneObject::Make(name, &map);
        object.SetPosition(place);
        auto& rayBox = object.AddComponent<RayBox>();
        rayBox.SetLayer("MapLevel");
        rayBox.SetSize({2, 2, 0});
        rayBox.SetRound(std::string_view(shape) == "disc");
    };
    box("near disc", {0, 0, 2}, "disc");
    box("far box", {0, 0, 5}, "box");
    const auto hit = [](Vector3 from, Vector3 direction) {
        const SceneObject* object = Picker::Hit("MapLevel", from, direction);
        return object ? object->Name() : "";
    };
    EXPECT_EQ(hit({0, 0, 0}, {0, 0, 1}), "near disc");
    EXPECT_EQ(hit({0, 0, 0}, {0, 0, -1}), "");
    // 0.8 aside both ways is 1.13 from the centre, beyond the disc's radius of 1 but within the
    // box, which reaches 1 each way.
    EXPECT_EQ(hit({0.8f, 0.8f, 0}, {0, 0, 1}), "far box");  // past the round edge
    // The ray crosses z = 2 at x = 1.95, beside the disc, and z = 5 at x = 0.37, inside the box.
    // Its direction is not of unit length.
    EXPECT_EQ(hit({3, 0, 0}, {-1, 0, 1.9f}), "far box");
    map.SetTurn({0, 90, 0});
    EXPECT_EQ(hit({0, 0, 0}, {1, 0, 0}), "near disc");
    EXPECT_EQ(Picker::Hit("Card", {0, 0, 0}, {1, 0, 0}), nullptr);
}

TEST_F(SpaceTest, ASplineIsWalkedEvenlyAndFindsItsClosestPlace) {
    SceneObject& road = SceneObject::Make("road");
    for (const Vector3 place : {Vector3(0, 0, 0), Vector3(1, 0, 0), Vector3(1, 0, 6), Vector3(9, 0, 6)})
        SceneObject::Make("point", &road).SetPosition(place);
    const auto& spline = road.AddComponent<Spline>();
    EXPECT_EQ(spline.Position(-1), Vector3(0, 0, 0));
    EXPECT_EQ(spline.Position(1), Vector3(9, 0, 6));
    const float step = glm::distance(spline.Position(0), spline.Position(0.01f));
    // The bound lies between 0.99 and 1, so rounding in the sum cannot add a step past the end.
    for (float part = 0.01f; part < 0.995f; part += 0.01f) {
        const Vector3 place = spline.Position(part);
        EXPECT_NEAR(glm::distance(place, spline.Position(part + 0.01f)), step, step * 0.15f) << part;
        EXPECT_NEAR(spline.ClosestPart(place), part, 0.001f);
    }
    EXPECT_GT(spline.Direction(1).x, 0.9f);
    // The spline has to follow a point that moves after it was built.
    road.Child(3).SetPosition({9, 0, 7});
    EXPECT_EQ(spline.Position(1), Vector3(9, 0, 7));
}

}  // namespace
}  // namespace voyage
