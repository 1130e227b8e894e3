#pragma once

#include <string>
#include <vector>

#include "game/board/levels/level_card_infos.h"

namespace voyage {

/// What lies on one card of a sample board.
struct Laid {
    int m_Card;
    ObstacleKind m_Kind;
    std::string m_Data{};
};

/// Six piles side by side, so far apart that only a big box reaches a neighbour. Cards 0 to 5 lie free, 6 to 11 under
/// them, and so on.
inline LevelCardInfos SampleBoard(int depth, const std::vector<Laid>& obstacles) {
    constexpr int PILES = 6;
    LevelCardInfos layout;
    for (int i = 0; i < PILES * depth; ++i) {
        CardInfos& card = layout.m_BoardCardsInfo.emplace_back(CardInfos::Undealt());
        card.m_CardPos = {1.1f * static_cast<float>(i % PILES) - 2.75f, 0.4f * static_cast<float>(i / PILES) - 0.4f};
        card.m_Layer = depth - i / PILES;
    }
    for (const Laid& laid : obstacles) {
        CardInfos& card = layout.m_BoardCardsInfo.at(laid.m_Card);
        card.m_Obstacle = laid.m_Kind;
        card.m_ObstacleDatas = laid.m_Data;
        card.SerializeInfos();
    }
    return layout;
}

}  // namespace voyage
