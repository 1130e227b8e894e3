#include "app/script/monkey.h"

#include <sstream>
#include <vector>

#include "app/script/command.h"
#include "app/script/on_screen.h"
#include "app/script/play_script.h"
#include "app/script/stage.h"
#include "engine/base/log.h"
#include "engine/draw/screen.h"
#include "engine/scene/time.h"
#include "game/board/table/game_board_manager.h"
#include "game/core/values/enum_utils.h"
#include "game/core/windows/window_manager.h"
#include "game/player/game_data_manager.h"

namespace voyage {
namespace {

constexpr std::size_t REMEMBERED_LINES = 40;
/// The longest that anything may last without a break, in seconds of game time.
constexpr double PATIENCE = 300;

/// What happens besides taps, drags and journeys, and how often in ten thousand steps.
struct Chance {
    int m_Weight;
    std::vector<const char*> m_Lines;
};

const std::vector<Chance>& Chances() {
    static const std::vector<Chance> chances{
        {600, {"back"}},
        {300, {"run 2s"}},
        {30, {"run 15s"}},
        {20, {"type Ann"}},
        {10, {"focus off", "run 2s", "focus on"}},
        {10, {"minimise", "clock +20m", "restore"}},
        {10, {"clock +7h"}},
        {10, {"clock +25h"}},
        {3, {"clock +8d"}},
        {10, {"restart"}},
        {10, {"kill"}},
        {5, {"film none"}},
        {5, {"film early"}},
        {5, {"film crash"}},
        {20, {"film well"}},
        {5, {"store fail"}},
        {5, {"store busy"}},
        {20, {"store well"}},
    };
    return chances;
}

constexpr const char* SERVER_FAULTS[] = {"server fail * 500 3", "server fail * 401", "server slow * 8s 3",
                                         "server silent *", "server off"};
constexpr int STEPS_BETWEEN_FAULTS = 400;
constexpr int STEPS_WITH_A_FAULT = 40;

/// As scripts count places.
std::string Write(Vector2 place) {
    const Vector2 corner = place + Screen::Get().ViewSize() * 0.5f;
    std::ostringstream out;
    out << corner.x << " " << corner.y;
    return out.str();
}

/// What must not last: a save, a window on its way in or out, and all that the player sees taken together.
std::vector<std::string> ListWhatIsTheCase(bool isHelpless) {
    std::vector<std::string> list;
    if (!WindowManager::Exists())
        return {"the game is starting"};
    if (GameDataManager::Instance()->SaveWhatWaits())
        list.push_back("the game is being saved");
    std::string sight = isHelpless ? "nothing can be tapped: " : "nothing is new: ";
    for (const WindowID id : WindowManager::Instance()->GetActiveWindowIDs()) {
        const std::string name = EnumUtils::GetName(id);
        sight += name + " ";
        if (WindowManager::Instance()->GetWindow(id)->CurrentState() != Window::WindowState::Idle)
            list.push_back(name + " comes or goes");
    }
    if (GameBoardManager::Exists())
        sight += std::to_string(GameBoardManager::Instance()->CardMove);
    list.push_back(sight);
    return list;
}

}  // namespace

void Monkey::Step() {
    m_Stage.Open();
    const auto touchable = FindTouchable(m_Dice);
    CheckPatience(!touchable);
    if (m_FaultyFor > 0 && --m_FaultyFor == 0) {
        Do("server on");
        Do("server well");
    }
    if (touchable)
        Act(*touchable);
    else
        Do("run 1s");
}

void Monkey::Act(const Touchable& touchable) {
    int chance = Draw(1, 10000);
    for (const Chance& each : Chances()) {
        chance -= each.m_Weight;
        if (chance <= 0) {
            for (const char* line : each.m_Lines)
                Do(line);
            return;
        }
    }
    if (m_FaultyFor == 0 && Draw(1, STEPS_BETWEEN_FAULTS) == 1) {
        m_FaultyFor = STEPS_WITH_A_FAULT;
        Do(SERVER_FAULTS[m_Dice() % std::size(SERVER_FAULTS)]);
    }
    if (chance <= 50 && m_FaultyFor == 0 && OnScreen::IsReady("VoyageWindow"))
        return Travel();
    const Vector2 size = Screen::Get().ViewSize();
    const Vector2 anywhere{static_cast<float>(Draw(0, static_cast<int>(size.x))) - size.x / 2,
                           static_cast<float>(Draw(0, static_cast<int>(size.y))) - size.y / 2};
    if (chance <= 300)
        Do("drag " + Write(touchable.m_Place) + " " + Write(anywhere) + " 0.2s");
    else if (chance <= 600)
        Do("tap " + Write(anywhere));
    else
        Do("tap " + Write(touchable.m_Place) + "  # " + touchable.m_Name);
    if (Draw(0, 1) == 0)
        Do("run 0." + std::to_string(Draw(1, 9)) + "s");
}

/// To any state of progress.
void Monkey::Travel() {
    const std::string world = std::to_string(Draw(1, 18));
    const std::string level = std::to_string(Draw(1, 40));
    Do("progress " + world + " " + level + " " + std::to_string(Draw(1, 3)));
    Do("give Coins," + std::to_string(Draw(0, 50000)));
    const int way = Draw(0, 3);
    Do(way == 0   ? "level " + world + " " + level
       : way == 1 ? "level " + world + " " + std::to_string(Draw(1, 9)) + " landmark"
                  : "map " + world);
}

void Monkey::Do(const std::string& line) {
    if (m_Lines.empty() || m_Lines.back() != line)
        m_Lines.push_back(line);
    if (m_Lines.size() > REMEMBERED_LINES)
        m_Lines.pop_front();
    Log::Info("the monkey: " + line);
    RunPlayLines(m_Stage, line);
}

void Monkey::CheckPatience(bool isHelpless) {
    const double now = Time::SinceStart();
    std::map<std::string, double> lasting;
    for (const std::string& what : ListWhatIsTheCase(isHelpless)) {
        const auto known = m_Lasting.find(what);
        const double since = known != m_Lasting.end() && known->second <= now ? known->second : now;
        if (now - since > PATIENCE)
            throw ScriptError("it lasts for ever: " + what);
        lasting[what] = since;
    }
    m_Lasting = std::move(lasting);
}

std::string Monkey::LastLines() const {
    std::string text;
    for (const std::string& line : m_Lines)
        text += "  " + line + "\n";
    return text;
}

}  // namespace voyage
