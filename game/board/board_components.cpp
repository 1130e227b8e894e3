/*
 * Enters the component types of the board in the registry that the caller hands over. Most are
 * added one by one through a template, while the obstacles add their own through ObstacleKinds.
 * The function keeps nothing itself, so its whole effect is on that registry. The many includes
 * serve the template, which is given each class as its argument.
 */
#include "game/board/board_components.h"

#include "engine/scene/component_types.h"
#include "game/board/cards/card.h"
#include "game/board/cards/card_pictures.h"
#include "game/board/cards/card_print.h"
#include "game/board/cards/card_sprite_manager.h"
#include "game/board/challenges/challenge_mode_manager.h"
#include "game/board/challenges/level_challenge_manager.h"
#include "game/board/characters/character_callback.h"
#include "game/board/characters/characters_manager.h"
#include "game/board/levels/tuning_manager.h"
#include "game/board/obstacles/obstacle_kinds.h"
#include "game/board/piles/bank_slot.h"
#include "game/board/piles/card_deck_manager.h"
#include "game/board/piles/card_pile.h"
#include "game/board/piles/card_stack.h"
#include "game/board/piles/undo_manager.h"
#include "game/board/scoring/score_manager.h"
#include "game/board/scoring/time_manager.h"
#include "game/board/table/background_loader.h"
#include "game/board/table/game_board_manager.h"
#include "game/board/table/game_mode_manager.h"
#include "game/board/table/gameplay_event_manager.h"
#include "game/board/table/play_mode_manager.h"
#include "game/board/table/screen_place.h"
#include "game/board/table/table_camera.h"
#include "game/board/table/touch_manager.h"
#include "game/devtools/editor/level_editor_manager.h"

namespace voyage {

// The entries are in alphabetical order, with the call for the obstacles set in before the last
// one. A new entry needs the header of its class above.
void RegisterBoardComponents(ComponentTypes& types) {
    types.Add<BackgroundLoader>();
    types.Add<BankSlot>();
    types.Add<Card>();
    types.Add<CardDeckManager>();
    types.Add<CardPictures>();
    types.Add<CardPile>();
    types.Add<CardPrint>();
    types.Add<CardSpriteManager>();
    types.Add<CardStack>();
    types.Add<ChallengeModeManager>();
    types.Add<CharacterCallback>();
    types.Add<CharactersManager>();
    types.Add<GameBoardManager>();
    types.Add<GameModeManager>();
    types.Add<GameplayEventManager>();
    types.Add<LevelChallengeManager>();
    // Comes from the developer tools rather than from the board's own folders, yet is registered
    // together with the board.
    types.Add<LevelEditorManager>();
    types.Add<PlayModeManager>();
    types.Add<ScoreManager>();
    types.Add<ScreenPlace>();
    types.Add<TableCamera>();
    types.Add<TimeManager>();
    types.Add<TouchManager>();
    types.Add<TuningManager>();
    types.Add<UndoManager>();
    // A new kind of obstacle belongs in that function, not in this list.
    ObstacleKinds::RegisterComponents(types);
    types.Add<ViewSpace>();
}

}  // namespace voyage
