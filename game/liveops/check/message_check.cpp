/*
 * Checks the messages against the events, facts, templates and actions that the game declares.
 * CheckMessages hands the file to a Checker, which takes the messages in order and goes from the
 * members of each to its conditions, its template's values and its buttons. Values that are
 * actions have values of their own, so CheckValues and CheckAction call each other. The name of
 * the current message and the rewards seen so far are kept in the Checker, so one object has to go
 * through the whole file.
 */
#include "game/liveops/check/message_check.h"

#include <algorithm>
#include <cmath>
#include <map>

#include "game/analytics/reported_names.h"
#include "game/core/values/return_extensions.h"
#include "game/core/values/string_extension.h"
#include "game/liveops/check/delivered_text.h"
#include "game/liveops/check/value_form.h"
#include "game/liveops/messages/message_templates.h"
#include "platform/liveops/live_operations.h"
#include "platform/liveops/seasons.h"

namespace voyage {
namespace {

using Names = std::vector<std::string>;

/// The members that `Campaigns` reads, and the value that each could have.
const Json& FileMembers() {
    // Built once and kept for the whole run, so handing out a reference is fine. The 0 is also the
    // lowest number that "hoursBetween" may have.
    static const Json members = Json::Object({{"about", ""}, {"hoursBetween", 0}, {"messages", Json::List()}});
    return members;
}
const Json& MessageMembers() {
    static const Json members = Json::Object({{"name", ""},
                                              {"answers", ""},
                                              {"after", ""},
                                              {"until", ""},
                                              {"when", Json::Object()},
                                              {"times", 0},
                                              {"daysBetween", 0},
                                              {"template", ""},
                                              {"values", Json::Object()}});
    return members;
}

Names NamesOf(const Json& object) {
    Names names;
    for (const JsonMember& member : object.Members())
        names.push_back(member.m_Name);
    return names;
}

/// All that there are, each with a value of its kind.
Json Facts() {
    // The names show which facts exist, and the values serve CheckRule and CheckSteps as examples
    // of their kind. A made-up season of one day that starts today supplies the season facts,
    // whether or not the content has a season.
    Json facts = ReportedNames::Attributes();
    const DateTime today = DeviceClock::UtcNow();
    const Json season = GetSeasonFacts(Json::Object({{"days", 1}}), today, today);
    for (const auto& [name, value] : season.Members())
        facts.Set(name, value);
    facts.Set(MessageTemplates::CAN_BE_RATED, true);
    return facts;
}

/// Those that a text names in braces.
Names FactsIn(const std::string& text) {
    Names facts;
    // In "{a} and {b}" the first pair stands at 0 and 2 and gives "a"; the search goes on from 2,
    // finds the pair at 8 and 10 and gives "b". An opening brace without a closing one ends the
    // loop and isn't listed, which is why CheckValue counts the braces too.
    for (std::size_t open = text.find('{'), end; (end = text.find('}', open)) != text.npos; open = text.find('{', end))
        facts.push_back(text.substr(open + 1, end - open - 1));
    return facts;
}

/// Messages may hold their numbers as texts, and their texts as numbers or switches.
std::string FindFault(const std::string& argument, const Json& value, const Json& builtIn) {
    // The text "5" is judged as the number 5 where the template has a number. NAN marks a text
    // that is no number; it goes on to the check below as a text.
    if (const double number = value.AsDouble(NAN); builtIn.IsNumber() && value.IsText() && !std::isnan(number))
        return ValueForm::FindFault(argument, number, builtIn);
    // The other way round, the number 5 is judged as the text "5" where the template has a text.
    const bool isPlain = value.IsNumber() || value.GetType() == Json::Type::BOOL;
    return ValueForm::FindFault(argument, builtIn.IsText() && isPlain ? Json(value.Write()) : value, builtIn);
}

/// Looks at one message after the other.
class Checker {
public:
    // Both references are kept, so the file and the problems must outlive the Checker.
    Checker(const DeliveredText& file, Problems& problems) : m_File(file), m_Problems(problems) {}

    void Check() {
        m_File.CheckMembers(m_File.m_Content, FileMembers(), "", "messages", m_Problems);
        const auto& messages = m_File.m_Content["messages"].Items();
        for (std::size_t i = 0; i < messages.size(); ++i)
            CheckMessage(messages[i], "messages/" + std::to_string(i) + "/");
    }

private:
    // Reports under the name in m_Message, so CheckMessage has to set that before anything else is
    // checked.
    void Report(const std::string& path, const std::string& what) { m_Problems.Add(m_File.At(path, m_Message), what); }

    /// Answers whether the name is one of these.
    bool Expect(const Names& known, const std::string& name, const std::string& kind, const std::string& path) {
        // An unknown name is reported together with a suggestion from the known ones. The answer
        // lets callers stop before they look up something that doesn't exist.
        const bool isKnown = std::ranges::count(known, name) > 0;
        if (!isKnown)
            Report(path, "there is no " + kind + " \"" + name + "\"" + Suggest(name, known));
        return isKnown;
    }

