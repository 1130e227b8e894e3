#include "game/settings/privacy/erasure.h"

#include <filesystem>

#include "engine/data/preferences.h"
#include "engine/engine.h"
#include "game/core/run/device_utils.h"
#include "game/settings/data_values.h"
#include "game/social/login_manager.h"
#include "platform/analytics/event_files.h"

namespace voyage {

using namespace DataBag::GDPR;

void Erasure::Begin() {
    const auto login = LoginManager::Instance();
    ErasureLeavesGuest().SetBool(login->IsLoggedInWithFacebook() && !login->m_LoginData.GuestKey().empty());
    ErasureOf().SetText(login->GetUserID());
}

void Erasure::CallOff() {
    ErasureOf().SetText("");
    ErasureLeavesGuest().SetBool(false);
}

bool Erasure::IsLeftOver() {
    if (ErasureOf().Text().empty())
        return false;
    DataBag::PlayerState::PersistentID().SetText(ErasureOf().Text());
    DataBag::PlayerState::IDFV().SetText(DeviceUtils::IDFV());
    return true;
}

void Erasure::EraseDevice() {
    const bool leavesGuest = ErasureLeavesGuest().AsBool();
    const auto& saves = Engine::Get().GetOptions().m_Data / "savegame";
    std::error_code error;  // the folder may be gone already
    for (const auto& file : std::filesystem::directory_iterator(saves, error))
        if (!leavesGuest || file.path().stem() != "LoginManager")
            std::filesystem::remove(file.path());
    std::filesystem::remove_all(EventFiles::Folder());
    DeletePreferences();
    ErasureLeavesGuest().SetBool(leavesGuest);
}

bool Erasure::TakeGuestLeft() {
    const bool isLeft = ErasureOf().Text().empty() && ErasureLeavesGuest().AsBool();
    if (isLeft)
        ErasureLeavesGuest().SetBool(false);
    return isLeft;
}

void Erasure::DeletePreferences() {
    DataBag::ResetAll(false);
    Preferences::Get().RemoveAll();
}

}  // namespace voyage
