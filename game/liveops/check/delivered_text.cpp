/*
 * Compares JSON members with an example object, and finds tags that would reach the player as
 * plain text. CheckMembers takes the allowed names and kinds from the example, lets IsLike judge
 * each value and adds what differs to the caller's Problems, with its place in the file.
 * FindForeignTag leaves it to the game's own text breaking which tags are known.
 */
#include "game/liveops/check/delivered_text.h"

#include <regex>

#include "engine/draw/text_block.h"

namespace voyage {
namespace {

constexpr int LARGEST_NUMBER = 1'000'000;  // of days, hours, vouchers

bool IsLike(const Json& value, const Json& example) {
    if (!example.IsNumber())
        return value.GetType() == example.GetType();
    const int number = value.AsInt();
    // No int equals 7.5, so the comparison refuses fractions. With 7 as the example, 7 to 1000000
    // pass and 6 doesn't.
    return value.IsNumber() && value == Json(number) && number >= example.AsInt() && number <= LARGEST_NUMBER;
}

}  // namespace

void DeliveredText::CheckMembers(const Json& object, const Json& example, const std::string& path,
                                 const std::string& name, Problems& problems) const {
    // Null counts as an object without members, so a part that is left out isn't reported.
    if (!object.IsObject() && !object.IsNone())
        problems.Add(At(path, name), object.Write() + " should be members in braces");
    std::vector<std::string> known;
    for (const JsonMember& member : example.Members())
        known.push_back(member.m_Name);
    for (const auto& [member, value] : object.Members())
        if (!example.Has(member))
            problems.Add(At(path + member, name), "there is no member \"" + member + "\"" + Suggest(member, known));
        else if (!IsLike(value, example[member]))
            problems.Add(At(path + member, name), "\"" + member + "\" can't be " + value.Write());
}

std::string FindForeignTag(const Json& value) {
    // A letter must follow the bracket or its slash, so "a < b" holds no tag.
    static const std::regex TAG("</?[A-Za-z].*");
    const std::string text = value.AsText();
    if (text.find('<') == text.npos)
        return {};
    TextOrder order;
    order.m_Text = text;
    order.m_Style = FindTextStyle("text");
    const TextBlock block = BreakText(order);  // reads the tags that it knows
    for (const TextBlock::Line& line : block.m_Lines)
        for (const TextBlock::Piece& piece : line.m_Pieces)
            if (std::smatch tag; std::regex_search(piece.m_Text, tag, TAG))
                return tag.str();
    return {};
}

}  // namespace voyage
