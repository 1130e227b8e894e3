/*
 * Checks text as it is set, laid out and typed. TextTest installs a source that knows a single id.
 * TextInputTest adds a field of 200 by 60 and drives it through Input with clicks, letters,
 * shortcuts and composed text, letting frames run so that the field can take them up. What the
 * field holds and what its Text shows are checked apart, since they differ while something is
 * being composed.
 */
#include "engine/ui/text.h"

#include "engine/ui/row.h"
#include "engine/ui/text_input.h"
#include "engine/ui/text_source.h"
#include "engine/ui/typed_text.h"
#include "tests/engine/ui/interface_fixture.h"

namespace voyage {
namespace {

/// Fills the member "text" as content does.
class Author : public Members {
public:
    explicit Author(std::string text) : m_Text(std::move(text)) {}

private:
    // Members arrive by name with an untyped pointer, so the cast holds only as long as the member
    // called "text" is a std::string.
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
    // The part before the first bar is the id, and the others fill {0} and {1} in turn. SetText
    // further down takes the same string as it stands.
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
    // Outside a row the text leaves the width at 0, although the layout asks to fit its content.
    EXPECT_EQ(object.LocalRect().width, 0);
    SceneObject& row = Add("Row", {0, 0}, {300, 50});
    row.AddComponent<Row>();
    object.SetParent(&row);
    const float width = object.LocalRect().width;
    EXPECT_GT(width, 20);
    text.SetText("Paris and London");
    EXPECT_GT(object.LocalRect().width, 2 * width);
}

class TextInputTest : public TextTest {
protected:
    // The Text is put below m_Object first, so that it is there when TextInput is added.
    TextInputTest() {
        Add("Text", {0, 0}, {200, 60}, &m_Object).AddComponent<TypedText>();
        m_Field = &m_Object.AddComponent<TextInput>();
    }
    void Click(Vector2 place) {
        Press(place);
        Release(place);
    }
    void Type(const std::string& text) {
        Input::Get().Type(text);
        Frames(1);
    }
    /// "Ctrl+Shift+Z" holds the first two.
    void Strike(std::initializer_list<std::string> shortcuts) {
        // Each entry is copied because the loop eats it from the front: "Ctrl+Shift+Z" ends up as
        // "Z", with Left Ctrl and Left Shift held.
        for (std::string keys : shortcuts) {
            std::vector<std::string> held;
            for (auto plus = keys.find('+'); plus != keys.npos; plus = keys.find('+')) {
                held.push_back("Left " + keys.substr(0, plus));
                Input::Get().PressKey(held.back());
                keys.erase(0, plus + 1);
            }
            Input::Get().PressKey(keys);
            for (const std::string& key : held)
                Input::Get().ReleaseKey(key);
            // A bare key gets two frames and each held key adds one, so "Ctrl+Shift+Z" gets four.
            Frames(static_cast<int>(held.size()) + 2);
        }
    }

