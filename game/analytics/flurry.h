#pragma once

#include <string>

#include "game/core/managers/singleton.h"

namespace voyage {

class Json;

/// The bridge to the analytics service that takes nothing but texts. Only `MetricsManager` calls it. It is off until it
/// has started, and stays off in a build without a key for it. Lives as long as the game.
class Flurry : public Singleton<Flurry, Lifetime::GAME> {
public:
    bool IsInitialized() const { return !m_AppKey.empty(); }
    const std::string& AppKey() const { return m_AppKey; }
    /// Whether the service took the event.
    bool LogEvent(const std::string& i_Name, const Json& i_Params) const;

protected:
    void Started() override;

private:
    std::string m_AppKey;
};

}  // namespace voyage
