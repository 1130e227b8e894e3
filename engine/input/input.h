#pragma once

#include <deque>
#include <functional>
#include <set>
#include <string>
#include <string_view>

#include "engine/base/service.h"
#include "engine/base/vector.h"

namespace voyage {

/// What the player's hands do, as one pointer, keys and typed text. The window and the play scripts both put
/// their events in; a press and its release never fall into one frame. Places are in view units.
class Input : public Service<Input> {
public:
    Vector2 Pointer() const { return m_Pointer; }
    bool IsDown() const { return m_IsDown; }
    bool WasPressed() const { return m_WasPressed; }          ///< in this frame
    bool WasReleased() const { return m_WasReleased; }        ///< in this frame
    bool WasLetGo() const { return m_WasLetGo; }              ///< in this frame, elsewhere: nothing is clicked
    bool WasBackPressed() const { return m_WasBack; }         ///< in this frame: Escape is the back key
    const std::string& TypedText() const { return m_Typed; }  ///< in this frame, pasted text too
    /// What an input method has made so far of keys that are not yet text.
    const std::string& ComposedText() const { return m_Composed; }
    float Scrolled() const { return m_Scrolled; }  ///< wheel steps in this frame
    /// Keys are called as on the keyboard: "C", "Delete", "Left Shift".
    bool IsKeyDown(std::string_view key) const { return m_HeldKeys.contains(key); }
    /// "Shift" or "Ctrl", on either side.
    bool IsEitherDown(const std::string& key) const { return IsKeyDown("Left " + key) || IsKeyDown("Right " + key); }
    bool WasKeyPressed(std::string_view key) const { return m_PressedKey == key; }  ///< in this frame
    const std::string& StruckKey() const { return m_StruckKey; }  ///< in this frame, also while it is held and repeats

    void Move(Vector2 place);
    void Press(Vector2 place);
    void Release(Vector2 place);
    /// The player has gone to another window, perhaps with the button held.
    void LetGo();
    void Back();
    /// A key that repeats is pressed again without a release.
    void PressKey(const std::string& key);
    void ReleaseKey(const std::string& key);
    void Type(const std::string& text);
    void Compose(const std::string& text);
    void Scroll(float steps);

    /// Engine only: takes the events of the next frame.
    void Step();
    /// Engine only: whether there are more for the frame after it.
    bool IsWaiting() const { return !m_Waiting.empty(); }

private:
    std::deque<std::function<bool()>> m_Waiting;  ///< each answers whether the frame may take more
    Vector2 m_Pointer{0, 0};
    bool m_IsDown = false, m_WasPressed = false, m_WasReleased = false, m_WasLetGo = false, m_WasBack = false;
    std::set<std::string, std::less<>> m_HeldKeys;
    std::string m_PressedKey, m_StruckKey;
    std::string m_Typed;
    std::string m_Composed;
    float m_Scrolled = 0;
};

}  // namespace voyage
