/*
 * Runs the souvenirs of the passport page: choosing a sticker, counting up stars, unlocking and
 * giving rewards. The count stops at the next threshold and unlocks that sticker; when its
 * animation ends the rewards are given, and after the reward animation the count starts again from
 * where it stopped, until the stars are used up. m_IsStarUnlocking and m_IsGivingReward mark the
 * two stages and hide the claim button meanwhile. What has been seen and claimed is kept in the
 * world, not in the panel.
 */
#include <algorithm>

#include "engine/animation/animator.h"
#include "engine/input/input.h"
#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"
#include "engine/ui/text.h"
#include "game/analytics/metrics_manager.h"
#include "game/audio/audio_manager.h"
#include "game/economy/rewards/reward_manager.h"
#include "game/economy/rewards/reward_row.h"
#include "game/hud/level_end/fx_stamp.h"
#include "game/journal/passport/souvenir.h"
#include "game/journal/passport/travel_journal_passport_panel.h"
#include "game/journal/travel_bonus_manager.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "game/social/facebook_achievement_manager.h"
#include "game/social/login_manager.h"
#include "game/storage/localization_manager.h"

namespace voyage {
namespace {

constexpr float SECONDS_A_STAR = 0.1f;
constexpr const char* SOUVENIRS_OF_THE_DAY = "VideoLifeViewsPerDayCount";  // reports know it by this name

std::vector<Reward> RewardsOf(const WorldInfos& world, int souvenir) {
    std::vector<Reward> rewards;
    // A souvenir without a row of rewards gets an empty list. The result is a copy, so dropping
    // the empty entries leaves the world's data alone.
    if (souvenir < std::ssize(world.m_Rewards))
        rewards = world.m_Rewards[souvenir];
    std::erase_if(rewards, [](const Reward& reward) { return reward.m_RewardType == Reward::REWARD_TYPE::none; });
    return rewards;
}

void ReportSouvenir(const WorldInfos& world) {
    UserAttributesData& attributes = SavedGame().m_UserAttributesData;
    attributes.IncrementValue(SOUVENIRS_OF_THE_DAY, 1);
    // m_NewSouvenir counts from 0 and the report from 1, so 2 is reported as "_Souvenir_3". This
    // has to run before OnUnlockSouvenirCompleted sets it back to -1.
    const int number = world.m_NewSouvenir + 1;
    MetricsManager::Instance()->TrackCollectSouvenir(world.m_Name + "_Souvenir_" + std::to_string(number),
                                                     attributes.GetValue(SOUVENIRS_OF_THE_DAY));
}

}  // namespace

int TravelJournalPassportPanel::SouvenirCount() const {
    // The smaller of the two, so that an index below it is valid for both the data and the
    // stickers.
    return static_cast<int>(std::min(World().m_CollectionItem.m_ItemsInfo.size(), m_StickerItems.size()));
}

int TravelJournalPassportPanel::FirstUnclaimedAbove(int stars) const {
    const WorldInfos& world = World();
    // Strictly above: with thresholds 10, 20 and 30 and only the first claimed, 20 stars give
    // position 2, while -1 gives position 1, the first unclaimed of all. Callers pass -1 to ask
    // whether anything is left.
    for (int i = 0; i < SouvenirCount(); ++i)
        if (!world.IsSouvenirStateCollected(i) && world.m_CollectionItem.m_ItemsInfo[i].m_UnlockAt > stars)
            return i;
    return -1;
}

bool TravelJournalPassportPanel::CanCollect(int souvenir) const {
    const WorldInfos& world = World();
    // The count is checked first, as it guards the access by index. Callers must not pass a
    // negative position.
    return souvenir < SouvenirCount() && world.m_CollectionItem.m_ItemsInfo[souvenir].m_IsUnlocked &&
           !world.IsSouvenirStateCollected(souvenir);
}

/// The first whose rewards are not claimed. While they wait, no other can be looked at.
void TravelJournalPassportPanel::SetSelectedSouvenir() {
    // With everything claimed the result is -1, and the first sticker is selected instead.
    const int first = std::max(FirstUnclaimedAbove(-1), 0);
    for (const auto& sticker : m_StickerItems)
        sticker->EnableSouvenir(!CanCollect(first));
    Select(first);
}

void TravelJournalPassportPanel::OnClickSouvenir(int i_Souvenir) {
    if (!IsBusy())
        Select(i_Souvenir);
}

void TravelJournalPassportPanel::Select(int souvenir) {
    // Unlike OnClickSouvenir this doesn't check for busy, because the unlocking itself selects
    // stickers while it runs.
    m_SelectedSouvenirIndex = souvenir;
    for (int i = 0; i < std::ssize(m_StickerItems); ++i)
        m_StickerItems[i]->SetSelected(i == souvenir);
    m_RewardViews->SetRewards(RewardsOf(World(), souvenir));
    RefreshCollectReward();
    m_RewardPanelAnimator->SetTrigger("Init");
}

void TravelJournalPassportPanel::RefreshCollectReward() {
    const bool isCompleted = FirstUnclaimedAbove(-1) < 0;
    m_RewardView->SetActive(!isCompleted);
    m_RewardCollected->SetActive(isCompleted);
    m_CollectStickerCollected->Object().SetActive(isCompleted);
    if (isCompleted)
        return m_CollectStickerCollected->StartInAnim();

    // Rewards that can be collected still don't show the button while stars are counted or a
    // reward is on its way.
    const bool isWaiting = CanCollect(m_SelectedSouvenirIndex) && !m_IsStarUnlocking && !m_IsGivingReward;
    const LocID title = isWaiting                                              ? LocID::id_Passport_Reward_Claim
                        : World().IsNextItemToCollect(m_SelectedSouvenirIndex) ? LocID::id_Passport_Reward_Next
                                                                               : LocID::id_Passport_Reward_Title;
    m_RewardTitle->SetText(TextOf(title));
    m_BtnClaim->SetActive(isWaiting);
}

/// Counts up to the next souvenir, or as far as the stars go, and at once when the player taps or goes back.
Routine TravelJournalPassportPanel::StartUnlockingNextSouvenirProcess() {
    // A negative last seen amount counts as 0.
    const int seen = std::max(World().m_LastSeenStarAmount, 0), stars = World().GetCurrentStarAmount(false);
    if (seen < stars) {
        const int next = FirstUnclaimedAbove(seen);
        const bool reachesNext = next >= 0 && World().m_CollectionItem.m_ItemsInfo[next].m_UnlockAt <= stars;
        // With 12 stars seen, 25 owned and unclaimed thresholds of 15 and 30, the count stops at
        // 15. The next run goes from 15 to 25 and unlocks nothing.
        const int target = reachesNext ? World().m_CollectionItem.m_ItemsInfo[next].m_UnlockAt : stars;
        // Set before the first wait, so that the claim button stays hidden while the window is
        // still opening.
        m_IsStarUnlocking = true;
        while (IsOpening())
            co_await NextFrame();
        float counted = 0;
        for (int shown = seen; shown < target;) {
            co_await NextFrame();
            const bool hasSeenEnough = Input::Get().WasPressed() || Input::Get().WasBackPressed();
            counted += Time::Delta() / SECONDS_A_STAR;
            // Time is cut to whole stars: after 0.25 seconds two are added. The limit keeps a long
            // frame from passing the target.
            shown = hasSeenEnough ? target : std::min(seen + static_cast<int>(counted), target);
            ShowStars(shown);
        }
        // Stored before the unlocking, so that the next run looks for thresholds above this one.
        World().m_LastSeenStarAmount = target;
        // m_IsStarUnlocking stays set on this way out, and m_NewSouvenir isn't cleared yet;
        // OnUnlockSouvenirCompleted does both.
        if (reachesNext)
            co_return UnlockSouvenir(next);
        m_IsStarUnlocking = false;
        RefreshCollectReward();
    }
    // The map opens no level while a souvenir is announced, so one that has no sticker left to land is forgotten.
    World().m_NewSouvenir = -1;
}

void TravelJournalPassportPanel::UnlockSouvenir(int souvenir) {
    // OnUnlockSouvenirCompleted works on the selected sticker, so the one being unlocked must be
    // selected first.
    if (souvenir != m_SelectedSouvenirIndex)
        Select(souvenir);
    m_StickerItems[souvenir]->Unlock({this, &TravelJournalPassportPanel::OnUnlockSouvenirCompleted});
    ReportSouvenir(World());
    // The sixth souvenir, at position 5, also brings the travel bonus's remaining time down to 0.
    if (souvenir == CollectionItem::MAX_ITEMS - 1)
        TravelBonusManager::Instance()->ForceTimeLeft(0);
    AudioManager::Instance()->Play(AudioID_Global::ui_itemcollection_unlocked);
}

void TravelJournalPassportPanel::OnUnlockSouvenirCompleted() {
    m_IsStarUnlocking = false;
    m_StickerItems[m_SelectedSouvenirIndex]->SetUnlocked(true);
    World().m_NewSouvenir = -1;
    // Rewards follow the animation without a tap. The claim button leads to the same method, for
    // those still waiting from before.
    CollectReward();
}

void TravelJournalPassportPanel::OnClickClaim() {
    if (!IsBusy())
        CollectReward();
}

void TravelJournalPassportPanel::CollectReward() {
    // Once CollectWorldRewards has marked the souvenir as collected, another call ends here and
    // gives nothing twice.
    if (!CanCollect(m_SelectedSouvenirIndex))
        return;
    m_IsGivingReward = true;
    if (LoginManager::Instance()->IsLoggedInWithFacebook()) {
        using Feeds = FacebookAchievementManager::Feeds;
        FacebookAchievementManager::Instance()->UnlockAchievement(
            static_cast<Feeds>(static_cast<int>(Feeds::UnlockSouvenir1) + m_SelectedSouvenirIndex));
    }
    World().CollectWorldRewards(m_SelectedSouvenirIndex);  // first: a free spin opens the wheel before the answer
    RewardManager::Instance()->GiveRewards(RewardsOf(World(), m_SelectedSouvenirIndex),
                                           {this, &TravelJournalPassportPanel::OnRewardGiven}, true,
                                           LocID::id_UnlockSouvenir_RewardTitle);
}

void TravelJournalPassportPanel::OnRewardGiven() {
    SavedGame().UpdateRewardsAvailable(true);
    m_BtnClaim->SetActive(false);
    // m_IsGivingReward stays set until this animation has ended and OnCollectRewardAnimCompleted
    // clears it.
    m_RewardPanelAnimator->SetTrigger("Collect");
}

void TravelJournalPassportPanel::OnCollectRewardAnimCompleted() {
    // Cleared before SetSelectedSouvenir, whose refresh would otherwise hide the claim button for
    // a next souvenir that is waiting.
    m_IsGivingReward = false;
    StartRoutine(StartUnlockingNextSouvenirProcess());
    SetSelectedSouvenir();
    // Nothing left to claim means that the world is complete, and RefreshCollectReward has just
    // started the stamp's animation.
    if (FirstUnclaimedAbove(-1) < 0)
        AudioManager::Instance()->Play(AudioID_Global::ui_passport_stamp);
}

}  // namespace voyage
