#pragma once

#include <vector>

#include "game/player/level_infos.h"

namespace voyage {

/// What a card of a challenge level's columns is, besides its face.
struct ColumnCard {
    bool m_IsGold = false;
    bool m_IsBonus = false;
    ObstacleKind m_Obstacle = ObstacleKind::None;

    /// By chance, for the card at that place from the top.
    static ColumnCard Roll(const LevelInfos& level, const LevelInfos::ColumnInfo& column, int place);
};

/// Whether the sisters may pick on a column of so many cards.
inline bool IsEligibleColumn(const LevelInfos& level, int cards) {
    return cards > 0 && cards < level.m_NumCardToLose;
}

/// Counts the player's actions until each sister of a level has her turn.
class SisterTurns {
public:
    using Sister = LevelInfos::SisterCharacterFlag;

    static constexpr int LEAST_PILE_TO_STEAL = 2;  ///< Shelly leaves the top card

    /// Without any sister.
    SisterTurns() = default;
    explicit SisterTurns(const LevelInfos& level);

    /// Answers those whose turn has come, in the order in which they act. They begin to count anew.
    std::vector<Sister> CountAction();
    void UndoAction();
    /// 0 for one who is not there.
    int ActionsLeft(Sister sister) const;

private:
    struct SisterUAC {
        Sister m_Sister;
        int m_LevelUAC;  ///< actions between two of her turns
        int m_UAC = 0;   ///< since the last
    };

    std::vector<SisterUAC> m_AllActiveSisters;
};

}  // namespace voyage
