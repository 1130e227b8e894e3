/*
 * Lists the designers' worlds and the levels of the chosen one, and starts a clicked level in the
 * `Sandbox`. A click is kept as a position in `m_World` and `m_Level`, because the level starts
 * only later, when `Sandbox::Enter` calls back `StartLevel`. The flag `m_InDesignerMode`, set on
 * start and cleared on close, makes `Sandbox` add this window again when it is left.
 */
#include "game/devtools/editor/level_design_selector_window.h"

#include "engine/ui/text.h"
#include "game/core/application/application_manager.h"
#include "game/devtools/choice_list.h"
#include "game/devtools/sandbox.h"
#include "game/player/level_manager.h"

namespace voyage {
namespace {

const std::vector<WorldInfos>& Worlds() {
    return LevelManager::Instance()->m_LevelData.m_DesignersWorldInfos;
}

}  // namespace

void LevelDesignSelectorWindow::Describe(Members& members) {
    Window::Describe(members);
    members.Field("m_ActiveWorldTxt", m_ActiveWorldTxt);
    members.Field("m_Designers", m_Designers);
    members.Field("m_Content", m_Content);
}

void LevelDesignSelectorWindow::Started() {
    ApplicationManager::Instance()->m_InDesignerMode = true;
    // Without a world there is no position 0, and `at` would throw.
    if (!Worlds().empty())
        OnClickDesigner(0);
}

void LevelDesignSelectorWindow::OnClickDesigner(int position) {
    m_World = position;
    const WorldInfos& chosen = Worlds().at(m_World);
    m_ActiveWorldTxt->SetText(std::to_string(chosen.m_Index) + " // " + chosen.m_Name);
    std::vector<std::string> designers, levels;
    for (const WorldInfos& world : Worlds())
        designers.push_back(world.m_Name);
    for (const LevelInfos& level : chosen.m_LevelsInfos)
        levels.push_back(std::to_string(level.m_Index));
    // Both lists are filled anew on each click: the mark moves to the chosen world, and the levels
    // become its own.
    m_Designers->Show(designers, m_World, {this, &LevelDesignSelectorWindow::OnClickDesigner});
    m_Content->Show(levels, ChoiceList::NONE, {this, &LevelDesignSelectorWindow::OnClickTestLevel});
}

void LevelDesignSelectorWindow::OnClickTestLevel(int position) {
    m_Level = position;
    Sandbox::Instance()->Enter({this, &LevelDesignSelectorWindow::StartLevel});
}

void LevelDesignSelectorWindow::StartLevel() {
    const auto levels = LevelManager::Instance();
    const WorldInfos& world = Worlds().at(m_World);
    levels->SelectWorldOnSelectorName(world.GetSelectorName());
    levels->SetIsAirportMode(false);
    // The position becomes the level's own number here: position 2 among levels 4, 7 and 9 selects
    // 9.
    levels->SetSelectedLevel(world.m_LevelsInfos.at(m_Level).m_Index);
    Sandbox::ShowTable(false);
}

void LevelDesignSelectorWindow::OnClickClose() {
    ApplicationManager::Instance()->m_InDesignerMode = false;
    Close(true);
}

}  // namespace voyage
