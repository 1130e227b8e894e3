#include "platform/device/device.h"

#include <algorithm>
#include <array>
#include <cstdlib>
#include <utility>

#include <SDL2/SDL_clipboard.h>
#include <SDL2/SDL_error.h>
#include <spawn.h>
#include <sys/utsname.h>
#include <sys/wait.h>
#include <unistd.h>

#include "engine/base/log.h"

namespace voyage {
namespace {

constexpr std::array<std::string_view, 4> PAGE_KINDS{"https://", "http://", "mailto:", "market://"};

/// "en_GB.UTF-8"
std::string Locale() {
    for (const char* variable : {"LC_ALL", "LC_MESSAGES", "LANG"})
        if (const char* setting = std::getenv(variable); setting && *setting)
            return setting;
    return {};
}

}  // namespace

std::string Device::TakeLaunchingURL() {
    return std::exchange(m_LaunchingURL, {});
}

std::filesystem::path Device::GetApplicationPersistentDirectory() {
    if (const char* folder = std::getenv("XDG_DATA_HOME"); folder && *folder)
        return std::filesystem::path(folder) / "voyage-solitaire";
    const char* home = std::getenv("HOME");
    return std::filesystem::path(home ? home : ".") / ".local/share/voyage-solitaire";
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
    return m_PageOpener(address);
}

bool Device::OpenOnDesktop(const std::string& address) {
    // The address is an argument of its own and never passes a shell. The helper process in between lets the browser
    // live on by itself.
    std::string program = "setsid", fork = "--fork", opener = "xdg-open", page = address;
    char* arguments[] = {program.data(), fork.data(), opener.data(), page.data(), nullptr};
    posix_spawn_file_actions_t actions;
    posix_spawn_file_actions_init(&actions);
    posix_spawn_file_actions_addclosefrom_np(&actions, STDERR_FILENO + 1);  // the game's files and sockets stay here
    pid_t process = 0;
    const int failure = posix_spawnp(&process, program.c_str(), &actions, nullptr, arguments, environ);
    posix_spawn_file_actions_destroy(&actions);
    if (failure != 0) {
        Log::Warning("no program opens pages");
        return false;
    }
    waitpid(process, nullptr, 0);
    return true;
}

}  // namespace voyage
