#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/draw/sprite.h"

namespace voyage {

class Json;
class LevelData;
class PlayerData;
class UnlockedData;
class UserAttributesData;
struct FacebookUser;

using FacebookUserPtr = std::shared_ptr<FacebookUser>;
using FacebookUsers = std::vector<FacebookUserPtr>;

/// The player or a friend, as the social network knows him. It lives, with its picture, as long as a list holds it or
/// something shows it.
struct FacebookUser : std::enable_shared_from_this<FacebookUser> {
    /// Takes what the network's answer has. Names lose their markup.
    void SetFBInfos(const Json& i_Infos);
    std::string GetFullName(const std::string& i_Separator = " ") const;
    /// The frame that he has chosen, or the first while that isn't known.
    Sprite GetFrame() const;
    std::string GetDebugUserInfo() const;
    /// By stars, souvenirs, decks and frames. False without anybody to compare with.
    bool IsRankedNumberOneAmongFriends(const FacebookUsers& i_Friends) const;

    std::string m_FacebookID;
    std::string m_FirstName;
    std::string m_LastName;
    std::string m_Email;
    std::string m_PicLink;
    Sprite m_ProfilePic;  ///< once `FacebookManager::DownloadPic` has fetched it
    bool m_ContainsOnlyName = false;

    // The player's are the live ones. A friend's come from his public save, and are empty without one.
    std::shared_ptr<const LevelData> m_LevelData;
    std::shared_ptr<const PlayerData> m_Playerdata;
    std::shared_ptr<const UnlockedData> m_UnlockedData;
    std::shared_ptr<const UserAttributesData> m_UserAttributesData;
    std::string m_ServerUserID;
};

}  // namespace voyage
