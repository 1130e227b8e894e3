/*
 * Drives a support window with two pages: questions with ready answers, and a conversation with a
 * field for a new letter. Each change of the field gives the letter a fresh ID and keeps it
 * through SupportLetter, and a click sends it. Reading and sending run through callbacks that
 * bring back the letters, and ShowLetters adds views for those that have none yet. The ID, the
 * text in the field and the sending flag are the state these steps share, so a failed letter can
 * go out again just as it was.
 */
#include "game/settings/support/support_sheet.h"

#include "engine/data/bytes.h"
#include "engine/data/date.h"
#include "engine/data/markup.h"
#include "engine/data/utf.h"
#include "engine/engine.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/scroll_view.h"
#include "engine/ui/text.h"
#include "engine/ui/text_input.h"
#include "game/core/values/string_extension.h"
#include "game/core/widgets/event_button.h"
#include "game/server/server_response.h"
#include "game/settings/helpshift_manager.h"
#include "game/settings/support/support_letter.h"
#include "game/storage/localization_manager.h"

namespace voyage {
namespace {

/// In the order of the layout's questions.
constexpr const char* ANSWERS[] = {"id_Support_Saved_Answer", "id_Support_Store_Answer", "id_Support_Friends_Answer",
                                   "id_Support_Erase_Answer"};
// Stands for "no limit" when words are measured, so that the width alone decides how many lines
// they need.
constexpr float ANY_HEIGHT = 10000;
constexpr int LONGEST_WORD = 30;  // so many of the widest letters fill a line

std::string Words(std::string_view id, const std::vector<std::string>& values = {}) {
    return StringExtension::Format(TextOf(id), values);
}

/// As it was written. Addresses and some languages have no blanks at which a line could end, so they get ends.
std::string LinesOf(const std::string& letter) {
    // Goes by code points and not by bytes, so an added line break can't fall inside a letter of
    // several bytes.
    std::string lines;
    int length = 0;
    for (std::string_view rest = letter; !rest.empty();) {
        char32_t sign = Utf::Next(rest);
        // Tabs, carriage returns and other control signs become blanks, which also end a word for
        // the count below. Line breaks stay.
        if (sign < U' ' && sign != U'\n')
            sign = U' ';
        length = sign == U' ' || sign == U'\n' ? 0 : length + 1;
        // The break goes before the sign that would be one too many. A word of 65 signs is cut
        // into 30, 30 and 5.
        if (length > LONGEST_WORD) {
            lines += '\n';
            length = 1;
        }
        Utf::Append(lines, sign);
    }
    // Quoted last, so that what quoting adds doesn't count towards the length of a word.
    return Markup::Quote(lines);
}

}  // namespace

void LetterView::Describe(Members& members) {
    members.Field("m_Heading", m_Heading);
    members.Field("m_Words", m_Words);
}

// Meant for a fresh copy of a template: the height of the words is added to the height that the
// view has, so a second call would add it again. The words must be set before they are measured.
void LetterView::Show(const Json& letter) {
    const DateTime time = DateTime::FromUnixMilliseconds(letter["time"].AsLong()).ToLocal();
    m_Heading->SetText(
        Words(letter["isAnswer"].AsBool() ? "id_Support_Them" : "id_Support_You", {time.Text("yyyy-MM-dd HH:mm")}));
    m_Words->SetText(LinesOf(letter["text"].AsText()));
    LayoutRect layout = Object().Layout();
    layout.m_Size.y += m_Words->Lines({m_Words->Object().Layout().m_Size.x, ANY_HEIGHT}).m_Size.y;
    Object().SetLayout(layout);
}

void SupportSheet::Describe(Members& members) {
    ServiceSheet::Describe(members);
    members.Field("m_QuestionsPage", m_QuestionsPage);
    members.Field("m_ConversationPage", m_ConversationPage);
    members.Field("m_Marks", m_Marks);
    members.Field("m_Answer", m_Answer);
    members.Field("m_List", m_List);
    members.Field("m_Letters", m_Letters);
    members.Field("m_OwnTemplate", m_OwnTemplate);
    members.Field("m_AnswerTemplate", m_AnswerTemplate);
    members.Field("m_Empty", m_Empty);
    members.Field("m_NotSent", m_NotSent);
    members.Field("m_EmptyText", m_EmptyText);
    members.Field("m_Field", m_Field);
    members.Field("m_SendButton", m_SendButton);
    members.Method("ShowAnswer", &SupportSheet::ShowAnswer);
    members.Method("ShowConversation", &SupportSheet::ShowConversation);
    members.Method("OnClickSend", &SupportSheet::OnClickSend);
}

void SupportSheet::Started() {
    ServiceSheet::Started();
    HelpshiftManager::Instance()->m_SetNotificationIcon.Add({this, &SupportSheet::OnCounted});
    const Json letter = SupportLetter::Kept();
    m_LetterID = letter["id"].AsText();
    m_Field->SetText(letter["text"].AsText());
    // Attached after the kept text is back in the field, so that putting it there can't count as
    // typing and give the letter a new ID.
    m_Field->m_ValueChanged.Add({this, &SupportSheet::OnTyped});
    m_Field->m_Entered.Add({m_SendButton.Get(), &EventButton::ApplyClick});
    ShowAnswer(0);
    if (HelpshiftManager::Instance()->HasUnread())
        ShowConversation(true);
}

// The question indexes both the marks and ANSWERS, so it must lie between 0 and 3. The folder is
// offered to whichever answer is chosen, and is quoted so that signs in a path don't act as
// markup.
void SupportSheet::ShowAnswer(int question) {
    for (int i = 0; i < std::ssize(m_Marks); ++i)
        m_Marks[i]->SetActive(i == question);
    const std::string folder = std::filesystem::absolute(Engine::Get().GetOptions().m_Data).string();
    m_Answer->SetText(Words(ANSWERS[question], {Markup::Quote(folder)}));
}

void SupportSheet::ShowConversation(bool isShown) {
    m_QuestionsPage->SetActive(!isShown);
    m_ConversationPage->SetActive(isShown);
    if (!isShown)
        return;
    if (SupportLetter::Kept().IsNone())  // it has gone out by itself since the sheet came
        m_Field->SetText({});
    m_Field->SetFocused(true);
    RefreshField();
    Read();
    // A kept letter already marked as sent goes out again without a click, under the ID that the
    // sheet holds, unless a sending is still under way.
    if (!m_IsSending && SupportLetter::Kept()["isSent"].AsBool())
        OnClickSend();
}

// A hidden conversation needs no reading here, as ShowConversation reads when it opens. Passing
// over false also means that OnRead, which clears the mark, can't start another reading.
void SupportSheet::OnCounted(bool hasUnread) {
    if (hasUnread && m_ConversationPage->IsActive())
        Read();
}

void SupportSheet::Read() {
    SupportLetter::ReadAll({this, &SupportSheet::OnRead}, {this, &SupportSheet::OnReadFailed});
}

// The unread mark goes after the letters are shown; a failed reading leaves it alone.
void SupportSheet::OnRead(Json letters) {
    ShowLetters(std::move(letters));
    HelpshiftManager::Instance()->SetNotificationIcon_CB(false);
}

void SupportSheet::OnReadFailed(ServerResponse) {
    m_EmptyText->SetText(Words("id_Support_Unread"));
}

// An ID belongs to one exact text. Sending again after a failure repeats the ID, while any edit
// makes it another letter.
void SupportSheet::OnTyped(std::string text) {
    m_LetterID = NewGuid();
    SupportLetter::Keep(m_LetterID, text);
    RefreshField();
}

// Reads m_IsSending, so it has to be called after that flag changes. A text of blanks and line
// breaks alone, such as " \n ", can't be sent.
void SupportSheet::RefreshField() {
    const bool isBlank = m_Field->GetText().find_first_not_of(" \n") == std::string::npos;
    m_SendButton->SetDisabled(isBlank || m_IsSending);
    m_Field->SetBusy(m_IsSending);
}

void SupportSheet::OnClickSend() {
    m_IsSending = true;
    m_NotSent->SetActive(false);
    RefreshField();
    SupportLetter::Send(m_LetterID, m_Field->GetText(), {this, &SupportSheet::OnSent},
                        {this, &SupportSheet::OnSendFailed});
}

void SupportSheet::OnSent(Json letters) {
    m_IsSending = false;
    m_Field->SetText({});
    ShowLetters(std::move(letters));
}

// Text and ID stay as they are, so the next click repeats the same letter.
void SupportSheet::OnSendFailed(ServerResponse) {
    m_IsSending = false;
    m_NotSent->SetActive(true);
    RefreshField();
}

/// A conversation only grows, so the letters that stand stay.
void SupportSheet::ShowLetters(Json letters) {
    // The count of views is the index of the first letter without one: with 3 views and 5 letters,
    // those at 2 < i < 5 are built. This needs the whole conversation in an unchanged order at
    // each call.
    for (std::size_t i = m_Letters->ChildCount(); i < letters.Count(); ++i) {
        const Json& letter = letters.Items()[i];
        Instantiate(letter["isAnswer"].AsBool() ? m_AnswerTemplate : m_OwnTemplate, m_Letters.Get()).Show(letter);
    }
    m_Empty->SetActive(m_Letters->ChildCount() == 0);
    // Takes back the words that OnReadFailed may have put here.
    m_EmptyText->SetText(Words("id_Support_Empty"));
    m_List->SetNormalizedPosition({0, 0});
}

}  // namespace voyage
