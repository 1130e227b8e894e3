/*
 * Shows rewarded and interstitial films from a local source that can be told to fail in several
 * ways, and checks the answers, the sound and the limits on views. Each answer is written into a
 * shared string, so a missing, doubled or misdirected one changes the text. Waits run on both the
 * device clock and game time, which the fixture moves together. The last test leaves the films out
 * and pays a reward through its popup.
 */
#include "engine/scene/scenes.h"
#include "engine/sound/sound_player.h"
#include "game/audio/audio_manager.h"
#include "game/economy/films/ad_relay_manager.h"
#include "game/economy/films/video_reward_popups.h"
#include "game/storage/resources_asset.h"
#include "game/storage/save_game_manager.h"
#include "platform/ads/local_films.h"
#include "tests/economy/store/store_fixture.h"

namespace voyage {
namespace {

using Fault = LocalFilms::Fault;
using Source = AdRelayManager::Source;

class FilmsTest : public StoreTest {
protected:
    FilmsTest() {
        DestroyNow(AudioManager::Instance()->Object());  // one that is made on demand doesn't know the mixer
        ResourcesAsset("Audio").Instantiate();
    }

    /// Writes down each answer: its letter, whether it was watched, whether there was no film.
    AdRelayManager::AdCallback Listener(char letter) {
        return {m_Films.Get(), [this, letter](bool success, bool noVideo) {
                    m_Answers += letter + std::to_string(success) + std::to_string(noVideo);
                }};
    }
    // Goes second by second, so that the clock and the frames stay in step for whatever waits on
    // either.
    void Pass(int seconds) {
        for (int i = 0; i < seconds; ++i) {
            DeviceClock::Move(TimeSpan::FromSeconds(1));
            Seconds(1);
        }
    }
    // A volume parameter of 0 is the full level here, not silence.
    static bool IsHeard(const std::string& group) {
        return SoundPlayer::Get().GetMixer().Parameter(group + "Volume") == 0;
    }

