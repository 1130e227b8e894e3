#include "engine/data/json_difference.h"

#include <algorithm>
#include <charconv>
#include <map>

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
    while (tail < std::min(from.size(), to.size()) - head && from[from.size() - 1 - tail] == to[to.size() - 1 - tail])
        ++tail;
    const std::size_t fromEnd = from.size() - tail, toEnd = to.size() - tail;
    if ((fromEnd - head) * (toEnd - head) > MOST_COMPARISONS)
        return Json::List({Json::List(from), Json::List(to)});

    // The longest common subsequence of what is left between: common[i][j] is its length from i and j on.
    const std::size_t width = toEnd - head + 1;
    std::vector<std::size_t> common((fromEnd - head + 1) * width);
    const auto at = [&](std::size_t i, std::size_t j) -> std::size_t& { return common[(i - head) * width + j - head]; };
    for (std::size_t i = fromEnd; i-- > head;)
        for (std::size_t j = toEnd; j-- > head;)
            at(i, j) = from[i] == to[j] ? at(i + 1, j + 1) + 1 : std::max(at(i + 1, j), at(i, j + 1));

    Json difference = Json::Object({{"_t", "a"}});
    std::size_t i = head, j = head;
    while (i < fromEnd || j < toEnd) {
        if (i < fromEnd && j < toEnd && from[i] == to[j]) {
            ++i;
            ++j;
        } else if (j == toEnd || (i < fromEnd && at(i + 1, j) >= at(i, j + 1))) {
            difference.Set("_" + std::to_string(i), Json::List({from[i], 0, REMOVED}));
            ++i;
        } else {
            difference.Set(std::to_string(j), Json::List({to[j]}));
            ++j;
        }
    }
    return difference;
}

Json ObjectDifference(const Json& from, const Json& to) {
    Json difference;
    for (const auto& [name, old] : from.Members()) {
        const Json* next = to.Find(name);
        Json change = next ? MakeDifference(old, *next) : Json::List({old, 0, REMOVED});
        if (!change.IsNone())
            difference.Set(name, std::move(change));
    }
    for (const auto& [name, value] : to.Members())
        if (!from.Has(name))
            difference.Set(name, Json::List({value}));
    return difference;
}

bool IsAddition(const Json& change) {
    return change.IsList() && change.Count() == 1;
}

bool IsRemovalOf(const Json& change, const Json& old) {
    return change == Json::List({old, 0, REMOVED});
}

std::optional<Json> ApplyToObject(const Json& from, const Json& difference) {
    Json result = from;
    for (const auto& [name, change] : difference.Members())
        if (IsAddition(change) == from.Has(name))
            return {};
        else if (IsAddition(change))
            result.Set(name, change.Items()[0]);
        else if (IsRemovalOf(change, from[name]))
            result.Remove(name);
        else if (auto value = ApplyDifference(from[name], change))
            result.Set(name, std::move(*value));
        else
            return {};
    return result;
}

std::optional<std::size_t> ReadIndex(std::string_view text) {
    std::size_t index;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), index);
    return error == std::errc() && end == text.data() + text.size() ? std::optional(index) : std::nullopt;
}

std::optional<Json> ApplyToList(const std::vector<Json>& from, const Json& difference) {
    std::map<std::size_t, const Json*> removed, added;
    for (const auto& [name, change] : difference.Members()) {
        if (name == "_t")
            continue;
        const bool isRemoved = name.starts_with('_');
        const auto index = ReadIndex(std::string_view(name).substr(isRemoved));
        if (!index)
            return {};
        (isRemoved ? removed : added)[*index] = &change;
    }
    std::vector<Json> items;
    items.reserve(from.size() + added.size());
    for (const auto& [index, change] : removed)
        if (index >= from.size() || !IsRemovalOf(*change, from[index]))
            return {};
    for (std::size_t i = 0; i < from.size(); ++i)
        if (!removed.contains(i))
            items.push_back(from[i]);
    for (const auto& [index, change] : added) {
        const bool isNew = IsAddition(*change);
        if (index > items.size() || (!isNew && index == items.size()))
            return {};
        if (isNew)
            items.insert(items.begin() + static_cast<std::ptrdiff_t>(index), change->Items()[0]);
        else if (auto value = ApplyDifference(items[index], *change))
            items[index] = std::move(*value);
        else
            return {};
    }
    return Json::List(std::move(items));
}

}  // namespace

Json MakeDifference(const Json& from, const Json& to) {
    const std::size_t members = from.Members().size() + to.Members().size();
    if (from.IsObject() && to.IsObject() && members * members <= MOST_COMPARISONS)
        return ObjectDifference(from, to);
    if (from == to)
        return {};
    if (from.IsList() && to.IsList())
        return ListDifference(from.Items(), to.Items());
    if (from.IsText() && to.IsText() && (IsLong(from) || IsLong(to)))
        return Json::List({MakeTextPatch(from.AsText(), to.AsText()), 0, PATCHED});
    return Json::List({from, to});
}

std::optional<Json> ApplyDifference(const Json& from, const Json& difference) {
    if (difference.IsNone())
        return from;
    if (difference.IsObject()) {
        if (difference["_t"] == Json("a"))
            return from.IsList() ? ApplyToList(from.Items(), difference) : std::nullopt;
        return from.IsObject() ? ApplyToObject(from, difference) : std::nullopt;
    }
    const auto& parts = difference.Items();
    if (parts.size() == 2 && parts[0] == from)
        return parts[1];
    if (parts.size() == 3 && parts[2] == Json(PATCHED) && from.IsText() && parts[0].IsText())
        if (auto text = ApplyTextPatch(from.AsText(), parts[0].AsText()))
            return Json(std::move(*text));
    return {};
}

}  // namespace voyage
