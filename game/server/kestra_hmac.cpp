/*
 * Signs requests other than GET by adding a timestamp, the client's name and a digest as headers.
 * The digest covers method, path, timestamp, authorization, body and key.
 */
#include "game/server/kestra_hmac.h"

#include <algorithm>

#include "engine/data/bytes.h"

namespace voyage {
namespace {

/// No scheme and host is shorter.
constexpr std::size_t SHORTEST_HOST = 10;

}  // namespace

void KestraHttpReqHmac::Hmac(KestraHttpReq& req, const std::string& client, const std::string& key, DateTime date) {
    if (req.Method() == "GET")
        return;
    const std::int64_t timestamp = date.UnixMilliseconds();
    // The same timestamp goes into the header and the digest. Of the headers only "Authorization"
    // is signed, so it has to be set before this method runs.
    req.HeadersAdd("X-Hmac-Timestamp", std::to_string(timestamp));
    req.HeadersAdd("X-Hmac-Client", client);
    req.HeadersAdd("X-Hmac",
                   KestraHmac::ComputeHmac(req.Url(), req.Method(), req.Headers(), req.Body(), timestamp, key));
}

std::string KestraHmac::ComputeHmac(const std::string& url, const std::string& method, const HttpParameters& headers,
                                    const std::string& body, std::int64_t timestamp, const std::string& key) {
    // Searching from the tenth character skips the slashes after the scheme. An address without a
    // path gives an empty one, as `min` turns a failed search into the full length.
    const std::string path = url.substr(std::min(url.find('/', SHORTEST_HOST), url.size()));
    std::string text = method + " " + path + "\nX-Hmac-Timestamp: " + std::to_string(timestamp) + "\n";
    for (const auto& [name, value] : headers)
        if (name == "Authorization")
            text += "Authorization: " + value + "\n";
    return ToHex(Sha1(text + "\n" + body + key));
}

}  // namespace voyage
