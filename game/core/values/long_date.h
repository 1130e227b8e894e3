#pragma once

#include <string>

#include "engine/data/date.h"

namespace voyage {

/// "Monday, 02 March 2026 10:00:00", for outside services; the same in every language.
std::string LongDateText(DateTime date);

}  // namespace voyage
