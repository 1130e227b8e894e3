#pragma once

#include "engine/scene/component.h"

namespace voyage {

class CanvasGroup;

/// Base of what the HUD offers once the house pile is empty: a button that slides in, and out when there are cards
/// again. It lies where the pile was, and a player who taps on and on may still mean the pile. So the button is grey
/// until his taps pause. Those on buttons don't count.
class InGameHUDOffer : public Component {
public:
    virtual void Show(bool i_Show);
    /// At the marks of the way in and out.
    void UpdateButtons() { m_IsInPlace = m_ShowBtns; }

    void Describe(Members& members) override;

protected:
    void FrameStep() override;

private:
    Ref<CanvasGroup> m_Button;
    bool m_ShowBtns = false;
    bool m_IsInPlace = false;
    double m_LastTap = 0;
};

}  // namespace voyage
