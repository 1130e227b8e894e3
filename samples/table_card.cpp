/*
 * Deals cards, turns them by what lies on them and lets tapped ones fly to a pile.
 * CardTable::Started places the cards in layers; the overlap callbacks then keep m_Covers, which
 * decides the face shown. A press goes through FrameStep to Tap, which refuses covered and played
 * cards. An accepted card drops its overlap box and is raised to a new top layer while it flies.
 */
#include "samples/table_card.h"

#include <cmath>

#include "engine/draw/world/camera.h"
#include "engine/draw/world/sprite_renderer.h"
#include "engine/draw/world/text_renderer.h"
#include "engine/input/input.h"
#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"
#include "engine/world/overlap_box.h"
#include "engine/world/picker.h"

namespace voyage {

void TableCard::Describe(Members& members) {
    members.State("m_Covers", m_Covers);
    members.State("m_HasBeenPlayed", m_HasBeenPlayed);
}

void TableCard::SetUp(int layer, int rank) {
    SetLayer(layer);
    Object().GetBelow<TextRenderer>()->SetText(std::to_string(rank));
    ShowFace();
}

// The rank is drawn just above its own card and below the next layer: layer 2 uses 20 and 21,
// layer 3 starts at 30.
void TableCard::SetLayer(int layer) {
    m_Layer = layer;
    Object().Get<SpriteRenderer>()->SetSortingOrder(layer * 10);
    Object().GetBelow<TextRenderer>()->SetSortingOrder(layer * 10 + 1);
}

void TableCard::ShowFace() {
    Object().Get<SpriteRenderer>()->SetSprite(Sprite::Named(IsCovered() ? "cards/card_back" : "cards/card_face"));
    // The text is inactive while the card is covered, so the search must include inactive objects,
    // or a freed card could not show its rank again.
    Object().GetBelow<TextRenderer>(true)->Object().SetActive(!IsCovered());
}

void TableCard::OverlapBegan(SceneObject& other) {
    if (const auto* card = other.Get<TableCard>(); card && card->m_Layer > m_Layer && ++m_Covers == 1)
        ShowFace();
}

void TableCard::OverlapEnded(SceneObject& other) {
    if (const auto* card = other.Get<TableCard>(); card && card->m_Layer > m_Layer && --m_Covers == 0)
        ShowFace();
}

bool TableCard::Tap(const Vector3& pile) {
    if (IsCovered() || m_HasBeenPlayed)
        return false;
    // Set before the flight, so that a second tap on the way is refused.
    m_HasBeenPlayed = true;
    Object().Get<OverlapBox>()->SetEnabled(false);  // what lies below is free at once
    StartRoutine(FlyTo(pile));
    return true;
}

// Takes the pile by value, because the routine goes on after Tap has returned. The sine lifts the
// path by 1 halfway, at 0.2 seconds, and by nothing at the start. The loop ends before a step
// reaches the pile, so the last position is set separately.
Routine TableCard::FlyTo(Vector3 pile) {
    constexpr float SECONDS = 0.4f;
    const Vector3 from = Object().Position();
    for (float time = 0; time < SECONDS; time += Time::Delta()) {
        const float way = time / SECONDS;
        Object().SetPosition(from + (pile - from) * way + Vector3(0, std::sin(way * 3.14159f), 0));
        co_await NextFrame();
    }
    Object().SetPosition(pile);
}

void CardTable::Describe(Members& members) {
    members.Field("m_CardTemplate", m_CardTemplate);
    members.Field("m_Pile", m_Pile);
}

void CardTable::Started() {
    // Card 27, for example, gets layer 2, column 7 and rank 2: x is 6.65 - 4.3 + 0.2 = 2.55 and y
    // is 1.6 - 1.1 = 0.5.
    for (int i = 0; i < 40; ++i) {
        const int layer = i / 10;
        auto& card = Instantiate(m_CardTemplate, &Object());
        card.Object().SetPosition({static_cast<float>(i % 10) * 0.95f - 4.3f + static_cast<float>(layer) * 0.1f,
                                   1.6f - static_cast<float>(layer) * 0.55f, static_cast<float>(layer) * -0.01f});
        card.SetUp(layer, 1 + i % 13);
    }
}

void CardTable::FrameStep() {
    if (!Input::Get().WasPressed())
        return;
    const Vector2 view = Input::Get().Pointer();
    const Vector3 place = Camera::Main()->ViewToWorld({view, 0});
    // The top layer counts up only when Tap accepts; the first card played gets layer 4, above the
    // dealt 0 to 3.
    if (SceneObject* object = Picker::At("Card", {place.x, place.y}))
        if (auto& card = *object->Get<TableCard>(); card.Tap(m_Pile->WorldPosition()))
            card.SetLayer(++m_TopLayer);
}

}  // namespace voyage
