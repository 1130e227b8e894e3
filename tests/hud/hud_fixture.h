/*
 * Gives tests of the HUD short ways to its parts by path, to the text and picture they show, and
 * to the player's data.
 */
#pragma once

#include <string>

#include "engine/scene/scene_object.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "game/hud/table/in_game_hud_window.h"
#include "game/player/game_data_manager.h"
#include "tests/board/board_fixture.h"

namespace voyage {

/// A level with the HUD around it, as its layout has it.
class HudTest : public BoardTest {
protected:
    SceneObject& Part(const std::string& name) const { return *Ref<SceneObject>(m_Hud->Object().Find(name)); }
    std::string TextOf(const std::string& name) const { return Part(name).GetBelow<Text>(true)->GetText(); }
    std::string PictureOf(const std::string& name) const {
        const std::string& path = Part(name).Get<Image>()->GetSprite().Name();
        // Keeps what follows the first slash. Without one, find gives npos, npos + 1 wraps to 0
        // and the whole name stays.
        return path.substr(path.find('/') + 1);
    }

    Ref<InGameHUDWindow> m_Hud = m_Board->Hud();
    PlayerData& m_Player = Player();
};

}  // namespace voyage
