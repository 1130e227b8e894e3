/*
 * Connects the game with the desktop. A second start leaves its link in a file of the data folder;
 * TakeSecondStart takes that file and puts the link where TakeLaunchingURL hands it out. OpenPage
 * and ShowNotice go to a replacement function if one was set, and otherwise start a desktop
 * program through m_Programs, whose later failures come to light only when HearOfFailures is
 * called.
 */
#include "platform/device/device.h"

#include <algorithm>
#include <array>
#include <chrono>
#include <cstdlib>
#include <utility>

#include <SDL2/SDL_messagebox.h>
#include <sys/utsname.h>

#include "engine/base/log.h"
#include "engine/data/files.h"
#include "engine/draw/picture.h"
#include "engine/draw/sprite.h"
#include "engine/engine.h"
#include "engine/input/clipboard.h"

namespace voyage {
namespace {

constexpr std::array<std::string_view, 4> PAGE_KINDS{"https://", "http://", "mailto:", "market://"};
constexpr const char* LEFT_LINK = "link";
constexpr std::chrono::minutes LIFE_OF_LINK(1);  // then nobody remembers having asked for it

/// "en_GB.UTF-8"
std::string Locale() {
    // The first variable that is set and not empty decides, in the order in which POSIX ranks
    // them.
    for (const char* variable : {"LC_ALL", "LC_MESSAGES", "LANG"})
        if (const char* setting = std::getenv(variable); setting && *setting)
            return setting;
    return {};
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
    // Read before the file is removed. The distance counts in either direction, so a file dated
    // ahead by a changed clock is judged like an old one: at 90 seconds the link is removed but
    // not returned.
    const auto age = std::filesystem::file_time_type::clock::now() - std::filesystem::last_write_time(file, error);
    const auto link = Files::TryRead(file);
    const bool isTaken = link && std::filesystem::remove(file);
    return isTaken && std::chrono::abs(age) < LIFE_OF_LINK ? link : std::nullopt;
}

bool Device::TakeSecondStart() {
    const auto link = TakeLeftLink(Engine::Get().GetOptions().m_Data);
    if (link && !link->empty())
        m_LaunchingURL = *link;
    // An empty link also counts as a second start; it only leaves the earlier m_LaunchingURL as it
    // is.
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
    // In "en_GB.UTF-8" the line stands at 2, so the two letters from 3 on are "GB".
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
    return Clipboard::Write(text);
}

void Device::Share(const std::string& message, const std::string& subject, const std::string& link,
                   const std::function<void(std::string, std::string)>& answer) {
    // An empty subject or link takes its line break with it, so it leaves no blank line.
    const bool isCopied =
        CopyToClipboard((subject.empty() ? "" : subject + "\n") + message + (link.empty() ? "" : "\n" + link));
    answer(isCopied ? "success" : "cancelled", "clipboard");
}

bool Device::CanOpen(const std::string& address) {
    return std::ranges::any_of(PAGE_KINDS, [&](std::string_view kind) { return address.starts_with(kind); });
}

void Device::OpenPage(const std::string& address) {
    if (!CanOpen(address))
        return;
    if (m_PageOpener)
        return m_PageOpener(address);
    // Runs within Start when xdg-open is missing and otherwise later, from HearOfFailures, so the
    // address is captured by value.
    m_Programs.Start({"xdg-open", address}, [this, address] {
        Log::Warning("no program opens pages");
        CopyToClipboard(address);
        m_PageNotOpened.Raise();
    });
}

void Device::ShowNotice(const std::string& title, const std::string& text) {
    if (m_NoticeShower)
        return m_NoticeShower(title, text);
    const Engine::Options& options = Engine::Get().GetOptions();
    const Sprite icon = Sprite::Named(options.m_Icon);
    const std::string file = icon ? options.m_Content / icon.GetPicture()->m_File : "";
    // The "--" ends the options, so a title that begins with a dash is still shown as text.
    m_Programs.Start({"notify-send", "--app-name=" + options.m_Title, "--icon=" + file, "--", title, text},
                     [] { Log::Warning("the desktop takes no notices"); });
}

}  // namespace voyage
