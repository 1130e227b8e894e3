#pragma once

#include <cstddef>

#include "engine/data/json.h"

namespace voyage {

/// How much of one thing the server takes from a player. All that others read is bounded, so that their answers stay
/// small enough for a game, with what is put around it, and cost the server little.
struct Bound {
    const char* m_What;
    std::size_t m_MostBytes;  ///< about as long as its text; each value counts some bytes more
    int m_MostDepth = 0;      ///< how deeply it may be nested

    bool Holds(const Json& value) const;
    /// Refuses what it doesn't hold.
    void Check(const Json& value) const;
};

namespace Bounds {
inline constexpr std::size_t BODY = 2 << 20, BODY_WITHOUT_LOGIN = 64 << 10;  ///< in bytes

inline constexpr Bound SAVE{"the saved game", 2 << 20, 30};
inline constexpr std::size_t SEEN_BY_FRIENDS = 128 << 10;  ///< of a saved game, in bytes
inline constexpr Bound REPORT{"the report", 64 << 10, 30};
inline constexpr int REPORTS = 20;  ///< of a player; older ones go

inline constexpr Bound GIFT{"the gift", 4 << 10, 4};
inline constexpr int GIFTS_FROM_ONE = 20;  ///< that wait for the same player
inline constexpr int GIFTS_FROM_ALL = 200;

inline constexpr std::size_t NAME_LETTERS = 24;  ///< what a portrait may be tells `PictureFile::IsPlainDrawing`
inline constexpr int PROFILES = 200;             ///< all are listed where somebody signs in
inline constexpr Bound MESSAGE{"the message", 2 << 10};
inline constexpr int MESSAGES_FROM_ONE = 10;  ///< to the same profile; older ones go

inline constexpr std::size_t LETTER_LETTERS = 2000;
inline constexpr int LETTERS_IN_A_ROW = 50;  ///< without an answer from support
inline constexpr Bound METADATA{"what the game tells of the player", 16 << 10, 4};
}  // namespace Bounds

}  // namespace voyage
