/*
 * Builds the two carousels from the catalogue and the worlds' rewards, and writes the player's
 * choices into the saved game. Setup hands each selector two callbacks: one stores the chosen
 * index, the other redraws the previews. Started launches one BuildList routine for each kind, and
 * the two run side by side with m_OngoingAction counting them. Load clears the news counters and
 * passes the saved indices on, whether or not the lists are filled yet.
 */
#include "game/journal/collection/travel_journal_collectables_panel.h"

#include "engine/ui/image.h"
#include "game/journal/collection/passport_element_view.h"
#include "game/journal/collection/travel_journal_collectables_selector.h"
#include "game/journal/unlockable_manager.h"
#include "game/map/city/level_selector.h"
#include "game/map/city/level_selector_city.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "game/social/facebook_manager.h"

namespace voyage {
namespace {

using Kind = Reward::REWARD_TYPE;

constexpr int DEFAULT_UNLOCKED_DECK_AMOUNT = 3, DEFAULT_UNLOCKED_FRAME_AMOUNT = 4;

struct Item {
    int m_World;
    int m_Index;
    UnlockableInfo m_Info;
};

std::vector<Item> ItemsOf(Kind kind) {
    const auto catalogue = UnlockableManager::Instance();
    const bool isDeck = kind == Kind::deck;
    std::vector<Item> items;
    const auto addIfShown = [&](int world, int index) {
        // Both kinds go through the same steps, and an entry whose info isn't marked as shown is
        // left out.
        if (const auto info = isDeck ? catalogue->GetDeckInfo(index) : catalogue->GetFrameInfo(index); info.m_Shown)
            items.push_back({world, index, info});
    };

    // Decks 0 to 2 and frames 0 to 3 go in without a look at m_Shown, with a default info.
    for (int i = 0; i < (isDeck ? DEFAULT_UNLOCKED_DECK_AMOUNT : DEFAULT_UNLOCKED_FRAME_AMOUNT); ++i)
        items.push_back({PassportElementView::FIRST_ONES, i, {}});
    for (const WorldInfos& world : LevelManager::Instance()->m_LevelData.m_WorldInfos)
        for (const auto& row : world.m_Rewards)
            for (const Reward& reward : row)
                if (!world.m_IsComingSoon && reward.m_RewardType == kind)
                    addIfShown(world.m_Index, reward.m_Index);
    for (int i = 0; i < catalogue->GetSpecialDeckAmount(); ++i)
        addIfShown(PassportElementView::SPECIAL_ONES, UnlockableManager::SPECIAL_ITEM_OFFSET + i);
    return items;
}

}  // namespace

void TravelJournalCollectablesPanel::Describe(Members& members) {
    TravelJournalBasePanel::Describe(members);
    members.Field("m_DeckSelector", m_DeckSelector);
    members.Field("m_FrameSelector", m_FrameSelector);
    members.Field("m_DeckBacForPreview", m_DeckBacForPreview);
    members.Field("m_SelectedFrame", m_SelectedFrame);
    members.Field("m_UserIcon", m_UserIcon);
}

bool TravelJournalCollectablesPanel::HasNews() const {
    return SavedGame().NbNotifDeck() > 0 || SavedGame().NbNotifFrame() > 0;
}

void TravelJournalCollectablesPanel::Setup(TravelJournalPopup& i_Window) {
    TravelJournalBasePanel::Setup(i_Window);
    const Callback<> show(this, &TravelJournalCollectablesPanel::ShowPreviews);
    m_DeckSelector->Init(*this, {this, &TravelJournalCollectablesPanel::OnDeckSelected}, show);
    m_FrameSelector->Init(*this, {this, &TravelJournalCollectablesPanel::OnFrameSelected}, show);
}

void TravelJournalCollectablesPanel::Load() {
    const auto data = GameDataManager::Instance();
    // HasNews reads these two counters, so opening the tab is what makes its mark go away.
    data->m_GameInfos.SetNbNotifDeck(0);
    data->m_GameInfos.SetNbNotifFrame(0);
    data->PromiseSaveGame();
    m_DeckSelector->Refresh(data->PlayerData().m_DeckIndex);
    m_FrameSelector->Refresh(data->PlayerData().m_FrameIndex);
    ShowPreviews();
}

void TravelJournalCollectablesPanel::Started() {
    if (FacebookUser* user = FacebookManager::Instance()->GetConnectedUser())
        FacebookManager::Instance()->DownloadPic(*user, {this, &TravelJournalCollectablesPanel::ProfilePictureLoaded});
    StartRoutine(BuildList(Kind::deck));
    StartRoutine(BuildList(Kind::frame));
}

Routine TravelJournalCollectablesPanel::BuildList(Kind kind) {
    const auto selector = kind == Kind::deck ? m_DeckSelector : m_FrameSelector;
    const std::vector<Item> items = ItemsOf(kind);
    // Raised before the first wait, so that the panel is busy from then until the list is laid
    // out. With both routines under way the count is 2, and IsBusy turns false only after the
    // second has finished.
    ++m_OngoingAction;
    for (const Item& item : items) {
        selector->CreateElement(item.m_World, item.m_Index, item.m_Info);
        // One item a frame spreads the cost of creating them: 20 items take 20 frames.
        co_await NextFrame();
    }
    const auto data = GameDataManager::Instance();
    PlayerData& player = data->PlayerData();
    int& putOff = kind == Kind::deck ? player.m_LastUnlockedDeckIndex : player.m_LastUnlockedFrameIndex;
    // Reads the index of the last unlocked item and resets it to -1 in one step, so the carousel
    // opens at that item once. The save requested below keeps the reset.
    selector->SetupScrollRect(std::exchange(putOff, -1));
    // The profile picture may arrive while items are still being created, and ProfilePictureLoaded
    // reaches just those that exist by then. Taking it again from m_UserIcon covers the later
    // ones.
    selector->SetUsersIcon(m_UserIcon->GetSprite());
    data->PromiseSaveGame();
    --m_OngoingAction;
}

void TravelJournalCollectablesPanel::ProfilePictureLoaded(Sprite i_Picture) {
    // Kept in m_UserIcon as well, from where BuildList takes it when the list is complete.
    m_UserIcon->SetSprite(i_Picture);
    m_FrameSelector->SetUsersIcon(i_Picture);
}

void TravelJournalCollectablesPanel::OnDeckSelected(int i_Index) {
    const auto data = GameDataManager::Instance();
    data->PlayerData().m_DeckIndex = i_Index;
    data->PromiseSaveGame();
}

void TravelJournalCollectablesPanel::OnFrameSelected(int i_Index) {
    const auto data = GameDataManager::Instance();
    data->PlayerData().m_FrameIndex = i_Index;
    data->PromiseSaveGame();
    // There may be no city on screen, and then the stored index is all that changes.
    if (LevelSelectorCity* city = LevelSelector::City())
        city->RefreshFrameTexture();
}

void TravelJournalCollectablesPanel::ShowPreviews() {
    m_DeckBacForPreview->SetSprite(UnlockableManager::Instance()->GetActiveDeck());
    m_SelectedFrame->SetSprite(UnlockableManager::Instance()->GetActiveFrame());
}

}  // namespace voyage
