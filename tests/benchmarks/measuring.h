#pragma once

#include <functional>
#include <map>
#include <string>
#include <vector>

#include <benchmark/benchmark.h>

namespace voyage {

using Figures = std::map<std::string, double>;

/// Measures in a process of its own, so that no figure depends on what ran before. Of several times it keeps the least
/// of each figure: other programs only ever add to it.
void MeasureApart(benchmark::State& state, const std::function<Figures()>& measure);

double ProcessorSeconds();  ///< of all threads so far
/// What this process takes now: `memory_MB` with the code that it shares with others, `own_MB` without.
Figures Memory();

/// What frames cost a machine without a graphics card.
class FrameMeter {
public:
    void Measure(const std::function<void()>& frame);
    /// By the clock, which wants an idle machine: `frame_ms` is the median, `frame_99_ms` the 99th percentile. By the
    /// processor time of all threads together: `processor_ms` is the median, `heaviest_ms` the worst.
    Figures Result() const;

private:
    std::vector<double> m_Frames;
    std::vector<double> m_Processor;
};

}  // namespace voyage
