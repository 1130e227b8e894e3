#include "game/liveops/check/delivered_text.h"

namespace voyage {
namespace {

/// All numbers are of one kind, and none is below 0.
bool IsLike(const Json& value, const Json& example) {
    return example.IsNumber() ? value.IsNumber() && value.AsDouble() >= 0 : value.GetType() == example.GetType();
}

}  // namespace

void DeliveredText::CheckMembers(const Json& object, const Json& example, const std::string& path,
                                 const std::string& name, Problems& problems) const {
    std::vector<std::string> known;
    for (const JsonMember& member : example.Members())
        known.push_back(member.m_Name);
    for (const auto& [member, value] : object.Members())
        if (!example.Has(member))
            problems.Add(At(path + member, name), "there is no member \"" + member + "\"" + Suggest(member, known));
        else if (!IsLike(value, example[member]))
            problems.Add(At(path + member, name), "\"" + member + "\" can't be " + value.Write());
}

}  // namespace voyage
