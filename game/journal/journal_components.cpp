/*
 * Adds the journal's component types to the registry it is given, grouped into the window, the
 * passport, the collection and the travel bonus. Each type is named as a template argument, so a
 * new component needs both its include and a line here.
 */
#include "game/journal/journal_components.h"

#include "engine/scene/component_types.h"
#include "game/journal/collection/passport_element_view.h"
#include "game/journal/collection/travel_journal_collectables_panel.h"
#include "game/journal/collection/travel_journal_collectables_selector.h"
#include "game/journal/items_manager.h"
#include "game/journal/passport/souvenir.h"
#include "game/journal/passport/souvenir_panel.h"
#include "game/journal/passport/souvenir_unlocked_popup.h"
#include "game/journal/passport/travel_journal_passport_panel.h"
#include "game/journal/travel_bonus/player_travel_bonus_panel.h"
#include "game/journal/travel_bonus/travel_bonus.h"
#include "game/journal/travel_bonus/travel_bonus_collect_popup.h"
#include "game/journal/travel_bonus/travel_bonus_source_fx.h"
#include "game/journal/travel_bonus_manager.h"
#include "game/journal/travel_journal_popup.h"
#include "game/journal/unlockable_manager.h"

namespace voyage {

void RegisterJournalComponents(ComponentTypes& types) {
    types.Add<TravelJournalPopup>();

    types.Add<ItemsManager>();
    types.Add<Souvenir>();
    types.Add<SouvenirPanel>();
    types.Add<SouvenirUnlockedPopup>();
    types.Add<TravelJournalPassportPanel>();

    // PassportElementView has pure virtual methods and can't be created itself, so its two
    // concrete kinds stand here in its place.
    types.Add<DeckView>();
    types.Add<FrameView>();
    types.Add<TravelJournalCollectablesPanel>();
    types.Add<TravelJournalCollectablesSelector>();
    types.Add<UnlockableManager>();

    // The bonus group holds its manager too, as the passport and collection groups do.
    types.Add<PlayerTravelBonusPanel>();
    types.Add<TravelBonus>();
    types.Add<TravelBonusCollectPopup>();
    types.Add<TravelBonusManager>();
    types.Add<TravelBonusSourceFX>();
}

}  // namespace voyage
