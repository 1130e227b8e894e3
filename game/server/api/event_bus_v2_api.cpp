/*
 * Sends the player's event requests and reads the list of waiting events. Five of the methods only
 * assemble a path with a query or a body and hand it to Post, which checks the parameters, adds
 * the authorization and sends. V2MeGetEvents goes to the client directly, because it is a GET
 * whose answer has to be parsed before the success callback can be given its events.
 */
#include "game/server/api/event_bus_v2_api.h"

namespace voyage {

// Here `method` is the name of the calling C++ method, used for the checks; the HTTP verb is fixed
// to POST.
void EventBusV2Api::Post(const char* method, const std::string& path, const HttpParameters& query, std::string body,
                         const std::string& authorization, ApiSuccess<> success, ApiAnswer error) const {
    // Checks the query values by their wire names. Numbers arrive here already as text, so 0 is
    // "0" and not empty. The body is not looked at, so its contents are up to the caller.
    for (const auto& [name, value] : query)
        Require(value, name.c_str(), method);
    Require(authorization, "authorization", method);
    // The body and the callbacks were taken by value and aren't used afterwards, so they are moved
    // on instead of copied.
    m_ApiClient.CallApi(path, "POST", query, std::move(body), {{"Authorization", authorization}},
                        OnStatus(std::move(success), std::move(error)));
}

void EventBusV2Api::V2LifeGiftAskEvent(const std::string& i_Sponsor, std::int64_t i_ExpiresIn,
                                       const std::string& i_Authorization, ApiSuccess<> i_SuccessCallback,
                                       ApiAnswer i_ErrorCallback) const {
    Post("V2LifeGiftAskEvent", "/v2/life-gift-ask-event",
         {{"sponsor", i_Sponsor}, {"expiresIn", std::to_string(i_ExpiresIn)}}, "", i_Authorization, i_SuccessCallback,
         i_ErrorCallback);
}

void EventBusV2Api::V2LifeGiftSendEvent(const std::string& i_Sponsor, std::int64_t i_ExpiresIn,
                                        const std::string& i_Authorization, ApiSuccess<> i_SuccessCallback,
                                        ApiAnswer i_ErrorCallback) const {
    Post("V2LifeGiftSendEvent", "/v2/life-gift-send-event",
         {{"sponsor", i_Sponsor}, {"expiresIn", std::to_string(i_ExpiresIn)}}, "", i_Authorization, i_SuccessCallback,
         i_ErrorCallback);
}

void EventBusV2Api::V2MeConsumeEvent(const std::string& i_EventId, std::int64_t i_ExpiresIn,
                                     const std::string& i_Authorization, ApiSuccess<> i_SuccessCallback,
                                     ApiAnswer i_ErrorCallback) const {
    // The event is named by its id in the query; the body stays empty.
    Post("V2MeConsumeEvent", "/v2/me.consume-event",
         {{"eventId", i_EventId}, {"expiresIn", std::to_string(i_ExpiresIn)}}, "", i_Authorization, i_SuccessCallback,
         i_ErrorCallback);
}

void EventBusV2Api::V2MeGetEvents(const std::string& i_Authorization,
                                  ApiSuccess<std::vector<ServerEventV2>> i_SuccessCallback,
                                  ApiAnswer i_ErrorCallback) const {
    Require(i_Authorization, "authorization", "V2MeGetEvents");
    // The callback is captured by copy, because the parameter is gone once this method has
    // returned.
    const auto read = [i_SuccessCallback](const Json& answer) {
        std::vector<ServerEventV2> events;
        for (const Json& event : answer.Items())
            events.push_back(ServerEventV2::Read(event));
        // Success is called only for a list. An empty list is a valid answer and gives an empty
        // vector; anything else skips the callback and returns false, which tells OnJson that the
        // answer was of no use.
        if (answer.IsList())
            i_SuccessCallback(events);
        return answer.IsList();
    };
    m_ApiClient.CallApi("/v2/me.get-events", "GET", {}, "", {{"Authorization", i_Authorization}},
                        OnJson(read, i_ErrorCallback));
}

void EventBusV2Api::V2MeTransformTransferData(std::int64_t i_ExpiresIn, const std::string& i_Authorization,
                                              ApiSuccess<> i_SuccessCallback, ApiAnswer i_ErrorCallback) const {
    Post("V2MeTransformTransferData", "/v2/me.transform-transfer-data", {{"expiresIn", std::to_string(i_ExpiresIn)}},
         "", i_Authorization, i_SuccessCallback, i_ErrorCallback);
}

void EventBusV2Api::V2ThankYouGiftEvent(const ThankYouGiftCreationParams& i_CreationParams,
                                        const std::string& i_Authorization, ApiSuccess<> i_SuccessCallback,
                                        ApiAnswer i_ErrorCallback) const {
    // The gift travels in the body, expiresIn included, unlike the life gifts, which use the
    // query. The query given to Post is empty, so its loop checks none of these fields.
    const Json body = Json::Object({{"recipient", i_CreationParams.recipient},
                                    {"content", i_CreationParams.content},
                                    {"expiresIn", i_CreationParams.expiresIn}});
    Post("V2ThankYouGiftEvent", "/v2/thank-you-gift-event", {}, body.Write(), i_Authorization, i_SuccessCallback,
         i_ErrorCallback);
}

}  // namespace voyage
