/*
 * Fills one tile of the carousel with its picture and shows whether the player owns it. SetInfo
 * stores the indices, asks the subclass for the picture and ends in Refresh, which asks the
 * subclass about ownership. DeckView and FrameView differ only in where these two answers come
 * from.
 */
#include "game/journal/collection/passport_element_view.h"

#include <algorithm>

#include "engine/scene/scene_object.h"
#include "engine/ui/image.h"
#include "game/journal/unlockable_manager.h"
#include "game/player/game_data_manager.h"

namespace voyage {

void PassportElementView::Describe(Members& members) {
    members.Field("m_LockImg", m_LockImg);
    members.Field("m_Icon", m_Icon);
    members.Optional("m_UserIcon", m_UserIcon);
    members.Field("m_InactiveMaterial", m_InactiveMaterial);
}

void PassportElementView::SetInfo(int i_WorldIndex, int i_ElementIndex, const UnlockableInfo& i_Info) {
    m_WorldIndex = i_WorldIndex;
    m_ElementIndex = i_ElementIndex;
    m_UnlockableInfo = i_Info;
    // The indices must be stored before this, since FindPicture reads GetIndex().
    m_Icon->SetSprite(FindPicture());
    Refresh();
}

void PassportElementView::Refresh() {
    m_IsUnlocked = IsOwned();
    m_LockImg->SetActive(!m_IsUnlocked);
    // Ownership is shown by the material and distance by the colour, so Refresh and UpdateShade
    // don't undo each other. The user icon is optional and may be null.
    for (const auto& image : {m_Icon, m_UserIcon})
        if (image)
            image->SetMaterial(m_IsUnlocked ? nullptr : m_InactiveMaterial);
}

void PassportElementView::UpdateShade(float i_Percent) {
    const float light = std::clamp(i_Percent, 0.0f, 1.0f);
    for (const auto& image : {m_Icon, m_UserIcon})
        if (image && image->GetSprite())
            image->SetColor({light, light, light, 1});
}

void PassportElementView::SetUser(const Sprite& i_Picture) {
    if (m_UserIcon)
        m_UserIcon->SetSprite(i_Picture);
}

Sprite DeckView::FindPicture() const {
    return UnlockableManager::Instance()->LoadDeck(GetIndex());
}

bool DeckView::IsOwned() const {
    return SavedGame().m_UnlockedData.IsDeckUnlocked(GetIndex());
}

Sprite FrameView::FindPicture() const {
    return UnlockableManager::Instance()->LoadFrame(GetIndex());
}

bool FrameView::IsOwned() const {
    return SavedGame().m_UnlockedData.IsFrameUnlocked(GetIndex());
}

}  // namespace voyage
