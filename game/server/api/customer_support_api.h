/*
 * Declares the requests with which support staff grant or set items, move a player's progression
 * and copy a save from one player to another. The public methods take a success and an error
 * callback, while the private Post takes one ApiAnswer, so the pair has to be joined before Post
 * is called.
 */
#pragma once

#include <cstdint>

#include "engine/scene/members.h"
#include "game/server/api/api_client.h"

namespace voyage {

enum class SupportItem { Joker, Thunderbolt, FlyBy, Foretelling, ExtraTime, ScoreMultiplier };
// The unnamed pointer only carries the type, so that overload resolution picks the words of this
// enumeration.
const std::vector<EnumerationWord>& WordsOf(const SupportItem*);

/// Changes a player's account, as customer support does.
class CustomerSupportApi {
public:
    explicit CustomerSupportApi(const ApiClient& client) : m_ApiClient(client) {}

    void Add(SupportItem item, const std::string& receiver, std::int64_t count, const std::string& authorization,
             ApiSuccess<> i_SuccessCallback, ApiAnswer i_ErrorCallback) const;
    void Set(SupportItem item, const std::string& receiver, std::int64_t count, const std::string& authorization,
             ApiSuccess<> i_SuccessCallback, ApiAnswer i_ErrorCallback) const;
    void SetProgression(const std::string& receiver, int worldIndex, const std::string& authorization,
                        ApiSuccess<> i_SuccessCallback, ApiAnswer i_ErrorCallback) const;
    // Both users are plain strings, so swapped arguments still compile: the origin comes first,
    // the receiver second.
    void CopySavegame(const std::string& originUser, const std::string& receiverUser, const std::string& authorization,
                      ApiSuccess<> i_SuccessCallback, ApiAnswer i_ErrorCallback) const;

private:
    /// All parameters are required.
    void Post(const char* method, const char* path, const HttpParameters& query, const std::string& authorization,
              ApiAnswer answer) const;

    // Held by reference, so the client must outlive this object.
    const ApiClient& m_ApiClient;
};

}  // namespace voyage
