/*
 * Fills one inbox row in one of three forms and acts on its button. Each form hands its kind and
 * texts to Set, and the stored kind later decides what a press does.
 */
#include "game/social/facebook_message.h"

#include "engine/scene/scene_object.h"
#include "engine/ui/text.h"
#include "game/social/facebook_manager.h"
#include "game/social/prompts/social_prompts.h"
#include "game/storage/loc_id.h"
#include "game/storage/localization_manager.h"

namespace voyage {

using enum LocID;

void FacebookMessage::Describe(Members& members) {
    BaseMessage::Describe(members);
    members.Field("m_FirstLoginGO", m_FirstLoginGO);
    members.Field("m_Reward", m_Reward);
}

void FacebookMessage::SetAsLogin() {
    Set(FacebookMessageType::Login, id_Inbox_Facebook_Login_Title, id_Inbox_Facebook_Login_Description,
        id_Inbox_Facebook_Login_Button);
    // This has to follow Set, which switches m_FirstLoginGO off and would hide again whatever was
    // shown here.
    SocialPrompts::ShowFirstConnectReward(*m_FirstLoginGO, *m_Reward);
}

void FacebookMessage::SetAsInvite() {
    Set(FacebookMessageType::Invite, id_Inbox_Facebook_Invite_Title, id_Inbox_Facebook_Invite_Description,
        id_Inbox_Facebook_Invite_Button);
}

void FacebookMessage::SetAsShare() {
    Set(FacebookMessageType::Share, id_Inbox_Facebook_Share_Title, id_Inbox_Facebook_Share_Description,
        id_Inbox_Facebook_Share_Button);
}

void FacebookMessage::Set(FacebookMessageType type, LocID title, LocID description, LocID button) {
    m_MessageType = type;
    m_Title->SetText(TextOf(title));
    m_Description->SetText(TextOf(description));
    m_Button1Label->SetText(TextOf(button));
    // A row that was a login before must not keep its reward when it turns into an invite or a
    // share.
    m_FirstLoginGO->SetActive(false);
}

// Invite is the remaining case. The promise of SendAppInvite is dropped, so the row doesn't learn
// how the invite ended.
void FacebookMessage::OnClickButton1() {
    if (m_MessageType == FacebookMessageType::Login)
        SocialPrompts::AskToConnect(LoginManager::LoginEntryPoint::Settings);
    else if (m_MessageType == FacebookMessageType::Share)
        SocialPrompts::ShareTheGame();
    else
        FacebookManager::Instance()->SendAppInvite("inbox");
}

}  // namespace voyage
