#pragma once

#include <cstddef>
#include <functional>
#include <string_view>

#include "localserver/message.h"

namespace voyage {

/// What the server makes of a head.
struct Admission {
    std::size_t m_LongestBody = 0;
    bool m_IsProven = false;  ///< it holds a secret that only the game knows
};

/// Puts one HTTP request together as its bytes come in. It keeps only as much as the server asks for, whatever the
/// sender goes on sending.
class RequestReader {
public:
    using Judge = std::function<Admission(const ServerRequest& head)>;
    explicit RequestReader(Judge judge) : m_Judge(std::move(judge)) {}

    /// Throws `Refusal` when the bytes are no request, or one of a kind that the game never sends.
    void Take(std::string_view bytes);
    bool IsWhole() const { return m_HasHead && m_Missing == 0; }
    bool IsProven() const { return m_Admission.m_IsProven; }
    const ServerRequest& Request() const { return m_Request; }

private:
    void ReadHead(std::string_view head);

    Judge m_Judge;
    std::string m_Head;
    bool m_HasHead = false;
    Admission m_Admission;
    std::size_t m_Missing = 0;  ///< bytes of the body
    ServerRequest m_Request;
};

}  // namespace voyage
