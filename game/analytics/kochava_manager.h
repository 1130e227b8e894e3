#pragma once

#include <optional>
#include <string>

#include "engine/data/date.h"
#include "game/core/managers/singleton.h"
#include "game/core/run/server_time.h"

namespace voyage {

class BinaryReader;
class BinaryWriter;
struct ProductRecord;

/// Remembers on this device when the game was installed, and tells the attribution service whether the player came back
/// and what he bought. Lives as long as the game.
class KochavaManager : public Singleton<KochavaManager> {
public:
    /// In UTC. Offers and promotions count from it.
    DateTime InstallDate() const { return m_InstallDate; }
    /// After each login: reports the first and the seventh day after the installation, each only on that very day.
    void FireEvents();
    void FireStandardPurchaseEvents(const ProductRecord& i_Product, const std::optional<std::string>& i_Receipt);

protected:
    void Started() override;

private:
    /// True when this is the day, and it has now been reported for the first time.
    bool ReportDay(const std::string& event, int days, bool& isSent);

    void LoadGame(BinaryReader& reader);
    void SaveGame(BinaryWriter& writer);
    void ResetData();

    DateTime m_InstallDate = ServerTime::UtcNow();
    bool m_IsFirstDayEventSent = false;
    bool m_IsSeventhDayEventSent = false;
};

}  // namespace voyage
