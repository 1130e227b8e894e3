#pragma once

#include <string>

#include "engine/engine.h"

namespace voyage {

/// Small scenes that show one thing each. They live in samples/content, which borrows the game's art and templates.
class Sample {
public:
    explicit Sample(const std::string& scene, Engine::Display display = Engine::Display::NONE);
    Engine& GetEngine() { return m_Engine; }
    void Frames(int count);

private:
    Engine m_Engine;
};

}  // namespace voyage
