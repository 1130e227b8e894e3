#pragma once

#include "engine/scene/component.h"

namespace voyage {

class Animator;
class EventButton;
class Text;

/// The undo button of the running level, with its price. It is there while a move can be taken back; it comes and goes
/// only when the cards lie still.
class HudUndoView : public Component {
public:
    void UndoBtnChange(bool i_ShowUndo, int i_UndoPrice);
    /// Applies the last change at once.
    void CheckUndo();
    /// The animation has come to where the new price shows.
    void StartAnim();
    Ref<SceneObject> GetUndoBtn() const;
    void OnClickUndo();

    void Describe(Members& members) override;

protected:
    void FrameStep() override;

private:
    void RefreshPrice();
    Routine EnableButtonLater();

    Ref<EventButton> m_UndoBtn;
    Ref<Text> m_UndoPrice;
    Ref<Animator> m_UndoAnimator;
    bool m_CheckShowUndo = false;  ///< a change waits
    bool m_ShowUndo = false;
    bool m_UndoIN = false;  ///< the button is there
    int m_UndoChangePrice = 0;
    int m_LastUndoCost = -1;  ///< as it was last shown
};

}  // namespace voyage
