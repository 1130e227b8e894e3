/*
 * Presents a won level and leads on to the next one, a retry or the map. Started copies the stored
 * result and sets the opening picture, then marks in the entrance's clips call the steps that drop
 * the stars, count the score, stamp a best score and send off the coins. Two sources must be kept
 * apart: m_Result knows what this run earned, PlayedLevel() what the player owns from all runs.
 * Next, Retry and Quit all end in the base's CloseWindow.
 */
#include "game/hud/level_end/game_win_popup.h"

#include <algorithm>

#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "game/analytics/metrics_manager.h"
#include "game/audio/audio_manager.h"
#include "game/audio/dynamic_load_manager.h"
#include "game/board/characters/characters_manager.h"
#include "game/board/scoring/score_manager.h"
#include "game/board/scoring/time_manager.h"
#include "game/core/application/application_manager.h"
#include "game/core/values/utility.h"
#include "game/core/widgets/event_button.h"
#include "game/hud/level_end/fx_stamp.h"
#include "game/hud/level_end/fx_trail_coins.h"
#include "game/hud/level_end/game_bonus_calculator.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "game/social/login_manager.h"
#include "game/storage/loc_id.h"
#include "game/storage/localization_manager.h"

namespace voyage {
namespace {

using StarFlag = LevelInfos::StarFlag;

constexpr float TRAIL_TIME = 0.7f;
constexpr float LOW_BALANCE_DELAY = 1.5f;

}  // namespace

void GameWinPopup::Describe(Members& members) {
    LevelEndPopup::Describe(members);
    members.Field("m_ShareBtn", m_ShareBtn);
    members.Field("m_ShareBtnLabel", m_ShareBtnLabel);
    members.Field("m_NextBtn", m_NextBtn);
    members.Field("m_CloseBtn", m_CloseBtn);
    members.Field("m_TitleText", m_TitleText);
    members.Field("m_RetryText", m_RetryText);
    members.Field("m_NextText", m_NextText);
    members.Field("m_Coins", m_Coins);
    members.Field("m_HighScoreParent", m_HighScoreParent);
    members.Field("m_SuccessFont", m_SuccessFont);
    members.Field("m_FailedFont", m_FailedFont);
    members.Field("m_CompletionStarImg", m_CompletionStarImg);
    members.Field("m_ChallengeCloseBtnSprite", m_ChallengeCloseBtnSprite);
    members.Field("m_NormalCloseBtnSprite", m_NormalCloseBtnSprite);
    members.Field("m_CompletionGoldCardSprite", m_CompletionGoldCardSprite);
    members.Field("m_CompletionAllCardSprite", m_CompletionAllCardSprite);
    members.Field("m_GameComplete", m_GameComplete);
    members.Field("m_GameScore", m_GameScore);
    members.Field("m_GameTime", m_GameTime);
    members.Field("m_FXResultStars", m_FXResultStars);
    members.Field("m_Stars", m_Stars);
    members.Field("m_FXStars", m_FXStars);
    members.Field("m_UnlockedStar", m_UnlockedStar);
    members.Field("m_LockedStar", m_LockedStar);
    // Marks in the layout call the steps of the entrance by these strings, so a string can't be
    // changed here alone.
    members.ClipMethod("CreateGameBonusSectionCallback", &GameWinPopup::CreateGameBonusSectionCallback);
    members.ClipMethod("StartIncrementingScore", &GameWinPopup::StartIncrementingScore);
    members.ClipMethod("ActivateCompletionStarIfUnlocked", &GameWinPopup::ActivateCompletionStarIfUnlocked);
    members.ClipMethod("ActivateTimeStarIfUnlocked", &GameWinPopup::ActivateTimeStarIfUnlocked);
    members.ClipMethod("ActivateScoreStarIfUnlocked", &GameWinPopup::ActivateScoreStarIfUnlocked);
    members.ClipMethod("OnCompletionStarFXDone", &GameWinPopup::OnCompletionStarFXDone);
    members.ClipMethod("OnTimeStarFXDone", &GameWinPopup::OnTimeStarFXDone);
    members.ClipMethod("OnScoreStarFXDone", &GameWinPopup::OnScoreStarFXDone);
    members.ClipMethod("ActivateBestScoreIfPossible", &GameWinPopup::ActivateBestScoreIfPossible);
    members.ClipMethod("ShowCoinsTrail", &GameWinPopup::ShowCoinsTrail);
    members.Method("OnClickNext", &GameWinPopup::OnClickNext);
    members.Method("OnClickRetry", &GameWinPopup::OnClickRetry);
    members.Method("OnClickQuit", &GameWinPopup::OnClickQuit);
    members.Method("OnClickShare", &GameWinPopup::OnClickShare);
}

void GameWinPopup::Created() {
    LevelEndPopup::Created();
    // before the button is created, which takes its pressed picture from this one
    const bool isChallenge = LevelManager::Instance()->IsChallengeLevel();
    m_CloseBtn->SetSprite(isChallenge ? m_ChallengeCloseBtnSprite : m_NormalCloseBtnSprite);
    // Hidden until ActivateBestScoreIfPossible. The share button may stay hidden for good, since
    // it needs both a best score and a guest login.
    m_CloseBtn->Object().SetActive(false);
    m_ShareBtn->Object().SetActive(false);
}

void GameWinPopup::Started() {
    LevelEndPopup::Started();
    // WonLevel::Write must have run by now. This is a copy: what WonLevel::Settle adds to the
    // stored result afterwards, such as a beaten friend's score, no longer reaches this popup.
    m_Result = WonLevel::Latest();
    GameDataManager::Instance()->PromiseSaveGame();
    MetricsManager::Instance()->AdvanceState(MetricsManager::State::PostLevel);
    if (!CharactersManager::Instance()->CurrentActiveLeftCharacter())
        CenterSheet();
    m_TitleText->SetText(TextOf(LocID::id_Win_Title));
    m_RetryText->SetText(TextOf(LocID::id_Win_Retry));
    m_NextText->SetText(TextOf(LevelManager::Instance()->IsAirportMode() ? LocID::id_Win_Ok : LocID::id_Win_Next));
    m_ShareBtnLabel->SetText(TextOf(LocID::id_SharePopup_Title));
    ShowCoins();
    // The amount passed in is ignored, because ShowCoins reads the purse again. The labels thus
    // follow each change that is announced while the popup stands.
    GameDataManager::Instance()->m_CoinsChangeCallback.Add({this, [this](int) { ShowCoins(); }});
    // All three start with the locked picture, stars from earlier runs included. SetUnlockedStar
    // replaces it once a falling star has arrived.
    for (const StarFlag star : {StarFlag::CompletionStar, StarFlag::TimeStar, StarFlag::ScoreStar})
        m_Stars.At(star)->SetSprite(m_LockedStar);
    ShowResults();
}

void GameWinPopup::ShowCoins() {
    for (const auto& label : m_Coins)
        label->SetText(Utility::GetAmountAsString(Player().Coins()));
}

// The ticks follow this run, the text styles all runs together. If the time star was won earlier
// but missed today, the time appears in the success style without a tick. The score starts at 0,
// since CountScore counts it up later.
void GameWinPopup::ShowResults() {
    const auto time = TimeManager::Instance();
    const bool isGolden = PlayedLevel().m_WinCondition == LevelInfos::WinCondition::GoldCard;
    m_CompletionStarImg->SetSprite(isGolden ? m_CompletionGoldCardSprite : m_CompletionAllCardSprite);
    m_FXResultStars.At(StarFlag::ScoreStar)->SetActive(ScoreManager::Instance()->IsStarUnlocked());
    m_FXResultStars.At(StarFlag::TimeStar)->SetActive(time->IsStarUnlocked());
    ShowResult(*m_GameComplete, TextOf(LocID::id_Win_StarCompletion), StarFlag::CompletionStar);
    ShowResult(*m_GameTime, time->GetCurrentTime(), StarFlag::TimeStar);
    ShowResult(*m_GameScore, Utility::GetAmountAsString(0), StarFlag::ScoreStar);
}

void GameWinPopup::ShowResult(Text& label, const std::string& text, StarFlag star) const {
    const TextStyle* style = PlayedLevel().IsStarUnlocked(star) ? m_SuccessFont : m_FailedFont;
    label.SetStyle(LocalizationManager::Instance()->FindMaterialReplacement(style));
    label.SetText(text);
}

void GameWinPopup::DisableButtons() {
    LevelEndPopup::DisableButtons();
    m_NextBtn->SetDisabled(true);
    m_ShareBtn->SetDisabled(true);
}

void GameWinPopup::StateIdle_Enter() {
    LevelEndPopup::StateIdle_Enter();
    DynamicLoadManager::Instance()->LoadCityMusic();  // the very first level comes before any map has loaded it
}

void GameWinPopup::CreateGameBonusSectionCallback() {
    CreateGameBonusSection("Win", true);
}

void GameWinPopup::StartIncrementingScore() {
    StartRoutine(CountScore());
}

// Counts for one second of scene time. At 0.25 a score of 5000 shows as 1250. The clamp to 1 makes
// the last step show the exact score, and the product is taken in double because a float can't
// hold every whole number above 16,777,216.
Routine GameWinPopup::CountScore() {
    const int score = ScoreManager::Instance()->GetCurrentScore();
    for (float time = 0; time < 1;) {
        co_await NextFrame();
        time = std::min(time + Time::Delta(), 1.0f);
        m_GameScore->SetText(Utility::GetAmountAsString(static_cast<int>(score * static_cast<double>(time))));
    }
}

bool GameWinPopup::ShouldDisplayLockedIcon(StarFlag i_StarFlag) const {
    // WonLevel::Write has already unlocked the stars of this run, so the first test alone would
    // treat a fresh star like an old one. The second test tells them apart.
    return !PlayedLevel().IsStarUnlocked(i_StarFlag) || IsRunStarCompleted(i_StarFlag);
}

void GameWinPopup::ActivateStarIfUnlocked(StarFlag star) {
    // The run decides, not whether the star is new: a star earned for the second time falls again.
    if (IsRunStarCompleted(star))
        m_FXStars.At(star)->SetActive(true);
}

void GameWinPopup::PlayStarDown(StarFlag star) const {
    // The mark in the clip doesn't know the result, so the one for a missed star has to pass in
    // silence.
    if (IsRunStarCompleted(star))
        AudioManager::Instance()->Play(AudioID_Global::sfx_StarDown_1);
}

void GameWinPopup::SetUnlockedStar(StarFlag i_StarFlag) {
    m_Stars.At(i_StarFlag)->SetSprite(m_UnlockedStar);
}

void GameWinPopup::ActivateBestScoreIfPossible() {
    // Only the stamp, its sounds and the share button depend on a best score. The close button and
    // the balance check below come with every win.
    if (m_Result.IsBestScore()) {
        m_ShareBtn->Object().SetActive(LoginManager::Instance()->m_LoginState == LoginManager::LoginState::Guest);
        FxStamp::PressOnto(*m_HighScoreParent, TextOf(LocID::id_Win_Highscore));
        AudioManager::Instance()->Play(AudioID_Global::ui_new_best_score);
        AudioManager::Instance()->Play(AudioID_Global::ui_passport_stamp);
    }
    m_CloseBtn->Object().SetActive(true);
    // Called by name, so the string must match the one under which LevelEndPopup::Describe
    // registers the method.
    CallLater("CheckForLowBalanceTracking", LOW_BALANCE_DELAY);
}

void GameWinPopup::ShowCoinsTrail() {
    // Needs the bonus section, from which the flight starts, so the mark of
    // CreateGameBonusSectionCallback must come earlier. FlyCoins also notes that the coins are
    // under way, which FinishCounting reads on leaving.
    FlyCoins().SetAnimTime(TRAIL_TIME);
}

void GameWinPopup::OnClickNext() {
    // With m_Index 7, Next goes on to 8 with the preview, Retry to 7 with the preview, and Quit to
    // 8 without it. The last level isn't treated apart here; its number plus one goes to
    // LevelManager::GoOn as well.
    CloseWindow(PlayedLevel().m_Index + 1, true);
}

void GameWinPopup::OnClickRetry() {
    CloseWindow(PlayedLevel().m_Index, true);
}

void GameWinPopup::OnClickQuit() {
    CloseWindow(PlayedLevel().m_Index + 1, false);
}

void GameWinPopup::OnClickShare() {
    // Sharing isn't a way out: it asks CanLeave like the others but disables no button, so the
    // player can still choose one afterwards.
    if (CanLeave())
        ApplicationManager::Instance()->Share(ApplicationManager::ShareEntryPoint::HighScore);
}

bool GameWinPopup::OnBackButton() {
    // CloseWindow ignores the call while the popup is still arriving or already leaving.
    OnClickQuit();
    return true;
}

}  // namespace voyage
