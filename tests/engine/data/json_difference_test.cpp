/*
 * Compares JSON values, writes what differs as JSON and applies that to the old value to get the
 * new one. The tests fix the exact written form, keep characters whole in text patches and see
 * that a difference that doesn't fit is refused. Two more bound the processor time, one for a
 * large document with a single change and one for objects and lists with very many entries.
 */
#include "engine/data/json_difference.h"

#include <ctime>

#include <gtest/gtest.h>

namespace voyage {
namespace {

// A text that doesn't parse fails the test, but the caller still gets a value and can go on
// without a check.
Json Read(std::string_view text) {
    JsonError error;
    auto value = Json::Parse(text, &error);
    EXPECT_TRUE(value) << error.Text() << " in " << text;
    return value.value_or(Json());
}

// Long enough that a change inside it is written as a text patch; the short "x" and "y" below are
// written as a pair instead.
const std::string LONG(48, 'x');

TEST(JsonDifference, HasTheAgreedFormAndLeadsToTheNewValue) {
    // [new] adds, [old,new] replaces, [old,0,0] removes and [patch,0,2] changes a text. In a list,
    // marked by "_t", a key with an underscore is a place in the old list and one without is a
    // place in the new. So for [1,2,3,4,5], "_1" and "_3" take out 2 and 4, which leaves [1,3,5];
    // then 9 goes in at 1 and 6 at 4, giving [1,9,3,5,6].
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
        // The difference is written and read again first, so its text alone must be enough to
        // reach the new value.
        const auto applied = ApplyDifference(Read(from), Read(difference.Write()));
        ASSERT_TRUE(applied) << expected;
        EXPECT_EQ(*applied, Read(to));
    }
}

TEST(JsonDifference, KeepsCharactersWhole) {
    // The two characters share their first three bytes and differ in the last, so a patch made
    // byte by byte would cut them apart.
    const std::string ace = "\xF0\x9F\x82\xA1", two = "\xF0\x9F\x82\xA2";
    for (const auto& [from, to] :
         {std::pair{LONG + ace + "x", LONG + two + "x"}, {ace + LONG, LONG}, {LONG, ace + LONG + two}})
        EXPECT_EQ(ApplyTextPatch(from, MakeTextPatch(from, to)), to);
}

TEST(JsonDifference, RefusesWhatDoesNotFit) {
    // The differences below are all readable JSON, but they name an old value that isn't there, a
    // place outside the list or text, a member that already exists or is missing, or have a form
    // that means nothing, such as the unfinished escape %7.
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
    // One of 4000 members changes, so nearly all the work is in finding out that the rest are
    // equal.
    to.Find("Section7")->Set("TokenMember4", -1);
    EXPECT_GT(from.Write().size(), 90000u);
    const std::clock_t start = std::clock();  // of this process, however busy the machine is
    const Json difference = MakeDifference(from, to);
    const std::clock_t taken = std::clock() - start;
    EXPECT_EQ(difference.Write(), R"({"Section7":{"TokenMember4":[4,-1]}})");
    EXPECT_LT(taken, CLOCKS_PER_SEC / 20);
}

TEST(JsonDifference, OfVeryManyTakesNoLongerThanTheyAreLong) {
    constexpr int MANY = 100'000;
    const auto join = [](auto part) {
        std::string text;
        for (int i = 0; i < MANY; ++i)
            text += (i > 0 ? "," : "") + part(i);
        return text;
    };
    const auto member = [](int i) { return '"' + std::to_string(i) + "\":0"; };
    const auto backwards = [&](int i) { return member(MANY - 1 - i); };
    const std::string object = "{" + join(member) + "}", reversed = "{" + join(backwards) + "}";
    // The first case removes the members from last to first, the second compares an old value
    // whose members stand in reverse order, and the third puts 100,000 zeros in front of a 1. A
    // search or a shift through all entries for each single one would take some 10 billion steps.
    const struct {
        std::string m_From, m_Difference, m_To;
    } cases[] = {
        {object, "{" + join([](int i) { return "\"" + std::to_string(MANY - 1 - i) + "\":[0,0,0]"; }) + "}", "{}"},
        {R"({"a":)" + object + "}", R"({"a":[)" + reversed + ",1]}", R"({"a":1})"},
        {"[1]", R"({"_t":"a",)" + join([](int i) { return '"' + std::to_string(i) + "\":[0]"; }) + "}",
         "[" + join([](int) { return std::string("0"); }) + ",1]"},
    };
    for (const auto& [from, difference, to] : cases) {
        const Json before = Read(from), change = Read(difference), after = Read(to);
        const std::clock_t start = std::clock();
        EXPECT_EQ(ApplyDifference(before, change), after);
        EXPECT_EQ(ApplyDifference(before, MakeDifference(before, after)), after);
        EXPECT_LT(std::clock() - start, 5 * CLOCKS_PER_SEC);
    }
}

}  // namespace
}  // namespace voyage
