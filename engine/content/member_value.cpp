/*
 * Finds a value inside a described component by its path, and writes text into such a value.
 * FindValue takes one step of the path at a time, calls itself for what follows inside a record,
 * and answers a type together with an untyped address. WriteValue uses the type's shape to cast
 * that address back and hands lists element by element to itself. The writers answer an empty
 * string when all went well, otherwise the message.
 */
#include "engine/content/member_value.h"

#include <algorithm>
#include <charconv>

#include "engine/base/number_text.h"
#include "engine/content/element.h"

namespace voyage {
namespace {

// The whole text has to be the number. from_chars stops at the first character that does not fit,
// so "12px" fails at the p, as does "1.5" for an int. A number out of range fails too, and in each
// case the old value stays.
template <class Number>
std::string WriteNumber(void* value, std::string_view text) {
    Number number{};
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    if (error != std::errc() || end != text.data() + text.size())
        return "\"" + std::string(text) + "\" is no number";
    *static_cast<Number*>(value) = number;
    return {};
}

// Steps from one float to the next, so the parts must lie side by side in memory, beginning at the
// address given. Each word is stored as soon as it is read: with "1 a" the first float has already
// changed when the error comes back.
std::string WriteNumbers(float* values, std::string_view text, std::size_t count) {
    const auto words = Split(text, ' ');
    if (words.size() != count)
        return "\"" + std::string(text) + "\" is not " + std::to_string(count) + " numbers";
    for (const std::string_view word : words)
        if (std::string wrong = WriteNumber<float>(values++, word); !wrong.empty())
            return wrong;
    return {};
}

std::string WriteColor(Color& color, std::string_view text) {
    // Without the leading # there are no digits left, and the length check below refuses the text.
    const std::string_view digits = text.starts_with('#') ? text.substr(1) : "";
    std::uint32_t bits = 0;
    const auto [end, error] = std::from_chars(digits.data(), digits.data() + digits.size(), bits, 16);
    const bool hasOpacity = digits.size() == 8;
    if ((digits.size() != 6 && !hasOpacity) || error != std::errc() || end != digits.data() + digits.size())
        return "\"" + std::string(text) + "\" is no colour such as #FFC04A";
    // Six digits get full opacity as their lowest byte, so that both forms are taken apart alike:
    // #FFC04A becomes FFC04AFF, which gives 255, 192, 74 and 255, each divided by 255.
    if (!hasOpacity)
        bits = bits << 8 | 0xFF;
    const auto part = [bits](int shift) { return static_cast<float>(bits >> shift & 0xFF) / 255; };
    color = {part(24), part(16), part(8), part(0)};
    return {};
}

// The words passed on the way are collected, so that by the time none has matched, the whole list
// is there for the suggestion.
std::string WriteWord(const EnumerationType& type, void* value, const std::string& text) {
    std::vector<std::string> words;
    for (const auto& [word, number] : type.m_Words) {
        if (word == text) {
            type.m_Set(value, number);
            return {};
        }
        words.emplace_back(word);
    }
    return "no \"" + text + "\" here" + Suggest(text, words);
}

std::string WriteList(const ListType& type, void* list, const std::string& text) {
    // Vectors have blanks inside, so several words make one element.
    const std::size_t each = type.m_Element->m_Shape == Shape::VECTOR2   ? 2
                             : type.m_Element->m_Shape == Shape::VECTOR3 ? 3
                                                                         : 1;
    const auto words = Split(text, ' ');
    // The list gets its new length before anything is written: "1 2 3 4" makes two elements of a
    // VECTOR2 list, read at i = 0 and i = 2.
    type.m_Resize(list, words.size() / each);
    for (std::size_t i = 0; i + each <= words.size(); i += each) {
        // A dash leaves its element as it is: "5 - 7" writes the first and the third. For vectors
        // the first word of a group decides for the whole group.
        if (words[i] == "-")
            continue;
        // The words are views into the text, so the stretch from the start of the first to the end
        // of the last still has the blanks at which WriteNumbers splits again.
        const std::string_view last = words[i + each - 1];
        const std::string part(words[i].data(), last.data() + last.size());
        if (std::string wrong = WriteValue({type.m_Element, type.m_At(list, i / each)}, part); !wrong.empty())
            return wrong;
    }
    return {};
}

}  // namespace

std::optional<MemberValue> FindValue(const MemberList& members, std::string_view path) {
    // Taking the smaller of npos and the size makes "not found" mean "up to the end". For
    // "m_Total.m_Title" the dot is at 7, the step is "m_Total" and the rest begins at 8. The dot
    // is sought before the bracket, so a key in brackets cannot contain one.
    const std::size_t dot = std::min(path.find('.'), path.size());
    const std::string_view step = path.substr(0, dot);
    const std::size_t bracket = std::min(step.find('['), step.size());
    const Member* member = members.Find(step.substr(0, bracket));
    if (!member)
        return std::nullopt;
    MemberValue value{member->m_Type, member->m_Value};
    if (bracket < step.size() && value.m_Type->m_Shape == Shape::RECORD) {
        // In "m_Buttons[Coins]" the bracket is at 9 of 16 characters, so the key starts at 10 and
        // has 16 - 9 - 2 = 5. It is looked up as a member of the record.
        const std::string_view key = step.substr(bracket + 1, step.size() - bracket - 2);
        Record& record = static_cast<const RecordType&>(*value.m_Type).m_Get(value.m_Value);
        const auto keyed = FindValue(MemberList(record), key);
        if (!keyed)
            return std::nullopt;
        value = *keyed;
    } else if (bracket < step.size()) {
        std::size_t index = 0;
        const auto [end, error] = std::from_chars(step.data() + bracket + 1, step.data() + step.size(), index);
        if (value.m_Type->m_Shape != Shape::LIST || error != std::errc() || *end != ']' || index > 999)
            return std::nullopt;
        const auto& list = static_cast<const ListType&>(*value.m_Type);
        // Looking is enough to lengthen a list: index 2 in an empty one makes three elements. The
        // limit of 999 above bounds this growth. The element's address is taken only afterwards,
        // because growing may move the elements.
        if (index >= list.m_Count(value.m_Value))
            list.m_Resize(value.m_Value, index + 1);
        value = {list.m_Element, list.m_At(value.m_Value, index)};
    }
    if (dot == path.size())
        return value;
    // Only a record has members to go on to, be it the member itself or an element reached by its
    // index.
    if (value.m_Type->m_Shape != Shape::RECORD)
        return std::nullopt;
    Record& record = static_cast<const RecordType&>(*value.m_Type).m_Get(value.m_Value);
    return FindValue(MemberList(record), path.substr(dot + 1));
}

// The order of the owners matters: when two have a member of the same name, the earlier one gets
// the value.
std::optional<MemberValue> FindValue(const std::vector<MemberList>& owners, std::string_view path) {
    for (const MemberList& owner : owners)
        if (const auto found = FindValue(owner, path))
            return found;
    return std::nullopt;
}

std::string WriteValue(const MemberValue& target, const std::string& text) {
    const auto& [type, value] = target;
    switch (type->m_Shape) {
        case Shape::BOOL:
            if (text != "true" && text != "false")
                return "\"" + text + "\" is neither true nor false";
            *static_cast<bool*>(value) = text == "true";
            return {};
        case Shape::INT:
            return WriteNumber<int>(value, text);
        case Shape::LONG:
            return WriteNumber<std::int64_t>(value, text);
        case Shape::FLOAT:
            return WriteNumber<float>(value, text);
        case Shape::DOUBLE:
            return WriteNumber<double>(value, text);
        case Shape::TEXT:
            *static_cast<std::string*>(value) = text;
            return {};
        case Shape::VECTOR2:
            return WriteNumbers(&static_cast<Vector2*>(value)->x, text, 2);
        case Shape::VECTOR3:
            return WriteNumbers(&static_cast<Vector3*>(value)->x, text, 3);
        case Shape::COLOR:
            return WriteColor(*static_cast<Color*>(value), text);
        case Shape::ASSET:
            if (!static_cast<const AssetType&>(*type).m_Read(value, text))
                return "no " + std::string(type->m_Name) + " \"" + text + "\"";
            return {};
        case Shape::ENUMERATION:
            return WriteWord(static_cast<const EnumerationType&>(*type), value, text);
        case Shape::LIST:
            return WriteList(static_cast<const ListType&>(*type), value, text);
        // Neither can be made from a single text, so both end in the message below.
        case Shape::REFERENCE:
        case Shape::RECORD:
            break;
    }
    return "is no plain value";
}

}  // namespace voyage
