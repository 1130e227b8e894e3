#pragma once

#include <map>
#include <optional>
#include <set>
#include <string>
#include <vector>

#include "engine/data/json.h"

namespace voyage {

/// The messages that the live-operations service sends, from liveops/messages.json, and the templates that the game
/// has declared for them. It remembers for each player how often it has sent which. docs/messages.md describes the
/// file.
///
/// Facts are what a message may depend on and what its texts may name: the player's attributes and the season.
class Campaigns {
public:
    static constexpr const char* ACTION_NAME = "__name__";

    /// How ready the player is to read.
    enum class Moment {
        BUSY,   ///< at the login, in a level or in a lesson
        AWAKE,  ///< takes an answer to what he has just done
        IDLE    ///< takes any message
    };

    /// What a message, or the action of one of its buttons, is made of.
    struct Template {
        Json m_Arguments;  ///< with their defaults
        Json m_Types;      ///< of those that are a "File" or an "Action"
        int m_Kind;
    };
    void Define(const std::string& name, Json arguments, Json types, int kind);
    /// Null when nobody has declared it.
    const Template* Find(const std::string& name) const;
    std::vector<std::string> GetNames(int kind) const;
    void SetMessages(Json file) { m_File = std::move(file); }
    /// Without them, only answers are sent.
    void AllowUnasked(bool allowed) { m_AllowsUnasked = allowed; }

    /// The game has tracked this event of a player.
    void OnEvent(const std::string& event, const std::string& player);
    /// Another one plays: what waits for an event waits for his.
    void ForgetEvents() { m_Triggered.clear(); }
    bool OwesAnswer() const { return m_OwesAnswer; }
    /// The message that is due now, complete with its template's defaults.
    std::optional<Json> Take(Moment moment, const std::string& player, const Json& facts);
    /// The player has closed what he was sent. Only then it counts: if the game ends before, it comes again. Answers
    /// whether something was counted.
    bool CountTaken();
    /// It has been taken away from him, and comes again, too.
    void KeepUnread() { m_Taken.reset(); }
    /// Whether one waits to come again.
    static bool HasUnread(const std::string& player);
    /// What he was sent, for his saved game: he may play on other devices too.
    static std::string GetHistory(const std::string& player);
    static void SetHistory(const std::string& player, const std::string& history);
    /// The message or template of that name with some other values, whatever its trigger says.
    std::optional<Json> Compose(const std::string& name, const Json& values, const Json& facts) const;
    /// An action is its name, or an object with its name and some of its arguments.
    static std::string NameOfAction(const Json& action);

private:
    struct Taken {
        std::string m_Player, m_Name, m_Date;
        bool m_IsAnswer;
    };

    Json Complete(const std::string& name, const Json& values, const Json& facts) const;

    std::map<std::string, Template> m_Templates;
    Json m_File;
    std::set<std::string> m_Triggered;  ///< names of the messages whose event has come
    std::optional<Taken> m_Taken;
    bool m_OwesAnswer = false;
    bool m_AllowsUnasked = true;
};

}  // namespace voyage
