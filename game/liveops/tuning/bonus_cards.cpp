/*
 * Reads the rule for bonus cards from remote values and works out how many a cleared card earns.
 */
#include "game/liveops/tuning/bonus_cards.h"

#include <string>

#include "engine/data/random.h"
#include "game/liveops/leanplum_manager.h"

namespace voyage {

BonusCards BonusCards::Load() {
    return {Remote<int>("Engagement.Blue Card.Additional Cards"),
            Remote<std::string>("Engagement.Blue Card.Type") == "FIXED"};
}

int BonusCards::Earn(bool isMarked, bool isSilver) const {
    // The flags add up: a fixed count of 2 gives 4 for a marked silver card. One draw serves both.
    return (m_IsFixed ? m_Count : Random::Rules().Int(0, m_Count)) * (isMarked + isSilver);
}

}  // namespace voyage
