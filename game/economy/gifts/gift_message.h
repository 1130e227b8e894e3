#pragma once

#include "game/liveops/inbox/base_message.h"

namespace voyage {

struct GiftBox;

/// The row of a parcel in the inbox. It doesn't exist yet.
class GiftMessage : public BaseMessage {
public:
    void SetGift(const GiftBox& /*i_Gift*/) {}
};

}  // namespace voyage