    void CheckMessage(const Json& message, const std::string& path) {
        m_Message = message["name"].AsText();
        m_File.CheckMembers(message, MessageMembers(), path, m_Message, m_Problems);
        if (m_Message.empty())
            Report(path, "it needs a \"name\"");
        // These three may be left out, but one that is there must name an event. HasEvent decides
        // this, and Expect then words the report with its suggestion.
        for (const char* member : {"answers", "after", "until"})
            if (const std::string event = message[member].AsText();
                message.Has(member) && !ReportedNames::HasEvent(event))
                Expect(ReportedNames::Events(), event, "event", path + member);
        for (const auto& [fact, rule] : message["when"].Members())
            if (Expect(m_FactNames, fact, "fact", path + "when/" + fact))
                CheckRule(fact, rule, path + "when/" + fact);
        const std::string name = message["template"].AsText();
        // A missing template reads as an empty name and is reported here too. The return is needed
        // because CheckValues and CheckButtons dereference what Find gives for this name.
        if (!Expect(m_Templates, name, "template", path + "template"))
            return;
        CheckValues(name, message["values"], path + "values/");
        CheckButtons(*m_Campaigns.Find(name), message["values"], path + "values/");
    }

    /// Those that are shown need an action.
    void CheckButtons(const Campaigns::Template& declared, const Json& values, const std::string& path) {
        const auto get = [&](const std::string& name) {
            return values.Has(name) ? values[name] : declared.m_Arguments[name];
        };
        for (const auto& [action, type] : declared.m_Types.Members()) {
            const std::string enabled = StringExtension::Replace(action, ".Action", ".Enabled");
            if (type == "Action" && ReturnExtensions::ResultToBool(get(enabled)) && get(action) == "")
                Report(path + enabled, "its button does nothing without an \"" + action + "\"");
        }
    }

    void CheckRule(const std::string& fact, const Json& rule, const std::string& path) {
        // "every" doesn't count here: alone it sets no bound for the fact.
        if (!rule.Has("is") && !rule.Has("least") && !rule.Has("most"))
            Report(path, "\"" + fact + "\" needs \"is\", \"least\" or \"most\"");
        const Json example = m_Facts[fact].IsText() ? Json("") : m_Facts[fact];  // any text will do
        for (const auto& [word, value] : rule.Members()) {
            const std::string at = path + "/" + word;
            // An "is" of null is accepted without a look at the kind of the fact. The other words
            // need a value that suits it.
            if (!Expect({"is", "least", "most", "every"}, word, "condition", at) || (word == "is" && value.IsNone()))
                continue;
            if (word != "is" && !example.IsNumber())
                Report(at, "\"" + word + "\" is for numbers, and \"" + fact + "\" is none");
            else if (const std::string fault = ValueForm::FindFault(word, value, example); !fault.empty())
                Report(at, "\"" + word + "\": " + fault);
        }
        // "least" 5 with "most" 3 is reported because 5 > 3. "least" 7 with "every" 7 is reported
        // as well, while 6 passes: a count that starts again at 7 gets no further than 6. A
        // missing "most" is read as the lowest value itself and a missing "every" as one more, so
        // neither causes a report.
        const double lowest = std::max(rule["is"].AsDouble(), rule["least"].AsDouble());
        if (lowest > rule["most"].AsDouble(lowest) || lowest >= rule["every"].AsDouble(lowest + 1))
            Report(path, "no \"" + fact + "\" can be like this");
    }

    void CheckValues(const std::string& name, const Json& values, const std::string& path) {
        // The name must have passed Expect for templates or actions, since the result of Find is
        // dereferenced unchecked.
        const Campaigns::Template& declared = *m_Campaigns.Find(name);
        for (const auto& [argument, value] : values.Members()) {
            const std::string at = path + argument;
            // The member with the action's name isn't one of its arguments, so it is passed over
            // before Expect could report it.
            if (argument == Campaigns::ACTION_NAME || !Expect(NamesOf(declared.m_Arguments), argument, "value", at))
                continue;
            if (declared.m_Types[argument] == "Action")
                CheckAction(value, at);
            else
                CheckSteps(argument, declared, value, at);
        }
    }

    // An empty text stands for no action and passes; whether a button needs one is for
    // CheckButtons to say. Anything else without a name is reported. A known action has its own
    // values checked the same way as those of a template.
    void CheckAction(const Json& action, const std::string& path) {
        const std::string name = Campaigns::NameOfAction(action);
        if (name.empty() && !action.IsText())
            Report(path, "an action needs its \"" + std::string(Campaigns::ACTION_NAME) + "\"");
        if (name.empty() || !Expect(m_Actions, name, "action", path))
            return;
        CheckValues(name, action, path + "/");
        // Applies to actions that declare such an argument. The default in the declaration doesn't
        // help: the message has to give a value that isn't empty.
        for (const char* needed : {"URL", "Product Android ID"})
            if (m_Campaigns.Find(name)->m_Arguments.Has(needed) && (!action.Has(needed) || action[needed] == ""))
                Report(path, "\"" + name + "\" does nothing without its \"" + needed + "\"");
        CheckReward(action, m_Campaigns.Find(name)->m_Arguments, path);
    }

