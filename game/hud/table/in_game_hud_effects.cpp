/*
 * Runs the passing effects of the HUD window: trails that fly from the combo view to timed cards,
 * booster intros, banners and the price at the bank slot. A timed card first waits in
 * m_TimedCardToActivates, then ShowTimedMakerTrail turns it into an entry of m_ComboTrails, which
 * stays there until DestroyComboTrail or GameIsDone removes it. Trails, intros and the fly-by
 * banner come from the pool by name, while the other effects are switched on and off in place.
 * GameIsDone must come last, as no trail starts after it.
 */
#include <algorithm>
#include <map>
#include <string>

#include "engine/animation/animator.h"
#include "engine/draw/world/camera.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/text.h"
#include "game/board/cards/card.h"
#include "game/board/effects/fx_combo_trail.h"
#include "game/board/piles/bank_slot.h"
#include "game/board/table/game_board_manager.h"
#include "game/core/pools/pool_manager.h"
#include "game/hud/table/combo_view.h"
#include "game/hud/table/extra_moves.h"
#include "game/hud/table/in_game_hud_progression_view.h"
#include "game/hud/table/in_game_hud_window.h"
#include "game/hud/table/price_text.h"
#include "game/hud/tutorials/tutorial_id.h"
#include "game/liveops/leanplum_manager.h"
#include "game/player/game_data_manager.h"
#include "game/storage/loc_id.h"
#include "game/storage/localization_manager.h"

