/*
 * Pairs the kinds of obstacle with their names in one table that is shared by all callers.
 */
#include "game/board/rules/obstacles/obstacle_kind.h"

#include "engine/scene/members.h"

namespace voyage {

// The pointer only selects this overload by its type; it is never read, so null will do.
const std::vector<EnumerationWord>& WordsOf(const ObstacleKind*) {
    using enum ObstacleKind;
    // Built on the first call and kept until the program ends, so the returned reference stays
    // valid. `None` has a word, but `Count` has none, because it only closes the enum. A new kind
    // needs an entry here and a case in `ObstacleRule::Read`, or it has no name or makes no rule.
    static const std::vector<EnumerationWord> words{{"None", None},
                                                    {"Cloud", Cloud},
                                                    {"Box", Box},
                                                    {"Color", Color},
                                                    {"Windy", Windy},
                                                    {"Stamp", Stamp},
                                                    {"Passport", Passport},
                                                    {"Baggage", Baggage},
                                                    {"Suit", Suit},
                                                    {"Calendar", Calendar},
                                                    {"Clock", Clock},
                                                    {"Vine", Vine},
                                                    {"Flower", Flower},
                                                    {"Flipping", Flipping},
                                                    {"Oil", Oil},
                                                    {"Cycling", Cycling},
                                                    {"Storm", Storm},
                                                    {"Spotlight", Spotlight},
                                                    {"ChangingSuit", ChangingSuit}};
    return words;
}

}  // namespace voyage
