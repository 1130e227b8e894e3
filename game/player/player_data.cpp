/*
 * Changes the player's purse and tells the screen, the analytics and the quests about it. m_Coins
 * is the true balance and moves at once, while m_Counter shows a figure that runs after it: Update
 * steps it towards m_Coins less m_UnseenCoins and raises the callbacks of GameDataManager on the
 * way. RefreshCoinsValue without refresh leaves its change in m_UnseenCoins, until a later one
 * with refresh or ShowUnseenCoins lets it go. The methods for customer support skip the run and
 * write to the ledger themselves.
 */
#include "game/player/player_data.h"

#include <algorithm>
#include <utility>

#include "game/analytics/metrics_manager.h"
#include "game/audio/audio_manager.h"
#include "game/core/run/server_time.h"
#include "game/liveops/leanplum_manager.h"
#include "game/map/bar/hud_manager.h"
#include "game/player/clamped_sum.h"
#include "game/player/game_data_manager.h"
#include "game/quests/quest_manager.h"
#include "game/settings/options_manager.h"
#include "game/social/facebook_manager.h"
#include "game/social/login_manager.h"

namespace voyage {
namespace {
// Ceiling for coins, free games and free spins alike. Two such amounts add up to 1,999,999,998,
// which an int still holds.
constexpr int HIGHEST_AMOUNT = 999'999'999;
}

// The second time is copied from the first, so m_SessionStartTime has to stay declared before
// m_LastDailyCapReset.
PlayerData::PlayerData() : m_SessionStartTime(ServerTime::UtcNow()), m_LastDailyCapReset(m_SessionStartTime) {}

void PlayerData::Describe(Members& members) {
    members.State("m_Coins", m_Coins);
    members.State("m_FreeGames", m_FreeGames);
    members.State("m_FreeSpins", m_FreeSpins);
    members.State("m_FrameIndex", m_FrameIndex);
    members.State("m_DeckIndex", m_DeckIndex);
    members.State("m_LastUnlockedDeckIndex", m_LastUnlockedDeckIndex);
    members.State("m_LastUnlockedFrameIndex", m_LastUnlockedFrameIndex);
    members.State("m_FirstTimeShare", m_FirstTimeShare);
    members.State("m_StarterPackBought", m_StarterPackBought);
    members.State("m_LastLowBalanceStatus", m_LastLowBalanceStatus);
    members.State("m_ExtraMoveEverUsed", m_ExtraMoveEverUsed);
    members.State("m_ATWLevelTuning", m_ATWLevelTuning);
    members.State("m_ATWLevelAttempt", m_ATWLevelAttempt);
    members.State("m_ATWLevelName", m_ATWLevelName);
    members.State("m_SessionTotalPlayed", m_SessionTotalPlayed);
    members.State("m_MusicActive", m_MusicActive);
    members.State("m_SFXActive", m_SFXActive);
    members.State("m_CoinsInfos", m_CoinsInfos.Changes());
}

// Assigning a fresh object also resets fields added later, and puts m_Coins back to -1, by which
// IntializeAfterLoad knows that the first coins are due.
void PlayerData::Reset() {
    *this = {};
}

// Comes after reading the save, because the group and the first coins depend on what was read. A
// balance below 0 gets the seed; 0 is a real balance and stays.
void PlayerData::IntializeAfterLoad() {
    OptionsManager::Instance()->InitMusicSfx();
    CalculateATWTuningGroup();
    if (m_Coins < 0)
        m_Coins = Remote<int>("Economy.Seed");
}

void PlayerData::RefreshCoinsValue(int i_Value, const std::string& i_Source, const std::string& i_Item, int i_Quantity,
                                   bool i_Refresh, const std::string& i_UID) {
    AudioManager::Instance()->Play(AudioID_Global::ui_hud_buy);
    // The part that fits between 0 and the ceiling: with 30 coins and a value of -50 the change is
    // -30, so m_UnseenCoins counts just what the purse really got or lost.
    const int change = ClampedSum(m_Coins, i_Value, 0, HIGHEST_AMOUNT) - m_Coins;
    m_Coins += change;
    // With 100 coins, 50 more without refresh make 150 in the purse and 50 unseen, so Update still
    // aims at 100. A later change of 20 with refresh clears the unseen ones, and the counter runs
    // to 170.
    m_UnseenCoins = i_Refresh ? 0 : m_UnseenCoins + change;
    if (i_Refresh)
        m_Counter.RunTo(m_Coins);
    if (i_Value < 0)
        FacebookManager::Instance()->LogSpentCreditsEvent(i_Item, {}, i_Quantity, static_cast<float>(i_Value));
    // A value of 0 goes with the spending, not with the gains. Coins won under the source "Level"
    // aren't tracked here, and an empty source skips both reports.
    if (!i_Source.empty() && i_Value <= 0)
        ReportSpending(i_Value, i_Source, i_Item, i_Quantity);
    else if (!i_Source.empty() && i_Source != "Level")
        MetricsManager::Instance()->TrackCollectItem("Coins", i_Source, i_Value, i_UID);
    if (i_Refresh && i_Value > 0 && m_Coins != m_Counter.Shown())
        HUDManager::Instance()->ShowCoinsIncreaseAnim();
    QuestManager::Instance()->CollectCurrency(i_Value);
}

void PlayerData::ShowUnseenCoins() {
    if (std::exchange(m_UnseenCoins, 0) != 0)
        m_Counter.RunTo(m_Coins);
}

void PlayerData::SetCoinsValue(int i_Value) {
    const int before = m_Coins;
    m_Coins = std::clamp(i_Value, 0, HIGHEST_AMOUNT);
    ShowCoinsAtOnce();
    AddCoinsChangeInfo("CUSTOMER SUPPORT", m_Coins - before);
}

void PlayerData::AddCoinsValue(int i_Value) {
    m_Coins = ClampedSum(m_Coins, i_Value, 0, HIGHEST_AMOUNT);
    ShowCoinsAtOnce();
    AddCoinsChangeInfo("CUSTOMER SUPPORT", i_Value);
}

// With nothing unseen and the counter already at m_Coins, Update finds nothing to do, so the
// change is announced here.
void PlayerData::ShowCoinsAtOnce() {
    m_UnseenCoins = 0;
    m_Counter.Show(m_Coins);
    GameDataManager::Instance()->m_CoinsChangeCallback.Raise(m_Coins);
}

void PlayerData::AddCoinsChangeInfo(const std::string& i_Origin, int i_Amount) {
    const DateTime now = ServerTime::UtcNow();
    CoinsChangeInfo change;
    change.m_DateText = now.Text("MM/dd/yyyy");
    change.m_HourText = now.Text("HH:mm:ss");
    change.m_AccountType = LoginManager::Instance()->GetAccountType();
    // Gives "CUSTOMER SUPPORT: +50" or "CUSTOMER SUPPORT: -50", where the minus comes with the
    // number; an amount of 0 leaves nothing after the colon and space.
    change.m_Origin = i_Origin + ": " + (i_Amount > 0 ? "+" : "") + (i_Amount == 0 ? "" : std::to_string(i_Amount));
    change.m_CoinBalance = m_Coins;
    m_CoinsInfos.Add(std::move(change));
}

void PlayerData::Update() {
    const int seen = m_Coins - m_UnseenCoins;
    if (m_Counter.Shown() == seen)
        return;
    const auto manager = GameDataManager::Instance();
    // On the last step the callback for the end is raised before the one that carries the final
    // figure.
    if (m_Counter.Step(seen))
        manager->m_CoinsDoneChangingCallback.Raise();
    manager->m_CoinsChangeCallback.Raise(m_Counter.Shown());
}

bool PlayerData::CurrentLowBalanceStatus() const {
    return m_Coins <= LeanplumManager::Instance()->GetCalculatedBalanceThreasholdValue();
}

// True from the moment the balance gets low until m_LastLowBalanceStatus is set, which is left to
// the caller.
bool PlayerData::CheckIfNeedsLowBalanceUpdate() const {
    return CurrentLowBalanceStatus() && !m_LastLowBalanceStatus;
}

void PlayerData::SetFreeGamesValue(int i_Value) {
    m_FreeGames = std::clamp(i_Value, 0, HIGHEST_AMOUNT);
}

void PlayerData::AddFreeGamesValue(int i_Value) {
    m_FreeGames = ClampedSum(m_FreeGames, i_Value, 0, HIGHEST_AMOUNT);
}

void PlayerData::ChangeFreeGamesNumber(int i_Value, const std::string& i_Source, const std::string& i_UID) {
    AddFreeGamesValue(i_Value);
    if (i_Source.empty())
        return;
    if (i_Value < 0)
        MetricsManager::Instance()->TrackUseFreeGame(i_Source, -i_Value);
    else
        MetricsManager::Instance()->TrackCollectFreeGame(i_Source, i_Value, i_UID);
}

void PlayerData::ChangeFreeSpinsNumber(int i_Value, const std::string& i_Source, const std::string& i_UID) {
    m_FreeSpins = ClampedSum(m_FreeSpins, i_Value, 0, HIGHEST_AMOUNT);
    if (i_Source.empty())
        return;
    if (i_Value < 0)
        MetricsManager::Instance()->TrackUseFreeSpin(i_Source, -i_Value);
    else
        MetricsManager::Instance()->TrackCollectFreeSpin(i_Source, i_Value, i_UID);
}

bool PlayerData::HasSentCoinsToUserInLastDays(const std::string& i_UserID, int i_Days) const {
    const auto sent = m_SendCoinsEventLastTime.find(i_UserID);
    return sent != m_SendCoinsEventLastTime.end() && (ServerTime::UtcNow() - sent->second).TotalDays() <= i_Days;
}

void PlayerData::PromoRewardReceived(const std::string& i_UID) {
    if (!IsPromoRewardReceived(i_UID))
        m_PromoUID.push_back(i_UID);
}

bool PlayerData::IsPromoRewardReceived(const std::string& i_UID) const {
    return std::find(m_PromoUID.begin(), m_PromoUID.end(), i_UID) != m_PromoUID.end();
}

void PlayerData::SetMusicActive(bool i_IsActive) {
    m_MusicActive = i_IsActive;
    AudioManager::Instance()->MuteMusic(!i_IsActive);
}

void PlayerData::SetSFXActive(bool i_IsActive) {
    m_SFXActive = i_IsActive;
    AudioManager::Instance()->MuteSFX(!i_IsActive);
}

}  // namespace voyage
