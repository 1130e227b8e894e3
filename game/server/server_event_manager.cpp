/*
 * Removes transfers from the saved game and tells listeners, and picks single pieces out of dotted
 * tags.
 */
#include "game/server/server_event_manager.h"

#include "game/core/values/string_extension.h"
#include "game/player/game_data_manager.h"

namespace voyage {

void ServerEventManager::RemoveTransferData(const std::string& i_UserID, TransferData::TRANSFER_STATE i_tranferState) {
    SavedGame().m_PrivateData.m_EventData.RemoveTransferData(i_UserID, i_tranferState);
    // Raised after the removal, so listeners find the saved game already without the transfer.
    m_OnRemoveTransferData.Raise(i_tranferState);
}

std::string ServerEventManager::GetID(const std::string& i_Tag, int i_Index) {
    const std::vector<std::string> pieces = StringExtension::Split(i_Tag, '.');
    // "lifegift.ask" gives "ask" for index 1, and an empty text for 2 or -1.
    return i_Index >= 0 && i_Index < std::ssize(pieces) ? pieces[i_Index] : "";
}

}  // namespace voyage
