#pragma once

#include "engine/scene/component.h"

namespace voyage {

class CanvasGroup;

/// Base of what the HUD offers once the house pile is empty: a button that slides in, and out when there are cards
/// again. It lies where the pile was, and a player who draws on and on may still mean the pile. So the button is grey
/// for the first two seconds, whatever he presses.
class InGameHUDOffer : public Component {
public:
    virtual void Show(bool i_Show);
    /// At the marks of the way in and out.
    void UpdateButtons();

    void Describe(Members& members) override;

private:
    Ref<CanvasGroup> m_Button;
    bool m_ShowBtns = false;
};

}  // namespace voyage
