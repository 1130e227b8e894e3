#pragma once

#include <span>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

#include "engine/data/json.h"

namespace voyage {

class Stage;

struct ScriptError : std::runtime_error {
    using std::runtime_error::runtime_error;
};

/// What follows the name of a command in its line, counted from 0. What is missing or of another kind throws.
class Arguments {
public:
    explicit Arguments(std::vector<std::string> words) : m_Words(std::move(words)) {}

    std::size_t Count() const { return m_Words.size(); }
    const std::string& Text(std::size_t place) const;
    float Number(std::size_t place) const;
    int Whole(std::size_t place) const { return static_cast<int>(Number(place)); }
    /// "2s", "0.5s" or a plain number.
    float Seconds(std::size_t place) const;
    /// JSON, or else a text.
    Json Value(std::size_t place) const;
    /// Two words from that place on, such as "above 3", must be true of what was found.
    void Compare(std::size_t place, const std::string& what, const std::string& found) const;

private:
    std::vector<std::string> m_Words;
};

/// A name may have several words; of those that fit a line, the longest counts.
struct Command {
    std::string_view m_Name;
    void (*m_Run)(Stage& stage, const Arguments& arguments);
};

// One file a group. docs/play-scripts.md describes every command.
std::span<const Command> AnalyticsCommands();
std::span<const Command> CardCommands();
std::span<const Command> DailyCommands();
std::span<const Command> DeveloperCommands();
std::span<const Command> DeviceCommands();
std::span<const Command> FilmCommands();
std::span<const Command> HandCommands();
std::span<const Command> LiveCommands();
std::span<const Command> MessageCommands();
std::span<const Command> MonkeyCommands();
std::span<const Command> PlayerCommands();
std::span<const Command> PrivacyCommands();
std::span<const Command> QuestCommands();
std::span<const Command> ServerCommands();
std::span<const Command> SocialCommands();
std::span<const Command> SoundCommands();
std::span<const Command> StoreCommands();
std::span<const Command> LessonCommands();
std::span<const Command> TravelCommands();
std::span<const Command> WatchingCommands();

}  // namespace voyage
