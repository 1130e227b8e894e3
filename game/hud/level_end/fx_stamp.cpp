/*
 * Makes a stamp from its layout, writes its word and starts its animation; PressOnto does all
 * three in that order. StartInAnim relies on the animator that Created has looked up.
 */
#include "game/hud/level_end/fx_stamp.h"

#include "engine/animation/animator.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/text.h"
#include "game/storage/resources_asset.h"

namespace voyage {

void FxStamp::Describe(Members& members) {
    members.Field("m_Label", m_Label);
}

void FxStamp::Created() {
    m_Animator = Object().Get<Animator>();
}

void FxStamp::PressOnto(SceneObject& i_Parent, const std::string& i_Text) {
    const auto* layout = ResourcesAsset("FX/UI/fxStamp").Load();
    // Without the layout no stamp appears, and the caller isn't told.
    if (!layout)
        return;
    FxStamp& stamp = *Instantiate(*layout, &i_Parent).Get<FxStamp>();
    stamp.SetText(i_Text);
    stamp.StartInAnim();
}

void FxStamp::SetText(const std::string& i_Text) {
    m_Label->SetText(i_Text);
}

void FxStamp::StartInAnim() {
    m_Animator->SetTrigger("In");
}

}  // namespace voyage
