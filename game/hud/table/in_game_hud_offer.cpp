#include "game/hud/table/in_game_hud_offer.h"

#include "engine/animation/animator.h"
#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"
#include "engine/ui/canvas_group.h"

namespace voyage {
namespace {

constexpr float BETWEEN_TAPS = 0.7f;  // seconds, for a player in no hurry

}  // namespace

void InGameHUDOffer::Describe(Members& members) {
    members.Field("m_Button", m_Button);
    members.State("m_ShowBtns", m_ShowBtns);
    members.ClipMethod("UpdateButtons", &InGameHUDOffer::UpdateButtons);
}

void InGameHUDOffer::Show(bool i_Show) {
    if (i_Show == m_ShowBtns)
        return;
    m_ShowBtns = i_Show;
    Animator& animator = *Object().Get<Animator>();
    animator.ResetTrigger(i_Show ? "OUT" : "IN");
    animator.SetTrigger(i_Show ? "IN" : "OUT");
}

void InGameHUDOffer::UpdateButtons() {
    const auto sinceTap = static_cast<float>(Time::Now() - m_LastTap);
    if (m_ShowBtns && sinceTap < BETWEEN_TAPS)
        return CallLater("UpdateButtons", BETWEEN_TAPS - sinceTap);
    m_Button->SetInteractable(m_ShowBtns);
}

bool InGameHUDOffer::PointerPressed(PointerEvent&) {
    m_LastTap = Time::Now();
    return true;
}

}  // namespace voyage
