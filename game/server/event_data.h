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

    std::int64_t m_LastEventTime = 0;
    std::vector<TransferData> m_AllTransferData;
};

}  // namespace voyage
