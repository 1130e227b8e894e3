#pragma once

#include <exception>
#include <string>
#include <string_view>
#include <system_error>

namespace voyage {

enum class LocID;
/// Tells the player that the server refused a call, with the status behind the code. Calls that were only late or
/// dropped are passed over, because whoever did that has told already.
void PushServerError(const std::exception& failure, const std::string& code, LocID title, LocID description);

/// What the player reads of a failed call.
struct ErrorTexts {
    LocID m_Title;
    LocID m_Description;
};
/// The given ones, unless the status says that the server can't write its files.
ErrorTexts ErrorTextsFor(int httpStatus, ErrorTexts otherwise);
/// The same for files that the game itself writes: on this computer, whoever runs the server.
ErrorTexts ErrorTextsFor(std::error_code reason, ErrorTexts otherwise);

/// The status of a failed call, `HTTPREQUEST_UNKNOWN` for any other failure.
int HttpStatusOf(const std::exception& failure);
/// Whether the server refuses a guest's key for this reason: his game belongs to a profile.
bool HasGoneAlong(std::string_view reason);

}  // namespace voyage
