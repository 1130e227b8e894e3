/*
 * Serves HTTP to programs on the same machine, from one thread that polls all connections. A
 * connection receives its request, is held for the delay of its answer, sends it and is done; each
 * round of the loop moves it on by what poll reports and by the time that has passed. Answers are
 * made in that same thread, so a slow one keeps all other connections waiting. Each connection
 * carries one request and is then closed.
 */
#include "localserver/http/http_listener.h"

#include <algorithm>
#include <array>
#include <cerrno>
#include <cstdint>
#include <cstring>
#include <stdexcept>
#include <vector>

#include <arpa/inet.h>
#include <poll.h>
#include <sys/eventfd.h>
#include <sys/socket.h>
#include <unistd.h>

#include "engine/base/log.h"

namespace voyage {
namespace {

constexpr std::size_t MOST_CONNECTIONS = 64;
/// So many newcomers at once leave the others time to be heard.
constexpr int MOST_NEWCOMERS = 8;
constexpr std::chrono::seconds PATIENCE(20);  // the game's own
// Delays and patience run out without any event on a socket, so poll has to return this often to
// notice.
constexpr std::chrono::milliseconds TICK(100);
constexpr std::streamsize FILE_PIECE = 256 << 10;

// Must be asked right after the call that failed, before another one overwrites `errno`.
bool HasToWait() {
    return errno == EAGAIN || errno == EINTR;
}

/// A client whose time is stepped counts the delays itself.
std::string Write(const ServerAnswer& answer, bool clientCounts) {
    std::string text = "HTTP/1.1 " + std::to_string(answer.m_Status) + (answer.m_Status == 200 ? " OK" : " Refused");
    text += "\r\nContent-Type: " + answer.m_ContentType;
    text += "\r\nContent-Length: ";
    // For a file the body stays out of this text, and the pieces follow later. `file_size` throws
    // if the file is missing, which `Receive` turns into a 500.
    text += std::to_string(answer.m_File.empty() ? answer.m_Body.size() : std::filesystem::file_size(answer.m_File));
    // A delay that lasts for ever is infinite and would be written as "inf"; the cap keeps the
    // header a number.
    if (clientCounts && answer.m_DelaySeconds > 0)
        text += "\r\nX-Answer-After: " + std::to_string(std::min(answer.m_DelaySeconds, 1e9));
    return text + "\r\nConnection: close\r\n\r\n" + answer.m_Body;
}

}  // namespace

HttpListener::Descriptor::Descriptor(int number) : m_Number(number) {
    // When this throws, the destructor doesn't run, so a descriptor that was never opened isn't
    // closed either.
    if (number < 0)
        throw std::runtime_error(std::string("the local server gets no connection: ") + std::strerror(errno));
}

HttpListener::Descriptor::~Descriptor() {
    close(m_Number);
}

HttpListener::HttpListener(int port, RequestReader::Judge judge, Answer answer)
    : m_Judge(std::move(judge)),
      m_MakeAnswer(std::move(answer)),
      m_Socket(socket(AF_INET, SOCK_STREAM | SOCK_NONBLOCK | SOCK_CLOEXEC, 0)),
      m_Ending(eventfd(0, EFD_CLOEXEC)) {
    const int yes = 1;
    // Lets a restarted server take its port again while old connections of it still linger in the
    // system.
    setsockopt(m_Socket, SOL_SOCKET, SO_REUSEADDR, &yes, sizeof(yes));
    sockaddr_in address{};
    socklen_t size = sizeof(address);
    address.sin_family = AF_INET;
    address.sin_port = htons(static_cast<std::uint16_t>(port));
    address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    if (bind(m_Socket, reinterpret_cast<sockaddr*>(&address), size) != 0 || listen(m_Socket, SOMAXCONN) != 0)
        throw std::runtime_error("port " + std::to_string(port) + " is taken");
    // With port 0 the system picks a free one, so the real number has to be asked for.
    getsockname(m_Socket, reinterpret_cast<sockaddr*>(&address), &size);
    m_Port = ntohs(address.sin_port);
    // Started last, because the thread uses the sockets and callbacks at once, and because a
    // constructor that throws must not leave a thread running.
    m_Thread = std::thread([this] { Run(); });
}

HttpListener::~HttpListener() {
    // Wakes poll even when it waits without limit. The thread must have ended before the members
    // it uses are destroyed.
    eventfd_write(m_Ending, 1);
    m_Thread.join();
}

void HttpListener::Run() {
    using State = Connection::State;
    std::vector<pollfd> watched;
    for (;;) {
        watched = {{m_Ending, POLLIN, 0}, {m_Socket, POLLIN, 0}};
        for (const Connection& connection : m_Connections) {
            // Indexed by the state, so the order must match that of `State`. A held connection
            // asks for nothing, yet poll still reports errors and hang-ups for it.
            const short events[] = {POLLIN, 0, POLLOUT, 0};
            watched.push_back({connection.m_Socket, events[static_cast<int>(connection.m_State)], 0});
        }
        poll(watched.data(), watched.size(), m_Connections.empty() ? -1 : static_cast<int>(TICK.count()));
        if (watched[0].revents != 0)
            return;
        // The first two entries are no connections; the rest stand in the order of the list. The
        // list may therefore change only after this loop, which is why removing and accepting come
        // last.
        auto watch = watched.begin() + 2;
        for (Connection& connection : m_Connections)
            Step(connection, (watch++)->revents);
        m_Connections.remove_if([](const Connection& connection) { return connection.m_State == State::DONE; });
        if (watched[1].revents != 0)
            Accept();
    }
}

void HttpListener::Accept() {
    for (int i = 0; i < MOST_NEWCOMERS; ++i) {
        const int socket = accept4(m_Socket, nullptr, nullptr, SOCK_NONBLOCK | SOCK_CLOEXEC);
        if (socket < 0) {
            if (!HasToWait())
                std::this_thread::sleep_for(TICK);  // the process has no handles left
            return;
        }
        // A newcomer is always let in: when all 64 places are taken, the connection with the
        // lowest claim gives way.
        if (m_Connections.size() == MOST_CONNECTIONS)
            m_Connections.erase(std::ranges::min_element(m_Connections, {}, &Connection::Claim));
        m_Connections.emplace_back(socket, m_Judge);
    }
}

void HttpListener::Step(Connection& connection, short events) {
    using State = Connection::State;
    // Counts from the start of the current state, not from the last byte: a request has 20 seconds
    // to arrive in full, and an answer 20 more to go out. Being held is exempt, as a delay may be
    // longer.
    const auto waited = Clock::now() - connection.m_Since;
    const bool isHeld = connection.m_State == State::HOLDING;
    if (events & (POLLERR | POLLHUP) || (!isHeld && waited > PATIENCE)) {
        connection.m_State = State::DONE;
    } else if (isHeld && std::chrono::duration<double>(waited).count() >= connection.m_HeldSeconds) {
        connection.m_State = State::SENDING;
        connection.m_Since = Clock::now();
    } else if (events & POLLIN) {
        Receive(connection);
    } else if (events & POLLOUT) {
        Send(connection);
    }
}

void HttpListener::Receive(Connection& connection) {
    std::array<char, 64 << 10> bytes;
    const ssize_t count = recv(connection.m_Socket, bytes.data(), bytes.size(), 0);
    if (count < 0 && HasToWait())
        return;
    // A count of 0 means that the client has closed its side before the request was whole.
    if (count <= 0) {
        connection.m_State = Connection::State::DONE;
        return;
    }
    connection.m_LastMoved = Clock::now();
    try {
        connection.m_Reader.Take({bytes.data(), static_cast<std::size_t>(count)});
        if (connection.m_Reader.IsWhole())
            Reply(connection, m_MakeAnswer(connection.m_Reader.Request()));
    } catch (const Refusal& refusal) {
        // A refusal can come from the reader while the request is still arriving, or from making
        // the answer; both reach the client with their own status.
        Reply(connection, {refusal.m_Status, refusal.what(), "text/plain"});
    } catch (const std::exception& error) {
        Log::Warning(std::string("local server: ") + error.what());
        // Replaces whatever a failed `Reply` had prepared. It names no file, so the same failure
        // can't occur again.
        Reply(connection, {500, "the server failed", "text/plain"});
    }
}

void HttpListener::Reply(Connection& connection, const ServerAnswer& answer) {
    const bool clientCounts = !connection.m_Reader.Request().Header("x-stepped").empty();
    connection.m_Answer = Write(answer, clientCounts);
    if (!answer.m_File.empty()) {
        connection.m_File.open(answer.m_File, std::ios::binary);
        if (!connection.m_File)
            throw std::runtime_error("cannot read " + answer.m_File.string());
    }
    // A client that counts for itself gets the answer at once, with the delay in its header.
    connection.m_HeldSeconds = clientCounts ? 0 : answer.m_DelaySeconds;
    connection.m_State = Connection::State::HOLDING;
    connection.m_Since = Clock::now();
    // Without a delay this moves the connection on to sending at once instead of a tick later. As
    // no events are passed, the first bytes go out after the next poll.
    Step(connection, 0);
}

void HttpListener::Send(Connection& connection) {
    const std::string_view rest = std::string_view(connection.m_Answer).substr(connection.m_SentBytes);
    // The socket may take only part of it; the next call goes on from `m_SentBytes`. Without the
    // flag, a client that has gone would raise SIGPIPE, which by default ends the process.
    const ssize_t count = send(connection.m_Socket, rest.data(), rest.size(), MSG_NOSIGNAL);
    if (count > 0) {
        connection.m_SentBytes += static_cast<std::size_t>(count);
        connection.m_LastMoved = Clock::now();
    }
    const bool isSent = connection.m_SentBytes == connection.m_Answer.size();
    if ((isSent && !connection.ReadOn()) || (count < 0 && !HasToWait()))
        connection.m_State = Connection::State::DONE;
}

// Puts the next piece of the file in place of what has been sent, so a large file is never in
// memory as a whole. A file of 600 KiB goes out as 256, 256 and 88; the read after that yields
// nothing, and the answer is complete.
bool HttpListener::Connection::ReadOn() {
    if (!m_File.is_open())
        return false;
    m_Answer.resize(FILE_PIECE);
    m_File.read(m_Answer.data(), FILE_PIECE);
    m_Answer.resize(static_cast<std::size_t>(m_File.gcount()));
    m_SentBytes = 0;
    return !m_Answer.empty();
}

}  // namespace voyage
