/*
 * Keeps the note of a running erasure and removes what the device holds of a player. Begin writes
 * the note; CallOff clears it, while ErasePreferences carries it out and resets the data values.
 * After an interrupted run IsLeftOver finds the note, and EraseDevice does the local part. The
 * extent decides how far this goes: everything, or in the preferences just the keys that end with
 * the player's id.
 */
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
/// The note of the version before: 1 when a guest plays here besides the profile that is erased.
constexpr const char* LEAVES_GUEST = "DataBag_GDPR/ErasureLeavesGuest";

/// What the preferences hold of one player only ends with his id.
std::vector<std::string> KeysOf(const std::string& player) {
    std::vector<std::string> keys = Preferences::Get().Keys();
    // The space before the id keeps longer ids apart: for player 42, "PlaysHere 42" matches and
    // "PlaysHere 142" doesn't.
    std::erase_if(keys, [&](const std::string& key) { return !key.ends_with(" " + player); });
    return keys;
}

bool HasOthers(const std::string& player) {
    return std::ranges::any_of(Preferences::Get().Keys(), [&](const std::string& key) {
        return key.starts_with(PLAYS_HERE) && key != PLAYS_HERE + player;
    });
}

void ForgetExtent() {
    ErasureExtent().SetText("");
    Preferences::Get().Remove(LEAVES_GUEST);
}

}  // namespace

void Erasure::NotePlayer(const std::string& id) {
    Preferences::Get().Set(PLAYS_HERE + id, 1);
}

bool Erasure::HasPlayed(const std::string& id) {
    return Preferences::Get().Has(PLAYS_HERE + id);
}

void Erasure::RenamePlayer(const std::string& id, const std::string& newId) {
    for (const std::string& key : KeysOf(id))
        Preferences::Get().Rename(key, key.substr(0, key.size() - id.size()) + newId);
}

void Erasure::Begin() {
    const auto login = LoginManager::Instance();
    const bool isProfile = login->IsLoggedInWithFacebook();
    const bool leavesGuest = isProfile && !login->m_LoginData.GuestKey().empty();
    const Extent ownPart = isProfile ? Extent::PROFILE : Extent::GUEST;
    // ALL needs both: no guest key beside a profile, and no PlaysHere key of another id. A guest
    // alone on the device gives ALL; the same guest beside a noted profile gives GUEST.
    ErasureExtent().SetInt(static_cast<int>(leavesGuest || HasOthers(login->GetUserID()) ? ownPart : Extent::ALL));
    ErasureOf().SetText(login->GetUserID());
    login->SuspendLogin();
}

void Erasure::CallOff() {
    ErasureOf().SetText("");
    ForgetExtent();
    LoginManager::Instance()->ResumeLogin();
}

bool Erasure::IsLeftOver() {
    if (ErasureOf().Text().empty())
        return false;
    DataBag::PlayerState::PersistentID().SetText(ErasureOf().Text());
    DataBag::PlayerState::IDFV().SetText(DeviceUtils::IDFV());
    return true;
}

std::optional<Erasure::Extent> Erasure::GetExtent() {
    // Compares texts, because ALL has the number 0, and a missing note must not be taken for it.
    for (const Extent extent : {Extent::ALL, Extent::PROFILE, Extent::GUEST})
        if (ErasureExtent().Text() == std::to_string(static_cast<int>(extent)))
            return extent;
    const std::string leavesGuest = Preferences::Get().GetText(LEAVES_GUEST);
    if (leavesGuest.empty())
        return {};
    return leavesGuest == "1" ? Extent::PROFILE : Extent::ALL;
}

void Erasure::ErasePreferences() {
    // Player and extent are read first, since the reset below covers the data values they come
    // from.
    const std::string player = ErasureOf().Text();
    const bool erasesAll = GetExtent() == Extent::ALL;
    DataBag::ResetAll(false);
    if (erasesAll)
        return Preferences::Get().RemoveAll();
    LiveOperations::ForgetFirstStart();
    ErasePreferencesOf(player);
}

void Erasure::ErasePreferencesOf(const std::string& player) {
    for (const std::string& key : KeysOf(player))
        Preferences::Get().Remove(key);
}

void Erasure::EraseDevice() {
    const auto extent = GetExtent();
    if (extent == Extent::ALL)
        std::filesystem::remove_all(Engine::Get().GetOptions().m_Data / "savegame");
    std::filesystem::remove_all(EventFiles::Folder());
    ErasePreferences();
    // ErasePreferences has reset the extent, so it is written again for TakeLoginLeft to hand on.
    if (extent && extent != Extent::ALL)
        ErasureExtent().SetInt(static_cast<int>(*extent));
}

std::optional<Erasure::Extent> Erasure::TakeLoginLeft() {
    const auto extent = GetExtent();
    // A player who is still noted means that the erasure is open; after ALL there is no single
    // part to name.
    if (!ErasureOf().Text().empty() || !extent || extent == Extent::ALL)
        return {};
    ForgetExtent();
    return extent;
}

}  // namespace voyage
