/*
 * Drives one power-up button, from its look to the card it puts into play. A press goes through
 * CanClick and then either straight to Use or, while cards still move, through a routine that
 * waits and presses again. Use takes from the saved stock or, when that is empty, from the
 * player's coins, and CreatePowerUpCard makes the card from a table. Setup must run first, since
 * all of this depends on the type and the price it stores.
 */
#include "game/hud/table/in_game_hud_power_up_btn.h"

#include "engine/scene/scene_object.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "game/analytics/metrics_manager.h"
#include "game/audio/audio_manager.h"
#include "game/board/piles/card_stack.h"
#include "game/board/scoring/time_manager.h"
#include "game/board/table/game_board_manager.h"
#include "game/board/table/gameplay_event_manager.h"
#include "game/board/table/touch_manager.h"
#include "game/core/values/enum_utils.h"
#include "game/economy/store/shop_popup.h"
#include "game/hud/table/price_text.h"
#include "game/player/game_data_manager.h"

namespace voyage {
namespace {

using PowerUpType = PowerUpData::PowerUpType;

// What sets one power-up's card apart from the others, with its sound and the names its use is
// tracked under.
struct PowerUpCard {
    PowerUpType m_PowerUp;
    CardInfos::Type m_Type;
    CardInfos::Special m_Special;
    AudioID_Global m_Sound;
    const char* m_Event;
    const char* m_Item;
};
// A type without a row gets no card, sound or tracking, yet Use would still charge for it. A new
// power-up therefore needs a row here.
constexpr PowerUpCard POWER_UP_CARDS[] = {{PowerUpType::Joker, CardInfos::Type::Joker, CardInfos::Special::None,
                                           AudioID_Global::pu_joker_in, "Power Up Joker", "power_up_Joker"},
                                          {PowerUpType::Defuse, CardInfos::Type::None, CardInfos::Special::Defuse,
                                           AudioID_Global::pu_defuse, "Power Up Thunderbolt", "power_up_thunderbolt"},
                                          {PowerUpType::FlyBy, CardInfos::Type::None, CardInfos::Special::FlyBy,
                                           AudioID_Global::pu_flyby_activate, "Power Up Flyby", "power_up_Flyby"}};

PowerUpData& Stock() {
    return SavedGame().m_PowerUpData;
}

}  // namespace

void InGameHUDPowerUpBtn::Describe(Members& members) {
    members.Field("m_Icon", m_Icon);
    members.Field("m_FxTuto", m_FxTuto);
    members.Field("m_GreenDot", m_GreenDot);
    members.Field("m_AmountLabel", m_AmountLabel);
    members.Field("m_PriceGo", m_PriceGo);
    members.Field("m_PriceLabel", m_PriceLabel);
    members.Field("m_PowerUpIcons", m_PowerUpIcons);
    members.State("m_Price", m_Price);
    members.Method("OnClickUnlockedPowerUp", &InGameHUDPowerUpBtn::OnClickUnlockedPowerUp);
}

void InGameHUDPowerUpBtn::Setup(PowerUpType i_Type, int i_Price) {
    // Type and price have to be stored before the refresh below, which looks up the stock by type.
    m_PowerUpType = i_Type;
    m_Price = i_Price;
    Object().SetName("PowerUpBtn-" + EnumUtils::GetName(i_Type));
    m_Icon->SetSprite(m_PowerUpIcons.At(i_Type));
    m_PriceLabel->SetText(PriceText(i_Price));
    RefreshPowerUpInfo();
}

void InGameHUDPowerUpBtn::RefreshPowerUpInfo() {
    const bool hasOne = HasPowerUp();
    // Price and number exclude each other: the price shows only when none is in stock.
    m_PriceGo->SetActive(!hasOne && !m_FxTuto->IsActiveSelf());  // in a lesson it costs nothing
    m_GreenDot->SetActive(hasOne);
    m_AmountLabel->SetText(std::to_string(Stock().GetPowerUpNumber(m_PowerUpType)));
}

void InGameHUDPowerUpBtn::SetTutoActive(bool i_Active) {
    m_FxTuto->SetActive(i_Active);
    // The price depends on whether the lesson effect is active, so it has to be worked out again
    // after the switch.
    RefreshPowerUpInfo();
}

bool InGameHUDPowerUpBtn::ShouldShowButtonAtAll() const {
    return Stock().IsPowerUpUnlocked(m_PowerUpType);
}

bool InGameHUDPowerUpBtn::HasPowerUp() const {
    // A power-up in stock does not count here until it is unlocked.
    return ShouldShowButtonAtAll() && Stock().HasPowerUp(m_PowerUpType);
}

bool InGameHUDPowerUpBtn::CanClick() {
    const auto board = GameBoardManager::Instance();
    // Besides locked touches and a game that is not running, a special card on top of the stack
    // blocks the press, as does the delay at the start until it has run down to 0.
    return !TouchManager::Instance()->Locked() && board->IsPlaying() && !board->m_CardsStack->HasSpecialCardOnTop() &&
           board->StartGameLockDelay() <= 0;
}

void InGameHUDPowerUpBtn::OnClickUnlockedPowerUp() {
    if (!CanClick())
        return;
    if (GameBoardManager::Instance()->NoMoreCardMovement())
        return Use();
    // A further press replaces the waiting one, so several presses while cards move still use one
    // power-up.
    StopAllRoutines();
    StartRoutine(ClickOnceCardsRest());  // what still moves would land on it
}

Routine InGameHUDPowerUpBtn::ClickOnceCardsRest() {
    // Also until a lesson has ended: it speaks of the table as it is.
    co_await Until([] {
        return GameBoardManager::Instance()->NoMoreCardMovement() && !TouchManager::Instance()->Locked() &&
               !TimeManager::Instance()->IsHeld();
    });
    // Goes through the whole check again, as the game may have ended or a special card may have
    // come to the top during the wait.
    OnClickUnlockedPowerUp();
}

void InGameHUDPowerUpBtn::Use() {
    // Read once before anything changes, so that the choice between stock and coins holds for the
    // whole use.
    const bool hasOne = Stock().HasPowerUp(m_PowerUpType);
    // Too few coins lead to the shop, and neither card nor stock is touched. Coins equal to the
    // price are enough.
    if (!hasOne && Player().Coins() < m_Price)
        return ShopPopup::LoadPopup("powerUpPurchase");
    CreatePowerUpCard();
    if (!hasOne)
        Pay();
    Stock().ChangePowerUpNumber(m_PowerUpType, -1, "in_level");  // a bought one is counted, and leaves the stock at 0
}

void InGameHUDPowerUpBtn::Pay() {
    const std::string item = EnumUtils::GetName(m_PowerUpType);
    PlayerData& player = Player();
    GameplayEventManager::Instance()->AddCoinsSpent(m_Price);
    player.RefreshCoinsValue(-m_Price, "in_level", item);
    player.AddCoinsChangeInfo(item, -m_Price);
    MetricsManager::Instance()->LogGameAnalyticsCoinEvent(false, m_Price, "PowerUps", item);
}

// Checks neither stock nor coins, so that lessons can call it through the view's ForceSpecialCard.
void InGameHUDPowerUpBtn::CreatePowerUpCard() {
    const auto board = GameBoardManager::Instance();
    for (const PowerUpCard& card : POWER_UP_CARDS) {
        if (card.m_PowerUp != m_PowerUpType)
            continue;
        board->CreateBoughtCard({CardInfos::Symbol::Random, card.m_Type, ObstacleKind::None, card.m_Special});
        AudioManager::Instance()->Play(card.m_Sound);
        // This one also starts the clock through the time manager; the other types leave it alone.
        if (m_PowerUpType == PowerUpType::FlyBy)
            TimeManager::Instance()->StartGame();
        MetricsManager::Instance()->TrackUse(card.m_Event, card.m_Item, 1, "in_level", board->CardMove);
    }
}

}  // namespace voyage
