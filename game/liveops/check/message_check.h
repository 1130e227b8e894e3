#pragma once

namespace voyage {

class Problems;
struct DeliveredText;

/// Adds what can't work in liveops/messages.json: names that nothing has, and values that don't fit.
void CheckMessages(const DeliveredText& file, Problems& problems);

}  // namespace voyage
