/*
 * Shows a user's frame at once and his picture when the download hands it over. For a player who
 * isn't connected, only the active frame is set and the picture is left as it is.
 */
#include "game/social/friends/framed_portrait.h"

#include "engine/ui/image.h"
#include "game/journal/unlockable_manager.h"
#include "game/social/facebook_manager.h"

namespace voyage {

void FramedPortrait::Describe(Members& members) {
    members.Field("m_Img", m_Img);
    members.Field("m_Frame", m_Frame);
}

void FramedPortrait::Show(FacebookUser& user) {
    m_Frame->SetSprite(user.GetFrame());
    // PictureLoaded may run before this call returns, if the user already has his picture.
    FacebookManager::Instance()->DownloadPic(user, {this, &FramedPortrait::PictureLoaded});
}

void FramedPortrait::ShowPlayer() {
    if (FacebookUser* user = FacebookManager::Instance()->GetConnectedUser())
        Show(*user);
    else
        m_Frame->SetSprite(UnlockableManager::Instance()->GetActiveFrame());
}

void FramedPortrait::PictureLoaded(Sprite picture) {
    m_Img->SetSprite(picture);
}

}  // namespace voyage
