#pragma once

#include "game/core/windows/window.h"
#include "game/core/windows/window_id.h"

namespace voyage {

/// Base of what an outside service shows by itself: a purchase to confirm, a film, signing in. It lies above all
/// windows and people, takes the pointer and the back key whatever the game has switched off, holds a level still, and
/// stays when the scene changes. Its layout is `like="ServiceSheet"`.
class ServiceSheet : public Window {
public:
    /// The sheet stands when the call returns, and has not started yet.
    template <class Sheet>
    static Sheet& Open(WindowID id) {
        return dynamic_cast<Sheet&>(OpenWindow(id));
    }
    bool PausesBoard() const override { return true; }

protected:
    /// Once, when the sheet has gone, however it was closed: the place to answer the service.
    virtual void Ended() {}

    void Created() override;
    void StateOutro_Exit() final;

private:
    static Window& OpenWindow(WindowID id);

    bool m_HasPausedLevel = false;
};

}  // namespace voyage
