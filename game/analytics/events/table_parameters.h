#pragma once

#include "engine/data/json.h"

namespace voyage {

/// How the running level stands, for the events that the table itself sends.
Json TableParameters();
/// The same, with the runs so far.
Json TableParametersWithStreaks();

}  // namespace voyage
