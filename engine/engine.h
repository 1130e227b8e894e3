#pragma once

#include <chrono>
#include <cstdint>
#include <filesystem>
#include <functional>
#include <memory>
#include <string>

#include "engine/scene/component_types.h"

namespace voyage {

/// Runs the frames. One engine at a time; making it sets back all state of the run.
///
/// A frame: input; fixed steps with their overlap events; starts; pointer events; frame steps; routines and delayed
/// calls; animators and their events; late steps; end of frame; destroyed objects freed; drawing, if anything drawn has
/// changed.
class Engine {
public:
    enum class Display {
        NONE,       ///< no renderer at all: the quickest, for tests without pictures
        OFFSCREEN,  ///< draws without a window
        PICTURES,   ///< the same, but only what is saved: quick where nobody looks in between
        COMPARED,   ///< reports every frame that is not what drawing all of it anew gives
        WINDOW
    };
    struct Options {
        Display m_Display = Display::NONE;
        int m_Width = 1280;
        int m_Height = 720;
        bool m_IsSizeExact = false;  ///< else a window follows the desktop's scale, and is smaller to fit
        std::string m_Title{};
        std::string m_Icon{};               ///< the name of a picture, for the window
        std::string m_Surround{};           ///< and of one that hangs where the window has another shape than the view
        std::filesystem::path m_Content{};  ///< the folder content/, or a package
        std::filesystem::path m_Data{};     ///< everything that is stored; made when missing
        bool m_IsStepped = false;           ///< frames of 1/60 s, as fast as they go; waits for open requests
        std::uint64_t m_Seed = 0;           ///< 0 takes one from the machine
        bool m_HasSound = true;
    };

    explicit Engine(Options options);
    ~Engine();
    Engine(const Engine&) = delete;

    static Engine& Get();
    const Options& GetOptions() const { return m_Options; }
    ComponentTypes& Types() { return m_Types; }

    /// Frames until somebody quits; at most 60 a second.
    void Run();
    /// The same for a while. Stepped frames end with it: time passes by itself, as it does for a player.
    void RunFor(std::chrono::seconds span);
    /// Asks for fewer.
    void SetTargetFrameRate(int framesPerSecond);
    /// One frame. Without a time: 1/60 s when stepped, else what has passed.
    void Frame(float seconds = 0);
    void Quit();
    bool IsQuitting() const { return m_IsQuitting; }

    /// The notices that a phone gives its games; on a desktop the window gives them.
    void SetPaused(bool paused);
    void SetFocused(bool focused);
    void TellLowMemory();

private:
    void RunUntil(std::chrono::steady_clock::time_point end);

    static constexpr int HIGHEST_FRAME_RATE = 60;  ///< some rules count frames

    Options m_Options;
    ComponentTypes m_Types;
    int m_FrameRate = HIGHEST_FRAME_RATE;
    bool m_OpensSound = false;  ///< after the first picture, which need not wait for it
    bool m_IsQuitting = false;
    bool m_IsPaused = false;
    bool m_IsFocused = true;
    struct Parts;
    std::unique_ptr<Parts> m_Parts;
};

}  // namespace voyage
