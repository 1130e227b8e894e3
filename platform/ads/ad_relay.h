/*
 * Stands between the game and whichever client serves the platform. Calls go down through
 * `Client()`, mostly unchanged; news comes back through the `Fire` methods, each of which raises
 * one event. The client is static but the events belong to each relay, and a client is given only
 * the relay that made it as its listener. So after a second relay is made, calls on the first
 * still work, but handlers on the first hear nothing from the new client. A relay has to be made
 * before anything is passed on; only `setBrightfoldID` may come earlier.
 */
#pragma once

#include <memory>

#include "engine/base/callback.h"
#include "engine/base/per_run.h"
#include "platform/ads/ad_relay_client.h"

namespace voyage {

// Only `Desktop` gets a client that shows something; the other three all end at `InactiveClient`.
enum class AdRelayPlatforms { None, Android, iOS, Desktop };

// `FireAdCrashData` fills this by position, so the value has to stay before the key. Both are
// strings, and the compiler would not notice a swap.
struct AdCrashDataEventArgs {
    std::string value, key;
};
struct AdDataEventArgs {
    std::string json;
};
struct EventEventArgs {
    std::string eventName, json;
};
// Filled by position as well, in the order of the parameters of `FireAdClick`.
struct AdClickEventArgs {
    std::string adSource, adNet, placement;
};

namespace AdRelay2ClientFactory {
/// `LocalFilms` for the desktop, else an inactive one.
std::shared_ptr<IAdRelay2Client> getAdRelay2Client(IAdRelay2Listener& listener, AdRelayPlatforms platform);
}  // namespace AdRelay2ClientFactory

/// The game's end of advertising: hands every call to the client of the platform, and raises what that tells as events.
/// All relays share one client, that of the newest.
class AdRelay : public IAdRelay2Listener {
public:
    static constexpr const char* ClientVersion = "1.10.0.319";

    // Replaces the client for every relay that exists, not just for this one.
    explicit AdRelay(AdRelayPlatforms platform);

    // Handlers have to be added to the newest relay, the one its client knows.
    Event<> adDismissed, adRewarded, adParamsReady, adDisplayTimeout;
    Event<const AdCrashDataEventArgs&> adCrashData;
    Event<const AdDataEventArgs&> logAdData;
    Event<const EventEventArgs&> logEvent;
    Event<const AdClickEventArgs&> adClick;
    Event<> requestError, requestSuccess;

    /// Also for clients that are made later.
    static void setBrightfoldID(const std::string& id);
    // Puts the version of this class behind that of the client. `InactiveClient` has an empty one,
    // so the text then begins with the hyphen.
    std::string getVersion() { return Client().getVersion() + "-Corvane" + ClientVersion; }

    bool displayAd() { return Client().displayAd(); }
    bool displayAd2() { return Client().displayAd2(); }
    bool displayRewardedAd() { return Client().displayRewardedAd(); }
    void revokeConsent() { Client().revokeConsent(); }
    std::string getLastRewardedAdNetworkName() { return Client().getLastRewardedAdNetworkName(); }
    std::string getLastRewardedAdSourceName() { return Client().getLastRewardedAdSourceName(); }
    bool getLastRewardedAdClicked() { return Client().getLastRewardedAdClicked(); }
    bool isRewardedAdAvailable() { return Client().isRewardedAdAvailable(); }
    std::string getLastAdNets() { return Client().getLastAdNets(); }
    // What comes back when the key is unknown is up to the client; `InactiveClient` answers
    // `otherwise` for every key.
    std::string getAdparamString(const std::string& key, const std::string& otherwise) {
        return Client().getAdparamString(key, otherwise);
    }
    int getAdparamInt(const std::string& key, int otherwise) { return Client().getAdparamInt(key, otherwise); }
    bool getAdparamBool(const std::string& key, bool otherwise) { return Client().getAdparamBool(key, otherwise); }
    void setSound(bool isOn) { Client().setSound(isOn); }
    std::string getAdparamArray(const std::string& key, const std::string& otherwise) {
        return Client().getAdparamArray(key, otherwise);
    }
    void setLogging(bool isOn) { Client().setLogging(isOn); }
    std::string getCachedAdInfo() { return Client().getCachedAdInfo(); }
    void setAdParamsTimeout(int timeout) { Client().setAdParamsTimeout(timeout); }
    bool isAdDisplaying() { return Client().isAdDisplaying(); }
    bool isTimeForAd() { return Client().isTimeForAd(); }
    std::string getGender() { return Client().getGender(); }
    std::string getAgeRange() { return Client().getAgeRange(); }
    void showBanner(BFBannerAdPosition position) { Client().showBanner(position); }
    void clearBanner() { Client().clearBanner(); }
    void allowDemographicAds() { Client().allowDemographicAds(); }
    void hideVolumeControl(bool isHidden) { Client().hideVolumeControl(isHidden); }
    std::string getSourceNames() { return Client().getSourceNames(); }
    bool requestAdFromSource(const std::string& source) { return Client().requestAdFromSource(source); }
    bool displayAdFromSource(const std::string& source) { return Client().displayAdFromSource(source); }
    std::string getAdSourceInfo(const std::string& source) { return Client().getAdSourceInfo(source); }
    void requestNativeAd() { Client().requestNativeAd(); }
    std::optional<NativeAd> displayNativeAd() { return Client().displayNativeAd(); }
    // The advertisement is not passed on, here and in the two below, so the client itself has to
    // know which one it gave out last.
    void nativeDisplayFinished(const NativeAd&) { Client().nativeDisplayAdFinished(); }
    void nativeAdClick(const NativeAd&) { Client().nativeAdClick(); }
    void nativeAdPrivacyClick(const NativeAd&) { Client().nativeAdPrivacyClick(); }
    std::optional<std::string> getAdRelayError() { return Client().getAdRelayError(); }

    // From here on the calls come from the client, not from the game.
    void FireAdDismissed() override { adDismissed.Raise(); }
    void FireAdRewarded() override { adRewarded.Raise(); }
    void FireAdParamsReady() override { adParamsReady.Raise(); }
    void FireAdDisplayTimeout() override { adDisplayTimeout.Raise(); }
    // The arguments are a temporary that ends with this statement. A handler that needs them later
    // has to copy them.
    void FireAdCrashData(const std::string& value, const std::string& key) override { adCrashData.Raise({value, key}); }
    void FireLogAdData(const std::string& json) override { logAdData.Raise({json}); }
    void FireLogEvent(const std::string& eventName, const std::string& json) override {
        logEvent.Raise({eventName, json});
    }
    void FireAdClick(const std::string& adSource, const std::string& adNet, const std::string& placement) override {
        adClick.Raise({adSource, adNet, placement});
    }
    void FireRequestError() override { requestError.Raise(); }
    void FireRequestSuccess() override { requestSuccess.Raise(); }

private:
    // Both the slot and the pointer in it are followed without a test, so a relay must have been
    // made before.
    static IAdRelay2Client& Client() { return **adc; }

    // Empty until the first relay is made, and for a moment while a later one replaces the client.
    static inline PerRun<std::shared_ptr<IAdRelay2Client>> adc;
    // Kept apart from the client so that it outlasts it: the constructor hands it to each new one.
    static inline PerRun<std::optional<std::string>> brightfoldID;
};

}  // namespace voyage
