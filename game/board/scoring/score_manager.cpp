/*
 * Keeps two scores: m_ScoreToGo, which AddScore changes at once, and m_CurrentScore, which
 * FrameStep moves after it and which decides on the star. Changes of the shown score after Init go
 * through Show, which raises the event and gives or takes back the star. The combo runs beside it:
 * SetCombo starts or restores a streak, while AddCombo and RemoveCombo change it and keep the last
 * entry of m_ComboList in step. Init has to come first for each level, since it clears both halves
 * and sets the multiplier.
 */
#include "game/board/scoring/score_manager.h"

#include <algorithm>
#include <cmath>
#include <cstdint>
#include <cstdlib>
#include <limits>
#include <numeric>

#include "engine/scene/time.h"
#include "game/analytics/metrics_manager.h"
#include "game/audio/audio_manager.h"
#include "game/board/characters/characters_manager.h"
#include "game/board/table/game_board_manager.h"
#include "game/hud/table/in_game_hud_progression_view.h"
#include "game/hud/table/in_game_hud_window.h"
#include "game/hud/tutorials/tutorial_id.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "game/quests/quest_manager.h"

namespace voyage {
namespace {

constexpr float TALLY_SPEED = 150;  // points a second
constexpr int TALLY_MULT = 50;      // as fast again for each so many points that are still to be counted

Ref<InGameHUDProgressionView> FindProgressionView() {
    const auto hud = GameBoardManager::Instance()->Hud();
    return hud ? hud->GetProgressionView() : nullptr;
}

}  // namespace

bool ScoreManager::Init() {
    m_ComboList.clear();
    m_BlueCards = m_BiggestCombo = 0;
    m_CurrentScore = m_ScoreToGo = 0;
    const LevelInfos* level = LevelManager::Instance()->GetSelectedLevel();
    // Without a level the star costs 0 points and so counts as unlocked from the start.
    m_ScoreForStar = level ? level->m_ScoreForStar : 0;
    m_RezuShowed = false;
    auto& boosters = SavedGame().m_BoosterData;
    const bool isDoubled = boosters.IsActive(BoosterData::BoosterType::ScoreMultiplier);
    m_ScoreMultiplier = isDoubled ? 2 : 1;
    if (isDoubled) {
        boosters.ChangeBoosterNumber(BoosterData::BoosterType::ScoreMultiplier, -1, "pre_level");
        MetricsManager::Instance()->TrackUseBooster("Score Multiplier", "booster_score", 1, "in_level",
                                                    GameBoardManager::Instance()->CardMove);
    }
    // Comes after the list was cleared, as it puts in the entry for the first streak.
    SetCombo(0);
    return isDoubled;
}

int ScoreManager::AddScore(const Vector3&, int i_AddScore, SceneObject*, const std::string&, const std::string&,
                           bool i_UseCombo, bool i_UseMultiplier) {
    // The combo must already include the play that is being paid: at 0 it would bring nothing. A
    // card of 25 at combo 3 with the doubling booster gives 25 * 3 * 2 = 150.
    const int points =
        Scoring::PointsFor(i_AddScore, i_UseCombo ? m_Combo : 1) * (i_UseMultiplier ? m_ScoreMultiplier : 1);
    // Added in 64 bits, so that the sum can't overflow before it is clamped. Negative points stop
    // at 0.
    m_ScoreToGo = static_cast<int>(
        std::clamp<std::int64_t>(std::int64_t{m_ScoreToGo} + points, 0, std::numeric_limits<int>::max()));
    AudioManager::Instance()->Play(m_Combo <= 4 ? AudioID_Global::ui_point_appear : AudioID_Global::ui_point_appear1);
    QuestManager::Instance()->Scored(points);
    return points;
}

void ScoreManager::FrameStep() {
    if (m_CurrentScore == m_ScoreToGo)
        return;
    const int left = std::abs(m_ScoreToGo - m_CurrentScore);
    // With 120 points left, 120 / 50 + 1 = 3, which makes 450 points a second. It slows down as
    // the rest shrinks.
    const float speed = static_cast<float>(left / TALLY_MULT + 1) * TALLY_SPEED;
    // The cap keeps the count from running past its goal and swinging back.
    const int step = std::min(static_cast<int>(std::nearbyint(speed * Time::Delta())), left);
    Show(m_CurrentScore + (m_CurrentScore < m_ScoreToGo ? step : -step));
}

void ScoreManager::FinishCounting() {
    if (m_CurrentScore != m_ScoreToGo)
        Show(m_ScoreToGo);
}

void ScoreManager::Show(int score) {
    m_CurrentScore = score;
    // The star is taken back only when the count has arrived, not while it is on its way down.
    // Clearing the flag lets a later rise celebrate again.
    if (m_CurrentScore == m_ScoreToGo && m_RezuShowed && !IsStarUnlocked()) {
        m_RezuShowed = false;
        if (const auto view = FindProgressionView())
            view->RemoveScoreStar();
    }
    m_ScoreChanged.Raise(m_CurrentScore);
    if (!m_RezuShowed && IsStarUnlocked())
        CelebrateStar();
}

void ScoreManager::CelebrateStar() {
    // Set first, because Show comes by again with every step of the count.
    m_RezuShowed = true;
    if (GameBoardManager::Instance()->IsPlaying()) {
        AudioManager::Instance()->Play(AudioID_Global::ui_goodcombo_jingle);
        CharactersManager::Instance()->AddAction(CharactersManager::CHARACTER::Rezu,
                                                 CharactersManager::CHARACTERS_ACTIONS::RezuUnlockStar);
    } else if (const auto view = FindProgressionView())
        view->CheckScoreStarUnlock();
}

float ScoreManager::GetScorePerc() const {
    // Also keeps a star that costs 0 points from causing a division by zero below.
    if (IsStarUnlocked())
        return 1;
    return static_cast<float>(m_CurrentScore) / static_cast<float>(m_ScoreForStar);
}

void ScoreManager::SetCombo(int i_Combo, bool i_CanUpdateQuest) {
    m_CanUpdateQuest = i_CanUpdateQuest;
    m_Combo = i_Combo;
    // A combo of 0 opens a new streak in the list. Other values leave the list alone until the
    // next AddCombo or RemoveCombo writes to its last entry.
    if (i_Combo == 0)
        m_ComboList.push_back(0);
    m_ComboSet.Raise(m_Combo);
}

void ScoreManager::AddCombo(int) {
    m_BiggestCombo = std::max(m_BiggestCombo, ++m_Combo);
    SetRunningStreak();
    m_ComboAdd.Raise(m_Combo);
    // Once a quest has taken this streak, longer combos are not reported until SetCombo allows it
    // again.
    if (m_CanUpdateQuest && QuestManager::Instance()->Combo(m_Combo))
        m_CanUpdateQuest = false;
    if (!GameBoardManager::Exists())
        return;
    const auto board = GameBoardManager::Instance();
    if (m_Combo == STREAK_OF_LESSON)
        board->AddTutorialToShow(TutorialId::TIMED_MARKERS);
    // Combos of 5, 10 and 15 add 1, 2 and 3 markers, 20 again 3, and those between add none.
    board->m_TimeMarkerToAdd += Scoring::MarkersFor(m_Combo);
}

void ScoreManager::RemoveCombo() {
    // The biggest combo is kept as it was, even if this was the play that set it.
    m_Combo = std::max(m_Combo - 1, 0);
    SetRunningStreak();
    m_ComboRemove.Raise(m_Combo);
}

void ScoreManager::SetRunningStreak() {
    if (m_ComboList.empty())
        m_ComboList.push_back(0);
    m_ComboList.back() = m_Combo;
}

int ScoreManager::GetNumberOfStreak() const {
    // Two draws in a row leave an entry of 0, which is no streak.
    return static_cast<int>(std::ranges::count_if(m_ComboList, [](int length) { return length > 0; }));
}

int ScoreManager::GetAverageStreakLength() const {
    const int count = GetNumberOfStreak();
    // Rounded down: streaks of 3, 0 and 4 give 7 / 2 = 3.
    return count > 0 ? std::accumulate(m_ComboList.begin(), m_ComboList.end(), 0) / count : 0;
}

void ScoreManager::Describe(Members& members) {
    members.Field("m_CardScoreValue", m_CardScoreValue);
    members.Field("m_ObstacleScoreValue", m_ObstacleScoreValue);
    members.Field("m_PointsPerSec", m_PointsPerSec);
    members.Field("m_PointsPerLevelCards", m_PointsPerLevelCards);
    members.Field("m_PointsPerHouseCards", m_PointsPerHouseCards);
    members.State("m_CurrentScore", m_CurrentScore);
    members.State("m_ScoreForStar", m_ScoreForStar);
    members.State("m_Combo", m_Combo);
    members.State("m_ComboList", m_ComboList);
}

}  // namespace voyage
