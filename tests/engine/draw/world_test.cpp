/*
 * Sets up cameras, sprites, ground and particles in a scene and checks converted places, picked
 * objects and drawn colours. Members are written by name as text through Set. The fixture's white
 * sprite covers the view, so a single pixel can tell which object was drawn on top.
 */
#include <glm/geometric.hpp>

#include "engine/content/member_value.h"
#include "engine/draw/world/camera.h"
#include "engine/draw/world/mesh_renderer.h"
#include "engine/draw/world/particle_system.h"
#include "engine/draw/world/sprite_renderer.h"
#include "engine/scene/time.h"
#include "engine/world/ray_box.h"
#include "tests/engine/draw/drawing_fixture.h"

namespace voyage {
namespace {

// value() throws for a member that is not in the list, and an empty answer from WriteValue means
// success.
void Set(Component& component, const char* member, const char* value) {
    EXPECT_EQ(WriteValue(FindValue(MemberList(component), member).value(), value), "");
}

/// Ten units before the flat world, in its middle.
Camera& AddCamera(const char* isPerspective) {
    SceneObject& object = SceneObject::Make("Camera");
    object.SetPosition({0, 0, -10});
    auto& camera = object.AddComponent<Camera>();
    Set(camera, "perspective", isPerspective);
    return camera;
}

class WorldTest : public DrawingTest {
protected:
    WorldTest() {
        // Paints the view white and makes that picture the sprite, so a renderer's colour comes
        // out unchanged. The painter must go, or it would show in the views that follow.
        Paint([](Canvas& canvas) { canvas.Fill(VIEW, {}, WHITE); });
        m_White = Sprite::FromBytes(Picture());
        DestroyNow(*Scenes::Find("Painter"));
    }
    /// Covers the whole view of the flat world.
    SpriteRenderer& Add(Color color, float z = 0, SceneObject* parent = nullptr) {
        SceneObject& object = SceneObject::Make("Sprite", parent);
        object.SetPosition({0, 0, z});
        auto& renderer = object.AddComponent<SpriteRenderer>();
        renderer.SetSprite(m_White);
        renderer.SetColor(color);
        return renderer;
    }
    std::string Middle() {
        Look();
        return At(0, 0);
    }

