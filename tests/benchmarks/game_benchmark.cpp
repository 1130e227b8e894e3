/*
 * Measures the game from outside and from within. One benchmark starts the built program as a
 * child process and times it until it ends after its first picture, along with its peak memory.
 * The other runs a session in this process, where a component waits, reads the processor time
 * twice and then ends the run.
 */
#include <filesystem>
#include <fstream>

#include <benchmark/benchmark.h>
#include <sys/resource.h>
#include <sys/wait.h>
#include <unistd.h>

#include "app/content_folder.h"
#include "app/game_session.h"
#include "app/own_server.h"
#include "engine/scene/scenes.h"

namespace voyage {
namespace {

// Time in the program and time in the kernel together; 2 s and 500000 microseconds count as 2.5.
double ProcessorSeconds(const rusage& usage) {
    const auto seconds = [](const timeval& time) {
        return static_cast<double>(time.tv_sec) + static_cast<double>(time.tv_usec) / 1e6;
    };
    return seconds(usage.ru_utime) + seconds(usage.ru_stime);
}

/// Runs the whole program until its first picture. Answers its memory in megabytes.
double ShowFirstFrame() {
    const std::string script = "build/first_frame.play";
    // The stream is a temporary that closes at the end of this statement, so the script is
    // complete on disk before the child starts.
    std::ofstream(script) << "run 0.05s\n";
    const pid_t process = fork();
    if (process == 0) {
        execl("build/voyage", "build/voyage", "--headless", "--data", "build/benchmark-data", "--script",
              script.c_str(), nullptr);
        // Reached when execl fails, since it does not return otherwise. Without it the child would
        // go on as a second copy of the benchmark.
        _exit(127);
    }
    int status = 0;
    rusage usage{};
    // Unlike getrusage for all children, wait4 gives the figures of this one process, so an
    // earlier run with more memory does not hide them. Linux counts ru_maxrss in kilobytes.
    wait4(process, &status, 0, &usage);
    return static_cast<double>(usage.ru_maxrss) / 1024;
}

void StartToFirstFrame(benchmark::State& state) {
    ShowFirstFrame();  // warms the disk and the drawn pictures
    for (auto step : state)
        state.counters["memory_MB"] = ShowFirstFrame();
}
BENCHMARK(StartToFirstFrame)->Iterations(10)->Unit(benchmark::kMillisecond)->UseRealTime();

/// Lets the game settle, then measures what it uses while nobody touches anything.
class IdleMeter : public Component {
public:
    static constexpr float SECONDS = 10;
    double m_Processor = 0;

protected:
    void Created() override { Scenes::Keep(Object()); }
    void Started() override { StartRoutine(Measure()); }

private:
    static double Used() {
        rusage usage{};
        getrusage(RUSAGE_SELF, &usage);
        return ProcessorSeconds(usage);
    }
    Routine Measure() {
        co_await Seconds(8);
        const double before = Used();
        co_await Seconds(SECONDS);
        m_Processor = Used() - before;
        // Makes Run() return in IdleMinute, which then reads the result while the session and its
        // objects still exist.
        Engine::Get().Quit();
    }
};

/// The processor time of a minute in the menu.
void IdleMinute(benchmark::State& state) {
    Engine::Options options;
    options.m_Display = Engine::Display::OFFSCREEN;
    options.m_Content = FindContentFolder();
    options.m_Data = std::filesystem::absolute("build/benchmark-data");
    for (auto step : state) {
        OwnServer server(options.m_Data);
        GameSession session(options, server.Settings());
        const auto& meter = SceneObject::Make("Meter").AddComponent<IdleMeter>();
        session.GetEngine().Run();
        // Scaled from the measured span to a minute: 0.5 s used in 10 s gives 3 s.
        state.counters["processor_s"] = meter.m_Processor * 60 / IdleMeter::SECONDS;
    }
}
BENCHMARK(IdleMinute)->Iterations(1)->Unit(benchmark::kSecond)->UseRealTime();

}  // namespace
}  // namespace voyage
