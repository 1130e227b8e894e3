/*
 * Matches words from remote values against the names of enum values, so that the enums themselves
 * are the vocabulary. Cards need the whole word, while the name of an obstacle or city may be part
 * of a longer one.
 */
#include "game/quests/quest_words.h"

#include "game/core/values/enum_utils.h"
#include "game/core/values/string_extension.h"

namespace voyage {
namespace {

using AssetBundleUtility::City;

template <class T>
std::string WordOf(T value) {
    return StringExtension::ToLower(EnumUtils::GetName(value));
}

/// The first of these values whose name stands in the word.
template <class T>
std::optional<T> FindIn(const std::string& word, T first, T end) {
    // Enum order decides between several matches, and the end value itself is left out. For
    // "cloudcard" the search stops at Cloud, because "cloud" is part of it.
    for (int number = static_cast<int>(first); number < static_cast<int>(end); ++number)
        if (const auto value = static_cast<T>(number); word.find(WordOf(value)) != word.npos)
            return value;
    return std::nullopt;
}

}  // namespace

std::optional<QuestWords::Card> QuestWords::ReadCard(const std::string& word) {
    using enum CardInfos::Symbol;
    if (word == "gold" || word == "golden")
        return Card{.m_IsGold = true};
    if (word == "one")
        return Card{.m_Type = CardInfos::Type::Ace};
    for (const auto suit : {Spade, Club, Heart, Diamond})
        if (word == WordOf(suit) || word == WordOf(suit) + "s")
            return Card{.m_Symbol = suit};
    // A rank is known by its number or its name: "12" and the name of value 12 give the same card.
    for (int number = 1; number <= 13; ++number)
        if (const auto rank = static_cast<CardInfos::Type>(number);
            word == std::to_string(number) || word == WordOf(rank))
            return Card{.m_Type = rank};
    return std::nullopt;
}

std::optional<ObstacleKind> QuestWords::ReadObstacle(const std::string& word) {
    return FindIn(word, ObstacleKind::Cloud, ObstacleKind::Count);
}

std::optional<City> QuestWords::ReadVoyage(const std::string& word) {
    // The two special words must match whole and are settled before the search through city names.
    if (word == "any")
        return City::None;
    return word == "random" ? City::Random : FindIn(word, City::Paris, City::Count);
}

}  // namespace voyage
