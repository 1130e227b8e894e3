/*
 * Gives the words by which pack ids are written in data, and the coins that a pack pays with its
 * bonus.
 */
#include "game/liveops/tuning/lp_pack_data.h"

#include <cmath>

#include "engine/scene/members.h"
#include "game/player/clamped_sum.h"

namespace voyage {

// The pointer has no name and is not read; its type alone picks this overload for the enumeration.
const std::vector<EnumerationWord>& WordsOf(const LP_PackID*) {
    using enum LP_PackID;
    // Built at the first call and kept, so the returned reference stays valid.
    static const std::vector<EnumerationWord> words{{"PKG_TICKETS_0099", PKG_TICKETS_0099},
                                                    {"PKG_TICKETS_0199", PKG_TICKETS_0199},
                                                    {"PKG_TICKETS_0299", PKG_TICKETS_0299},
                                                    {"PKG_TICKETS_0499", PKG_TICKETS_0499},
                                                    {"PKG_TICKETS_0999", PKG_TICKETS_0999},
                                                    {"PKG_TICKETS_1499", PKG_TICKETS_1499},
                                                    {"PKG_TICKETS_1999", PKG_TICKETS_1999},
                                                    {"PKG_TICKETS_2499", PKG_TICKETS_2499},
                                                    {"PKG_TICKETS_4999", PKG_TICKETS_4999},
                                                    {"PKG_TICKETS_9999", PKG_TICKETS_9999},
                                                    {"PKG_STARTER", PKG_STARTER},
                                                    {"PKG_STARTER_CUSTOM", PKG_STARTER_CUSTOM},
                                                    {"Count", Count},
                                                    {"None", None}};
    return words;
}

int LP_PackData::GetCoinsAmount() const {
    // Rounding comes before the clamp to int: 101 coins at 1.5 make 151.5 and so 152. The default
    // multiplier of 0 gives no coins at all.
    return ClampedToInt(std::ceil(Product(m_Coins, m_BonusCoinsMultipler)));
}

}  // namespace voyage
