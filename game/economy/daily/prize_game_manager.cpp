/*
 * Opens the prize wheel and passes its end on to whoever asked for it.
 */
#include "game/economy/daily/prize_game_manager.h"

#include "game/analytics/metrics_manager.h"
#include "game/economy/daily/wheel/daily_reward_wheel_popup.h"
#include "game/economy/daily/wheel/wheel_values.h"
#include "game/server/server_manager.h"

namespace voyage {

void PrizeGameManager::ShowPrizeWheel(const Callback<bool>& i_PrizeWheelEndedCallback) {
    // Added before the wheel is tried, so that PrizeGameDone reaches it even when nothing opens.
    m_PrizeGameEndedCallback.Add(i_PrizeWheelEndedCallback);
    if (!WheelValue<bool>("Enabled") || !DailyRewardWheelPopup::LoadPopup({this, &PrizeGameManager::PrizeGameDone}))
        PrizeGameDone(true);
}

void PrizeGameManager::ShowPrizeWheel() {
    ShowPrizeWheel({this, [](bool) { MetricsManager::Instance()->TrackPriceWheelClosed(); }});
}

bool PrizeGameManager::AttemptToShowPrizeGame(const Callback<bool>& i_Callback, PrizeGameType i_Type) {
    const bool hasServer = !ServerManager::Instance()->BypassServer();
    // Without a server the type is not looked at; the request goes on to ShowPrizeWheel.
    if (hasServer && i_Type != PrizeGameType::Wheel)
        return false;
    ShowPrizeWheel(i_Callback);
    return hasServer && WheelValue<bool>("Enabled");
}

void PrizeGameManager::PrizeGameDone(bool i_ForceClose) {
    // Emptied before the calls, so a callback that opens the wheel again is kept for the next
    // closing.
    std::exchange(m_PrizeGameEndedCallback, {}).Raise(i_ForceClose);
}

}  // namespace voyage
