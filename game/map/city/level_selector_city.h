#pragma once

#include "game/map/city/level_selector_base.h"
#include "game/map/city/level_selector_cam.h"

namespace voyage {

class PlayerAvatar;

/// Leads the map of a city: puts a node at the place of every level and the player's figure on his own, turns taps
/// into clicks, and moves figure and camera on after a level.
class LevelSelectorCity : public LevelSelectorBase {
public:
    /// Where the selected level is to be looked for: on the screen, ahead or behind.
    enum class NodeDirection { screen, top, bottom };

    NodeDirection GetNodeDirection();
    /// Levels count from 1, nodes from 0.
    void GoToNodeIndex(int i_Level);
    void MoveToNodeIndex(int i_Level, float i_Delay, float i_MaxSpeed, const LevelSelectorCam::Mover& i_Mover = {},
                         const Callback<>& i_Started = {}, const Callback<>& i_Done = {});
    /// With the player's figure.
    void MoveToSelectedLevel(float i_Delay, float i_MaxSpeed);
    Vector3 GetAvatarPosAtNode(int i_Node) const;
    void RefreshAvatarPosition(int i_Node, bool i_PlayArrival);
    /// The player has chosen another frame.
    void RefreshFrameTexture();

    void PreviewLevel(LevelInfos* i_Level) override;
    void StarUnlocked() override;
    Routine OnPostLevelFinishedUnlocksDone(float i_Delay) override;
    void DoPostMoveToNodeAction() override;
    void TutorialeEnded(TutorialId i_Id);
    bool HasSettled() const override { return m_IsUnlockLevelDone; }
    /// To the selected level and its preview, wherever the last level would have led. What it brought is shown first.
    void GoToSelectedLevel();

    void Describe(Members& members) override;

    bool m_IsUnlockLevelDone = false;  ///< what a level brought is shown, and the player has arrived

protected:
    void Created() override;
    void Started() override;
    void FrameStep() override;

    Routine PreviewCurrentLevel(float i_Delay) override;
    Routine UnlockStarsDelayed(float i_Delay) override;

private:
    void MakeNodes();
    void MakeAvatar();
    void MakeFriendAvatars();
    void OnFriendsCome();
    LevelNode& FindNode(int i_Level) const;  ///< the nearest, where there is none
    /// False when there is nothing to congratulate on.
    bool ShowCompletedCity();
    /// False when the player stays where he is.
    bool MoveOn();
    void OpenNode(LevelNode& node);

    void TakeTaps();
    SceneObject* FindTapped() const;

    Ref<SceneObject> m_PlayerAvatarRef;
    Ref<SceneObject> m_FriendAvatarRef;
    Ref<PlayerAvatar> m_PlayerAvatar;
    Ref<LevelSelectorCam> m_LevelSelectorCam;
    Ref<SceneObject> m_LevelNodeClicked;  ///< where the pointer went down last, off the interface
    bool m_MapInit = false;
};

}  // namespace voyage
