/*
 * Writes JSON values as text, parses them again and converts between their types. The tests hold
 * the written form to the character, since a value read back must write the same text. They also
 * cover where a parse error is reported, how conversions round, clamp and fall back, in what order
 * members stand, and how long a very large object takes to read.
 */
#include "engine/data/json.h"

#include <ctime>

#include <gtest/gtest.h>

namespace voyage {
namespace {

TEST(Json, ReadsBackWhatItWrote) {
    // The values are those that are easily spoiled on the way: the long is odd and above 2^53, so
    // a double couldn't hold it; 0.1f must not show the digits it gains as a double; and 2.0 keeps
    // its point, so that it isn't read back as a whole number.
    const Json value = Json::Object({{"long", std::int64_t{5248820354427387905}},
                                     {"int", -7},
                                     {"float", 0.1f},
                                     {"double", 1.0 / 3},
                                     {"whole", 2.0},
                                     {"text", "a\"\\\n\x01 \xE2\x82\xAC"},
                                     {"none", {}},
                                     {"list", Json::List({true, Json::List(), Json::Object()})}});
    const std::string text = value.Write();
    EXPECT_EQ(text, R"({"long":5248820354427387905,"int":-7,"float":0.1,"double":0.3333333333333333,"whole":2.0,)"
                    R"("text":"a\"\\\n\u0001 €","none":null,"list":[true,[],{}]})");
    const auto read = Json::Parse(text);
    ASSERT_TRUE(read);
    EXPECT_EQ(read->Write(), text);
    EXPECT_EQ(Json::Parse(value.WriteForPeople())->Write(), text);
    EXPECT_EQ((*read)["float"].AsFloat(), 0.1f);
    EXPECT_EQ((*read)["int"].GetType(), Json::Type::LONG);
}

TEST(Json, TellsWhereAnErrorIs) {
    JsonError error;
    EXPECT_FALSE(Json::Parse("{\n  \"a\": 1,\n  \"b\": ?\n}", &error));
    EXPECT_EQ(error.m_Line, 3);
    // Lines and columns count from 1: two spaces, "b", the colon and a space fill columns 1 to 7.
    EXPECT_EQ(error.m_Column, 8);
    EXPECT_FALSE(error.m_Reason.empty());
    // Among these are bytes that aren't UTF-8 and 100,000 open brackets, which a parser that calls
    // itself for each level must refuse before its stack runs out.
    for (const std::string& text : {std::string(), std::string("{\"a\":1"), std::string("[1] 2"),
                                    std::string("\"\xFF\""), std::string(100000, '[')})
        EXPECT_FALSE(Json::Parse(text));
}

TEST(Json, Conversions) {
    EXPECT_EQ(Json(3.9).AsInt(), 3);
    EXPECT_EQ(Json(-1e30).AsLong(), INT64_MIN);
    // 2^40 doesn't fit, so the nearest int is given and not the lowest 32 bits, which would be 0.
    EXPECT_EQ(Json(std::int64_t{1} << 40).AsInt(), INT32_MAX);
    EXPECT_EQ(Json(" 12 ").AsInt(), 12);
    // A text with a fraction is no whole number and gives the fallback, whereas the number 3.9
    // above is cut to 3.
    EXPECT_EQ(Json("12.5").AsInt(7), 7);
    EXPECT_EQ(Json("12.5").AsFloat(), 12.5f);
    EXPECT_TRUE(Json("True").AsBool());
    EXPECT_EQ(Json(5).AsText(), "5");
    EXPECT_EQ(Json::List().AsText("-"), "-");
}

TEST(Json, MembersKeepTheirPlace) {
    Json object;
    object.Set("b", 1);
    object.Set("a", 2);
    object.Set("b", 3);
    EXPECT_EQ(object.Write(), R"({"b":3,"a":2})");
    EXPECT_TRUE(object["B"].IsNone());
    EXPECT_EQ(object, *Json::Parse(R"({"a":2,"b":3})"));
    object.Remove("b");
    EXPECT_FALSE(object.Has("b"));
}

TEST(Json, ReadsAnObjectOfAnySizeInATimeThatFits) {
    std::string text = "{";
    for (int i = 0; i < 300'000; ++i)
        text += '"' + std::to_string(i % 150'000) + "\":" + std::to_string(i) + ",";
    // Puts the closing brace in place of the last comma.
    text.back() = '}';
    const std::clock_t start = std::clock();
    const Json object = Json::Parse(text).value();
    EXPECT_LT(std::clock() - start, 2 * CLOCKS_PER_SEC);
    EXPECT_EQ(object.Count(), 150'000u);
    EXPECT_EQ(object.Members()[7], (JsonMember{"7", 150'007}));  // the last of a name counts
}

}  // namespace
}  // namespace voyage
