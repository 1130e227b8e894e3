#pragma once

#include <vector>

#include "game/board/card_infos.h"

namespace voyage {

/// The layout of a level: its cards on the board and the first ones of the house pile.
struct LevelCardInfos : Record {
    std::vector<CardInfos> m_BoardCardsInfo;
    std::vector<CardInfos> m_PileCardsInfo;

    void Describe(Members& members) override {
        members.Field("m_BoardCardsInfo", m_BoardCardsInfo);
        members.Field("m_PileCardsInfo", m_PileCardsInfo);
    }
};

}  // namespace voyage
