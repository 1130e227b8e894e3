#pragma once

#include <vector>

#include "engine/draw/sprite.h"
#include "engine/scene/component.h"
#include "game/board/cards/card_infos.h"

namespace voyage {

class SpriteRenderer;
class TextRenderer;

/// The top page of a calendar. It lifts off the card, which shows the next one already, and comes back as that.
class ObstacleCalendarVisualController : public Component {
public:
    /// What it shows from the next `Refresh` on.
    void SetCurrentValue(CardInfos::Type i_Type, CardInfos::Symbol i_Symbol);
    void Refresh();
    void FlipCalendar();

    void Describe(Members& members) override;

private:
    Ref<SpriteRenderer> m_Type_SpriteRenderer;
    Ref<SpriteRenderer> m_Symbol1_SpriteRenderer;
    CardInfos::Type m_Type = CardInfos::Type::None;
    CardInfos::Symbol m_Symbol = CardInfos::Symbol::Random;
};

/// The bomb, with the draws that are left. Over the last ones its fuse burns down.
class ObstacleClockVisualController : public Component {
public:
    void SetTime(int i_DrawsLeft);

    void Describe(Members& members) override;

private:
    Ref<TextRenderer> m_TMP;
    Ref<SpriteRenderer> m_Bomb;
    std::vector<Sprite> m_BombSprites;  ///< for 1, 2, 3 and more draws
    Color m_CalmColor;                  ///< of the number
    Color m_AlarmColor;                 ///< before the last draw
};

}  // namespace voyage
