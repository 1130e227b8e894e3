/*
 * Puts gift boxes beside level nodes and runs the announcement of an inbox gift. FrameStep
 * compares the waiting gifts with m_Delivery: DUE starts Deliver once the popup queue is idle,
 * FLYING waits for it to end, and NONE keeps the sign on the inbox button.
 */
#include <algorithm>

#include "engine/animation/animator.h"
#include "engine/scene/scene_object.h"
#include "game/board/characters/characters_manager.h"
#include "game/core/application/popup_queue.h"
#include "game/economy/gifts/gift_manager.h"
#include "game/economy/gifts/gift_ui.h"
#include "game/map/bar/hud_manager.h"
#include "game/map/city/city_scenery.h"
#include "game/map/city/level_selector_city.h"
#include "game/storage/resources_asset.h"

namespace voyage {
namespace {

// Subtracted on the z axis, for the city maps.
constexpr float BEFORE_NODE = 5;
constexpr float FLIGHT_SECONDS = 2.3f;

}  // namespace

GiftUI* GiftManager::CreateGiftAtPosition(int i_LevelIndex, SceneObject& i_Node, const GiftBox& i_Gift) {
    // The airport flag picks the template, while the offset below depends on whether the node
    // stands under a LevelSelectorCity.
    const Ref<GiftUI>& layout = i_Gift.m_IsInAirport ? m_GiftBox2DPrefab : m_GiftBox3DPrefab;
    if (!layout)
        return nullptr;
    GiftUI& box = Instantiate(layout, &i_Node);
    box.SetupGift(i_Gift);
    if (const auto* city = i_Node.GetAbove<LevelSelectorCity>()) {
        const CityScenery& scenery = *city->Object().GetBelow<CityScenery>();
        // Odd levels get their box on the negative x side, even ones on the positive: with the
        // default offset, level 3 asks for (-7.5, 0, -5). If the scenery finds no room, that spot
        // is used anyway.
        const Vector3 wanted{i_LevelIndex % 2 ? -m_Map3DOffset : m_Map3DOffset, 0, -BEFORE_NODE};
        const Vector3 place =
            scenery.FindRoom(i_Node.WorldPosition(), wanted).value_or(i_Node.WorldPosition() + wanted);
        box.Object().SetWorldPosition(place);
        box.SetAfloat(scenery.IsWater(place));
    } else {
        box.Object().SetPosition(m_Map2DNodeOffset);
    }
    return &box;
}

void GiftManager::FrameStep() {
    if (!IsEnabled() || std::ranges::count(m_AvailableGift, GiftBox::GiftType::Inbox, &GiftBox::m_Type) == 0) {
        if (m_FxAceDeliveringGift)
            Destroy(*m_FxAceDeliveringGift);
    } else if (m_Delivery == Delivery::NONE) {
        // Runs each frame in this state, so the sign appears as soon as the button exists;
        // ShowInboxSign returns early once it is there.
        ShowInboxSign(false);
    } else if (const auto queue = PopupQueue::Instance(); m_Delivery == Delivery::DUE && queue->IsIdle()) {
        // The queue is handed the routine to wait for, so the flight has its turn among the
        // popups.
        queue->WaitFor(StartRoutine(Deliver()));
    }
}

Routine GiftManager::Deliver() {
    // FLYING matches no branch of FrameStep, which prevents a second flight and keeps the sign
    // away until this one has ended.
    m_Delivery = Delivery::FLYING;
    CharactersManager::Instance()->AddAction(CharactersManager::CHARACTER::Ace,
                                             CharactersManager::CHARACTERS_ACTIONS::AcePower2);
    co_await Seconds(FLIGHT_SECONDS);
    m_Delivery = Delivery::NONE;
    ShowInboxSign(true);
}

void GiftManager::ShowInboxSign(bool isNew) {
    SceneObject* button = HUDManager::Instance()->GetInboxButton();
    if (m_FxAceDeliveringGift || !button)
        return;
    m_FxAceDeliveringGift = &ResourcesAsset("FX/UI/fxAceDeliveringGift").Instantiate(button);
    if (isNew)
        m_FxAceDeliveringGift->Get<Animator>()->SetTrigger("GiftEarned");
}

}  // namespace voyage
