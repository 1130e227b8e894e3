/*
 * Shows the player's picture and frame on the map, and opens his profile in the journal when he is
 * clicked.
 */
#include "game/map/city/player_avatar.h"

#include "engine/animation/animator.h"
#include "engine/draw/world/sprite_renderer.h"
#include "game/journal/travel_journal_popup.h"
#include "game/journal/unlockable_manager.h"
#include "game/social/facebook_manager.h"

namespace voyage {

void PlayerAvatar::Describe(Members& members) {
    members.Field("m_Picture", m_Picture);
    members.Field("m_Frame", m_Frame);
    members.Field("m_AvatarAnimator", m_AvatarAnimator);
    members.Field("m_AvatarGuestTexture", m_AvatarGuestTexture);
}

void PlayerAvatar::Started() {
    // Set before the download is asked for, so the guest picture can't replace the real one. It
    // stays when no user is connected, or until the picture arrives.
    m_Picture->SetSprite(m_AvatarGuestTexture);
    RefreshFrameTexture();
    if (FacebookUser* user = FacebookManager::Instance()->GetConnectedUser())
        FacebookManager::Instance()->DownloadPic(*user,
                                                 {this, [this](Sprite picture) { m_Picture->SetSprite(picture); }});
}

void PlayerAvatar::RefreshFrameTexture() {
    // Also called from the map when another frame is chosen, so it reads the active frame anew
    // each time.
    m_Frame->SetSprite(UnlockableManager::Instance()->GetActiveFrame());
}

void PlayerAvatar::InAnimation() {
    m_AvatarAnimator->SetTrigger("IN");
}

void PlayerAvatar::OnClick() {
    TravelJournalPopup::Open(TravelJournalPopup::Tabs::PlayerProfile, {});
}

}  // namespace voyage
