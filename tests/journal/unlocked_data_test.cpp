/*
 * Checks how newly unlocked decks are counted and how saved id lists are read back.
 */
#include "game/player/game_data_manager.h"
#include "tests/core/game_fixture.h"

namespace voyage {
namespace {

using UnlockedDataTest = GameTest;

TEST_F(UnlockedDataTest, NewOnesAreAnnouncedOnce) {
    GameInfos& infos = SavedGame();
    infos.m_UnlockedData.Reset();
    // Deck 1 is there from the start and the second 5 is a repeat, so 5, 1001 and 1005 make three
    // new ones. Of these, the last two are special.
    for (const int deck : {1, 5, 5, 1001, 1005})
        infos.m_UnlockedData.UnlockDeck(deck);
    EXPECT_EQ(infos.NbNotifDeck(), 3);
    EXPECT_EQ(infos.m_UnlockedData.GetUnlockedSpecialDecks(), 2);
    EXPECT_EQ(infos.m_UnlockedData.GetSpecialUnlockedDecks(), "1001,1005");
    EXPECT_EQ(infos.m_UnlockedData.GetSpecialUnlockedFrames(), "");
}

TEST_F(UnlockedDataTest, ReadsIdsAsTheyAreWritten) {
    using Ids = std::vector<int>;
    struct {
        Json m_Section;
        Ids m_Decks, m_Frames;
    } cases[] = {{Json::Object({{"TokenUnlockedDecks", "0,1,2,1004"}}), {0, 1, 2, 1004}, {0, 1, 2, 3}},
                 {Json::Object({{"TokenUnlockedFrames", ""}}), {0, 1, 2}, {0}},
                 {Json::Object({{"TokenUnlockedFrames", " 4,,seven"}}), {0, 1, 2}, {4, 0, 0}}};
    for (const auto& [section, decks, frames] : cases) {
        UnlockedData unlocked;
        // A list missing from the section keeps its starting ids. In a list that is there, each
        // piece between commas becomes an id, and one that is no number becomes 0: " 4,,seven"
        // gives 4, 0, 0.
        unlocked.DeserializeV2(section);
        EXPECT_EQ(unlocked.m_UnlockedDecks, decks) << section.Write();
        EXPECT_EQ(unlocked.m_UnlockedFrames, frames) << section.Write();
    }
}

}  // namespace
}  // namespace voyage
