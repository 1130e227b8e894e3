/*
 * Adds to the common course of a character what the two power actions need: a paused clock and a
 * trail taken from the pool. Both are given back in HideAfterOut.
 */
#include "engine/scene/scene_object.h"
#include "game/board/characters/character.h"
#include "game/board/scoring/time_manager.h"
#include "game/core/pools/pool_manager.h"

namespace voyage {
namespace {

constexpr const char* TRAIL = "fxAceFlyBy_Trail";
constexpr float TRAIL_BEGINS = 0.02f;  // part of her flight; before that she is not at its start

}  // namespace

void CharactersManager::Ace::Init() {
    Character::Init();
    // SetAction runs Init each time, so the node is found even if the puppet was made late.
    if (m_CharacterTransform)
        m_RootNode = m_CharacterTransform->Find("rootNode");
}

bool CharactersManager::Ace::IsFlying() const {
    return IsDoing(CHARACTERS_ACTIONS::AcePower1) || IsDoing(CHARACTERS_ACTIONS::AcePower2);
}

void CharactersManager::Ace::SetAction(const CharacterActionInfos& i_ActionInfos) {
    // Must come first, because IsFlying reads the action that this call stores. The clock
    // therefore stops already during the wait before the entrance.
    Character::SetAction(i_ActionInfos);
    if (IsFlying() && TimeManager::Exists())
        TimeManager::Instance()->Pause(TimeManager::PauseLocation::AcePower);
}

void CharactersManager::Ace::Step() {
    if (IsFlying() && m_RootNode && !m_AceTrailFX && PartPlayed() >= TRAIL_BEGINS) {
        // If the pool has nothing to give, the next frame asks again.
        m_AceTrailFX = PoolManager::Instance()->GetObjectForType(TRAIL);
        if (m_AceTrailFX) {
            m_AceTrailFX->SetParent(m_RootNode.Get());
            m_AceTrailFX->SetPosition({0, 0, 0});
        }
    }
    Character::Step();
}

void CharactersManager::Ace::HideAfterOut() {
    Character::HideAfterOut();
    // The base class keeps the action when hiding, so IsFlying still answers for the flight that
    // has just ended.
    if (IsFlying() && TimeManager::Exists())
        TimeManager::Instance()->Unpause(TimeManager::PauseLocation::AcePower);
    if (m_AceTrailFX)
        PoolManager::Instance()->PoolObject(m_AceTrailFX.Get());
    m_AceTrailFX = nullptr;
}

}  // namespace voyage
