/*
 * Makes the modules, drives them through each frame in a fixed order and ends them again.
 * `RunUntil` calls `Frame`, sleeps to hold the frame rate, and rests longer once the count of
 * changes shows nothing but idle movement. Pause and focus are kept as flags here and passed on to
 * the modules that need them, while quitting is a flag that the loop looks at. A single global
 * pointer marks the running engine and is what `Get` returns.
 */
#include "engine/engine.h"

#include <algorithm>
#include <chrono>
#include <random>
#include <stdexcept>
#include <thread>

#include "engine/animation/animation_components.h"
#include "engine/animation/animators.h"
#include "engine/base/fatal_error.h"
#include "engine/base/log_file.h"
#include "engine/base/per_run.h"
#include "engine/content/content.h"
#include "engine/data/http_client.h"
#include "engine/data/preferences.h"
#include "engine/data/random.h"
#include "engine/draw/draw_components.h"
#include "engine/draw/screen.h"
#include "engine/input/input.h"
#include "engine/pace.h"
#include "engine/scene/changes.h"
#include "engine/scene/clock.h"
#include "engine/scene/delayed_calls.h"
#include "engine/scene/lifecycle.h"
#include "engine/scene/loaded_scenes.h"
#include "engine/scene/routines.h"
#include "engine/sound/sound_player.h"
#include "engine/sound/sound_source.h"
#include "engine/ui/event_system.h"
#include "engine/ui/interface_components.h"
#include "engine/world/overlaps.h"
#include "engine/world/world_components.h"

namespace voyage {
namespace {

/// Still short enough for the whole time to count.
constexpr std::chrono::milliseconds REST(110), REST_IN_BACKGROUND(230);
/// Until idle movements take their next step. After a rest the next frame comes at once.
constexpr std::chrono::milliseconds IDLE_REST(1000 / Animators::IDLE_STEPS);

Engine* running = nullptr;

/// The modules find the engine while they are made and while they end.
struct Running {
    explicit Running(Engine& engine) { running = &engine; }
    ~Running() { running = nullptr; }
};

}  // namespace

/// The modules, made in this order and ended in the opposite one.
struct Engine::Parts {
    explicit Parts(Engine& engine)
        : m_Running(engine),
          m_Log(engine.m_Options.m_Data),
          m_Clock(engine.m_Options.m_IsStepped),
          m_Content(engine.m_Options.m_Content, engine.m_Types),
          m_Preferences(engine.m_Options.m_Data / "preferences.json"),
          m_Http(engine.m_Options.m_IsStepped) {}

