/*
 * Lets the snowmen take turns and remembers which cards they froze. Throws are recorded so that
 * they can be undone, and an undone target is kept for the next throw.
 */
#include "game/board/rules/obstacles/snowmen.h"

#include <algorithm>

#include "game/board/rules/picking.h"

namespace voyage {

void Snowmen::Join(int snowman) {
    if (std::ranges::find(m_ObstacleOilRank, snowman) == m_ObstacleOilRank.end())
        m_ObstacleOilRank.push_back(snowman);
}

void Snowmen::Leave(int snowman) {
    std::erase(m_ObstacleOilRank, snowman);
    // Keeps the index inside the list: if the last of three leaves on its turn, index 2 becomes 1.
    if (m_ObstacleOilRankIndex >= m_ObstacleOilRank.size())
        m_ObstacleOilRankIndex = m_ObstacleOilRank.empty() ? 0 : m_ObstacleOilRank.size() - 1;
}

bool Snowmen::IsTurnOf(int snowman) const {
    return m_ObstacleOilRank.empty() || m_ObstacleOilRank[m_ObstacleOilRankIndex] == snowman;
}

void Snowmen::UpdateOilRank() {
    if (!m_ObstacleOilRank.empty())
        m_ObstacleOilRankIndex = (m_ObstacleOilRankIndex + 1) % m_ObstacleOilRank.size();
}

std::optional<int> Snowmen::Throw(const std::vector<int>& targets) {
    std::optional<int> card;
    if (!m_CardBlockedNext.empty()) {
        card = m_CardBlockedNext.front();
        m_CardBlockedNext.erase(m_CardBlockedNext.begin());
    }
    // An undone target is used again only if it is still allowed; otherwise a new one is picked.
    if (!card || std::ranges::find(targets, *card) == targets.end())
        card = targets.empty() ? std::nullopt : std::optional(PickOne(targets));
    // A throw without a target is recorded too, so that each undo finds its own entry.
    m_CardBlocked.push_back(card);
    return card;
}

std::optional<int> Snowmen::UndoThrow() {
    if (m_CardBlocked.empty())
        return {};
    m_CardBlockedNext.push_back(m_CardBlocked.back());
    m_CardBlocked.pop_back();
    return m_CardBlockedNext.back();
}

std::vector<int> Snowmen::Thaw() {
    std::vector<int> cards;
    for (const std::optional<int>& card : m_CardBlocked)
        if (card)
            cards.push_back(*card);
    // Both lists are emptied, so a later undo cannot bring back a throw from before the thaw.
    m_CardBlocked.clear();
    m_CardBlockedNext.clear();
    return cards;
}

}  // namespace voyage
