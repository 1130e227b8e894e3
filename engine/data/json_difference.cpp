/*
 * Works out what turns one Json value into another, and plays such a difference back.
 * MakeDifference chooses the form by the types of both sides and goes down through nested objects,
 * while ListDifference treats a changed item as one removed and one added. Apply takes the same
 * forms apart again, calling itself through ApplyToObject and ApplyToList. It changes the value as
 * it goes, so a false from deep inside leaves it half changed; ApplyDifference therefore works on
 * its own copy and hands it out only on success.
 */
#include "engine/data/json_difference.h"

#include <algorithm>
#include <charconv>
#include <iterator>
#include <map>
#include <set>

#include "engine/data/utf.h"

namespace voyage {
namespace {

constexpr std::size_t LONGEST_PLAIN_TEXT = 50;
constexpr std::size_t MOST_COMPARISONS = 1'000'000;
constexpr int REMOVED = 0;
constexpr int PATCHED = 2;

bool IsLong(const Json& text) {
    return Utf::ToUtf16(text.AsText()).size() > LONGEST_PLAIN_TEXT;
}

Json ListDifference(const std::vector<Json>& from, const std::vector<Json>& to) {
    std::size_t head = 0, tail = 0;
    while (head < std::min(from.size(), to.size()) && from[head] == to[head])
        ++head;
    // Without taking off head, one item could count at both ends: from [1, 1] to [1], head is 1
    // and nothing is left for tail, so just the second 1 is removed.
    while (tail < std::min(from.size(), to.size()) - head && from[from.size() - 1 - tail] == to[to.size() - 1 - tail])
        ++tail;
    const std::size_t fromEnd = from.size() - tail, toEnd = to.size() - tail;
    // The table below has a cell for each pair, so its size is held down: 1000 by 1000 items still
    // fit, and beyond that the whole list is replaced by an [old, new] pair.
    if ((fromEnd - head) * (toEnd - head) > MOST_COMPARISONS)
        return Json::List({Json::List(from), Json::List(to)});

    // The longest common subsequence of what is left between: common[i][j] is its length from i and j on.
    const std::size_t width = toEnd - head + 1;
    std::vector<std::size_t> common((fromEnd - head + 1) * width);
    const auto at = [&](std::size_t i, std::size_t j) -> std::size_t& { return common[(i - head) * width + j - head]; };
    // Backwards, as each cell needs those behind it; the extra last row and column stay 0 and
    // stand for an empty rest.
    for (std::size_t i = fromEnd; i-- > head;)
        for (std::size_t j = toEnd; j-- > head;)
            at(i, j) = from[i] == to[j] ? at(i + 1, j + 1) + 1 : std::max(at(i + 1, j), at(i, j + 1));

    std::vector<JsonMember> difference{{"_t", "a"}};
    std::size_t i = head, j = head;
    // From [a, b, c] to [a, c, d], head is 1. b goes, as at(2, 1) is 1 and at(1, 2) is 0; c is
    // kept; d is left over. That gives "_1": [b, 0, 0] and "2": [d].
    while (i < fromEnd || j < toEnd) {
        if (i < fromEnd && j < toEnd && from[i] == to[j]) {
            ++i;
            ++j;
        } else if (j == toEnd || (i < fromEnd && at(i + 1, j) >= at(i, j + 1))) {
            difference.push_back({"_" + std::to_string(i), Json::List({from[i], 0, REMOVED})});
            ++i;
        } else {
            difference.push_back({std::to_string(j), Json::List({to[j]})});
            ++j;
        }
    }
    return Json::ObjectOf(std::move(difference));
}

Json ObjectDifference(const Json& from, const Json& to) {
    std::vector<JsonMember> changes;
    JsonMemberIndex old(from), next(to);
    for (std::size_t i = 0; i < from.Count(); ++i) {
        const auto& [name, value] = from.Members()[i];
        const std::size_t place = next.Find(name, i);
        Json change =
            place < to.Count() ? MakeDifference(value, to.Members()[place].m_Value) : Json::List({value, 0, REMOVED});
        if (!change.IsNone())
            changes.push_back({name, std::move(change)});
    }
    for (std::size_t i = 0; i < to.Count(); ++i)
        if (const auto& [name, value] = to.Members()[i]; old.Find(name, i) == from.Count())
            changes.push_back({name, Json::List({value})});
    return changes.empty() ? Json() : Json::ObjectOf(std::move(changes));
}

bool IsAddition(const Json& change) {
    return change.IsList() && change.Count() == 1;
}

bool IsRemovalOf(const Json& change, const Json& old) {
    const auto& parts = change.Items();
    return parts.size() == 3 && parts[1] == Json(0) && parts[2] == Json(REMOVED) && parts[0] == old;
}

bool Apply(Json& value, const Json& difference);

bool ApplyToObject(Json& object, const Json& difference) {
    std::vector<JsonMember>& members = object.MembersToChange();
    JsonMemberIndex index(object);
    // Removals and additions wait until the loop is over, since index needs names and places to
    // stay.
    std::set<std::size_t> removed;
    std::vector<JsonMember> added;
    std::size_t next = 0;
    for (const auto& [name, change] : difference.Members()) {
        const std::size_t found = index.Find(name, next);
        next = found + 1;
        // An addition must find no such member and everything else must find one, so the two sides
        // agree just in the wrong cases. Past this line, found is a real place unless the change
        // is an addition.
        if (IsAddition(change) == (found < members.size()))
            return false;
        if (IsAddition(change))
            added.push_back({name, change.Items()[0]});
        else if (IsRemovalOf(change, members[found].m_Value))
            removed.insert(found);
        else if (!Apply(members[found].m_Value, change))
            return false;
    }
    std::size_t place = 0;
    std::erase_if(members, [&](const JsonMember&) { return removed.contains(place++); });
    std::ranges::move(added, std::back_inserter(members));
    return true;
}

std::optional<std::size_t> ReadIndex(std::string_view text) {
    std::size_t index;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), index);
    return error == std::errc() && end == text.data() + text.size() ? std::optional(index) : std::nullopt;
}

