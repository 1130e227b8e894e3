#pragma once

#include <string>

namespace voyage {

/// A player as the social network knows him.
struct FacebookUser {
    std::string m_FacebookID;
    std::string m_FirstName;
    std::string m_PicLink;
};

}  // namespace voyage
