#pragma once

#include "engine/base/callback.h"
#include "engine/scene/component.h"

namespace voyage {

class Image;
class Text;

/// One row of the inbox: a picture, a title, a sentence, and one or two buttons. Its layout is `like="InboxRow"` and
/// brings the words. Each kind of message is a class of its own, which calls `OnMessageDone` when it has been dealt
/// with.
class BaseMessage : public Component {
public:
    void SetCallback(const Callback<BaseMessage*>& i_Callback) { m_OnClickCallback = i_Callback; }

    /// The player leaves the inbox.
    virtual void UpdateSeen() {}
    virtual void OnClickButton1() { OnMessageDone(); }
    virtual void OnClickButton2() { OnMessageDone(); }
    /// Takes the row out of the inbox and asks for a save.
    void OnMessageDone();

    void Describe(Members& members) override;

protected:
    Ref<Text> m_Title, m_Description;
    Ref<Text> m_Button1Label, m_Button2Label;
    Ref<Image> m_Icon;

private:
    Callback<BaseMessage*> m_OnClickCallback;
};

/// A row that only wants to be read.
class InformationMessage : public BaseMessage {};

}  // namespace voyage
