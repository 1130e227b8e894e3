#pragma once

#include <string>

#include "engine/base/callback.h"
#include "game/core/managers/singleton.h"
#include "game/server/event_data.h"

namespace voyage {

/// Looks after the transfers that old save documents hold in the place of server events. Lives as long as the game.
class ServerEventManager : public Singleton<ServerEventManager> {
public:
    static constexpr const char* EVENT_ASK_LIFE = "lifegift.ask";
    static constexpr const char* EVENT_GIVE_LIFE = "lifegift.give";
    static constexpr const char* EVENT_TAKE_LIFE = "lifegift.take";
    static constexpr const char* EVENT_THANKYOUGIFT = "thankyougift";

    Event<const TransferData&> m_OnAddTransferData;
    Event<TransferData::TRANSFER_STATE> m_OnRemoveTransferData;

    void RemoveTransferData(const std::string& i_UserID, TransferData::TRANSFER_STATE i_tranferState);
    /// One of the pieces between the dots of a tag, counted from 0; empty when there is no such piece.
    static std::string GetID(const std::string& i_Tag, int i_Index);
};

}  // namespace voyage
