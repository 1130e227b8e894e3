#include "app/script/play_script.h"

#include <algorithm>
#include <fstream>
#include <iomanip>
#include <iostream>
#include <sstream>

#include "app/script/command.h"
#include "app/script/stage.h"
#include "engine/base/log.h"

namespace voyage {
namespace {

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
    StoreCommands,      //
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
    while (in >> std::ws && in.peek() != '#' && in >> std::quoted(word, in.peek() == '\'' ? '\'' : '"'))
        words.push_back(word);
    return words;
}

std::vector<Line> ReadLines(const std::filesystem::path& file) {
    std::ifstream in(file);
    if (!in)
        throw ScriptError("cannot read " + file.string());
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
            const std::vector<Line> block(lines.begin() + repeated, lines.end());
            for (; times > 1; --times)
                lines.insert(lines.end(), block.begin(), block.end());
        } else {
            lines.push_back({number, text, std::move(words)});
        }
    }
    return lines;
}

void RunLine(Stage& stage, const std::vector<std::string>& words) {
    const Command* found = nullptr;
    std::ptrdiff_t length = 0;
    for (const auto group : GROUPS)
        for (const Command& command : group()) {
            const auto name = Split(command.m_Name);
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

}  // namespace

void RunPlayLine(Stage& stage, const std::string& line) {
    RunLine(stage, Split(line));
}

bool RunPlayScript(const std::filesystem::path& file, Engine::Options options, bool isDeveloper) {
    const std::vector<Line> lines = ReadLines(file);
    if (std::ranges::none_of(lines, [](const Line& line) { return line.m_Words[0] == "shot"; }))
        options.m_Display = Engine::Display::NONE;  // nobody looks, and time runs faster
    Stage stage(std::move(options), isDeveloper);
    for (const Line& line : lines) {
        std::string fault;
        try {
            RunLine(stage, line.m_Words);
        } catch (const std::exception& error) {
            fault = error.what();
        }
        for (const std::string& error : Errors::Take())
            fault += (fault.empty() ? "" : "\n  ") + error;
        if (!fault.empty()) {
            std::cerr << "line " << line.m_Number << ": " << line.m_Text << "\n  " << fault << std::endl;
            return false;
        }
    }
    return true;
}

}  // namespace voyage
