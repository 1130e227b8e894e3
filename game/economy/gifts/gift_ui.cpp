/*
 * Plays the opening of a gift box on the map, has the manager pay it, and removes the box. Open
 * starts the animation and stores the callback; GiveGiftContent, registered as a clip method,
 * passes both gift and callback on.
 */
#include "game/economy/gifts/gift_ui.h"

#include "engine/animation/animator.h"
#include "engine/scene/scene_object.h"
#include "game/audio/audio_manager.h"
#include "game/economy/gifts/gift_manager.h"

namespace voyage {
namespace {

constexpr const char* TRIGGER_OPEN = "Open";
constexpr float VANISH_DELAY = 1;

}  // namespace

void GiftUI::Describe(Members& members) {
    members.Field("m_Animator", m_Animator);
    members.Optional("m_Boat", m_Boat);
    members.ClipMethod("GiveGiftContent", &GiftUI::GiveGiftContent);
    // Registered under the name that CallLater uses, so both strings must match.
    members.Method("Vanish", &GiftUI::Vanish);
}

void GiftUI::SetAfloat(bool isAfloat) {
    if (m_Boat)
        m_Boat->SetActive(isAfloat);
}

void GiftUI::Open(const Callback<>& i_Callback) {
    m_Callback = i_Callback;
    m_Animator->SetTrigger(TRIGGER_OPEN);
    AudioManager::Instance()->Play(AudioID_Global::sfx_GiftBox_Open);
}

void GiftUI::GiveGiftContent() {
    GiftManager::Instance()->OpenGiftBox(m_Gift, m_Callback);
    // The box goes a second later, whether or not the rewards are still being shown.
    CallLater("Vanish", VANISH_DELAY);
}

void GiftUI::Vanish() {
    Destroy(Object());
}

}  // namespace voyage
