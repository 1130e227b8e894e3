#include "game/server/event_data.h"

#include <stdexcept>

#include "engine/scene/members.h"
#include "game/core/values/enum_utils.h"
#include "game/player/saved_section.h"

namespace voyage {

const std::vector<EnumerationWord>& WordsOf(const TransferData::TRANSFER_STATE*) {
    using enum TransferData::TRANSFER_STATE;
    static const std::vector<EnumerationWord> words{{"None", static_cast<int>(None)},
                                                    {"LifeAsked", static_cast<int>(LifeAsked)},
                                                    {"LifeToGive", static_cast<int>(LifeToGive)},
                                                    {"LifeToTake", static_cast<int>(LifeToTake)},
                                                    {"ThankYouGift", static_cast<int>(ThankYouGift)}};
    return words;
}

Json EventData::Serialize() const {
    return Json::Object({{"TokenLastEventTime", m_LastEventTime}, {"TokenAllTransferData", Json::List()}});
}

void EventData::DeserializeV1(const std::string& i_Json) {
    DeserializeV2(i_Json);
}

void EventData::DeserializeV2(const Json& i_Json) {
    Reset();
    const SavedSection section(i_Json);
    section.Read("TokenLastEventTime", m_LastEventTime);
    const Json* records = section.Find("TokenAllTransferData");
    if (!records)
        return;
    for (const Json& record : records->Items()) {
        const SavedSection saved(record);
        TransferData& transfer = m_AllTransferData.emplace_back();
        saved.Read("TokenUserID", transfer.m_UserID);
        saved.Read("TokenTimeStamp", transfer.m_TimeStamp);
        std::string state = EnumUtils::GetName(transfer.m_TransferState);
        saved.Read("TokenTransferState", state);
        const auto value = EnumUtils::Parse(WordsOf(&transfer.m_TransferState), state);
        if (!value)
            throw std::runtime_error("There is no kind of transfer \"" + state + "\"");
        transfer.m_TransferState = static_cast<TransferData::TRANSFER_STATE>(*value);
    }
}

}  // namespace voyage
