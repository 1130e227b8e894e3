/*
 * Checks that mistakes in the delivered live content are reported in words that help to mend them.
 * Each check copies the four shipped files into the engine's data folder, changes one piece of
 * text in one of them and runs CheckDeliveries on the copy. The messages are then matched by the
 * file they begin with and by a part of their wording. Since the tests start from the real
 * content, they also hold that content to the rules: unchanged, it must give no message at all.
 */
#include "game/liveops/check/delivery_check.h"

#include <gmock/gmock.h>

#include "engine/content/content_folder.h"
#include "engine/data/files.h"
#include "game/core/values/string_extension.h"
#include "game/liveops/leanplum_manager.h"
#include "tests/core/game_fixture.h"

namespace voyage {
namespace {

class DeliveryCheckTest : public GameTest {
protected:
    /// The shipped files, but for one mistake.
    std::vector<std::string> CheckWith(const std::string& file, const std::string& text, const std::string& mistake) {
        // The copies go below the engine's data folder, so the shipped files stay as they are.
        // Each call writes all four again, which removes the mistake of the call before.
        const auto folder = m_Engine->GetOptions().m_Data / "content";
        for (const char* name :
             {"liveops/variables.json", "liveops/seasons.json", "liveops/messages.json", "texts/live_en.txt"}) {
            // The path is relative, so the tests have to run from the folder that holds content. A
            // file that can't be read throws here, as value() has nothing to give.
            const std::string shipped = Files::Read(std::filesystem::path("content") / name).value();
            // When the shipped text is edited, a snippet of the table may vanish from it. The
            // mistake would then not get in, and this says so instead of leaving only a missing
            // message to puzzle over.
            EXPECT_TRUE(name != file || shipped.find(text) != shipped.npos) << "the file has changed: " << text;
            Files::Write(folder / name, name == file ? StringExtension::Replace(shipped, text, mistake) : shipped);
        }
        return CheckDeliveries(ContentFolder(folder));
    }

