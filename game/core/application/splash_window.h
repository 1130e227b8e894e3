#pragma once

#include "game/core/windows/window.h"

namespace voyage {

/// The first picture of a start. After a second it asks for the menu, once.
class SplashWindow : public Window {
public:
    void Describe(Members& members) override;

protected:
    void Started() override;
    void StateIdle_Update() override;

private:
    float m_DisplayTime = 1;
    float m_Timer = 0;
    bool m_HasAsked = false;
};

}  // namespace voyage
