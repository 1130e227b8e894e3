#pragma once

#include <functional>
#include <string>

namespace voyage {

/// What the game must not go on after, because the player would lose something. It passes guards, and is no
/// `std::exception`, so that no handler of ordinary errors takes it for one. It ends the game, which tells why.
struct FatalError {
    std::string m_Reason;
};

/// Something is wrong with the game's own files.
struct ContentError : FatalError {
    explicit ContentError(const std::string& reason)
        : FatalError{reason +
                     ".\nStart the game again. If that doesn't help, install it again.\n"
                     "You keep all that you have won."} {}
};

/// For what the game can't do without: an error in the call is a `FatalError`.
void Vital(const std::string& what, const std::function<void()>& call);

}  // namespace voyage
