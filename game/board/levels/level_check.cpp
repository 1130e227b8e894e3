/*
 * Checks the layouts of the levels against the plan, the rules for gold, each other and trial
 * games, and returns what is wrong as lines of text. CheckLevels walks the worlds and then the
 * designer worlds, and hands each level to a single LevelCheck. That object gathers the problems
 * and remembers the shape of each layout it has checked, so twins are found across worlds. An
 * empty result means that no check found anything.
 */
#include "game/board/levels/level_check.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <map>

#include "engine/content/content.h"
#include "engine/content/content_folder.h"
#include "engine/data/json.h"
#include "engine/scene/scene_object.h"
#include "game/board/challenges/challenge_mode_manager.h"
#include "game/board/levels/level_trial.h"
#include "game/board/obstacles/obstacle.h"
#include "game/board/obstacles/obstacle_kinds.h"
#include "game/core/values/enum_utils.h"
#include "game/liveops/leanplum_manager.h"
#include "game/player/level_manager.h"

namespace voyage {
namespace {

constexpr int GAMES = 300;
constexpr const char* PLAN = "levels/source/obstacles.json";  ///< packages come without it
constexpr int FEWEST_GOLD_CARDS = 2, MOST_GOLD_CARDS = 4;

using Problems = std::vector<std::string>;
using Counts = std::map<std::string, int>;
/// Place and angle of each card, whatever their order.
using Shape = std::vector<std::array<long, 3>>;

/// With a side of -1, of its mirror image.
Shape ShapeOf(const LevelCardInfos& layout, float side) {
    // Rounding to hundredths of a unit and tenths of a degree keeps tiny differences from hiding a
    // twin. Angles count modulo 180 degrees, since a card turned by half covers the same place:
    // -30 degrees becomes -300, and then 1500. The mirror image flips the sign of both x and the
    // angle.
    Shape shape;
    for (const CardInfos& card : layout.m_BoardCardsInfo)
        shape.push_back({std::lround(side * card.m_CardPos.x * 100), std::lround(card.m_CardPos.y * 100),
                         (std::lround(side * card.m_CardRotation * 10) % 1800 + 1800) % 1800});
    // Without the sort, the same cards listed in another order would make a different key.
    std::ranges::sort(shape);
    return shape;
}

std::string TextOf(const Counts& obstacles) {
    std::string text;
    for (const auto& [kind, count] : obstacles)
        text += (text.empty() ? "" : ", ") + kind + " " + std::to_string(count);
    return text.empty() ? "no obstacles" : text;
}

/// What the plan says of a city; a none if it names no obstacles for it.
Json FindCity(const Json& plan, int world) {
    const auto& cities = plan["m_Worlds"].Items();
    const auto city = std::ranges::find(cities, world, [](const Json& c) { return c["m_Index"].AsInt(); });
    return city == cities.end() ? Json() : *city;
}

void CheckObstacles(const LevelCardInfos& layout, const Json& planned, Problems& problems) {
    // Only cards on the board count, not those of the pile. The two maps must be equal, so a kind
    // that the plan does not name is reported as well as a wrong number.
    Counts found, wanted;
    for (const CardInfos& card : layout.m_BoardCardsInfo)
        if (!card.m_Serialized_Obstacle.empty() && card.m_Serialized_Obstacle != "None")
            ++found[card.m_Serialized_Obstacle];
    for (const JsonMember& kind : planned.Members())
        wanted[kind.m_Name] = kind.m_Value.AsInt();
    if (found != wanted)
        problems.push_back("has " + TextOf(found) + ", the plan says " + TextOf(wanted));
}

void CheckNewKind(const LevelCardInfos& layout, const std::string& kind, Problems& problems) {
    // Entry for entry, m_Cards is taken to follow the order of m_BoardCardsInfo. One card of the
    // kind with nothing above it is enough.
    const LevelPlan plan(layout);
    for (std::size_t card = 0; card < plan.m_Cards.size(); ++card)
        if (layout.m_BoardCardsInfo[card].m_Serialized_Obstacle == kind && plan.m_Cards[card].m_CountAbove == 0)
            return;
    problems.push_back("no " + kind + " is free at the start, where its lesson looks for it");
}

void CheckGold(const LevelCardInfos& layout, const LevelInfos& level, Problems& problems) {
    const auto gold = std::ranges::count_if(layout.m_BoardCardsInfo, &CardInfos::m_IsGoldCard);
    const bool isGolden = level.m_WinCondition == LevelInfos::WinCondition::GoldCard;
    // A level won with gold needs 2 to 4 gold cards, and other levels must have none. So 5 are
    // reported in the first case, and a single one in the second.
    if (isGolden ? gold < FEWEST_GOLD_CARDS || gold > MOST_GOLD_CARDS : gold > 0)
        problems.push_back("has " + std::to_string(gold) + " gold cards, and is " + (isGolden ? "" : "not ") +
                           "won with gold");
}

/// Also of those that lie on no board yet: what is missing would make them plain cards there.
void CheckKinds(const ContentFolder& content, Problems& problems) {
    // The value 0 is left out, and Count only marks the end.
    for (int number = 1; number < static_cast<int>(ObstacleKind::Count); ++number) {
        const ObstacleKind kind{number};
        const std::string name = EnumUtils::GetName(kind);
        // A name that is just the number means that the kind has no word, as when kind 7 comes
        // back as "7".
        if (name == std::to_string(number))
            problems.push_back("the obstacle " + name + " has no word");
        if (!ObstacleKinds::Create(kind))
            problems.push_back("the obstacle " + name + " has no class");
        for (const std::string& effect : ObstacleKinds::EffectsOf(kind))
            if (!content.Has("objects/" + effect + ".xml"))
                problems.push_back("the obstacle " + name + " lacks objects/" + effect + ".xml");
    }
}

std::size_t MostColumns() {
    const SceneObject* table = Content::Scene("Gameplay");
    const auto* challenges = table ? table->GetBelow<ChallengeModeManager>(true) : nullptr;
    // Without the scene or its manager this is 0, and then a challenge with any columns is
    // reported.
    return challenges ? challenges->MostColumns() : 0;
}

bool CanBeCleared(const LevelTrial& trial) {
    // The first win ends the search, so only a level that is never won costs all 300 games. No win
    // among them is a strong hint, not a proof, that the level cannot be cleared.
    for (int game = 0; game < GAMES; ++game)
        if (trial.Play().m_End == PlainLevel::End::WON)
            return true;
    return false;
}

class LevelCheck {
public:
    explicit LevelCheck(const ContentFolder& content) : m_Content(content) {
        // If the plan is absent or does not parse, m_Plan stays empty and CheckPlan compares
        // nothing.
        if (const auto text = content.Read(PLAN))
            m_Plan = Json::Parse(*text);
        CheckKinds(content, m_Problems);
    }

