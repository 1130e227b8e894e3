/*
 * Finds what a script names on the screen and says where it is and whether it takes taps. Find,
 * Get and IsReady go through FindBelow, which reads names such as "Panel[2]/Button"; PlaceOf asks
 * the scenes for a thing of the world first and takes the middle of the visible rectangle
 * otherwise.
 */
#include "app/script/on_screen.h"

#include "app/script/command.h"
#include "engine/draw/world/camera.h"
#include "engine/scene/scene_object.h"
#include "engine/scene/scenes.h"
#include "engine/ui/canvas_group.h"
#include "engine/ui/event_system.h"
#include "engine/ui/text.h"

namespace voyage {
namespace {

// An object counts as below itself, so FindBelow passes the parent. With a null above the walk
// ends at null and the answer is true.
bool IsBelow(const SceneObject* object, const SceneObject* above) {
    while (object && object != above)
        object = object->Parent();
    return object == above;
}

/// The topmost first. A null `above` is the whole screen.
std::vector<VisibleObject> FindBelow(const SceneObject* above, const std::string& name) {
    const auto bracket = name.find('[');
    auto matches = FindVisible(name.substr(0, bracket));
    std::erase_if(matches, [above](const VisibleObject& match) { return !IsBelow(match.m_Object->Parent(), above); });
    if (bracket == name.npos)
        return matches;
    const std::size_t place = std::stoul(name.substr(bracket + 1));
    if (place < 1 || place > matches.size())
        return {};
    // Places count from 1 at the bottom, while matches start at the top. Of three matches [1] is
    // index 2 and [3] is index 0, the topmost.
    const VisibleObject chosen = matches[matches.size() - place];
    // A slash counts as a step down just after a bracket; before one it stays part of the name
    // given to FindVisible.
    const auto slash = name.find('/', bracket);
    return slash == name.npos ? std::vector{chosen} : FindBelow(chosen.m_Object, name.substr(slash + 1));
}

}  // namespace

std::optional<VisibleObject> OnScreen::Find(const std::string& name) {
    const auto matches = FindBelow(nullptr, name);
    return matches.empty() ? std::nullopt : std::optional(matches.front());
}

VisibleObject OnScreen::Get(const std::string& name) {
    if (const auto found = Find(name))
        return *found;
    throw ScriptError("nothing called " + name + " is on the screen");
}

bool OnScreen::IsReady(const std::string& name) {
    const auto found = Find(name);
    if (!found || !EventSystem::Get().IsEnabled())
        return false;
    // One CanvasGroup that isn't interactable, on the object or at any height above, is enough to
    // block it.
    for (SceneObject* object = found->m_Object; object; object = object->Parent())
        if (const auto* group = object->Get<CanvasGroup>(); group && !group->IsInteractable())
            return false;
    return true;
}

Vector2 OnScreen::PlaceOf(const std::string& name) {
    if (const SceneObject* thing = Scenes::Find(name); thing && !thing->HasLayout() && Camera::Main())
        return PlaceOf(*thing);
    const Rect rect = Get(name).m_Place;
    return {rect.x + rect.width / 2, rect.y + rect.height / 2};
}

Vector2 OnScreen::PlaceOf(const SceneObject& thingOfWorld) {
    return Camera::Main()->WorldToView(thingOfWorld.WorldPosition());
}

std::string OnScreen::TextsWithoutRoom() {
    std::string found;
    for (const VisibleObject& visible : VisibleObjects()) {
        const auto* text = visible.m_Object->Get<Text>();
        const Rect place = visible.m_Object->LocalRect();
        if (text && !text->Lines({place.width, place.height}).m_Fits)
            found += "\n  " + visible.m_Object->Name() + " has no room for \"" + text->GetText() + "\"";
    }
    return found;
}

}  // namespace voyage
