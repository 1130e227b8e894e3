#pragma once

#include <memory>
#include <optional>
#include <string>

#include "engine/base/callback.h"
#include "engine/data/date.h"
#include "game/core/managers/singleton.h"
#include "game/economy/films/ad_sources.h"

namespace voyage {

class AdRelay;
class BinaryReader;
class BinaryWriter;
class Reward;

/// The one gate to films: those that the player asks for to earn something, and interstitials after a level. It says
/// whether one may be offered, has it shown while the game is silent, and turns what the relay tells into one answer
/// for each request. Whoever asked then counts the attempt. Lives as long as the game.
class AdRelayManager : public Singleton<AdRelayManager> {
public:
    using Source = VideoSource;
    using SourceInterstitial = InterstitialSource;
    /// Whether it was watched, and whether there was none.
    using AdCallback = Callback<bool, bool>;
    /// Of the message bus, when the wait after a film begins and when it is over.
    static constexpr const char* COOLDOWN_MESSAGE = "VideoRewardAd_Cooldown";

    AdRelayManager();
    ~AdRelayManager() override;

    // Rewarded films
    /// With `i_OnlyCheckSource` only the source's own limit counts, else `CanViewRewardAd` too.
    bool CanViewRewardedAd(Source i_Source, bool i_OnlyCheckSource = false) const;
    /// The wait after the last one is over, and the day's limit for all sources is not reached.
    bool CanViewRewardAd() const;
    /// Without a film the answer comes inside the call. After a time-out or a crash none comes.
    void ShowRewardAd(Source i_Source, const AdCallback& i_Callback);
    /// Tells the player that there is no film for him, unless he has just read that it was broken.
    void TellOfNoFilm() const;
    /// Hears (false, false) if the film that is asked for next times out.
    void RegisterAdDisplayTimeoutCallback(const AdCallback& i_Callback) { m_AdDisplayTimeoutCallback.Add(i_Callback); }
    void IncrementVideoReward(Source i_Source, bool i_IsNoAdReward);
    void TrackRewardReceived(const Reward& i_Reward, bool i_NoVideo);
    /// For the next film of the inbox; it grows with each one counted today.
    int GetCoinsReward() const;
    /// Negative while there is no wait.
    TimeSpan GetCooldownRemainingTime() const;

    // Interstitials
    bool CanViewInsterstitialAdInRegardsToSource(SourceInterstitial i_Source, bool i_OnlyCheckSource) const;
    bool CanViewInterstitialAd() const;
    /// Always answers: (true, true) when it was closed, else (false, true).
    void ShowInterstitialAd(SourceInterstitial i_Source, const AdCallback& i_Callback);
    void IncrementInterstitialShowed(SourceInterstitial i_Source, bool i_IsNoInterstitial);
    TimeSpan GetInterstitialCooldownRemainingTime() const;

    bool CanUseBackButton() const { return !m_AdsPlaying; }
    /// Pointer and sound.
    static void LockGame(bool i_Lock);
    /// Music and effects come back as the player has set them.
    static void MuteMusic(bool i_Mute);

    static std::string GetSourceText(Source i_Source) { return InfoOf(i_Source).m_Text; }
    static std::string GetInterstitialSourceText(SourceInterstitial i_Source) { return InfoOf(i_Source).m_Text; }
    std::string GetAdRelayVersion() const;
    std::string GetLastAdNets() const;

    Event<> m_OnReadyCallback;
    bool m_ForceNoAd = false;  ///< for developers: as if there were never a film

    void Describe(Members& members) override;

protected:
    void Created() override;
    void Started() override;
    void FrameStep() override;

private:
    /// What the relay has told since the last frame.
    struct Notices {
        bool m_Dismissed = false, m_Rewarded = false, m_DisplayTimeout = false, m_Crash = false;
    };

    void LoadGame(BinaryReader& reader);
    void SaveGame(BinaryWriter& writer);
    void ResetData() { m_LastVideoRewardReceived = {}; }
    void PullBackTimes();

    void BeginPlaying();
    void EndPlaying();
    void AnswerRewardAd(bool success, bool noVideo);
    void AnswerInterstitial(bool success);
    void DoAddDismissed();
    Routine CheckAdDismissed(bool isBroken);
    void DoInterstitialDismissed();
    void DoAdRewarded();
    void DoAdDisplayTimeout();
    void DoAdCrashData();

    Routine StartCooldown();
    Routine StartInterstitialCooldown();

    std::unique_ptr<AdRelay> m_AdRelay;

    std::optional<AdCallback> m_RewardAdCallback;  ///< as long as the request has no answer
    AdCallback m_InterstitialAdCallback;
    Event<bool, bool> m_AdDisplayTimeoutCallback;
    int m_RewardAdRequests = 0;
    bool m_HasToldOfBrokenFilm = false;
    Source m_LastSource = Source::None;
    SourceInterstitial m_LastSourceInterstitial = SourceInterstitial::None;
    bool m_IsInterstitialMode = false;
    bool m_AdsPlaying = false;
    DateTime m_AdStartTime;
    Notices m_Notices;

    DateTime m_LastVideoRewardReceived, m_CooldownEnd;  ///< kept on the device
    DateTime m_LastInterstitialAdReceived, m_InterstitialCooldownEnd;
};

}  // namespace voyage
