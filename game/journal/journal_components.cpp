#include "game/journal/journal_components.h"

#include "engine/scene/component_types.h"
#include "game/journal/items_manager.h"
#include "game/journal/travel_journal_base_panel.h"
#include "game/journal/travel_journal_popup.h"
#include "game/journal/unlockable_manager.h"

namespace voyage {

void RegisterJournalComponents(ComponentTypes& types) {
    types.Add<ItemsManager>();
    types.Add<TravelJournalBasePanel>();
    types.Add<TravelJournalPopup>();
    types.Add<UnlockableManager>();
}

}  // namespace voyage
