#include "game/hud/table/in_game_hud_offer.h"

#include "engine/animation/animator.h"
#include "engine/input/input.h"
#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"
#include "engine/ui/canvas_group.h"
#include "game/core/widgets/event_button.h"

namespace voyage {
namespace {

constexpr float PAUSE = 2;  // seconds; even a player in no hurry draws on sooner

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

void InGameHUDOffer::FrameStep() {
    if (Input::Get().WasPressed() && !EventButton::CurrentButton())
        m_LastTap = Time::Now();
    const bool isReady = m_IsInPlace && Time::Now() - m_LastTap >= PAUSE;
    if (isReady == m_Button->IsInteractable())
        return;
    m_Button->SetInteractable(isReady);
    m_Button->Object().Get<EventButton>()->SetDisabled(!isReady);
}

}  // namespace voyage
