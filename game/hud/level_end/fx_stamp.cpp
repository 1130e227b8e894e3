#include "game/hud/level_end/fx_stamp.h"

#include "engine/animation/animator.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/text.h"

namespace voyage {

void FxStamp::Describe(Members& members) {
    members.Field("m_Label", m_Label);
}

void FxStamp::Created() {
    m_Animator = Object().Get<Animator>();
}

void FxStamp::SetText(const std::string& i_Text) {
    m_Label->SetText(i_Text);
}

void FxStamp::StartInAnim() {
    m_Animator->SetTrigger("In");
}

}  // namespace voyage
