/*
 * Fills the three star panels of a level preview. RefreshStars first lets each panel decide
 * between its earned and missing look, then writes what the stars ask for; StartExtraTimeAnim only
 * rewrites the demands, beside an animation. The time shown depends on the boosters in the saved
 * game, not on the level alone.
 */
#include "game/map/preview/level_preview_progression_panel.h"

#include "engine/animation/animator.h"
#include "engine/scene/scene_object.h"
#include "game/core/values/utility.h"
#include "game/map/preview/star_panel.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_infos.h"
#include "game/storage/loc_id.h"
#include "game/storage/localization_manager.h"

namespace voyage {

void LevelPreviewProgressionPanel::Describe(Members& members) {
    members.Field("m_StarsPanel", m_StarsPanel);
    members.Field("m_StarIcons", m_StarIcons);
    members.Field("m_UnlockedStar", m_UnlockedStar);
    members.Field("m_LockedStar", m_LockedStar);
    members.Field("m_FxStar", m_FxStar);
    members.Field("m_TimeAnimator", m_TimeAnimator);
}

void LevelPreviewProgressionPanel::RefreshStars(const LevelInfos& i_Level) {
    for (const auto& star : m_StarsPanel)
        star->UpdateUnlockState(i_Level, m_UnlockedStar, m_LockedStar, *m_FxStar);
    RefreshValues(i_Level);
}

// Touches only icon and texts, never the earned state, so it can run again while the preview is
// open.
void LevelPreviewProgressionPanel::RefreshValues(const LevelInfos& level) {
    const bool isGolden = level.m_WinCondition == LevelInfos::WinCondition::GoldCard;
    const auto icon = static_cast<std::size_t>(isGolden ? StarIcon::GoldenCard : StarIcon::Flag);
    GetStar(Star::Completion)->SetStarIcon(m_StarIcons.at(icon));
    GetStar(Star::Completion)->UpdateText(TextOf(LocID::id_LevelPreview_Completed));
    GetStar(Star::Score)->UpdateText(Utility::GetAmountAsString(level.m_ScoreForStar));

    const BoosterData& boosters = SavedGame().m_BoosterData;
    const bool hasMoreTime = boosters.IsActive(BoosterData::BoosterType::ExtraTime);
    // The booster raises the limit that is shown: a level with 90 seconds and a booster worth 30
    // would show 120 seconds.
    const int seconds = level.m_TimeForStar + (hasMoreTime ? BoosterData::ExtraTime_Time : 0);
    GetStar(Star::Time)->UpdateText(Utility::GetTimeAsStringMinutesSeconds(TimeSpan::FromSeconds(seconds), true));
}

// The booster must already be active in the saved game, since RefreshValues reads it there;
// otherwise the old time is written again.
void LevelPreviewProgressionPanel::StartExtraTimeAnim(const LevelInfos& i_Level) {
    m_TimeAnimator->SetTrigger("Booster");
    RefreshValues(i_Level);
}

}  // namespace voyage
