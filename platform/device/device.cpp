#include "platform/device/device.h"

#include <algorithm>
#include <array>
#include <chrono>
#include <cstdlib>
#include <future>
#include <thread>
#include <utility>
#include <vector>

#include <SDL2/SDL_clipboard.h>
#include <SDL2/SDL_error.h>
#include <SDL2/SDL_messagebox.h>
#include <spawn.h>
#include <sys/utsname.h>
#include <sys/wait.h>
#include <unistd.h>

#include "engine/base/log.h"
#include "engine/data/files.h"
#include "engine/engine.h"

namespace voyage {
namespace {

constexpr std::array<std::string_view, 4> PAGE_KINDS{"https://", "http://", "mailto:", "market://"};
constexpr const char* LEFT_LINK = "link";
constexpr std::chrono::minutes LIFE_OF_LINK(1);  // then nobody remembers having asked for it
constexpr std::chrono::milliseconds TIME_TO_FAIL(500);

/// An opener that finds no program says so at once; one that has found one may run as long as that does.
bool FailsAtOnce(pid_t process) {
    std::packaged_task<bool()> wait([process] {
        int status = 0;
        waitpid(process, &status, 0);
        return status != 0;
    });
    auto hasFailed = wait.get_future();
    std::thread(std::move(wait)).detach();
    return hasFailed.wait_for(TIME_TO_FAIL) == std::future_status::ready && hasFailed.get();
}

/// "en_GB.UTF-8"
std::string Locale() {
    for (const char* variable : {"LC_ALL", "LC_MESSAGES", "LANG"})
        if (const char* setting = std::getenv(variable); setting && *setting)
            return setting;
    return {};
}

/// Each word is an argument of its own and never passes a shell.
bool Launch(std::vector<std::string> words) {
    std::vector<char*> arguments;
    for (std::string& word : words)
        arguments.push_back(word.data());
    arguments.push_back(nullptr);
    posix_spawn_file_actions_t actions;
    posix_spawn_file_actions_init(&actions);
    posix_spawn_file_actions_addclosefrom_np(&actions, STDERR_FILENO + 1);  // the game's files and sockets stay here
    posix_spawnattr_t attributes;
    posix_spawnattr_init(&attributes);
    posix_spawnattr_setflags(&attributes, POSIX_SPAWN_SETSID);  // the program lives on by itself
    pid_t process = 0;
    const int failure = posix_spawnp(&process, arguments[0], &actions, &attributes, arguments.data(), environ);
    posix_spawnattr_destroy(&attributes);
    posix_spawn_file_actions_destroy(&actions);
    return failure == 0 && !FailsAtOnce(process);
}

}  // namespace

std::string Device::TakeLaunchingURL() {
    return std::exchange(m_LaunchingURL, {});
}

void Device::LeaveLink(const std::filesystem::path& data, const std::string& link) {
    Files::Write(data / LEFT_LINK, link, Files::Readers::OWNER);
}

bool Device::IsLinkLeft(const std::filesystem::path& data) {
    return std::filesystem::exists(data / LEFT_LINK);
}

std::optional<std::string> Device::TakeLeftLink(const std::filesystem::path& data) {
    const auto file = data / LEFT_LINK;
    std::error_code error;
    const auto age = std::filesystem::file_time_type::clock::now() - std::filesystem::last_write_time(file, error);
    const auto link = Files::Read(file);
    const bool isTaken = link && std::filesystem::remove(file);
    return isTaken && std::chrono::abs(age) < LIFE_OF_LINK ? link : std::nullopt;
}

bool Device::TakeSecondStart() {
    const auto link = TakeLeftLink(Engine::Get().GetOptions().m_Data);
    if (link && !link->empty())
        m_LaunchingURL = *link;
    return link.has_value();
}

void Device::ShowMessageBox(const std::string& title, const std::string& text) {
    SDL_ShowSimpleMessageBox(SDL_MESSAGEBOX_WARNING, title.c_str(), text.c_str(), nullptr);
}

std::filesystem::path Device::GetApplicationPersistentDirectory() {
    return Files::UserFolder() / "voyage-solitaire";
}

std::string Device::Language() {
    return Locale().substr(0, 2);
}

std::string Device::Region() {
    const std::string locale = Locale();
    const auto line = locale.find('_');
    return line == locale.npos ? "" : locale.substr(line + 1, 2);
}

std::string Device::Name() {
    utsname system{};
    uname(&system);
    return system.nodename;
}

std::string Device::OperatingSystem() {
    utsname system{};
    uname(&system);
    return std::string(system.sysname) + " " + system.release;
}

bool Device::CopyToClipboard(const std::string& text) {
    const bool isCopied = SDL_SetClipboardText(text.c_str()) == 0;
    if (!isCopied)
        Log::Warning(std::string("the clipboard takes nothing: ") + SDL_GetError());
    return isCopied;
}

void Device::Share(const std::string& message, const std::string& subject, const std::string& link,
                   const std::function<void(std::string, std::string)>& answer) {
    const bool isCopied = CopyToClipboard(subject + "\n" + message + (link.empty() ? "" : "\n" + link));
    answer(isCopied ? "success" : "cancelled", "clipboard");
}

bool Device::OpenPage(const std::string& address) {
    if (std::ranges::none_of(PAGE_KINDS, [&](std::string_view kind) { return address.starts_with(kind); }))
        return false;
    if (m_PageOpener(address))
        return true;
    Log::Warning("no program opens pages");
    CopyToClipboard(address);
    m_PageNotOpened.Raise();
    return false;
}

bool Device::OpenOnDesktop(const std::string& address) {
    return Launch({"xdg-open", address});
}

void Device::ShowOnDesktop(const std::string& title, const std::string& text) {
    if (!Launch({"notify-send", "--app-name=Voyage Solitaire", "--", title, text}))
        Log::Warning("the desktop takes no notices");
}

}  // namespace voyage
