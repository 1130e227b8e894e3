/*
 * Sets a switch's picture and the off mark together from one value, so the two cannot disagree
 * after Show; it keeps no state of its own.
 */
#include "game/core/widgets/switch_line.h"

#include "engine/scene/scene_object.h"
#include "engine/ui/image.h"

namespace voyage {

void SwitchLine::Describe(Members& members) {
    members.Field("m_Switch", m_Switch);
    members.Field("m_OffMark", m_OffMark);
    members.Field("m_EnabledButtonSprite", m_EnabledButtonSprite);
    members.Field("m_DisabledButtonSprite", m_DisabledButtonSprite);
}

void SwitchLine::Show(bool isOn) {
    m_Switch->SetSprite(isOn ? m_EnabledButtonSprite : m_DisabledButtonSprite);
    m_OffMark->SetActive(!isOn);
}

}  // namespace voyage