    /// A layout may be missing as long as nobody can reach its level.
    void Check(int world, const LevelInfos& level, bool isAirport, bool isOpen) {
        const std::string path = "levels/" + LevelCardInfos::GetName(world, level.m_Index, isAirport) + ".json";
        const auto text = m_Content.Read(path);
        if (!text) {
            if (isOpen)
                m_Problems.push_back(path + " is missing");
            return;
        }
        // Problems from reading and from the checks share this list, so that each gets the path of
        // its layout in front.
        Problems problems;
        const LevelCardInfos layout = LevelCardInfos::Read(*text, problems);
        // An empty board skips the other checks; otherwise all empty layouts would also be
        // reported as twins of each other.
        if (layout.m_BoardCardsInfo.empty()) {
            problems.push_back("no card lies on the board");
        } else {
            CheckPlan(layout, world, level.m_Index, isAirport, problems);
            CheckGold(layout, level, problems);
            CheckTwins(layout, path, problems);
            if (!CanBeCleared(LevelTrial(world, level.m_Index, isAirport, layout)))
                problems.push_back("cleared in none of " + std::to_string(GAMES) + " games");
        }
        for (const std::string& problem : problems)
            m_Problems.push_back(path + ": " + problem);
    }

    void CheckChallenge(int world, const LevelInfos& level) {
        Problems problems;
        // A challenge with more columns than the table has places is reported without being
        // played.
        if (level.m_Columns.size() > m_MostColumns)
            problems.push_back("has " + std::to_string(level.m_Columns.size()) + " columns, the table has places for " +
                               std::to_string(m_MostColumns));
        else if (!CanBeCleared(LevelTrial(world, level)))
            problems.push_back("cleared in none of " + std::to_string(GAMES) + " games");
        for (const std::string& problem : problems)
            m_Problems.push_back("challenge " + LevelCardInfos::GetName(world, level.m_Index, false) + ": " + problem);
    }

