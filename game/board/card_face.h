#pragma once

#include <string>
#include <vector>

#include "engine/scene/component.h"

namespace voyage {

class Card;
class CardInfos;
class Sprite;
class SpriteRenderer;
class TextRenderer;

/// Puts the pictures of one card together: its back, its front with rank and suit, or a friend's portrait. It belongs to
/// the object of the card, which says when to look again.
class CardFace : public Component {
public:
    /// Normally the card's own record.
    void Refresh(const Card& i_Card, const CardInfos& i_CardInfos);
    /// It has left the table, so its shadow is deeper.
    void SetLifted(bool i_IsLifted);

    int SortingOrder() const { return m_SortingOrder; }
    void SetSortingOrder(int i_Order);

    void Describe(Members& members) override;

private:
    Sprite ChooseBase(const Card& card, const CardInfos& infos) const;
    void ShowRank(const CardInfos& infos);
    void ShowFriend();
    void PictureLoaded(Sprite i_Picture);

    Ref<SpriteRenderer> m_BaseCardRenderer;
    Ref<SpriteRenderer> m_CardTypeSymbolRenderer;
    Ref<SpriteRenderer> m_CardSymbolRenderer;
    Ref<SpriteRenderer> m_CardSymbol2Renderer;
    Ref<SpriteRenderer> m_CourtRenderer;  ///< the person in the place of the large suit
    Ref<SpriteRenderer> m_CardFBPicture;
    Ref<TextRenderer> m_FriendName;
    Ref<SceneObject> m_Shade;  ///< over a front on which other cards lie
    Ref<SceneObject> m_Shadow;
    int m_SortingOrder = 0;
};

}  // namespace voyage
