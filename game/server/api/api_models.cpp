#include "game/server/api/api_models.h"

namespace voyage {

void GuestCredentials::Describe(Members& members) {
    members.Field("loginKey", loginKey);
    members.Field("deviceIDFV", deviceIDFV);
}

void FacebookCredentials::Describe(Members& members) {
    members.Field("fbToken", fbToken);
    members.Field("deviceIDFV", deviceIDFV);
}

void KestraToken::Describe(Members& members) {
    members.Field("token", token);
    members.Field("userId", userId);
    members.Field("exp", exp);
    members.Field("claimant", claimant);
}

void HashCashPuzzle::Describe(Members& members) {
    members.Field("puzzle", puzzle);
}

void ServerInfo::Describe(Members& members) {
    members.Field("name", name);
    members.Field("semver", semver);
    members.Field("timeMs", timeMs);
    members.Field("timeIso", timeIso);
}

void RegisterToken::Describe(Members& members) {
    members.Field("token", token);
    members.Field("platform", platform);
}

void CorruptSaveGame::Describe(Members& members) {
    members.Field("message", message);
    members.Field("stacktrace", stacktrace);
    members.Field("deviceIDFV", deviceIDFV);
}

}  // namespace voyage
