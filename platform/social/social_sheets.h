#pragma once

#include <functional>
#include <string>
#include <vector>

namespace voyage {

/// Somebody as the network's sheets list him.
struct SocialProfile {
    std::string m_Id;
    std::string m_Name;
    std::string m_PictureLink;
    std::string m_Notification;  ///< waits for him to sign in
};

/// What the social network asks the player by itself. Each question is answered once.
class SocialSheets {
public:
    /// A profile of the list, or a new one. With neither the player has cancelled.
    struct SignInChoice {
        std::string m_Id{};
        std::string m_NewName{};
        std::string m_NewPortrait{};  ///< SVG
    };
    using Ids = std::vector<std::string>;

    virtual ~SocialSheets() = default;
    virtual void AskWhoSignsIn(const std::vector<SocialProfile>& profiles,
                               std::function<void(const SignInChoice&)> answer) = 0;
    virtual void AskToPublish(std::function<void(bool isAllowed)> answer) = 0;
    /// Nobody means that the player has cancelled.
    virtual void AskWhomToInvite(const std::string& title, const std::string& message,
                                 const std::vector<SocialProfile>& profiles,
                                 std::function<void(const Ids&)> answer) = 0;
};

}  // namespace voyage
