/*
 * Declares the function that registers the journal's component types.
 */
#pragma once

namespace voyage {

class ComponentTypes;

void RegisterJournalComponents(ComponentTypes& types);

}  // namespace voyage
