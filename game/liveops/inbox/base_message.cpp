/*
 * Connects a row's texts, picture and buttons with the names by which a layout refers to them, and
 * finishes a message.
 */
#include "game/liveops/inbox/base_message.h"

#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "game/liveops/inbox/inbox_manager.h"
#include "game/player/game_data_manager.h"

namespace voyage {

void BaseMessage::Describe(Members& members) {
    members.Field("m_Title", m_Title);
    members.Field("m_Description", m_Description);
    members.Field("m_Button1Label", m_Button1Label);
    members.Field("m_Button2Label", m_Button2Label);
    members.Field("m_Icon", m_Icon);
    members.Method("OnClickButton1", &BaseMessage::OnClickButton1);
    members.Method("OnClickButton2", &BaseMessage::OnClickButton2);
}

void BaseMessage::OnMessageDone() {
    // Comes first, so that what it changes is done before the save is asked for and the listeners
    // look again.
    m_OnClickCallback(this);
    GameDataManager::Instance()->PromiseSaveGame();
    InboxManager::Instance()->OnEventsChanged();
}

}  // namespace voyage
