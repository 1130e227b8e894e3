#pragma once

#include <string>

#include "game/core/values/period.h"

namespace voyage {

class Json;

/// Until when the offer of a message is to be had, or its countdown runs, by the values whose names begin with that
/// group. The message decides itself when it comes, so from its "start" the end is only counted; "now" is the moment of
/// the call. Without a readable one it is over.
Period ReadMessagePeriod(const Json& message, const std::string& group, bool isPacificTime);

}  // namespace voyage
