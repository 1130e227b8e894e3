#pragma once

#include "game/liveops/inbox/base_message.h"
#include "game/liveops/inbox/inbox_manager.h"

namespace voyage {

/// The row of one server event. Its button takes the event's reward.
class CustomerSupportMessage : public BaseMessage {
public:
    const ServerEventV2& GetServerEvent() const { return m_Event; }
    void SetServerEvent(const ServerEventV2& i_Event) { m_Event = i_Event; }

    void OnClickButton1() override {
        InboxManager::Instance()->TakeEvent(m_Event, {this, &BaseMessage::OnMessageDone});
    }

private:
    ServerEventV2 m_Event;
};

}  // namespace voyage
