#pragma once

#include <cstddef>
#include <functional>
#include <string_view>

#include "localserver/message.h"

namespace voyage {

/// Puts one HTTP request together as its bytes come in. It keeps only as much as the server asks for, whatever the
/// sender goes on sending.
class RequestReader {
public:
    /// The longest body that the server takes along with this head.
    using BodyLimit = std::function<std::size_t(const ServerRequest& head)>;
    explicit RequestReader(BodyLimit bodyLimit) : m_BodyLimit(std::move(bodyLimit)) {}

    /// Throws `Refusal` when the bytes are no request, or one of a kind that the game never sends.
    void Take(std::string_view bytes);
    bool IsWhole() const { return m_HasHead && m_Missing == 0; }
    /// Whether the server has looked at the head and wants the body.
    bool IsWelcome() const { return m_HasHead && !m_Request.m_IsCut; }
    const ServerRequest& Request() const { return m_Request; }

private:
    void ReadHead(std::string_view head);

    BodyLimit m_BodyLimit;
    std::string m_Head;
    bool m_HasHead = false;
    std::size_t m_Missing = 0;  ///< bytes of the body
    ServerRequest m_Request;
};

}  // namespace voyage
