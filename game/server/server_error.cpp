#include "game/server/server_error.h"

#include "game/core/windows/error_handler_manager.h"
#include "game/server/kestra_http_exception.h"
#include "game/server/server_controller.h"

namespace voyage {

void PushServerError(const std::exception& failure, const std::string& code, LocID title, LocID description) {
    const auto* refusal = dynamic_cast<const KestraHttpException*>(&failure);
    if (refusal && refusal->DisplayableError())
        ErrorHandlerManager::Instance()->PushError(title, description, code + std::to_string(refusal->HttpStatusCode()),
                                                   {}, false, LocID::NONE);
}

int HttpStatusOf(const std::exception& failure) {
    const auto* refusal = dynamic_cast<const KestraHttpException*>(&failure);
    return refusal ? refusal->HttpStatusCode() : ServerController::HTTPREQUEST_UNKNOWN;
}

}  // namespace voyage
