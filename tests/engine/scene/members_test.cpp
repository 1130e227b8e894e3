/*
 * Checks what the engine does with the names that components and records hand to Members: calling
 * methods by name, at once or later, and copying fields into a new object. Receivers append a word
 * to m_Heard per call, so a test reads both which methods ran and in what order. Shop and Price
 * hold values, lists and references; the last test fills a small tree of them, instantiates it and
 * compares the copy with the original.
 */
#include <gmock/gmock.h>

#include "engine/scene/scene_object.h"
#include "tests/engine/engine_fixture.h"

namespace voyage {
namespace {

using testing::ElementsAre;

enum class Suit { SPADE, HEART };
// The pointer is never read; its type alone selects this overload. The list is static, so the
// returned reference stays valid after the call.
const std::vector<EnumerationWord>& WordsOf(const Suit*) {
    using enum Suit;
    static const std::vector<EnumerationWord> words{{"spade", SPADE}, {"heart", HEART}};
    return words;
}

struct Receiver : Component {
    void Describe(Members& members) override {
        members.Method("Plain", &Receiver::Plain);
        members.Method("TakeInt", &Receiver::TakeInt);
        members.Method("TakeFloat", &Receiver::TakeFloat);
        members.Method("TakeBool", &Receiver::TakeBool);
        members.Method("TakeText", &Receiver::TakeText);
        members.Method("TakeObject", &Receiver::TakeObject);
    }
    void Plain() { m_Heard.push_back("plain"); }
    void TakeInt(int number) { m_Heard.push_back(std::to_string(number)); }
    void TakeFloat(float number) { m_Heard.push_back(std::to_string(number)); }
    void TakeBool(bool value) { m_Heard.push_back(value ? "true" : "false"); }
    void TakeText(std::string text) { m_Heard.push_back(text); }
    void TakeObject(SceneObject* object) { m_Heard.push_back(object ? object->Name() : "none"); }