    /// Each player gets a reward once for its Tracking UID, also for the one that the template has.
    void CheckReward(const Json& action, const Json& byDefault, const std::string& path) {
        const auto get = [&](const char* name) { return action.Has(name) ? action[name] : byDefault[name]; };
        // Without a reward, or when it may be had more than once, the Tracking UID can be shared.
        if (get("Reward").AsText().empty() || StringExtension::ToLower(get("One Time Only").AsText()) == "false")
            return;
        // emplace keeps the first owner of a UID. If message "A" has used it and "B" comes with
        // the same one, the entry still says "A", which differs from m_Message and is reported.
        // Two buttons of one message may share a UID.
        const auto& [uid, owner] = *m_Rewards.emplace(get("Tracking UID").Write(), m_Message).first;
        if (owner != m_Message)
            Report(path, "it needs a \"Tracking UID\" of its own: who has had the reward of \"" + owner +
                             "\" doesn't get this one");
    }

    /// A value may go by a fact.
    void CheckSteps(const std::string& argument, const Campaigns::Template& declared, const Json& value,
                    const std::string& path) {
        // The 1 makes 1 the lowest "every" that CheckMembers accepts.
        static const Json members = Json::Object({{"by", ""}, {"every", 1}, {"from", Json::Object()}});
        // A value that is no object doesn't depend on a fact and is checked directly.
        if (!value.IsObject())
            return CheckValue(argument, declared, value, path);
        m_File.CheckMembers(value, members, path + "/", m_Message, m_Problems);
        const std::string by = value["by"].AsText();
        // Expect comes first, so an unknown fact gets one report and not a second one about its
        // kind.
        if (Expect(m_FactNames, by, "fact", path + "/by") && !m_Facts[by].IsNumber())
            Report(path + "/by", "\"" + by + "\" is no number");
        if (value["from"].Members().empty())
            Report(path, "\"from\" names no values for \"by\"");
        // Starting at -1 lets the first step begin at 0. A key that is no number also reads as -1
        // and so fails the comparison. With "0", "5", "3" the last one is reported, as 3 is not
        // above 5.
        int before = -1;
        for (const auto& [from, step] : value["from"].Members()) {
            const int start = Json(from).AsInt(-1);
            if (start <= before)
                Report(path + "/from/" + from, "\"" + from + "\" should be a number above the one before it");
            before = start;
            // Each step is checked like a plain value, even when its number was refused.
            CheckValue(argument, declared, step, path + "/from/" + from);
        }
    }

    void CheckValue(const std::string& argument, const Campaigns::Template& declared, const Json& value,
                    const std::string& path) {
        // Checks one plain value or one step. Facts, braces and tags are looked at in any case,
        // the form just for a value that is complete as it stands.
        const std::string text = value.AsText();
        const Names named = FactsIn(text);
        for (const std::string& fact : named)
            Expect(m_FactNames, fact, "fact", path);
        if (std::ranges::count(text, '{') != std::ranges::count(text, '}'))
            Report(path, argument + ": a brace is missing in " + value.Write());
        if (const std::string tag = FindForeignTag(value); !tag.empty())
            Report(path, argument + ": the player reads " + tag);
        if (argument.ends_with("Pack Bundle") && value == "")
            Report(path, argument + ": it holds nothing, so the offer doesn't come");
        // What a fact will put in its place isn't known yet, so such a text can't be held to a
        // form. An empty value is accepted for each argument, apart from the report above.
        if (!named.empty() || value == "")
            return;
        // A file is asked for by its name at the service; the form is checked when the argument is
        // no file or the file was found.
        if (declared.m_Types[argument] == "File" && !LiveOperations::Get().ReadFile(text))
            Report(path, argument + ": liveops/files has no \"" + text + "\"");
        else if (const std::string fault = FindFault(argument, value, declared.m_Arguments[argument]); !fault.empty())
            Report(path, argument + ": " + fault);
    }

    const DeliveredText& m_File;
    Problems& m_Problems;
    // Taken from the running service, which therefore has to exist before a Checker is made.
    const Campaigns& m_Campaigns = LiveOperations::Get().GetCampaigns();
    const Json m_Facts = Facts();
    // Members are initialised in the order of their declaration, so m_Facts must stay above this
    // line, and m_Campaigns above the two lists below.
    const Names m_FactNames = NamesOf(m_Facts);
    const Names m_Templates = m_Campaigns.GetNames(MessageTemplates::KIND_MESSAGE);
    const Names m_Actions = m_Campaigns.GetNames(MessageTemplates::KIND_ACTION);
    std::map<std::string, std::string> m_Rewards;  ///< the message that gives one, by its Tracking UID
    std::string m_Message;                         ///< that is being checked
};

}  // namespace

// The Checker lasts for this one call, so rewards are compared within the file and not between
// calls.
void CheckMessages(const DeliveredText& file, Problems& problems) {
    Checker(file, problems).Check();
}

}  // namespace voyage
