#pragma once

#include "engine/base/callback.h"
#include "engine/base/ref.h"
#include "engine/base/service.h"
#include "platform/ads/ad_relay_client.h"

namespace voyage {

/// The client for the desktop. It has no advertiser and sends nothing anywhere: in the place of an advertisement it has
/// the game show a short travel film of its own. Lives until the next `AdRelay` is made.
class LocalFilms : public InactiveClient, public Service<LocalFilms> {
public:
    struct Film {
        float m_Seconds = 0;
        bool m_IsRewarded = false;  ///< and cannot be closed before its end
    };
    /// For play scripts. With the last three a film breaks off.
    enum class Fault { NONE, NO_FILM, EARLY_CLOSE, TIME_OUT, CRASH };

    explicit LocalFilms(IAdRelay2Listener& listener) : m_Listener(&listener) {}

    /// Shows the film's sheet, which ends with `Ended`. Without it there is no film.
    Callback<const Film&> m_Show;
    void Ended();
    /// Once a frame.
    void Step();

    bool displayAd() override { return Begin(false); }
    bool displayRewardedAd() override { return Begin(true); }

    Fault m_Fault = Fault::NONE;

private:
    bool Begin(bool isRewarded);

    Ref<IAdRelay2Listener> m_Listener;
    std::optional<Film> m_Running;
    bool m_HasReportedReady = false;
};

}  // namespace voyage
