#include "game/liveops/check/value_form.h"

#include <algorithm>
#include <cmath>
#include <stdexcept>

#include "engine/data/date.h"
#include "engine/data/json.h"
#include "game/core/values/enum_utils.h"
#include "game/core/values/string_extension.h"
#include "game/core/values/utility.h"
#include "game/economy/rewards/reward.h"
#include "game/journal/unlockable_manager.h"
#include "game/liveops/game_locations.h"
#include "game/storage/asset_bundle_utility.h"

namespace voyage {
namespace {

constexpr const char* DIGITS = "0123456789";

/// The pieces between the separators, without blanks; the empty ones are left out.
std::vector<std::string> Pieces(const std::string& text, char separator) {
    auto pieces = StringExtension::Split(StringExtension::Replace(text, " ", ""), separator);
    std::erase(pieces, "");
    return pieces;
}

bool IsWhole(const std::string& text) {
    return !text.empty() && text.find_first_not_of(DIGITS) == text.npos && StringExtension::ToInt(text);
}

bool IsSwitch(const std::string& text) {
    const std::string word = StringExtension::ToLower(text);
    return word == "true" || word == "false";
}

bool IsDate(const std::string& text) {
    return text.find('/') != text.npos && DateTime::Parse(text);
}

bool IsDuration(const std::string& text) {
    return std::ranges::all_of(Pieces(StringExtension::ToLower(text), ','), [](std::string piece) {
        const char unit = piece.back();
        piece.pop_back();
        return std::string_view("dhms").find(unit) != std::string_view::npos && IsWhole(piece);
    });
}

bool IsColor(const std::string& text) {
    try {
        Utility::GetColorFromString(text);
        return text.starts_with("RGBA(");
    } catch (const std::invalid_argument&) {
        return false;
    }
}

bool AreNumbers(const std::string& text) {
    return std::ranges::all_of(Pieces(text, ','), &IsWhole);
}

bool IsGood(const std::string& word) {
    return std::ranges::any_of(Reward::Words(), [&](const Reward::RewardWords& kind) {
        return std::ranges::count(kind.m_Words, StringExtension::ToLower(word)) > 0;
    });
}

/// One without a number is a single piece.
bool AreGoods(const std::string& text) {
    return std::ranges::all_of(Pieces(text, ';'), [](const std::string& entry) {
        const auto fields = Pieces(entry, ',');
        return !fields.empty() && IsGood(fields[0]) &&
               std::all_of(fields.begin() + 1, fields.end(), [](const std::string& amount) {
                   return IsWhole(amount) && StringExtension::ToInt(amount) != 0;
               });
    });
}

/// Of card backs and frames, the number says which.
std::string FindMissing(const std::string& goods) {
    for (const Reward& reward : Reward::ParseReward(goods, false))
        if (reward.IsIndexReward() && !UnlockableManager::IsInCatalogue(reward))
            return "there is no " + EnumUtils::GetName(reward.m_RewardType) + " " + reward.GetContent();
    return {};
}

bool IsLevel(const std::string& text) {
    const auto fields = Pieces(text, ',');
    if (fields.size() != 2 || !IsWhole(fields[1]))
        return false;
    const auto place = AssetBundleUtility::ParseData(text);
    return place && place->m_LevelIndex > 0 && AssetBundleUtility::GetIndexFromCity(place->m_UnlockAtCity) > 0;
}

struct Form {
    bool (*m_Fits)(const std::string& text);
    const char* m_Wanted;
};
/// A text fits the first of these; most fit none, and then any will do.
constexpr Form FORMS[] = {{IsSwitch, "true or false"},
                          {IsDate, "a date, month first, such as 12/31/2026 18:00"},
                          {IsDuration, "a time such as 7d,12h,0m"},
                          {AreNumbers, "whole numbers with commas between them"},
                          {IsColor, "a colour such as RGBA(38, 51, 90, 1)"},
                          {AreGoods, "goods such as joker,2;coins,500"},
                          {IsLevel, "a level such as Paris,12 or Paris-Landmark,3"}};

constexpr Form LOCATION{IsGameLocation, "a location such as store, rio or level_12"};

const Form* FormOf(const std::string& text) {
    if (!IsSwitch(text) && text.find_first_of(DIGITS) == text.npos)  // a word such as "Score" could be anything
        return nullptr;
    const Form* form = std::ranges::find_if(FORMS, [&](const Form& other) { return other.m_Fits(text); });
    return form == std::end(FORMS) ? nullptr : form;
}

}  // namespace

std::string ValueForm::FindFault(const std::string& name, const Json& value, const Json& builtIn) {
    const auto needs = [&](const std::string& wanted) { return value.Write() + " should be " + wanted; };
    if (builtIn.GetType() == Json::Type::BOOL)
        return value.GetType() == Json::Type::BOOL ? "" : needs("true or false, without quotes");
    if (builtIn.IsNumber() && !value.IsNumber())
        return needs("a number, without quotes");
    if (builtIn.IsNumber()) {
        const double number = value.AsDouble();
        if (number < 0 && !name.ends_with("Location Pct"))
            return needs("0 or more");
        if (number >= 100 && name.ends_with("Discount Percent"))
            return needs("less than 100");
        return builtIn.GetType() == Json::Type::INT && number != std::floor(number) ? needs("a whole number") : "";
    }
    if (!value.IsText())
        return needs("a text, in quotes");
    const std::string text = value.AsText();
    const Form* form = name.ends_with("Game Location") ? &LOCATION : FormOf(builtIn.AsText());
    if (form && !text.empty() && !form->m_Fits(text))
        return needs(form->m_Wanted);
    return form && form->m_Fits == AreGoods ? FindMissing(text) : "";
}

}  // namespace voyage
