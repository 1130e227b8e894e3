/*
 * Turns the children of a scroll view's content into pages and keeps track of the current one.
 * Taps, the wheel, the timer and code all go through SetPanel, while a released drag waits in
 * SnapIfLetGo until the fling is slow. Both store a target and set m_StartReposition, and Glide
 * then moves the content there frame by frame. SetComponents has to run before Setup, and Setup
 * before there are pages to turn to.
 */
#include "game/core/widgets/scroll_rect_helper.h"

#include <algorithm>

#include <glm/common.hpp>
#include <glm/geometric.hpp>

#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"
#include "engine/ui/image.h"
#include "engine/ui/interface_objects.h"
#include "engine/ui/scroll_view.h"
#include "game/audio/audio_manager.h"

namespace voyage {
namespace {

constexpr float ARRIVED = 0.1f;
constexpr float DOT_DISTANCE = 1.7f;  ///< in dots

// The position of an object need not be its middle: with a rect that begins at -50 and is 200
// wide, the middle lies 50 to the right of it.
Vector2 MiddleOf(const SceneObject& object) {
    const Rect rect = object.LocalRect();
    return Vector2(object.WorldPosition()) + Vector2(rect.x + rect.width / 2, rect.y + rect.height / 2);
}

}  // namespace

void ScrollRectHelper::Describe(Members& members) {
    members.Field("m_Instant", m_Instant);
    members.Field("m_EnableAutoCenter", m_EnableAutoCenter);
    members.Field("m_RecenterVelocityThreshold", m_RecenterVelocityThreshold);
    members.Field("m_ScrollRepositionSpeed", m_ScrollRepositionSpeed);
    members.Optional("m_Content", m_Content);
    members.Optional("m_MaskTransform", m_MaskTransform);
    members.Field("m_EnableNextPrevious", m_EnableNextPrevious);
    members.Field("m_ClickPercentage", m_ClickPercentage);
    members.Field("m_SlideSound", m_SlideSound);
    members.Field("m_EnableDots", m_EnableDots);
    members.Optional("m_DotTemplate", m_DotTemplate);
    members.Optional("m_DotsTransform", m_DotsTransform);
    members.Field("m_SelectedDot", m_SelectedDot);
    members.Field("m_UnselectedDot", m_UnselectedDot);
    members.State("m_CurrentPanel", m_CurrentPanel);
    members.State("Lock", Lock);
}

void ScrollRectHelper::SetComponents() {
    m_ScrollRect = Object().Get<ScrollView>();
    if (!m_Content)
        m_Content = m_ScrollRect->Content();
    if (!m_MaskTransform)
        m_MaskTransform = &Object();
    if (m_Content)
        m_PreviousPosition = m_Content->Position();
}

// Adds the pages and the listener without removing earlier ones, so it is meant for one call.
// Children that join the content later are not pages.
void ScrollRectHelper::Setup() {
    m_ScrollRect->m_ValueChanged.Add({this, &ScrollRectHelper::UpdatePanel});
    for (int i = 0; i < m_Content->ChildCount(); ++i)
        m_Panels.emplace_back(&m_Content->Child(i));
    if (!HasElement())
        return;
    if (m_EnableDots)
        CreateDots();
    // Comes after CreateDots so that the new dots get their pictures. The page changes from -1 to
    // 0 here, which listeners hear as 0 to 0.
    SetCurrentPanel(0);
    m_ScrollRect->SetNormalizedPosition({0, 0});
}

void ScrollRectHelper::CreateDots() {
    const auto count = static_cast<float>(ItemCount());
    for (int i = 0; i < ItemCount(); ++i) {
        SceneObject& dot = Instantiate(*m_DotTemplate, m_DotsTransform.Get());
        // Dots 10 wide stand 17 apart, which leaves a gap of 7.
        const float width = dot.LocalRect().width, step = DOT_DISTANCE * width;
        dot.SetPosition({static_cast<float>(i) * step - (count * step - width) / 2,
                         m_DotsTransform->LocalRect().height / 2, dot.Position().z});
        m_DotsList.emplace_back(dot.Get<Image>());
    }
}

// The page whose position is nearest to this object; the first one wins a tie, and without pages
// the result is 0.
int ScrollRectHelper::GetCurrentPanel() const {
    const Vector3 place = Object().WorldPosition();
    const auto distance = [&](const Ref<SceneObject>& panel) { return glm::distance(panel->WorldPosition(), place); };
    return static_cast<int>(std::ranges::min_element(m_Panels, {}, distance) - m_Panels.begin());
}

// Stores the page before raising the event, so a listener that asks CurrentPanel gets the new one.
// Scrolling within a page raises nothing.
void ScrollRectHelper::SetCurrentPanel(int i_Panel) {
    const int previous = std::exchange(m_CurrentPanel, i_Panel);
    if (i_Panel != previous)
        m_OnPanelChanged.Raise(std::max(previous, 0), i_Panel);
    for (int i = 0; i < static_cast<int>(m_DotsList.size()); ++i)
        m_DotsList[i]->SetSprite(i == i_Panel ? m_SelectedDot : m_UnselectedDot);
}

/// A glide has its page from the start, however many it passes.
void ScrollRectHelper::UpdatePanel(Vector2) {
    if (!m_StartReposition)
        SetCurrentPanel(GetCurrentPanel());
}

/// Where the content has to be for a page to be in the middle.
Vector2 ScrollRectHelper::GetPos(int i_Panel) const {
    // With the middle at 500, the page at 800 and the content at 100, the way is -300 and the
    // target -200. The other axis keeps its place.
    const Vector2 way = MiddleOf(*m_MaskTransform) - Vector2(m_Panels[i_Panel]->WorldPosition());
    return Vector2(m_Content->Position()) + (m_ScrollRect->IsVertical() ? Vector2(0, way.y) : Vector2(way.x, 0));
}

// A glide only stores its target here and leaves the moving to Glide. A jump clears the flag
// first, which also ends a glide under way.
void ScrollRectHelper::SetPanelPercentage(int i_Panel, bool i_Instant) {
    m_TargetScrollPosition = GetPos(i_Panel);
    m_StartReposition = !i_Instant;
    if (!i_Instant)
        return;
    PlaceContent(m_TargetScrollPosition);
    SetCurrentPanel(i_Panel);
    m_ScrollRect->StopMovement();
}

void ScrollRectHelper::PlaceContent(Vector2 place) {
    m_Content->SetPosition({place, m_Content->Position().z});
}

void ScrollRectHelper::SetPosition(float i_X, float i_Y) {
    PlaceContent({i_X, i_Y});
}

void ScrollRectHelper::SetPanel(int i_Panel, bool i_Instant) {
    if (i_Panel < 0 || i_Panel >= ItemCount())
        return;
    SetCurrentPanel(i_Panel);
    SetPanelPercentage(i_Panel, i_Instant);
    // Keeps the jump out of DeltaPosition, which would otherwise report it as movement in the next
    // frame.
    if (i_Instant)
        m_PreviousPosition = m_Content->Position();
}

void ScrollRectHelper::GoToNext() {
    if (!HasElement())
        return;
    // Gives a page turned by hand its full time. It also keeps the automatic scrolling going,
    // since AutoScroll waits just once and relies on this call for the next wait.
    RestartAutoScroll();
    SetPanel(IsAtLastItem() ? 0 : m_CurrentPanel + 1, false);
}

void ScrollRectHelper::GoToPrevious() {
    if (!HasElement())
        return;
    RestartAutoScroll();
    // On the first page this asks for -1, which SetPanel ignores.
    SetPanel(m_CurrentPanel - 1, false);
}

void ScrollRectHelper::Enabled() {
    if (m_StartReposition)  // hidden on its way: it arrives in the next frame
        PlaceContent(m_TargetScrollPosition);
    m_ScrollRect->StopMovement();
    // Disabled has stopped the timer, so it starts anew here.
    RestartAutoScroll();
}

void ScrollRectHelper::FrameStep() {
    if (!m_Content)
        return;
    // A snap comes before the glide so that it moves in the same frame, and the difference is
    // taken last so that it includes that move.
    SnapIfLetGo();
    if (m_StartReposition)
        Glide();
    const Vector2 place = m_Content->Position();
    m_DeltaPos = place - std::exchange(m_PreviousPosition, place);
}

void ScrollRectHelper::SnapIfLetGo() {
    if (m_StartReposition || !m_HasBeenReleased || !m_EnableAutoCenter || !HasElement() ||
        std::abs(m_ScrollRect->Velocity().x) > m_RecenterVelocityThreshold)
        return;
    // Cleared at once, so that one release gives one sound and one snap.
    m_HasBeenReleased = false;
    AudioManager::Instance()->Play(m_SlideSound);
    SetPanelPercentage(GetCurrentPanel(), m_Instant);
    m_StartReposition = true;  // listeners hear the end of a jump, too
}

void ScrollRectHelper::Glide() {
    m_ScrollRect->StopMovement();
    const Vector2 place = m_Content->Position();
    // At speed 5 a frame of 0.02 seconds covers a tenth of what is left: 10 of 100, then 9 of 90.
    // The limit of 1 keeps a long frame from overshooting. Steps that shrink like this need
    // ARRIVED to come to an end.
    const float part = std::min(m_ScrollRepositionSpeed * Time::UnscaledDelta(), 1.0f);
    const Vector2 next = glm::mix(place, m_TargetScrollPosition, part);
    if (glm::distance(next, m_TargetScrollPosition) > ARRIVED)
        return PlaceContent(next);
    // Falls before the event, so that a listener can start the next glide from it.
    m_StartReposition = false;
    PlaceContent(m_TargetScrollPosition);
    m_OnRepositionComplete.Raise();
}

bool ScrollRectHelper::PointerClicked(PointerEvent& event) {
    if (Lock)
        return false;
    m_HasBeenReleased = false;
    RestartAutoScroll();
    if (!m_EnableNextPrevious)
        return false;
    const Rect rect = Object().LocalRect();
    // From 0 at the left edge to 1 at the right. In a rect from -200 with a width of 400, a tap at
    // -120 gives 0.2, which with an edge of 0.25 turns back; from 0.75 on it turns forward.
    const float place = (FromView(Object(), event.m_Place).x - rect.x) / rect.width;
    if (place <= m_ClickPercentage)
        GoToPrevious();
    else if (place >= 1 - m_ClickPercentage)
        GoToNext();
    return true;
}

bool ScrollRectHelper::DragBegan(PointerEvent&) {
    if (Lock)
        return false;
    m_HasBeenReleased = false;
    StopAutoScroll();
    // The player takes over from the glide, and the release will snap again. Without centring
    // nothing would, so the glide goes on.
    if (m_EnableAutoCenter)
        m_StartReposition = false;
    return false;  // the scroll view takes it
}

void ScrollRectHelper::DragEnded(PointerEvent&) {
    if (Lock)
        return;
    m_HasBeenReleased = true;
    RestartAutoScroll();
}

bool ScrollRectHelper::WheelTurned(PointerEvent&, float steps) {
    // Unlike GoToNext this does not wrap: SetPanel ignores a page past either end.
    if (!Lock)
        SetPanel(m_CurrentPanel + (steps < 0 ? 1 : -1), false);
    return true;
}

// The pages and dots stay those that Setup made.
void ScrollRectHelper::UpdateContent(SceneObject* i_Content) {
    m_Content = i_Content;
}

void ScrollRectHelper::EnableAutoScroll(bool i_Enable, float i_Timer) {
    m_EnableAutoScroll = i_Enable;
    m_AutoScrollTimer = i_Timer;
    RestartAutoScroll();
}

void ScrollRectHelper::RestartAutoScroll() {
    // Stopping the old wait first means that there is one timer at most.
    m_AutoScrollRoutine.Stop();
    if (m_EnableAutoScroll && m_AutoScrollTimer > 0)
        m_AutoScrollRoutine = StartRoutine(AutoScroll(m_AutoScrollTimer));
}

Routine ScrollRectHelper::AutoScroll(float seconds) {
    co_await Seconds(seconds);
    GoToNext();
}

}  // namespace voyage
