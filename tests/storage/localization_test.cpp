/*
 * Checks the texts of the game twice: with its real content, where none may be missing, and with a
 * tiny packed content that the fixture writes itself. The second shows how a stored table is
 * decoded and how a text on the screen takes font, size and spacing from the current language.
 */
#include <map>

#include "engine/content/content.h"
#include "engine/data/files.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/text.h"
#include "game/core/run/run_settings.h"
#include "game/storage/loc_id.h"
#include "game/storage/localization_manager.h"
#include "game/storage/text_check.h"
#include "game/storage/tvk_serializer.h"
#include "tests/core/game_fixture.h"

namespace voyage {
namespace {

using LocalizationTest = GameTest;

TEST_F(LocalizationTest, EveryTextOfTheGameIsWritten) {
    // The check that follows is about the current language, so this has to be settled first.
    EXPECT_EQ(LocalizationManager::Instance()->CurrentLang(), LanguageCode::EN);
    EXPECT_EQ(CheckTexts(), std::vector<std::string>{});
}

TEST_F(LocalizationTest, TextsOfSeveralLanguagesInOne) {
    const auto texts = LocalizationManager::Instance();
    EXPECT_EQ(texts->GetStringParse("fr;Bonjour;en;Good*day"), "Good\nday");
    // The text is read in pairs of language and words. The code's case doesn't matter, and of two
    // for the same language the later one counts. Without a pair for the current language the
    // answer is empty.
    EXPECT_EQ(texts->GetStringParse("en;one;EN;two"), "two");
    EXPECT_EQ(texts->GetStringParse("fr;Bonjour"), "");
    EXPECT_EQ(texts->GetStringParse("Hello"), "");
    // An unknown key comes back as it is, so the comparison below shows that a known one has
    // really been translated.
    EXPECT_EQ(texts->Localize("#NO_SUCH_KEY"), "#NO_SUCH_KEY");
    EXPECT_NE(texts->Localize("#GDPR_SCREEN1_HEADER"), "#GDPR_SCREEN1_HEADER");
}

TEST_F(LocalizationTest, OnlyTheOwnServerLetsNothingLeaveTheComputer) {
    GetRunSettings().m_IsOwnServer = true;
    EXPECT_NE(TextOf(LocID::id_Support_Note).find("stay on this computer"), std::string::npos);
    GetRunSettings().m_IsOwnServer = false;
    EXPECT_EQ(TextOf(LocID::id_Support_Note).find("stay on this computer"), std::string::npos);
}

/// A packed game, whose content holds one table.
class PackedTextsTest : public EngineTest {
protected:
    PackedTextsTest() : EngineTest(Packed()) { RegisterGameComponents(m_Engine->Types()); }
    ~PackedTextsTest() override { std::filesystem::remove_all(m_Engine->GetOptions().m_Content); }

private:
    // Static, because it provides the argument of the base and runs before there is an object.
    static Engine::Options Packed() {
        using Texts = std::map<std::string, std::string>;
        BinaryWriter table;
        // Entities are decoded once: "&amp;lt;" becomes "&lt;" and not "<", while the tags around
        // it become real. The star turns into a line break and {0} into the first argument,
        // "time".
        TvkSerializer<Texts, std::string, std::string>::Write(
            table, {{"id_Pause_Title", "Tea &lt;b1&gt;&amp;lt;&lt;/b1&gt;*{0}"}});
        Engine::Options options;
        options.m_Content = std::filesystem::temp_directory_path() / ("voyage_texts_" + std::to_string(getpid()));
        Files::Write(options.m_Content / "languages/EN_0", table.Bytes());
        Files::Write(
            options.m_Content / "templates/styles.xml",
            R"(<Styles><Style name="text" face="Cabin-Bold"/><Style name="narrow" face="Cabin-Regular"/></Styles>)");
        // The same font is listed twice, first for JA and then for EN, so the search must not stop
        // at the first entry that names it. The width for JA is there to show that it isn't
        // applied.
        Files::Write(options.m_Content / "windows/Sign.xml", R"(
            <Node>
              <LocalizationManager>
                <m_LanguageOverwriteFonts>
                  <Font m_TMPFont="text"><m_FontInfos><Info m_LanguageCode="JA" m_NewTMPFont="text"/></m_FontInfos></Font>
                  <Font m_TMPFont="text"><m_FontInfos><Info m_LanguageCode="EN" m_NewTMPFont="narrow"/></m_FontInfos></Font>
                </m_LanguageOverwriteFonts>
              </LocalizationManager>
              <Text with="ReplaceTMPFont" text="id_Pause_Title" size="200 30">
                <m_LanguageModifications>
                  <For m_Language="EN">
                    <m_Modifications>
                      <Set m_Type="Width" m_Value="40"/>
                      <Set m_Type="FontSize" m_Value="10"/>
                      <Set m_Type="LineSpacing" m_Value="2"/>
                    </m_Modifications>
                  </For>
                  <For m_Language="JA"><m_Modifications><Set m_Type="Width" m_Value="90"/></m_Modifications></For>
                </m_LanguageModifications>
              </Text>
            </Node>)");
        return options;
    }
};

TEST_F(PackedTextsTest, ReadsTheTable) {
    const auto texts = LocalizationManager::Instance();
    EXPECT_EQ(texts->GetString(LocID::id_Pause_Title, {"time"}), "Tea <b1>&lt;</b1>\ntime");
    // An ID that the table lacks gives an empty text, unlike the unknown key of Localize.
    EXPECT_EQ(texts->GetString(LocID::id_Pause_Help), "");
    // The null pointer is never followed; its type alone selects the words of LocID.
    EXPECT_EQ(CheckTexts().size(), WordsOf(static_cast<const LocID*>(nullptr)).size() - 2);
}

TEST_F(PackedTextsTest, ATextFitsItselfToTheLanguage) {
    const Text& text = *Instantiate(*Content::Template("Sign")).GetBelow<Text>();
    EXPECT_EQ(text.GetStyle(), FindTextStyle("narrow"));
    EXPECT_EQ(text.Object().Layout().m_Size, Vector2(200, 40));
    // Two lines of size 10 at spacing 2 make 2 * 10 * 2 = 40.
    EXPECT_FLOAT_EQ(text.Lines({0, 0}).m_Size.y, 40);  // two lines
}

}  // namespace
}  // namespace voyage
