#pragma once

namespace voyage {

class PlayerView;

/// Whether more house cards could still bring the level to its end. They can't when baggage has to go and all else on
/// the table makes too short a run for it, or for a landmark's task, when a passport is left without a stamp, or when a
/// clock goes off at the first of them. In doubt they can.
bool CanHouseCardsHelp(const PlayerView& level);

}  // namespace voyage
