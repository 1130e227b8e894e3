/*
 * Plays the game at random, one Step at a time, and throws when something stays stuck or untrue.
 * Step picks something to touch, checks how long the present state has lasted, counts down a
 * server fault and hands over to Act, which tries a look around, a break, sensible play, a chance
 * event, an errand or a journey before a plain drag or tap. Deeds go through Do, which remembers
 * the line and runs it. Choices draw from m_Dice, so one more or one fewer draw changes the rest
 * of the run for a seed.
 */
#include "app/script/monkey.h"

#include <algorithm>
#include <sstream>
#include <vector>

#include "app/script/command.h"
#include "app/script/on_screen.h"
#include "app/script/play_script.h"
#include "app/script/stage.h"
#include "engine/base/log.h"
#include "engine/draw/screen.h"
#include "engine/draw/world/camera.h"
#include "engine/scene/scene_object.h"
#include "engine/scene/scenes.h"
#include "engine/scene/time.h"
#include "game/board/table/game_board_manager.h"
#include "game/core/application/popup_queue.h"
#include "game/core/values/enum_utils.h"
#include "game/core/windows/window_manager.h"
#include "game/map/city/level_node.h"
#include "game/map/city/level_selector.h"
#include "game/map/city/level_selector_base.h"
#include "game/map/city/level_selector_cam.h"
#include "game/map/preview/level_preview_popup.h"
#include "game/player/game_data_manager.h"

