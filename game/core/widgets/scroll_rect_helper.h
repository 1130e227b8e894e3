#pragma once

#include <string>
#include <vector>

#include "engine/base/callback.h"
#include "engine/draw/sprite.h"
#include "engine/scene/component.h"
#include "engine/ui/pointer_target.h"

namespace voyage {

class Image;
class ScrollView;

/// Makes pages of the scroll view on its object: they are what its content holds. When the player lets go, the content
/// glides to the page next to the middle. Whoever fills the content calls `Setup` when it is complete.
class ScrollRectHelper : public Component, public PointerTarget {
public:
    Event<> m_OnRepositionComplete;    ///< a glide has arrived
    Event<int, int> m_OnPanelChanged;  ///< from a page to another

    void SetComponents();
    void Setup();
    /// Nothing for a page that there isn't.
    void SetPanel(int i_Panel, bool i_Instant);
    /// From the last page to the first.
    void GoToNext();
    /// The first page stays.
    void GoToPrevious();
    void SetPosition(float i_X, float i_Y);
    void UpdateContent(SceneObject* i_Content);

    /// Goes on by itself after so many seconds without a touch.
    void EnableAutoScroll(bool i_Enable, float i_Timer);
    void StopAutoScroll() { m_AutoScrollRoutine.Stop(); }

    int CurrentPanel() const { return m_CurrentPanel; }
    int ItemCount() const { return static_cast<int>(m_Panels.size()); }
    bool HasElement() const { return !m_Panels.empty(); }
    bool IsAtFirstItem() const { return m_CurrentPanel == 0; }
    bool IsAtLastItem() const { return m_CurrentPanel + 1 == ItemCount(); }
    const Ref<ScrollView>& ScrollRect() const { return m_ScrollRect; }
    Vector2 DeltaPosition() const { return m_DeltaPos; }  ///< of the content in the last frame

    /// While it is set, the player's touches change nothing here. The scroll view has a switch of its own.
    bool Lock = false;

    void Describe(Members& members) override;
    bool PointerClicked(PointerEvent& event) override;
    bool DragBegan(PointerEvent& event) override;
    void DragEnded(PointerEvent& event) override;
    bool WheelTurned(PointerEvent& event, float steps) override;

protected:
    void Created() override { SetComponents(); }
    void Enabled() override;
    void FrameStep() override;
    void Disabled() override { StopAutoScroll(); }

private:
    void CreateDots();
    int GetCurrentPanel() const;
    void SetCurrentPanel(int i_Panel);
    void UpdatePanel(Vector2);
    Vector2 GetPos(int i_Panel) const;
    void SetPanelPercentage(int i_Panel, bool i_Instant);
    void PlaceContent(Vector2 place);
    void SnapIfLetGo();
    void Glide();
    void RestartAutoScroll();
    Routine AutoScroll(float seconds);

    bool m_Instant = false;  ///< jumps to the page when the player lets go
    bool m_EnableAutoCenter = true;
    float m_RecenterVelocityThreshold = 100;  ///< waits until a fling is as slow as this
    float m_ScrollRepositionSpeed = 5;        ///< the part of the way that a glide covers, each second
    Ref<SceneObject> m_Content;               ///< without one that of the scroll view
    Ref<SceneObject> m_MaskTransform;         ///< whose middle the pages go to; without one the scroll view
    bool m_EnableNextPrevious = false;        ///< a tap near an edge turns the page
    float m_ClickPercentage = 0.25f;          ///< the width of such an edge
    std::string m_SlideSound;
    bool m_EnableDots = false;
    Ref<SceneObject> m_DotTemplate;
    Ref<SceneObject> m_DotsTransform;
    Sprite m_SelectedDot;
    Sprite m_UnselectedDot;

    Ref<ScrollView> m_ScrollRect;
    std::vector<Ref<SceneObject>> m_Panels;
    std::vector<Ref<Image>> m_DotsList;
    int m_CurrentPanel = -1;
    bool m_StartReposition = false;  ///< gliding
    bool m_HasBeenReleased = false;  ///< let go, and not yet at a page
    Vector2 m_TargetScrollPosition{0, 0};
    Vector2 m_PreviousPosition{0, 0};
    Vector2 m_DeltaPos{0, 0};

    bool m_EnableAutoScroll = false;
    float m_AutoScrollTimer = 3;
    RoutineHandle m_AutoScrollRoutine;
};

}  // namespace voyage
