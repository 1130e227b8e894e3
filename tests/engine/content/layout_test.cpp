/*
 * Loads layouts written as XML and checks the scene objects that come out. The fixture registers
 * three component types and writes three templates, which the layouts build on. Tests then follow
 * a layout through its steps: templates are written out, members are connected to objects by name,
 * clicks are bound to methods, and the files of a scene are joined. The last test goes through
 * mistakes and the messages they must give.
 */
#include <gmock/gmock.h>

#include "engine/content/content.h"
#include "engine/content/method_call.h"
#include "engine/scene/scene_object.h"
#include "tests/engine/content/content_files.h"
#include "tests/engine/engine_fixture.h"

namespace voyage {
namespace {

using testing::ElementsAre;

struct Label : Component {
    std::string m_Words;
    void Describe(Members& members) override { members.Field("words", m_Words); }
};

struct Press : Component {
    // The click attribute of a Button ends up here, since the Button template has a Press at its
    // root.
    std::vector<MethodCall> m_Calls;
    void Describe(Members& members) override { members.Field("m_Calls", m_Calls); }
};

struct Price : Record {
    int m_Coins = 0;
    // A reference inside a record is connected like one in a component, by name or through a path
    // such as m_Total.m_Label.
    Ref<Label> m_Label;
    void Describe(Members& members) override {
        members.Field("m_Coins", m_Coins);
        members.Optional("m_Label", m_Label);
    }
};

struct Shop : Component {
    Ref<Label> m_Title;
    std::vector<Ref<SceneObject>> m_Rows;
    std::vector<Price> m_Prices;
    Price m_Total;
    std::vector<Vector2> m_Places;
    Color m_Ink;
    Ref<SceneObject> m_RowTemplate;
    int m_Bought = 0;

    void OnClickBuy(int item) { m_Bought = item; }
    void OnClickClose() { m_Bought = -1; }

    void Describe(Members& members) override {
        members.Field("m_Title", m_Title);
        members.Optional("m_Rows", m_Rows);
        members.Field("m_Prices", m_Prices);
        members.Field("m_Total", m_Total);
        members.Field("m_Places", m_Places);
        members.Field("m_Ink", m_Ink);
        members.Optional("m_RowTemplate", m_RowTemplate);
        members.Method("OnClickBuy", &Shop::OnClickBuy);
        members.Method("OnClickClose", &Shop::OnClickClose);
    }
};

// ContentFiles comes first among the bases, so the folder path is ready when EngineOptions()
// passes it to the engine. Types and templates are in place before a test loads its first layout.
class LayoutTest : protected ContentFiles, public EngineTest {
protected:
    LayoutTest() : EngineTest(EngineOptions()) {
        m_Engine->Types().Add<Label>();
        m_Engine->Types().Add<Press>();
        m_Engine->Types().Add<Shop>();
        Write("templates/Button.xml",
              R"(<Press size="100 40"><Node name="face"><Label name="label" words="?"/></Node></Press>)");
        // A template may build on another one. "label.words" reaches into the part named label, so
        // its words go from "?" to "big", and a layout using BigButton can replace them once more.
        Write("templates/BigButton.xml", R"(<Button size="200 60" label.words="big"/>)");
        // "with" adds a Label to the node itself, so whatever is like Frame gets that component
        // besides its own.
        Write("templates/Frame.xml", R"(<Node anchor="fill" with="Label"><Node name="back"/></Node>)");
    }

