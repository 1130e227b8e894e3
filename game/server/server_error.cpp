#include "game/server/server_error.h"

#include "game/core/windows/error_handler_manager.h"
#include "game/server/kestra_http_exception.h"
#include "game/server/server_controller.h"

namespace voyage {

void PushServerError(const std::exception& failure, const std::string& code, LocID title, LocID description) {
    const auto* refusal = dynamic_cast<const KestraHttpException*>(&failure);
    if (!refusal || !refusal->DisplayableError())
        return;
    const int status = refusal->HttpStatusCode();
    const ErrorTexts texts = ErrorTextsFor(status, {title, description});
    ErrorHandlerManager::Instance()->PushError(texts.m_Title, texts.m_Description, code + std::to_string(status), {},
                                               false, LocID::NONE);
}

ErrorTexts ErrorTextsFor(int httpStatus, ErrorTexts otherwise) {
    if (httpStatus == ServerController::HTTPREQUEST_DISKFULL)
        return {LocID::id_Storage_Full_Title, LocID::id_Storage_Full_Desc};
    if (httpStatus == ServerController::HTTPREQUEST_READONLY)
        return {LocID::id_Storage_ReadOnly_Title, LocID::id_Storage_ReadOnly_Desc};
    return otherwise;
}

ErrorTexts ErrorTextsFor(std::error_code reason, ErrorTexts otherwise) {
    int status = ServerController::HTTPREQUEST_UNKNOWN;
    if (reason == std::errc::no_space_on_device)
        status = ServerController::HTTPREQUEST_DISKFULL;
    else if (reason == std::errc::read_only_file_system || reason == std::errc::permission_denied)
        status = ServerController::HTTPREQUEST_READONLY;
    return ErrorTextsFor(status, otherwise);
}

int HttpStatusOf(const std::exception& failure) {
    const auto* refusal = dynamic_cast<const KestraHttpException*>(&failure);
    return refusal ? refusal->HttpStatusCode() : ServerController::HTTPREQUEST_UNKNOWN;
}

}  // namespace voyage