namespace voyage {
namespace {

constexpr Vector3 BANK_SLOT_PRICE_OFFSET{0, -0.48f, 0};  // on its lower edge, in line with the number of house cards

// Compares the ID in the card infos and not the address, so two Card objects with one ID count as
// the same card.
bool IsSameCard(const Card& a, const Card& b) {
    return a.m_CardInfos.m_ID == b.m_CardInfos.m_ID;
}

using BoosterType = BoosterData::BoosterType;
// PlayBoosterIntro reads this with at(), which throws for a type without a row.
const std::map<BoosterType, const char*> BOOSTER_INTROS{{BoosterType::Foretelling, "fxBooster_Foretelling"},
                                                        {BoosterType::ScoreMultiplier, "fxBooster_Multiplier"},
                                                        {BoosterType::ExtraTime, "fxBooster_ExtraTime"},
                                                        {BoosterType::ExtraCard, "fxBooster_ExtraCard"}};

}  // namespace

void InGameHUDWindow::ActivateTimedMarker(Card& i_Card) {
    const auto board = GameBoardManager::Instance();
    // The lesson is asked for only while the game runs or a match is left, but the card is queued
    // in either case.
    if (board->IsPlaying() || board->IsAnyPossibleMatchOnBoard())
        board->AddTutorialToShow(TutorialId::TIMED_MARKERS_APPEAR);
    m_TimedCardToActivates.emplace_back(&i_Card);
}

void InGameHUDWindow::ShowTimedMakerTrail() {
    if (m_GameIsDone)
        return;
    const auto board = GameBoardManager::Instance();
    // The pop stands in the loop header so that a skipped card leaves the queue too. Cards are
    // taken from the back: the last one queued gets its trail first.
    for (; !m_TimedCardToActivates.empty(); m_TimedCardToActivates.pop_back()) {
        // A copy of the reference, since the pop removes the element itself. It may be empty or
        // point to a card that has left the board; both are dropped without a trail.
        const Ref<Card> card = m_TimedCardToActivates.back();
        if (!card || !board->IsCardOnBoard(*card))
            continue;
        const auto object = PoolManager::Instance()->GetObjectForType("fxComboTrail");
        object->SetParent(board->m_GameBoardRoot.Get());
        // The combo view lies in the HUD and the trail on the board, so the place is converted
        // from view to world and its depth set to 0.
        object->SetPosition({Vector2(Camera::Main()->ViewToWorld(m_ComboView->Object().WorldPosition())), 0});
        object->SetScale({1, 1, 1});
        m_ComboTrails.emplace_back(object->Get<FXComboTrail>());
        m_ComboTrails.back()->Init(*card);
    }
}

// True while the card still waits for its trail. Once the trail has started, CheckTimedMarkerTrail
// answers for it instead.
bool InGameHUDWindow::IsInTimedMarkerTransition(const Card& i_Card) const {
    return std::ranges::any_of(m_TimedCardToActivates,
                               [&](const Ref<Card>& card) { return card && IsSameCard(*card, i_Card); });
}

bool InGameHUDWindow::CheckTimedMarkerTrail(const Card& i_CardTarget) const {
    return std::ranges::any_of(m_ComboTrails, [&](const Ref<FXComboTrail>& trail) {
        return trail->Target() && IsSameCard(*trail->Target(), i_CardTarget);
    });
}

void InGameHUDWindow::DestroyComboTrail(const Card& i_CardTarget) {
    // The predicate also removes the trail object, so effect and list entry go together. Trails
    // that have no target are kept.
    std::erase_if(m_ComboTrails, [&](const Ref<FXComboTrail>& trail) {
        if (!trail->Target() || !IsSameCard(*trail->Target(), i_CardTarget))
            return false;
        trail->Remove();
        return true;
    });
}

void InGameHUDWindow::GameIsDone() {
    for (const auto& trail : m_ComboTrails)
        trail->Remove();
    m_ComboTrails.clear();
    // From here on ShowTimedMakerTrail returns at once, even if cards are still queued.
    m_GameIsDone = true;
}

SceneObject& InGameHUDWindow::ShowEffect(const std::string& type) {
    const auto effect = PoolManager::Instance()->GetObjectForType(type);
    effect->SetParent(&Object());
    effect->SetPosition({0, 0, 0});
    effect->SetScale({1, 1, 1});
    return *effect;
}

void InGameHUDWindow::PlayBoosterIntro(BoosterType i_BoosterType) {
    // The lookup comes first: for a type without an intro it throws before the saved booster is
    // switched off.
    ShowEffect(BOOSTER_INTROS.at(i_BoosterType));
    SavedGame().m_BoosterData.SetActive(i_BoosterType, false);
    if (i_BoosterType == BoosterType::ExtraCard)
        FeedExtraCards();
}

void InGameHUDWindow::ShowBoosterScoreFX(bool i_Show) {
    m_ScoreBoosterFX->SetActive(i_Show);
}

void InGameHUDWindow::ShowBoosterTimeFX(bool i_Show) {
    m_TimeBoosterFX->SetActive(i_Show);
    // The clock's text is redrawn at once and does not wait for the next change of time.
    m_ProgressionView->RefreshTime();
}

void InGameHUDWindow::PlayFlyByActivated(const std::string& i_Loc) {
    SceneObject& banner = ShowEffect("fxFlyBy_Activated");
    // A banner without a text below it still plays, just without words.
    if (auto* label = banner.GetBelow<Text>())
        label->SetText(Remote<std::string>(i_Loc));
}

void InGameHUDWindow::ShowPlus2CardsFX(int i_NumCards) {
    // Only exactly 1 takes the singular text; 0 would read as a plural.
    const LocID text = i_NumCards == 1 ? LocID::id_HUD_PlusCard : LocID::id_HUD_PlusCards;
    m_Plus2CardsTextGUI->SetText(TextOf(text, {std::to_string(i_NumCards)}));
    m_Plus2CardsFxAnim->SetTrigger("IN");
}

Ref<SceneObject> InGameHUDWindow::ShowBankSlotPrice(int i_Price) {
    m_BankSlotPrice->SetText(PriceText(i_Price));
    m_BankSlotPrice->Object().SetActive(true);
    PlaceBankSlotPrice();
    return &m_BankSlotPrice->Object();
}

void InGameHUDWindow::PlaceBankSlotPrice() const {
    // The offset is added in world units, before the conversion to the view. The result is not
    // kept up to date, so this has to be called again when the slot or the camera has moved.
    const Vector3 place = GameBoardManager::Instance()->m_BankSlot->Object().WorldPosition() + BANK_SLOT_PRICE_OFFSET;
    m_BankSlotPrice->Object().SetPosition({Vector2(Camera::Main()->WorldToView(place)), 0});
}

void InGameHUDWindow::HideBankSlotPrice() {
    m_BankSlotPrice->Object().SetActive(false);
}

bool InGameHUDWindow::BankSlotPriceIsVisible() const {
    return m_BankSlotPrice->Object().IsActiveSelf();
}

}  // namespace voyage
