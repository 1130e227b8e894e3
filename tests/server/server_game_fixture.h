#pragma once

#include "engine/content/content.h"
#include "engine/data/promise.h"
#include "engine/scene/scenes.h"
#include "game/core/run/run_settings.h"
#include "game/core/windows/error_handler_manager.h"
#include "game/core/windows/message_popup.h"
#include "game/core/windows/window_manager.h"
#include "game/player/game_data_manager.h"
#include "game/social/login_manager.h"
#include "localserver/local_server.h"
#include "platform/device/device.h"
#include "tests/core/game_fixture.h"

namespace voyage {

/// The game beside a running server with an empty database.
class ServerGameTest : public GameTest {
protected:
    explicit ServerGameTest(const std::string& version = "1.0.0") : m_Server(MakeSettings(version)) {
        m_Server.Start();
        StartGame();
    }

    /// Starts it again on the same data.
    void RestartGame() { RestartGame(m_Engine->GetOptions().m_Data); }
    /// The same with another folder, as on another computer. In between comes whatever happens while no game runs.
    void RestartGame(
        std::filesystem::path data, const std::function<void()>& meanwhile = [] {}) {
        Engine::Options options = m_Engine->GetOptions();
        m_Engine->Quit();
        m_Engine.reset();
        m_Device.reset();
        meanwhile();
        options.m_Data = std::move(data);
        m_Engine = std::make_unique<Engine>(options);
        RegisterGameComponents(m_Engine->Types());
        StartGame();
    }

    /// Frames until the promise settles: "done", why it failed, or "pending" after the time.
    template <class T>
    std::string Outcome(const Promise<T>& promise, float seconds = 10) {
        const auto outcome = std::make_shared<std::string>("pending");  // it may settle later
        if constexpr (std::is_void_v<T>)
            promise.Then(LoginManager::Instance().Get(), [=] { *outcome = "done"; });
        else
            promise.Then(LoginManager::Instance().Get(), [=](const T&) { *outcome = "done"; });
        promise.Catch(LoginManager::Instance().Get(),
                      [=](const std::exception& failure) { *outcome = failure.what(); });
        for (int frame = 0; frame < seconds * 60 && promise.IsPending(); ++frame)
            Frames(1);
        return *outcome;
    }

    /// Until the server has all that was asked for. A save's own promise may settle with an earlier upload.
    void AwaitSaves() {
        for (int frame = 0; frame < 600 && GameDataManager::Instance()->SaveWhatWaits(); ++frame)
            Frames(1);
    }

    /// The code of the error that the player sees, or nothing.
    static std::string ShownError() {
        struct CodeReader : Members {
            std::string m_Code;
            void Visit(const Member& member) override {
                if (std::string("m_Id") == member.m_Name)
                    m_Code = *static_cast<const std::string*>(member.m_Value);
            }
        } reader;
        if (ErrorHandlerManager::Instance()->IsErrorMessageShowing())
            ErrorHandlerManager::Instance()->Describe(reader);
        return reader.m_Code;
    }
    void CloseError() {
        const Ref popup(static_cast<MessagePopup*>(WindowManager::Instance()->GetWindow(WindowID::MessagePopup)));
        popup->OnClickResume();
        for (int frame = 0; frame < 120 && popup; ++frame)
            Frames(1);
    }

    LocalServer m_Server;

private:
    ServerSettings MakeSettings(const std::string& version) const {
        ServerSettings settings;
        settings.m_Database = m_Engine->GetOptions().m_Data / "server.db";
        settings.m_ClientSecret = "client secret";
        settings.m_SocialKey = "social key";
        settings.m_SocialAppToken = "app token";
        settings.m_AchievementPages = m_Engine->GetOptions().m_Data / "achievements";
        settings.m_Version = version;
        settings.m_HasAdministration = true;
        return settings;
    }
    /// Up to the login window. The scenes behind it are empty here.
    void StartGame() {
        m_Device = std::make_unique<Device>("");
        m_Device->OpenPagesWith([](const std::string&) {});  // else a test would start the browser of whoever runs it
        GetRunSettings() = {.m_ServerURL = m_Server.Address(),
                            .m_ClientSecret = "client secret",
                            .m_SocialAppToken = "app token",
                            .m_AchievementPages = m_Engine->GetOptions().m_Data / "achievements"};
        Scenes::SetSource([](std::string_view name) {
            return Content::Scene(name == "ApplicationLauncher" ? name : std::string_view("Menu"));
        });
        Scenes::Load("ApplicationLauncher");
        Frames(1);
        for (int frame = 0; frame < 600 && !WindowManager::Instance()->GetWindow(WindowID::LoginWindow); ++frame)
            Frames(1);
        Frames(30);
    }

    std::unique_ptr<Device> m_Device;
};

}  // namespace voyage
