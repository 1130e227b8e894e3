#pragma once

#include <string>
#include <vector>

namespace voyage {

/// A player as the social network knows him.
struct FacebookUser {
    std::string m_FacebookID;
    std::string m_FirstName;
    std::string m_PicLink;
    std::string m_LastName{};

    /// By all stars and scores. Nobody is compared yet.
    bool IsRankedNumberOneAmongFriends(const std::vector<FacebookUser*>& /*i_Friends*/) const { return false; }
};

}  // namespace voyage
