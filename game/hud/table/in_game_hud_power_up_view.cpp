/*
 * Builds a button for each type in m_BtnOrder when the level starts and keeps them in step with
 * the player's stock. The stock's change event leads to RefreshPowerUpInfo, which passes it on to
 * the buttons. Lessons reach a single button by its type through Find, and a type without a button
 * is simply ignored.
 */
#include "game/hud/table/in_game_hud_power_up_view.h"

#include "engine/scene/scene_object.h"
#include "game/hud/table/in_game_hud_power_up_btn.h"
#include "game/liveops/leanplum_manager.h"
#include "game/liveops/tuning/tuning_cost.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"

namespace voyage {
namespace {

Event<>& StockChanged() {
    return SavedGame().m_PowerUpData.m_PowerUpDataChanged;
}

}  // namespace

void InGameHUDPowerUpView::Describe(Members& members) {
    members.Field("m_HudPowerUpBtnPrefab", m_HudPowerUpBtnPrefab);
    members.Field("m_BtnOrder", m_BtnOrder);
}

void InGameHUDPowerUpView::Started() {
    const LevelInfos* level = LevelManager::Instance()->GetSelectedLevel();
    // Prices depend on the tier of the selected level; without a level an empty tier is passed.
    const TuningCost cost = LeanplumManager::Instance()->GetTuningCost(level ? level->m_Tier : "");
    for (const auto type : m_BtnOrder) {
        SceneObject& object = Instantiate(*m_HudPowerUpBtnPrefab, &Object());
        auto& button = *object.Get<InGameHUDPowerUpBtn>();
        button.Setup(type, cost.GetPowerUpPrice(type));
        // Comes after Setup, which stores the type this asks about. It is decided once: a later
        // change of stock refreshes the button but does not show a hidden one.
        object.SetActive(button.ShouldShowButtonAtAll());
        m_PowerUpButtons.emplace_back(&button);
    }
    StockChanged().Add({this, &InGameHUDPowerUpView::RefreshPowerUpInfo});
}

void InGameHUDPowerUpView::Destroyed() {
    // The event belongs to the saved game, which may be gone before this view when everything is
    // torn down.
    if (GameDataManager::Exists())
        StockChanged().Remove({this, &InGameHUDPowerUpView::RefreshPowerUpInfo});
}

void InGameHUDPowerUpView::RefreshPowerUpInfo() {
    for (const auto& button : m_PowerUpButtons)
        button->RefreshPowerUpInfo();
}

// Returns the first match in button order, hidden buttons included, or an empty reference.
Ref<InGameHUDPowerUpBtn> InGameHUDPowerUpView::Find(PowerUpData::PowerUpType type) const {
    for (const auto& button : m_PowerUpButtons)
        if (button->GetPowerUpType() == type)
            return button;
    return {};
}

Ref<SceneObject> InGameHUDPowerUpView::GetPowerUpBtn(PowerUpData::PowerUpType i_Type) const {
    const auto button = Find(i_Type);
    // An empty reference must not be followed, so a missing button becomes null here.
    return button ? &button->Object() : nullptr;
}

void InGameHUDPowerUpView::SetTutoActive(PowerUpData::PowerUpType i_Type, bool i_Active) {
    if (const auto button = Find(i_Type))
        button->SetTutoActive(i_Active);
}

void InGameHUDPowerUpView::ForceSpecialCard(PowerUpData::PowerUpType i_Type) {
    if (const auto button = Find(i_Type))
        button->CreatePowerUpCard();
}

}  // namespace voyage
