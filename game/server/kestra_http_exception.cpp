/*
 * Builds the text that `what()` gives and sorts the failures of server calls by their status, for
 * `DisplayableError` in the header.
 */
#include "game/server/kestra_http_exception.h"

#include "game/server/server_controller.h"

namespace voyage {

// The base class is built before the members, so the message is joined from strings that are still
// whole; the moves empty them afterwards.
KestraHttpException::KestraHttpException(std::string i_OperationName, int i_HttpStatusCode, std::string i_TextContent,
                                         std::string i_ErrorContent)
    : std::runtime_error("<color=red>" + i_OperationName + " failed.</color> Http Status " +
                         std::to_string(i_HttpStatusCode) + "\nText Content " + i_TextContent +
                         "\nError Content : " + i_ErrorContent),
      m_OperationName(std::move(i_OperationName)),
      m_HttpStatusCode(i_HttpStatusCode),
      m_TextContent(std::move(i_TextContent)),
      m_ErrorContent(std::move(i_ErrorContent)) {}

bool KestraHttpException::HttpStatusDefined() const {
    // Just -1 counts as undefined. A killed call, -2, passes here, so `DisplayableError` has to
    // ask `IsKilled` too.
    return m_HttpStatusCode != ServerController::HTTPREQUEST_UNKNOWN;
}
bool KestraHttpException::IsTimeout() const {
    return m_HttpStatusCode == ServerController::HTTPREQUEST_TIMEOUT;
}
bool KestraHttpException::IsKilled() const {
    return m_HttpStatusCode == ServerController::HTTPREQUEST_KILLED;
}

}  // namespace voyage
