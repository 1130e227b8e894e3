/*
 * Reads a script into a flat list of lines and plays them against the game and a server of its
 * own. Run looks up each line's first word in a table of methods, which act through input,
 * windows, clocks or the server and mostly let some frames pass. Frame sets the device's and the
 * server's clock to one date before the engine's step, so a script's time doesn't hang on the
 * computer's speed. An exception or a reported error ends the script at its line.
 */
#include "app/play_script.h"

#include <algorithm>
#include <cmath>
#include <fstream>
#include <iomanip>
#include <iostream>
#include <optional>
#include <sstream>

#include "app/inspector.h"
#include "app/play_cards.h"
#include "engine/base/log.h"
#include "engine/base/log_file.h"
#include "engine/data/date.h"
#include "engine/data/files.h"
#include "engine/draw/screen.h"
#include "engine/draw/world/camera.h"
#include "engine/input/input.h"
#include "engine/scene/scenes.h"
#include "engine/scene/time.h"
#include "engine/ui/canvas_group.h"
#include "engine/ui/event_system.h"
#include "engine/ui/interface_objects.h"
#include "engine/ui/text.h"
#include "game/core/values/enum_utils.h"
#include "game/core/windows/window_manager.h"
#include "localserver/local_server.h"
#include "platform/liveops/live_operations.h"

