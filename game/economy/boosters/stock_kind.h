#pragma once

#include <string>

namespace voyage {

/// What boosters and power-ups have in common: the names under which the stock of one kind is saved, explained and
/// counted.
struct StockKind {
    const char* m_SaveKey;
    const char* m_HelpKey;
    const char* m_UseCounter = nullptr;  ///< a kind has both counters or none
    const char* m_GainCounter = nullptr;

    /// Its remote ".Title" or ".Description".
    std::string HelpText(const char* text) const;
    /// Counts one use or one gain, whatever the amount.
    void CountChange(int amount) const;
};

/// Tells analytics that so many were taken from a stock.
void ReportStockUse(const std::string& name, int count, const std::string& source);

}  // namespace voyage
