#pragma once

#include <string>
#include <vector>

#include "engine/base/callback.h"
#include "engine/scene/component.h"

namespace voyage {

class Text;

/// One button of a `ChoiceList`.
class ChoiceButton : public Component {
public:
    void Set(const std::string& label, bool isChosen, int position, const Callback<int>& onClick);
    void Describe(Members& members) override;

private:
    void OnClick() { m_OnClick(m_Position); }

    Ref<Text> m_Label;
    Ref<SceneObject> m_ChosenMark;
    int m_Position = 0;
    Callback<int> m_OnClick;
};

/// Fills its object with a button for each option.
class ChoiceList : public Component {
public:
    static constexpr int NONE = -1;

    /// Options are known by their position.
    void Show(const std::vector<std::string>& options, int chosen, const Callback<int>& onClick);
    void Describe(Members& members) override;

private:
    Ref<ChoiceButton> m_Template;
    std::vector<Ref<ChoiceButton>> m_Buttons;  ///< those not needed now are not active
};

}  // namespace voyage
