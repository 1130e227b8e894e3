/*
 * Shows one short note at a time: a new one removes its predecessor, and each is destroyed by a
 * call from its animation clip.
 */
#include "game/core/windows/toast.h"

#include "engine/base/per_run.h"
#include "engine/content/content.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/text.h"

namespace voyage {
namespace {
PerRun<Ref<Toast>> ms_Shown;
}

void Toast::Describe(Members& members) {
    members.Field("m_Label", m_Label);
    members.ClipMethod("Remove", &Toast::Remove);
}

void Toast::Show(const std::string& text) {
    if (*ms_Shown)
        (*ms_Shown)->Remove();
    // Without the layout nothing new is shown, though the old note has already gone.
    if (const SceneObject* layout = Content::Template("ToastNote")) {
        ms_Shown = Ref(Instantiate(*layout).Get<Toast>());
        (*ms_Shown)->m_Label->SetText(text);
    }
}

void Toast::Remove() {
    Destroy(Object());
}

}  // namespace voyage