    Ref<LeanplumManager> m_Manager = LeanplumManager::Instance();
};

TEST_F(DeliveryCheckTest, NamesWhatCannotWork) {
    // Each row names a file, a snippet of it, what replaces the snippet and words the report must
    // contain. Snippets have to match the shipped file to the letter. Some mistakes are subtle:
    // "Coins,3,000" splits at the comma in the number, "31/12/2090" puts the day before the month,
    // and a range of 2 to 3 turned into 4 leaves a condition that no "n" can meet. Others show
    // only across files, as when a renamed icon variable leads to an event that no message
    // answers. An empty replacement takes the goods out of an offer.
    const struct {
        const char *m_File, *m_Text, *m_Mistake, *m_Told;
    } cases[] = {
        {"liveops/messages.json", "letter_captain.svg", "letter_capitain.svg", "no \"letter_capitain.svg\""},
        {"liveops/messages.json", "Joker,1", "Jokerr,1", "goods such as"},
        {"liveops/messages.json", "Joker,1", "Joker,1;deck,99", "no deck 99"},
        {"liveops/messages.json", "Coins,300", "Coins,3,000", "goods such as"},
        {"liveops/messages.json", "\"after\": \"Level: Complete\"", "\"after\": \"Level: Completed\"",
         "no event \"Level: Completed\", did you mean \"Level: Complete\"?"},
        {"liveops/messages.json", "\"times\": 1", "\"time\": 1", "did you mean \"times\"?"},
        {"liveops/messages.json", "{\"Current Progression\": {\"least\": 35}}", "{\"Progress\": {\"least\": 35}}",
         "no fact \"Progress\""},
        {"liveops/messages.json", "{\"least\": 35}", "35", "needs \"is\", \"least\" or \"most\""},
        {"liveops/messages.json", "\"least\": 35", "\"lest\": 35", "did you mean \"least\"?"},
        {"liveops/messages.json", "\"least\": 35", "\"least\": \"35\"", "a number, without quotes"},
        {"liveops/messages.json", "\"Can Be Rated\": {\"is\": true}", "\"Can Be Rated\": {\"is\": \"true\"}",
         "true or false, without quotes"},
        {"liveops/messages.json", "\"Rating Date\": {\"is\": null}", "\"Rating Date\": {\"most\": 5}",
         "is for numbers"},
        {"liveops/messages.json", "\"least\": 2, \"most\": 3", "\"is\": 4", "no \"n\" can be like this"},
        {"liveops/messages.json", "\"1\": \"From Rio\"", "\"one\": \"From Rio\"", "a number above the one before it"},
        {"liveops/messages.json", "postcard_{n}", "under_a_seat", "a \"Tracking UID\" of its own"},
        {"liveops/messages.json", "__name__", "name", "an action needs its \"__name__\""},
        {"liveops/messages.json", "\"Game Location\": \"map\"", "\"Game Location\": \"mapp\"", "a location such as"},
        {"liveops/messages.json", "{Current Daily Streak}", "{Daily Streak}", "no fact \"Daily Streak\""},
        {"liveops/messages.json", "\"Thank you\"", "[\"Thank you\"]", "should be a text, in quotes"},
        {"liveops/messages.json", "flyby,2;thunderbolt,3;joker,5;coin,45000", "", "the offer doesn't come"},
        {"liveops/messages.json", "\"Act Reward\"", "\"Act Gift\"", "no action \"Act Gift\""},
        {"liveops/messages.json", "\"Act Reward\"", "\"Act Open URL\"", "does nothing without its \"URL\""},
        {"liveops/messages.json", "\"Act Reward\"", "\"Act Open URL\", \"URL\": \"example.com\"", "an address such as"},
        {"liveops/messages.json", "\"Act Reward\"", "\"Act Purchase\"", "without its \"Product Android ID\""},
        {"liveops/messages.json", "\"Button 01.Image\"", "\"Button 02.Enabled\": \"True\", \"Button 01.Image\"",
         "without an \"Button 02.Action\""},
        {"liveops/messages.json", "\"Title.Text\"", "\"Titel.Text\"", "did you mean \"Title.Text\"?"},
        {"liveops/messages.json", "\"IAMItemsSale\"", "\"IAMItemSale\"", "did you mean \"IAMItemsSale\"?"},
        {"liveops/messages.json", "\"hoursBetween\": 20", "\"hoursBetween\": 999999999", "can't be 999999999"},
        {"liveops/seasons.json", "\"days\": 7", "\"days\": 9999999", "can't be 9999999"},
        {"liveops/variables.json", "Coin Cost\": 2500", "Coin Cost\": 25000000000", "less than 100000000"},
        {"liveops/variables.json", "\"Worlds.2 - Rio Is Active\": true", "\"Worlds.2 - Rio Is Active\": \"true\"",
         "true or false, without quotes"},
        {"liveops/variables.json", "\"Worlds.2 - Rio Is Active\"", "\"Worlds.2 - Rio Active\"", "no such variable"},
        {"liveops/variables.json", "Coins Multiplier\": ", "Coins Multiplier\": -", "0 or more"},
        {"liveops/variables.json", "Coin Cost\": 2500", "Coin Cost\": 2500.5", "a whole number"},
        {"liveops/messages.json", "Coin Discount Percent\": 10", "Coin Discount Percent\": 100", "less than 100"},
        {"liveops/variables.json", "01/01/2090 00:00", "31/12/2090 00:00", "a date, month first"},
        {"liveops/variables.json", "HUD.Start Time\": \"01/01/2020", "HUD.Start Time\": \"01/01/2091",
         "ends before it begins"},
        {"liveops/variables.json", "3h,0m", "3 hours", "a time such as"},
        {"liveops/variables.json", "joker,3;freeplay,5;coin,12000", "", "the store hides it"},
        {"liveops/variables.json", "{\n", "{\n\"Quest.Settings.Reset Date\": \"01/01/2027 00:00\",\n", "ends no quest"},
        {"liveops/variables.json", "tile_passport.svg", "tile_passprot.svg", "no \"tile_passprot.svg\""},
        {"liveops/variables.json", "event_01,", "event_1,", "no \"event_1\""},
        {"liveops/variables.json", "PKG_TICKETS_0099,", "PKG_TICKETS_099,", "no \"PKG_TICKETS_099\""},
        {"liveops/variables.json", "Paris,10", "Pariss,10", "a level such as"},
        {"liveops/variables.json", "Paris,10", "Paris-Landmarkk,10", "a level such as"},
        {"liveops/variables.json", "Paris,12", "Paris-Landmark,12", "a level of a city"},
        {"liveops/variables.json", "Rio,27", "Rio,99", "only 40 levels"},
        {"liveops/variables.json", "parcel_Paris_7", "parcel_Paris_3", "another parcel has this name"},
        {"liveops/variables.json", "Box Card,", "Bocks,", "obstacles such as"},
        {"liveops/variables.json", "Spade,Clubs", "Spade,Clups", "cards such as"},
        {"liveops/variables.json", "Voyage List\": \"Any\"", "Voyage List\": \"Moscow\"", "cities such as"},
        {"liveops/variables.json", "\"SERIE\"", "\"ROW\"", "all, day, rolling or serie"},
        {"liveops/variables.json", "\"APP_LAUNCH\"", "\"START\"", "MAP or APP_LAUNCH"},
        {"liveops/variables.json", "\"ExtraCard\"", "\"ExtraCart\"", "goods such as"},
        {"liveops/seasons.json", "EN;Air Mail", "Air Mail", "words after their language"},
        {"liveops/seasons.json", "EN;Air Mail", "EN;Air; Mail", "words after their language"},
        {"liveops/seasons.json", "hunt_suitcase_{n}", "hunt_suitcase_{m}", "what no season has"},
        {"liveops/seasons.json", "tokens/postcards.svg", "tokens/postcard.svg", "no \"tokens/postcard.svg\""},
        {"liveops/variables.json", "\"Engagement.Event.Hud Icon.Enabled\"", "\"Engagement.Event.Hud Icon2.Enabled\"",
         "no message answers \"Event Icon2 Clicked\""},
        {"liveops/variables.json", "{\n", "{\n\"Ads.Cooldown\": 5,\n\"Ads.Cooldown\": 6,\n", "only this line counts"},
        {"texts/live_en.txt", "Help.Title =", "Help.Title:", "key = words"},
        {"texts/live_en.txt", "Help.Title =", "Help.Title = A\nHelp.Title =", "only this line counts"},
        {"texts/live_en.txt", "= Help\n", "= <i>Help</i>\n", "the player reads <i>Help</i>"},
        {"texts/live_en.txt", "Help.Title =", "Help.Titel =", "did you mean \"Help.Title\"?"},
        {"texts/live_en.txt", "= Help\n", "= Caf\xE9\n", "live_en.txt:6 Help.Title: it has letters that are not UTF-8"},
    };
    // One message has to fulfil both conditions, the file at its start and the words somewhere in
    // it. Other messages may stand beside it, since one mistake can have several consequences. On
    // failure the replaced text tells which row it was.
    for (const auto& [file, text, mistake, told] : cases)
        EXPECT_THAT(CheckWith(file, text, mistake),
                    testing::Contains(testing::AllOf(testing::StartsWith(file), testing::HasSubstr(told))))
            << mistake;
    // No file has an empty name, so nothing is replaced and the shipped content itself is checked.
    // Without this, a fault already in the content could make a row above pass by accident.
    EXPECT_THAT(CheckWith("", "", ""), testing::IsEmpty());
    // Windows line ends must not be taken for a part of the words.
    EXPECT_THAT(CheckWith("texts/live_en.txt", "\n", "\r\n"), testing::IsEmpty());
    // The three bytes are the UTF-8 byte order mark, which some editors put at the start of a
    // file. The "#" after them is no hexadecimal digit and so ends the last escape; a letter from
    // a to f there would be read as part of it.
    EXPECT_THAT(CheckWith("texts/live_en.txt", "# Texts that", "\xEF\xBB\xBF# Texts that"), testing::IsEmpty());
}

TEST_F(DeliveryCheckTest, TellsTheLine) {
    EXPECT_THAT(CheckWith("liveops/variables.json", "{\n", "{\n\n\"Ads.Cooldown\": 5,\n"),
                testing::ElementsAre(testing::StartsWith("liveops/variables.json:3 Ads.Cooldown: ")));
}

}  // namespace
}  // namespace voyage
