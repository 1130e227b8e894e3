#include "engine/engine.h"

#include <chrono>
#include <stdexcept>
#include <thread>

#include "engine/base/per_run.h"
#include "engine/content/content.h"
#include "engine/scene/clock.h"
#include "engine/scene/delayed_calls.h"
#include "engine/scene/lifecycle.h"
#include "engine/scene/loaded_scenes.h"
#include "engine/scene/routines.h"

namespace voyage {
namespace {
Engine* running = nullptr;
constexpr std::chrono::microseconds SHORTEST_FRAME(1'000'000 / 60);
}  // namespace

/// The modules, made in this order and ended in the opposite one.
struct Engine::Parts {
    Parts(const Options& options, const ComponentTypes& types)
        : m_Content(options.m_Content, types), m_Clock(options.m_IsStepped) {}

    Content m_Content;
    Clock m_Clock;
    Routines m_Routines;
    DelayedCalls m_DelayedCalls;
    Lifecycle m_Lifecycle;
    LoadedScenes m_Scenes;
};

Engine::Engine(Options options) : m_Options(std::move(options)) {
    if (running)
        throw std::logic_error("an engine is running already");
    PerRunBase::ResetAll();
    m_Parts = std::make_unique<Parts>(m_Options, m_Types);
    Scenes::SetSource(&Content::Scene);
    running = this;
}

Engine::~Engine() {
    m_Parts->m_Lifecycle.TellQuit();
    m_Parts->m_Scenes.Clear();
    m_Parts.reset();
    running = nullptr;
}

Engine& Engine::Get() {
    if (running)
        return *running;
    throw std::logic_error("no engine is running");
}

void Engine::Run() {
    auto next = std::chrono::steady_clock::now();
    while (!m_IsQuitting) {
        Frame();
        if (m_Options.m_IsStepped)
            continue;
        next = std::max(next + SHORTEST_FRAME, std::chrono::steady_clock::now());
        std::this_thread::sleep_until(next);
    }
}

void Engine::Frame(float seconds) {
    Parts& parts = *m_Parts;
    parts.m_Clock.BeginFrame(seconds);

    while (parts.m_Clock.TakeFixedStep()) {
        parts.m_Lifecycle.FixedStep();
    }
    parts.m_Lifecycle.Start();
    parts.m_Lifecycle.FrameStep();
    parts.m_Routines.Step();
    parts.m_DelayedCalls.Step();
    parts.m_Lifecycle.LateStep();
    parts.m_Routines.EndFrame();
    parts.m_Lifecycle.FreeDestroyed();
    if (parts.m_Scenes.Change())
        parts.m_Lifecycle.FreeDestroyed();
}

void Engine::Quit() {
    m_IsQuitting = true;
}

void Engine::SetPaused(bool paused) {
    if (std::exchange(m_IsPaused, paused) != paused)
        m_Parts->m_Lifecycle.TellPaused(paused);
}

void Engine::SetFocused(bool focused) {
    if (std::exchange(m_IsFocused, focused) != focused)
        m_Parts->m_Lifecycle.TellFocused(focused);
}

void Engine::TellLowMemory() {
    m_Parts->m_Lifecycle.TellLowMemory();
}

}  // namespace voyage
