/*
 * Edits the cards on the board in place: keys and the pointer change the selection, and the
 * selected cards are moved, turned, layered or removed. `Selection` joins the two forms it can
 * have, one card in `m_SelectedCard` or a group in `m_MultiSelectGroup`, so that the key commands
 * treat them alike. The layout passes through `m_Draft`: `LoadDraft` fills it from the selected
 * level's file, `TakeDraft` from the board, and `SaveBoardInfos` takes it anew and writes it out.
 * The level must be selected in `LevelManager` before loading or saving, since `LevelPath` asks
 * there each time.
 */
#include "game/devtools/editor/level_editor_manager.h"

#include <algorithm>
#include <cmath>
#include <stdexcept>
#include <utility>

#include "engine/content/content.h"
#include "engine/data/files.h"
#include "engine/draw/world/camera.h"
#include "engine/engine.h"
#include "engine/input/input.h"
#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"
#include "engine/ui/event_system.h"
#include "engine/world/picker.h"
#include "game/board/levels/level_card_infos.h"
#include "game/board/piles/card_pile.h"
#include "game/board/table/game_board_manager.h"
#include "game/board/table/touch_manager.h"
#include "game/core/pools/pool_manager.h"
#include "game/player/level_manager.h"

namespace voyage {
namespace {

constexpr float GRID_LINE = 0.012f, BORDER_LINE = 0.035f;

std::string LevelPath() {
    const auto levels = LevelManager::Instance();
    return "levels/" +
           LevelCardInfos::GetName(levels->SelectedWorld(), levels->SelectedLevel(), levels->IsAirportMode()) + ".json";
}

Vector2 OnTable(Vector2 touch) {
    return Vector2(Camera::Main()->ViewToWorld({touch, 0}));
}

Vector2 PlaceOf(const Card& card) {
    return Vector2(card.Object().WorldPosition());
}

// Keeps the card's z, so a move across the table leaves its depth as it was.
void Place(const Card& card, Vector2 place) {
    card.Object().SetWorldPosition({place, card.Object().WorldPosition().z});
}

float Axis(const char* first, const char* second) {
    return Input::Get().IsKeyDown(first) ? 1.0f : Input::Get().IsKeyDown(second) ? -1.0f : 0.0f;
}

}  // namespace

void LevelEditorManager::Describe(Members& members) {
    members.Field("m_SnapSize", m_SnapSize);
    members.Field("m_ForceSnap", m_ForceSnap);
    members.Field("m_RotateSpeed", m_RotateSpeed);
    members.Field("m_MinMax_LimitX", m_MinMax_LimitX);
    members.Field("m_MinMax_LimitY", m_MinMax_LimitY);
    members.Field("m_DelayBeforeMove", m_DelayBeforeMove);
    members.Field("m_DelayBetweenMove", m_DelayBetweenMove);
    members.Field("m_Board_Limitation", m_Board_Limitation);
    members.Field("m_Grid", m_Grid);
    members.Field("m_Line", m_Line);
    members.State("m_MultiSelectGroup", m_MultiSelectGroup);
}

void LevelEditorManager::Created() {
    const Vector2 limit{m_MinMax_LimitX, m_MinMax_LimitY};
    // A line across `axis`: it lies at `at` on that axis, is `width` thick there, and spans twice
    // the limit on the other, which is the whole board.
    const auto draw = [&](SceneObject& parent, int axis, float at, float width) {
        Vector3 place{0, 0, 0}, size{2.0f * limit, 1};
        place[axis] = at;
        size[axis] = width;
        SceneObject& line = Instantiate(*m_Line, &parent);
        line.SetPosition(place);
        line.SetScale(size);
    };
    for (const int axis : {0, 1}) {
        draw(*m_Board_Limitation, axis, -limit[axis], BORDER_LINE);
        draw(*m_Board_Limitation, axis, limit[axis], BORDER_LINE);
        // With a limit of 3.5 and steps of 0.25 this gives 14, so 29 lines from -14 to 14.
        // Counting from the middle keeps a line at 0, drawn as thick as the border.
        const int steps = static_cast<int>(limit[axis] / m_SnapSize);
        for (int step = -steps; step <= steps; ++step)
            draw(*m_Grid, axis, static_cast<float>(step) * m_SnapSize, step == 0 ? BORDER_LINE : GRID_LINE);
    }
}

void LevelEditorManager::Enabled() {
    const auto touches = TouchManager::Instance();
    touches->m_TouchBegin.Add({this, &LevelEditorManager::TouchBegin});
    touches->m_TouchDrag.Add({this, &LevelEditorManager::TouchDrag});
    touches->m_TouchEnd.Add({this, &LevelEditorManager::TouchEnd});
    m_Grid->SetActive(false);
}

void LevelEditorManager::Disabled() {
    // `TouchManager` may be gone before this component, and then there is nothing to remove the
    // callbacks from.
    if (!TouchManager::Exists())
        return;
    const auto touches = TouchManager::Instance();
    touches->m_TouchBegin.Remove({this, &LevelEditorManager::TouchBegin});
    touches->m_TouchDrag.Remove({this, &LevelEditorManager::TouchDrag});
    touches->m_TouchEnd.Remove({this, &LevelEditorManager::TouchEnd});
}

void LevelEditorManager::ToggleGrid() {
    m_Grid->SetActive(!m_Grid->IsActiveSelf());
}

// The file

void LevelEditorManager::LoadDraft() {
    m_Draft = Content::Read(LevelPath()).value_or(LevelCardInfos().Write());
}

void LevelEditorManager::TakeDraft() {
    const auto board = GameBoardManager::Instance();
    LevelCardInfos layout;
    layout.SetSave(board->m_CardsOnBoard, board->m_CardPile->m_CardList);
    m_Draft = layout.Write();
}

void LevelEditorManager::SaveBoardInfos() {
    // Checked before `TakeDraft`, so that an empty board changes neither the draft nor the file.
    if (GameBoardManager::Instance()->m_CardsOnBoard.empty())
        throw std::runtime_error("no card lies on the board");
    TakeDraft();
    Files::Write(Engine::Get().GetOptions().m_Content / LevelPath(), m_Draft + "\n");
}

// The selection

std::vector<Ref<Card>> LevelEditorManager::Selection() const {
    return m_SelectedCard ? std::vector{m_SelectedCard} : m_MultiSelectGroup;
}

void LevelEditorManager::SelectNewCard(Card& i_Card) {
    UnSelectAll();
    m_SelectedCard = &i_Card;
    i_Card.Select();
}

// Turns a single selection into a group first, so that the two forms are not mixed. If that single
// card is `i_Card` itself, it is already in the group and still selected by then, and the check of
// `IsSelected` keeps it from entering twice.
void LevelEditorManager::AddCardToMultiGroup(Card& i_Card) {
    if (m_SelectedCard)
        m_MultiSelectGroup.push_back(std::exchange(m_SelectedCard, nullptr));
    if (!i_Card.IsSelected())
        m_MultiSelectGroup.emplace_back(&i_Card);
    i_Card.Select();
}

void LevelEditorManager::RemoveCardFromMultiGroup(Card& i_Card) {
    if (std::erase(m_MultiSelectGroup, Ref(&i_Card)) > 0)
        i_Card.UnSelect();
}

void LevelEditorManager::UnSelectAll() {
    for (const Ref<Card>& card : Selection())
        card->UnSelect();
    m_SelectedCard = nullptr;
    m_MultiSelectGroup.clear();
}

void LevelEditorManager::SelectAllCard() {
    for (const Ref<Card>& card : GameBoardManager::Instance()->m_CardsOnBoard)
        AddCardToMultiGroup(*card);
}

// Keys

void LevelEditorManager::FrameStep() {
    // The keys obey the touch lock as well, so none acts while the load panel of
    // `LevelEditorWindow` holds it.
    if (TouchManager::Instance()->Locked())
        return;
    const Input& input = Input::Get();
    if (input.WasKeyPressed("A"))
        Rotate(1);
    else if (input.WasKeyPressed("D"))
        Rotate(-1);
    else if (input.WasKeyPressed("W"))
        Sort(1);
    else if (input.WasKeyPressed("S"))
        Sort(-1);
    else if (input.WasKeyPressed("C"))
        GameBoardManager::Instance()->AddEditorCard();
    else if (input.WasKeyPressed("Delete"))
        RemoveSelectedCard();
    else if (input.WasKeyPressed("Q"))
        SelectAllCard();
    StepMoves();
}

// Moves at once on the first press, then waits `m_DelayBeforeMove` and repeats after each
// `m_DelayBetweenMove`: with 0.5 and 0.05, steps fall at about 0, 0.5, 0.55 and 0.6 seconds.
// Releasing the arrows resets both members, so the next press acts at once again.
void LevelEditorManager::StepMoves() {
    const Vector2 direction{-Axis("Left", "Right"), Axis("Up", "Down")};
    if (direction == Vector2(0)) {
        m_FirstMove = true;
        m_MoveDelay = 0;
        return;
    }
    m_MoveDelay -= Time::Delta();
    if (m_MoveDelay > 0)
        return;
    MoveCard(direction);
    m_MoveDelay = std::exchange(m_FirstMove, false) ? m_DelayBeforeMove : m_DelayBetweenMove;
}

void LevelEditorManager::MoveCard(Vector2 direction) {
    // Works on the distance along `way`, so one `min` serves both directions: from -3.4 with way
    // -1 and limit 3.5, 3.4 + 0.25 is cut to 3.5 and gives -3.5. An axis without a key keeps its
    // value, even one off the grid.
    const auto step = [this](float from, float way, float limit) {
        return way == 0 ? from : way * std::min(way * from + m_SnapSize, limit);
    };
    for (const Ref<Card>& card : Selection()) {
        const Vector2 from = PlaceOf(*card);
        Place(*card, {step(from.x, direction.x, m_MinMax_LimitX), step(from.y, direction.y, m_MinMax_LimitY)});
    }
}

void LevelEditorManager::Rotate(float direction) {
    for (const Ref<Card>& card : Selection())
        card->Object().SetTurn(card->Object().Turn() + Vector3(0, 0, direction * m_RotateSpeed));
}

void LevelEditorManager::Sort(int direction) {
    for (const Ref<Card>& card : Selection()) {
        card->SetLayer(card->m_CardInfos.m_Layer + direction);
        card->CheckColliders(true);
    }
}

void LevelEditorManager::RemoveSelectedCard() {
    // A copy, because `UnSelectAll` empties the selection. The cards are unselected before they go
    // to the pool, so that none lies there still selected.
    const auto cards = Selection();
    UnSelectAll();
    for (const Ref<Card>& card : cards) {
        card->RemoveFromBoard();
        PoolManager::Instance()->PoolObject(&card->Object());
    }
}

// The pointer

void LevelEditorManager::TouchBegin(Vector2 i_TouchPos, bool) {
    if (EventSystem::Get().IsPointerOver())
        return;
    const SceneObject* touched = Picker::At("Card", OnTable(i_TouchPos));
    Card* card = touched ? touched->Get<Card>() : nullptr;
    const bool isMultiSelect = Input::Get().IsKeyDown("Left Shift");
    if (!card) {
        if (!isMultiSelect)
            UnSelectAll();
        return;
    }
    // Returns before `m_Press` is set, so a drag after taking a card out moves nothing. A lone
    // `m_SelectedCard` does not come here but first becomes a group of one.
    if (isMultiSelect && card->IsSelected() && !m_SelectedCard)
        return RemoveCardFromMultiGroup(*card);
    // A plain click on a card already selected changes nothing, so that a whole group can be
    // dragged by one of its cards.
    if (isMultiSelect)
        AddCardToMultiGroup(*card);
    else if (!card->IsSelected())
        SelectNewCard(*card);
    m_Press = i_TouchPos;
    m_LastPosition = DragPoint(i_TouchPos);
}

void LevelEditorManager::TouchDrag(Vector2 i_TouchPos, bool) {
    if (!m_Press || *m_Press == i_TouchPos)  // a slow click moves nothing
        return;
    const Vector2 point = DragPoint(i_TouchPos);
    // A single card goes right to the drag point, while a group moves by the change since the last
    // call, which keeps the distances between its cards.
    if (m_SelectedCard)
        Place(*m_SelectedCard, point);
    for (const Ref<Card>& card : m_MultiSelectGroup)
        Place(*card, PlaceOf(*card) + (point - m_LastPosition));
    m_LastPosition = point;
}

void LevelEditorManager::TouchEnd(Vector2, bool) {
    m_Press.reset();
}

Vector2 LevelEditorManager::DragPoint(Vector2 touch) const {
    const Vector2 point = OnTable(touch);
    if (!m_ForceSnap && !Input::Get().IsKeyDown("Space"))
        return point;
    const auto snap = [this](float value) {
        const float rest = std::fmod(value, m_SnapSize);
        return rest < m_SnapSize / 2 ? value - rest : value - rest + m_SnapSize;
    };
    return {snap(point.x), snap(point.y)};
}

}  // namespace voyage
