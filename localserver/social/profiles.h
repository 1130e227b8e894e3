#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "engine/data/json.h"

namespace voyage {

class Database;

/// The social network of one machine: who has a profile, what each has allowed the game, and what was sent or
/// published. All profiles are each other's friends. No number is given twice, in whatever file: games remember theirs
/// for ever.
class Profiles {
public:
    struct Profile {
        std::string m_Id;
        std::string m_FirstName;
        std::string m_LastName;
        bool m_Plays = false;  ///< has an account of the game
    };

    explicit Profiles(Database& database);

    /// The last word of the name is the last name. Refuses a name that is empty, too long or taken. Answers the id,
    /// which is a new one unless the profile comes from another file and has one already: then it keeps its name, too.
    std::string Add(const std::string& name, const std::string& portraitSvg, std::int64_t idElsewhere = 0);
    std::vector<Profile> All() const;
    /// Refuses an id that nobody has.
    Profile Get(const std::string& id) const;
    std::string Portrait(const std::string& id) const;

    void Grant(const std::string& id, const std::string& permission);
    Json Permissions(const std::string& id) const;

    /// Answers the number of the request. Only the newest few of the same sender wait.
    std::string AddRequest(const std::string& sender, const std::string& receiver, const std::string& message);
    /// Those that wait for a profile, the newest first, each with "id", "from" and "message".
    Json Requests(const std::string& receiver) const;
    void RemoveRequest(const std::string& number, const std::string& receiver);

    /// What waits for a profile until it is taken, one of each kind: a "notification" to read, or a "link" to follow.
    void Leave(const std::string& id, const std::string& kind, const std::string& text);
    /// Empty when there is none.
    std::string Waiting(const std::string& id, const std::string& kind) const;
    void Clear(const std::string& id, const std::string& kind);

    /// An "achievement" or a "story". The same one stands only once.
    void Publish(const std::string& id, const std::string& kind, const std::string& page);
    Json Published(const std::string& id, const std::string& kind) const;

private:
    Database& m_Database;
};

}  // namespace voyage
