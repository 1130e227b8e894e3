#pragma once

#include <string>
#include <vector>

#include "game/core/managers/singleton.h"

namespace voyage {

struct EnumerationWord;

/// Sets the attribution service up, and follows the link with which an advertisement brought the player. Nobody asks
/// for it: the first scene brings it along, and it lives as long as the game.
class KochavaConfiguration : public Singleton<KochavaConfiguration, Lifetime::GAME> {
public:
    enum class LogLevel { none, error, warn, info, debug, trace };

    /// Takes the record of the installation as JSON text. Its link waits until the game is ready for it.
    static void KochavaAttributionListener(const std::string& i_Attribution);

    void Describe(Members& members) override;

protected:
    void Created() override;
    void Started() override { AskForRecord(); }
    void ApplicationFocused(bool isFocused) override;

private:
    void AskForRecord() const;

    std::string kochavaPartnerName;
    bool appAdLimitTracking = false;
    LogLevel logLevel = LogLevel::none;
    bool requestAttributionCallback = false;
    bool intelligentConsentManagement = false;
};
const std::vector<EnumerationWord>& WordsOf(const KochavaConfiguration::LogLevel*);

}  // namespace voyage
