/*
 * Turns a script's text into numbered lines, expands its repeated blocks, and runs each line
 * against a Stage through the command whose name fits best. Reading is finished before the first
 * command runs, so the display can be chosen from what the script contains before the stage is
 * built. After a command the texts on screen and the errors collected by the engine are looked at
 * as well, so a line can fail although its command returned normally. One entry point prints the
 * failure and returns false, the other lets it pass to the caller.
 */
#include "app/script/play_script.h"

#include <algorithm>
#include <fstream>
#include <iomanip>
#include <iostream>
#include <sstream>

#include <SDL2/SDL_hints.h>

#include "app/script/command.h"
#include "app/script/on_screen.h"
#include "app/script/stage.h"
#include "engine/base/log.h"

namespace voyage {
namespace {

// When two commands have the same name, the one in the earlier group wins, because a later match
// must be longer to replace it.
constexpr std::span<const Command> (*GROUPS[])() = {
    AnalyticsCommands,  //
    CardCommands,       //
    DailyCommands,      //
    DeveloperCommands,  //
    DeviceCommands,     //
    FilmCommands,       //
    HandCommands,       //
    LessonCommands,     //
    LiveCommands,       //
    MessageCommands,    //
    MonkeyCommands,     //
    PlayerCommands,     //
    PrivacyCommands,    //
    QuestCommands,      //
    ServerCommands,     //
    SocialCommands,     //
    SoundCommands,      //
    StoreCommands,      //
    TravelCommands,     //
    WatchingCommands,   //
};

struct Line {
    int m_Number;
    std::string m_Text;
    std::vector<std::string> m_Words;
};

/// Words between blanks, up to a "#". Quotes of either kind hold several together.
std::vector<std::string> Split(std::string_view line) {
    std::istringstream in{std::string(line)};
    std::vector<std::string> words;
    std::string word;
    // Blanks are skipped first so that peek sees the start of the next word: a "#" there ends the
    // line, while the one in "a#b" stays part of the word. An unquoted word is read as by a plain
    // >>.
    while (in >> std::ws && in.peek() != '#' && in >> std::quoted(word, in.peek() == '\'' ? '\'' : '"'))
        words.push_back(word);
    return words;
}

// A block is written out flat: "repeat 3", "a", "end" gives "a" three times, each copy with its
// number in the source. Only the latest "repeat" is remembered, so blocks do not nest.
std::vector<Line> ReadLines(std::istream& in) {
    std::vector<Line> lines;
    std::ptrdiff_t repeated = 0;  // where the lines after "repeat" begin
    int times = 1;
    std::string text;
    for (int number = 1; std::getline(in, text); ++number) {
        auto words = Split(text);
        if (words.empty())
            continue;
        if (words[0] == "repeat") {
            repeated = std::ssize(lines);
            times = Arguments(words).Whole(1);
        } else if (words[0] == "end") {
            // Copied first, because a vector must not insert a range of its own elements. The
            // block already stands there once, so 3 times adds two copies, and the countdown
            // leaves times at 1 again.
            const std::vector<Line> block(lines.begin() + repeated, lines.end());
            for (; times > 1; --times)
                lines.insert(lines.end(), block.begin(), block.end());
        } else {
            lines.push_back({number, text, std::move(words)});
        }
    }
    return lines;
}

// The longest name that begins the line wins: "progress landmark 2 5" fits "progress" too, but the
// name of two words is taken and the arguments are "2 5".
void RunLine(Stage& stage, const std::vector<std::string>& words) {
    const Command* found = nullptr;
    std::ptrdiff_t length = 0;
    for (const auto group : GROUPS)
        for (const Command& command : group()) {
            const auto name = Split(command.m_Name);
            // in1 reaches the end of the name only when each of its words equals the word at the
            // same place in the line.
            if (std::ssize(name) > length && std::ranges::mismatch(name, words).in1 == name.end()) {
                found = &command;
                length = std::ssize(name);
            }
        }
    if (!found)
        throw ScriptError("there is no such command; docs/play-scripts.md lists them");
    stage.Open();
    found->m_Run(stage, Arguments({words.begin() + length, words.end()}));
}

/// Throws when the line does not come true: a `ScriptError`, or another error if one happened in the game.
void RunWatched(Stage& stage, const Line& line) {
    const std::string where = "line " + std::to_string(line.m_Number) + ": " + line.m_Text;
    std::string fault;
    try {
        RunLine(stage, line.m_Words);
    } catch (const std::exception& error) {
        // Kept instead of rethrown, so that the errors taken below can be reported together with
        // it.
        fault = std::string("\n  ") + error.what();
    }
    if (fault.empty())
        fault = OnScreen::TextsWithoutRoom();
    if (fault.empty() && line.m_Words.size() > 1 && line.m_Words[0] == "expect" && line.m_Words[1] == "error")
        return;  // the next line brings it
    // Errors of the game decide the type of the exception even when the command failed too:
    // runtime_error here, ScriptError only when there were none.
    if (const std::vector<std::string> errors = Errors::Take(); !errors.empty()) {
        for (const std::string& error : errors)
            fault += "\n  " + error;
        throw std::runtime_error(where + fault);
    }
    if (!fault.empty())
        throw ScriptError(where + fault);
}

}  // namespace

bool RunPlayScript(const std::filesystem::path& file, Engine::Options options, bool isDeveloper) {
    std::ifstream in(file);
    if (!in)
        throw ScriptError("cannot read " + file.string());
    const std::vector<Line> lines = ReadLines(in);
    // m_Words[0] exists in each line, since ReadLines drops those without words.
    const bool hasPictures = std::ranges::any_of(
        lines, [](const Line& line) { return line.m_Words[0] == "shot" || line.m_Words[0] == "album"; });
    if (options.m_Display == Engine::Display::OFFSCREEN)  // nobody looks in between, and time runs faster
        options.m_Display = hasPictures ? Engine::Display::PICTURES : Engine::Display::NONE;
    SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1");  // Ctrl+C ends a play, not the game in it
    // Built outside the try, so a failure here reaches the caller as an exception; only a failing
    // line gives false.
    Stage stage(std::move(options), isDeveloper);
    try {
        for (const Line& line : lines)
            RunWatched(stage, line);
    } catch (const std::exception& fault) {
        std::cerr << fault.what() << std::endl;
        return false;
    }
    return true;
}

void RunPlayLines(Stage& stage, const std::string& lines) {
    std::istringstream in(lines);
    for (const Line& line : ReadLines(in))
        RunWatched(stage, line);
}

}  // namespace voyage
