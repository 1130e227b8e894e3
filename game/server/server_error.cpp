/*
 * Turns a failed server call or a failed write into the title and description that the player
 * reads. PushServerError goes from the exception to its status, from there to the texts, and hands
 * them to the error handler. Both ErrorTextsFor overloads give back the caller's own texts unless
 * the failure means full or read-only storage.
 */
#include "game/server/server_error.h"

#include "game/core/run/run_settings.h"
#include "game/core/windows/error_handler_manager.h"
#include "game/server/kestra_http_exception.h"
#include "game/server/server_controller.h"

namespace voyage {
namespace {

constexpr ErrorTexts DISK_FULL{LocID::id_Storage_Full_Title, LocID::id_Storage_Full_Desc};
constexpr ErrorTexts DISK_READ_ONLY{LocID::id_Storage_ReadOnly_Title, LocID::id_Storage_ReadOnly_Desc};
constexpr ErrorTexts SERVER_FULL{LocID::id_ServerStorage_Full_Title, LocID::id_ServerStorage_Full_Desc};
constexpr ErrorTexts SERVER_READ_ONLY{LocID::id_ServerStorage_ReadOnly_Title, LocID::id_ServerStorage_ReadOnly_Desc};

}  // namespace

void PushServerError(const std::exception& failure, const std::string& code, LocID title, LocID description) {
    const auto* refusal = dynamic_cast<const KestraHttpException*>(&failure);
    // The cast of a pointer gives null for another type of exception instead of throwing, so such
    // a failure ends here without a message.
    if (!refusal || !refusal->DisplayableError())
        return;
    const int status = refusal->HttpStatusCode();
    const ErrorTexts texts = ErrorTextsFor(status, {title, description});
    // The status is appended to the code without a gap: "A" with status 500 is pushed as "A500".
    ErrorHandlerManager::Instance()->PushError(texts.m_Title, texts.m_Description, code + std::to_string(status), {},
                                               false, LocID::NONE);
}

ErrorTexts ErrorTextsFor(int httpStatus, ErrorTexts otherwise) {
    // On the player's own server the full disk is that of this computer, so the texts speak of the
    // disk and not of the server.
    const bool isHere = GetRunSettings().m_IsOwnServer;
    if (httpStatus == ServerController::HTTPREQUEST_DISKFULL)
        return isHere ? DISK_FULL : SERVER_FULL;
    if (httpStatus == ServerController::HTTPREQUEST_READONLY)
        return isHere ? DISK_READ_ONLY : SERVER_READ_ONLY;
    return otherwise;
}

ErrorTexts ErrorTextsFor(std::error_code reason, ErrorTexts otherwise) {
    if (reason == std::errc::no_space_on_device)
        return DISK_FULL;
    // Comparing with std::errc goes through the code's category, so a system's own number matches
    // when it maps to the same condition. A denied permission reads like a read-only disk.
    if (reason == std::errc::read_only_file_system || reason == std::errc::permission_denied)
        return DISK_READ_ONLY;
    return otherwise;
}

int HttpStatusOf(const std::exception& failure) {
    const auto* refusal = dynamic_cast<const KestraHttpException*>(&failure);
    return refusal ? refusal->HttpStatusCode() : ServerController::HTTPREQUEST_UNKNOWN;
}

bool HasGoneAlong(std::string_view reason) {
    // Looks for the words anywhere in the text and minds capitals; an empty reason gives false.
    return reason.find("gone along") != std::string_view::npos;
}

}  // namespace voyage
