/*
 * Changes the badge's picture to the one for a difficulty that counts from 1, so difficulty 1
 * takes index 0, and an empty list changes nothing.
 */
#include "game/hud/table/difficulty_meter.h"

#include "engine/ui/image.h"

namespace voyage {

void DifficultyMeter::Describe(Members& members) {
    members.Field("m_BG", m_BG);
    members.Field("m_DifficultySprite", m_DifficultySprite);
}

void DifficultyMeter::SetupDifficulty(int i_Difficulty) {
    if (i_Difficulty >= 1 && i_Difficulty <= static_cast<int>(m_DifficultySprite.size()))
        m_BG->SetSprite(m_DifficultySprite[i_Difficulty - 1]);
}

}  // namespace voyage
