#include <fstream>

#include <benchmark/benchmark.h>
#include <sys/resource.h>
#include <sys/wait.h>
#include <unistd.h>

namespace voyage {
namespace {

/// Runs the whole program until its first picture, and keeps that. Answers the processor time that it took, in seconds.
double ShowFirstFrame() {
    const std::string script = "build/first_frame.play";
    std::ofstream(script) << "await SplashWindow 1s\nshot build/first_frame.png\n";
    const pid_t process = fork();
    if (process == 0) {
        execl("build/voyage", "build/voyage", "--headless", "--data", "build/benchmark-data", "--script",
              script.c_str(), nullptr);
        _exit(127);
    }
    int status = 0;
    rusage usage{};
    wait4(process, &status, 0, &usage);
    const auto seconds = [](const timeval& time) {
        return static_cast<double>(time.tv_sec) + static_cast<double>(time.tv_usec) / 1e6;
    };
    return seconds(usage.ru_utime) + seconds(usage.ru_stime);
}

void StartToFirstFrame(benchmark::State& state) {
    ShowFirstFrame();  // warms the disk and the drawn pictures
    double processor = 0;
    for (auto step : state)
        processor += ShowFirstFrame();
    state.counters["processor_ms"] = benchmark::Counter(processor * 1000, benchmark::Counter::kAvgIterations);
}
BENCHMARK(StartToFirstFrame)->Iterations(10)->Unit(benchmark::kMillisecond)->UseRealTime();

}  // namespace
}  // namespace voyage
