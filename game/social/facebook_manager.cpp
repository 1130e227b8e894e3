#include "game/social/facebook_manager.h"

#include "game/analytics/metrics_manager.h"

namespace voyage {

Promise<> FacebookManager::FetchAllFBInfos() {
    return m_Network->FetchProfile().Then(this, [this](const SocialProfile& profile) {
        m_User = {profile.m_Id, profile.m_FirstName, profile.m_PictureLink, profile.m_LastName};
        MetricsManager::Instance()->SetUserFacebookAttribute(
            Json::Object({{"id", profile.m_Id},
                          {"first_name", profile.m_FirstName},
                          {"last_name", profile.m_LastName},
                          {"name", profile.m_FirstName + " " + profile.m_LastName}}));
    });
}

}  // namespace voyage
