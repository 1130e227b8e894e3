#pragma once

#include <optional>

#include "game/economy/gifts/gift_box.h"
#include "game/liveops/inbox/base_message.h"

namespace voyage {

/// The row of a parcel in the inbox.
class GiftMessage : public BaseMessage {
public:
    void SetGift(const GiftBox& i_Gift) { m_GiftBox = i_Gift; }
    void OnClickButton1() override;

private:
    std::optional<GiftBox> m_GiftBox;  ///< until it is opened
};

}  // namespace voyage
