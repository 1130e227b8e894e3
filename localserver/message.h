#pragma once

#include <filesystem>
#include <map>
#include <stdexcept>
#include <string>

namespace voyage {

/// One request as it came in; header names are in lower case.
struct ServerRequest {
    std::string m_Method;
    std::string m_Target;  ///< path and query as they were sent
    std::string m_Path;
    std::map<std::string, std::string> m_Query;
    std::map<std::string, std::string> m_Headers;
    std::string m_Body;
    bool m_IsCut = false;  ///< the body was longer than the server takes from this sender, and is missing

    std::string Header(const std::string& name) const {
        const auto header = m_Headers.find(name);
        return header == m_Headers.end() ? "" : header->second;
    }
};

struct ServerAnswer {
    int m_Status = 200;
    std::string m_Body = "{}";
    std::string m_ContentType = "application/json";
    double m_DelaySeconds = 0;       ///< before it goes out
    std::filesystem::path m_File{};  ///< goes out in the place of the body, as the other side takes it
};

/// Ends a call with an HTTP status; nothing that it changed is kept.
struct Refusal : std::runtime_error {
    int m_Status;
    Refusal(int status, const std::string& reason) : std::runtime_error(reason), m_Status(status) {}
};

}  // namespace voyage
