#include "game/economy/daily/prize_game_manager.h"

#include "game/economy/daily/wheel/daily_reward_wheel_popup.h"
#include "game/economy/daily/wheel/wheel_values.h"

namespace voyage {

void PrizeGameManager::ShowPrizeWheel(const Callback<bool>& i_PrizeWheelEndedCallback) {
    m_PrizeGameEndedCallback.Add(i_PrizeWheelEndedCallback);
    if (!WheelValue<bool>("Enabled") || !DailyRewardWheelPopup::LoadPopup({this, &PrizeGameManager::PrizeGameDone}))
        PrizeGameDone(true);
}

void PrizeGameManager::PrizeGameDone(bool i_ForceClose) {
    std::exchange(m_PrizeGameEndedCallback, {}).Raise(i_ForceClose);
}

}  // namespace voyage
