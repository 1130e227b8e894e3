#pragma once

#include <cstdint>
#include <span>
#include <string>

#include "engine/data/json.h"
#include "localserver/bounds.h"
#include "localserver/message.h"
#include "localserver/server_state.h"

namespace voyage {

/// One call while it is answered.
struct Call {
    ServerState& m_Server;
    const ServerRequest& m_Request;
    Accounts::Login m_Login{};  ///< whose token came along
    const std::string& m_User = m_Login.m_User;
    Json m_Body{};
    std::string m_ContentType{};  ///< an endpoint that sets it answers a text of that kind, in place of JSON
    bool m_HasErased = false;     ///< what it has deleted must leave the files too

    /// A parameter of the query; refuses when it is missing or no number.
    std::string Text(const std::string& name) const;
    std::int64_t Number(const std::string& name) const;
    /// A text of the body that is no more than a few words, such as an id; refuses a longer one.
    std::string Words(const std::string& name) const;
};

/// What a call must bring along. Whatever changes something is signed too.
enum class Needs {
    NOTHING,
    STAMP,                ///< a solved puzzle
    TOKEN,                ///< a login token
    OWN_PROOF,            ///< what another service asks for; there is no signature
    DEVELOPER,            ///< nothing, but only while the administration is switched on
    DEVELOPER_WITH_TOKEN  ///< both
};

struct Endpoint {
    const char* m_Method;
    const char* m_Path;  ///< "*" stands for any part between two slashes
    Needs m_Needs;
    Json (*m_Answer)(Call& call);
    /// Refuses a call whose own proof stands in its head. Those that have it in the body check it themselves.
    void (*m_CheckHead)(const Call& call) = nullptr;
    Bound m_Body = Bounds::CALL;
};

std::span<const Endpoint> AccountEndpoints();
std::span<const Endpoint> SaveEndpoints();
std::span<const Endpoint> EventEndpoints();
std::span<const Endpoint> SocialEndpoints();
std::span<const Endpoint> SupportEndpoints();
std::span<const Endpoint> ConversationEndpoints();
std::span<const Endpoint> PrivacyEndpoints();
std::span<const Endpoint> AdministrationEndpoints();

}  // namespace voyage
