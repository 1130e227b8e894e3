/*
 * Reads records from JSON and writes them back, following the members that each record describes.
 * A board holding a list of cards covers nested records, enumerations, vectors and defaults. The
 * tests compare whole texts and whole messages, so order, number format and wording all count.
 */
#include "engine/content/record_json.h"

#include <gtest/gtest.h>

#include "engine/data/json.h"
#include "engine/scene/members.h"

namespace voyage {

enum class TestSuit { SPADE, HEART };
// Found through the type of its argument, so it stands in the namespace of TestSuit; the pointer
// itself is not read.
static const std::vector<EnumerationWord>& WordsOf(const TestSuit*) {
    using enum TestSuit;
    static const std::vector<EnumerationWord> words{{"Spade", SPADE}, {"Heart", HEART}};
    return words;
}

namespace {

struct CardRecord : Record {
    TestSuit m_Suit = TestSuit::SPADE;
    int m_Layer = 4;
    Vector2 m_Place{1, 2};
    bool m_IsGold = false;

    void Describe(Members& members) override {
        members.Field("m_Suit", m_Suit);
        members.Field("m_Layer", m_Layer);
        members.Field("m_Place", m_Place);
        members.Field("m_IsGold", m_IsGold);
    }
};

struct BoardRecord : Record {
    std::string m_Name;
    std::int64_t m_Date = 0;
    std::vector<CardRecord> m_Cards;
    int m_Count = 0;

    void Describe(Members& members) override {
        members.Field("m_Name", m_Name);
        members.Field("m_Date", m_Date);
        members.Field("m_Cards", m_Cards);
        // Described as state and not as a field, so it is missing from the written text.
        members.State("m_Count", m_Count);
    }
};

TEST(RecordJson, ReadsAndWritesByName) {
    BoardRecord board;
    // Names must match in case, so m_name is passed over like m_Unknown. A suit may come as a word
    // or as its number 1. Null and missing values keep the defaults: m_Layer stays 4, and the
    // first card's x stays 1. The date is odd and above 2^53, so going through a double would
    // change it.
    ReadRecord(
        *Json::Parse(
            R"({"m_Date":5248820354427387905,"m_name":"other case","m_Unknown":{},"m_Count":9,)"
            R"("m_Cards":[{"m_Suit":"Heart","m_Place":{"y":-0.5}},{"m_Suit":1,"m_Layer":null,"m_IsGold":true}]})"),
        board);
    const std::string text = R"({"m_Name":"","m_Date":5248820354427387905,"m_Cards":[)"
                             R"({"m_Suit":"Heart","m_Layer":4,"m_Place":{"x":1.0,"y":-0.5},"m_IsGold":false},)"
                             R"({"m_Suit":"Heart","m_Layer":4,"m_Place":{"x":1.0,"y":2.0},"m_IsGold":true}]})";
    EXPECT_EQ(WriteRecord(board).Write(), text);
    BoardRecord copy;
    ReadRecord(*Json::Parse(text), copy);
    EXPECT_EQ(WriteRecord(copy).Write(), text);
}

TEST(RecordJson, TellsWhereAValueDoesNotFit) {
    const std::pair<const char*, const char*> cases[] = {
        {"[]", "an object is expected"},
        {R"({"m_Cards":{}})", "m_Cards: a list is expected"},
        {R"({"m_Cards":[{},{"m_Suit":"heart"}]})", "m_Cards[1].m_Suit: there is no \"heart\""},
        {R"({"m_Cards":[{"m_Layer":"top"}]})", "m_Cards[0].m_Layer: a number is expected"}};
    for (const auto& [text, message] : cases)
        try {
            BoardRecord board;
            ReadRecord(*Json::Parse(text), board);
            // Reached only if nothing was thrown.
            FAIL() << text;
        } catch (const RecordError& error) {
            EXPECT_STREQ(error.what(), message);
        }
}

}  // namespace
}  // namespace voyage
