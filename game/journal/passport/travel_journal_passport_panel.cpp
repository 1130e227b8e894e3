/*
 * Shows one city's page of the passport and turns between the pages. Setup picks the first page,
 * Load fills it, and TurnTo moves m_CurrentPageIndex, from which World() finds the city for the
 * other methods. Stickers and counter are drawn from the star amount last seen, and Load then
 * starts the routine for the next souvenir. IsBusy blocks page turning and the voyage button while
 * a page turns, the counter runs, a sticker lands or a reward is given.
 */
#include "game/journal/passport/travel_journal_passport_panel.h"

#include <algorithm>

#include "engine/animation/animator.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "game/audio/audio_manager.h"
#include "game/core/widgets/event_button.h"
#include "game/core/windows/window_manager.h"
#include "game/economy/rewards/reward_row.h"
#include "game/hud/level_end/fx_stamp.h"
#include "game/hud/level_end/game_quit_confirmation_popup.h"
#include "game/journal/passport/souvenir.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "game/storage/localization_manager.h"

namespace voyage {
namespace {

/// It lies beside the city's picture.
Sprite StampOf(const Sprite& cityPicture) {
    // The part after the last slash is replaced: a picture named cities/rome/view gives
    // cities/rome/stamp. A name without a slash is kept whole and gets the ending added.
    const std::string& name = cityPicture.Name();
    return Sprite::Named(name.substr(0, name.rfind('/')) + "/stamp");
}

}  // namespace

void TravelJournalPassportPanel::Describe(Members& members) {
    using Panel = TravelJournalPassportPanel;
    TravelJournalBasePanel::Describe(members);
    members.Field("m_StickerItems", m_StickerItems);
    members.Field("m_StarCollectedText", m_StarCollectedText);
    members.Field("m_StarBar", m_StarBar);
    members.Field("m_CityPicture", m_CityPicture);
    members.Field("m_ClosedCityMat", m_ClosedCityMat);
    members.Field("m_CityName", m_CityName);
    members.Field("m_TransitionAnimator", m_TransitionAnimator);
    members.Field("m_BtnPrevious", m_BtnPrevious);
    members.Field("m_BtnNext", m_BtnNext);
    members.Field("m_BtnVoyage", m_BtnVoyage);
    members.Field("m_RewardPanelAnimator", m_RewardPanelAnimator);
    members.Field("m_RewardView", m_RewardView);
    members.Field("m_RewardViews", m_RewardViews);
    members.Field("m_RewardTitle", m_RewardTitle);
    members.Field("m_BtnClaim", m_BtnClaim);
    members.Field("m_RewardCollected", m_RewardCollected);
    members.Field("m_CityNameReward", m_CityNameReward);
    members.Field("m_CityStamp", m_CityStamp);
    members.Field("m_CollectStickerCollected", m_CollectStickerCollected);
    members.Method("OnClickPrevious", &Panel::OnClickPrevious);
    members.Method("OnClickNext", &Panel::OnClickNext);
    members.Method("OnClickVoyage", &Panel::OnClickVoyage);
    members.Method("OnClickSouvenir", &Panel::OnClickSouvenir);
    members.Method("OnClickClaim", &Panel::OnClickClaim);
    members.ClipMethod("Load", &Panel::Load);
    members.ClipMethod("OnPageFinishedTurning", &Panel::OnPageFinishedTurning);
    members.ClipMethod("OnCollectRewardAnimCompleted", &Panel::OnCollectRewardAnimCompleted);
}

bool TravelJournalPassportPanel::HasNews() const {
    return SavedGame().RewardsAvailable() > 0;
}

void TravelJournalPassportPanel::Setup(TravelJournalPopup& i_Window) {
    TravelJournalBasePanel::Setup(i_Window);
    const auto levels = LevelManager::Instance();
    m_ActiveWorldCount = levels->m_LevelData.CountOpenWorlds();
    // SelectedWorld counts from 1, pages from 0. With three open worlds, world 2 gives page 1 and
    // world 5 gives page 2; if either number is 0, the page is 0.
    m_CurrentPageIndex = std::max(std::min(levels->SelectedWorld(), m_ActiveWorldCount) - 1, 0);
}

WorldInfos& TravelJournalPassportPanel::World() const {
    return LevelManager::Instance()->m_LevelData.m_WorldInfos.at(m_CurrentPageIndex);
}

void TravelJournalPassportPanel::Load() {
    // The items are brought up to date before ShowStickers reads which of them are collected.
    World().UpdateItemsState();
    ShowCity();
    ShowStickers();
    ShowStars(World().m_LastSeenStarAmount);
    m_BtnPrevious->SetActive(m_CurrentPageIndex > 0);
    m_BtnNext->SetActive(m_CurrentPageIndex < m_ActiveWorldCount - 1);
    StartRoutine(StartUnlockingNextSouvenirProcess());
    SetSelectedSouvenir();
}

void TravelJournalPassportPanel::ShowCity() {
    const WorldInfos& world = World();
    m_CityName->SetText(TextOf(world.m_PassportName));
    m_CityNameReward->SetText(world.GetName(false));
    // The stamp is set together with the picture because its name is derived from the picture's.
    world.m_CollectionItem.Load(CollectionItem::LOADED_SPRITE::CityPicture,
                                {this, [this](const Sprite& picture, int) {
                                     m_CityPicture->SetSprite(picture);
                                     m_CityStamp->SetSprite(StampOf(picture));
                                 }});
    m_CityPicture->SetMaterial(world.IsWorldUnlocked() ? nullptr : m_ClosedCityMat);
    m_BtnVoyage->SetDisabled(!world.IsWorldUnlocked());
}

void TravelJournalPassportPanel::ShowStickers() {
    const WorldInfos& world = World();
    const Callback<Sprite, int> showPicture(
        this, [this](const Sprite& picture, int i) { m_StickerItems[i]->SetItemIcon(picture); });
    for (int i = 0; i < SouvenirCount(); ++i) {
        const int stars = world.m_CollectionItem.m_ItemsInfo[i].m_UnlockAt;
        // With a price of 12 stars and 10 last seen, the hole stays even if the player owns 14; at
        // 12 seen the sticker shows. A collected souvenir shows its sticker whatever the count.
        m_StickerItems[i]->SetUnlocked(world.m_LastSeenStarAmount >= stars || world.IsSouvenirStateCollected(i));
        m_StickerItems[i]->SetLockedText(std::to_string(stars));
        world.m_CollectionItem.Load(CollectionItem::LOADED_SPRITE::CollectionItemPassport, showPicture, i);
    }
}

void TravelJournalPassportPanel::ShowStars(int count) {
    const int most = World().GetMaxStarAmount(false);
    m_StarCollectedText->SetText(std::to_string(count) + "/" + std::to_string(most));
    // Nine of 36 stars fill 0.25 of the bar. The floor of 1 avoids a division by zero, and the
    // clamp keeps 40 of 36 at a full bar, though the text still says 40/36.
    m_StarBar->SetFill(std::clamp(static_cast<float>(count) / static_cast<float>(std::max(most, 1)), 0.0f, 1.0f));
}

void TravelJournalPassportPanel::TurnTo(int page, const char* trigger) {
    if (page < 0 || page >= m_ActiveWorldCount || IsBusy())
        return;
    // The index changes before the trigger is set, so that Load, which a clip can call, already
    // finds the new city. The panel then stays busy until OnPageFinishedTurning is called.
    m_CurrentPageIndex = page;
    m_CanFlipPage = false;
    m_TransitionAnimator->SetTrigger(trigger);
    AudioManager::Instance()->Play(AudioID_Global::ui_pamphlet_open);
}

void TravelJournalPassportPanel::OnClickVoyage() {
    if (IsBusy() || !World().IsWorldUnlocked())
        return;
    const auto levels = LevelManager::Instance();
    // The player is there only if the page's world is selected, airport mode is off and no world
    // selector is open; then the window just closes.
    const bool isThere = levels->SelectedWorld() == World().m_Index && !levels->IsAirportMode() &&
                         !WindowManager::Instance()->GetWindow(WindowID::WorldSelectorWindow);
    // The world index is copied and the callback is tied to levels, not to the panel, because the
    // window is closed below whatever the answer will be.
    const auto go = [levels, world = World().m_Index] { levels->GoToNormalLevels(world); };
    if (!isThere)
        GameQuitConfirmationPopup::AskBefore({levels.Get(), go});
    m_Window->Close();
}

}  // namespace voyage
