#pragma once

#include <cstddef>

#include "engine/data/json.h"

namespace voyage {

/// How much of one thing the server takes from a player.
struct Bound {
    const char* m_What;
    std::size_t m_MostBytes;  ///< about as long as its text; each value counts some bytes more
    int m_MostDepth = 0;      ///< how deeply it may be nested

    bool Holds(const Json& value) const;
    /// Refuses what it doesn't hold.
    void Check(const Json& value) const;
};

namespace Bounds {
// What a call may bring along: `Api` checks it before an endpoint sees the body. No game sends more.
inline constexpr std::size_t HEAD = 16 << 10;  ///< in bytes, with path and query
inline constexpr Bound CALL{"the call", 12 << 10, 8};
inline constexpr Bound SAVE{"the saved game", 2 << 20, 30};                     ///< the only call that may be large
inline constexpr Bound WORDS{"an id, a token or a link in the call", 2 << 10};  ///< `Call::Words`
inline constexpr std::size_t SEEN_BY_FRIENDS = 128 << 10;  ///< of a saved game, in bytes; all 18 cities take 90 KB
inline constexpr std::size_t LETTER_LETTERS = 2000;
inline constexpr std::size_t NAME_LETTERS = 24;  ///< what a portrait may be tells `PictureFile::IsPlainDrawing`

// How much of each kind stays of one player. The oldest makes room, with `Database::KeepNewest`.
inline constexpr int DEVICES = 50;
inline constexpr int LOGINS = 100;
inline constexpr int ANSWERS = 100;  ///< a game repeats one call before it sends the next
inline constexpr int PUSH_TOKENS = 10;
inline constexpr int REPORTS = 20;
inline constexpr int LETTERS_IN_A_ROW = 50;   ///< without an answer from support
inline constexpr int GIFTS = 200;             ///< from all other players
inline constexpr int MESSAGES_FROM_ONE = 10;  ///< to the same profile
inline constexpr int POSTS = 100;             ///< achievements, and as many stories

// No game comes near these, so there is no room made for more.
inline constexpr int GIFTS_FROM_ONE = 20;  ///< that wait for the same player
inline constexpr int PROFILES = 200;       ///< all are listed where somebody signs in

inline constexpr int APPLICATION_TOKENS = 1000;  ///< of all players, and the nonces that they were given for
}  // namespace Bounds

}  // namespace voyage
