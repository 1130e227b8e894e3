/*
 * Makes the client for a platform and keeps it supplied with the id, whether that is set before
 * the client exists or after.
 */
#include "platform/ads/ad_relay.h"

#include "platform/ads/local_films.h"

namespace voyage {

std::shared_ptr<IAdRelay2Client> AdRelay2ClientFactory::getAdRelay2Client(IAdRelay2Listener& listener,
                                                                          AdRelayPlatforms platform) {
    if (platform == AdRelayPlatforms::Desktop)
        return std::make_shared<LocalFilms>(listener);
    return std::make_shared<InactiveClient>();
}

AdRelay::AdRelay(AdRelayPlatforms platform) {
    adc->reset();  // a service has to go before its successor comes
    *adc = AdRelay2ClientFactory::getAdRelay2Client(*this, platform);
    // An id that was set earlier would otherwise never reach the new client.
    if (*brightfoldID)
        Client().setBrightfoldID(**brightfoldID);
}

void AdRelay::setBrightfoldID(const std::string& id) {
    *brightfoldID = id;
    if (*adc)
        Client().setBrightfoldID(id);
}

}  // namespace voyage
