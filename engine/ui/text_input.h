#pragma once

#include <string>
#include <string_view>

#include "engine/base/callback.h"
#include "engine/base/ref.h"
#include "engine/scene/component.h"
#include "engine/ui/pointer_target.h"

namespace voyage {

class Text;

/// A line that the player types. A click gives it the focus, a press elsewhere takes it away. What an input method is
/// still composing stands in it, in blue.
class TextInput : public Component, public PointerTarget {
public:
    const std::string& GetText() const { return m_Value; }
    void SetText(std::string text);
    bool IsFocused() const { return m_IsFocused; }
    void SetFocused(bool focused);

    Event<std::string> m_ValueChanged;

    void Describe(Members& members) override;
    bool PointerClicked(PointerEvent& event) override;

protected:
    void Created() override;
    void FrameStep() override;
    void Disabled() override;

private:
    void Show();
    void Take(std::string_view typed);
    void Strike(std::string_view key);

    Ref<Text> m_Text;                ///< shows what was typed; the first one below unless content says another
    Ref<SceneObject> m_Placeholder;  ///< shown while there is nothing
    int m_CharacterLimit = 0;        ///< 0: none

    std::string m_Value;
    std::size_t m_Caret = 0;  ///< the byte before which it stands
    bool m_IsFocused = false;
};

}  // namespace voyage
