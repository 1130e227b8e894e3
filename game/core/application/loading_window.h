#pragma once

#include "game/core/windows/window.h"

namespace voyage {

/// Shown while the game waits for its server. The player cannot dismiss it.
class LoadingWindow : public Window {
public:
    bool OnBackButton() override { return true; }
    void Describe(Members& members) override;

protected:
    void FrameStep() override;

private:
    Ref<SceneObject> m_AceHolder;
};

}  // namespace voyage
