#pragma once

#include "engine/scene/component.h"

namespace voyage {

/// The undo button of the running level. It is hidden yet.
class HudUndoView : public Component {
public:
    void UndoBtnChange(bool /*i_ShowUndo*/, int /*i_UndoPrice*/) {}
    void CheckUndo() {}
    Ref<SceneObject> GetUndoBtn() const { return {}; }
};

}  // namespace voyage