    Ref<AdRelayManager> m_Films = AdRelayManager::Instance();
    std::string m_Answers;
};

TEST_F(FilmsTest, HoweverAFilmEndsItHasAtMostOneAnswerAndTheSoundComesBackAsItWas) {
    // The letter tells which callback answered: after a time-out it is t, and the reward callback
    // stays silent. A crash gives a rewarded film no answer at all, yet the sound and the back
    // button must return.
    struct {
        Fault m_Fault;
        const char *m_Rewarded, *m_Interstitial;
    } cases[] = {{Fault::NONE, "r10", "i11"},
                 {Fault::NO_FILM, "r01", "i01"},
                 {Fault::TIME_OUT, "t00", "i01"},
                 {Fault::CRASH, "", "i01"},
                 {Fault::EARLY_CLOSE, "r01", "i11"}};
    // The music is off by the player's choice, so it must still be off once a film has given the
    // sound back.
    m_Player.SetMusicActive(false);
    for (const auto& [fault, rewarded, interstitial] : cases) {
        LocalFilms::Get().m_Fault = fault;
        m_Films->RegisterAdDisplayTimeoutCallback(Listener('t'));
        m_Films->ShowRewardAd(Source::Map, Listener('r'));
        // The sound goes off as soon as a film starts, and stays on if there is none.
        EXPECT_EQ(IsHeard("SFX"), fault == Fault::NO_FILM);
        Pass(8);
        EXPECT_EQ(std::exchange(m_Answers, {}), rewarded);
        EXPECT_EQ(Open(WindowID::MessagePopup) != nullptr, fault == Fault::EARLY_CLOSE);
        EXPECT_TRUE(IsHeard("SFX") && !IsHeard("Music") && m_Films->CanUseBackButton());

        m_Films->ShowInterstitialAd(AdRelayManager::SourceInterstitial::Level, Listener('i'));
        Pass(8);
        EXPECT_EQ(std::exchange(m_Answers, {}), interstitial);
        EXPECT_TRUE(IsHeard("SFX"));
    }
}

TEST_F(FilmsTest, TheWaitForTheRewardOfOneFilmDoesNotAnswerTheNext) {
    LocalFilms::Get().m_Fault = Fault::EARLY_CLOSE;
    m_Films->ShowRewardAd(Source::Map, Listener('a'));
    // The first film has been closed early, and the wait for its reward is still running when the
    // second starts.
    Pass(2);
    LocalFilms::Get().m_Fault = Fault::NONE;
    m_Films->ShowRewardAd(Source::Map, Listener('b'));
    Pass(4);
    // Six seconds after the first film began the second still holds the sound. The end of the
    // older wait must not give it back or write an answer.
    EXPECT_FALSE(IsHeard("SFX"));
    Pass(4);
    EXPECT_EQ(m_Answers, "b10");
}

TEST_F(FilmsTest, LimitsHoldForADayAndTheWaitOutlastsARestart) {
    Live("Video Rewards.Cool Down Time", "0h,10m,0s");
    Live("Video Rewards.Max Coin Views Per Day", 2);
    Live("Video Rewards.Total Views Per Day", 3);
    // Counts one view and saves and reloads at once, so the refusal that follows comes from the
    // stored state. Moving ten minutes on then ends the wait.
    const auto watch = [&](Source source) {
        ASSERT_TRUE(m_Films->CanViewRewardedAd(source));
        m_Films->IncrementVideoReward(source, false);
        SaveGameManager::Instance()->WriteSaveGame("AdRelayManager");
        SaveGameManager::Instance()->ReadSaveGame("AdRelayManager");
        EXPECT_FALSE(m_Films->CanViewRewardAd());
        DeviceClock::Move(TimeSpan::FromMinutes(10));
    };
    watch(Source::Map);
    watch(Source::Map);
    // Two views use up the coin limit, and the extra argument doesn't lift it.
    EXPECT_FALSE(m_Films->CanViewRewardedAd(Source::Map, true));
    watch(Source::Quest);
    // With the argument the total of three is left out of account. Without it the next line is
    // refused.
    EXPECT_TRUE(m_Films->CanViewRewardedAd(Source::Quest, true));
    EXPECT_FALSE(m_Films->CanViewRewardedAd(Source::Quest));
    DeviceClock::Move(TimeSpan::FromDays(30));
    watch(Source::Map);
    // The clock goes back behind the last view. Ten minutes must still be enough, and not the 29
    // days up to the stored time.
    DeviceClock::Move(TimeSpan::FromDays(-29));
    SaveGameManager::Instance()->ReadSaveGame("AdRelayManager");
    DeviceClock::Move(TimeSpan::FromMinutes(10));
    EXPECT_TRUE(m_Films->CanViewRewardedAd(Source::Map));
}

TEST_F(FilmsTest, InterstitialsOfLevelEndsHaveALimitOfTheirOwn) {
    constexpr auto level = AdRelayManager::SourceInterstitial::Level;
    Live("Ads.Enabled", true);
    // Level, interval and cooldown are set so that they hold nothing back and the limits on views
    // decide alone.
    Live("Ads.Min Level", 0);
    Live("Ads.Game Interval", 0);
    Live("Ads.Cooldown", "0s");
    Live("Ads.Max Views Per Day", 2);
    m_Films->IncrementInterstitialShowed(level, false);
    EXPECT_TRUE(m_Films->CanViewInsterstitialAdInRegardsToSource(level, false));
    // One view has been counted: that fills the limit for level ends, but not the general one of
    // 2.
    Live("Ads.Level End.Max Views Per Day", 1);
    EXPECT_FALSE(m_Films->CanViewInsterstitialAdInRegardsToSource(level, true));
    EXPECT_TRUE(m_Films->CanViewInterstitialAd());
}

using VideoRewardPopupTest = GameTest;

TEST_F(VideoRewardPopupTest, PaysOnce) {
    Scenes::Load("ApplicationLauncher");
    Frames(5);
    PlayerData& player = Player();
    player.SetCoinsValue(0);
    VideoRewardPopup::LoadPopup({WindowManager::Instance().Get(), [](VideoRewardPopup* popup) {
                                     // Claim and back follow each other with no frame between, so
                                     // the payment has to be marked as made at once. Paid twice,
                                     // it would be 100.
                                     popup->SetInfoPopup(50, true, "No film");
                                     popup->OnClickClaim();
                                     popup->OnBackButton();
                                 }});
    EXPECT_EQ(player.Coins(), 50);
}

}  // namespace
}  // namespace voyage