namespace voyage {
namespace {

constexpr std::size_t REMEMBERED_LINES = 250;
/// He plays more than he taps.
constexpr int MOST_MOVES = 80;
constexpr int STEPS_BETWEEN_LOOKS = 12;
/// The longest that anything may last without a break, in seconds of game time.
constexpr double PATIENCE = 300;

constexpr int SECONDS_FOR_A_PREVIEW = 6;
constexpr const char* START_BUTTON = "LevelPreviewPopup/GreenButton";
/// Windows that lead away from the cards, and in which he would stay for long.
constexpr WindowID ASIDES[] = {WindowID::ShopPopup, WindowID::StoreSheet, WindowID::HelpPopup,
                               WindowID::BoosterPurchasePopup, WindowID::TravelJournalPopup};

/// What happens besides taps, drags and journeys, and how often in ten thousand steps.
struct Chance {
    // Out of 10000. The weights in Chances add up to 1090, and Act relies on a total well below
    // 10000 to have draws left for taps.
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
        {4, {"server file other", "run 40s"}},
        {8, {"server file", "run 40s"}},
    };
    return chances;
}

/// He is called away just when something waits for his answer.
const std::vector<std::vector<const char*>>& Breaks() {
    static const std::vector<std::vector<const char*>> breaks{{"restart"},
                                                              {"kill"},
                                                              {"focus off", "clock +61m", "focus on"},
                                                              {"focus off", "clock +25h", "focus on"},
                                                              {"clock +25h"}};
    return breaks;
}
constexpr int STEPS_BETWEEN_BREAKS = 40;  // at open windows

/// What others send, and where it leads. Links reach a player everywhere, levels also at the table, the rest on a map.
constexpr const char* ERRANDS[] = {"start again voyagesolitaire://store",
                                   "start again voyagesolitaire://inbox",
                                   "start again voyagesolitaire://london",
                                   "start again voyagesolitaire://landmark",
                                   "start again voyagesolitaire://level_7",
                                   "start again voyagesolitaire://play",
                                   "start again voyagesolitaire://passport",
                                   "restart voyagesolitaire://paris",
                                   "message postcard",
                                   "message streak",
                                   "message welcome",
                                   "message trunk",
                                   "message sale",
                                   "message rating",
                                   "location fbconnect",
                                   "location store",
                                   "location inbox",
                                   "location quests",
                                   "location prize_wheel",
                                   "location travel_bonus",
                                   "location map",
                                   "location worldmap",
                                   "location london preview",
                                   "location level_3",
                                   "location level_43",
                                   "location level_60",
                                   "location level_152",
                                   "location parislandmark"};
constexpr int STEPS_BETWEEN_ERRANDS = 40;

constexpr const char* SERVER_FAULTS[] = {"server fail * 500 3", "server fail * 401", "server slow * 8s 3",
                                         "server silent *", "server off"};
constexpr int STEPS_BETWEEN_FAULTS = 400;
// Counted in steps: a fault set in one step is lifted by the fortieth step after it.
constexpr int STEPS_WITH_A_FAULT = 40;

/// As scripts count places.
std::string Write(Vector2 place) {
    // Places have their origin in the middle of the view, scripts count from a corner: in a view
    // of 800 by 600 the place (0, 0) is written "400 300".
    const Vector2 corner = place + Screen::Get().ViewSize() * 0.5f;
    std::ostringstream out;
    out << corner.x << " " << corner.y;
    return out.str();
}

/// What must not last: a save, a window on its way in or out, and all that the player sees taken together.
std::vector<std::string> ListWhatIsTheCase(bool isHelpless) {
    // CheckPatience uses these texts as keys, so a state lasts as long as its text stays the same.
    // A window more or a changed CardMove alters the sight and starts its time anew.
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

bool IsCovered() {
    return WindowManager::Exists() && WindowManager::Instance()->GetTopPopup() != WindowID::None;
}

/// Nothing else goes on, and no nearer level hides this one.
bool IsLevelThatWaits(const Touchable& touchable) {
    const LevelSelectorBase* map = WindowManager::Exists() ? LevelSelector::Manager() : nullptr;
    const SceneObject* thing = Scenes::Find(touchable.m_Name);
    if (!map || !map->HasSettled() || !IsAtRest() || !PopupQueue::Instance()->IsIdle() || !thing ||
        !thing->Get<LevelNode>())
        return false;
    if (thing->HasLayout())
        return true;
    // Outside a layout the tap goes through the camera: it has to be free to scroll, and its pick
    // at that place must return this very object.
    const auto* camera = Camera::Main()->Object().GetAbove<LevelSelectorCam>();
    return camera->CanScroll() && !camera->m_Locked && Camera::Main()->Pick("MapLevel", touchable.m_Place) == thing;
}

}  // namespace

Monkey::Monkey(Stage& stage, std::uint64_t seed)
    : m_Stage(stage), m_Dice(static_cast<std::uint32_t>(seed)), m_Possessions(stage) {
    stage.WatchFrames([this] { m_Possessions.WatchFrame(); });
}

// The watcher set in the constructor holds this, so it is taken off the stage, which outlives the
// monkey.
Monkey::~Monkey() {
    m_Stage.WatchFrames({});
}

void Monkey::Step() {
    m_Stage.Open();
    const auto touchable = FindTouchable(m_Dice);
    // With nothing to tap each step waits a second, so a game that stays helpless throws after
    // about 300 such steps.
    CheckPatience(!touchable);
    if (m_FaultyFor > 0 && --m_FaultyFor == 0) {
        // Whichever fault was drawn, both lines are sent, because only the steps left are kept and
        // not the fault.
        Do("server on");
        Do("server well");
    }
    if (touchable)
        Act(*touchable);
    else
        Do("run 1s");
}

void Monkey::Act(const Touchable& touchable) {
    if (Draw(1, STEPS_BETWEEN_LOOKS) == 1)
        return Look();
    if (IsCovered() && Draw(1, STEPS_BETWEEN_BREAKS) == 1) {
        for (const char* line : Breaks()[m_Dice() % Breaks().size()])
            Do(line);
        return;
    }
    // In nine of ten steps sensible play goes first; the chances below come up when it finds
    // nothing to do or in the tenth.
    if (Draw(1, 10) > 1 && GoOn())
        return;
    // Each weight is taken off until the rest is 0 or less. A draw of 700 goes to 100 after "back"
    // and to -200 after "run 2s", which is then run. Past the loop chance lies between 1 and 8910,
    // and the limits 120, 300 and 600 below count on that.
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
    if (IsAtRest() && Draw(1, STEPS_BETWEEN_ERRANDS) == 1) {
        const std::string errand = ERRANDS[m_Dice() % std::size(ERRANDS)];
        if (LevelSelector::Any() || errand.starts_with("start again") ||
            (GameBoardManager::Exists() && errand.starts_with("location level")))
            return Do(errand);
    }
    if (chance <= 120 && m_FaultyFor == 0 && OnScreen::IsReady("VoyageWindow"))
        return Travel();
    const Vector2 size = Screen::Get().ViewSize();
    // Braces evaluate from left to right, so x is drawn before y and a seed gives the same place.
    const Vector2 anywhere{static_cast<float>(Draw(0, static_cast<int>(size.x))) - size.x / 2,
                           static_cast<float>(Draw(0, static_cast<int>(size.y))) - size.y / 2};
    if (chance <= 300)
        Do("drag " + Write(touchable.m_Place) + " " + Write(anywhere) + " 0.2s");
    else if (chance <= 600)
        Do("tap " + Write(anywhere));
    else
        Tap(touchable);
    if (Draw(0, 1) == 0)
        Do("run 0." + std::to_string(Draw(1, 9)) + "s");
}

/// As somebody who wants to play. False where that takes no special step.
bool Monkey::GoOn() {
    if (!WindowManager::Exists())
        return false;
    const WindowID popup = WindowManager::Instance()->GetTopPopup();
    if (std::ranges::count(ASIDES, popup)) {
        Do("back");
        return true;
    }
    // A preview whose button isn't ready falls through to the search for a card.
    if (popup == WindowID::LevelPreviewPopup && OnScreen::IsReady(START_BUTTON)) {
        Do(std::string("tap ") + START_BUTTON);
        return true;
    }
    if (!FindSensibleMove())
        return false;
    PlayCards();
    return true;
}

void Monkey::PlayCards() {
    // Up to 80 taps count as one step, so the limits counted in steps, such as a fault's length,
    // stretch while he plays.
    for (int moves = Draw(1, MOST_MOVES); moves > 0; --moves) {
        // Waits up to 3 seconds, in tenths, for the next card to become playable. The search after
        // it is repeated because the loop also ends when time is up.
        for (int tenths = 0; tenths < 30 && !FindSensibleMove(); ++tenths)
            Do("run 0.1s");
        const auto move = FindSensibleMove();
        if (!move)
            return;
        Do("tap " + Write(move->m_Place) + "  # " + move->m_Name);
    }
}

/// To any state of progress.
void Monkey::Travel() {
    const std::string world = std::to_string(Draw(1, 18));
    const std::string level = std::to_string(Draw(1, 40));
    Do("progress " + world + " " + level + " " + std::to_string(Draw(1, 3)));
    // The landmark's world isn't drawn beyond the world just set: with world 5 it is 1 to 5.
    Do("progress landmark " + std::to_string(Draw(1, std::stoi(world))) + " " + std::to_string(Draw(1, 15)));
    Do("give Coins," + std::to_string(Draw(0, 50000)));
    const int way = Draw(0, 3);
    Do(way == 0   ? "level " + world + " " + level
       : way == 1 ? "level " + world + " " + std::to_string(Draw(1, 9)) + " landmark"
                  : "map " + world);
    // Progress and coins were set by command, not won, so what m_Possessions knew is no measure
    // for them.
    m_Possessions.Forget();
}

void Monkey::Tap(const Touchable& touchable) {
    if (IsLevelThatWaits(touchable))
        return OpenLevel(touchable.m_Name);
    Do("tap " + Write(touchable.m_Place) + "  # " + touchable.m_Name);
}

/// Whatever looks like an open level opens its own preview, unless something else comes just then.
void Monkey::OpenLevel(const std::string& name) {
    // Level and look are read before the tap, because the scene with the node may be gone after
    // it.
    const auto* node = Scenes::Find(name)->Get<LevelNode>();
    const int level = node->LevelIndex();
    const bool isOpen = LooksOpen(*node);
    Do("tap " + name);
    // Ends at once for a level that doesn't look open, and as soon as any popup comes. The limit
    // counts tenths: 6 seconds are 60, and the throw comes at 61.
    for (int tenths = 0; isOpen && !IsCovered(); ++tenths) {
        if (tenths > SECONDS_FOR_A_PREVIEW * 10)
            throw ScriptError(name + " looks open and opens nothing");
        Do("run 0.1s");
        if (!WindowManager::Exists() || !LevelSelector::Any())
            return;
    }
    const auto* preview = WindowManager::Instance()->GetWindow<LevelPreviewPopup>();
    if (preview && preview->GetPlace().m_Level != level)
        throw ScriptError(name + " opens level " + std::to_string(preview->GetPlace().m_Level));
}

/// Nobody does anything, so what must be true is true, at once or soon.
void Monkey::Look() {
    Do("run 3s");
    // Either 0 or 5 tries to close windows, with even odds, so that half the looks leave open
    // windows as they are.
    for (int windows = Draw(0, 1) * 5; windows > 0 && LevelSelector::Any() && IsCovered(); --windows) {
        Do("back");
        Do("run 1.5s");
    }
    const auto find = [this] {
        Untruths found;
        if (!IsAtRest())
            return found;
        found = FindUntruthsOnScreen();
        if (m_FaultyFor == 0 && LevelSelector::Any() && !IsCovered())
            found.merge(m_Possessions.FindUntruths());
        return found;
    };
    Untruths first = find();
    if (first.empty())
        return;
    Do("run 9s");
    // A truth must be broken both times, some 9 seconds apart, to count. It is compared by its
    // name, as the contradiction may read differently the second time.
    for (const auto& [truth, contradiction] : find())
        if (first.contains(truth))
            throw ScriptError("it isn't true that " + truth + ": " + contradiction);
}

void Monkey::Do(const std::string& line) {
    // Remembered before it runs, so a line that throws stands last in LastLines. Repeats in a row
    // take one place: thirty waits of 0.1s don't push out the lines before them.
    if (m_Lines.empty() || m_Lines.back() != line)
        m_Lines.push_back(line);
    if (m_Lines.size() > REMEMBERED_LINES)
        m_Lines.pop_front();
    Log::Info("the monkey: " + line);
    if (line.starts_with("restart") || line == "kill")
        m_Possessions.ForgetPurse();
    RunPlayLines(m_Stage, line);
}

void Monkey::CheckPatience(bool isHelpless) {
    const double now = Time::SinceStart();
    std::map<std::string, double> lasting;
    for (const std::string& what : ListWhatIsTheCase(isHelpless)) {
        const auto known = m_Lasting.find(what);
        // After a new start the clock may read less than the remembered time; then counting begins
        // again. First seen at 500 and met at 2, it counts from 2.
        const double since = known != m_Lasting.end() && known->second <= now ? known->second : now;
        if (now - since > PATIENCE)
            throw ScriptError("it lasts for ever: " + what);
        lasting[what] = since;
    }
    // What isn't the case any more drops out here, so a state that comes back starts with full
    // patience.
    m_Lasting = std::move(lasting);
}

std::string Monkey::LastLines() const {
    std::string text;
    for (const std::string& line : m_Lines)
        text += "  " + line + "\n";
    return text;
}

}  // namespace voyage
