#pragma once

#include <string>
#include <system_error>

#include "engine/base/callback.h"
#include "game/core/managers/scene_id.h"
#include "game/core/managers/singleton.h"

namespace voyage {

/// Stands for the running application: opens the first window, tells analytics when the player leaves, carries out
/// links from outside, and shares. Lives as long as the game.
class ApplicationManager : public Singleton<ApplicationManager, Lifetime::GAME> {
public:
    enum class GAME_MODE { Editor, Play };
    enum class ShareEntryPoint {
        Voyage,
        Airport,
        City,
        HighScore,
        NewDeck,
        NewFrame,
        ExitingAirport,
        ExitingCity,
        Challenge,
        Leanplum
    };
    /// The result and how it was shared.
    using ShareCallback = Callback<std::string, std::string>;

    GAME_MODE m_CurrentGameMode = GAME_MODE::Editor;
    bool m_InDesignerMode = false;
    bool m_IsBundleEnabled = true;
    bool m_IsBundleDownloaded = false;  ///< the first transition has got what every city needs
    bool m_UseNewPopupWhenUnlockingDeckOrFrame = true;
    bool m_DailyVideoMessageSeenThisSession = false;

    static void SendToClipboard(const std::string& i_CopyThis);

    void LoadLevel(SceneID i_NewLevel);
    /// The text of a level's layout, from the shared bundle. Empty when there is none.
    std::string LoadLevelJson(const std::string& i_FileName) const;

    /// Goes where a link from outside leads, if there is one and the game is ready for it.
    void CheckConsumeDeepLink();
    const std::string& CustomURL() const { return m_CustomURL; }
    /// Only another link replaces a waiting one.
    void SetCustomURL(const std::string& url);
    /// What follows the game's own scheme, or the whole link. Empty for other links.
    std::string ParseCustomURL(const std::string& oStartingURL, bool ab_ArgsOnly) const;
    /// The link that opened the game, once.
    std::string GetStartingCustomURL(bool ab_ArgsOnly) const;

    void Share(ShareEntryPoint i_EntryPoint, const ShareCallback& i_Callback = {});

    void Describe(Members& members) override;

protected:
    void Created() override;
    void Started() override;
    void FrameStep() override;
    void ApplicationFocused(bool isFocused) override;
    void ApplicationQuit() override;

private:
    void CheckLinkWhenLoggedIn();
    Routine CheckLinkSoon();
    void ConsumeDeepLink();
    bool GoToCity(const std::string& link);
    void OnPageNotOpened();
    void OnPreferencesRefused(std::error_code reason);
    void NativeShare();
    void ShareResult(const std::string& result, const std::string& addendum);
    std::string ShareSubject() const;
    std::string ShareMessage() const;

    SceneID m_CurrentSceneID = SceneID::None;
    std::string m_CustomURL;
    double m_NextLook = 0;  ///< for news from the device
    ShareEntryPoint m_ShareEntryPoint = ShareEntryPoint::Voyage;
    std::string m_ShareMessage;  ///< what it tells of may be gone when the explanation has been read
    ShareCallback m_ShareFuncCallback;
};

const std::vector<EnumerationWord>& WordsOf(const ApplicationManager::ShareEntryPoint*);

}  // namespace voyage
