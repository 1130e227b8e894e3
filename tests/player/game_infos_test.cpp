/*
 * Puts saved games through Deserialize as JSON and checks what Serialize writes back, which
 * malformed documents are refused and how version texts compare. The fixture's tests share the one
 * GameInfos of the game, which is reset once the clock has been stopped, so that a written
 * document does not depend on when the test runs. Each of them then loads a document of its own
 * into it. The error codes at the end need no fixture.
 */
#include <fstream>

#include "game/core/run/application_settings.h"
#include "game/journal/travel_bonus_manager.h"
#include "game/player/game_data_manager.h"
#include "game/player/save_game_exception.h"
#include "game/quests/quest_manager.h"
#include "tests/core/game_fixture.h"

namespace voyage {
namespace {

class GameInfosTest : public GameTest {
protected:
    GameInfosTest() {
        DeviceClock::Hold(DateTime(2026, 3, 14, 15, 9, 30, DateKind::UTC));
        m_Infos.Reset();
    }

    /// A document with something in every member, as it is written at the moment at which the clock stands.
    static Json SavedGame() {
        std::ifstream file("tests/player/saved_game.json");
        Json document = *Json::Parse(std::string(std::istreambuf_iterator<char>(file), {}));
        // Stamped with the running version, so that the comparison with Serialize holds for
        // whatever version is built.
        document.Set("AppVersion", ApplicationSettings::GetVersion());
        return document;
    }
    static Json Parse(const char* text) { return *Json::Parse(text); }

    GameInfos& m_Infos = GameDataManager::Instance()->m_GameInfos;
};

TEST_F(GameInfosTest, WritesWhatItHasRead) {
    const Json document = SavedGame();
    Json read = document;
    // Unknown members, at the top and inside a section, are ignored and not written back: the
    // expected document is without them.
    read.Set("FromTheFuture", 1);
    read.Find("PlayerData")->Set("FromTheFuture", 1);
    read.Find("PlayerData")->Set("TokenSessionTotalPlayed", 7);  // every load counts
    m_Infos.Deserialize(read);
    EXPECT_EQ(m_Infos.Serialize().WriteForPeople(), document.WriteForPeople());
}

TEST_F(GameInfosTest, OldDocumentsHoldTheirSectionsAsText) {
    const Json document = SavedGame();
    // Old documents leave these two as they are.
    TravelBonusManager::Instance()->DeserializeV2(document["FFB"]);
    QuestManager::Instance()->DynamicMeter().DeserializeV2(document["TokenDynamicMeterData"]);
    Json old = document;
    // Has to come before the loop, which turns the sections of this copy into texts; a text has no
    // member to set.
    old.Find("PlayerData")->Set("TokenSessionTotalPlayed", 7);
    for (const JsonMember& member : document.Members())
        if (member.m_Value.IsObject())
            old.Set(member.m_Name, old[member.m_Name].Write());
    old.Set("SaveVersion", 1);
    m_Infos.Deserialize(old);
    EXPECT_EQ(m_Infos.Serialize().WriteForPeople(), document.WriteForPeople());
}

TEST_F(GameInfosTest, RefusesWhatCannotBeRead) {
    // An unknown version, content without a version, wrong types, a text section without its
    // closing brace and an unknown state name each have to throw.
    for (const char* document :
         {R"({"SaveVersion": 3})", R"({"PlayerData": {}})", R"({"SaveVersion": 2, "PlayerData": 7})",
          R"({"SaveVersion": 2, "PlayerData": {"Coins": "many"}})",
          R"({"SaveVersion": 2, "UnlockedData": {"TokenUnlockedDecks": [1]}})",
          R"({"SaveVersion": 1, "UserAttributes": "{\"LevelStartTotal\": 5"})",
          R"({"SaveVersion": 2, "PrivateData": {"TokenEventData":
              {"TokenAllTransferData": [{"TokenTransferState": "Stolen"}]}}})"})
        EXPECT_THROW(m_Infos.Deserialize(Parse(document)), std::runtime_error) << document;
    // Under version 0 the PlayerData of 7, which version 2 refuses, does no harm. A version given
    // as text is accepted too.
    for (const char* document : {"{}", R"({"SaveVersion": "2"})", R"({"SaveVersion": 0, "PlayerData": 7})"})
        EXPECT_NO_THROW(m_Infos.Deserialize(Parse(document))) << document;
}

TEST_F(GameInfosTest, KnowsWhichVersionWroteTheDocument) {
    // Versions compare number by number and not as texts: 2.10.0 is newer than 2.9.0, since 10 is
    // more than 9. An empty version counts as older than 2.0.0.
    struct {
        const char* m_Saved;
        const char* m_Wanted;
        bool m_IsUpToDate;
    } cases[] = {{"2.0.3", "2.1.0", false}, {"2.1.0", "2.1.0", true}, {"2.10.0", "2.9.0", true}, {"", "2.0.0", false}};
    for (const auto& [saved, wanted, isUpToDate] : cases) {
        m_Infos.Deserialize(Json::Object({{"SaveVersion", 2}, {"AppVersion", saved}}));
        EXPECT_EQ(m_Infos.AppVersionIsUpToDate(wanted), isUpToDate) << saved << " " << wanted;
    }
}

TEST_F(GameInfosTest, OldTransfersLeaveTheDocument) {
    m_Infos.Deserialize(Parse(R"({"SaveVersion": 2, "PrivateData": {"TokenEventData": {"TokenLastEventTime": 42,
        "TokenAllTransferData": [{"TokenUserID": "anna", "TokenTransferState": "LifeAsked", "TokenTimeStamp": 1}]}}})"));
    const auto& transfers = m_Infos.m_PrivateData.m_EventData.m_AllTransferData;
    ASSERT_EQ(transfers.size(), 1u);
    EXPECT_EQ(transfers[0].m_TransferState, TransferData::TRANSFER_STATE::LifeAsked);
    // The transfer was read and stands in the list, but its time stamp of 1 is long past, so
    // writing leaves it out.
    EXPECT_EQ(m_Infos.Serialize()["PrivateData"].Write(),
              R"({"TokenEventData":{"TokenLastEventTime":42,"TokenAllTransferData":[]}})");
}

TEST(SaveGameException, TellsSupportWhatFailed) {
    EXPECT_EQ(SaveGameException(SaveGameError::SaveGameEmpty).GetErrorMessage(), "016");
    EXPECT_EQ(SaveGameException::FromHttpCode(500).GetErrorMessage(), "019-500");
}

}  // namespace
}  // namespace voyage
