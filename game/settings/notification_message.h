#pragma once

#include "game/liveops/inbox/base_message.h"

namespace voyage {

/// The inbox's question whether notices may be shown.
class NotificationMessage : public BaseMessage {
public:
    void OnClickButton1() override;
    void OnClickButton2() override;

protected:
    void Enabled() override;
};

}  // namespace voyage
