/*
 * Fills a note with a text and a coin count. Unload is registered as a clip method, so the note's
 * animation can end its showing by giving the object back to PoolManager.
 */
#include "game/journal/travel_bonus/travel_bonus_source_fx.h"

#include "engine/ui/text.h"
#include "game/core/pools/pool_manager.h"

namespace voyage {

void TravelBonusSourceFX::Describe(Members& members) {
    members.Field("m_Description", m_Description);
    members.Field("m_CoinAmount", m_CoinAmount);
    members.ClipMethod("Unload", &TravelBonusSourceFX::Unload);
}

void TravelBonusSourceFX::Show(const std::string& i_Description, int i_CoinAmount) {
    m_Description->SetText(i_Description);
    m_CoinAmount->SetText(std::to_string(i_CoinAmount));
}

void TravelBonusSourceFX::Unload() {
    PoolManager::Instance()->PoolObject(&Object());
}

}  // namespace voyage
