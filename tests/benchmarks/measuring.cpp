/*
 * Takes the measurements for the benchmarks and carries them between processes. MeasureApart
 * forks, lets the child measure and reads its figures through a pipe into the counters. FrameMeter
 * gathers two times for each frame, by the clock and by the processor, and sums them up at the
 * end.
 */
#include "tests/benchmarks/measuring.h"

#include <algorithm>
#include <cstdio>
#include <ctime>
#include <fstream>

#include <sys/wait.h>
#include <unistd.h>

namespace voyage {
namespace {

double Seconds(clockid_t clock) {
    timespec time{};
    clock_gettime(clock, &time);
    return static_cast<double>(time.tv_sec) + static_cast<double>(time.tv_nsec) / 1e9;
}

}  // namespace

void MeasureApart(benchmark::State& state, const std::function<Figures()>& measure) {
    int ends[2];
    if (pipe(ends) != 0)
        return state.SkipWithError("no pipe");
    const pid_t child = fork();
    if (child == 0) {
        // One line for each figure, so names must not contain blanks. dprintf writes straight to
        // the pipe, and _exit, which flushes no buffers, loses nothing.
        for (const auto& [name, value] : measure())
            dprintf(ends[1], "%s %f\n", name.c_str(), value);
        _exit(0);
    }
    // The reader sees the end of the pipe once all writing ends are closed. Left open here, this
    // one would keep the loop below waiting for ever.
    close(ends[1]);
    FILE* figures = fdopen(ends[0], "r");
    char name[100];
    for (double value = 0; std::fscanf(figures, "%99s %lf", name, &value) == 2;)
        if (const auto [known, isNew] = state.counters.try_emplace(name, value); !isNew)
            known->second.value = std::min(known->second.value, value);
    std::fclose(figures);
    int status = 0;
    // Waits after reading, because a child that fills the pipe could not end before someone
    // empties it.
    waitpid(child, &status, 0);
    if (status != 0)
        state.SkipWithError("the measured process has failed");
}

double ProcessorSeconds() {
    return Seconds(CLOCK_PROCESS_CPUTIME_ID);
}

Figures Memory() {
    std::ifstream file("/proc/self/smaps_rollup");
    std::map<std::string, double> megabytes;
    std::string line;
    while (std::getline(file, line))
        if (const auto colon = line.find(':'); colon != line.npos)
            megabytes[line.substr(0, colon)] = std::atof(line.c_str() + colon + 1) / 1024;
    return {{"memory_MB", megabytes["Rss"]}, {"own_MB", megabytes["Private_Clean"] + megabytes["Private_Dirty"]}};
}

void FrameMeter::Measure(const std::function<void()>& frame) {
    const double processor = ProcessorSeconds(), start = Seconds(CLOCK_MONOTONIC);
    frame();
    m_Frames.push_back(Seconds(CLOCK_MONOTONIC) - start);
    m_Processor.push_back(ProcessorSeconds() - processor);
}

Figures FrameMeter::Result() const {
    // Sorts copies, so the measured order stays as it was. At least one frame must have been
    // measured, as the entries are taken without a check.
    std::vector<double> frames = m_Frames, processor = m_Processor;
    std::ranges::sort(frames);
    std::ranges::sort(processor);
    return {{"frame_ms", frames[frames.size() / 2] * 1000},
            {"frame_99_ms", frames[frames.size() * 99 / 100] * 1000},
            {"processor_ms", processor[processor.size() / 2] * 1000},
            {"heaviest_ms", processor.back() * 1000}};
}

}  // namespace voyage
