/*
 * Sells extra cards for coins at a price that climbs within a level. ResetExtraPrice loads base
 * price, step and cap for the level, Show(true) works out the current price and allows one
 * purchase, and OnClickMoreCards pays, counts, feeds the cards and hides the offer again. The
 * price shown and the price paid are both m_ExtraPrice, so it must not change between the two.
 */
#include "game/hud/table/in_game_hud_extra_card.h"

#include <string>

#include "engine/ui/text.h"
#include "game/analytics/metrics_manager.h"
#include "game/board/levels/tuning_manager.h"
#include "game/board/scoring/time_manager.h"
#include "game/board/table/game_board_manager.h"
#include "game/board/table/gameplay_event_manager.h"
#include "game/board/table/touch_manager.h"
#include "game/core/windows/window_manager.h"
#include "game/economy/store/shop_popup.h"
#include "game/hud/table/extra_moves.h"
#include "game/hud/table/price_text.h"
#include "game/liveops/leanplum_manager.h"
#include "game/liveops/tuning/tuning_cost.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"

namespace voyage {

void InGameHUDExtraCard::Describe(Members& members) {
    InGameHUDOffer::Describe(members);
    members.Field("m_5ExtraCardPrice", m_5ExtraCardPrice);
    members.State("m_ExtraPrice", m_ExtraPrice);
    members.Method("OnClickMoreCards", &InGameHUDExtraCard::OnClickMoreCards);
}

void InGameHUDExtraCard::Show(bool i_Show) {
    InGameHUDOffer::Show(i_Show);
    // Set on each call, although the base class returns early when the state is unchanged.
    // Show(false) after a purchase thus also blocks a second press while the button slides out.
    m_CanBuy = i_Show;
    if (i_Show)
        UpdateExtraCardPrice();
}

void InGameHUDExtraCard::ResetExtraPrice() {
    const auto levels = LevelManager::Instance();
    const LevelInfos* level = levels->GetSelectedLevel();
    const TuningCost cost = LeanplumManager::Instance()->GetTuningCost(level ? level->m_Tier : "");
    m_ExtraCount = 0;
    m_ExtraBasePrice = cost.m_ExtraCard;
    m_ExtraIncrement = cost.m_ExtraCardIncrement;
    // Landmark levels have a cap of their own, under a key with one more word in it.
    m_ExtraCap = Remote<int>(std::string("Economy.Undo And Extra Manager.") +
                             (levels->IsAirportMode() ? "Landmark " : "") + "Extra 5 Moves Cap");
    UpdateExtraCardPrice();
}

void InGameHUDExtraCard::UpdateExtraCardPrice() {
    // Past the cap the last price stays. With base 100, step 50 and cap 2, the purchases cost 100,
    // 150, 200, 200 and so on.
    if (m_ExtraCap != 0 && m_ExtraCount > m_ExtraCap)
        return;
    m_ExtraPrice = m_ExtraBasePrice + m_ExtraCount * m_ExtraIncrement;
    m_5ExtraCardPrice->SetText(PriceText(m_ExtraPrice));
}

void InGameHUDExtraCard::OnClickMoreCards() {
    // What still moves may win the level.
    if (!m_CanBuy || TouchManager::Instance()->Locked() || !GameBoardManager::Instance()->NoMoreCardMovement())
        return;
    if (Player().Coins() < m_ExtraPrice)
        return ShopPopup::LoadPopup("hud");
    // Paid before the count goes up, so that this purchase costs what the button showed. The
    // higher price is worked out at the next Show(true).
    Pay();
    ++m_ExtraCount;
    ++GameBoardManager::Instance()->ExtraMoveUsed;
    TuningManager::Instance()->RefreshExtraMatchPool();
    FeedExtraCards();
    if (Window* question = WindowManager::Instance()->GetWindow(WindowID::GameQuitConfirmationPopup))
        question->Close();
    Show(false);
}

void InGameHUDExtraCard::Pay() {
    PlayerData& player = Player();
    GameplayEventManager::Instance()->AddCoinsSpent(m_ExtraPrice);
    player.RefreshCoinsValue(-m_ExtraPrice, "extra_move", "Extra Move");
    player.AddCoinsChangeInfo("MORE CARDS", -m_ExtraPrice);
    player.CountExtraMove();
    MetricsManager::Instance()->LogGameAnalyticsCoinEvent(false, m_ExtraPrice, "Boosters", "extracards");
}

}  // namespace voyage
