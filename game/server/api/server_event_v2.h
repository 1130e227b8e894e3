#pragma once

#include <string>

#include "engine/data/date.h"
#include "engine/data/json.h"

namespace voyage {

/// Something that the game server keeps for the player until it is consumed: a friend's gift, a grant or correction of
/// customer support. Members are called as they are on the wire.
struct ServerEventV2 {
    std::string _id;
    std::string type;
    std::string target_user;
    std::string orig_user;
    std::string orig_user_type;
    std::string status;
    DateTime expireAt;
    Json data;  ///< its "type" says what kind of event it is

    static ServerEventV2 Read(const Json& json);

    friend bool operator==(const ServerEventV2&, const ServerEventV2&) = default;
};

}  // namespace voyage
