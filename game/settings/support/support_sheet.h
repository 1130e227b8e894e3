#pragma once

#include <string>
#include <vector>

#include "engine/data/json.h"
#include "game/core/windows/service_sheet.h"

namespace voyage {

class EventButton;
class ScrollView;
class Text;
class TextInput;
struct ServerResponse;

/// One letter of the conversation, as high as its words need.
class LetterView : public Component {
public:
    void Show(const Json& letter);

    void Describe(Members& members) override;

private:
    Ref<Text> m_Heading, m_Words;
};

/// Questions with their answers, and the player's conversation with whoever runs the server. A letter leaves its field
/// only when the server has it; until then it also waits there for the next time.
class SupportSheet : public ServiceSheet {
public:
    void Describe(Members& members) override;

protected:
    void Started() override;

private:
    void ShowAnswer(int question);
    void ShowConversation(bool isShown);
    void OnTyped(std::string text);
    void OnClickSend();

    void OnCounted(bool hasUnread);
    void Read();
    void OnReadFailed(ServerResponse);
    void OnSent(Json letters);
    void OnSendFailed(ServerResponse);
    void ShowLetters(Json letters);
    void RefreshField();

    Ref<SceneObject> m_QuestionsPage, m_ConversationPage;
    std::vector<Ref<SceneObject>> m_Marks;
    Ref<Text> m_Answer;
    Ref<ScrollView> m_List;
    Ref<SceneObject> m_Letters;
    Ref<LetterView> m_OwnTemplate, m_AnswerTemplate;
    Ref<SceneObject> m_Empty, m_NotSent;
    Ref<Text> m_EmptyText;
    Ref<TextInput> m_Field;
    Ref<EventButton> m_SendButton;

    std::string m_LetterID;  ///< of what stands in the field
    bool m_IsSending = false;
};

}  // namespace voyage
