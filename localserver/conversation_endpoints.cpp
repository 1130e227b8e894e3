/*
 * Lets a player count unread answers, read the conversation with support and write to it. The
 * player is the one of the login token, never one named in the body, and reading and writing both
 * answer the whole conversation.
 */
#include "localserver/call.h"

namespace voyage {
namespace {

Json CountUnread(Call& call) {
    return Json::Object({{"count", call.m_Server.m_Conversations.CountUnread(call.m_User)}});
}

Json Read(Call& call) {
    call.m_Server.m_Conversations.MarkRead(call.m_User);
    return call.m_Server.m_Conversations.Letters(call.m_User);
}

Json Write(Call& call) {
    // A refused letter throws before the metadata is touched.
    call.m_Server.m_Conversations.Write(call.m_User, call.Words("id"), call.m_Body["text"].AsText());
    call.m_Server.m_Conversations.SetMetadata(call.m_User, call.m_Body["metadata"]);
    return call.m_Server.m_Conversations.Letters(call.m_User);
}

constexpr Endpoint ENDPOINTS[] = {
    {"GET", "/support/unread", Needs::TOKEN, CountUnread},
    {"POST", "/support/read", Needs::TOKEN, Read},
    {"POST", "/support/write", Needs::TOKEN, Write},
};

}  // namespace

std::span<const Endpoint> ConversationEndpoints() {
    return ENDPOINTS;
}

}  // namespace voyage
