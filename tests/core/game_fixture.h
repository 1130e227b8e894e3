#pragma once

#include "game/components.h"
#include "tests/engine/engine_fixture.h"

namespace voyage {

/// The engine with all classes of the game and its real content.
class GameTest : public EngineTest {
protected:
    explicit GameTest(const std::filesystem::path& content = "content") : EngineTest(WithContent(content)) {
        RegisterGameComponents(m_Engine->Types());
    }

private:
    static Engine::Options WithContent(const std::filesystem::path& content) {
        Engine::Options options;
        options.m_Content = content;
        return options;
    }
};

}  // namespace voyage
