#pragma once

#include <functional>
#include <map>
#include <string>
#include <vector>

#include <benchmark/benchmark.h>

namespace voyage {

using Figures = std::map<std::string, double>;

/// Measures in a process of its own, so that no figure depends on what ran before.
void MeasureApart(benchmark::State& state, const std::function<Figures()>& measure);

double ProcessorSeconds();  ///< of all threads so far
/// What this process takes now: `memory_MB` with the code that it shares with others, `own_MB` without.
Figures Memory();

/// What frames cost a machine without a graphics card. The software driver draws in threads of its own, and only what
/// somebody looks at, so each frame is waited for.
class FrameMeter {
public:
    void Measure(const std::function<void()>& frame);
    /// By the clock: `frame_ms` is the median, `frame_99_ms` the 99th percentile, `longest_ms` the worst. These want an
    /// idle machine; `processor_ms`, the mean of all threads together, doesn't.
    Figures Result() const;

private:
    std::vector<double> m_Frames;
    double m_Processor = 0;
};

}  // namespace voyage
