/*
 * Fills a user's record from the network's answer and derives his name, frame and rank from it.
 * Player and level data are optional, so the methods that read them check for null first.
 */
#include "game/social/facebook_user.h"

#include "engine/data/json.h"
#include "engine/data/markup.h"
#include "game/core/values/string_extension.h"
#include "game/journal/unlockable_manager.h"
#include "game/player/level_data.h"
#include "game/player/player_data.h"

namespace voyage {

void FacebookUser::SetFBInfos(const Json& i_Infos) {
    if (!i_Infos.IsObject())
        return;
    // The current value is passed as the fallback for each text, so an answer that lacks a field
    // keeps what was known.
    m_FacebookID = i_Infos["id"].AsText(m_FacebookID);
    m_FirstName = Markup::Strip(i_Infos["first_name"].AsText(m_FirstName));
    m_LastName = Markup::Strip(i_Infos["last_name"].AsText(m_LastName));
    m_Email = i_Infos["email"].AsText(m_Email);
    const Json& link = i_Infos["picture"]["data"]["url"];
    m_ContainsOnlyName = !link.IsText();
    m_PicLink = link.AsText(m_PicLink);
    // Dropping the picture makes the next FacebookManager::DownloadPic fetch it again from
    // m_PicLink.
    m_ProfilePic = {};
}

std::string FacebookUser::GetFullName(const std::string& i_Separator) const {
    return m_LastName.empty() ? m_FirstName : m_FirstName + i_Separator + m_LastName;
}

Sprite FacebookUser::GetFrame() const {
    const auto catalogue = UnlockableManager::Instance();
    // Without player data, or with an index the catalogue doesn't contain, frame 0 is loaded.
    const bool isKnown = m_Playerdata && catalogue->ContainsFrame(m_Playerdata->m_FrameIndex);
    return catalogue->LoadFrame(isKnown ? m_Playerdata->m_FrameIndex : 0);
}

std::string FacebookUser::GetDebugUserInfo() const {
    return StringExtension::Format("{0} {1} // {2} // {3} // {4}", {m_FirstName, m_LastName, m_FacebookID,
                                                                    m_ProfilePic ? "ProfilePic" : "ProfilePicNull",
                                                                    m_LevelData ? "LevelData" : "LevelDataNull"});
}

bool FacebookUser::IsRankedNumberOneAmongFriends(const FacebookUsers& i_Friends) const {
    bool hasCompared = false;
    for (const FacebookUserPtr& other : i_Friends) {
        if (!other->m_LevelData || !m_LevelData)
            continue;
        // A tie loses: 50 against 50 returns false. The list must therefore leave out this user
        // himself, whose score would tie with itself.
        if (other->m_LevelData->GetTotalScore() >= m_LevelData->GetTotalScore())
            return false;
        hasCompared = true;
    }
    return hasCompared;
}

}  // namespace voyage
