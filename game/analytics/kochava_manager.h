#pragma once

#include "engine/data/date.h"
#include "game/core/managers/singleton.h"
#include "game/core/run/server_time.h"

namespace voyage {

/// Attribution. Nothing is sent; it keeps the date of the first start.
class KochavaManager : public Singleton<KochavaManager> {
public:
    DateTime InstallDate() const { return m_InstallDate; }
    /// Sends what waits for a login.
    void FireEvents() {}

private:
    DateTime m_InstallDate = ServerTime::UtcNow();
};

}  // namespace voyage
