#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "engine/base/callback.h"
#include "engine/base/ref.h"
#include "engine/scene/component.h"
#include "engine/ui/edited_text.h"
#include "engine/ui/pointer_target.h"

namespace voyage {

class TypedText;

/// A text that the player writes, with the keys and the pointer of any desktop's text fields. A press gives it the
/// focus, and it keeps it until another field gets it, or a press meets nothing of the interface. What an input method
/// is still composing stands in it, in blue.
class TextInput : public Component, public PointerTarget {
public:
    const std::string& GetText() const { return m_Value; }
    void SetText(const std::string& text);
    bool IsFocused() const { return m_IsFocused; }
    void SetFocused(bool focused);
    /// What is typed meanwhile comes afterwards, behind what then still stands there.
    void SetBusy(bool busy) { m_IsBusy = busy; }

    Event<std::string> m_ValueChanged;
    Event<> m_Entered;  ///< by the Enter key

    void Describe(Members& members) override;
    bool PointerPressed(PointerEvent& event) override;
    bool DragBegan(PointerEvent&) override { return true; }
    void Dragged(PointerEvent& event) override;

protected:
    void Created() override;
    void FrameStep() override;
    void Disabled() override;

private:
    void Show();
    void InsertWaiting();
    void MakeRoomForComposed();
    void Insert(const std::string& text);
    void Strike(std::string_view key);
    /// Where a key leads from the caret, if it leads anywhere.
    std::optional<std::size_t> PlaceFor(std::string_view key, bool hasControl) const;
    std::size_t PlaceAt(const PointerEvent& event) const;
    void Copy() const;

    Ref<TypedText> m_Text;           ///< shows what was typed; the first one below unless content says another
    Ref<SceneObject> m_Placeholder;  ///< shown while there is nothing
    Ref<SceneObject> m_TooLong;      ///< shown from when something had no room until the next change
    int m_CharacterLimit = 0;        ///< 0: none
    bool m_HasLines = false;         ///< Enter begins one together with Shift

    EditedText m_Edited;
    std::string m_Value;
    bool m_IsFocused = false;
    bool m_IsComposing = false;
    bool m_IsBusy = false;
    std::string m_Waiting;  ///< typed while it was busy
    bool m_IsCut = false;   ///< something had no room in this frame
    int m_TapSeries = 0, m_Taps = 0;
};

}  // namespace voyage
