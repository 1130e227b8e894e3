#include "game/board/table/screen_place.h"

#include "engine/scene/scene_object.h"
#include "engine/scene/scenes.h"

namespace voyage {
namespace {

constexpr float WIDE_HEIGHT = 576;  // of the view in 16:9
constexpr float UNITS = 100;        // of the view for one of the world

}  // namespace

void ScreenPlace::Describe(Members& members) {
    members.Field("m_Top", m_Top);
    members.Field("m_Share", m_Share);
}

void ScreenPlace::PutInPlace() {
    const float height = Scenes::ViewSize().y;
    const Vector3 place = Object().Position();
    Object().SetPosition({place.x, (height / 2 - m_Top - m_Share * (height - WIDE_HEIGHT)) / UNITS, place.z});
}

}  // namespace voyage
