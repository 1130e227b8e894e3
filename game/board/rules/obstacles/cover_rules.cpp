/*
 * Decides what taps, plays and draws do to obstacles that hide their card. The baggage count falls
 * with each play and is refilled by a draw, so the old count is kept for the undo.
 */
#include "game/board/rules/obstacles/cover_rules.h"

#include "game/board/rules/obstacles/rank_rules.h"

namespace voyage {

bool BoxRule::IsBigOn(const CardInfos& card) {
    if (card.m_Obstacle != ObstacleKind::Box)
        return false;
    ObstacleBoxData data;
    ReadObstacleData(card.m_ObstacleDatas, data);
    return data.m_IsBigBox;
}

Outcome BoxRule::Tap(const CardFace&) {
    return {.m_HasChanged = true, .m_Deed = Outcome::Deed::DEAL_FACE, .m_TakesTopCard = true, .m_IsDone = true};
}

Outcome BaggageRule::AddCombo() {
    return {.m_HasChanged = true, .m_IsDone = --m_BaggageStillToClear <= 0};
}

Outcome BaggageRule::RemoveCombo() {
    if (m_BaggageStillToClear == m_InitialBaggageToClear)  // that play only uncovered it
        return {};
    ++m_BaggageStillToClear;
    return {.m_HasChanged = true};
}

Outcome BaggageRule::Draw(CardFace&) {
    if (m_BaggageStillToClear == m_InitialBaggageToClear)
        return {};
    // Saved only when the draw really refills. With 3 bags and two plays, 1 is stored and the
    // count returns to 3; undoing brings back 1.
    m_BagsBeforeDraws.push_back(m_BaggageStillToClear);
    m_BaggageStillToClear = m_InitialBaggageToClear;
    return {.m_HasChanged = true};
}

// Needs a draw that reported a change, since an unchanged one stores nothing to pop.
void BaggageRule::UndoDraw(CardFace&) {
    m_BaggageStillToClear = m_BagsBeforeDraws.back();
    m_BagsBeforeDraws.pop_back();
}

PassportRule::PassportRule(const ObstaclePassportData& data) : m_Key(KeyRule::KeyOf(data)) {}

}  // namespace voyage
