/*
 * Shows rewarded films and interstitials through AdRelay and turns its events into answers for
 * whoever asked. A Show method stores the callback, asks the relay for a film and, if there is
 * one, silences the game. Most relay events only set a flag in m_Notices; FrameStep picks the
 * flags up and calls the matching Do method, which ends the playing state and answers. A rewarded
 * film that is dismissed is the exception: its answer waits a moment, since the reward may be
 * reported after the dismissal.
 */
#include "game/economy/films/ad_relay_manager.h"

#include "engine/base/log.h"
#include "engine/data/binary.h"
#include "engine/scene/time.h"
#include "game/analytics/metrics_manager.h"
#include "game/audio/audio_manager.h"
#include "game/core/managers/message_manager.h"
#include "game/core/run/server_time.h"
#include "game/core/windows/message_popup.h"
#include "game/core/windows/window_manager.h"
#include "game/economy/films/film_sheet.h"
#include "game/player/game_data_manager.h"
#include "game/storage/loc_id.h"
#include "game/storage/localization_manager.h"
#include "game/storage/save_game_manager.h"
#include "platform/ads/ad_relay.h"

namespace voyage {
namespace {

/// A film that is closed as soon as this has failed to load.
constexpr double SHORTEST_FILM_SECONDS = 5;
/// So long after the end of a film its reward may still be reported.
constexpr double REWARD_WAIT_SECONDS = 2;

void ShowLoadError(MessagePopup* popup) {
    popup->SetInfoPopup("Error", "The video could not be loaded. Please try again.", {}, MessagePopup::ERROR_LAYER,
                        TextOf(LocID::id_Tutorial_NoLives_Accept));
}

}  // namespace

// Constructor and destructor are defined here because the header only forward-declares AdRelay,
// and the unique_ptr needs the complete type to delete it.
AdRelayManager::AdRelayManager() = default;
AdRelayManager::~AdRelayManager() = default;

void AdRelayManager::Describe(Members& members) {
    members.Field("m_ForceNoAd", m_ForceNoAd);
    members.State("m_AdsPlaying", m_AdsPlaying);
}

void AdRelayManager::Created() {
    Singleton::Created();
    // A duplicate of the singleton stops here, before it can create a second relay or put itself
    // into LocalFilms as the one that shows films.
    if (destroyingDuplicate)
        return;
    m_AdRelay = std::make_unique<AdRelay>(AdRelayPlatforms::Desktop);
    m_AdRelay->adDismissed.Add({this, [this] { m_Notices.m_Dismissed = true; }});
    m_AdRelay->adRewarded.Add({this, [this] { m_Notices.m_Rewarded = true; }});
    m_AdRelay->adParamsReady.Add({this, [this] { m_OnReadyCallback.Raise(); }});
    m_AdRelay->adDisplayTimeout.Add({this, [this] { m_Notices.m_DisplayTimeout = true; }});
    // Each record is logged at once, but several in one frame set the same flag and lead to one
    // DoAdCrashData.
    m_AdRelay->adCrashData.Add({this, [this](const AdCrashDataEventArgs& record) {
                                    Log::Info("film: " + record.key + ": " + record.value);
                                    m_Notices.m_Crash = true;
                                }});
    m_AdRelay->adClick.Add({this, [this](const AdClickEventArgs&) {
                                if (m_IsInterstitialMode)
                                    MetricsManager::Instance()->TrackInterstitialClicked(m_LastSourceInterstitial,
                                                                                         GetLastAdNets());
                            }});
    m_AdRelay->setLogging(false);
    // Films that LocalFilms plays are shown in a FilmSheet.
    LocalFilms::Get().m_Show = {this, FilmSheet::Show};
}

void AdRelayManager::Started() {
    MessageManager::MarkAsPermanent(COOLDOWN_MESSAGE);
    MessageManager::AddListener<>(ServerTime::SET_BACK_MESSAGE, {this, &AdRelayManager::PullBackTimes});
    SaveGameManager::Instance()->Register("AdRelayManager", {this, &AdRelayManager::LoadGame},
                                          {this, &AdRelayManager::SaveGame}, {this, &AdRelayManager::ResetData});
}

std::string AdRelayManager::GetAdRelayVersion() const {
    return m_AdRelay->getVersion();
}

std::string AdRelayManager::GetLastAdNets() const {
    return m_AdRelay->getLastAdNets();
}

void AdRelayManager::ShowRewardAd(Source i_Source, const AdCallback& i_Callback) {
    const auto metrics = MetricsManager::Instance();
    m_IsInterstitialMode = false;
    m_LastSource = i_Source;
    m_RewardAdCallback = i_Callback;
    // The number tells a CheckAdDismissed that is still waiting for an earlier film that the
    // stored callback now belongs to another request.
    ++m_RewardAdRequests;
    if (!m_ForceNoAd)
        metrics->TrackVideoRequested(i_Source);
    // When films are forced off the relay isn't even asked. The callback is stored by now, so
    // AnswerRewardAd can answer it within this call.
    if (m_ForceNoAd || !m_AdRelay->displayRewardedAd()) {
        metrics->TrackVideoNoAd(i_Source, GetLastAdNets());
        return AnswerRewardAd(false, true);
    }
    metrics->TrackVideoStarted(i_Source, GetLastAdNets());
    BeginPlaying();
}

void AdRelayManager::ShowInterstitialAd(SourceInterstitial i_Source, const AdCallback& i_Callback) {
    const auto metrics = MetricsManager::Instance();
    m_IsInterstitialMode = true;
    m_LastSourceInterstitial = i_Source;
    m_InterstitialAdCallback = i_Callback;
    if (!m_ForceNoAd)
        metrics->TrackInterstitialRequested(i_Source);
    if (m_ForceNoAd || !m_AdRelay->displayAd()) {
        metrics->TrackInterstitialNoAd(i_Source, GetLastAdNets());
        return AnswerInterstitial(false);
    }
    metrics->TrackIntestitialShowed(i_Source, GetLastAdNets());
    BeginPlaying();
}

void AdRelayManager::TellOfNoFilm() const {
    if (!m_HasToldOfBrokenFilm)
        MessagePopup::Tell(LocID::id_Video_Unavailable_Title, LocID::id_Video_Unavailable_NoCurrency_Text);
}

void AdRelayManager::TrackRewardReceived(const Reward& i_Reward, bool i_NoVideo) {
    MetricsManager::Instance()->TrackVideoRewarded(m_LastSource, GetLastAdNets(), i_Reward, i_NoVideo);
}

void AdRelayManager::BeginPlaying() {
    MuteMusic(true);
    m_AdsPlaying = true;
    // DoAddDismissed measures the film's length from here.
    m_AdStartTime = ServerTime::UtcNow();
}

void AdRelayManager::EndPlaying() {
    m_AdsPlaying = false;
    LockGame(false);
}

void AdRelayManager::LockGame(bool i_Lock) {
    WindowManager::Instance()->EnableEventSyst(!i_Lock);
    MuteMusic(i_Lock);
}

void AdRelayManager::MuteMusic(bool i_Mute) {
    const PlayerData& player = Player();
    // Ending the silence doesn't simply switch the sound on: whatever the player has turned off
    // stays off.
    AudioManager::Instance()->MuteMusic(i_Mute || !player.MusicActive());
    AudioManager::Instance()->MuteSFX(i_Mute || !player.SFXActive());
}

void AdRelayManager::AnswerRewardAd(bool success, bool noVideo) {
    // The request is settled, so its time-out listeners must not stay behind and hear about a
    // later film.
    m_AdDisplayTimeoutCallback.Clear();
    // The member is emptied before the call. That way a request is answered once at most, and a
    // callback that asks for another film at once can store its own without losing it.
    if (const auto callback = std::exchange(m_RewardAdCallback, std::nullopt))
        (*callback)(success, noVideo);
}

void AdRelayManager::AnswerInterstitial(bool success) {
    std::exchange(m_InterstitialAdCallback, {})(success, true);
}

void AdRelayManager::FrameStep() {
    if (LocalFilms::Exists())
        LocalFilms::Get().Step();
    // Each flag is lowered before its handler runs, so a notice raised meanwhile is kept for a
    // later check. If dismissal and reward arrive in the same frame, the dismissal is handled
    // first; CheckAdDismissed then finds the callback already taken by DoAdRewarded and gives no
    // second answer.
    if (std::exchange(m_Notices.m_Dismissed, false))
        m_IsInterstitialMode ? DoInterstitialDismissed() : DoAddDismissed();
    if (std::exchange(m_Notices.m_Rewarded, false))
        DoAdRewarded();
    if (std::exchange(m_Notices.m_DisplayTimeout, false))
        DoAdDisplayTimeout();
    if (std::exchange(m_Notices.m_Crash, false))
        DoAdCrashData();
}

void AdRelayManager::DoAddDismissed() {
    m_AdsPlaying = false;
    // A film dismissed 4 seconds after its start counts as broken, one dismissed after 30 does
    // not. Exactly 5 seconds is still broken.
    const bool isBroken = (ServerTime::UtcNow() - m_AdStartTime).TotalSeconds() <= SHORTEST_FILM_SECONDS;
    if (isBroken) {
        MetricsManager::Instance()->TrackVideoFail(m_LastSource, GetLastAdNets());
        // Input comes back right away so that the player can close the error popup. The sound is
        // left to CheckAdDismissed.
        WindowManager::Instance()->EnableEventSyst(true);
        MessagePopup::LoadPopup({this, ShowLoadError});
    }
    StartRoutine(CheckAdDismissed(isBroken));
}

Routine AdRelayManager::CheckAdDismissed(bool isBroken) {
    // The routine looks after this request only. For a film dismissed at second 10 it waits until
    // second 12 at the latest, and less if the reward arrives or a new film is asked for.
    const int request = m_RewardAdRequests;
    const double end = Time::Now() + REWARD_WAIT_SECONDS;
    while (m_RewardAdCallback && m_RewardAdRequests == request && Time::Now() < end)
        co_await NextFrame();
    if (m_RewardAdCallback && m_RewardAdRequests == request) {
        LockGame(false);
        // The flag is up only while the callback runs. It keeps TellOfNoFilm quiet there, as the
        // player has just been shown the load error.
        m_HasToldOfBrokenFilm = isBroken;
        AnswerRewardAd(false, true);
        m_HasToldOfBrokenFilm = false;
    } else if (!m_AdsPlaying) {
        MuteMusic(false);  // a later request may have found no film
    }
}

void AdRelayManager::DoInterstitialDismissed() {
    MetricsManager::Instance()->TrackInterstitialClosed(m_LastSourceInterstitial, GetLastAdNets());
    EndPlaying();
    AnswerInterstitial(true);
}

void AdRelayManager::DoAdRewarded() {
    // The reward may come before or after the dismissal. It gives the answer in both cases, as
    // long as CheckAdDismissed hasn't given up waiting.
    MetricsManager::Instance()->TrackVideoCompleted(m_LastSource, GetLastAdNets());
    EndPlaying();
    AnswerRewardAd(true, false);
}

void AdRelayManager::DoAdDisplayTimeout() {
    EndPlaying();
    // The reward callback is dropped without an answer; only the time-out listeners hear of it.
    // They are moved out of the member before they are called, so that one registered during the
    // call is kept for the next film.
    m_RewardAdCallback.reset();
    std::exchange(m_AdDisplayTimeoutCallback, {}).Raise(false, false);
    AnswerInterstitial(false);
}

void AdRelayManager::DoAdCrashData() {
    EndPlaying();
    m_AdDisplayTimeoutCallback.Clear();
    AnswerInterstitial(false);
}

}  // namespace voyage
