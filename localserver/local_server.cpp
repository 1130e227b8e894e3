#include "localserver/local_server.h"

#include <algorithm>
#include <optional>
#include <thread>

#include <httplib.h>

#include "engine/base/log.h"
#include "engine/data/files.h"
#include "localserver/api.h"

namespace voyage {
namespace {

constexpr std::size_t LARGEST_BODY = 8 << 20;
constexpr const char* CLAIM_STATUS = "/api/gdpr/";  // a secret code follows
constexpr int THREADS = 16;                         // each silent call holds one

ServerRequest Translate(const httplib::Request& request, std::string body) {
    ServerRequest result{request.method, request.target, request.path, {}, {}, std::move(body)};
    for (const auto& [name, value] : request.params)
        result.m_Query.emplace(name, value);
    for (const auto& [name, value] : request.headers) {
        std::string lower = name;
        std::transform(lower.begin(), lower.end(), lower.begin(), [](unsigned char c) { return std::tolower(c); });
        result.m_Headers.emplace(lower, value);
    }
    return result;
}

/// The library would take the body of these into memory by itself, however large it is.
bool RefuseUnread(const httplib::Request& request, httplib::Response& response) {
    if (request.method != "GET" && request.method != "POST")
        response.status = 405;
    else if (request.is_multipart_form_data())
        response.status = 415;
    return response.status > 0;
}

/// Counts the bytes as they come and are unpacked: the length that a request states tells neither.
std::optional<std::string> ReadBody(const httplib::ContentReader& reader, httplib::Response& response) {
    std::string body;
    bool isTooLarge = false;
    const bool isRead = reader([&](const char* bytes, std::size_t count) {
        isTooLarge = body.size() + count > LARGEST_BODY;
        if (!isTooLarge)
            body.append(bytes, count);
        return !isTooLarge;
    });
    if (isTooLarge)
        response.status = 413;
    return isRead ? std::optional(std::move(body)) : std::nullopt;
}

/// Nothing for a file that lies outside the folder, wherever the dots and links on the way lead.
std::optional<std::string> ReadInside(const std::filesystem::path& folder, const std::string& name) {
    std::error_code error;
    const auto root = std::filesystem::canonical(folder, error);
    const auto file = std::filesystem::canonical(folder / name, error);
    const bool isInside = !root.empty() && std::ranges::mismatch(root, file).in1 == root.end();
    return isInside && std::filesystem::is_regular_file(file) ? Files::Read(file) : std::nullopt;
}

std::string OnOneLine(std::string text) {
    std::ranges::replace_if(
        text, [](unsigned char c) { return std::iscntrl(c); }, '?');
    return text;
}

void SetSocketOptions(socket_t socket) {
    // The library's own choice would let a second server share the port of a first one.
    const int yes = 1;
    setsockopt(socket, SOL_SOCKET, SO_REUSEADDR, &yes, sizeof(yes));
}

}  // namespace

struct LocalServer::Listener {
    httplib::Server m_Server;
    std::thread m_Thread;
};

LocalServer::LocalServer(ServerSettings settings) : m_Settings(std::move(settings)) {
    if (m_Settings.m_ClientSecret.empty())
        throw std::runtime_error("the local server needs the secret that it shares with the game");
    m_Api = std::make_unique<Api>(m_Settings, m_Clock, m_Faults);
}

LocalServer::~LocalServer() {
    Stop();
}

void LocalServer::Start() {
    Stop();
    auto listener = std::make_unique<Listener>();
    httplib::Server& server = listener->m_Server;
    server.new_task_queue = [] { return new httplib::ThreadPool(THREADS); };
    server.set_tcp_nodelay(true);
    server.set_keep_alive_max_count(1);  // an idle connection would hold a thread and delay the stop
    server.set_payload_max_length(LARGEST_BODY);
    server.set_socket_options(SetSocketOptions);

    // Answers whether the fault is all that the caller gets.
    const auto strike = [this](const httplib::Request& request, httplib::Response& response) {
        const bool clientCounts = request.has_header("X-Stepped");
        const auto fault = m_Faults.Take(request.path, clientCounts);
        if (!fault)
            return false;
        if (clientCounts && fault->m_DelaySeconds > 0)
            response.set_header("X-Answer-After", std::to_string(std::min(fault->m_DelaySeconds, 1e9)));
        const int silent = fault->m_DelaySeconds == Fault::FOR_EVER ? 503 : 0;
        response.status = std::max(fault->m_Status, silent);
        return response.status > 0;
    };
    const auto answer = [this](const httplib::Request& request, std::string body, httplib::Response& response) {
        const ServerAnswer result = m_Api->Answer(Translate(request, std::move(body)));
        response.status = result.m_Status;
        response.set_content(result.m_Body, result.m_ContentType.c_str());
    };
    // A request with a body must be read before it is answered, so its faults wait for the handler.
    server.set_pre_routing_handler([strike](const httplib::Request& request, httplib::Response& response) {
        const bool isAnswered =
            RefuseUnread(request, response) || (request.method == "GET" && strike(request, response));
        return isAnswered ? httplib::Server::HandlerResponse::Handled : httplib::Server::HandlerResponse::Unhandled;
    });
    server.Get("/achievements/(.*)", [this](const httplib::Request& request, httplib::Response& response) {
        if (const auto file = ReadInside(m_Settings.m_AchievementPages, request.matches[1]))
            response.set_content(*file, request.path.ends_with(".png") ? "image/png" : "text/html");
        else
            response.status = 404;
    });
    if (!m_Settings.m_Bundles.empty())
        server.Get("/bundles/(.*)", [this](const httplib::Request& request, httplib::Response& response) {
            if (const auto bundle = ReadInside(m_Settings.m_Bundles, request.matches[1]))
                response.set_content(*bundle, "application/octet-stream");
            else
                response.status = 404;
        });
    server.Get(".*", [answer](const httplib::Request& request, httplib::Response& response) {
        answer(request, "", response);
    });
    server.Post(".*", [strike, answer](const httplib::Request& request, httplib::Response& response,
                                       const httplib::ContentReader& reader) {
        if (auto body = ReadBody(reader, response); body && !strike(request, response))
            answer(request, std::move(*body), response);
    });
    if (m_Settings.m_LogsCalls)
        server.set_logger([](const httplib::Request& request, const httplib::Response& response) {
            const std::string path = request.path.starts_with(CLAIM_STATUS) ? CLAIM_STATUS : request.path;
            Log::Info(OnOneLine(request.method + " " + path) + " " + std::to_string(response.status));
        });

    if (m_Settings.m_Port != 0) {
        if (!server.bind_to_port("127.0.0.1", m_Settings.m_Port))
            throw std::runtime_error("port " + std::to_string(m_Settings.m_Port) + " is taken");
    } else if (const int port = server.bind_to_any_port("127.0.0.1"); port > 0) {
        m_Settings.m_Port = port;
    } else {
        throw std::runtime_error("the local server gets no port");
    }
    m_Listener = std::move(listener);
    m_Listener->m_Thread = std::thread([&server] { server.listen_after_bind(); });
    while (!server.is_running())
        std::this_thread::yield();
}

void LocalServer::Use(const std::function<void(ServerState&)>& work) {
    m_Api->Use(work);
}

void LocalServer::Stop() {
    if (!m_Listener)
        return;
    m_Faults.Clear();
    m_Listener->m_Server.stop();
    m_Listener->m_Thread.join();
    m_Listener.reset();
}

}  // namespace voyage
