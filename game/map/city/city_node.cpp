/*
 * Shows how far the player has come with a level, by its disc, number, emblem and stars, and
 * answers taps on it. `FindLook` sorts the level into one of four looks, and `RefreshInfos` sets
 * disc, number and emblem from that one value, so that they agree. The look isn't stored: after a
 * change of the progress or of the map's notes the node shows the old state until it is refreshed.
 */
#include "game/map/city/city_node.h"

#include "engine/draw/world/sprite_renderer.h"
#include "engine/draw/world/text_renderer.h"
#include "engine/scene/scene_object.h"
#include "game/audio/audio_manager.h"
#include "game/map/city/level_selector.h"
#include "game/map/city/level_selector_base.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"

namespace voyage {
namespace {

using StarFlag = LevelInfos::StarFlag;

// For a level that is open but not yet won.
constexpr float SCALE_OF_CURRENT = 1.25f;

}  // namespace

void CityNode::Describe(Members& members) {
    LevelNode::Describe(members);
    members.Field("m_TextMesh", m_TextMesh);
    members.Field("m_CompletionStar", m_CompletionStar);
    members.Field("m_ScoreStar", m_ScoreStar);
    members.Field("m_TimeStar", m_TimeStar);
    members.Field("m_StarDeactivated", m_StarDeactivated);
    members.Field("m_StarActivated", m_StarActivated);
    members.Field("m_Pastille", m_Pastille);
    members.Field("m_Emblem", m_Emblem);
    members.Field("m_Disc", m_Disc);
    members.Field("m_LevelNodeUnlockAnimatorPosition", m_LevelNodeUnlockAnimatorPosition);
    members.Field("m_LevelLocked", m_LevelLocked);
    members.Field("m_LevelUnlocked", m_LevelUnlocked);
    members.Field("m_LevelPlayed", m_LevelPlayed);
    members.Field("m_LevelAllStar", m_LevelAllStar);
    members.Field("m_ChallengeLocked", m_ChallengeLocked);
    members.Field("m_ChallengeUnlocked", m_ChallengeUnlocked);
    members.Field("m_ChallengeAllStar", m_ChallengeAllStar);
    members.Field("m_NumberUnlocked", m_NumberUnlocked);
    members.Field("m_NumberPlayed", m_NumberPlayed);
}

void CityNode::NameByLevel() {
    // Level 12 becomes "Challenge_12" or "LevelNode_12".
    Object().SetName((m_LevelInfos->IsChallengeLevel() ? "Challenge_" : "LevelNode_") + std::to_string(LevelIndex()));
}

void CityNode::RefreshStars() {
    for (const auto& [star, renderer] : {std::pair(StarFlag::CompletionStar, m_CompletionStar),
                                         {StarFlag::ScoreStar, m_ScoreStar},
                                         {StarFlag::TimeStar, m_TimeStar}})
        renderer->SetSprite(IsStarShown(star) ? m_StarActivated : m_StarDeactivated);
}

CityNode::Look CityNode::FindLook() {
    const auto levels = LevelManager::Instance();
    const bool isWon = m_LevelInfos->IsStarUnlocked(StarFlag::CompletionStar);
    // In airport mode a win opens the level, whatever the progress. The flag is never cleared
    // here, so a later call skips the test of the progress below.
    if (levels->IsAirportMode())
        m_AirportUnlock = m_AirportUnlock || isWon;
    if (!m_AirportUnlock) {
        const MapNotes& notes = NotesForMap();
        const int reached = levels->GetSelectedWorld()->GetLevelProgression(false);
        // With a progress of 5, level 6 is locked and level 5 is open. But level 5 too looks
        // locked as long as the notes have its opening still to show, so that the effect doesn't
        // come too late.
        const bool isYetToOpen =
            notes.CanShowProgression() && notes.ShowNextLevel() == LevelIndex() && reached == LevelIndex();
        if (isYetToOpen || reached < LevelIndex() || levels->IsAirportMode())
            return Look::LOCKED;
    }
    // While the animation of a new star is still due, the level doesn't get its final look yet and
    // is judged by the win alone.
    if (m_LevelInfos->HasAllStar() && !m_LevelInfos->HasAnyStarJustUnlockedAnim())
        return Look::ALL_STAR;
    return isWon ? Look::PLAYED : Look::UNLOCKED;
}

void CityNode::RefreshInfos() {
    RefreshStars();
    const Look look = FindLook();
    const bool isChallenge = m_LevelInfos->IsChallengeLevel();
    // A locked level shows nothing but its disc: stars, number and emblem are all hidden.
    m_StarGroup->SetActive(look != Look::LOCKED);
    m_TextMesh->Object().SetActive(!isChallenge && look != Look::LOCKED);
    m_Emblem->SetActive(isChallenge && look != Look::LOCKED);
    // On a challenge the size is what tells an open disc from a won one, as both have the same
    // picture.
    m_Disc->SetScale(Vector3(look == Look::UNLOCKED ? SCALE_OF_CURRENT : 1));
    m_TextMesh->SetText(std::to_string(LevelIndex()));
    m_TextMesh->SetColor(look == Look::UNLOCKED ? m_NumberUnlocked : m_NumberPlayed);
    switch (look) {
        case Look::LOCKED:
            return m_Pastille->SetSprite(isChallenge ? m_ChallengeLocked : m_LevelLocked);
        case Look::UNLOCKED:
            return m_Pastille->SetSprite(isChallenge ? m_ChallengeUnlocked : m_LevelUnlocked);
        case Look::PLAYED:
            return m_Pastille->SetSprite(isChallenge ? m_ChallengeUnlocked : m_LevelPlayed);
        case Look::ALL_STAR:
            return m_Pastille->SetSprite(isChallenge ? m_ChallengeAllStar : m_LevelAllStar);
    }
}

void CityNode::PlayUnlockFx(const std::string& i_Trigger) {
    ShowEffect("fxNode_Button", *m_LevelNodeUnlockAnimatorPosition, i_Trigger);
}

void CityNode::StartNodeStarFX(SceneObject& i_Parent) {
    ShowEffect("fxNode_Star", i_Parent, "ON");
}

void CityNode::OnClick() {
    const WorldInfos* world = LevelManager::Instance()->GetSelectedWorld();
    // Goes by the progress and not by the look: with a progress of 5, a tap on level 6 does
    // nothing and makes no sound.
    if (!world || world->GetLevelProgression(false) < LevelIndex())
        return;
    if (LevelSelectorBase* map = LevelSelector::Manager())
        map->PreviewLevel(m_LevelInfos);
    AudioManager::Instance()->Play(AudioID_Global::ui_clic);
}

}  // namespace voyage
