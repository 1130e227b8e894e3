#pragma once

#include <filesystem>
#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "app/game_session.h"
#include "app/own_server.h"
#include "app/script/sound_recorder.h"
#include "engine/data/date.h"
#include "engine/data/json.h"

namespace voyage {

/// What the commands of a play script act on: the game, and the world around it that outlasts a restart. Lives as long
/// as the script.
class Stage {
public:
    /// Plays always begin on the same day. With the data folder of an earlier stage they go on where that ended.
    Stage(Engine::Options options, bool isDeveloper, DateTime date = {2026, 3, 2, 10, 0, 0, DateKind::UTC});

    /// Starts the game, unless it runs.
    void Open();
    /// Ends the game as a player does. The link, if there is one, starts it the next time.
    void Quit(std::string link);
    /// Ends the game, and goes to the computer of that name, which shares the server.
    void SitDownAt(const std::string& computer);
    /// Ends the game as a power cut does: nothing more is written or sent.
    void Kill();

    void Frame();
    void Run(float seconds);
    /// Frames until the condition holds; after that time the script fails with these words.
    void Wait(const std::string& failure, float seconds, const std::function<bool()>& condition);
    void Tap(Vector2 place);
    /// For what needs a player: without one the script fails.
    void RequireLogin() const;
    /// Called after every frame from now on.
    void WatchFrames(std::function<void()> watch) { m_Watch = std::move(watch); }
    /// From now on, also after restarts; the file, if one is named, gets all that is heard.
    void Listen(const std::filesystem::path& file);
    SoundRecorder& Recorder();
    DateTime Date() const { return m_Date; }
    /// Adds the screen to the album, if there is one.
    void Photograph();
    void SetAlbum(const std::filesystem::path& folder);
    /// For the device, the server and the game at once.
    void MoveClock(TimeSpan span);

    /// What an operator of the live service does: from now on the key has this value.
    void SetLiveValue(const std::string& key, Json value);
    /// Called now, if the game's managers stand, and whenever they have been made anew, before their first step.
    void AtEveryLaunch(std::function<void()> prepare);

    /// As the command line does it, also for this start unless the game has begun.
    void AskForConsent();

    LocalServer& Server() { return m_Server->Get(); }
    /// The server goes on with the file of that name, which is new at first, while the game may run.
    void SwapServerFile(const std::string& name);
    /// As the server's file is now.
    void CopyServerFile(const std::string& name);
    const std::filesystem::path& DataFolder() const { return m_Options.m_Data; }
    std::filesystem::path ServerFile() const { return m_Home / "server.db"; }
    /// The addresses of all pages and mails that the game has opened, the oldest first.
    const std::vector<std::string>& OpenedPages() const { return m_OpenedPages; }
    /// Those that reached the desktop, as "title: text".
    const std::vector<std::string>& Notices() const { return m_Notices; }

private:
    void HoldClocks();
    /// Where a file waits while the server has another.
    std::filesystem::path ShelfOf(const std::string& serverFile) const { return m_Home / "shelf" / serverFile; }

    Engine::Options m_Options;
    const std::filesystem::path m_Home = m_Options.m_Data;  ///< the server's, and that of the first computer
    DateTime m_Date;                                        ///< a restart doesn't turn it back
    std::unique_ptr<OwnServer> m_Server;
    std::string m_ServerFile;  ///< its name; that of the first is empty
    RunSettings m_Settings = m_Server->Settings();
    std::string m_Link;
    std::vector<std::string> m_OpenedPages;
    std::vector<std::string> m_Notices;
    std::vector<std::function<void()>> m_Preparations;
    std::function<void()> m_Watch;
    std::optional<SoundRecorder> m_Recorder;
    std::filesystem::path m_Album;
    int m_Pictures = 0;
    bool m_IsLaunched = false;
    std::unique_ptr<GameSession> m_Session;
};

}  // namespace voyage
