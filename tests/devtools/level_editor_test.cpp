/*
 * Works the level editor as a user would, with keys and drags in the loaded scene, and reads the
 * result back from the draft text. The scene is the working copy: LoadDraft fills it, and
 * TakeDraft writes it back before the draft is parsed.
 */
#include "engine/content/content.h"
#include "game/board/table/game_mode_manager.h"
#include "game/devtools/editor/level_editor_manager.h"
#include "tests/board/table/level_scene_fixture.h"

namespace voyage {
namespace {

class LevelEditorTest : public LevelSceneTest {
protected:
    // The game mode has to be set before the scene is loaded, so that Gameplay starts as the
    // editor.
    LevelEditorTest() {
        WindowManager::Instance()->RemoveAllWindows();
        ApplicationManager::Instance()->m_CurrentGameMode = ApplicationManager::GAME_MODE::Editor;
        Scenes::Load("Gameplay");
        Frames(10);
    }
    static LevelEditorManager& Editor() { return GameModeManager::Instance()->Editor(); }
    // World and level are selected first, because LoadDraft takes no arguments and works from the
    // selection.
    void Load(int world, int level) {
        LevelManager::Instance()->SetSelectedWorld(world);
        LevelManager::Instance()->SetSelectedLevel(level);
        Editor().LoadDraft();
        GameModeManager::Instance()->EditMode();
        Frames(5);
    }
    void Key(const std::string& key, int frames = 1) {
        Input::Get().PressKey(key);
        Frames(frames);
        Input::Get().ReleaseKey(key);
        Frames(2);
    }
    // Points are given in world units and turned into view positions. The frames between press,
    // move and release let the editor see each of them as a separate step.
    void Drag(Vector2 from, Vector2 to) {
        Input::Get().Press(Camera::Main()->WorldToView({from, 0}));
        Frames(2);
        Input::Get().Move(Camera::Main()->WorldToView({to, 0}));
        Frames(20);
        Input::Get().Release(Input::Get().Pointer());
        Frames(2);
    }
    // TakeDraft comes first, otherwise the cards would be those of the last draft and not of the
    // scene.
    static std::vector<CardInfos> Cards() {
        Editor().TakeDraft();
        std::vector<std::string> problems;
        return LevelCardInfos::Read(Editor().m_Draft, problems).m_BoardCardsInfo;
    }
};

TEST_F(LevelEditorTest, AnUntouchedLevelLosesNothing) {
    for (int world = 1; world <= 6; ++world)
        for (const int level : {12, 38}) {
            Load(world, level);
            std::vector<std::string> problems;
            // Reading and writing the draft once gives it the writer's own layout, so the
            // comparison after TakeDraft shows changes of content and not of spacing.
            const std::string file = LevelCardInfos::Read(Editor().m_Draft, problems).Write();
            Editor().TakeDraft();
            EXPECT_EQ(Editor().m_Draft, file) << world << " " << level;
        }
}

TEST_F(LevelEditorTest, KeysAndDragsChangeTheSelection) {
    WindowManager::Instance()->GetWindow(WindowID::LevelEditorWindow)->Call("OnClickClear");
    Key("Delete");
    Key("C");
    // Positions snap to a grid: the card is dropped at (0.38, -0.2) and lies at (0.5, 0).
    Drag({-3.5f, 0}, {0.38f, -0.2f});
    EXPECT_EQ(Cards().at(0).m_CardPos, Vector2(0.5f, 0));
    Key("D");
    Key("W");
    Key("Up", 20);  // not long enough to repeat
    Key("C");
    EXPECT_EQ(Cards().at(1).m_CardPos, Vector2(0.25f, 0));
    EXPECT_EQ(Cards().at(1).m_CardRotation, 355);
    EXPECT_EQ(Cards().at(1).m_Layer, 2);

    Key("Q");
    // Both cards are selected and move by the same (1, 0.5), so the copy goes from (0.25, 0) to
    // (1.25, 0.5).
    Drag({0.25f, 0.05f}, {1.25f, 0.55f});
    EXPECT_EQ(Cards().at(0).m_CardPos, Vector2(1.5f, 0.75f));
    // Held this long the key repeats, and carries the copy from x 1.25 to 4.25. The first card,
    // which started at 1.5, ends at 4.25 too.
    Key("Right", 120);
    EXPECT_EQ(Cards().at(1).m_CardPos, Vector2(4.25f, 0.5f));
    // Copies both cards and selects the copies, which is why the next Delete leaves the first two.
    Key("C");
    EXPECT_EQ(Cards().size(), 4u);
    Key("Delete");  // the copies
    EXPECT_EQ(Cards().at(0).m_CardPos, Vector2(4.25f, 0.75f));
    Key("Q");
    Key("Delete");
    // With all cards deleted the level cannot be saved.
    EXPECT_THROW(Editor().SaveBoardInfos(), std::runtime_error);
}

}  // namespace
}  // namespace voyage
