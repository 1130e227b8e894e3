/*
 * Keeps a game that can end and start again inside a world that stays: the date, the server, the
 * recorder and the lists outlast each session. Open builds a session from the options, settings
 * and link gathered so far, Frame moves it on by one fixed step, and Quit takes it down. Run, Wait
 * and Tap are built on Frame, so the clocks, the recorder and the watch keep pace with them.
 * Functions that reach into the session, such as Frame and Quit, need Open first.
 */
#include "app/script/stage.h"

#include <cmath>
#include <iomanip>
#include <map>
#include <sstream>
#include <utility>

#include "app/script/command.h"
#include "engine/data/files.h"
#include "engine/draw/screen.h"
#include "engine/input/input.h"
#include "engine/scene/time.h"
#include "game/core/run/server_time.h"
#include "game/core/values/enum_utils.h"
#include "game/core/windows/window_manager.h"
#include "game/settings/gdpr_util.h"
#include "game/social/login_manager.h"
#include "localserver/local_server.h"
#include "localserver/server_state.h"
#include "platform/liveops/live_operations.h"

namespace voyage {
namespace {

/// What the game itself has stored, without the files of its server.
std::map<std::filesystem::path, std::string> ReadGameFiles(const std::filesystem::path& folder) {
    // Files of the server are told by their names alone, at whatever depth, so Kill neither
    // removes nor rewrites them.
    std::map<std::filesystem::path, std::string> files;
    for (const auto& entry : std::filesystem::recursive_directory_iterator(folder))
        if (entry.is_regular_file() && !entry.path().filename().string().starts_with("server."))
            files[entry.path()] = Files::Read(entry.path()).value_or("");
    return files;
}

}  // namespace

// The order of the members matters: the home folder is copied from the options, and the settings
// come from the server, so both sources must be declared before them.
Stage::Stage(Engine::Options options, bool isDeveloper, DateTime date)
    : m_Options(std::move(options)),
      m_Date(date),
      m_Server(std::make_unique<OwnServer>(m_Options.m_Data, OwnServer::Administration::ON)) {
    m_Settings.m_IsDeveloper = isDeveloper;
}

void Stage::Open() {
    if (m_Session)
        return;
    // The link is taken out as it is passed on, so it starts one session and not the next.
    m_Session = std::make_unique<GameSession>(m_Options, std::exchange(m_Link, {}));
    m_Session->Begin(m_Settings);
    // The managers are made anew, so Frame has to run the preparations once more.
    m_IsLaunched = false;
    if (m_Recorder)
        m_Recorder->Connect();
    HoldClocks();
    Device::Get().OpenPagesWith([this](const std::string& address) { m_OpenedPages.push_back(address); });
    Device::Get().ShowNoticesWith(
        [this](const std::string& title, const std::string& text) { m_Notices.push_back(title + ": " + text); });
}

void Stage::AskForConsent() {
    m_Settings.m_AsksConsent = true;
    GDPRUtil::GDPRSystemActive = true;
}

void Stage::Quit(std::string link) {
    m_Link = std::move(link);
    m_Session->GetEngine().Quit();
    m_Session.reset();
}

void Stage::SitDownAt(const std::string& computer) {
    Quit("");
    m_Options.m_Data = m_Home / computer;
}

// Quitting may write and send, so the stored files are read first and the server is stopped.
// Afterwards files that are new go, and the others get their old bytes back.
void Stage::Kill() {
    const auto before = ReadGameFiles(DataFolder());
    Server().Stop();
    Quit("");
    for (const auto& [path, bytes] : ReadGameFiles(DataFolder()))
        if (!before.contains(path))
            std::filesystem::remove(path);
    for (const auto& [path, bytes] : before)
        Files::Write(path, bytes, Files::Readers::OWNER);
    Server().Start();
}

void Stage::SwapServerFile(const std::string& name) {
    // The server must let go of its files before they are moved.
    m_Server.reset();
    for (const char* file : {"server.db", "server.copy.db"}) {
        std::filesystem::create_directories(ShelfOf(m_ServerFile));
        // The present file goes to its shelf before the other takes its place. A missing file
        // makes rename throw.
        std::filesystem::rename(m_Home / file, ShelfOf(m_ServerFile) / file);
        if (std::filesystem::exists(ShelfOf(name) / file))
            std::filesystem::rename(ShelfOf(name) / file, m_Home / file);
    }
    m_ServerFile = name;
    m_Server = std::make_unique<OwnServer>(m_Home, OwnServer::Administration::ON);
    // The new server has a clock of its own, which doesn't know the date yet.
    HoldClocks();
}

void Stage::CopyServerFile(const std::string& name) {
    std::filesystem::create_directories(ShelfOf(name));
    // It lands where SwapServerFile looks for that name.
    Server().Use([&](ServerState& state) { state.m_Database.CopyTo(ShelfOf(name) / "server.db"); });
}

void Stage::Frame() {
    m_Date = m_Date + TimeSpan::FromSeconds(Time::FIXED_STEP);
    HoldClocks();
    m_Session->GetEngine().Frame();
    // The flag is touched only once the live operations exist, so the preparations run after the
    // first frame that has them, and once per session.
    if (LiveOperations::Exists() && !std::exchange(m_IsLaunched, true))
        for (const auto& prepare : m_Preparations)
            prepare();
    if (m_Recorder)
        m_Recorder->Take();
    if (m_Watch)
        m_Watch();
}

void Stage::Run(float seconds) {
    // Counting whole frames avoids adding up rounding errors: with a step of 0.02, half a second
    // would be 25 frames.
    for (auto frames = std::lround(seconds / Time::FIXED_STEP); frames > 0; --frames)
        Frame();
}

void Stage::Wait(const std::string& failure, float seconds, const std::function<bool()>& condition) {
    // The condition is asked before the time, so it may still come true in the last frame, and
    // with 0 seconds it is asked once.
    for (float left = seconds; !condition(); left -= Time::FIXED_STEP) {
        if (left <= 0)
            throw ScriptError(failure);
        Frame();
    }
}

void Stage::Tap(Vector2 place) {
    Input::Get().Press(place);
    Input::Get().Release(place);
    Frame();
    Frame();
}

void Stage::RequireLogin() const {
    const auto login = LoginManager::Instance();
    // A login that is still under way is enough.
    if (!login->IsUserLoggedIn() && !login->IsInLoadingState())
        throw ScriptError("nobody has logged in yet");
}

void Stage::Listen(const std::filesystem::path& file) {
    m_Recorder.emplace(file);
    m_Recorder->Connect();
}

SoundRecorder& Stage::Recorder() {
    return m_Recorder ? *m_Recorder : throw ScriptError("nobody listens yet: write listen before");
}

void Stage::SetAlbum(const std::filesystem::path& folder) {
    std::filesystem::create_directories(folder);
    m_Album = folder;
}

void Stage::Photograph() {
    if (m_Album.empty())
        return;
    std::ostringstream name;
    // The number goes on when the album changes; the third picture with the shop open would be
    // 0003_ShopPopup.png.
    name << std::setfill('0') << std::setw(4) << ++m_Pictures;
    for (const WindowID id : WindowManager::Instance()->GetActiveWindowIDs())
        if (id != WindowID::HUDWindow)
            name << '_' << EnumUtils::GetName(id);
    Screen::Get().Save(m_Album / (name.str() + ".png"));
}

void Stage::MoveClock(TimeSpan span) {
    m_Date = m_Date + span;
    HoldClocks();
    // The game keeps a third time, which HoldClocks doesn't set.
    ServerTime::Initialize(static_cast<double>(m_Date.UnixMilliseconds()));
}

void Stage::HoldClocks() {
    DeviceClock::Hold(m_Date);
    Server().GetClock().Hold(m_Date);
}

void Stage::SetLiveValue(const std::string& key, Json value) {
    // The value stays in the list for later launches; of two values for one key, the later call
    // runs last and wins.
    AtEveryLaunch([key, value = std::move(value)] { LiveOperations::Get().Change(key, value); });
}

void Stage::AtEveryLaunch(std::function<void()> prepare) {
    if (m_IsLaunched)
        prepare();
    m_Preparations.push_back(std::move(prepare));
}

}  // namespace voyage
