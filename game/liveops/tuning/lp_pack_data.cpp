#include "game/liveops/tuning/lp_pack_data.h"

#include <cmath>

#include "engine/scene/members.h"
#include "game/player/clamped_sum.h"

namespace voyage {

const std::vector<EnumerationWord>& WordsOf(const LP_PackID*) {
    static const std::vector<EnumerationWord> words{{"PKG_TICKETS_0099", 0}, {"PKG_TICKETS_0199", 1},
                                                    {"PKG_TICKETS_0299", 2}, {"PKG_TICKETS_0499", 3},
                                                    {"PKG_TICKETS_0999", 4}, {"PKG_TICKETS_1499", 5},
                                                    {"PKG_TICKETS_1999", 6}, {"PKG_TICKETS_2499", 7},
                                                    {"PKG_TICKETS_4999", 8}, {"PKG_TICKETS_9999", 9},
                                                    {"PKG_STARTER", 10},     {"PKG_STARTER_CUSTOM", 11},
                                                    {"Count", 12},           {"None", 13}};
    return words;
}

int LP_PackData::GetCoinsAmount() const {
    return ClampedToInt(std::ceil(static_cast<float>(m_Coins) * m_BonusCoinsMultipler));
}

}  // namespace voyage
