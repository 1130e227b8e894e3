/*
 * Puts the board into editor mode and adds cards there. New cards are copies of the selected card
 * or of the selected group, or blank ones if nothing is selected.
 */
#include <algorithm>

#include "engine/scene/scene_object.h"
#include "game/board/cards/card.h"
#include "game/board/table/game_board_manager.h"
#include "game/board/table/game_mode_manager.h"
#include "game/core/application/application_manager.h"
#include "game/devtools/editor/level_editor_manager.h"

namespace voyage {
namespace {

constexpr Vector2 FIRST_PLACE{-3.5f, 0};

}  // namespace

void GameBoardManager::Edit() {
    // The mode is set before the level begins, because InitializeBoard starts the deal if it finds
    // Play.
    ApplicationManager::Instance()->m_CurrentGameMode = ApplicationManager::GAME_MODE::Editor;
    BeginLevel();
    SetState(BOARD_STATE::Idle);
    UpdateSpotlight(true);
}

void GameBoardManager::AddEditorCard() {
    LevelEditorManager& editor = GameModeManager::Instance()->Editor();
    // Works on a copy, since the loop below adds to the editor's group and removes from it.
    auto group = editor.m_MultiSelectGroup;
    std::ranges::reverse(group);
    if (group.empty())
        editor.SelectNewCard(CreateEditorCard(editor.m_SelectedCard.Get()));
    for (const Ref<Card>& card : group) {
        editor.AddCardToMultiGroup(CreateEditorCard(card.Get()));
        editor.RemoveCardFromMultiGroup(*card);
    }
}

Card& GameBoardManager::CreateEditorCard(Card* i_Card) {
    CardInfos infos = CardInfos::Undealt();
    infos.m_CardPos = FIRST_PLACE;
    if (i_Card) {
        const float step = GameModeManager::Instance()->Editor().m_SnapSize;
        i_Card->m_CardInfos.SerializeInfos();
        infos = i_Card->m_CardInfos.GetCopy();
        infos.m_Initialized = false;
        // The copy is moved down and left by one snap step and lies one layer higher, so it does
        // not hide the original. With a step of 0.5, a card at (1, 2) gives a copy at (0.5, 1.5).
        infos.m_CardPos = Vector2(i_Card->Object().WorldPosition()) - Vector2(step);
        infos.m_CardRotation = i_Card->Object().Turn().z;
        ++infos.m_Layer;
    }
    Card& card = TakeCard(infos);
    card.InitCard(true, false, false, false);
    m_CardsOnBoard.emplace_back(&card);
    return card;
}

}  // namespace voyage
