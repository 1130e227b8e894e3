#include "game/social/facebook_manager.h"

namespace voyage {

Promise<> FacebookManager::FetchAllFBInfos() {
    return m_Network->FetchProfile().Then(this, [this](const SocialProfile& profile) {
        m_User = {profile.m_Id, profile.m_FirstName, profile.m_PictureLink};
    });
}

}  // namespace voyage