namespace voyage {
namespace {

/// Words between blanks; quotes hold several together.
std::vector<std::string> Split(const std::string& line) {
    std::istringstream in(line);
    std::vector<std::string> words;
    std::string word;
    // Quoted extraction takes a plain word as it is, so await "Big Button" 2s gives three words.
    while (in >> std::quoted(word))
        words.push_back(word);
    return words;
}

/// "2s", "0.5s" or a plain number of seconds.
float ReadSeconds(const std::string& text) {
    std::size_t end = 0;
    // Of "0.5s" stof reads three characters and leaves "s". A text without any number makes stof
    // throw by itself, which Run reports like other faults.
    const float seconds = std::stof(text, &end);
    if (end != text.size() && text.substr(end) != "s")
        throw ScriptError("\"" + text + "\" is no time; write 2s");
    return seconds;
}

float ReadNumber(const std::string& text) {
    std::istringstream in(text);
    float number = 0;
    // The whole text must be used up: "12" is read to its end, "12x" stops before the x and is
    // refused.
    if (!(in >> number) || !in.eof())
        throw ScriptError("\"" + text + "\" is no number");
    return number;
}

/// Places in scripts count from the lower left corner.
Vector2 ReadPlace(const std::string& x, const std::string& y) {
    // The view has its origin in the middle. In a view of 1280x720 the place 0 0 becomes -640
    // -360.
    return Vector2(ReadNumber(x), ReadNumber(y)) - Screen::Get().ViewSize() * 0.5f;
}

/// "Card[3]" is the third visible match in hierarchy order; without a number the topmost counts.
std::optional<VisibleObject> FindOnScreen(const std::string& name) {
    const auto bracket = name.find('[');
    // Without a bracket substr gets npos and takes the whole name.
    const auto matches = FindVisible(name.substr(0, bracket));
    if (bracket == name.npos)
        return matches.empty() ? std::nullopt : std::optional(matches.front());
    const auto place = static_cast<std::size_t>(ReadNumber(name.substr(bracket + 1, name.find(']') - bracket - 1)));
    if (place < 1 || place > matches.size())
        return std::nullopt;
    // The matches stand topmost first, so hierarchy order counts from the back: of five, [1] is
    // matches[4] and [5] is matches[0].
    return matches[matches.size() - place];
}

VisibleObject FindNow(const std::string& name) {
    if (const auto found = FindOnScreen(name))
        return *found;
    throw ScriptError("nothing called " + name + " is on the screen");
}

/// Things of the world have no rectangle on the screen, but a place.
std::optional<Vector2> FindInWorld(const std::string& name) {
    const SceneObject* thing = Scenes::Find(name);
    // Whatever has a layout is left to FindOnScreen, which knows its rectangle.
    if (!thing || thing->HasLayout() || !Camera::Main())
        return std::nullopt;
    return Vector2(Camera::Main()->WorldToView(thing->WorldPosition()));
}

/// Whether the player could use it: it is there, and no window keeps its hands still.
bool IsReady(const std::string& name) {
    const auto found = FindOnScreen(name);
    if (!found || !EventSystem::Get().IsEnabled())
        return false;
    // A single group that is not interactable, on the object or anywhere above it, is enough to
    // block it.
    for (SceneObject* object = found->m_Object; object; object = object->Parent())
        if (const auto* group = object->Get<CanvasGroup>(); group && !group->IsInteractable())
            return false;
    return true;
}

void Compare(const std::string& what, const std::string& found, const std::string& how, const std::string& wanted) {
    // "above" and "below" compare numbers, the others compare texts: "10" is not "10.0".
    const bool holds = how == "is"      ? found == wanted
                       : how == "not"   ? found != wanted
                       : how == "above" ? ReadNumber(found) > ReadNumber(wanted)
                       : how == "below" ? ReadNumber(found) < ReadNumber(wanted)
                       : how == "has"   ? found.find(wanted) != found.npos
                                        : throw ScriptError("\"" + how + "\": write is, not, above, below or has");
    if (!holds)
        throw ScriptError(what + " is \"" + found + "\"");
}

}  // namespace

PlayScript::PlayScript(std::filesystem::path file, Engine::Options options)
    : m_Options(std::move(options)), m_Server(m_Options.m_Data) {
    std::ifstream in(file);
    if (!in)
        throw ScriptError("cannot read " + file.string());
    std::string text;
    std::size_t repeated = 0;  // where the lines after "repeat" begin
    int times = 1;
    for (int number = 1; std::getline(in, text); ++number) {
        // A # ends the line even inside quotes.
        const std::string command = text.substr(0, text.find('#'));
        auto words = Split(command);
        // Lines without words are dropped here, so m_Words[0] exists in each stored line, and the
        // later code relies on it.
        if (words.empty())
            continue;
        if (words[0] == "repeat") {
            // Only one start is remembered, so blocks cannot be nested.
            repeated = m_Lines.size();
            times = static_cast<int>(ReadNumber(words.at(1)));
        } else if (words[0] == "end") {
            // Copied first, because inserting a vector's own elements into it would invalidate the
            // iterators being read. The lines are in the list once already: after "repeat 3" two
            // more copies follow, and a count of 1 or less adds none.
            const std::vector<Line> block(m_Lines.begin() + static_cast<std::ptrdiff_t>(repeated), m_Lines.end());
            for (; times > 1; --times)
                m_Lines.insert(m_Lines.end(), block.begin(), block.end());
        } else {
            m_Lines.push_back({number, command, std::move(words)});
        }
    }
    if (std::ranges::none_of(m_Lines, [](const Line& line) { return line.m_Words[0] == "shot"; }))
        m_Options.m_Display = Engine::Display::NONE;  // nobody looks, and time runs faster
}

PlayScript::~PlayScript() = default;

PlayScript::Command PlayScript::Find(const std::string& name) {
    // "play" and "draw" share a method, which looks at its first word to tell them apart.
    static const std::pair<const char*, Command> commands[] = {
        {"run", &PlayScript::RunTime}, {"tap", &PlayScript::Tap},       {"drag", &PlayScript::Drag},
        {"back", &PlayScript::Back},   {"type", &PlayScript::Type},     {"await", &PlayScript::Await},
        {"gone", &PlayScript::Gone},   {"expect", &PlayScript::Expect}, {"show", &PlayScript::Show},
        {"shot", &PlayScript::Shot},   {"server", &PlayScript::Server}, {"clock", &PlayScript::Clock},
        {"live", &PlayScript::Live},   {"open", &PlayScript::Open},     {"restart", &PlayScript::Restart},
        {"level", &PlayScript::Level}, {"play", &PlayScript::Play},     {"draw", &PlayScript::Play},
    };
    std::string known;
    for (const auto& [word, command] : commands) {
        if (word == name)
            return command;
        known += std::string(" ") + word;
    }
    throw ScriptError("there is no such command; there are" + known);
}

bool PlayScript::Run() {
    for (const Line& line : m_Lines) {
        std::string fault;
        try {
            // Made only when a line needs it: for the first one, and for the one after a restart.
            // Being inside the try, a failing start is reported with that line, and commands can
            // count on a session.
            if (!m_Session)
                m_Session = std::make_unique<GameSession>(m_Options, m_Server.Settings(), m_Link);
            (this->*Find(line.m_Words[0]))(line.m_Words);
        } catch (const std::exception& error) {
            fault = error.what();
        }
        // Errors that the game reported fail the line even if its command went through. Taking
        // them after each line keeps them from being blamed on the next.
        for (const std::string& error : Errors::Take())
            fault += (fault.empty() ? "" : "\n  ") + error;
        if (!fault.empty()) {
            std::cerr << "line " << line.m_Number << ": " << line.m_Text << "\n  " << fault << std::endl;
            return false;
        }
    }
    return true;
}

void PlayScript::Frames(float seconds) {
    // Rounded, because a quotient just below a whole number would otherwise lose a frame. Less
    // than half a step gives no frame at all.
    for (int frames = static_cast<int>(std::lround(seconds / Time::FIXED_STEP)); frames > 0; --frames)
        Frame();
}

void PlayScript::Frame() {
    m_Date = m_Date + TimeSpan::FromSeconds(Time::FIXED_STEP);
    // Both clocks are set before the step, so the game and its server see the same time within it.
    DeviceClock::Hold(m_Date);
    m_Server.Get().GetClock().Hold(m_Date);
    m_Session->GetEngine().Frame();
}

void PlayScript::Wait(const std::string& what, const std::string& time, const std::function<bool()>& condition) {
    // The condition is asked before the time is looked at: one that holds already costs no frame,
    // a time of 0 means now or not at all, and it is asked once more after the last frame. Frames
    // that a condition runs itself, as a tap in Play does, are not counted.
    for (float left = ReadSeconds(time); !condition(); left -= Time::FIXED_STEP) {
        if (left <= 0)
            throw ScriptError(what);
        Frame();
    }
}

void PlayScript::RunTime(Words words) {
    Frames(ReadSeconds(words.at(1)));
}

void PlayScript::Tap(Words words) {
    // Two words after the command are a place, one is a name. The name is tried in the world
    // first, then on the screen, where the middle of the rectangle is tapped.
    if (words.size() > 2)
        return Tap(ReadPlace(words[1], words[2]));
    if (const auto place = FindInWorld(words.at(1)))
        return Tap(*place);
    const Rect rect = FindNow(words.at(1)).m_Place;
    Tap(Vector2(rect.x + rect.width / 2, rect.y + rect.height / 2));
}

void PlayScript::Tap(Vector2 place) {
    Input::Get().Press(place);
    Input::Get().Release(place);
    Frames(2 * Time::FIXED_STEP);
}

void PlayScript::Drag(Words words) {
    const Vector2 from = ReadPlace(words.at(1), words.at(2));
    const Vector2 to = ReadPlace(words.at(3), words.at(4));
    // At least one frame, as the count is divided by below. With four, the pointer goes to a
    // quarter, a half and three quarters of the way, and then exactly to the end.
    const int frames = std::max(1, static_cast<int>(std::lround(ReadSeconds(words.at(5)) / Time::FIXED_STEP)));
    Input::Get().Press(from);
    for (int i = 1; i <= frames; ++i) {
        Input::Get().Move(from + (to - from) * (static_cast<float>(i) / static_cast<float>(frames)));
        Frames(Time::FIXED_STEP);
    }
    Input::Get().Release(to);
    Frames(Time::FIXED_STEP);
}

void PlayScript::Open(Words words) {
    const WindowID id = EnumUtils::GetValueOrDefault(words.at(1), WindowID::None);
    // None serves as the answer for an unknown name, so it cannot be opened itself.
    if (id == WindowID::None)
        throw ScriptError("there is no window " + words[1]);
    WindowManager::Instance()->AddWindow(id);
    Frames(Time::FIXED_STEP);
}

void PlayScript::Level(Words words) {
    PlayCards::StartLevel(std::stoi(words.at(1)), std::stoi(words.at(2)));
    Frames(Time::FIXED_STEP);
}

void PlayScript::Play(Words words) {
    const auto find = words[0] == "draw" ? &PlayCards::FindNextDraw : &PlayCards::FindNextMove;
    // Taps if there is something to tap and tells whether it did, which lets it serve as a
    // condition for Wait.
    const auto move = [&] {
        const auto place = find();
        if (place)
            Tap(*place);
        return place.has_value();
    };
    // A condition that acts: while the wanted thing isn't ready it plays on. Having no move is no
    // fault here, since the table may only be busy.
    const auto isThere = [&] {
        const bool isReady = IsReady(words.at(2));
        if (!isReady)
            move();
        return isReady;
    };
    if (words.at(1) == "until")
        return Wait(words.at(2) + " did not come", words.at(3), isThere);
    // Each move has ten seconds of its own, and its wait ends with the first tap. "play 3"
    // therefore makes exactly three taps or fails.
    for (int moves = std::stoi(words[1]); moves > 0; --moves)
        Wait("there is no move to play", "10s", move);
}

void PlayScript::Await(Words words) {
    Wait(words.at(1) + " did not come", words.at(2), [&] { return IsReady(words[1]); });
}

void PlayScript::Gone(Words words) {
    // Not the opposite of "await": a thing that is visible but blocked is neither ready nor gone.
    Wait(words.at(1) + " is still there", words.at(2), [&] { return !FindOnScreen(words[1]); });
}

void PlayScript::Expect(Words words) {
    // "error", "log" and "text" are words of the command; anything else names a member to read.
    // Text takes no comparing word: expect text Title Hello. A log that cannot be read counts as
    // empty.
    if (words.at(1) == "error")
        Errors::Expect(words.at(2));
    else if (words[1] == "log")
        Compare("the log", Files::Read(m_Options.m_Data / LogFile::NAME).value_or(""), "has", words.at(2));
    else if (words[1] == "text")
        Compare(words.at(2), FindNow(words[2]).m_Object->GetBelow<Text>()->GetText(), "is", words.at(3));
    else
        Compare(words[1], ReadMember(words[1]), words.at(2), words.at(3));
}

void PlayScript::Back(Words) {
    Input::Get().Back();
    Frames(Time::FIXED_STEP);
}

void PlayScript::Type(Words words) {
    Input::Get().Type(words.at(1));
    Frames(Time::FIXED_STEP);
}

void PlayScript::Show(Words words) {
    std::cout << words.at(1) << ": " << ReadMember(words.at(1)) << std::endl;
}

void PlayScript::Shot(Words words) {
    Screen::Get().Save(words.at(1));
}

void PlayScript::Server(Words words) {
    LocalServer& server = m_Server.Get();
    const std::string& what = words.at(1);
    if (what == "off")
        server.Stop();
    else if (what == "on")
        server.Start();
    else if (what == "well")
        server.GetFaults().Clear();
    else {
        // The count is the word after the value, and 1 if left out: in "server fail NAME 500 3" it
        // is 3. "silent" ignores the value, but needs some word in its place when a count follows.
        Fault fault{.m_Count = words.size() > 4 ? std::stoi(words[4]) : 1};
        if (what == "fail")
            fault.m_Status = std::stoi(words.at(3));
        else if (what == "slow")
            fault.m_DelaySeconds = ReadSeconds(words.at(3));
        else if (what == "silent")
            fault.m_DelaySeconds = Fault::FOR_EVER;
        else
            throw ScriptError("\"" + what + "\": write fail, slow, silent, well, off or on");
        server.GetFaults().Set(words.at(2), fault);
    }
}

void PlayScript::Clock(Words words) {
    const std::string& way = words.at(1);  // "+25h"
    // stod stops at the unit and takes the sign along: "+25h" gives 25, "-2d" gives -2.
    const double number = std::stod(way);
    const TimeSpan span = way.ends_with("h")   ? TimeSpan::FromHours(number)
                          : way.ends_with("m") ? TimeSpan::FromMinutes(number)
                          : way.ends_with("d") ? TimeSpan::FromDays(number)
                                               : throw ScriptError("write +25h, +10m or +2d");
    // Both move by the same span, or the game and its server would disagree about the time.
    DeviceClock::Move(span);
    m_Server.Get().GetClock().Move(span);
}

void PlayScript::Live(Words words) {
    // Checked access to the third word also proves that words[1] exists. What doesn't parse as
    // JSON is passed on as a text.
    const std::string& value = words.at(2);  // a number, true, false or else a text
    LiveOperations::Get().Change(words[1], Json::Parse(value).value_or(value));
}

void PlayScript::Restart(Words words) {
    // A plain "restart" clears the link of an earlier one. The next line makes the new session, on
    // the same server, which this command leaves alone; as the last line it only ends the game.
    m_Link = words.size() > 1 ? words[1] : "";
    m_Session->GetEngine().Quit();
    m_Session.reset();
}

}  // namespace voyage