    // Writes the layout under a fixed name, so a test should call this once: asking for a template
    // again gives the object already made.
    SceneObject& Load(std::string_view layout) {
        Write("windows/Shop.xml", layout);
        return *Content::Template("Shop");
    }
};

TEST_F(LayoutTest, WritesTemplatesOut) {
    SceneObject& shop = Load(R"(
        <Shop like="Frame" m_Ink="#FF0080">
          <BigButton name="buy" label.words="Buy"><Label name="last"/></BigButton>
          <Label/>
        </Shop>)");
    EXPECT_TRUE(shop.IsTemplate());
    // The anchor comes from Frame, as Shop itself sets none.
    EXPECT_EQ(shop.Layout().m_AnchorMax, Vector2(1, 1));
    ASSERT_TRUE(shop.Get<Shop>() && shop.Get<Label>());
    EXPECT_EQ(shop.Get<Shop>()->m_Ink, (Color{1, 0, 128 / 255.0f, 1}));
    // The template's own child comes first, then those of the layout: back, buy, Label. In the
    // same way "last" follows the face that Button brings along, which makes it Child(1) of buy.
    ASSERT_EQ(shop.ChildCount(), 3);
    EXPECT_EQ(shop.Child(0).Name(), "back");
    EXPECT_EQ(shop.Child(1).Layout().m_Size, Vector2(200, 60));
    EXPECT_EQ(shop.Child(1).Child(1).Name(), "last");
    EXPECT_EQ(shop.Find("label")->Get<Label>()->m_Words, "Buy");
    // An element without a name takes that of its tag.
    EXPECT_EQ(shop.Child(2).Name(), "Label");
}

TEST_F(LayoutTest, ConnectsByName) {
    // The tags Small and Large are no registered types: below m_Prices each element is one record
    // of the list, whatever its tag, and becomes no child object. One "fills" may name several
    // places, separated by spaces.
    SceneObject& root = Load(R"(
        <Shop m_RowTemplate="BigButton" m_Places="1 2 3 4">
          <m_Prices><Small m_Coins="5" m_Label="second"/><Large m_Coins="9"/></m_Prices>
          <Node name="m_Title"><Label name="first"/></Node>
          <Label name="second" fills="m_Rows[2] m_Total.m_Label"/>
          <Node name="m_Rows"/>
          <Shop name="inner"><Label name="m_Title"/></Shop>
        </Shop>)");
    const Shop& shop = *root.Get<Shop>();
    // The node called m_Title has no Label itself, so the one below it is taken.
    EXPECT_EQ(shop.m_Title->Object().Name(), "first");
    // The name m_Rows alone fills entry 0, and m_Rows[2] stretches the list to three, with entry 1
    // left empty.
    ASSERT_EQ(shop.m_Rows.size(), 3u);
    EXPECT_EQ(shop.m_Rows[0]->Name(), "m_Rows");
    EXPECT_EQ(shop.m_Rows[2]->Name(), "second");
    EXPECT_THAT(shop.m_Places, ElementsAre(Vector2(1, 2), Vector2(3, 4)));
    ASSERT_EQ(shop.m_Prices.size(), 2u);
    EXPECT_EQ(shop.m_Prices[1].m_Coins, 9);
    EXPECT_EQ(shop.m_Prices[0].m_Label, shop.m_Total.m_Label);
    // The member refers to the template itself and not to a copy, so both pointers are equal.
    EXPECT_EQ(shop.m_RowTemplate.Get(), Content::Template("BigButton"));
    // A name fills the nearest component above that has such a member. The inner Shop takes this
    // Label, and the outer one keeps "first".
    EXPECT_EQ(root.Find("inner")->Get<Shop>()->m_Title->Object().Name(), "m_Title");
}

TEST_F(LayoutTest, BindsClicks) {
    // The method is looked for upwards from the Button, past the plain Node, to the Shop. The 3 in
    // the text becomes its int argument.
    SceneObject& shop = Load("<Shop><Node><Button click='OnClickBuy(3)'/></Node></Shop>");
    shop.GetBelow<Press>()->m_Calls.at(0)();
    EXPECT_EQ(shop.Get<Shop>()->m_Bought, 3);
}

TEST_F(LayoutTest, PutsScenesTogetherFromFiles) {
    // The Shop refers to a sign that stands in the other file, so names can only be connected once
    // both files are read.
    Write("scenes/Market/people.xml", "<Scene><Shop m_Title='sign'/></Scene>");
    Write("scenes/Market/things.xml",
          "<Scene><Node at='1 2 3' turn='45'><Label name='sign' size='9 9'/></Node></Scene>");
    const SceneObject& market = *Content::Scene("Market");
    ASSERT_EQ(market.ChildCount(), 2);
    EXPECT_EQ(market.Child(0).Get<Shop>()->m_Title->Object().Name(), "sign");
    const SceneObject& thing = market.Child(1);
    EXPECT_FALSE(thing.HasLayout());
    EXPECT_EQ(thing.Position(), Vector3(1, 2, 3));
    // A single number turns the object about the z axis.
    EXPECT_EQ(thing.Turn(), Vector3(0, 0, 45));
    EXPECT_TRUE(thing.Child(0).HasLayout());
    // A scene without files is null, so callers have to check before they use it.
    EXPECT_EQ(Content::Scene("Harbour"), nullptr);
}

TEST_F(LayoutTest, NamesWhatIsWrong) {
    const struct {
        const char* m_Layout;
        const char* m_Problem;
    } cases[] = {
        {"<Shop>\n<Button click='OnClickBy'/></Shop>",
         "windows/Case1.xml:2 Button: no method \"OnClickBy\" on Shop, did you mean \"OnClickBuy\"?"},
        {"<Shop><Button click='OnClickBuy(x)'/></Shop>", "OnClickBuy cannot take what is written"},
        {"<Shop><Buton/></Shop>", "no component or template \"Buton\", did you mean \"Button\"?"},
        {"<Shop><Node like='Fram'/></Shop>", "no template \"Fram\", did you mean \"Frame\"?"},
        {"<Shop><Button lable.words='x'/></Shop>", "the template has no part \"lable\", did you mean \"label\"?"},
        {"<Shop><Label word='x'/></Shop>", "no member \"word\", did you mean \"words\"?"},
        {"<Shop m_Ink='red'/>", "m_Ink: \"red\" is no colour"},
        {"<Shop m_Title='nobody'/>", "m_Title: nothing called \"nobody\" holds Label"},
        {"<Shop><Label name='m_Titel'/></Shop>", "\"m_Titel\" fills nothing above, did you mean \"m_Title\"?"},
        {"<Shop><Node name='m_Title'/></Shop>", "\"m_Title\" wants Label, and there is none here or below"},
        {"<Shop><Label name='m_Title'/><Label name='m_Title'/></Shop>", "\"m_Title\" is filled already"},
        {"<Shop><Label size='big'/></Shop>", "size: wants 2 numbers, not \"big\""},
    };
    int number = 0;
    for (const auto& [layout, problem] : cases) {
        // A name of its own for each case, as a template already loaded would not be read again.
        const std::string name = "Case" + std::to_string(++number);
        Write("windows/" + name + ".xml", layout);
        // Has to come before loading, because the problem is reported while the template is made.
        // Take must then have nothing left over.
        Errors::Expect(problem);
        Content::Template(name);
        EXPECT_THAT(Errors::Take(), ElementsAre()) << layout;
    }
}

}  // namespace
}  // namespace voyage
