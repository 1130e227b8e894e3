/*
 * Begin admits one film at a time and passes it to m_Show, and the later call to Ended turns that
 * film and m_Fault into the listener's events.
 */
#include "platform/ads/local_films.h"

#include <utility>

namespace voyage {
namespace {

/// The game takes a film of five seconds or less for one that failed to load.
constexpr float FILM_SECONDS = 6;
constexpr float BROKEN_FILM_SECONDS = 1;

}  // namespace

void LocalFilms::Step() {
    if (m_Listener && !std::exchange(m_HasReportedReady, true))
        m_Listener->FireAdParamsReady();
}

bool LocalFilms::Begin(bool isRewarded) {
    if (m_Running || !m_Show || m_Fault == Fault::NO_FILM)
        return false;
    m_Running = Film{m_Fault == Fault::NONE ? FILM_SECONDS : BROKEN_FILM_SECONDS, isRewarded};
    m_Show(*m_Running);
    return true;
}

void LocalFilms::Ended() {
    // Emptied before the listener hears of it, so that its handler can begin the next film and a
    // second Ended finds nothing to report.
    const auto film = std::exchange(m_Running, std::nullopt);
    if (!film || !m_Listener)
        return;
    if (m_Fault == Fault::TIME_OUT)
        return m_Listener->FireAdDisplayTimeout();
    if (m_Fault == Fault::CRASH)
        return m_Listener->FireAdCrashData("the film has torn", "film");
    m_Listener->FireAdDismissed();
    if (film->m_IsRewarded && m_Fault != Fault::EARLY_CLOSE)
        m_Listener->FireAdRewarded();
}

}  // namespace voyage
