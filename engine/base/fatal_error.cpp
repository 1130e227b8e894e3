/*
 * Runs a call and rethrows any `std::exception` as a `FatalError` that names the task.
 */
#include "engine/base/fatal_error.h"

#include <exception>

namespace voyage {

void Vital(const std::string& what, const std::function<void()>& call) {
    try {
        call();
    } catch (const std::exception& error) {
        throw FatalError{what + ": " + error.what()};
    }
}

}  // namespace voyage
