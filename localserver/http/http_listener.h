#pragma once

#include <chrono>
#include <functional>
#include <list>
#include <thread>

#include "localserver/http/request_reader.h"
#include "localserver/message.h"

namespace voyage {

/// Takes HTTP requests on loopback and sends the answers, in a thread of its own, which also makes them: one after the
/// other. Any program of this machine can connect, so nobody may hold the thread, much memory or all connections: each
/// request and answer has a time limit, and a newcomer takes the place of whoever has been sending longest.
class HttpListener {
public:
    using Answer = std::function<ServerAnswer(const ServerRequest& request)>;
    /// Port 0 takes a free one. Throws std::runtime_error when the port is taken, or none is free.
    HttpListener(int port, RequestReader::Judge judge, Answer answer);
    /// At once: open calls go without an answer.
    ~HttpListener();

    int Port() const { return m_Port; }

private:
    using Clock = std::chrono::steady_clock;

    /// Closed when it goes.
    class Descriptor {
    public:
        explicit Descriptor(int number);
        Descriptor(const Descriptor&) = delete;
        ~Descriptor();
        operator int() const { return m_Number; }

    private:
        int m_Number;
    };

    struct Connection {
        enum class State { RECEIVING, HOLDING, SENDING, DONE };

        Connection(int socket, const RequestReader::Judge& judge) : m_Socket(socket), m_Reader(judge) {}
        /// When there are too many, the others go first.
        bool IsServed() const { return m_State != State::RECEIVING || m_Reader.IsProven(); }

        Descriptor m_Socket;
        RequestReader m_Reader;
        std::string m_Answer;  ///< what of it has still to go out
        State m_State = State::RECEIVING;
        Clock::time_point m_Since = Clock::now();  ///< of this state
        double m_HeldSeconds = 0;
    };

    void Run();
    void Accept();
    void Step(Connection& connection, short events);
    void Receive(Connection& connection);
    void Reply(Connection& connection, const ServerAnswer& answer);
    static void Send(Connection& connection);

    RequestReader::Judge m_Judge;
    Answer m_MakeAnswer;
    Descriptor m_Socket;
    Descriptor m_Ending;  ///< readable once the thread has to end
    int m_Port = 0;
    std::list<Connection> m_Connections;  ///< the oldest first
    std::thread m_Thread;
};

}  // namespace voyage
