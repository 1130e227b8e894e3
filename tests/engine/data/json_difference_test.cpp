#include "engine/data/json_difference.h"

#include <ctime>

#include <gtest/gtest.h>

namespace voyage {
namespace {

Json Read(std::string_view text) {
    JsonError error;
    auto value = Json::Parse(text, &error);
    EXPECT_TRUE(value) << error.Text() << " in " << text;
    return value.value_or(Json());
}

const std::string LONG(48, 'x');

TEST(JsonDifference, HasTheAgreedFormAndLeadsToTheNewValue) {
    const struct {
        std::string m_From, m_To, m_Difference;
    } cases[] = {
        {R"({"a":1,"b":[1]})", R"({"b":[1],"a":1})", "null"},
        {R"({"a":1,"b":2,"c":{"d":"x","e":0}})", R"({"b":3,"c":{"d":"y","e":0},"f":null})",
         R"({"a":[1,0,0],"b":[2,3],"c":{"d":["x","y"]},"f":[null]})"},
        {R"({"a":[1,2,3,4,5]})", R"({"a":[1,9,3,5,6]})",
         R"({"a":{"_t":"a","_1":[2,0,0],"1":[9],"_3":[4,0,0],"4":[6]}})"},
        {R"({"a":[]})", R"({"a":{}})", R"({"a":[[],{}]})"},
        {R"({"a":"ab)" + LONG + R"("})", R"({"a":"ab)" + LONG + R"(\n%"})",
         R"({"a":["@@ -50,0 +51,2 @@\n+%0A%25\n",0,2]})"},
        {R"({"a":"1,2;)" + LONG + R"("})", R"({"a":"1,3;)" + LONG + R"("})",
         R"({"a":["@@ -3,1 +3,1 @@\n-2\n+3\n",0,2]})"},
    };
    for (const auto& [from, to, expected] : cases) {
        const Json difference = MakeDifference(Read(from), Read(to));
        EXPECT_EQ(difference.Write(), expected);
        const auto applied = ApplyDifference(Read(from), Read(difference.Write()));
        ASSERT_TRUE(applied) << expected;
        EXPECT_EQ(*applied, Read(to));
    }
}

TEST(JsonDifference, KeepsCharactersWhole) {
    const std::string ace = "\xF0\x9F\x82\xA1", two = "\xF0\x9F\x82\xA2";
    for (const auto& [from, to] :
         {std::pair{LONG + ace + "x", LONG + two + "x"}, {ace + LONG, LONG}, {LONG, ace + LONG + two}})
        EXPECT_EQ(ApplyTextPatch(from, MakeTextPatch(from, to)), to);
}

TEST(JsonDifference, RefusesWhatDoesNotFit) {
    const Json value = Read(R"({"a":{"b":1},"text":"short","list":[1]})");
    for (const char* difference :
         {R"({"a":{"b":{"c":[1]}}})", R"({"list":{"_t":"a","_1":[1,0,0]}})", R"({"list":{"_t":"a","3":[1]}})",
          R"({"list":{"_t":"a","x":[1]}})", R"({"text":["@@ -3,1 +3,1 @@\n-x\n+y\n",0,2]})",
          R"({"text":["@@ -9,0 +9,1 @@\n+y\n",0,2]})", R"({"text":["@@ -1,1 +1,1 @@\n-%7\n",0,2]})",
          R"({"text":["?",0,2]})", R"({"a":[1,2,3,4]})", R"(7)", R"({"a":{"b":[5,6]}})", R"({"a":{"b":[5]}})",
          R"({"a":{"b":[5,0,0]}})", R"({"gone":[1,2]})", R"({"list":{"_t":"a","_0":[5,0,0]}})"})
        EXPECT_FALSE(ApplyDifference(value, Read(difference))) << difference;
}

TEST(JsonDifference, OfASaveDocumentTakesAMomentOnly) {
    Json from = Json::Object();
    for (int section = 0; section < 50; ++section) {
        Json members;
        for (int i = 0; i < 80; ++i)
            members.Set("TokenMember" + std::to_string(i),
                        i % 3 ? Json(i) : Json("value of the member " + std::to_string(i)));
        from.Set("Section" + std::to_string(section), std::move(members));
    }
    Json to = from;
    to.Find("Section7")->Set("TokenMember4", -1);
    EXPECT_GT(from.Write().size(), 90000u);
    const std::clock_t start = std::clock();  // of this process, however busy the machine is
    const Json difference = MakeDifference(from, to);
    const std::clock_t taken = std::clock() - start;
    EXPECT_EQ(difference.Write(), R"({"Section7":{"TokenMember4":[4,-1]}})");
    EXPECT_LT(taken, CLOCKS_PER_SEC / 20);
}

TEST(JsonDifference, ReplacesAnObjectWhoseMembersAreTooMany) {
    std::string text = R"({"a":{)";
    for (int i = 0; i < 100'000; ++i)
        text += '"' + std::to_string(i) + "\":0,";
    text.back() = '}';
    const Json from = Read(text + "}"), to = Read(R"({"a":{"b":1}})");
    const std::clock_t start = std::clock();
    const Json difference = MakeDifference(from, to);
    EXPECT_LT(std::clock() - start, CLOCKS_PER_SEC);
    EXPECT_EQ(ApplyDifference(from, difference), to);
}

}  // namespace
}  // namespace voyage
