#include "game/settings/privacy/erasure.h"

#include <algorithm>
#include <filesystem>

#include "engine/data/preferences.h"
#include "engine/engine.h"
#include "game/core/run/device_utils.h"
#include "game/settings/data_values.h"
#include "game/social/login_manager.h"
#include "platform/analytics/event_files.h"
#include "platform/liveops/live_operations.h"

namespace voyage {
namespace {

using namespace DataBag::GDPR;

constexpr const char* PLAYS_HERE = "PlaysHere ";

bool HasOthers(const std::string& player) {
    return std::ranges::any_of(Preferences::Get().Keys(), [&](const std::string& key) {
        return key.starts_with(PLAYS_HERE) && key != PLAYS_HERE + player;
    });
}

}  // namespace

void Erasure::NotePlayer(const std::string& id) {
    Preferences::Get().Set(PLAYS_HERE + id, 1);
}

void Erasure::Begin() {
    const auto login = LoginManager::Instance();
    const bool isProfile = login->IsLoggedInWithFacebook();
    const bool leavesGuest = isProfile && !login->m_LoginData.GuestKey().empty();
    const Extent ownPart = isProfile ? Extent::PROFILE : Extent::GUEST;
    ErasureExtent().SetInt(static_cast<int>(leavesGuest || HasOthers(login->GetUserID()) ? ownPart : Extent::ALL));
    ErasureOf().SetText(login->GetUserID());
}

void Erasure::CallOff() {
    ErasureOf().SetText("");
    ErasureExtent().SetText("");
}

bool Erasure::IsLeftOver() {
    if (ErasureOf().Text().empty())
        return false;
    DataBag::PlayerState::PersistentID().SetText(ErasureOf().Text());
    DataBag::PlayerState::IDFV().SetText(DeviceUtils::IDFV());
    return true;
}

Erasure::Extent Erasure::GetExtent() {
    return static_cast<Extent>(ErasureExtent().AsInt());
}

/// What they hold of one player only ends with his id.
void Erasure::ErasePreferences() {
    Preferences& preferences = Preferences::Get();
    const std::string player = ErasureOf().Text();
    const bool erasesAll = GetExtent() == Extent::ALL;
    DataBag::ResetAll(false);
    if (erasesAll)
        return preferences.RemoveAll();
    LiveOperations::ForgetFirstStart();
    for (const std::string& key : preferences.Keys())
        if (key.ends_with(" " + player))
            preferences.Remove(key);
}

void Erasure::EraseDevice() {
    const Extent extent = GetExtent();
    if (extent == Extent::ALL)
        std::filesystem::remove_all(Engine::Get().GetOptions().m_Data / "savegame");
    std::filesystem::remove_all(EventFiles::Folder());
    ErasePreferences();
    if (extent != Extent::ALL)
        ErasureExtent().SetInt(static_cast<int>(extent));
}

std::optional<Erasure::Extent> Erasure::TakeLoginLeft() {
    const Extent extent = GetExtent();
    if (!ErasureOf().Text().empty() || extent == Extent::ALL)
        return {};
    ErasureExtent().SetText("");
    return extent;
}

}  // namespace voyage
