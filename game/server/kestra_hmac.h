#pragma once

#include <string>

#include "engine/data/date.h"
#include "game/server/kestra_http_req.h"

namespace voyage {

/// Signs what changes something on the game server, so that the server knows that the game sent it and nobody changed
/// it on the way.
namespace KestraHttpReqHmac {
/// Adds the signature to everything but a GET. Method, address, headers and body have to be complete.
void Hmac(KestraHttpReq& req, const std::string& client, const std::string& key, DateTime date);
}  // namespace KestraHttpReqHmac

namespace KestraHmac {
std::string ComputeHmac(const std::string& url, const std::string& method, const HttpParameters& headers,
                        const std::string& body, std::int64_t timestamp, const std::string& key);
}  // namespace KestraHmac

}  // namespace voyage
