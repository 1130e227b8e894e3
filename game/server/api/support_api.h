#pragma once

#include "engine/data/json.h"
#include "game/server/api/api_client.h"

namespace voyage {

/// The player's conversation with support. It comes as a list of letters with "text", "time" and "isAnswer".
class SupportApi {
public:
    explicit SupportApi(const ApiClient& client) : m_ApiClient(client) {}

    void CountUnread(const std::string& authorization, ApiSuccess<std::string> onCount, ApiAnswer onError) const;
    /// Its answers count as read afterwards.
    void Read(const std::string& authorization, ApiSuccess<Json> onLetters, ApiAnswer onError) const;
    /// The letter has "id", "text" and the player's "metadata". Sent twice with one id, it arrives once.
    void Write(const Json& letter, const std::string& authorization, ApiSuccess<Json> onLetters,
               ApiAnswer onError) const;

private:
    const ApiClient& m_ApiClient;
};

}  // namespace voyage
