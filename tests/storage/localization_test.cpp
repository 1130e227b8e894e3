#include <map>

#include "engine/data/files.h"
#include "engine/scene/members.h"
#include "game/storage/localization_manager.h"
#include "game/storage/tvk_serializer.h"
#include "tests/core/game_fixture.h"

namespace voyage {
namespace {

using LocalizationTest = GameTest;

TEST_F(LocalizationTest, EveryTextOfTheGameIsWritten) {
    const auto texts = LocalizationManager::Instance();
    EXPECT_EQ(texts->CurrentLang(), LanguageCode::EN);
    std::string missing;
    for (const auto& word : WordsOf(static_cast<const LocID*>(nullptr)))
        if (word.m_Value != 0 && texts->GetString(word.m_Word).empty())
            missing += std::string(word.m_Word) + " ";
    EXPECT_EQ(missing, "");
}

TEST_F(LocalizationTest, TextsOfSeveralLanguagesInOne) {
    const auto texts = LocalizationManager::Instance();
    EXPECT_EQ(texts->GetStringParse("fr;Bonjour;en;Good*day"), "Good\nday");
    EXPECT_EQ(texts->GetStringParse("en;one;EN;two"), "two");
    EXPECT_EQ(texts->GetStringParse("fr;Bonjour"), "");
    EXPECT_EQ(texts->GetStringParse("Hello"), "");
    EXPECT_EQ(texts->Localize("#NO_SUCH_KEY"), "#NO_SUCH_KEY");
    EXPECT_NE(texts->Localize("#GDPR_SCREEN1_HEADER"), "#GDPR_SCREEN1_HEADER");
}

/// A packed game, whose content holds one table.
class PackedTextsTest : public EngineTest {
protected:
    PackedTextsTest() : EngineTest(Packed()) { RegisterGameComponents(m_Engine->Types()); }
    ~PackedTextsTest() override { std::filesystem::remove_all(m_Engine->GetOptions().m_Content); }

private:
    static Engine::Options Packed() {
        using Texts = std::map<std::string, std::string>;
        BinaryWriter table;
        TvkSerializer<Texts, std::string, std::string>::Write(
            table, {{"id_Pause_Title", "Tea &lt;b1&gt;&amp;lt;&lt;/b1&gt;*{0}"}});
        Engine::Options options;
        options.m_Content = std::filesystem::temp_directory_path() / ("voyage_texts_" + std::to_string(getpid()));
        Files::Write(options.m_Content / "languages/EN_0", table.Bytes());
        return options;
    }
};

TEST_F(PackedTextsTest, ReadsTheTable) {
    const auto texts = LocalizationManager::Instance();
    EXPECT_EQ(texts->GetString(LocID::id_Pause_Title, {"time"}), "Tea <b1>&lt;</b1>\ntime");
    EXPECT_EQ(texts->GetString(LocID::id_Pause_Help), "");
}

}  // namespace
}  // namespace voyage
