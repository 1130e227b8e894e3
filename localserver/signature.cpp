/*
 * Builds the text that game and server both digest with SHA-1: request line, timestamp,
 * authorization if there is one, an empty line, the body and the secret.
 */
#include "localserver/signature.h"

#include "engine/data/bytes.h"
#include "localserver/message.h"

namespace voyage {

std::string SignatureOf(const ServerRequest& request, const std::string& secret) {
    std::string text = request.m_Method + " " + request.m_Target + "\n";
    text += "X-Hmac-Timestamp: " + request.Header("x-hmac-timestamp") + "\n";
    if (const std::string authorization = request.Header("authorization"); !authorization.empty())
        text += "Authorization: " + authorization + "\n";
    return ToHex(Sha1(text + "\n" + request.m_Body + secret));
}

}  // namespace voyage
