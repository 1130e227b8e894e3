/*
 * Draws one landmark level as closed, open or won, and passes a click on it to the landmark's map.
 * The look is worked out afresh in RefreshInfos from the unlock flag, the level's completion star
 * and whether this is the last node. Unlock changes the flag and then refreshes, so the level's
 * data must be in place before it is called.
 */
#include "game/map/landmark/airport_node.h"

#include "engine/animation/animator.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "game/audio/audio_manager.h"
#include "game/hud/table/difficulty_meter.h"
#include "game/map/city/level_selector.h"
#include "game/map/landmark/level_selector_airport.h"
#include "game/player/level_infos.h"

namespace voyage {
namespace {

using StarFlag = LevelInfos::StarFlag;

// Same order as the images in m_Stars, since RefreshStars pairs them by index.
constexpr StarFlag STARS[] = {StarFlag::CompletionStar, StarFlag::ScoreStar, StarFlag::TimeStar};
constexpr float SCALE_OF_LAST = 44.f / 36;

}  // namespace

void AirportNode::Describe(Members& members) {
    LevelNode::Describe(members);
    members.Field("m_LevelNumber", m_LevelNumber);
    members.Field("m_NodeImage", m_NodeImage);
    members.Field("m_ChallengeLockedSprite", m_ChallengeLockedSprite);
    members.Field("m_ChallengeUnlockedSprite", m_ChallengeUnlockedSprite);
    members.Field("m_ChallengeCompletedSprite", m_ChallengeCompletedSprite);
    members.Field("m_LastChallengeLockedSprite", m_LastChallengeLockedSprite);
    members.Field("m_Stars", m_Stars);
    members.Field("m_StarUnlockedSprite", m_StarUnlockedSprite);
    members.Field("m_StarLockedSprite", m_StarLockedSprite);
    members.Field("m_DifficultyMeter", m_DifficultyMeter);
    members.Field("m_GiftBow", m_GiftBow);
    members.Field("m_Animator", m_Animator);
    members.Method("OnClick", &AirportNode::OnClick);
}

void AirportNode::Unlock(bool i_UseFx) {
    // Set before the refresh, which reads it to choose the picture and the parts to show.
    m_AirportUnlock = true;
    RefreshInfos();
    if (i_UseFx)
        PlayUnlockFx("Unlock");
}

void AirportNode::RefreshStars() {
    // m_Stars needs at least three images, as at() throws for a missing one.
    for (std::size_t star = 0; star < std::size(STARS); ++star)
        m_Stars.at(star)->SetSprite(IsStarShown(STARS[star]) ? m_StarUnlockedSprite : m_StarLockedSprite);
}

// A closed node shows just its locked picture, without number, stars or difficulty. An open one
// shows its number and difficulty; once won, the stars take the place of the difficulty.
void AirportNode::RefreshInfos() {
    const bool isWon = m_LevelInfos->IsStarUnlocked(StarFlag::CompletionStar);
    Object().SetScale(Vector3(m_IsLast ? SCALE_OF_LAST : 1));
    // The last node has a picture of its own only while closed. Open, it shares the others'
    // pictures and is told apart by its bow and its size, about 1.22 times theirs.
    m_NodeImage->SetSprite(m_AirportUnlock ? (isWon ? m_ChallengeCompletedSprite : m_ChallengeUnlockedSprite)
                                           : (m_IsLast ? m_LastChallengeLockedSprite : m_ChallengeLockedSprite));
    m_LevelNumber->SetText(m_AirportUnlock ? std::to_string(LevelIndex()) : "");
    m_GiftBow->SetActive(m_AirportUnlock && m_IsLast);
    m_StarGroup->SetActive(m_AirportUnlock && isWon);
    m_DifficultyMeter->Object().SetActive(m_AirportUnlock && !isWon);
    m_DifficultyMeter->SetupDifficulty(m_LevelInfos->m_DifficultyLevel);
    RefreshStars();
}

void AirportNode::PlayUnlockFx(const std::string& i_Trigger) {
    m_Animator->SetTrigger(i_Trigger);
}

void AirportNode::StartNodeStarFX(SceneObject& i_Parent) {
    ShowEffect("fxNode_StarAirport", i_Parent, "ON");
}

void AirportNode::OnClick() {
    LevelSelectorAirport* map = LevelSelector::Airport();
    // A click counts only on an open node, with a landmark map present that has settled; otherwise
    // it passes without a sound.
    if (!m_AirportUnlock || !map || !map->HasSettled())
        return;
    map->PreviewLevel(m_LevelInfos);
    AudioManager::Instance()->Play(AudioID_Global::ui_clic);
}

}  // namespace voyage
