#include "engine/ui/text.h"

#include "engine/ui/row.h"
#include "engine/ui/text_input.h"
#include "engine/ui/text_source.h"
#include "tests/engine/ui/interface_fixture.h"

namespace voyage {
namespace {

/// Fills the member "text" as content does.
class Author : public Members {
public:
    explicit Author(std::string text) : m_Text(std::move(text)) {}

private:
    void Visit(const Member& member) override {
        if (member.m_Name == std::string("text"))
            *static_cast<std::string*>(member.m_Value) = m_Text;
    }
    std::string m_Text;
};

class TextTest : public InterfaceTest {
protected:
    TextTest() : InterfaceTest({.m_Content = "content"}) {
        TextSource::Set([](std::string_view id) -> std::optional<std::string> {
            return id == "id_Coins" ? std::optional("Take {0} <sprite=9>, {1}!") : std::nullopt;
        });
    }
};

TEST_F(TextTest, ContentNamesTextsAndCodeSetsWords) {
    Text& text = Add("Text", {0, 0}, {200, 30}).AddComponent<Text>();
    Author author("id_Coins|500|Zoé");
    text.Describe(author);
    EXPECT_EQ(text.GetText(), "Take 500 <sprite=9>, Zoé!");
    text.SetCapitals(true);
    EXPECT_EQ(text.GetText(), "TAKE 500 <sprite=9>, ZOÉ!");
    text.SetCapitals(false);
    text.SetText("id_Coins|500|Zoé");  // a player's name may look like anything
    EXPECT_EQ(text.GetText(), "id_Coins|500|Zoé");
}

TEST_F(TextTest, TakesRoomInARowOnly) {
    SceneObject& object = Add("Text", {0, 0}, {0, 0});
    LayoutRect layout;
    layout.m_FitsContent = true;
    object.SetLayout(layout);
    Text& text = object.AddComponent<Text>();
    text.SetText("Paris");
    EXPECT_EQ(object.LocalRect().width, 0);
    SceneObject& row = Add("Row", {0, 0}, {300, 50});
    row.AddComponent<Row>();
    object.SetParent(&row);
    const float width = object.LocalRect().width;
    EXPECT_GT(width, 20);
    text.SetText("Paris and London");
    EXPECT_GT(object.LocalRect().width, 2 * width);
}

TEST_F(TextTest, InputTakesLettersWhileItHasTheFocus) {
    SceneObject& field = Add("Field", {0, 0}, {200, 60});
    Text& text = Add("Text", {0, 0}, {200, 60}, &field).AddComponent<Text>();
    TextInput& input = field.AddComponent<TextInput>();
    EXPECT_FALSE(input.IsFocused());
    Input::Get().Type("no");
    Press({0, 0});
    Release({0, 0});
    const auto strike = [&](std::initializer_list<const char*> keys) {
        for (const char* key : keys) {
            Input::Get().PressKey(key);
            Frames(1);
        }
    };
    Input::Get().Type("Zoé");
    strike({"Backspace", "Backspace"});
    Input::Get().Type("e\u0301\u200B\r\nx");  // the accent by itself, as some programs copy it
    Frames(1);
    EXPECT_EQ(text.GetText(), "Z\u00E9 x|");
    strike({"Left", "Left", "Left", "Delete", "Delete"});
    EXPECT_EQ(text.GetText(), "Z|x");
    strike({"Home", "Backspace", "Right", "End", "Right", "Left"});
    Input::Get().Compose("ni");
    Frames(1);
    EXPECT_EQ(text.GetText(), "Z<b1>ni</b1>|x");
    EXPECT_EQ(input.GetText(), "Zx");
    Input::Get().Compose("");
    Press({300, 0});
    Release({300, 0});
    Input::Get().Type("no");
    Frames(1);
    EXPECT_EQ(text.GetText(), "Zx");
}

}  // namespace
}  // namespace voyage
