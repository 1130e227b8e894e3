#include "game/server/api/customer_support_api.h"

namespace voyage {
namespace {

struct ItemCalls {
    const char* m_Count;
    const char* m_Add;
    const char* m_AddPath;
    const char* m_Set;
    const char* m_SetPath;
};
/// In the order of `SupportItem`.
constexpr ItemCalls ITEMS[] = {
    {"nbrJokers", "AddJoker", "/add-joker", "SetJokers", "/set-jokers"},
    {"nbrThunderbolts", "AddThunderbolt", "/add-thunderbolt", "SetThunderbolt", "/set-thunderbolt"},
    {"nbrFlyBy", "AddFlyby", "/add-flyby", "SetFlyby", "/set-flyby"},
    {"nbrForetelling", "AddForetelling", "/add-foretelling", "SetForetelling", "/set-foretelling"},
    {"nbrExtraTime", "AddExtratime", "/add-extratime", "SetExtratime", "/set-extratime"},
    {"nbrScoremultiplier", "AddScoremultiplier", "/add-scoremultiplier", "SetScoremultiplier", "/set-scoremultiplier"}};

}  // namespace

const std::vector<EnumerationWord>& WordsOf(const SupportItem*) {
    using enum SupportItem;
    static const std::vector<EnumerationWord> words{{"Joker", Joker},         {"Thunderbolt", Thunderbolt},
                                                    {"FlyBy", FlyBy},         {"Foretelling", Foretelling},
                                                    {"ExtraTime", ExtraTime}, {"ScoreMultiplier", ScoreMultiplier}};
    return words;
}

void CustomerSupportApi::Add(SupportItem item, const std::string& receiver, std::int64_t count,
                             const std::string& authorization, ApiSuccess<> i_SuccessCallback,
                             ApiAnswer i_ErrorCallback) const {
    const ItemCalls& calls = ITEMS[static_cast<int>(item)];
    Post(calls.m_Add, calls.m_AddPath, {{"receiver", receiver}, {calls.m_Count, std::to_string(count)}}, authorization,
         OnStatus(i_SuccessCallback, i_ErrorCallback));
}

void CustomerSupportApi::Set(SupportItem item, const std::string& receiver, std::int64_t count,
                             const std::string& authorization, ApiSuccess<> i_SuccessCallback,
                             ApiAnswer i_ErrorCallback) const {
    const ItemCalls& calls = ITEMS[static_cast<int>(item)];
    Post(calls.m_Set, calls.m_SetPath, {{"receiver", receiver}, {calls.m_Count, std::to_string(count)}}, authorization,
         OnStatus(i_SuccessCallback, i_ErrorCallback));
}

void CustomerSupportApi::SetProgression(const std::string& receiver, int worldIndex, const std::string& authorization,
                                        ApiSuccess<> i_SuccessCallback, ApiAnswer i_ErrorCallback) const {
    Post("SetProgression", "/set-progression", {{"receiver", receiver}, {"worldIndex", std::to_string(worldIndex)}},
         authorization, OnStatus(i_SuccessCallback, i_ErrorCallback));
}

void CustomerSupportApi::CopySavegame(const std::string& originUser, const std::string& receiverUser,
                                      const std::string& authorization, ApiSuccess<> i_SuccessCallback,
                                      ApiAnswer i_ErrorCallback) const {
    Post("CopySavegame", "/copy-savegame", {{"originUser", originUser}, {"receiverUser", receiverUser}}, authorization,
         OnStatus(i_SuccessCallback, i_ErrorCallback));
}

void CustomerSupportApi::Post(const char* method, const char* path, const HttpParameters& query,
                              const std::string& authorization, ApiAnswer answer) const {
    for (const auto& [name, value] : query)
        Require(value, name.c_str(), method);
    Require(authorization, "authorization", method);
    m_ApiClient.CallApi(path, "POST", query, "", {{"Authorization", authorization}}, std::move(answer));
}

}  // namespace voyage
