#include "game/server/api/server_event_v2.h"

namespace voyage {

ServerEventV2 ServerEventV2::Read(const Json& json) {
    return {json["_id"].AsText(),
            json["type"].AsText(),
            json["target_user"].AsText(),
            json["orig_user"].AsText(),
            json["orig_user_type"].AsText(),
            json["status"].AsText(),
            DateTime::ParseIso(json["expireAt"].AsText()).value_or(DateTime()),
            json["data"]};
}

}  // namespace voyage
