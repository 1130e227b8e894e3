#pragma once

namespace voyage {

/// Tells the privacy service that the player has agreed. There is no such service yet, so nothing is sent.
namespace GDPRConsent {
inline void StartConsentReporter() {}
}  // namespace GDPRConsent

}  // namespace voyage
