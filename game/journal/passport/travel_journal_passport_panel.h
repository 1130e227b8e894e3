#pragma once

#include <vector>

#include "engine/draw/sprite.h"
#include "engine/draw/text_style.h"
#include "game/journal/travel_journal_base_panel.h"

namespace voyage {

class Animator;
class EventButton;
class FxStamp;
class Image;
class RewardRow;
class Souvenir;
class Text;
class WorldInfos;

/// The passport: one page a city, with its six souvenirs and the rewards of the selected one. Its counter runs from the
/// stars that the player saw last to those that he has; at each souvenir on the way the sticker lands and its rewards
/// are claimed. A sticker follows the counter, not the stars.
class TravelJournalPassportPanel : public TravelJournalBasePanel {
public:
    bool HasNews() const override;
    void Setup(TravelJournalPopup& i_Window) override;
    bool IsBusy() const override { return m_IsStarUnlocking || !m_CanFlipPage || m_IsGivingReward; }
    void Load() override;

    void Describe(Members& members) override;

private:
    // The page
    WorldInfos& World() const;
    void ShowCity();
    void ShowStickers();
    void ShowStars(int count);
    void OnClickPrevious() { TurnTo(m_CurrentPageIndex - 1, "TransitionBack"); }
    void OnClickNext() { TurnTo(m_CurrentPageIndex + 1, "Transition"); }
    void TurnTo(int page, const char* trigger);
    void OnPageFinishedTurning() { m_CanFlipPage = true; }
    void OnClickVoyage();

    // Souvenirs and their rewards
    int SouvenirCount() const;
    /// Of those whose rewards are not claimed, the first that takes more stars than these; -1 for none.
    int FirstUnclaimedAbove(int stars) const;
    bool CanCollect(int souvenir) const;
    void SetSelectedSouvenir();
    void OnClickSouvenir(int i_Souvenir);
    void Select(int souvenir);
    void RefreshCollectReward();
    Routine StartUnlockingNextSouvenirProcess();
    void UnlockSouvenir(int souvenir);
    void OnUnlockSouvenirCompleted();
    void OnClickClaim();
    void CollectReward();
    void OnRewardGiven();
    void OnCollectRewardAnimCompleted();

    std::vector<Ref<Souvenir>> m_StickerItems;
    Ref<Text> m_StarCollectedText;
    Ref<Image> m_StarBar;
    Ref<Image> m_CityPicture;
    const Material* m_ClosedCityMat = nullptr;
    Ref<Text> m_CityName;
    Ref<Animator> m_TransitionAnimator;
    Ref<SceneObject> m_BtnPrevious;
    Ref<SceneObject> m_BtnNext;
    Ref<EventButton> m_BtnVoyage;
    Ref<Animator> m_RewardPanelAnimator;
    Ref<SceneObject> m_RewardView;
    Ref<RewardRow> m_RewardViews;
    Ref<Text> m_RewardTitle;
    Ref<SceneObject> m_BtnClaim;
    Ref<SceneObject> m_RewardCollected;  ///< takes the place of the rewards when all are claimed
    Ref<Text> m_CityNameReward;
    Ref<Image> m_CityStamp;
    Ref<FxStamp> m_CollectStickerCollected;

    int m_CurrentPageIndex = 0;
    int m_ActiveWorldCount = 0;
    int m_SelectedSouvenirIndex = 0;
    bool m_IsStarUnlocking = false;  ///< the counter runs, or a sticker lands
    bool m_CanFlipPage = true;
    bool m_IsGivingReward = false;
};

}  // namespace voyage
