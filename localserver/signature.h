#pragma once

#include <string>

namespace voyage {

struct ServerRequest;

/// The digest that the game sends along in X-Hmac: of the method, path and query, timestamp, authorization, body and
/// the secret that game and server share.
std::string SignatureOf(const ServerRequest& request, const std::string& secret);

}  // namespace voyage
