/*
 * Decides which message of m_File a player gets and when, and builds it from the templates given
 * to Define. OnEvent notes in m_Triggered which messages an event has set off; Take then picks the
 * first one in file order that passes its conditions and limits, and Compose fills its arguments.
 * A taken message waits in m_Taken until CountTaken enters it into the player's history, a JSON
 * object in Preferences that the limits are checked against.
 */
#include "platform/liveops/campaigns.h"

#include <algorithm>
#include <utility>

#include "engine/data/date.h"
#include "engine/data/preferences.h"
#include "platform/liveops/seasons.h"

namespace voyage {
namespace {

constexpr const char* TEMPLATE_NAME = "BF_ActionName";
constexpr const char* SENT = "LiveOperationsMessagesOf ";
constexpr const char* ENDED = "LiveOperationsEnded ";  ///< the version before didn't note for whom
constexpr const char* UNREAD = "unread";  ///< in a player's history, the message that he has not closed yet

/// With "every", a number goes round.
Json Fact(const Json& facts, const std::string& name, const Json& rule) {
    // With "every" 5 a fact of 12 becomes 2. Without a positive "every" the fact stays as it is,
    // and nothing is divided by zero.
    const int every = rule["every"].AsInt();
    return every > 0 ? Json(facts[name].AsInt() % every) : facts[name];
}

// Every condition must hold, and an empty set of them does. A fact that isn't a number fails
// "least" and "most"; with "every" 5 and "is" 0, a count passes at 5, 10 and 15.
bool Holds(const Json& conditions, const Json& facts) {
    return std::ranges::all_of(conditions.Members(), [&](const JsonMember& condition) {
        const Json& rule = condition.m_Value;
        const Json fact = Fact(facts, condition.m_Name, rule);
        return (!rule.Has("is") || fact == rule["is"]) &&
               (!rule.Has("least") || (fact.IsNumber() && fact.AsDouble() >= rule["least"].AsDouble())) &&
               (!rule.Has("most") || (fact.IsNumber() && fact.AsDouble() <= rule["most"].AsDouble()));
    });
}

/// Of a value that goes by a fact, the last step which that fact has reached.
Json Resolve(const Json& value, const Json& facts) {
    if (!value.Has("by"))
        return value.IsText() ? Json(FillIn(value.AsText(), facts)) : value;
    const int fact = Fact(facts, value["by"].AsText(), value).AsInt();
    Json reached;
    // The last step that fits wins, so the steps must stand in rising order. With steps from 1, 5
    // and 10 a fact of 7 gets that of 5; a fact of 0 gets the first, which needs no reaching.
    for (const auto& [from, step] : value["from"].Members())
        if (reached.IsNone() || fact >= Json(from).AsInt())
            reached = step;
    return Resolve(reached, facts);
}

/// A date can lie ahead, when the device's clock has been set back.
bool IsFarFromNow(const Json& date, TimeSpan span) {
    const auto sent = DateTime::ParseIso(date.AsText());
    const DateTime now = DeviceClock::UtcNow();
    // A date that can't be read counts as far away. One three days ahead is three days away, so it
    // can't hold a message back until the clock has caught up.
    return !sent || std::max(now - *sent, *sent - now) >= span;
}

Json HistoryOf(const std::string& player) {
    const auto history = Json::Parse(Campaigns::GetHistory(player));
    return history && history->IsObject() ? *history : Json::Object();
}

void Keep(const std::string& player, const Json& history) {
    Campaigns::SetHistory(player, history.Write());
}

void End(const std::string& player, const std::string& name) {
    Json history = HistoryOf(player);
    history.Set("ended " + name, true);
    Keep(player, history);
}

bool MayBeSentAgain(const Json& message, const Json& history) {
    const std::string name = message["name"].AsText();
    const Json& sent = history["sent " + name];
    // The older note names no player, so it counts only for one whose history shows that he was
    // sent the message.
    const bool hasEnded = history.Has("ended " + name) || (!sent.IsNone() && Preferences::Get().Has(ENDED + name));
    return !hasEnded && (!message.Has("times") || sent["times"].AsInt() < message["times"].AsInt()) &&
           IsFarFromNow(sent["last"], TimeSpan::FromDays(message["daysBetween"].AsInt()));
}

}  // namespace

void Campaigns::Define(const std::string& name, Json arguments, Json types, int kind) {
    m_Templates[name] = {std::move(arguments), std::move(types), kind};
}

std::string Campaigns::NameOfAction(const Json& action) {
    return (action.IsObject() ? action[ACTION_NAME] : action).AsText();
}

void Campaigns::OnEvent(const std::string& event, const std::string& player) {
    for (const Json& message : m_File["messages"].Items()) {
        if (message["answers"] == event || message["after"] == event)
            m_Triggered.insert(message["name"].AsText());
        m_OwesAnswer |= message["answers"] == event;
        if (message["until"] == event)
            End(player, message["name"].AsText());
    }
}

std::optional<Json> Campaigns::Take(Moment moment, const std::string& player, const Json& facts) {
    // Comes before the history is read: CountTaken rewrites it, and the Keep calls below would
    // undo the count with an older copy.
    CountTaken();
    Json history = HistoryOf(player);
    const bool takesUnasked = m_AllowsUnasked && moment == Moment::IDLE &&
                              IsFarFromNow(history["last"], TimeSpan::FromHours(m_File["hoursBetween"].AsInt()));
    // An unread message was taken but not counted, for instance because the game ended first.
    // Triggering it again lets it pass even if it waits for an event, though its conditions are
    // still checked.
    if (takesUnasked && history.Has(UNREAD)) {
        m_Triggered.insert(history[UNREAD].AsText());
        history.Remove(UNREAD);
        Keep(player, history);
    }
    m_OwesAnswer = false;
    std::optional<Json> due;
    // A copy, because the loop takes names out of m_Triggered before it asks whether they were
    // triggered.
    const std::set<std::string> triggered = m_Triggered;
    for (const Json& message : m_File["messages"].Items()) {
        const std::string name = message["name"].AsText();
        const bool isAnswer = message.Has("answers");
        // Skipped before the erase below, so its trigger lasts until unasked messages are allowed.
        if (!isAnswer && !takesUnasked)
            continue;
        m_Triggered.erase(name);  // an event has one chance
        const bool waitsForEvent = (isAnswer || message.Has("after")) && !triggered.contains(name);
        if (due || moment == Moment::BUSY || waitsForEvent || !Holds(message["when"], facts) ||
            !MayBeSentAgain(message, history))
            continue;
        due = Compose(message["template"].AsText(), message["values"], facts);
        m_Taken = {player, name, DeviceClock::UtcNow().IsoText(), isAnswer};
        if (!isAnswer) {
            history.Set(UNREAD, name);
            Keep(player, history);
        }
    }
    return due;
}

bool Campaigns::CountTaken() {
    const auto taken = std::exchange(m_Taken, std::nullopt);
    if (!taken)
        return false;
    Json history = HistoryOf(taken->m_Player);
    const std::string entry = "sent " + taken->m_Name;
    history.Set(entry, Json::Object({{"times", history[entry]["times"].AsLong() + 1}, {"last", taken->m_Date}}));
    // An answer leaves the pause between unasked messages alone.
    if (!taken->m_IsAnswer) {
        history.Set("last", taken->m_Date);
        history.Remove(UNREAD);
    }
    Keep(taken->m_Player, history);
    return true;
}

bool Campaigns::HasUnread(const std::string& player) {
    return HistoryOf(player).Has(UNREAD);
}

std::string Campaigns::GetHistory(const std::string& player) {
    return Preferences::Get().GetText(SENT + player);
}

void Campaigns::SetHistory(const std::string& player, const std::string& history) {
    Preferences::Get().Set(SENT + player, history);
}

// The name is a template's or a message's, and a template goes first. For a message, the given
// values replace its own before its template is composed.
std::optional<Json> Campaigns::Compose(const std::string& name, const Json& values, const Json& facts) const {
    if (m_Templates.contains(name)) {
        Json message = Complete(name, values, facts);
        message.Set(TEMPLATE_NAME, name);
        return message;
    }
    for (const Json& message : m_File["messages"].Items())
        if (message["name"].AsText() == name && m_Templates.contains(message["template"].AsText())) {
            Json all = message["values"];
            for (const auto& [argument, value] : values.Members())
                all.Set(argument, value);
            return Compose(message["template"].AsText(), all, facts);
        }
    return std::nullopt;
}

// Goes by the declared arguments, so values that the template doesn't declare are dropped and
// missing ones get their default. An action that names a known template is completed the same way,
// with itself as the values. The name must be defined, or the lookup throws.
Json Campaigns::Complete(const std::string& name, const Json& values, const Json& facts) const {
    const Template& declared = m_Templates.at(name);
    Json complete = Json::Object();
    for (const auto& [argument, byDefault] : declared.m_Arguments.Members()) {
        Json value = values.Has(argument) ? Resolve(values[argument], facts) : byDefault;
        if (const std::string action = NameOfAction(value);
            declared.m_Types[argument] == "Action" && m_Templates.contains(action)) {
            value = Complete(action, value, facts);
            value.Set(ACTION_NAME, action);
        }
        complete.Set(argument, std::move(value));
    }
    return complete;
}

std::vector<std::string> Campaigns::GetNames(int kind) const {
    std::vector<std::string> names;
    for (const auto& [name, declared] : m_Templates)
        if (declared.m_Kind == kind)
            names.push_back(name);
    return names;
}

const Campaigns::Template* Campaigns::Find(const std::string& name) const {
    const auto found = m_Templates.find(name);
    return found == m_Templates.end() ? nullptr : &found->second;
}

}  // namespace voyage
