/*
 * Carries the kind of a save failure, and the HTTP status if the server refused the save, up to
 * whoever shows or judges it.
 */
#include "game/player/save_game_exception.h"

#include "game/server/server_controller.h"

namespace voyage {

SaveGameException::SaveGameException(SaveGameError i_ID, const std::string& reason)
    : std::runtime_error(reason), m_ID(i_ID) {}

SaveGameException SaveGameException::FromHttpCode(int i_HttpCode) {
    SaveGameException failure(SaveGameError::HttpCode, "The server refused the saved game");
    failure.m_HttpCode = i_HttpCode;
    return failure;
}

bool SaveGameException::IsNothingStored() const {
    return m_HttpCode == ServerController::HTTPREQUEST_UNAUTHORIZED ||
           m_HttpCode == ServerController::HTTPREQUEST_KILLED;
}

std::string SaveGameException::GetErrorMessage() const {
    std::string number = std::to_string(static_cast<int>(m_ID));
    // Pads to three digits: HttpCode is 19 and becomes "019". A number of four digits would make
    // this unsigned count wrap round.
    number.insert(0, 3 - number.size(), '0');
    return m_ID == SaveGameError::HttpCode ? number + "-" + std::to_string(m_HttpCode) : number;
}

}  // namespace voyage
