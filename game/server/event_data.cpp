/*
 * Reads the transfers of an old save document into a list that can be searched and pruned by
 * friend and state. Loading clears the list and then appends the records in document order, so
 * later entries count as newer in searches. Saving keeps only the last event time and writes an
 * empty list, so loaded transfers don't survive the next save.
 */
#include "game/server/event_data.h"

#include <algorithm>
#include <stdexcept>

#include "engine/scene/members.h"
#include "game/core/values/enum_utils.h"
#include "game/liveops/leanplum_manager.h"
#include "game/player/saved_section.h"

namespace voyage {

// The pointer only picks the overload for this enum and is never read. Saved documents hold these
// words, so renaming one makes older saves unreadable.
const std::vector<EnumerationWord>& WordsOf(const TransferData::TRANSFER_STATE*) {
    using enum TransferData::TRANSFER_STATE;
    static const std::vector<EnumerationWord> words{{"None", None},
                                                    {"LifeAsked", LifeAsked},
                                                    {"LifeToGive", LifeToGive},
                                                    {"LifeToTake", LifeToTake},
                                                    {"ThankYouGift", ThankYouGift}};
    return words;
}

Json TransferData::Serialize() const {
    return Json::Object({{"TokenUserID", m_UserID},
                         {"TokenTransferState", EnumUtils::GetName(m_TransferState)},
                         {"TokenTimeStamp", m_TimeStamp}});
}

bool TransferData::UserBeggedForLife(const std::string& i_UserID) const {
    // `LifeToTake` counts as well as `LifeAsked`; the states for giving and for presents don't.
    return m_UserID == i_UserID &&
           (m_TransferState == TRANSFER_STATE::LifeAsked || m_TransferState == TRANSFER_STATE::LifeToTake);
}

bool TransferData::IsExpired() const {
    // The setting is in seconds, the stamp in milliseconds. With 86400 seconds, a transfer stamped
    // exactly a day ago is still kept, and one a millisecond older is expired.
    const DateTime oldest = DeviceClock::UtcNow() - TimeSpan::FromSeconds(RemoteSeconds("Engagement.Inbox.Max Time"));
    return m_TimeStamp < oldest.UnixMilliseconds();
}

void EventData::RemoveTransferData(const std::string& i_UserID, TransferData::TRANSFER_STATE i_State) {
    // Removes every match, including duplicates, whereas `GetTransferData` finds just one of them.
    std::erase_if(m_AllTransferData, [&](const TransferData& transfer) {
        return transfer.m_UserID == i_UserID && transfer.m_TransferState == i_State;
    });
}

const TransferData* EventData::GetTransferData(const std::string& i_UserID,
                                               TransferData::TRANSFER_STATE i_State) const {
    // Walks from the back so that the entry added last wins. The pointer leads into the vector and
    // is void once transfers are added, removed or reset.
    for (auto transfer = m_AllTransferData.rbegin(); transfer != m_AllTransferData.rend(); ++transfer)
        if (transfer->m_UserID == i_UserID && transfer->m_TransferState == i_State)
            return &*transfer;
    return nullptr;
}

bool EventData::UserBeggedForLife(const std::string& i_UserID) const {
    return std::ranges::any_of(m_AllTransferData,
                               [&](const TransferData& transfer) { return transfer.UserBeggedForLife(i_UserID); });
}

Json EventData::Serialize() const {
    return Json::Object({{"TokenLastEventTime", m_LastEventTime}, {"TokenAllTransferData", Json::List()}});
}

void EventData::DeserializeV1(const std::string& i_Json) {
    DeserializeV2(i_Json);
}

void EventData::DeserializeV2(const Json& i_Json) {
    // Clears the transfers only; `m_LastEventTime` isn't touched by this step.
    Reset();
    const SavedSection section(i_Json);
    section.Read("TokenLastEventTime", m_LastEventTime);
    const Json* records = section.Find("TokenAllTransferData");
    if (!records)
        return;
    for (const Json& record : records->Items()) {
        const SavedSection saved(record);
        // The record joins the list before it is filled. If its state turns out to be unknown, the
        // exception leaves it and those before it in the list.
        TransferData& transfer = m_AllTransferData.emplace_back();
        saved.Read("TokenUserID", transfer.m_UserID);
        saved.Read("TokenTimeStamp", transfer.m_TimeStamp);
        // Starts as the name of the new record's state, "None", so that a state which isn't read
        // still parses.
        std::string state = EnumUtils::GetName(transfer.m_TransferState);
        saved.Read("TokenTransferState", state);
        const auto value = EnumUtils::Parse(WordsOf(&transfer.m_TransferState), state);
        if (!value)
            throw std::runtime_error("There is no kind of transfer \"" + state + "\"");
        transfer.m_TransferState = static_cast<TransferData::TRANSFER_STATE>(*value);
    }
}

}  // namespace voyage
