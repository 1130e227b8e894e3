/*
 * Finds the words of a help section and decides which of its elements the player may see. Titles
 * and descriptions are looked up remotely by a key joined from the section's and the element's
 * name, so renaming either one changes the key. `KnownElements` filters obstacles by comparing the
 * player's progress with the place of their lesson.
 */
#include "game/settings/help/help_data.h"

#include "game/board/cards/card_infos.h"
#include "game/core/values/enum_utils.h"
#include "game/hud/tutorials/tutorial_manager.h"
#include "game/liveops/leanplum_manager.h"
#include "game/player/level_manager.h"

namespace voyage {
namespace {

std::string Words(const std::string& key) {
    // Read at each call, not kept. For section "Obstacle" and element "Ice" the title's key is
    // "Help.Obstacle.Ice.Title".
    return Remote<std::string>("Help." + key);
}

bool HasReached(const std::string& obstacle) {
    const auto& lessons = CardInfos::m_ObstacleTutorial;
    // An unknown name becomes `None`. A kind without an entry has no lesson, and the obstacle then
    // stays hidden.
    const auto id = lessons.find(EnumUtils::GetValueOrDefault(obstacle, ObstacleKind::None));
    const auto* lesson = id == lessons.end() ? nullptr : TutorialManager::Instance()->GetTutorial(id->second);
    const auto levels = LevelManager::Instance();
    const WorldInfos* reached = levels->GetWorld(levels->m_LevelData.m_WorldProgression);
    if (!lesson || !reached)
        return false;
    const int world = AssetBundleUtility::GetIndexFromCity(lesson->m_World);
    // Compares the world first and the level only within the same world. With a lesson in world 3
    // at level 5, a player in world 4 has reached it at any level; in world 3 he needs a
    // progression of 5, and 4 is too little.
    return world < reached->m_Index ||
           (world == reached->m_Index && reached->GetLevelProgression(false) >= lesson->m_Level);
}

}  // namespace

void HelpData::HelpSectionElementData::Describe(Members& members) {
    members.Field("m_ElementName", m_ElementName);
    members.Field("m_Icon", m_Icon);
    members.Optional("m_Card", m_Card);
}

void HelpData::Describe(Members& members) {
    members.Field("m_ButtonIcon", m_ButtonIcon);
    members.Field("m_SectionName", m_SectionName);
    members.Field("m_Elements", m_Elements);
}

std::string HelpData::GetTitle() const {
    return Words(m_SectionName + ".Title");
}

std::string HelpData::GetElementTitle(const HelpSectionElementData& element) const {
    return Words(m_SectionName + "." + element.m_ElementName + ".Title");
}

std::string HelpData::GetElementDescription(const HelpSectionElementData& element) const {
    return Words(m_SectionName + "." + element.m_ElementName + ".Description");
}

std::vector<HelpData::HelpSectionElementData> HelpData::KnownElements() const {
    // Filters a copy, so `m_Elements` stays whole and an obstacle can appear at a later call, once
    // its lesson is reached.
    auto elements = m_Elements;
    if (m_SectionName == "Obstacle")
        std::erase_if(elements, [](const auto& element) { return !HasReached(element.m_ElementName); });
    return elements;
}

}  // namespace voyage
