/*
 * Switches one sticker place between its empty hole and its won picture, and plays the landing of
 * the sticker. SetUnlocked sets the resting state at once, while Unlock starts the animation and
 * keeps the caller's callback until the clip reports its end through OnUnlockAnimCompleted.
 * Created must run first, because both use the animator it fetches.
 */
#include "game/journal/passport/souvenir.h"

#include "engine/animation/animator.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "game/core/widgets/event_button.h"

namespace voyage {

void Souvenir::Describe(Members& members) {
    members.Field("m_Unlocked", m_Unlocked);
    members.Field("m_Locked", m_Locked);
    members.Field("m_LockedIcon", m_LockedIcon);
    members.Field("m_LockedQuantityText", m_LockedQuantityText);
    members.Field("m_Selected", m_Selected);
    members.ClipMethod("OnUnlockAnimCompleted", &Souvenir::OnUnlockAnimCompleted);
}

void Souvenir::Created() {
    m_Animator = Object().Get<Animator>();
}

void Souvenir::SetUnlocked(bool i_IsUnlocked) {
    m_Unlocked->Object().SetActive(i_IsUnlocked);
    m_Locked->Object().SetActive(!i_IsUnlocked);
    m_Animator->SetTrigger("Idle");
}

void Souvenir::SetLockedText(const std::string& i_Text) {
    m_LockedQuantityText->SetText(i_Text);
}

void Souvenir::SetItemIcon(const Sprite& i_Picture) {
    m_Unlocked->SetSprite(i_Picture);
    m_LockedIcon->SetSprite(i_Picture);
}

void Souvenir::EnableSouvenir(bool i_IsEnabled) {
    m_Locked->SetDisabled(!i_IsEnabled);
}

void Souvenir::SetSelected(bool i_IsSelected) {
    m_Selected->SetActive(i_IsSelected);
}

void Souvenir::Unlock(const Callback<>& i_Callback) {
    m_OnUnlockCallback = i_Callback;
    m_Unlocked->Object().SetActive(true);
    Object().SetSiblingIndex(Object().Parent()->ChildCount() - 1);  // it comes down over its neighbours
    // An Idle trigger that SetUnlocked has left waiting could pull the animator out of the
    // landing, so it is cleared before IN is set.
    m_Animator->ResetTrigger("Idle");
    m_Animator->SetTrigger("IN");
}

}  // namespace voyage
