#include "engine/input/input.h"

#include <utility>

namespace voyage {

// A press, a release and a key end the events of a frame, so that everybody sees each of them, and sees the
// pointer where it was then.

void Input::Move(Vector2 place) {
    m_Waiting.push_back([this, place] {
        m_Pointer = place;
        return true;
    });
}

void Input::Press(Vector2 place) {
    m_Waiting.push_back([this] { return m_Typed.empty(); });  // those letters belong where the caret still is
    m_Waiting.push_back([this, place] {
        m_Pointer = place;
        m_IsDown = m_WasPressed = true;
        return false;
    });
}

void Input::Release(Vector2 place) {
    m_Waiting.push_back([this, place] {
        m_Pointer = place;
        m_WasReleased = m_IsDown;
        m_IsDown = false;
        return false;
    });
}

void Input::LetGo() {
    m_Waiting.push_back([this] {
        m_WasLetGo = std::exchange(m_IsDown, false);
        return false;
    });
}

void Input::Back() {
    m_Waiting.push_back([this] {
        m_WasBack = true;
        return false;
    });
}

void Input::PressKey(const std::string& key) {
    m_Waiting.push_back([this, key] {
        m_StruckKey = key;
        if (m_HeldKeys.insert(key).second) {
            m_PressedKey = key;
            m_WasBack = key == "Escape" || key == "AC Back";
        }
        return false;
    });
}

void Input::ReleaseKey(const std::string& key) {
    m_Waiting.push_back([this, key] {
        m_HeldKeys.erase(key);
        return true;
    });
}

void Input::Type(const std::string& text) {
    m_Waiting.push_back([this, text] {
        if (!IsEitherDown("Ctrl"))  // some keyboards send the letters of shortcuts, too
            m_Typed += text;
        return true;
    });
}

void Input::Compose(const std::string& text) {
    m_Waiting.push_back([this, text] {
        m_Composed = text;
        return true;
    });
}

void Input::Scroll(float steps) {
    m_Waiting.push_back([this, steps] {
        m_Scrolled += steps;
        return true;
    });
}

void Input::Step() {
    m_WasPressed = m_WasReleased = m_WasLetGo = m_WasBack = false;
    m_PressedKey.clear();
    m_StruckKey.clear();
    m_Typed.clear();
    m_Scrolled = 0;
    for (bool takesMore = true; takesMore && !m_Waiting.empty();) {
        const auto event = std::move(m_Waiting.front());
        m_Waiting.pop_front();
        takesMore = event();
    }
}

}  // namespace voyage
