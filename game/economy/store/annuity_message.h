#pragma once

#include "game/liveops/inbox/base_message.h"

namespace voyage {

struct AnnuityData;

/// The row of one day's delivery in the inbox. It doesn't exist yet.
class AnnuityMessage : public BaseMessage {
public:
    void SetAnnuity(const AnnuityData& /*i_Data*/) {}
};

}  // namespace voyage
