#pragma once

#include "engine/scene/component.h"

namespace voyage {

class CanvasGroup;

/// Base of what the HUD offers once the house pile is empty: a button that slides in, and out when there are cards
/// again. It lies where the pile was, so it can be pressed only when it has been there long enough to be seen.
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