    SceneObject& m_Object = Add("Field", {0, 0}, {200, 60});
    Ref<TextInput> m_Field;
};

TEST_F(TextInputTest, TakesLettersWhileItHasTheFocus) {
    Type("no");
    Click({0, 0});
    Type("Zoé");
    Strike({"Backspace", "Backspace"});
    Type("e\u0301\u200B\r\nx");  // the accent by itself, as some programs copy it
    // The accent joins the e into one letter, the zero-width space goes, and the line break
    // becomes a single blank.
    EXPECT_EQ(m_Field->GetText(), "Z\u00E9 x");
    Strike({"Left", "Left", "Left", "Delete", "Delete"});
    // Three steps left from the end put the caret after Z, and the two deletions take the accented
    // letter and the blank.
    EXPECT_EQ(m_Field->GetText(), "Zx");
    Input::Get().Compose("ni");
    Frames(1);
    EXPECT_EQ(m_Object.GetBelow<Text>()->GetText(), "Z<b1>ni</b1>x");
    EXPECT_EQ(m_Field->GetText(), "Zx");
    Input::Get().Compose("");
    Input::Get().Type("y");  // in the frame of the click
    Click({300, 0});
    Type("no");
    EXPECT_EQ(m_Field->GetText(), "Zyx");
}

TEST_F(TextInputTest, KeepsTheFocusUntilAnotherFieldGetsIt) {
    // Portrait is solid but takes no text, so a click on it leaves the focus where it was. In the
    // test above, a click at {300, 0}, where nothing lies, took the focus away.
    Add("Portrait", {0, 100}, {60, 60}).SetSolid(true);
    SceneObject& other = Add("Other", {0, -100}, {200, 60});
    Add("Text", {0, 0}, {200, 60}, &other).AddComponent<TypedText>();
    auto& second = other.AddComponent<TextInput>();
    Click({0, 0});
    Click({0, 100});
    Type("one");
    Click({0, -100});
    Type("two");
    EXPECT_EQ(m_Field->GetText(), "one");
    EXPECT_EQ(second.GetText(), "two");
}

TEST_F(TextInputTest, WhatIsComposedReplacesWhatWasMarkedBefore) {
    m_Field->SetText("one two");
    Click({100, 0});
    Input::Get().Compose("ni");
    Frames(1);
    Click({-90, 0});
    Click({-90, 0});  // marks a word meanwhile
    // Composing began at the end of the text, so ending it with nothing must not delete the word
    // marked since.
    Input::Get().Compose("");
    Frames(1);
    EXPECT_EQ(m_Field->GetText(), "one two");
    EXPECT_EQ(m_Object.GetBelow<Text>()->GetText(), "one two");
    Strike({"Ctrl+A"});
    Input::Get().Compose("ni");
    Frames(1);
    Input::Get().Compose("");
    Type("你好");
    EXPECT_EQ(m_Field->GetText(), "你好");
    // One undo brings back the whole text that was marked before composing began.
    Strike({"Ctrl+Z"});
    EXPECT_EQ(m_Field->GetText(), "one two");
}

TEST_F(TextInputTest, KeysMarkAndChangeAsInAnyTextField) {
    Click({0, 0});
    struct Case {
        std::initializer_list<std::string> m_Keys;
        const char* m_Then;  ///< once "_" was typed there
    };
    for (const Case& test : std::initializer_list<Case>{{{"Home"}, "_one two three"},
                                                        {{"Ctrl+Left"}, "one two _three"},
                                                        {{"Home", "Ctrl+Right"}, "one_ two three"},
                                                        {{"Shift+Left", "Shift+Left"}, "one two thr_"},
                                                        {{"Home", "Shift+End"}, "_"},
                                                        {{"Ctrl+A"}, "_"},
                                                        {{"Ctrl+A", "Left"}, "_one two three"},
                                                        {{"Ctrl+Backspace"}, "one two _"},
                                                        {{"Home", "Ctrl+Delete"}, "_ two three"},
                                                        {{"Ctrl+A", "Delete", "Ctrl+Z"}, "_"},  // marked as it was
                                                        {{"Ctrl+Backspace", "Ctrl+Z", "Ctrl+Shift+Z"}, "one two _"}}) {
        // SetText leaves the caret at the end, wherever the case before had put it: Ctrl+Left from
        // there lands before "three".
        m_Field->SetText("one two three");
        Strike(test.m_Keys);
        Type("_");
        EXPECT_EQ(m_Field->GetText(), test.m_Then) << *test.m_Keys.begin();
    }
    Strike({"Ctrl+A"});
    for (const char* letter : {"a", "b", "c"})
        Type(letter);
    // Letters typed in a row make one undo step, together with the marked text they replaced.
    Strike({"Ctrl+Z"});
    EXPECT_EQ(m_Field->GetText(), "one two _");
}

TEST_F(TextInputTest, ThePointerPlacesTheCaretAndMarks) {
    m_Field->SetText("one two");
    const float left = -100, right = 100;
    Click({left, 0});
    Type("_");
    EXPECT_EQ(m_Field->GetText(), "_one two");
    Press({left, 0});
    MoveTo({0, 0});
    MoveTo({right, 0});
    Release({right, 0});
    Type("three four");
    EXPECT_EQ(m_Field->GetText(), "three four");
    // Sixty frames keep the double click apart from the drag, which ended at the same place.
    Frames(60);
    Click({right, 0});
    Click({right, 0});
    Type("_");
    EXPECT_EQ(m_Field->GetText(), "three _");
}

}  // namespace
}  // namespace voyage
