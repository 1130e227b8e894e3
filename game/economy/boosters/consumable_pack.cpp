/*
 * Draws the shared parts of a pack, leaving price and picture to the virtual getters of the
 * derived class.
 */
#include "game/economy/boosters/consumable_pack.h"

#include "engine/animation/animator.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "game/core/values/utility.h"
#include "game/core/widgets/event_button.h"

namespace voyage {

void ConsumablePack::Describe(Members& members) {
    members.Field("m_Icon", m_Icon);
    members.Field("m_Price", m_Price);
    members.Field("m_ButtonBuy", m_ButtonBuy);
    members.Field("m_FxAnimator", m_FxAnimator);
}

// The getters must be ready to answer before this runs. The label is not tied to the price, so a
// later change of price shows only after another call.
void ConsumablePack::RefreshInfo() {
    m_Icon->SetSprite(GetSprite());
    m_Price->SetText("<sprite=9> " + Utility::GetAmountAsString(GetBasePrice()));
}

void ConsumablePack::DisableBuy() {
    m_ButtonBuy->SetDisabled(true);
}

}  // namespace voyage