bool ApplyToList(std::vector<Json>& items, const Json& difference) {
    // Sorted by number, whatever the order in the difference. Keys of removed are places in the
    // old list, those of changed are places in the new one.
    std::map<std::size_t, const Json*> removed, changed;
    for (const auto& [name, change] : difference.Members()) {
        if (name == "_t")
            continue;
        const bool isRemoved = name.starts_with('_');
        const auto index = ReadIndex(std::string_view(name).substr(isRemoved));
        if (!index)
            return false;
        (isRemoved ? removed : changed)[*index] = &change;
    }
    // Checked before an item is moved. It also keeps the subtraction below from wrapping, as no
    // more places can be removed than there are.
    for (const auto& [index, change] : removed)
        if (index >= items.size() || !IsRemovalOf(*change, items[index]))
            return false;

    std::vector<Json> result;
    result.reserve(items.size() - removed.size() + changed.size());
    auto change = changed.begin();
    const auto takeAdded = [&] {
        for (; change != changed.end() && change->first == result.size() && IsAddition(*change->second); ++change)
            result.push_back(change->second->Items()[0]);
    };
    auto gone = removed.begin();
    for (std::size_t i = 0; i < items.size(); ++i) {
        if (gone != removed.end() && gone->first == i) {
            ++gone;
            continue;
        }
        takeAdded();
        // takeAdded has used up the additions for this place, so a change still standing here
        // belongs to the item about to move in.
        const bool isChanged = change != changed.end() && change->first == result.size();
        result.push_back(std::move(items[i]));
        if (isChanged && !Apply(result.back(), *change++->second))
            return false;
    }
    takeAdded();
    items = std::move(result);
    // A change left over names a place that the new list doesn't reach.
    return change == changed.end();
}

/// In place, so that it takes little memory and no longer than the difference is long. False when the two don't fit
/// together; the value is worth nothing then.
bool Apply(Json& value, const Json& difference) {
    if (difference.IsNone())
        return true;
    if (difference.IsObject()) {
        // An object's own difference holds lists and objects, not a bare text, so a member that is
        // really called _t isn't mistaken for the mark.
        if (difference["_t"] == Json("a"))
            return value.IsList() && ApplyToList(value.Items(), difference);
        return value.IsObject() && ApplyToObject(value, difference);
    }
    const auto& parts = difference.Items();
    if (parts.size() == 2 && parts[0] == value) {
        value = parts[1];
        return true;
    }
    if (parts.size() != 3 || !(parts[2] == Json(PATCHED)) || !value.IsText() || !parts[0].IsText())
        return false;
    auto text = ApplyTextPatch(value.AsText(), parts[0].AsText());
    if (text)
        value = std::move(*text);
    return text.has_value();
}

}  // namespace

Json MakeDifference(const Json& from, const Json& to) {
    // Objects aren't compared first: ObjectDifference finds out on the way whether they are equal,
    // and gives none then.
    if (from.IsObject() && to.IsObject())
        return ObjectDifference(from, to);
    if (from == to)
        return {};
    if (from.IsList() && to.IsList())
        return ListDifference(from.Items(), to.Items());
    if (from.IsText() && to.IsText() && (IsLong(from) || IsLong(to)))
        return Json::List({MakeTextPatch(from.AsText(), to.AsText()), 0, PATCHED});
    return Json::List({from, to});
}

std::optional<Json> ApplyDifference(Json value, const Json& difference) {
    return Apply(value, difference) ? std::optional(std::move(value)) : std::nullopt;
}

}  // namespace voyage
