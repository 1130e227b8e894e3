#pragma once

namespace voyage {

class PlainLevel;

/// Plays a level to its end as a sensible person does, without help and not without slips. True when it is won.
bool PlayToTheEnd(PlainLevel& level);

}  // namespace voyage
