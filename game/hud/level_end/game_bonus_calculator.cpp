/*
 * Shows what a level has earned as rows that appear one after the other and count up. Created
 * hides everything, then Started reads the results of the last game, fills in the titles and
 * starts one UpdateCoinsAnim routine per row. The coin beside the total stays hidden until
 * TotalDataEnable is called, and its place is where GetStartPosition lets flying coins start.
 */
#include "game/hud/level_end/game_bonus_calculator.h"

#include <algorithm>
#include <cmath>

#include "engine/animation/animator.h"
#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"
#include "engine/ui/text.h"
#include "game/board/table/game_board_manager.h"
#include "game/board/table/gameplay_event_manager.h"
#include "game/core/values/utility.h"
#include "game/player/game_data_manager.h"
#include "game/storage/loc_id.h"
#include "game/storage/localization_manager.h"

namespace voyage {
namespace {

constexpr float EQUATION_POWER = 2;
constexpr float EQUATION_EXPONENT = 6;
constexpr float EQUATION_TIME = 0.5f;
constexpr float COIN_STARTING_POS = 170;
constexpr float COIN_OFFSET = 22;
constexpr float CHALLENGE_HEIGHT = 256;
constexpr float STANDARD_HEIGHT = 297;

}  // namespace

void GameBonusCalculator::BonusData::Describe(Members& members) {
    members.Field("m_Data", m_Data);
    members.Field("m_Title", m_Title);
}

// Number and title are separate objects, so they are switched together.
void GameBonusCalculator::BonusData::Enable(bool i_Enable) const {
    m_Data->Object().SetActive(i_Enable);
    m_Title->Object().SetActive(i_Enable);
}

void GameBonusCalculator::Describe(Members& members) {
    members.Field("m_Background", m_Background);
    members.Field("m_Animator", m_Animator);
    members.Field("m_Completion", m_Completion);
    members.Field("m_Time", m_Time);
    members.Field("m_Streak", m_Streak);
    members.Field("m_Challenge", m_Challenge);
    members.Field("m_Total", m_Total);
    members.Field("m_CoinsFx", m_CoinsFx);
    members.State("m_EarnedCoins", m_EarnedCoins);
    members.ClipMethod("TotalDataEnable", &GameBonusCalculator::TotalDataEnable);
}

void GameBonusCalculator::Created() {
    for (const BonusData* row : {&m_Completion, &m_Streak, &m_Time, &m_Challenge, &m_Total})
        row->Enable(false);
    m_CoinsFx->SetActive(false);
}

void GameBonusCalculator::Started() {
    const auto board = GameplayEventManager::Instance();
    const int total = board->GetTotalCoinsEarned();
    const auto& data = board->LastGameEndedData();
    // The game reports more kinds of bonus than there are rows, so related ones are added up: 100
    // for completion, 30 for house cards and 20 for remaining cards show as 150.
    const int completion = data.m_CompletionBonus + data.m_HouseCardsBonus + data.m_RemainingCardsBonus;
    const int streak = data.m_StreakBonus + data.m_BlueCardsBonus + data.m_MatchBonus;
    const int time = data.m_TimeRemainingBonus;
    const int challenge = data.m_ChallengeBonus;
    // Streak coins are left out, so a level that brought nothing else answers false in
    // UserEarnedCoins. The answer is also false until Started has run.
    m_EarnedCoins = completion + time + challenge > 0;

    float delay = 0;
    // Each call starts its row a second after the one before. The total therefore comes after 4
    // seconds, or after 5 when there is a challenge row.
    const auto count = [&](const BonusData& row, LocID title, int amount) {
        row.m_Title->SetText(TextOf(title));
        row.m_Data->SetText(Utility::GetAmountAsString(0));
        StartRoutine(UpdateCoinsAnim(amount, row, ++delay));
    };
    count(m_Completion, LocID::id_Win_Bonus_Completion, completion);
    count(m_Streak, LocID::id_Win_Bonus_Streak, streak);
    count(m_Time, LocID::id_Win_Bonus_Time, time);
    if (challenge > 0)
        count(m_Challenge, LocID::id_Win_Bonus_Challenge, challenge);
    count(m_Total, LocID::id_Win_Bonus_Total, total);

    Vector3 coin = m_CoinsFx->Position();
    // The coin moves left as the number grows: a length of 4 puts it at 170 - 22 * 4 = 82.
    coin.x = COIN_STARTING_POS - COIN_OFFSET * static_cast<float>(Utility::GetAmountLength(total));
    m_CoinsFx->SetPosition(coin);

    // The board may be gone already, and then the coins are noted as those of a lost game.
    const bool isWon = GameBoardManager::Exists() && GameBoardManager::Instance()->IsGameWon();
    Player().AddCoinsChangeInfo(isWon ? "GAME WIN" : "GAME LOSE", total);
}

// The row is taken by value, so the routine keeps its own references while it waits.
Routine GameBonusCalculator::UpdateCoinsAnim(int i_WantedValue, BonusData row, float i_WaitTime) {
    co_await Seconds(i_WaitTime);
    row.Enable(true);
    // The row still appears, with the 0 that Started wrote. Leaving here also keeps the logarithm
    // below from getting 0.
    if (i_WantedValue <= 0)
        co_return;
    // The exponent is capped at 6, so the speed never exceeds 64. An amount of 1000 gives 3 and a
    // speed of 8.
    const float digits = std::min(EQUATION_EXPONENT, std::log10(static_cast<float>(i_WantedValue)));
    const float speed = std::pow(EQUATION_POWER, digits);  // larger amounts rise faster at first
    const double start = Time::Now();
    for (int current = 0; current != i_WantedValue; co_await NextFrame()) {
        const auto time = static_cast<float>(Time::Now() - start);
        // Dividing by the value at half a second makes the part reach 1 just then. For 1000 at
        // 0.25 seconds it is atan(2) / atan(4), about 0.835, so 835 is shown.
        const double part = std::atan(time * speed) / std::atan(EQUATION_TIME * speed);
        // After half a second the exact amount is set, because the loop ends only on equality and
        // rounding down could miss it.
        current = time >= EQUATION_TIME ? i_WantedValue : static_cast<int>(i_WantedValue * part);
        row.m_Data->SetText(Utility::GetAmountAsString(current));
    }
}

void GameBonusCalculator::StartInAnim(const char* i_Trigger) {
    m_Animator->SetTrigger(i_Trigger);
}

void GameBonusCalculator::SetPosition(const Vector3& i_Position) {
    m_Background->SetPosition(i_Position);
}

void GameBonusCalculator::SetHeight(bool i_Standard) {
    LayoutRect layout = m_Background->Layout();
    layout.m_Size.y = i_Standard ? STANDARD_HEIGHT : CHALLENGE_HEIGHT;
    m_Background->SetLayout(layout);
}

Vector3 GameBonusCalculator::GetStartPosition() const {
    return m_CoinsFx->WorldPosition();
}

void GameBonusCalculator::TotalDataEnable() {
    m_CoinsFx->SetActive(true);
}

}  // namespace voyage
