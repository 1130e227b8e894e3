#pragma once

#include <string>
#include <utility>

#include "engine/data/date.h"

namespace voyage {

/// Makes puzzles of the form that the game server hands out, to try `HashcashSolver` without a server.
class HashcashGenerator {
public:
    explicit HashcashGenerator(std::string dateFormat) : m_DateFormat(std::move(dateFormat)) {}

    /// "1:15:time:resource::random"
    static std::string GenerateV1(int minZeroCount, const std::string& resource, const std::string& time);
    std::string GenerateV1(int minZeroCount, const std::string& resource,
                           DateTime date = DeviceClock::LocalNow()) const;

private:
    std::string m_DateFormat;
};

}  // namespace voyage
