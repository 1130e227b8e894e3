/*
 * Reads a server event from JSON and answers questions about it. The wire words are kept as text
 * and turned into enumerations on each query, so an unknown word survives in the event and merely
 * counts as `none`. Whether the inbox shows an event follows from its status, its type, the time
 * left and its data.
 */
#include "game/server/api/server_event_v2.h"

#include <algorithm>
#include <initializer_list>

#include "engine/base/log.h"
#include "game/core/run/server_time.h"
#include "game/core/values/return_extensions.h"
#include "game/core/values/string_extension.h"

namespace voyage {
namespace {

/// The words stand in the order of the enumeration, whose `none` follows them.
template <class Enumeration>
Enumeration Named(const std::string& word, std::initializer_list<std::string_view> words) {
    // The position of the word is the enumeration's value. "gift" stands at 3, which is
    // DataType::gift; an unknown word gives the end, 5, which is `none`. A new word must be added
    // at the same place in both lists.
    return static_cast<Enumeration>(std::ranges::find(words, word) - words.begin());
}

}  // namespace

ServerEventV2 ServerEventV2::Read(const Json& json) {
    // The values are assigned by position, so their order must match the members in the struct. An
    // expiry that can't be parsed becomes a default DateTime.
    return {json["_id"].AsText(),
            json["type"].AsText(),
            json["target_user"].AsText(),
            json["orig_user"].AsText(),
            json["orig_user_type"].AsText(),
            json["status"].AsText(),
            DateTime::ParseIso(json["expireAt"].AsText()).value_or(DateTime()),
            json["data"]};
}

ServerEventV2::DataType ServerEventV2::GetDataType() const {
    // Looks at the type inside `data`, not at the event's own `type` member.
    return Named<DataType>(data["type"].AsText(),
                           {"life_gift_ask", "life_gift_send", "thank_you_gift", "gift", "save_modification"});
}

ServerEventV2::Status ServerEventV2::GetStatus() const {
    return Named<Status>(status, {"emitted", "seen", "consumed"});
}

ServerEventV2::UserType ServerEventV2::GetUserType() const {
    return Named<UserType>(orig_user_type, {"facebook_friend", "customer_support"});
}

bool ServerEventV2::HasTimer() const {
    return GetDataType() != DataType::save_modification && GetDataType() != DataType::none;
}

TimeSpan ServerEventV2::GetTimeRemaining() const {
    // Becomes negative once the expiry has passed.
    return expireAt - ServerTime::UtcNow();
}

/// Progress comes with the next map: an open one doesn't follow it.
bool ServerEventV2::ShouldBeShownInInbox() const {
    // An event that is seen or consumed drops out, and so does one with exactly no time left.
    return GetStatus() == Status::emitted && HasTimer() && GetTimeRemaining() > TimeSpan() &&
           !data.Has("progression") && !data.Has("score");
}

bool ServerEventV2::HasChanges() const {
    return GetDataType() == DataType::gift || GetDataType() == DataType::save_modification;
}

bool ServerEventV2::WillSendLifeOnConsume() const {
    return ReturnExtensions::ResultToBool(data["sendLifeOnConsume"]);
}

void ServerEventV2::DebugPrint() const {
    // Placeholder 0 is the line break, so the event's fields count from 1.
    Log::Info(StringExtension::Format(
        "id {1}{0}Type {2}{0}TargetUserID {3}{0}OrigUserID {4}{0}OrigUserType {5}{0}Status {6}{0}Data {7}",
        {"\n", _id, type, target_user, orig_user, orig_user_type, status, data.Write()}));
}

}  // namespace voyage
