#pragma once

#include <chrono>
#include <fstream>
#include <functional>
#include <list>
#include <thread>
#include <utility>

#include "localserver/http/request_reader.h"
#include "localserver/message.h"

namespace voyage {

/// Takes HTTP requests on loopback and sends the answers, in a thread of its own, which also makes them: one after the
/// other. Any program of this machine can connect, so nobody may hold the thread, much memory or all connections: each
/// request and answer has a time limit, and when there are too many, a newcomer takes the place of somebody who has not
/// shown a secret of the game, and has neither sent nor taken anything for longest.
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
        /// The lowest goes first.
        std::pair<bool, Clock::time_point> Claim() const { return {m_Reader.IsProven(), m_LastMoved}; }

        /// Takes the next piece of the file. False at its end, or without one.
        bool ReadOn();

        Descriptor m_Socket;
        RequestReader m_Reader;
        std::string m_Answer;
        std::size_t m_SentBytes = 0;  ///< of it
        std::ifstream m_File;
        State m_State = State::RECEIVING;
        Clock::time_point m_Since = Clock::now();  ///< of this state
        Clock::time_point m_LastMoved = m_Since;   ///< when bytes last came or went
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
