/*
 * Loads the map scenes of 18 worlds in the running game and sends the camera to each of their 40
 * levels. At every stop the camera tells whether the level is in view and can be picked, and the
 * scenery whether a gift box finds room beside it.
 */
#include "engine/draw/world/camera.h"
#include "engine/scene/scenes.h"
#include "game/core/managers/scene_id.h"
#include "game/core/values/enum_utils.h"
#include "game/core/windows/window_manager.h"
#include "game/map/city/city_scenery.h"
#include "game/map/city/level_node.h"
#include "game/map/city/level_selector_city.h"
#include "game/storage/asset_bundle_utility.h"
#include "tests/core/game_fixture.h"

namespace voyage {
namespace {

using CityMapTest = GameTest;

TEST_F(CityMapTest, EveryLevelOfEveryCityCanBeTappedWhereTheCameraStopsForIt) {
    Scenes::Load("ApplicationLauncher");
    Frames(5);
    WindowManager::Instance()->RemoveAllWindows();
    for (int world = 1; world <= 18; ++world) {
        const std::string scene = EnumUtils::GetName(AssetBundleUtility::GetSceneIDForWorld(world));
        Scenes::Load(scene);
        Frames(5);
        auto* city = Scenes::FindComponent<LevelSelectorCity>();
        const auto nodes = city->Object().GetAllBelow<LevelNode>();
        ASSERT_EQ(nodes.size(), 40u) << scene;
        EXPECT_EQ(city->Object().Find("sights")->ChildCount(), 6) << scene;
        // Levels count from 1 and the list from 0, so level 1 is nodes[0]. This holds as long as
        // the nodes are found in the order of their levels.
        for (int level = 1; level <= 40; ++level) {
            city->GoToNodeIndex(level);
            const SceneObject& node = nodes[level - 1]->Object();
            const Camera& camera = *Camera::Main();
            const Vector3 place = camera.WorldToViewport(node.WorldPosition());
            EXPECT_TRUE(place.x > .1f && place.x < .9f && place.y > .3f) << scene << ' ' << level;
            // The pick has to return this very node, so a neighbour that overlaps it on the screen
            // fails the check too.
            EXPECT_EQ(camera.Pick("MapLevel", camera.WorldToView(node.WorldPosition())), &node)
                << scene << ' ' << level;
            EXPECT_TRUE(city->Object().GetBelow<CityScenery>()->FindRoom(node.WorldPosition(), {}))
                << "no room for a gift box: " << scene << ' ' << level;
        }
    }
}

}  // namespace
}  // namespace voyage
