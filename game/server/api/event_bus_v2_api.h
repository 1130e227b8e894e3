/*
 * Declares the requests for events between players and for those that wait for the player. Callers
 * get their result through one of the two callbacks. Fetching gives ServerEventV2 values, and the
 * id of one of them is what consuming an event asks for.
 */
#pragma once

#include <vector>

#include "game/server/api/api_client.h"
#include "game/server/api/api_models.h"
#include "game/server/api/server_event_v2.h"

namespace voyage {

/// What waits for the player on the server, and what players send each other. `i_ExpiresIn` is a time in seconds.
class EventBusV2Api {
public:
    // The client is referenced and not owned, so it must live longer than this object.
    explicit EventBusV2Api(const ApiClient& client) : m_ApiClient(client) {}

    void V2LifeGiftAskEvent(const std::string& i_Sponsor, std::int64_t i_ExpiresIn, const std::string& i_Authorization,
                            ApiSuccess<> i_SuccessCallback, ApiAnswer i_ErrorCallback) const;
    void V2LifeGiftSendEvent(const std::string& i_Sponsor, std::int64_t i_ExpiresIn, const std::string& i_Authorization,
                             ApiSuccess<> i_SuccessCallback, ApiAnswer i_ErrorCallback) const;
    // Takes the `_id` of an event that V2MeGetEvents delivered.
    void V2MeConsumeEvent(const std::string& i_EventId, std::int64_t i_ExpiresIn, const std::string& i_Authorization,
                          ApiSuccess<> i_SuccessCallback, ApiAnswer i_ErrorCallback) const;
    // The only call here whose success callback receives a value.
    void V2MeGetEvents(const std::string& i_Authorization, ApiSuccess<std::vector<ServerEventV2>> i_SuccessCallback,
                       ApiAnswer i_ErrorCallback) const;
    void V2MeTransformTransferData(std::int64_t i_ExpiresIn, const std::string& i_Authorization,
                                   ApiSuccess<> i_SuccessCallback, ApiAnswer i_ErrorCallback) const;
    void V2ThankYouGiftEvent(const ThankYouGiftCreationParams& i_CreationParams, const std::string& i_Authorization,
                             ApiSuccess<> i_SuccessCallback, ApiAnswer i_ErrorCallback) const;

private:
    // Common path of the calls that send a POST. `method` only names the caller for the parameter
    // checks. A new call with a query must have no optional parameters, since the values are all
    // required.
    void Post(const char* method, const std::string& path, const HttpParameters& query, std::string body,
              const std::string& authorization, ApiSuccess<> success, ApiAnswer error) const;

    const ApiClient& m_ApiClient;
};

}  // namespace voyage
