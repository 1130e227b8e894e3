#pragma once

#include <stdexcept>
#include <string>

namespace voyage {

/// Why a call to the game server failed: what the promises of `ServerController` are rejected with.
class KestraHttpException : public std::runtime_error {
public:
    KestraHttpException(std::string i_OperationName, int i_HttpStatusCode, std::string i_TextContent = {},
                        std::string i_ErrorContent = {});

    const std::string& OperationName() const { return m_OperationName; }
    int HttpStatusCode() const { return m_HttpStatusCode; }
    const std::string& TextContent() const { return m_TextContent; }
    const std::string& ErrorContent() const { return m_ErrorContent; }

    bool HttpStatusDefined() const;
    bool IsTimeout() const;
    bool IsKilled() const;
    /// Whether the player shall hear of it: the server refused, and not just time or the queue.
    bool DisplayableError() const { return HttpStatusDefined() && !IsKilled() && !IsTimeout(); }

private:
    std::string m_OperationName;
    int m_HttpStatusCode;
    std::string m_TextContent;
    std::string m_ErrorContent;
};

}  // namespace voyage
