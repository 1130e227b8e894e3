/*
 * Judges whether one value can stand in the place of a built-in one, and says in a short sentence
 * what is wrong if it can't. `FindFault` settles switches and numbers by itself and takes a `Form`
 * for texts. `FormOf` chooses that by a part of the name, or else by the first form that the
 * built-in text fits. The new text then has to fit the same form, and only after that is it asked
 * whether what it names exists. That order matters, because the second question parses the text
 * without checking it again.
 */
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
#include "game/economy/store/shop_elements.h"
#include "game/journal/unlockable_manager.h"
#include "game/liveops/game_locations.h"
#include "game/liveops/offer_trigger.h"
#include "game/player/level_manager.h"
#include "game/quests/quest_words.h"
#include "game/quests/special/special_quest.h"
#include "game/social/thank_friend_manager.h"
#include "game/storage/asset_bundle_utility.h"
#include "game/storage/localization_manager.h"
#include "platform/device/device.h"

namespace voyage {
namespace {

constexpr const char* DIGITS = "0123456789";
// The first number that is refused: 99999999 still passes. `IsWhole` also puts it in the place of
// a number that `ToInt` can't read, so that this one is refused too.
constexpr int TOO_LARGE = 100'000'000;  // for all that the game reckons

/// The pieces between the separators, without blanks; the empty ones are left out.
std::vector<std::string> Pieces(const std::string& text, char separator) {
    auto pieces = StringExtension::Split(StringExtension::Replace(text, " ", ""), separator);
    // Without this, "7d," would end in an empty piece, and `IsDuration` takes the last character
    // of a piece without asking whether there is one.
    std::erase(pieces, "");
    return pieces;
}

// Only digits count, so a sign, a point or a blank is refused, and so is an empty text.
bool IsWhole(const std::string& text) {
    return !text.empty() && text.find_first_not_of(DIGITS) == text.npos &&
           StringExtension::ToInt(text).value_or(TOO_LARGE) < TOO_LARGE;
}

bool IsSwitch(const std::string& text) {
    const std::string word = StringExtension::ToLower(text);
    return word == "true" || word == "false";
}

// Whatever `Parse` may accept without a slash is no date here and is left to the later forms.
bool IsDate(const std::string& text) {
    return text.find('/') != text.npos && DateTime::Parse(text);
}

bool IsDuration(const std::string& text) {
    // Each piece is a whole number and one unit: "12h" is split into "12" and 'h'. A bare "12"
    // fails because '2' is no unit, and a bare "h" because nothing is left for `IsWhole`. The
    // piece is taken by value since its unit is cut off.
    return std::ranges::all_of(Pieces(StringExtension::ToLower(text), ','), [](std::string piece) {
        const char unit = piece.back();
        piece.pop_back();
        return std::string_view("dhms").find(unit) != std::string_view::npos && IsWhole(piece);
    });
}

bool IsColor(const std::string& text) {
    try {
        // Called only to see whether it throws; the colour is dropped. Other ways of writing one
        // that it may accept are refused by the next line.
        Utility::GetColorFromString(text);
        return text.starts_with("RGBA(");
    } catch (const std::invalid_argument&) {
        return false;
    }
}

bool AreNumbers(const std::string& text) {
    return std::ranges::all_of(Pieces(text, ','), &IsWhole);
}

// Only the given word is put into lower case, so a word in the table has to be in lower case to be
// found.
bool IsGood(const std::string& word) {
    return std::ranges::any_of(Reward::Words(), [&](const Reward::RewardWords& kind) {
        return std::ranges::count(kind.m_Words, StringExtension::ToLower(word)) > 0;
    });
}

/// One without a number is a single piece.
bool AreGoods(const std::string& text) {
    // "joker,2;coins,500" becomes "joker,2" and "coins,500", and each of these a word and its
    // amounts. "joker" alone passes, as no amount is left to check. An entry of nothing but commas
    // has no fields and is refused before the first is read.
    return std::ranges::all_of(Pieces(text, ';'), [](const std::string& entry) {
        const auto fields = Pieces(entry, ',');
        return !fields.empty() && IsGood(fields[0]) &&
               std::all_of(fields.begin() + 1, fields.end(), [](const std::string& amount) {
                   // "0" and "00" are whole numbers too, but an amount of nothing is refused.
                   return IsWhole(amount) && StringExtension::ToInt(amount) != 0;
               });
    });
}

/// Of card backs and frames, the number says which.
std::string FindMissingGood(const std::string& goods) {
    // Stops at the first one missing. Goods that aren't index rewards are passed over, since their
    // number is no entry of the catalogue.
    for (const Reward& reward : Reward::ParseReward(goods, false))
        if (reward.IsIndexReward() && !UnlockableManager::IsInCatalogue(reward))
            return "there is no " + EnumUtils::GetName(reward.m_RewardType) + " " + reward.GetContent();
    return {};
}

// "Paris,12" gives two fields, the second a whole number above 0. A hyphen is accepted only where
// the parse yields an airport level, so that an unknown word behind it can't pass for an ordinary
// level of the city.
bool IsLevel(const std::string& text) {
    const auto fields = Pieces(text, ',');
    if (fields.size() != 2 || !IsWhole(fields[1]))
        return false;
    const auto place = AssetBundleUtility::ParseData(text);
    return place && place->m_LevelIndex > 0 && AssetBundleUtility::GetIndexFromCity(place->m_UnlockAtCity) > 0 &&
           (place->m_IsAirportLevel || text.find('-') == text.npos);
}

bool IsLevelOfCity(const std::string& text) {
    return IsLevel(text) && text.find('-') == text.npos;
}

// Needs a text that `IsLevel` has accepted, as the parsed place is used without a check. Airport
// levels are counted apart from the others. Where a city has 40 levels, "Paris,40" gives an empty
// text and "Paris,41" gives "there are only 40 levels".
std::string FindMissingLevel(const std::string& text) {
    const auto place = *AssetBundleUtility::ParseData(text);
    const int world = AssetBundleUtility::GetIndexFromCity(place.m_UnlockAtCity);
    const int count = LevelManager::Instance()->GetWorld(world)->LevelCount(place.m_IsAirportLevel);
    return place.m_LevelIndex > count ? "there are only " + std::to_string(count) + " levels" : "";
}

// `m_Wanted` ends the sentence "... should be ...", so it has to read on from there. A form that
// names nothing which could be missing leaves out the last member.
struct Form {
    bool (*m_Fits)(const std::string& text);
    const char* m_Wanted;
    /// What is well written may still name something that isn't there.
    std::string (*m_FindMissing)(const std::string& text) = [](const std::string&) { return std::string(); };
};
constexpr Form GOODS{AreGoods, "goods such as joker,2;coins,500", FindMissingGood};

/// A text fits the first of these; most fit none, and then any will do.
constexpr Form FORMS[] = {{IsSwitch, "true or false"},
                          {IsDate, "a date, month first, such as 12/31/2026 18:00"},
                          {IsDuration, "a time such as 7d,12h,0m"},
                          {AreNumbers, "whole numbers with commas between them"},
                          {IsColor, "a colour such as RGBA(38, 51, 90, 1)"},
                          GOODS,
                          {IsLevel, "a level such as Paris,12 or Paris-Landmark,3", FindMissingLevel}};

/// Whoever reads the entries of a list knows which words they may be.
template <auto Read>
bool AreRead(const std::string& text) {
    // `Read` gets each word in lower case and without blanks: "Box Card,Cloud Card" arrives as
    // "boxcard" and "cloudcard".
    return std::ranges::all_of(Pieces(StringExtension::ToLower(text), ','),
                               [](const std::string& word) { return Read(word).has_value(); });
}

bool IsCity(const std::string& text) {
    return AssetBundleUtility::FindCity(text) != AssetBundleUtility::City::None;
}

bool IsSpecialQuestKind(const std::string& text) {
    return SpecialQuest::ReadKind(text).has_value();
}

/// A language without its text, or a further semicolon, takes away words.
bool IsInLanguages(const std::string& text) {
    // Languages and texts alternate, so the semicolons are odd in number, or even with one at the
    // end. "EN;Air Mail" has one and passes, as does "EN;Air Mail;" with two. "EN;Air Mail;FR" has
    // two but doesn't end in one, and "EN;" has one but does: both are refused.
    const bool isPaired = std::ranges::count(text, ';') % 2 != text.ends_with(';');
    return isPaired && !LocalizationManager::Instance()->GetStringParse(text).empty();
}

constexpr Form LANGUAGES{IsInLanguages, "words after their language and a semicolon, such as EN;Air Mail"};

/// What is told by a part of the name. Parcels lie only on the maps of cities.
constexpr std::pair<std::string_view, Form> NAMED[] = {
    {"Game Location", {IsGameLocation, "a location such as store, rio or level_12"}},
    {".Location", {IsLevelOfCity, "a level of a city, such as Paris,12", FindMissingLevel}},
    {"URL", {Device::CanOpen, "an address such as https://example.com"}},
    {"Voyage List", {AreRead<QuestWords::ReadVoyage>, "cities such as Paris,HongKong, or Any or Random"}},
    {"Card Type List", {AreRead<QuestWords::ReadCard>, "cards such as Spade,Queen,Gold"}},
    {"Card List", {AreRead<QuestWords::ReadObstacle>, "obstacles such as Box Card,Cloud Card"}},
    {"Challenge.Type", {IsSpecialQuestKind, "all, day, rolling or serie"}},
    {"Meter.Settings.Title", LANGUAGES},
    {"Meter.Settings.Description", LANGUAGES},
    {"Notification.Expiration", LANGUAGES},
    {"Level Boost.Reward", GOODS},
    {"Offer Pack.Trigger", {OfferTrigger::IsTrigger, "MAP or APP_LAUNCH"}},
    {"Ribbon Color", {ShopDeal::IsRibbonColor, "blue, green, yellow or red"}},
    {"Selection Priority", {ThankFriendManager::IsPriority, "new, lapse or active"}},
    {"Star Booster.City", {IsCity, "a city such as Paris or HongKong"}}};

const Form* FormOf(const std::string& name, const std::string& text) {
    // The first part found anywhere in the name decides, and the built-in text is then not looked
    // at. The pair is bound by reference because a pointer into the table is returned; one into a
    // copy would not outlive the loop.
    for (const auto& [part, form] : NAMED)
        if (name.find(part) != name.npos)
            return &form;
    if (!IsSwitch(text) && text.find_first_of(DIGITS) == text.npos)  // a word such as "Score" could be anything
        return nullptr;
    // "7d,12h,0m" is no switch and has no slash, so it stops at the times; "joker,2" gets as far
    // as the goods. A text that fits none has no form, and then `FindFault` accepts any text in
    // its place.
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
    // From here on both are numbers, and they are compared as doubles, so that whole ones and
    // fractions go through the same limits.
    if (builtIn.IsNumber()) {
        const double number = value.AsDouble();
        if (number < 0 && !name.ends_with("Location Pct"))
            return needs("0 or more");
        if (number >= TOO_LARGE)
            return needs("less than " + std::to_string(TOO_LARGE));
        if (number >= 100 && name.ends_with("Discount Percent"))
            return needs("less than 100");
        // Where the built-in number is an INT, 3.0 passes and 3.5 doesn't; otherwise fractions are
        // allowed.
        return builtIn.GetType() == Json::Type::INT && number != std::floor(number) ? needs("a whole number") : "";
    }
    if (!value.IsText())
        return needs("a text, in quotes");
    const std::string text = value.AsText();
    const Form* form = FormOf(name, builtIn.AsText());
    // An empty text is accepted under any name. This has to come before the form is asked, since
    // some forms, such as levels, refuse an empty one.
    if (!form || text.empty())
        return {};
    return form->m_Fits(text) ? form->m_FindMissing(text) : needs(form->m_Wanted);
}

}  // namespace voyage
