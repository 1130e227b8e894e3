/*
 * Fills and runs the popup for a level that was not won. SetAsGameLost records the failure and may
 * offer to skip the level for coins, while SetAsGameQuit only sets texts and layout, without that
 * offer. The buttons all leave through CloseWindow: retry passes the level's own index, quit
 * passes none, and a paid skip passes the next one. m_Price is set by SetAsGameLost and serves
 * both the label and the payment.
 */
#include "game/hud/level_end/game_lose_popup.h"

#include "engine/scene/scene_object.h"
#include "engine/ui/text.h"
#include "game/analytics/metrics_manager.h"
#include "game/audio/audio_manager.h"
#include "game/audio/dynamic_load_manager.h"
#include "game/board/challenges/level_challenge_manager.h"
#include "game/board/table/game_board_manager.h"
#include "game/core/values/utility.h"
#include "game/core/widgets/event_button.h"
#include "game/economy/store/shop_popup.h"
#include "game/hud/level_end/fx_trail_coins.h"
#include "game/hud/level_end/game_bonus_calculator.h"
#include "game/hud/level_end/won_level.h"
#include "game/liveops/leanplum_manager.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "game/quests/quest_manager.h"
#include "game/storage/loc_id.h"
#include "game/storage/localization_manager.h"

namespace voyage {
namespace {

constexpr float BONUS_NO_SKIP_HEIGHT = 267;
constexpr float BONUS_SKIP_HEIGHT = 230;
constexpr const char* SKIPS_OF_TODAY = "TicketViewsPerDayCount";

// The name is appended to a fixed path, so "Coins" reads "Economy.Levels.Skip Level.Coins". The
// caller picks the type, which must suit the setting.
template <class T>
T SkipSetting(const std::string& name) {
    return Remote<T>("Economy.Levels.Skip Level." + name);
}

// The order decides when several reasons apply: a bomb in a challenge level gives the bomb's text,
// and a challenge hides the win condition.
LocID WhyLost() {
    if (GameBoardManager::Exists() &&
        GameBoardManager::Instance()->TheLoseGameType() == GameBoardManager::LoseGameType::bomb)
        return LocID::id_NewQuit_LostLife_FailedC;
    if (LevelChallengeManager::Instance()->HasChallenge())
        return LocID::id_NewQuit_LostLife_Quit;
    return PlayedLevel().m_WinCondition == LevelInfos::WinCondition::GoldCard ? LocID::id_NewQuit_LostLife_FailedB
                                                                              : LocID::id_NewQuit_LostLife_FailedA;
}

}  // namespace

void GameLosePopup::Describe(Members& members) {
    LevelEndPopup::Describe(members);
    members.Field("m_SkipWithCurrencyBtn", m_SkipWithCurrencyBtn);
    members.Field("m_Title", m_Title);
    members.Field("m_Message", m_Message);
    members.Field("m_RetryBtnLabel", m_RetryBtnLabel);
    members.Field("m_SkipLevelBtnLabel", m_SkipLevelBtnLabel);
    members.Field("m_SkipLevelCurrencyLabel", m_SkipLevelCurrencyLabel);
    members.Field("m_BonusBG", m_BonusBG);
    members.Field("m_Buttons", m_Buttons);
    members.Field("m_ButtonNoSkipPosition", m_ButtonNoSkipPosition);
    members.Field("m_ButtonSkipPosition", m_ButtonSkipPosition);
    members.Field("m_BonusNoSkipPosition", m_BonusNoSkipPosition);
    members.Field("m_BonusSkipPosition", m_BonusSkipPosition);
    members.ClipMethod("CreateGameBonusSectionCallback", &GameLosePopup::CreateGameBonusSectionCallback);
    members.ClipMethod("ShowCoinsTrail", &GameLosePopup::ShowCoinsTrail);
    members.Method("OnClickRetry", &GameLosePopup::OnClickRetry);
    members.Method("OnClickQuit", &GameLosePopup::OnClickQuit);
    members.Method("OnClickSkipWithCurrency", &GameLosePopup::OnClickSkipWithCurrency);
}

void GameLosePopup::Created() {
    LevelEndPopup::Created();
    // Hidden until UpdatePositionings decides, so the offer can't show before the popup knows how
    // the level ended.
    m_SkipWithCurrencyBtn->Object().SetActive(false);
}

void GameLosePopup::SetAsGameLost() {
    // The failure is recorded before CanSkip is asked, because CanSkip reads the level's count of
    // failures.
    LevelManager::Instance()->m_LevelData.OnGameFail();
    PlayedLevel().OnGameFailed();
    // Read once and kept, so the player pays the price on the label even if the remote setting
    // changes meanwhile.
    m_Price = SkipSetting<int>("Coins");
    UpdatePositionings(CanSkip());
    m_SkipLevelBtnLabel->SetText(TextOf(LocID::id_Lose_SkipCurrency));
    m_SkipLevelCurrencyLabel->SetText("<sprite=9> " + Utility::GetAmountAsString(m_Price));
    m_Title->SetText(TextOf(LocID::id_Lose_Title));
    m_Message->SetText(TextOf(WhyLost()));
    m_RetryBtnLabel->SetText(TextOf(LocID::id_Lose_Retry));
    MetricsManager::Instance()->AdvanceState(MetricsManager::State::PostLevel);
    MetricsManager::Instance()->TrackLevelFail();
}

void GameLosePopup::SetAsGameQuit() {
    // No offer after quitting, whatever CanSkip would say. The price isn't read here either, which
    // is fine as long as the button stays hidden.
    UpdatePositionings(false);
    CenterSheet();
    m_Title->SetText(TextOf(LocID::id_NewQuit_LostLife_Title));
    m_Message->SetText(TextOf(LocID::id_NewQuit_LostLife_Quit));
    m_RetryBtnLabel->SetText(TextOf(LocID::id_NewQuit_LostLife_Btn));
}

// There is no offer in airport mode, for a level that already has its completion star, or when the
// option is switched off remotely.
bool GameLosePopup::CanSkip() const {
    if (LevelManager::Instance()->IsAirportMode() ||
        PlayedLevel().IsStarUnlocked(LevelInfos::StarFlag::CompletionStar) ||
        !SkipSetting<bool>("Coins Option Enabled"))
        return false;
    const int limit = SkipSetting<int>("Max Skip Level Per Day");  // 0: none
    const int skips = SavedGame().m_UserAttributesData.GetValue(SKIPS_OF_TODAY);
    // With a limit of 3, counts of 0 to 2 pass and 3 does not. With a prompt count of 2, the offer
    // starts once the level has failed twice.
    return (limit == 0 || skips < limit) && PlayedLevel().m_TotalCountFail >= SkipSetting<int>("Coins Prompt Count");
}

// Button, positions and background height belong together and must change in one go; with the
// offer the background is 230 high instead of 267.
void GameLosePopup::UpdatePositionings(bool canSkip) {
    m_SkipWithCurrencyBtn->Object().SetActive(canSkip);
    m_Buttons->SetPosition(canSkip ? m_ButtonSkipPosition : m_ButtonNoSkipPosition);
    m_GameBonusPanelParent->SetPosition(canSkip ? m_BonusSkipPosition : m_BonusNoSkipPosition);
    LayoutRect background = m_BonusBG->Layout();
    background.m_Size.y = canSkip ? BONUS_SKIP_HEIGHT : BONUS_NO_SKIP_HEIGHT;
    m_BonusBG->SetLayout(background);
}

void GameLosePopup::Started() {
    LevelEndPopup::Started();
    Player().SetATWTuning(false);
    GameDataManager::Instance()->PromiseSaveGame();
    QuestManager::Instance()->CheckForQuestCompleted();
}

void GameLosePopup::DisableButtons() {
    LevelEndPopup::DisableButtons();
    // The skip button is a member of this popup, so it is disabled here in addition to what the
    // base class does.
    m_SkipWithCurrencyBtn->SetDisabled(true);
}

void GameLosePopup::PlaySoundOnIn() {
    const auto audio = AudioManager::Instance();
    // A challenge level has its own music and jingle, so it returns before the tracks of ordinary
    // levels are stopped.
    if (PlayedLevel().IsChallengeLevel()) {
        audio->Stop(AudioID_Global::mus_challenge);
        audio->Play(AudioID_Global::ui_challenge_lostjingle);
        return;
    }
    DynamicLoadManager::Instance()->StopCityMusic();
    audio->Stop(AudioID_Global::mus_airplane);
    audio->Stop(AudioID_Global::mus_gameplay);
    audio->Play(AudioID_Global::ui_failure_screen);
}

void GameLosePopup::ShowCoinsTrail() {
    // Runs even when no coins fly.
    CheckForLowBalanceTracking();
    // Coins from streaks alone don't count here, so they show in the rows but start no flight.
    if (m_GameBonusCalculator->UserEarnedCoins())
        FlyCoins();
}

void GameLosePopup::OnClickRetry() {
    CloseWindow(PlayedLevel().m_Index, true);
}

void GameLosePopup::OnClickQuit() {
    CloseWindow(MapNotes::NONE, false);
}

void GameLosePopup::OnClickSkipWithCurrency() {
    // Asked before anything is counted or charged, so a refused click costs nothing.
    if (!CanLeave())
        return;
    const auto data = GameDataManager::Instance();
    PlayerData& player = data->PlayerData();
    if (player.Coins() <= m_Price)
        return ShopPopup::LoadPopup("skipLevel");
    // This is the count that CanSkip compares with the daily limit.
    data->m_GameInfos.m_UserAttributesData.IncrementValue(SKIPS_OF_TODAY, 1);
    // The negative amount takes the coins; the history entry and the metrics below report the same
    // price.
    player.RefreshCoinsValue(-m_Price, "Level: Fail", "Skip Level");
    player.AddCoinsChangeInfo("LOSE POPUP SKIP", -m_Price);
    MetricsManager::Instance()->TrackSpendSkipLevel(m_Price, PlayedLevel().m_TotalCountFail);
    SkipCurrentLevel();
}

// Gives the completion star only, which is also what makes CanSkip refuse this level later.
void GameLosePopup::SkipCurrentLevel() {
    LevelInfos& level = PlayedLevel();
    WonLevel::AddStars(level, {LevelInfos::StarFlag::CompletionStar});
    // Asked for after the star is added, and the caller has taken the coins by then, so the save
    // can hold both.
    GameDataManager::Instance()->PromiseSaveGame();
    // Leads on to the next level: a skip of index 6 passes 7.
    CloseWindow(level.m_Index + 1, true);
}

// The back button counts as quitting, so it never retries or spends coins.
bool GameLosePopup::OnBackButton() {
    OnClickQuit();
    return true;
}

}  // namespace voyage
