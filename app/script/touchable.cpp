/*
 * Finds something that a tap would use now. A lesson that takes taps comes first, then mostly a
 * sensible card, then a random button, field or box in the world. Places are measured from the
 * middle of the view, and each one is checked against what the event system meets there. The
 * choice depends on the dice passed in, so equal dice and equal screens lead to equal taps.
 */
#include "app/script/touchable.h"

#include <cmath>
#include <vector>

#include "app/script/on_screen.h"
#include "engine/draw/screen.h"
#include "engine/draw/world/camera.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/canvas_group.h"
#include "engine/ui/event_system.h"
#include "engine/ui/text_input.h"
#include "engine/world/ray_box.h"
#include "game/board/table/table_view.h"
#include "game/core/widgets/event_button.h"
#include "game/core/windows/window_manager.h"
#include "game/hud/tutorials/tutorial_popup.h"

namespace voyage {
namespace {

struct Candidate {
    const SceneObject* m_Object;
    Vector2 m_Place;
};

// The edge itself is outside: in a view 1280 wide, x may come close to 640 but not reach it.
bool IsInView(Vector2 place) {
    const Vector2 half = Screen::Get().ViewSize() * 0.5f;
    return std::abs(place.x) < half.x && std::abs(place.y) < half.y;
}

bool TakesClicks(const SceneObject& object) {
    const auto* button = object.Get<EventButton>();
    const auto* field = object.Get<TextInput>();
    return ((button && button->IsEnabled() && !button->IsDisabled()) || (field && field->IsEnabled())) &&
           IsInteractable(object);
}

std::vector<Candidate> FindCandidates() {
    std::vector<Candidate> found;
    for (const auto& [object, rect] : VisibleObjects())
        if (TakesClicks(*object))
            found.push_back({object, {rect.x + rect.width / 2, rect.y + rect.height / 2}});
    // Things in the world have no rectangle, so their position is projected. With z at 0 or below
    // they are not in front of the camera.
    if (const Camera* camera = Camera::Main(); camera && camera->IsPerspective())
        for (const RayBox* box : RayBox::All())
            if (const Vector3 place = camera->WorldToView(box->Object().WorldPosition()); place.z > 0)
                found.push_back({&box->Object(), Vector2(place)});
    std::erase_if(found, [](const Candidate& candidate) { return !IsInView(candidate.m_Place); });
    return found;
}

/// Whether it is the thing itself that the finger meets there.
bool IsReached(const Candidate& candidate) {
    // A thing without layout belongs to the world, so any interface object at that place covers
    // it. For the others the touch may meet a child, such as a button's label, so the search
    // climbs to the parents.
    const SceneObject* touched = EventSystem::Get().ObjectAt(candidate.m_Place);
    if (!candidate.m_Object->HasLayout())
        return !touched;
    while (touched && touched != candidate.m_Object)
        touched = touched->Parent();
    return touched;
}

}  // namespace

std::optional<Touchable> FindSensibleMove() {
    if (!TableView::IsReady())
        return {};
    const TableView table;
    const Ref<Component> target = table.PlaceOf(ChooseNextCard(table));
    if (!target)
        return {};
    const Vector2 place = OnScreen::PlaceOf(target->Object());
    // Cards lie in the world too, so nothing of the interface may be there.
    if (EventSystem::Get().ObjectAt(place))
        return {};
    return Touchable{target->Object().Name(), place};
}

std::optional<Touchable> FindTouchable(std::mt19937& dice) {
    if (!EventSystem::Get().IsEnabled())
        return {};
    const auto windows = WindowManager::Exists() ? WindowManager::Instance() : nullptr;
    if (const auto* lesson = windows ? windows->GetWindow<TutorialPopup>() : nullptr; lesson && lesson->TakesTaps())
        if (const Vector2 place = lesson->TapPlace().value_or(Vector2(0, 0));
            EventSystem::Get().ObjectAt(place) == &lesson->Object())
            return Touchable{"the lesson", place};
    const auto move = FindSensibleMove();
    // Four times in five the move is taken. At a remainder of 0 the other things get their chance,
    // and the move is left for the end if none is reached. Without a move the dice aren't thrown
    // here.
    if (move && dice() % 5 > 0)
        return move;
    for (auto candidates = FindCandidates(); !candidates.empty();) {
        const auto chosen = candidates.begin() + static_cast<std::ptrdiff_t>(dice() % candidates.size());
        if (IsReached(*chosen))
            return Touchable{chosen->m_Object->Name(), chosen->m_Place};
        // Each covered candidate is dropped, so the loop ends after at most as many throws as
        // there were candidates.
        candidates.erase(chosen);
    }
    return move;
}

}  // namespace voyage
