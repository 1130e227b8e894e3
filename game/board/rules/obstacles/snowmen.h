#pragma once

#include <optional>
#include <vector>

namespace voyage {

/// What the snowmen of a level have in common: whose turn it is to throw, and which cards they have frozen. Snowmen and
/// cards go by any number that tells the cards apart.
class Snowmen {
public:
    /// His card has come free. Nothing when he is there already.
    void Join(int snowman);
    void Leave(int snowman);
    bool IsTurnOf(int snowman) const;
    /// After each draw, whether anybody has thrown or not.
    void UpdateOilRank();

    /// The card that is hit, of those that can take ice: after an undo the same one again, else any.
    std::optional<int> Throw(const std::vector<int>& targets);
    /// Takes the last throw back, and answers the card that it had hit.
    std::optional<int> UndoThrow();
    /// Forgets all throws, and answers the cards that they had hit.
    std::vector<int> Thaw();

private:
    std::vector<int> m_ObstacleOilRank;  ///< in the order of their turns
    std::size_t m_ObstacleOilRankIndex = 0;
    std::vector<std::optional<int>> m_CardBlocked;      ///< by throw
    std::vector<std::optional<int>> m_CardBlockedNext;  ///< throws that were undone
};

}  // namespace voyage
