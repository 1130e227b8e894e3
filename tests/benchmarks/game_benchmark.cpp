#include <sys/resource.h>
#include <sys/wait.h>
#include <unistd.h>

#include <chrono>
#include <fstream>
#include <string>

#include <benchmark/benchmark.h>

namespace voyage {
namespace {

struct Run {
    double m_Seconds;           ///< from the start of the program to its end
    double m_ProcessorSeconds;
    double m_Megabytes;         ///< at the most
};

/// Runs the whole program, as a player would start it, with a play script that ends it.
Run PlayGame(const std::string& script, const std::string& display) {
    const std::string file = "build/benchmark.play";
    std::ofstream(file) << script << '\n';
    const auto begin = std::chrono::steady_clock::now();
    const pid_t process = fork();
    if (process == 0) {
        execl("build/voyage", "build/voyage", display.c_str(), "--data", "build/benchmark-data", "--script",
              file.c_str(), nullptr);
        _exit(127);
    }
    int status = 0;
    rusage usage{};
    wait4(process, &status, 0, &usage);
    const auto seconds = [](const timeval& time) {
        return static_cast<double>(time.tv_sec) + static_cast<double>(time.tv_usec) / 1e6;
    };
    return {std::chrono::duration<double>(std::chrono::steady_clock::now() - begin).count(),
            seconds(usage.ru_utime) + seconds(usage.ru_stime), static_cast<double>(usage.ru_maxrss) / 1024};
}

/// Everything from the start of the program to its first picture, with a warm disk.
void StartToFirstFrame(benchmark::State& state) {
    PlayGame("run 0.05s", "--headless");
    for (auto step : state)
        state.counters["memory_MB"] = PlayGame("run 0.05s", "--headless").m_Megabytes;
}
BENCHMARK(StartToFirstFrame)->Iterations(10)->Unit(benchmark::kMillisecond)->UseRealTime();

/// The login window stands there and nobody touches anything: processor time of a minute.
void IdleMinute(benchmark::State& state) {
    constexpr int SECONDS = 10;
    for (auto step : state) {
        const Run start = PlayGame("run 6s", "--offscreen");
        const Run idle = PlayGame("run " + std::to_string(6 + SECONDS) + "s", "--offscreen");
        state.counters["processor_s"] = (idle.m_ProcessorSeconds - start.m_ProcessorSeconds) * 60 / SECONDS;
        state.counters["memory_MB"] = idle.m_Megabytes;
    }
}
BENCHMARK(IdleMinute)->Iterations(1)->Unit(benchmark::kSecond)->UseRealTime();

}  // namespace
}  // namespace voyage
