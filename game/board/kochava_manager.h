#pragma once

#include "engine/data/date.h"
#include "game/core/server_time.h"
#include "game/core/singleton.h"

namespace voyage {

/// Attribution. Nothing is sent; it keeps the date of the first start.
class KochavaManager : public Singleton<KochavaManager> {
public:
    DateTime InstallDate() const { return m_InstallDate; }

private:
    DateTime m_InstallDate = ServerTime::UtcNow();
};

}  // namespace voyage
