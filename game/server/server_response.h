#pragma once

#include <string>

namespace voyage {

/// How one request to the game server ended. Only status 200 is a success.
struct ServerResponse {
    int m_StatusCode = 0;  ///< 0 when the transport failed
    std::string m_TextContent;
    std::string m_ErrorContent;  ///< of the transport
};

}  // namespace voyage
