#pragma once

#include "engine/draw/sprite.h"
#include "game/economy/rewards/reward.h"
#include "game/journal/travel_journal_base_panel.h"

namespace voyage {

class Image;
class TravelJournalCollectablesSelector;

/// The collection: a carousel of card backs and one of frames, and below each the one in use. Their lists are built
/// when the tab is first shown: what everybody has, then what souvenirs bring, city by city, and the special ones.
class TravelJournalCollectablesPanel : public TravelJournalBasePanel {
public:
    bool HasNews() const override;
    void Setup(TravelJournalPopup& i_Window) override;
    bool IsBusy() const override { return m_OngoingAction > 0; }
    void Load() override;
    /// A player of the social network is shown with his own picture.
    void ProfilePictureLoaded(Sprite i_Picture);

    void Describe(Members& members) override;

protected:
    void Started() override;

private:
    Routine BuildList(Reward::REWARD_TYPE kind);
    void OnDeckSelected(int i_Index);
    void OnFrameSelected(int i_Index);
    void ShowPreviews();

    Ref<TravelJournalCollectablesSelector> m_DeckSelector;
    Ref<TravelJournalCollectablesSelector> m_FrameSelector;
    Ref<Image> m_DeckBacForPreview;
    Ref<Image> m_SelectedFrame;
    Ref<Image> m_UserIcon;
    int m_OngoingAction = 0;  ///< lists that are being built
};

}  // namespace voyage
