#pragma once

#include <string>

#include "engine/scene/component.h"

namespace voyage {

class Animator;
class Text;

/// A stamp with a word on it. It can't be seen until its animation presses it onto whatever is below.
class FxStamp : public Component {
public:
    /// Makes one there, and starts it.
    static void PressOnto(SceneObject& i_Parent, const std::string& i_Text);

    void SetText(const std::string& i_Text);
    void StartInAnim();

    void Describe(Members& members) override;

protected:
    void Created() override;

private:
    Ref<Text> m_Label;
    Ref<Animator> m_Animator;
};

}  // namespace voyage