    // Must stay the first member: it is then set before the other modules are constructed and
    // cleared only after they are destroyed.
    Running m_Running;
    LogFile m_Log;
    Clock m_Clock;
    Content m_Content;
    Preferences m_Preferences;
    HttpClient m_Http;
    SoundPlayer m_Sound;
    Input m_Input;
    EventSystem m_EventSystem;
    Routines m_Routines;
    DelayedCalls m_DelayedCalls;
    Animators m_Animators;
    Overlaps m_Overlaps;
    Lifecycle m_Lifecycle;
    LoadedScenes m_Scenes;
    std::unique_ptr<Screen> m_Screen = OpenScreen();
    bool m_HasFailed = false;  ///< by a `FatalError`, perhaps in the midst of making the game's objects
};

Engine::Engine(Options options) : m_Options(std::move(options)) {
    // Checked before anything is reset, so that a refused second engine leaves the state of the
    // running one alone.
    if (running)
        throw std::logic_error("an engine is running already");
    PerRunBase::ResetAll();
    Random::Seed(m_Options.m_Seed != 0 ? m_Options.m_Seed : std::random_device()());
    if (!m_Options.m_Data.empty())
        std::filesystem::create_directories(m_Options.m_Data);

    // The types are registered before the parts are made, because `Content` is handed them in its
    // constructor.
    RegisterAnimationComponents(m_Types);
    RegisterDrawComponents(m_Types);
    RegisterInterfaceComponents(m_Types);
    RegisterSoundComponents(m_Types);
    RegisterWorldComponents(m_Types);

    m_Parts = std::make_unique<Parts>(*this);
    Scenes::SetSource(&Content::Scene);
    // Only noted here; `Frame` opens the device. A stepped engine gets no device this way, and a
    // later `RunFor` does not decide it anew.
    m_OpensSound = m_Options.m_HasSound && !m_Options.m_IsStepped;
}

Engine::~Engine() {
    // After a `FatalError` objects may be half made, so they are not told of the end. The scenes
    // are cleared while all modules still exist, since `m_Parts` goes only after this body.
    if (!m_Parts->m_HasFailed)
        m_Parts->m_Lifecycle.TellQuit();
    m_Parts->m_Scenes.Clear();
}

Engine& Engine::Get() {
    if (running)
        return *running;
    throw std::logic_error("no engine is running");
}

void Engine::Run() {
    RunUntil(std::chrono::steady_clock::time_point::max());
}

void Engine::RunFor(std::chrono::seconds span) {
    // Two flags have to change: this one steers the sleeping and the waiting for requests, while
    // the clock keeps its own.
    m_Options.m_IsStepped = false;
    m_Parts->m_Clock.LeaveSteps();
    RunUntil(std::chrono::steady_clock::now() + span);
}

void Engine::RunUntil(std::chrono::steady_clock::time_point end) {
    const Parts& parts = *m_Parts;
    // Idle changes are subtracted, so that idle movements alone cannot hold the loop at its full
    // rate.
    const auto countMoves = [&] { return Changes::Count() - parts.m_Animators.IdleChanges(); };
    Pace pace;
    auto next = std::chrono::steady_clock::now();
    while (!m_IsQuitting && next < end) {
        const auto moves = countMoves();
        Frame();
        if (m_Options.m_IsStepped)
            continue;
        // At 60 frames a second the step is 16'666 µs. After a frame of 10 ms the loop sleeps for
        // the remainder; after one of 40 ms the present is later, so `next` becomes now and lost
        // frames are not made up in a burst.
        next = std::max(next + std::chrono::microseconds(1'000'000 / m_FrameRate), std::chrono::steady_clock::now());
        std::this_thread::sleep_until(next);
        const bool isSeenMoving = !m_IsPaused && moves != countMoves();
        const bool isWaiting = parts.m_Http.IsBusy() || parts.m_Sound.IsChanging() || parts.m_Input.IsWaiting();
        // `Rests` stands first so that it hears of every move, even while something is waiting. A
        // move at 10.0 s after a long stillness allows rest from 10.05; another at 10.5 puts it
        // off until 11.3.
        if (!pace.Rests(isSeenMoving, parts.m_Clock.m_UnscaledNow) || isWaiting)
            continue;
        if (m_IsPaused)
            parts.m_Screen->AwaitEvents(REST_IN_BACKGROUND);
        else
            parts.m_Screen->AwaitEvents(parts.m_Animators.HasIdleMovements() ? IDLE_REST : REST);
    }
}

void Engine::Frame(float seconds) try {
    Parts& parts = *m_Parts;
    parts.m_Clock.BeginFrame(seconds);
    parts.m_Screen->TakeEvents();
    parts.m_Input.Step();
    // A stepped run takes no real time between frames, so it waits here for answers instead of
    // racing ahead of them.
    if (m_Options.m_IsStepped)
        parts.m_Http.WaitForAnswers();
    parts.m_Http.Step(parts.m_Clock.m_UnscaledNow);

    // May run several times in a frame or not at all. Overlaps follow each step, so that none is
    // judged only by where the last one ended.
    while (parts.m_Clock.TakeFixedStep()) {
        parts.m_Lifecycle.FixedStep();
        parts.m_Overlaps.Step();
    }
    parts.m_Lifecycle.Start();
    parts.m_EventSystem.Step();
    parts.m_Lifecycle.FrameStep();
    parts.m_Routines.Step();
    parts.m_DelayedCalls.Step();
    parts.m_Animators.Step();
    parts.m_Lifecycle.LateStep();
    parts.m_Routines.EndFrame();
    parts.m_Lifecycle.Start();  // once more, so that nothing new is drawn before it has its words

    parts.m_Lifecycle.FreeDestroyed();
    // Has to be asked before `Change`, which may make a scene active. The first scene has no
    // earlier picture to keep, so it is drawn at once.
    const bool isFirstScene = Scenes::ActiveName().empty();
    const bool hasNewScene = parts.m_Scenes.Change();
    if (hasNewScene) {
        parts.m_Lifecycle.FreeDestroyed();
        parts.m_Screen->ForgetPictures();
    }
    parts.m_Sound.Step(parts.m_Clock.m_UnscaledDelta);
    parts.m_Preferences.Flush();
    // What follows another scene opens its windows in its first frame. Until then the last picture stays.
    if (!hasNewScene || isFirstScene)
        parts.m_Screen->DrawIfChanged();
    // The exchange clears the flag, so the device is opened once only.
    if (std::exchange(m_OpensSound, false))
        parts.m_Sound.SetOutput(SoundPlayer::Output::DEVICE);
} catch (const FatalError&) {
    // Remembered for the destructor; the error itself still goes on to the caller.
    m_Parts->m_HasFailed = true;
    throw;
}

void Engine::Quit() {
    m_IsQuitting = true;
}

void Engine::SetTargetFrameRate(int framesPerSecond) {
    // 30 stays 30, while 144, 0 and -1 all become 60. The rate is thus never 0, and `RunUntil` can
    // divide by it.
    m_FrameRate = framesPerSecond > 0 ? std::min(framesPerSecond, HIGHEST_FRAME_RATE) : HIGHEST_FRAME_RATE;
}

void Engine::SetPaused(bool paused) {
    if (std::exchange(m_IsPaused, paused) == paused)
        return;
    m_Parts->m_Clock.m_IsPaused = paused;
    m_Parts->m_Lifecycle.TellPaused(paused);
    m_Parts->m_Sound.SetPaused(paused);
}

void Engine::SetFocused(bool focused) {
    if (std::exchange(m_IsFocused, focused) == focused)
        return;
    if (!focused)
        m_Parts->m_Input.LetGo();
    m_Parts->m_Lifecycle.TellFocused(focused);
}

void Engine::TellLowMemory() {
    m_Parts->m_Lifecycle.TellLowMemory();
}

}  // namespace voyage
