#pragma once

#include <cstdint>
#include <string>
#include <vector>

namespace voyage {

class Json;
struct EnumerationWord;

/// A life or present that friends asked for or sent, from the time before server events.
struct TransferData {
    enum class TRANSFER_STATE { None, LifeAsked, LifeToGive, LifeToTake, ThankYouGift };

    std::string m_UserID;
    TRANSFER_STATE m_TransferState = TRANSFER_STATE::None;
    std::int64_t m_TimeStamp = 0;  ///< milliseconds since 1970

    Json Serialize() const;
    void ChangeState(TRANSFER_STATE i_State) { m_TransferState = i_State; }
    bool UserBeggedForLife(const std::string& i_UserID) const;
    /// Older than the inbox keeps anything, by the device's clock.
    bool IsExpired() const;
};
const std::vector<EnumerationWord>& WordsOf(const TransferData::TRANSFER_STATE*);

/// The transfers of an old save document, which the server turns into events once. They are read, but never written.
class EventData {
public:
    Json Serialize() const;
    void DeserializeV1(const std::string& i_Json);
    void DeserializeV2(const Json& i_Json);
    /// Forgets the transfers.
    void Reset() { m_AllTransferData.clear(); }

    void RemoveTransferData(const std::string& i_UserID, TransferData::TRANSFER_STATE i_State);
    /// The last one of that friend and kind, or null.
    const TransferData* GetTransferData(const std::string& i_UserID, TransferData::TRANSFER_STATE i_State) const;
    bool UserBeggedForLife(const std::string& i_UserID) const;

    std::int64_t m_LastEventTime = 0;
    std::vector<TransferData> m_AllTransferData;
};

}  // namespace voyage
