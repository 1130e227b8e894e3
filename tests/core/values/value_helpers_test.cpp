/*
 * Tests the small helpers that turn loose values into what the game works with: JSON results, enum
 * words, texts, durations, amounts, lists, colours and screen shapes. Most tests walk through a
 * table of inputs and expected results and name the input that fails. The countdowns alone run
 * with the engine and the game's content; the others call plain functions.
 */
#include <climits>
#include <cmath>
#include <limits>

#include "engine/data/json.h"
#include "game/core/managers/scene_id.h"
#include "game/core/values/enum_utils.h"
#include "game/core/values/return_extensions.h"
#include "game/core/values/string_extension.h"
#include "game/core/values/utility.h"
#include "game/core/widgets/aspect_ratio.h"
#include "tests/core/game_fixture.h"

namespace voyage {
namespace {

using namespace ReturnExtensions;

TEST(ReturnExtensions, LooseValuesBecomeNumbers) {
    // The smallest int says that there was no number at all, as for null and true. Text that isn't
    // a fitting whole number gives 0 instead.
    constexpr int NOTHING = std::numeric_limits<int>::min();
    // Too large a value ends differently by its kind: text gives 0, a 64-bit integer keeps its
    // lower 32 bits (5,000,000,000 - 4,294,967,296 = 705,032,704), and a double stops at the
    // largest int. Fractions are cut towards zero.
    const std::pair<Json, int> ints[] = {
        {Json(), NOTHING}, {true, NOTHING},       {"12", 12},
        {"12.5", 0},       {"5000000000", 0},     {std::int64_t{5'000'000'000}, 705'032'704},
        {-3.9, -3},        {1e12, 2'147'483'647}, {7, 7}};
    for (const auto& [value, expected] : ints)
        EXPECT_EQ(ResultToInt(value), expected) << value.Write();

    EXPECT_EQ(ResultToFloat("2.5"), 2.5f);
    EXPECT_EQ(ResultToFloat(std::int64_t{5}), 5.0f);
    EXPECT_EQ(ResultToFloat("many"), 0.0f);
    // The stored kind of number matters: a 64-bit 5 becomes a float, but a plain int doesn't, and
    // ResultToDouble refuses the 64-bit one as well.
    EXPECT_TRUE(std::isnan(ResultToFloat(5)));
    EXPECT_TRUE(std::isnan(ResultToDouble(std::int64_t{5})));
    EXPECT_EQ(ResultToLong(-2.5), -2);
    EXPECT_EQ(ResultToUint(-2.5), 0u);
    EXPECT_EQ(ResultToULong("7"), 7u);
}

TEST(ReturnExtensions, LooseValuesBecomeTexts) {
    EXPECT_TRUE(ResultToBool(" True "));
    EXPECT_FALSE(ResultToBool("yes"));
    EXPECT_FALSE(ResultToBool(1));
    EXPECT_EQ(ResultToString(2.5), "2.5");
    // A number on its own isn't turned into text unless it is a double, though inside a list the
    // same 5 becomes "5".
    EXPECT_EQ(ResultToString(5), std::nullopt);
    EXPECT_EQ(ResultToStringArray("a,,b"), (std::vector<std::string>{"a", "", "b"}));
    EXPECT_EQ(ResultToStringArray(Json::List({"a", 5})), (std::vector<std::string>{"a", "5"}));
    EXPECT_EQ(ResultToStringArray(5), std::nullopt);
}

TEST(EnumUtils, FindsWordsAndNumbersHoweverTheyAreWritten) {
    // Case and outer blanks don't matter, 37 is the value of Menu, and a list that begins with
    // Menu is accepted too.
    for (const char* text : {"Menu", "menu", " MENU ", "37", "Menu, ApplicationLauncher"})
        EXPECT_EQ(EnumUtils::GetValueOrDefault(text, SceneID::None), SceneID::Menu) << text;
    EXPECT_EQ(EnumUtils::GetValueOrDefault("Nowhere", SceneID::Gameplay), SceneID::Gameplay);
}

TEST(StringExtension, WordsAndPlaces) {
    EXPECT_EQ(StringExtension::Capitalize("NEW york"), "New York");
    // Inserted text isn't searched again, so the "{1}" that replaces {0} stays as it is; so does
    // {2}, which has no argument.
    EXPECT_EQ(StringExtension::Format("{1} of {0}{2}", {"{1}", "5"}), "5 of {1}{2}");
}

TEST(Utility, DurationsInSeconds) {
    // Parts are split at commas and added up: 2 days and 1 hour are 172,800 + 3,600 = 176,400. A
    // number without a unit adds nothing, and 99999 days, over 8 billion seconds, stop at INT_MAX.
    const std::pair<const char*, int> durations[] = {
        {"7d,0h,0m", 604'800}, {"0h,3m,0s", 180},  {"2D , 1 H", 176'400}, {"-1h", -3600}, {"", 0}, {"90", 0},
        {"+1m\t", 60},         {"99999d", INT_MAX}};
    for (const auto& [text, seconds] : durations)
        EXPECT_EQ(Utility::GetTimeInSeconds(text), seconds) << text;
    // These can't be read at all and give no value, which callers can tell from a duration of 0.
    for (const char* text : {"1h30m", "1.5h", "d"})
        EXPECT_EQ(Utility::GetTimeInSeconds(text), std::nullopt) << text;
}

TEST(Utility, Amounts) {
    const std::pair<int, const char*> amounts[] = {
        {0, "0"}, {999, "999"}, {-1234, "-1,234"}, {-123, "-123"}, {1'234'567, "1,234,567"}};
    for (const auto& [amount, text] : amounts)
        EXPECT_EQ(Utility::GetAmountAsString(amount), text);
    EXPECT_EQ(Utility::GetAmountAsKMBString(1500), "1.5K");
    // The separators count as well: 1234 is shown as "1,234" and so has length 5.
    const std::pair<int, int> lengths[] = {{-5, 1}, {7, 1}, {10, 1}, {99, 2}, {100, 2}, {1234, 5}, {12'345, 6}};
    for (const auto& [amount, length] : lengths)
        EXPECT_EQ(Utility::GetAmountLength(amount), length) << amount;
}

TEST(Utility, ListsAndColours) {
    // The limit counts the old entries that stay: "new" goes in front, the empty entry vanishes, a
    // and b are kept and c falls off.
    EXPECT_EQ(Utility::AddToCommaList("new", "a;;b;c;", 2), "new;a;b;");
    // The three colours run to 255 and the alpha to 1, so 51 becomes 51 / 255 = 0.2.
    EXPECT_EQ(Utility::GetColorFromString("RGBA(255, 51, 0, 0.5)"), (Color{1, 0.2f, 0, 0.5f}));
    EXPECT_EQ(Utility::GetColor("#FF3300"), (Color{1, 0.2f, 0, 1}));
    EXPECT_THROW(Utility::HexToColor("FF33"), std::invalid_argument);
    EXPECT_THROW(Utility::GetColorFromString("RGBA(255, 51)"), std::invalid_argument);
}

using UtilityTexts = GameTest;

TEST_F(UtilityTexts, Countdowns) {
    const auto shown = [](int seconds) { return Utility::GetTimeAsString(TimeSpan::FromSeconds(seconds)); };
    EXPECT_EQ(shown(86'399), "23:59:59");
    EXPECT_EQ(shown(65), "0:01:05");
    EXPECT_TRUE(shown(86'400).starts_with('2'));
    EXPECT_EQ(shown(-1), "");
    // Minutes don't turn into hours here: 7265 seconds are 121 minutes and 5 seconds.
    EXPECT_EQ(Utility::GetTimeAsStringMinutesSeconds(TimeSpan::FromSeconds(7265), true), "121:05");
}

TEST(PVDeviceSize, SortsScreensByShape) {
    // The widest class has no upper end, and its border lies between 2.05 and 2.1.
    const std::pair<float, AspectRatio> screens[] = {{3, AspectRatio::Ratio1959},
                                                     {2.1f, AspectRatio::Ratio1959},
                                                     {2.05f, AspectRatio::Ratio189},
                                                     {16 / 9.0f, AspectRatio::Ratio169},
                                                     {1.2f, AspectRatio::Ratio43}};
    for (const auto& [aspect, ratio] : screens)
        EXPECT_EQ(PVDeviceSize::GetAspectRatio(aspect), ratio) << aspect;
    const auto between = PVDeviceSize::GetDetailedAspectRatio(1.7f);
    EXPECT_EQ(between.Next, AspectRatio::Ratio32);
    // InBetween says how far the screen is on its way to the next class, here a little over a
    // quarter.
    EXPECT_NEAR(between.InBetween, 0.275f, 0.001f);
}

}  // namespace
}  // namespace voyage
