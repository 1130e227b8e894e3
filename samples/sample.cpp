/*
 * Runs one scene in an engine with a fixed seed and advances it by a given number of frames.
 */
#include "samples/sample.h"

#include "engine/scene/scenes.h"
#include "game/components.h"
#include "samples/road.h"
#include "samples/sample_popup.h"
#include "samples/table_card.h"

namespace voyage {
namespace {

Engine::Options MakeOptions(Engine::Display display, const std::filesystem::path& data) {
    Engine::Options options;
    options.m_Display = display;
    options.m_Content = "samples/content";
    options.m_Data = data;
    options.m_IsStepped = true;
    options.m_Seed = 1;
    return options;
}

}  // namespace

// m_Data is declared before m_Engine, so its path is ready for the options and the folder is
// removed only after the engine has ended. The types are added before the scene that may use them
// is loaded.
Sample::Sample(const std::string& scene, Engine::Display display) : m_Engine(MakeOptions(display, m_Data.m_Path)) {
    RegisterGameComponents(m_Engine.Types());
    m_Engine.Types().Add<CardTable>();
    m_Engine.Types().Add<RoadTrip>();
    m_Engine.Types().Add<SamplePopup>();
    m_Engine.Types().Add<TableCard>();
    Scenes::Load(scene);
    Frames(4);  // until everything has started and what overlaps has been told so
}

void Sample::Frames(int count) {
    for (int i = 0; i < count; ++i)
        m_Engine.Frame();
}

}  // namespace voyage
