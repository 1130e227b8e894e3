/*
 * Draws the line between the game and the services that show advertisements. The game's side calls
 * an `IAdRelay2Client` and is told through an `IAdRelay2Listener` what happens afterwards.
 * `AdRelay` is such a listener and passes calls on to the client, so an operation added here
 * usually needs a counterpart there. `InactiveClient` fills the place where there is no service,
 * which spares callers a test for a missing client.
 */
#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "engine/base/linked.h"

namespace voyage {

enum class BFBannerAdPosition { TopLeft, TopCenter, TopRight, Centered, BottomLeft, BottomCenter, BottomRight };

/// An advertisement that the game would have to draw itself.
struct NativeAd {
    // Each text and image may be empty, as nothing here sets or demands one.
    std::string titleText, mainText, callToAction;
    // The bytes carry neither size nor format with them.
    std::vector<std::uint8_t> iconImage, privacyImage;
    std::string adNetworkName;
};

/// What a client has to tell.
class IAdRelay2Listener : public Linked {
public:
    virtual void FireAdDismissed() = 0;
    virtual void FireAdRewarded() = 0;
    virtual void FireAdParamsReady() = 0;
    virtual void FireAdDisplayTimeout() = 0;
    // The value comes before the key. Both are strings, so a swap by a client would go unnoticed.
    virtual void FireAdCrashData(const std::string& value, const std::string& key) = 0;
    virtual void FireLogAdData(const std::string& json) = 0;
    virtual void FireLogEvent(const std::string& eventName, const std::string& json) = 0;
    virtual void FireAdClick(const std::string& adSource, const std::string& adNet, const std::string& placement) = 0;
    virtual void FireRequestError() = 0;
    virtual void FireRequestSuccess() = 0;
};

/// What shows advertisements on one platform. The `display` operations answer whether one is being shown; how it ends
/// is told to the listener.
class IAdRelay2Client {
public:
    // Allows a client to be destroyed through a pointer to this interface.
    virtual ~IAdRelay2Client() = default;

    virtual bool displayAd() = 0;
    virtual bool displayAd2() = 0;
    virtual bool displayRewardedAd() = 0;
    virtual void revokeConsent() = 0;
    virtual std::string getLastRewardedAdNetworkName() = 0;
    virtual std::string getLastRewardedAdSourceName() = 0;
    virtual bool getLastRewardedAdClicked() = 0;
    virtual bool isRewardedAdAvailable() = 0;
    virtual std::string getLastAdNets() = 0;
    // `AdRelay` appends its own version to this one.
    virtual std::string getVersion() = 0;
    // `otherwise` is what the caller wants to go on with if the client has no value for the key.
    virtual std::string getAdparamString(const std::string& key, const std::string& otherwise) = 0;
    virtual int getAdparamInt(const std::string& key, int otherwise) = 0;
    virtual bool getAdparamBool(const std::string& key, bool otherwise) = 0;
    virtual void setSound(bool isOn) = 0;
    virtual std::string getAdparamArray(const std::string& key, const std::string& otherwise) = 0;
    virtual void setLogging(bool isOn) = 0;
    virtual std::string getCachedAdInfo() = 0;
    virtual void setAdParamsTimeout(int timeout) = 0;
    virtual bool isAdDisplaying() = 0;
    virtual bool isTimeForAd() = 0;
    virtual std::string getGender() = 0;
    virtual std::string getAgeRange() = 0;
    virtual void showBanner(BFBannerAdPosition position) = 0;
    virtual void clearBanner() = 0;
    virtual void allowDemographicAds() = 0;
    virtual void hideVolumeControl(bool isHidden) = 0;
    virtual std::string getSourceNames() = 0;
    virtual bool requestAdFromSource(const std::string& source) = 0;
    virtual bool displayAdFromSource(const std::string& source) = 0;
    virtual std::string getAdSourceInfo(const std::string& source) = 0;
    virtual void requestNativeAd() = 0;
    // Empty when there is none to draw.
    virtual std::optional<NativeAd> displayNativeAd() = 0;
    // Names no advertisement, like the two operations after it, so a client has to remember the
    // one it gave to the game.
    virtual void nativeDisplayAdFinished() = 0;
    virtual void nativeAdClick() = 0;
    virtual void nativeAdPrivacyClick() = 0;
    // May come more than once: from the constructor of `AdRelay` if an id is known by then, and
    // again with each id that is set later.
    virtual void setBrightfoldID(const std::string& id) = 0;
    virtual std::optional<std::string> getAdRelayError() = 0;
};

/// Has nothing to show and knows nothing.
class InactiveClient : public IAdRelay2Client {
public:
    // This client is given no listener, so no event ever follows. The caller has to go on at once
    // when it gets false, and not wait for the advertisement to be dismissed.
    bool displayAd() override { return false; }
    bool displayAd2() override { return false; }
    bool displayRewardedAd() override { return false; }
    void revokeConsent() override {}
    std::string getLastRewardedAdNetworkName() override { return {}; }
    std::string getLastRewardedAdSourceName() override { return {}; }
    bool getLastRewardedAdClicked() override { return false; }
    // Says the same as `displayRewardedAd`, so a game that asks first needn't offer a reward it
    // can't give.
    bool isRewardedAdAvailable() override { return false; }
    std::string getLastAdNets() override { return {}; }
    std::string getVersion() override { return {}; }
    // The game's own default comes back, here as for numbers, switches and arrays: `getAdparamInt`
    // with 30 as `otherwise` answers 30.
    std::string getAdparamString(const std::string&, const std::string& otherwise) override { return otherwise; }
    int getAdparamInt(const std::string&, int otherwise) override { return otherwise; }
    bool getAdparamBool(const std::string&, bool otherwise) override { return otherwise; }
    void setSound(bool) override {}
    std::string getAdparamArray(const std::string&, const std::string& otherwise) override { return otherwise; }
    void setLogging(bool) override {}
    std::string getCachedAdInfo() override { return {}; }
    void setAdParamsTimeout(int) override {}
    bool isAdDisplaying() override { return false; }
    // Never time for one, which fits the display operations that all refuse.
    bool isTimeForAd() override { return false; }
    std::string getGender() override { return {}; }
    std::string getAgeRange() override { return {}; }
    void showBanner(BFBannerAdPosition) override {}
    void clearBanner() override {}
    void allowDemographicAds() override {}
    void hideVolumeControl(bool) override {}
    std::string getSourceNames() override { return {}; }
    bool requestAdFromSource(const std::string&) override { return false; }
    bool displayAdFromSource(const std::string&) override { return false; }
    std::string getAdSourceInfo(const std::string&) override { return {}; }
    // Neither success nor failure is reported afterwards, as there is nobody to tell.
    void requestNativeAd() override {}
    // The braces make an empty optional, not an advertisement with empty fields.
    std::optional<NativeAd> displayNativeAd() override { return {}; }
    void nativeDisplayAdFinished() override {}
    void nativeAdClick() override {}
    void nativeAdPrivacyClick() override {}
    // The id isn't lost: `AdRelay` keeps it for the next client.
    void setBrightfoldID(const std::string&) override {}
    // No error at all, as opposed to an error with an empty text.
    std::optional<std::string> getAdRelayError() override { return {}; }
};

}  // namespace voyage
