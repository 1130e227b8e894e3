#pragma once

#include <string>
#include <vector>

#include "game/board/cards/card_infos.h"

namespace voyage {

/// The layout of a level: its cards on the board and the first ones of the house pile. Normal and landmark levels have
/// one each in the shared bundle.
struct LevelCardInfos {
    std::vector<CardInfos> m_BoardCardsInfo;
    std::vector<CardInfos> m_PileCardsInfo;

    /// "World_3_Level_4", with "_airport" for a landmark level.
    static std::string GetName(int i_World, int i_Level, bool i_IsAirport);
    /// What is wrong with a card or with what lies on it goes into the list, and the level does without.
    static LevelCardInfos Read(const std::string& i_Text, std::vector<std::string>& o_Problems);
    std::string Write();

    /// The layout of a board as it stands.
    void SetSave(const std::vector<Ref<Card>>& i_CardOnBoard, const std::vector<CardInfos>& i_PileCards);
};

}  // namespace voyage
