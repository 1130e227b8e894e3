/*
 * Ties the listener to what answers. A request comes from the listener's thread into Answer, which
 * first asks for a planned fault; without a status from there, Serve picks between a file from one
 * of two folders and the API. The API lives as long as the server, the listener only from Start to
 * Stop, so the kept state can be used in between.
 */
#include "localserver/local_server.h"

#include <algorithm>
#include <stdexcept>

#include "engine/base/log.h"
#include "engine/data/utf.h"
#include "localserver/api.h"
#include "localserver/http/http_listener.h"

namespace voyage {
namespace {

constexpr std::string_view CLAIM_STATUS = "/api/gdpr/";  // a secret code follows

/// Nothing for a file that lies outside the folder, wherever the dots and links on the way lead.
std::filesystem::path FindInside(const std::filesystem::path& folder, const std::string& name) {
    std::error_code error;
    const auto root = std::filesystem::canonical(folder, error);
    const auto file = std::filesystem::canonical(folder / name, error);
    // The paths are compared part by part, so /srv/pages-old does not count as inside /srv/pages.
    // A folder that can't be resolved gives an empty root, which would be the beginning of any
    // path; hence the first condition.
    const bool isInside = !root.empty() && std::ranges::mismatch(root, file).in1 == root.end();
    return isInside && std::filesystem::is_regular_file(file) ? file : std::filesystem::path();
}

ServerAnswer AnswerFile(const std::filesystem::path& folder, const std::string& name, const char* contentType) {
    const auto file = FindInside(folder, name);
    return file.empty() ? ServerAnswer{404, "", "text/plain"}
                        : ServerAnswer{.m_Body = "", .m_ContentType = contentType, .m_File = file};
}

}  // namespace

LocalServer::LocalServer(ServerSettings settings) : m_Settings(std::move(settings)) {
    if (m_Settings.m_ClientSecret.empty())
        throw std::runtime_error("the local server needs the secret that it shares with the game");
    m_Api = std::make_unique<Api>(m_Settings, m_Clock, m_Faults);
}

// Stands here because unique_ptr needs the complete types to delete them. The listener is declared
// last and so goes first, before the API that its callbacks use.
LocalServer::~LocalServer() = default;

void LocalServer::Start() {
    Stop();
    m_Listener = std::make_unique<HttpListener>(
        m_Settings.m_Port, [this](const ServerRequest& head) { return m_Api->Judge(head); },
        [this](const ServerRequest& request) { return Answer(request); });
    // With port 0 the listener has chosen one. Keeping it makes Address() right and lets a later
    // Start ask for the same port.
    m_Settings.m_Port = m_Listener->Port();
}

void LocalServer::StartAnywhere() {
    try {
        Start();
    } catch (const std::runtime_error&) {
        m_Settings.m_Port = 0;
        Start();
    }
}

void LocalServer::Stop() {
    // Start comes through here too. Without a listener the faults stay, so those planned before
    // the first start still take effect.
    if (m_Listener)
        m_Faults.Clear();
    m_Listener.reset();
}

void LocalServer::Use(const std::function<void(ServerState&)>& work) {
    m_Api->Use(work);
}

ServerAnswer LocalServer::Answer(const ServerRequest& request) {
    const Fault fault = m_Faults.Take(request.m_Path).value_or(Fault());
    // A delay without end counts as 503 at least: a fault with 500 and FOR_EVER gives 503. With a
    // status the request is not served and changes nothing; with a mere delay it is served now and
    // answered later.
    const int status = std::max(fault.m_Status, fault.m_DelaySeconds == Fault::FOR_EVER ? 503 : 0);
    ServerAnswer answer = status > 0 ? ServerAnswer{status, "", "text/plain"} : Serve(request);
    answer.m_DelaySeconds = fault.m_DelaySeconds;
    if (m_Settings.m_LogsCalls) {
        const std::string path(request.m_Path.starts_with(CLAIM_STATUS) ? CLAIM_STATUS : request.m_Path);
        Log::Info(Utf::WithoutControls(request.m_Method + " " + path) + " " + std::to_string(answer.m_Status));
    }
    return answer;
}

ServerAnswer LocalServer::Serve(const ServerRequest& request) {
    constexpr std::string_view PAGES = "/achievements/", BUNDLES = "/bundles/";
    const std::string& path = request.m_Path;
    // Pages of other sites can make a browser on this machine call.
    if (const std::string origin = request.Header("origin"); !origin.empty() && origin != Address())
        return {403, "", "text/plain"};
    if (path.starts_with(PAGES))
        return AnswerFile(m_Settings.m_AchievementPages, path.substr(PAGES.size()),
                          path.ends_with(".png") ? "image/png" : "text/html");
    if (path.starts_with(BUNDLES) && !m_Settings.m_Bundles.empty())
        return AnswerFile(m_Settings.m_Bundles, path.substr(BUNDLES.size()), "application/octet-stream");
    return m_Api->Answer(request);
}

}  // namespace voyage
