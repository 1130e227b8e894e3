/*
 * Plays the arrival of newly won stars on a level's mark, and holds what different marks have in
 * common. UnlockStars starts a routine that goes through the three stars and draws them by way of
 * the virtual methods, which do nothing until a derived mark fills them in. It ends with
 * StarUnlocked on the map, whose own flow goes on from that call, so the routine has to reach its
 * end.
 */
#include "game/map/city/level_node.h"

#include "engine/animation/animator.h"
#include "engine/scene/scene_object.h"
#include "game/audio/audio_manager.h"
#include "game/core/pools/pool_manager.h"
#include "game/map/city/level_selector.h"
#include "game/map/city/level_selector_base.h"

namespace voyage {
namespace {

using StarFlag = LevelInfos::StarFlag;

constexpr float BEFORE_STARS = 0.25f, STEP = 0.15f, AFTER_STARS = 0.1f;

}  // namespace

void LevelNode::Describe(Members& members) {
    members.Field("m_LevelCompletionStarParent", m_LevelCompletionStarParent);
    members.Field("m_LevelScoreStarParent", m_LevelScoreStarParent);
    members.Field("m_LevelTimeStarParent", m_LevelTimeStarParent);
    members.Field("m_StarGroup", m_StarGroup);
    members.State("m_SplinePerc", m_SplinePerc);
}

int LevelNode::LevelIndex() const {
    return m_LevelInfos->m_Index;
}

// Has to come before the other calls that read m_LevelInfos, which is null until then.
void LevelNode::SetLevelInfos(LevelInfos& i_LevelInfos) {
    m_LevelInfos = &i_LevelInfos;
    RefreshInfos();
}

bool LevelNode::IsNewStarUnlocked() const {
    return m_LevelInfos->AnyJustUnlockedStar();
}

bool LevelNode::IsStarShown(StarFlag star) const {
    return m_LevelInfos->IsStarUnlocked(star) && !m_LevelInfos->HasStarJustUnlockedAnim(star);
}

void LevelNode::ShowEffect(const char* kind, SceneObject& place, const std::string& trigger) {
    // A pooled object may still have the place, turn and scale of its last use, so they are set
    // anew below its new parent.
    const auto effect = PoolManager::Instance()->GetObjectForType(kind);
    effect->SetParent(&place);
    effect->SetPosition({0, 0, 0});
    effect->SetTurn({0, 0, 0});
    effect->SetScale({1, 1, 1});
    effect->Get<Animator>()->SetTrigger(trigger);
}

void LevelNode::UnlockStars() {
    m_StarGroup->SetActive(true);
    StartRoutine(ShowNewStars());
}

Routine LevelNode::ShowNewStars() {
    struct Step {
        StarFlag m_Star;
        SceneObject& m_Parent;
        AudioID_Global m_Sound;
    };
    const Step steps[] = {
        {StarFlag::CompletionStar, *m_LevelCompletionStarParent, AudioID_Global::ui_node_star_highlighted1},
        {StarFlag::ScoreStar, *m_LevelScoreStarParent, AudioID_Global::ui_node_star_highlighted2},
        {StarFlag::TimeStar, *m_LevelTimeStarParent, AudioID_Global::ui_node_star_highlighted3}};

    // Two new stars take .25 + 2 * .3 + .1 = .95 seconds; if the level then has all its stars, the
    // golden step adds .3.
    co_await Seconds(BEFORE_STARS);
    for (const auto& [star, parent, sound] : steps) {
        if (!m_LevelInfos->HasStarJustUnlocked(star))
            continue;
        // Marked before RefreshStars, since IsStarShown holds a star back while its arrival is
        // still to be shown.
        m_LevelInfos->SetStarAnimDone(star);
        StartNodeStarFX(parent);
        co_await Seconds(STEP);
        RefreshStars();
        AudioManager::Instance()->Play(sound);
        co_await Seconds(STEP);
    }
    if (m_LevelInfos->HasAllStar()) {
        PlayUnlockFx("Golden");
        co_await Seconds(STEP);
        RefreshInfos();
        AudioManager::Instance()->Play(AudioID_Global::ui_node_highlighted);
        co_await Seconds(STEP);
    }
    co_await Seconds(AFTER_STARS);
    // Looked up after the waits, as the answer is null when no map is registered for the current
    // mode.
    if (LevelSelectorBase* map = LevelSelector::Manager())
        map->StarUnlocked();
}

}  // namespace voyage
