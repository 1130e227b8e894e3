/*
 * Builds small scenes from XML layouts and checks how the backdrop of a city changes its colours
 * and moves. Each test writes its layout as the template Backdrop, makes an object from it, lets
 * frames pass and then reads colours or places from the parts below that object.
 */
#include "engine/content/content.h"
#include "engine/draw/world/mesh_renderer.h"
#include "engine/draw/world/sprite_renderer.h"
#include "engine/scene/scene_object.h"
#include "game/components.h"
#include "game/map/city/cycle_manager.h"
#include "tests/engine/content/content_files.h"
#include "tests/engine/engine_fixture.h"

namespace voyage {
namespace {

class BackdropTest : protected ContentFiles, public EngineTest {
protected:
    BackdropTest() : EngineTest(EngineOptions()) { RegisterGameComponents(m_Engine->Types()); }

    SceneObject& Make(std::string_view layout) {
        Write("objects/Backdrop.xml", layout);
        return Instantiate(*Content::Template("Backdrop"));
    }
};

TEST_F(BackdropTest, NightFallsAlongTheRoad) {
    SceneObject& city = Make(R"(
        <CycleManager m_GlobalGradient="0 #FFFFFF, 1 #0000FF" m_WindowOFF="#000000" m_WindowON="#FFFF00">
          <m_AllCyclesMaterial><Tint m_Material="sets"/></m_AllCyclesMaterial>
          <m_AllNightLights><Lights m_AllLights="lamp" m_StartActive="0.5" m_EndActive="0.75"/></m_AllNightLights>
          <Node name="sets">
            <SpriteRenderer name="house"><SpriteRenderer name="lamp"/></SpriteRenderer>
            <MeshRenderer name="road"/>
          </Node>
        </CycleManager>)");
    Frames(1);
    const Color off{0, 0, 0, 1}, on{1, 1, 0, 1};
    // The tint runs from white to blue, so at 0.25 house and road are (0.75, 0.75, 1). The lamp
    // lies below the house but takes the window colours instead: lit from 0.5 to 0.75 with both
    // ends included, and dark again at 1.
    for (const auto& [way, lamp] : {std::pair(0.25f, off), {0.5f, on}, {0.75f, on}, {1.0f, off}}) {
        city.Get<CycleManager>()->UpdateProgression(way, false);
        const Color tint{1 - way, 1 - way, 1, 1};
        EXPECT_EQ(city.Find("house")->Get<SpriteRenderer>()->GetColor(), tint) << way;
        EXPECT_EQ(city.Find("road")->Get<MeshRenderer>()->GetColor(), tint) << way;
        EXPECT_EQ(city.Find("lamp")->Get<SpriteRenderer>()->GetColor(), lamp) << way;
    }
}

TEST_F(BackdropTest, PicturesThatLeaveTogetherQueueOneBehindTheOther) {
    SceneObject& row = Make(R"(
        <BackgroundLooper m_Bounds="-0.5 8" m_Speed="-180">
          <Node fills="m_Quads" at="0 0 0" scale="2 1 1"/>
          <Node fills="m_Quads" at="2 0 0" scale="2 1 1"/>
          <Node fills="m_Quads" at="4 0 0" scale="2 1 1"/>
          <Node fills="m_Quads" at="6 0 0" scale="2 1 1"/>
        </BackgroundLooper>)");
    // One frame of a sixtieth of a second moves the row by -3, to -3, -1, 1 and 3. The first two
    // are past the bound of -0.5 and go on by 8, to 5 and 7, still 2 apart. The next frame gives
    // 2, 4, -2 and 0, where the -2 becomes 6.
    for (const auto& places : {std::vector{5, 7, 1, 3}, {2, 4, 6, 0}}) {
        Frames(1);
        for (int i = 0; i < 4; ++i)
            EXPECT_NEAR(row.Child(i).WorldPosition().x, places[i], 0.01) << i;
    }
}

}  // namespace
}  // namespace voyage
