/*
 * Shows score, clock, card count and stars, and turns changes in the managers into texts, colours
 * and animation triggers. Started subscribes to the score and time events, after which
 * RefreshScore and RefreshTime run by themselves; RefreshCardCount has to be called from outside.
 * A star is won in two steps: Unlock starts its effect, and SetUnlockedStar later changes the
 * picture. Reload puts the stars back to locked.
 */
#include "game/hud/table/in_game_hud_progression_view.h"

#include <algorithm>
#include <string>
#include <utility>

#include "engine/animation/animator.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "game/audio/audio_manager.h"
#include "game/board/cards/card.h"
#include "game/board/scoring/score_manager.h"
#include "game/board/scoring/time_manager.h"
#include "game/board/table/game_board_manager.h"
#include "game/board/table/game_mode_manager.h"
#include "game/core/values/utility.h"
#include "game/player/level_manager.h"

namespace voyage {
namespace {

constexpr int WARNING_TIME = 10;  // seconds left

// the parts of the bar's width that show no score and the score of the star
constexpr float BAR_AT_START = 0.17f;
constexpr float BAR_AT_STAR = 0.83f;
// The part of the star's score from which the bar takes its full colour, a little below 1.
constexpr float ALMOST_THERE = 0.99f;

}  // namespace

void InGameHUDProgressionView::Describe(Members& members) {
    members.Field("m_LockedStarBig", m_LockedStarBig);
    members.Field("m_LockedStarSmall", m_LockedStarSmall);
    members.Field("m_UnlockedStarBig", m_UnlockedStarBig);
    members.Field("m_UnlockedStarSmall", m_UnlockedStarSmall);
    members.Field("m_StarsPanel", m_StarsPanel);
    members.Field("m_CompletionStar", m_CompletionStar.m_Icon);
    members.Field("m_TimeStar", m_TimeStar.m_Icon);
    members.Field("m_ScoreStar", m_ScoreStar.m_Icon);
    members.Field("m_FxCompletedStar", m_CompletionStar.m_Fx);
    members.Field("m_FxTimeStar", m_TimeStar.m_Fx);
    members.Field("m_FxScoreStar", m_ScoreStar.m_Fx);
    members.Field("m_ScoreBar", m_ScoreBar);
    members.Field("m_ScoreBarColor_0_99", m_ScoreBarColor_0_99);
    members.Field("m_ScoreBarColor_100", m_ScoreBarColor_100);
    members.Field("m_ScoreBarColor_Inactive", m_ScoreBarColor_Inactive);
    members.Field("m_ScoreText", m_ScoreText);
    members.Field("m_CardCounts", m_CardCounts);
    members.Field("m_GoldenCardIco", m_GoldenCardIco);
    members.Field("m_NormalCardIco", m_NormalCardIco);
    members.Field("m_Time", m_Time);
    members.Field("m_TimeAnimator", m_TimeAnimator);
    members.Field("m_TimeStarAnimator", m_TimeStarAnimator);
    members.Field("m_TimeBonusFX", m_TimeBonusFX);
    members.Field("m_TimeBonus", m_TimeBonus);
}

void InGameHUDProgressionView::Started() {
    // Landmark levels show no stars.
    m_StarsPanel->SetActive(!LevelManager::Instance()->IsAirportMode());
    m_GoldenCardIco->Object().SetActive(IsGoldCardLevel());
    m_NormalCardIco->Object().SetActive(!IsGoldCardLevel());
    const auto score = ScoreManager::Instance();
    // The events tell of later changes only, so the score is also drawn once by hand below.
    score->m_ScoreChanged.Add({this, &InGameHUDProgressionView::RefreshScore});
    score->m_SetInactive.Add({this, &InGameHUDProgressionView::SetInactive});
    TimeManager::Instance()->m_TimeChanged.Add({this, &InGameHUDProgressionView::RefreshTime});
    RefreshScore(score->GetCurrentScore());
    RefreshCardCount();
}

bool InGameHUDProgressionView::IsGoldCardLevel() const {
    const LevelInfos* level = LevelManager::Instance()->GetSelectedLevel();
    // Without a selected level this is false, and the plain card icon and count are used.
    return level && (level->IsChallengeLevel() || level->m_WinCondition == LevelInfos::WinCondition::GoldCard);
}

void InGameHUDProgressionView::RefreshScore(int i_CurrentScore) {
    const float part = ScoreManager::Instance()->GetScorePerc();
    // No score fills 0.17 of the bar, half of the star's score 0.17 + 0.5 * 0.66 = 0.5, and all of
    // it 0.83.
    m_ScoreBar->SetFill(BAR_AT_START + part * (BAR_AT_STAR - BAR_AT_START));
    m_ScoreBar->SetColor(part < ALMOST_THERE ? m_ScoreBarColor_0_99 : m_ScoreBarColor_100);
    m_ScoreText->SetText(Utility::GetAmountAsString(i_CurrentScore));
}

void InGameHUDProgressionView::SetInactive() {
    // Changes the colour alone. A later RefreshScore would paint the bar in its usual colours
    // again.
    m_ScoreBar->SetColor(m_ScoreBarColor_Inactive);
}

void InGameHUDProgressionView::RefreshTime() {
    const auto time = TimeManager::Instance();
    // Pulses once, at the first refresh with 10 seconds or less. The flag is not cleared again, so
    // time won back brings no second warning.
    if (!m_TimeAnimatorPlaying && time->GetTimeCount() <= WARNING_TIME) {
        m_TimeAnimatorPlaying = true;
        m_TimeAnimator->SetTrigger("Pulse");
    }
    // The exchange stores the new state and returns the old one, so the triggers fire on a change
    // and not at each tick. Still follows when the time star can be had again after it was lost.
    if (const bool isOver = !time->IsStarUnlocked(); std::exchange(m_IsTimeOver, isOver) != isOver)
        for (const auto& animator : {m_TimeAnimator, m_TimeStarAnimator})
            animator->SetTrigger(isOver ? "Over" : "Still");
    m_Time->SetText(time->GetCurrentTime());
}

void InGameHUDProgressionView::RefreshCardCount() {
    const auto& cards = GameBoardManager::Instance()->m_CardsOnBoard;
    const bool onlyGold = IsGoldCardLevel();
    // With 30 cards on the board, 4 of them gold, a gold card level shows 4 and any other level
    // 30.
    m_CardCounts->SetText(std::to_string(
        std::ranges::count_if(cards, [&](const auto& card) { return !onlyGold || card->m_CardInfos.m_IsGoldCard; })));
}

void InGameHUDProgressionView::Star::Unlock() {
    // The effect plays only on the step from locked to unlocked, so calling this again does no
    // harm.
    if (!m_IsUnlocked)
        m_Fx->SetTrigger("IN");
    m_IsUnlocked = true;
}

void InGameHUDProgressionView::Star::Lock(const Sprite& icon) {
    // A star that was never won has nothing to take away, but its picture is set in either case.
    if (m_IsUnlocked)
        m_Fx->SetTrigger("OUT");
    m_IsUnlocked = false;
    m_Icon->SetSprite(icon);
}

void InGameHUDProgressionView::WinGame() {
    m_CompletionStar.Unlock();
    // The time star needs time left at the moment of winning, while the completion star comes with
    // any win.
    if (TimeManager::Instance()->IsStarUnlocked())
        m_TimeStar.Unlock();
    CheckScoreStarUnlock();
}

void InGameHUDProgressionView::ShowTimeBonus(int i_Points) {
    m_TimeBonus->SetText("+" + Utility::GetAmountAsString(i_Points));
    m_TimeBonusFX->SetTrigger("IN");
}

void InGameHUDProgressionView::CheckScoreStarUnlock() {
    // Calls after the score manager is gone do nothing.
    if (ScoreManager::Exists() && ScoreManager::Instance()->IsStarUnlocked())
        m_ScoreStar.Unlock();
}

void InGameHUDProgressionView::RemoveScoreStar() {
    m_ScoreStar.Lock(m_LockedStarBig);
}

void InGameHUDProgressionView::SetUnlockedStar(LevelInfos::StarFlag i_StarFlag) {
    // Changes the picture alone; m_IsUnlocked was already set by Unlock. The score star is the big
    // one and takes the big sprite.
    if (i_StarFlag == LevelInfos::StarFlag::ScoreStar)
        m_ScoreStar.m_Icon->SetSprite(m_UnlockedStarBig);
    else if (i_StarFlag == LevelInfos::StarFlag::TimeStar)
        m_TimeStar.m_Icon->SetSprite(m_UnlockedStarSmall);
    else if (i_StarFlag == LevelInfos::StarFlag::CompletionStar)
        m_CompletionStar.m_Icon->SetSprite(m_UnlockedStarSmall);
    // Plays for whatever flag is passed, also one that matches no star above.
    AudioManager::Instance()->Play(AudioID_Global::ui_star_in);
}

void InGameHUDProgressionView::Reload() {
    GameModeManager::Instance()->PlayMode();
    // Stars won before play their way out here, the others just get the locked picture. The score
    // star needs the big one, as in RemoveScoreStar.
    m_CompletionStar.Lock(m_LockedStarSmall);
    m_TimeStar.Lock(m_LockedStarSmall);
    m_ScoreStar.Lock(m_LockedStarBig);
}

}  // namespace voyage