    std::vector<std::string> m_Heard;
};

struct LoudReceiver : Receiver {
    void Describe(Members& members) override {
        Receiver::Describe(members);
        // Registers "Plain" a second time, after the base has done so. The later entry replaces
        // the earlier one, so a call by that name runs Shout and not both methods.
        members.Method("Plain", &LoudReceiver::Shout);
    }
    void Shout() { m_Heard.push_back("PLAIN"); }
};

using MethodTest = EngineTest;

TEST_F(MethodTest, BringEachKindOfArgument) {
    SceneObject& object = SceneObject::Make("object");
    Receiver& receiver = object.AddComponent<Receiver>();
    // Each row is a method, the argument sent and the text expected. Arguments are converted to
    // the parameter's type: 7.9f reaches an int as 7, 2 reaches a float and prints as "2.000000",
    // 0 becomes false, and a method without parameters ignores the 7.
    const struct {
        const char* m_Method;
        Argument m_Argument;
        const char* m_Heard;
    } cases[] = {
        {"Plain", {}, "plain"},   {"Plain", 7, "plain"},        {"TakeInt", 7, "7"},
        {"TakeInt", 7.9f, "7"},   {"TakeFloat", 2, "2.000000"}, {"TakeBool", true, "true"},
        {"TakeBool", 0, "false"}, {"TakeText", "word", "word"}, {"TakeObject", &object, "object"},
    };
    for (const auto& [method, argument, heard] : cases) {
        EXPECT_TRUE(object.Send(method, argument));
        receiver.CallLater(method, 0, argument);
        // Even with a delay of 0 the call is not made inside CallLater; it waits for the next
        // frame.
        EXPECT_TRUE(receiver.IsCallPending(method));
        Frames(1);
        // One entry comes from Send and one from CallLater. The exchange empties the list, so that
        // the next row starts from nothing.
        EXPECT_THAT(std::exchange(receiver.m_Heard, {}), ElementsAre(heard, heard)) << method;
    }
    // An unknown name is an ordinary answer for Send, which returns false, but an error for
    // CallLater. Text that should become an int throws as well.
    EXPECT_FALSE(object.Send("Unknown"));
    EXPECT_ANY_THROW(object.Send("TakeInt", "seven"));
    EXPECT_ANY_THROW(receiver.CallLater("Unknown", 0));
}

TEST_F(MethodTest, ReachEveryComponentThatHasThem) {
    SceneObject& object = SceneObject::Make("object");
    const Receiver& first = object.AddComponent<Receiver>();
    const Receiver& second = object.AddComponent<LoudReceiver>();
    EXPECT_TRUE(object.Send("Plain"));
    EXPECT_THAT(first.m_Heard, ElementsAre("plain"));
    EXPECT_THAT(second.m_Heard, ElementsAre("PLAIN"));
}

TEST_F(MethodTest, ComeInTheOrderOfTheirTimesUnlessTakenBack) {
    Receiver& receiver = SceneObject::Make("object").AddComponent<Receiver>();
    // The numbers give the expected order, not the order of the requests. The two calls due at
    // 0.05 keep the order in which they were asked for, 3 before 4.
    receiver.CallLater("TakeInt", 0.05f, 3);
    receiver.CallLater("TakeInt", 0.02f, 1);
    receiver.CallLater("TakeInt", 0.05f, 4);
    receiver.CallLater("TakeInt", 0.04f, 2);
    receiver.CallLater("Plain", 0.01f);
    receiver.CancelCalls("Plain");
    // A single frame of 0.1 s passes all the due times at once, so the order must come from the
    // times and not from separate frames.
    m_Engine->Frame(0.1f);
    EXPECT_THAT(receiver.m_Heard, ElementsAre("1", "2", "3", "4"));
}

struct Price : Record {
    void Describe(Members& members) override {
        members.Field("m_Coins", m_Coins);
        members.Field("m_Label", m_Label);
    }
    std::int64_t m_Coins = 0;
    Ref<SceneObject> m_Label;
};

struct Shop : Component {
    void Describe(Members& members) override {
        members.Field("m_Title", m_Title);
        members.Field("m_Suit", m_Suit);
        members.Field("m_Place", m_Place);
        members.Field("m_Prices", m_Prices);
        members.Optional("m_Other", m_Other);
        members.Field("m_Outside", m_Outside);
        members.State("m_Visitors", m_Visitors);
    }
    std::string m_Title = "none";
    Suit m_Suit = Suit::SPADE;
    Vector2 m_Place{0, 0};
    std::vector<Price> m_Prices;
    Ref<Shop> m_Other;
    Ref<Shop> m_Outside;
    int m_Visitors = 0;
    // Not named in Describe, so a copy doesn't receive it; it tells what this very object saw in
    // Created.
    bool m_WasWhole = false;

protected:
    // True if, at the time of the call, all three shops of the tree exist and the title is already
    // filled in. The originals get false, since their title is still "none" when they are added.
    void Created() override { m_WasWhole = Object().Root().GetAllBelow<Shop>(true).size() == 3 && m_Title == "title"; }
};

TEST_F(MethodTest, CopiesThroughMembersAndTurnsInnerReferences) {
    const Ref<Shop> outside = &SceneObject::Make("outside").AddComponent<Shop>();
    SceneObject& original = SceneObject::Make("shop");
    SceneObject& label = SceneObject::Make("label", &original);
    original.AddComponent<Shop>();
    label.AddComponent<Shop>();
    Shop& second = label.AddComponent<Shop>();
    for (Shop* shop : original.GetAllBelow<Shop>()) {
        shop->m_Title = "title";
        shop->m_Suit = Suit::HEART;
        shop->m_Place = {1, 2};
        shop->m_Prices.resize(2);
        // Needs more than 32 bits, so a copy that went through an int would lose it.
        shop->m_Prices[1].m_Coins = std::int64_t{1} << 60;
        shop->m_Prices[1].m_Label = &label;
        shop->m_Other = &second;
        shop->m_Outside = outside;
        shop->m_Visitors = 5;
    }
    // The disabled shop must still be copied, counted among the three in Created, and stay
    // disabled in the copy.
    second.SetEnabled(false);

    const SceneObject& copy = Instantiate(original);
    const Shop& shop = *copy.Get<Shop>();
    EXPECT_TRUE(shop.m_WasWhole);
    EXPECT_EQ(shop.m_Suit, Suit::HEART);
    EXPECT_EQ(shop.m_Place, Vector2(1, 2));
    ASSERT_EQ(shop.m_Prices.size(), 2u);
    EXPECT_EQ(shop.m_Prices[1].m_Coins, std::int64_t{1} << 60);
    // References to objects or components inside the copied tree now point at their counterparts
    // in the copy, here the label child and its second component.
    EXPECT_EQ(shop.m_Prices[1].m_Label.Get(), &copy.Child(0));
    EXPECT_EQ(shop.m_Other.Get(), copy.Child(0).Components()[1].get());
    EXPECT_FALSE(shop.m_Other->IsEnabled());
    // This target lies outside the copied tree, so the reference is kept as it is.
    EXPECT_EQ(shop.m_Outside, outside);
    // Registered with State and not Field, so the copy starts from the default 0 and not from the
    // original's 5.
    EXPECT_EQ(shop.m_Visitors, 0);
}

}  // namespace
}  // namespace voyage