    Sprite m_White;
};

TEST_F(WorldTest, CamerasConvertPlaces) {
    const Camera& flat = AddCamera("false");
    // One world unit is 100 view units, and z is the depth: from -10 to 0 it is 10.
    EXPECT_EQ(flat.WorldToView({1, 2, 0}), Vector3(100, 200, 10));
    EXPECT_EQ(flat.ViewToWorld({100, 200, 10}), Vector3(1, 2, 0));

    Camera& deep = AddCamera("true");
    deep.SetFieldOfView(90);
    deep.Object().SetTurn({0, 90, 0});  // along the x axis
    // Looking along x from (0, 0, -10), the point lies 20 ahead and 20 to the right. At 90 degrees
    // across the width that is the right edge, x = 1, at half height.
    const Vector3 edge = deep.WorldToViewport({20, 0, -30});
    EXPECT_NEAR(edge.x, 1, .001f);
    EXPECT_NEAR(edge.y, .5f, .001f);
    EXPECT_NEAR(edge.z, 20, .001f);
    const Camera::Ray ray = deep.RayThrough({512, 0});
    EXPECT_NEAR(ray.m_Direction.x, -ray.m_Direction.z, .001f);
    EXPECT_NEAR(glm::distance(deep.ViewportToWorld(edge), Vector3(20, 0, -30)), 0, .001f);
}

TEST_F(WorldTest, DrawsByLayerThenOrderThenDistanceThenHierarchy) {
    AddCamera("false");
    auto& first = Add(BLUE);
    // Same layer, order and distance, so the child is drawn over its parent.
    auto& second = Add(RED, 0, &first.Object());
    EXPECT_EQ(Middle(), "#FF0000");
    second.Object().SetPosition({0, 0, 1});
    EXPECT_EQ(Middle(), "#0000FF");
    second.SetSortingOrder(1);
    EXPECT_EQ(Middle(), "#FF0000");
    first.SetSortingLayer(SortingLayerNamed("Spotlight"));
    EXPECT_EQ(Middle(), "#0000FF");
    first.Object().SetOpacity(.6f);  // with all below it
    // Over black, red at .6 gives 153. Blue at .6 covers it, which leaves 153 * .4 = 61 = 3D of
    // red and 153 = 99 of blue.
    EXPECT_EQ(Middle(), "#3D0099");
}

TEST_F(WorldTest, ABentWorldEndsAtItsHorizonAndWhatStandsBehindItSinks) {
    Camera& camera = AddCamera("true");
    camera.Object().SetPosition({0, 2.5f, 0});
    camera.SetFieldOfView(90);
    Set(camera, "m_QOffset", "0 -2.5");
    // The ground at depth 20 lies 2.5 below the camera and is bent down 2.5 more: 5 / 20 * 512 =
    // 128.
    Set(camera, "m_Dist", "20");  // 128 below the middle of the view
    auto& ground = SceneObject::Make("Ground").AddComponent<MeshRenderer>();
    Surface surface;
    surface.AddPicture(1, 1, [](int column, int row) { return Vector3(column ? 100 : -100, 0, row ? 1 : 100); });
    ground.SetSurface(surface);
    ground.SetColor(BLUE);
    ground.SetSortingOrder(-1);
    auto& house = Add(RED, 19);
    const auto column = [this] {
        Look();
        return At(0, -100) + At(0, -140);
    };
    EXPECT_EQ(column(), "#FF0000#FF0000");
    // Just behind the horizon the ground hides the foot at -140; at 35 the house has sunk below
    // -100 as well.
    house.Object().SetPosition({0, 0, 21});
    EXPECT_EQ(column(), "#FF0000#0000FF");
    house.Object().SetPosition({0, 0, 35});
    EXPECT_EQ(column(), "#000000#0000FF");
}

TEST_F(WorldTest, WhatIsBentIsPickedWhereItIsDrawnUpToTheHorizon) {
    Camera& camera = AddCamera("true");
    camera.Object().SetPosition({0, 5, 0});
    SceneObject& thing = SceneObject::Make("Thing");
    Set(thing.AddComponent<RayBox>(), "boxLayer", "Map");
    thing.SetPosition({3, 0, 20});
    const Vector2 unbent = camera.WorldToView(thing.WorldPosition());
    Set(camera, "m_QOffset", "2 -5");
    Set(camera, "m_Dist", "20");
    EXPECT_EQ(camera.Pick("Map", unbent), nullptr);
    EXPECT_EQ(camera.Pick("Map", camera.WorldToView(thing.WorldPosition())), &thing);
    EXPECT_NEAR(glm::distance(camera.ViewToWorld(camera.WorldToView({3, 0, 20})), Vector3(3, 0, 20)), 0, .001f);
    // A little beyond the distance of 20 a thing is no longer picked, even at its own place in the
    // view.
    thing.SetPosition({3, 0, 20.1f});
    EXPECT_EQ(camera.Pick("Map", camera.WorldToView(thing.WorldPosition())), nullptr);
}

TEST_F(WorldTest, CamerasSeeOnlyTheirLayers) {
    AddCamera("false");
    auto& people = AddCamera("false");
    people.SetDepth(1);
    Set(people, "layers", "People");
    auto& hidden = Add(RED);
    Set(hidden.Object().AddComponent<CameraLayer>(), "layer", "People");
    // Nearer than the red one, so a single camera seeing both would show blue. Red must come from
    // the second camera, whose greater depth draws it later.
    Add(BLUE, -1);
    EXPECT_EQ(Middle(), "#FF0000");
    people.SetEnabled(false);
    EXPECT_EQ(Middle(), "#0000FF");
}

TEST_F(WorldTest, GroundReachesFromTheFeetToTheHorizon) {
    AddCamera("true").Object().SetPosition({0, 1, 0});
    SceneObject& object = SceneObject::Make("Ground");
    object.SetTurn({90, 0, 0});
    auto& ground = object.AddComponent<MeshRenderer>();
    ground.SetSprite(m_White);
    ground.SetColor(RED);
    ground.SetSurface(Surface::Flat({-500, -500, 1000, 1000}, 8, 8));
    Look();
    EXPECT_EQ(At(0, -280), "#FF0000");
    EXPECT_EQ(At(400, -5), "#FF0000");
    EXPECT_EQ(At(0, 5), "#000000");
}

TEST_F(WorldTest, ParticlesLiveOnGameTime) {
    auto& particles = SceneObject::Make("Sparks").AddComponent<ParticleSystem>();
    for (const auto& [member, value] :
         {std::pair("sprites", "coin_small"), {"burst", "5"}, {"duration", "0.5"}, {"life", "1 1"}})
        Set(particles, member, value);
    particles.Play();
    // 45 frames are .75 seconds: the round has stopped at .5, but the particles live for 1.
    Frames(45);
    EXPECT_FLOAT_EQ(particles.RoundTime(), .5f);
    EXPECT_TRUE(particles.IsAlive());
    Time::SetScale(0);
    Frames(60);
    EXPECT_TRUE(particles.IsAlive());
    // Brings their age to 1.25, past their life; the 60 frames at scale 0 added nothing.
    particles.Advance(.5f);
    EXPECT_FALSE(particles.IsAlive());

    Set(particles, "loop", "true");
    particles.Play();
    // .7 is one round of .5 and .2 of the next.
    particles.Advance(.7f);
    EXPECT_FLOAT_EQ(particles.RoundTime(), .2f);
}

}  // namespace
}  // namespace voyage
