#pragma once

#include <vector>

#include "game/map/arrival_window.h"
#include "game/player/world_infos.h"

namespace voyage {

enum class TutorialId;
class ScrollRectHelper;
class ScrollView;
class Text;
class VoyagePanel;

/// The choice of the city: a postcard for each, in the order of the journey, and a last one that promises more. When a
/// city has just been reached, the player sees how it opens.
class WorldSelectorWindow : public ArrivalWindow {
public:
    WorldSelectorWindow();

    /// At once, whatever is going on.
    void GoToIndex(int i_Index);
    /// Gently, unless the cards move by themselves.
    void BringToMiddle(int i_Index);
    /// Whether the cards move by themselves. They ignore the player then.
    bool IsScrollRectLock() const;

    /// Goes on with the next tutorial of the errands, or into the city that the player has reached.
    void OnUnlockQuestTutorialCompleted();

    bool OnBackButton() override;
    void Describe(Members& members) override;

protected:
    void Started() override;
    void FrameStep() override;

private:
    void InitScroll();
    void CreatePanel(const WorldInfos& i_World);
    void SetScrollLocked(bool locked);

    Routine ShowIndicator();
    void PopupFlow();
    void TutorialEnded(TutorialId i_Id);
    /// The card of the city that the player has reached, or the last.
    int ReachedPanel() const;
    Routine ScrollToNextWorld();
    void OpenCity(VoyagePanel& panel, int world);
    Routine ScrollToFirstWorld();

    Ref<SceneObject> m_Content;
    Ref<ScrollView> m_ScrollRect;
    Ref<ScrollRectHelper> m_ScrollRectHelper;
    Ref<SceneObject> m_Panel;  ///< what cards are made from
    Ref<Text> m_IndicationTxt;
    Ref<Animator> m_AnimatorIndicator;
    Ref<SceneObject> m_IndicatorObj;
    std::vector<Ref<VoyagePanel>> m_Panels;  ///< in the order of the cities
    WorldInfos m_ComingSoon;                 ///< stands for the cities that nobody knows yet
};

}  // namespace voyage
