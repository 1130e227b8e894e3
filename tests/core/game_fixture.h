#pragma once

#include "game/components.h"
#include "tests/engine/engine_fixture.h"

namespace voyage {

/// The engine with all classes of the game and its real content.
class GameTest : public EngineTest {
protected:
    GameTest() : EngineTest(WithContent()) { RegisterGameComponents(m_Engine->Types()); }

private:
    static Engine::Options WithContent() {
        Engine::Options options;
        options.m_Content = "content";
        return options;
    }
};

}  // namespace voyage
