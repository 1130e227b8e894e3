/*
 * Fills a row of images with the pictures of one world's souvenirs and gives the locked ones
 * m_OpaqueMat.
 */
#include "game/journal/passport/souvenir_panel.h"

#include "engine/ui/image.h"
#include "game/player/world_infos.h"

namespace voyage {

void SouvenirPanel::Describe(Members& members) {
    members.Field("m_Souvenirs", m_Souvenirs);
    members.Field("m_OpaqueMat", m_OpaqueMat);
}

void SouvenirPanel::Init(const WorldInfos& i_World) {
    const CollectionItem& collection = i_World.m_CollectionItem;
    // One callback serves the whole row, told apart by the index; it reads the world's collection,
    // which must still exist when a picture arrives.
    const Callback<Sprite, int> show(this, [&](const Sprite& picture, int i) {
        m_Souvenirs[i]->SetSprite(picture);
        m_Souvenirs[i]->SetMaterial(collection.m_ItemsInfo[i].m_IsUnlocked ? nullptr : m_OpaqueMat);
    });
    for (int i = 0; i < std::ssize(m_Souvenirs); ++i)
        collection.Load(CollectionItem::LOADED_SPRITE::ColelctionItemWorldSelector, show, i);
}

}  // namespace voyage
