#pragma once

#include <string>

namespace voyage {

/// What the game must not go on after, because the player would lose something. It passes guards, and is no
/// `std::exception`, so that no handler of ordinary errors takes it for one. It ends the game, which tells why.
struct FatalError {
    std::string m_Reason;
};

}  // namespace voyage
