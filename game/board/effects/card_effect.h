#pragma once

#include <string_view>

#include "engine/scene/component.h"

namespace voyage {

/// Base of what shows on a card for a time: a mark, a frame, a flash. It hangs on the card, is drawn with it, and goes
/// back to its pool.
class CardEffect : public Component {
public:
    /// Normally that of the card's face; what comes later in the hierarchy lies on top.
    void InitSortingOrder(int i_Order);
    void SetTrigger(std::string_view i_Trigger);
    /// Back to its pool.
    void Unload();
};

/// The frame of a gold or silver card. It follows the card when it turns, with the triggers "IN" and "OUT".
class FXGoldCard : public CardEffect {};

/// The gleam on a joker or special card that lies on the discard stack or in the bank slot.
class FXReflectCard : public CardEffect {};

/// The clock on a card has counted down by one.
class FXClockDecrease : public CardEffect {};

}  // namespace voyage