    const Problems& Found() const { return m_Problems; }

private:
    void CheckPlan(const LevelCardInfos& layout, int world, int level, bool isAirport, Problems& problems) const {
        // Worlds from STARTING_DESIGNER_INDEX on are not compared with the plan.
        if (!m_Plan || world >= LevelData::STARTING_DESIGNER_INDEX)
            return;
        const Json city = FindCity(*m_Plan, world);
        // The plan lists levels by their number as text: landmark level 4 is found under
        // "m_Landmarks" and then "4".
        CheckObstacles(layout, city[isAirport ? "m_Landmarks" : "m_Levels"][std::to_string(level)], problems);
        // The lesson for a new kind is looked for only on the normal level that the plan names,
        // not on the landmark level with the same number.
        if (const std::string kind = city["m_New"].AsText();
            !kind.empty() && !isAirport && level == city["m_NewOn"].AsInt())
            CheckNewKind(layout, kind, problems);
    }

    void CheckTwins(const LevelCardInfos& layout, const std::string& path, Problems& problems) {
        // Both searches come before the layout is stored, or it would find itself. A symmetric
        // layout equals its own mirror image, so its twin is reported as the same.
        if (const auto same = m_Shapes.find(ShapeOf(layout, 1)); same != m_Shapes.end())
            problems.push_back("is the same as " + same->second);
        else if (const auto mirrored = m_Shapes.find(ShapeOf(layout, -1)); mirrored != m_Shapes.end())
            problems.push_back("is the mirror image of " + mirrored->second);
        // An entry that exists already is kept, so of three equal layouts the second and the third
        // both name the first.
        m_Shapes.emplace(ShapeOf(layout, 1), path);
    }

    // Only a reference is held, so the folder must outlive the check.
    const ContentFolder& m_Content;
    const std::size_t m_MostColumns = MostColumns();
    std::optional<Json> m_Plan;
    std::map<Shape, std::string> m_Shapes;  ///< of the layouts so far, with their files
    Problems m_Problems;
};

}  // namespace

std::vector<std::string> CheckLevels(const ContentFolder& content) {
    const bool hasLandmarks = LevelManager::HasLandmarks();
    LevelCheck check(content);
    for (WorldInfos& world : LevelManager::Instance()->m_LevelData.m_WorldInfos) {
        world.UpdateLeanplumIsCommingSoon();
        for (const bool isAirport : {false, true}) {
            // A landmark level is open only if landmarks are on at all and active in its world.
            // This decides just whether a missing layout is a problem; one that exists is checked
            // in full even if its level is closed.
            const bool isOpen = !world.m_IsComingSoon && (!isAirport || (hasLandmarks && world.m_IsAirportActive));
            for (const LevelInfos& level : world.GetLevelInfos(isAirport))
                if (level.IsChallengeLevel())
                    check.CheckChallenge(world.m_Index, level);
                else
                    check.Check(world.m_Index, level, isAirport, isOpen);
        }
    }
    // Designer levels always count as open, so a missing layout is reported. They come last, so a
    // designer copy of a normal level is the one named as the twin.
    for (const WorldInfos& world : LevelManager::Instance()->m_LevelData.m_DesignersWorldInfos)
        for (const LevelInfos& level : world.m_LevelsInfos)
            check.Check(world.m_Index, level, false, true);
    return check.Found();
}

}  // namespace voyage
