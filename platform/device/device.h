#pragma once

#include <filesystem>
#include <functional>
#include <optional>
#include <string>
#include <utility>

#include "engine/base/callback.h"
#include "engine/base/service.h"
#include "platform/device/desktop_programs.h"

namespace voyage {

/// What the machine does for the game outside its window: a folder, clipboard, pages, sharing. Lives as long as the
/// game's run.
class Device : public Service<Device> {
public:
    /// `launchingUrl` is the link that started the game, or empty.
    explicit Device(std::string launchingUrl) : m_LaunchingURL(std::move(launchingUrl)) {}

    /// The link that started the game, or that came with a second start. Handed out once, so that it is acted on once.
    std::string TakeLaunchingURL();
    /// What a second start does: tells the game that runs on this data folder, and leaves it its link, or an empty one.
    static void LeaveLink(const std::filesystem::path& data, const std::string& link);
    static bool IsLinkLeft(const std::filesystem::path& data);
    /// Takes it, so that it is followed once; nothing when nobody has left one within the last minute.
    static std::optional<std::string> TakeLeftLink(const std::filesystem::path& data);
    /// Whether the game has been started once more since the last call.
    bool TakeSecondStart();

    /// For when there is no game to tell it. Waits until it has been read.
    static void ShowMessageBox(const std::string& title, const std::string& text);

    /// Where the game stores everything, below the user's data folder.
    static std::filesystem::path GetApplicationPersistentDirectory();

    /// What the desktop speaks, "en", and where it stands, "GB"; empty when it doesn't say.
    static std::string Language();
    static std::string Region();
    /// What the machine is called, and its system with the version.
    static std::string Name();
    static std::string OperatingSystem();

    /// False when the desktop has no clipboard.
    bool CopyToClipboard(const std::string& text);
    /// Shares by copying the three, a line each. The answer is "success" or "cancelled", and the way it was shared.
    void Share(const std::string& message, const std::string& subject, const std::string& link,
               const std::function<void(std::string result, std::string way)>& answer);
    /// Opens a page in the player's browser, a mail, or the store; no other kind of address. When no program opens it,
    /// which may take a while to show, it is copied to the clipboard and `m_PageNotOpened` raised.
    void OpenPage(const std::string& address);
    static bool CanOpen(const std::string& address);
    Event<> m_PageNotOpened;
    /// Takes the place of the desktop's programs.
    using PageOpener = std::function<void(const std::string& address)>;
    void OpenPagesWith(PageOpener opener) { m_PageOpener = std::move(opener); }

    /// Hands a notice to the desktop, with the game's icon.
    void ShowNotice(const std::string& title, const std::string& text);
    using NoticeShower = std::function<void(const std::string& title, const std::string& text)>;
    void ShowNoticesWith(NoticeShower shower) { m_NoticeShower = std::move(shower); }

    /// Looks after what pages and notices have started.
    void HearOfFailures() { m_Programs.HearOfFailures(); }

private:
    PageOpener m_PageOpener;
    NoticeShower m_NoticeShower;
    DesktopPrograms m_Programs;
    std::string m_LaunchingURL;
};

}  // namespace voyage
