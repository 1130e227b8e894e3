#pragma once

#include <vector>

#include "engine/base/callback.h"
#include "engine/draw/sprite.h"
#include "engine/scene/component.h"

namespace voyage {

class Animator;
class Image;
class InGameChallengeElement;
class Text;

/// The two objectives of a landmark level: a sheet tells them before the deal, tags show the progress, and the same
/// sheet judges them at the end. It lives with the HUD.
class ChallengeView : public Component {
public:
    void StartChallengeIntro();
    /// The tags before that one are done.
    void UpdateProgression(int i_Index);
    void OnFirstChallengeCompleted();
    /// Calls back once the player has seen it.
    void SetResult(bool i_Win, const Callback<>& i_Callback);
    bool IsSheetOpen() const { return m_Sheet != Sheet::None; }
    void OnClickContinue();

    void Describe(Members& members) override;

protected:
    void Started() override;

private:
    enum class Sheet { Intro, Result, None };

    void ShowSheet(Sheet sheet);
    void WriteObjectives() const;
    void CreateShare();
    void OnClickShare();

    Ref<SceneObject> m_FxRayPrefab, m_FxRayParent;
    Ref<SceneObject> m_Stand;
    Ref<SceneObject> m_Objectives;
    std::vector<Sprite> m_Results;  ///< met, missed
    Ref<Text> m_ObjectivesReminderTitle;
    std::vector<Ref<Text>> m_Objective1Reminder, m_Objective2Reminder;  ///< the landmark's, the board's
    Ref<Text> m_BtnLabel;
    Ref<Animator> m_ObjectivesReminder;
    Ref<SceneObject> m_ChallengeElementParent;
    Ref<Animator> m_ChallengeObjectives;
    std::vector<Ref<SceneObject>> m_ObjectivesType;  ///< by `Sheet`
    std::vector<Ref<Image>> m_Checkmarks;            ///< the landmark's, the board's
    Ref<SceneObject> m_ShareParent;

    std::vector<Ref<InGameChallengeElement>> m_ChallengeElements;
    int m_CurrentProgression = 0;
    Sheet m_Sheet = Sheet::None;
    Callback<> m_Callback;
    bool m_Win = false;
};

}  // namespace voyage
