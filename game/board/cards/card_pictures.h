#pragma once

#include "engine/scene/component.h"

namespace voyage {

class Card;
class CardInfos;
class Sprite;
class SpriteRenderer;
class TextRenderer;

/// Puts the pictures of one card together: its back, its front with rank and suit, or a friend's portrait. It belongs
/// to the object of the card, which says when to look again.
class CardPictures : public Component {
public:
    /// Normally with the card's own record.
    void Refresh(const Card& i_Card, const CardInfos& i_CardInfos);
    /// An obstacle shows rank and suit itself.
    void SetRankHidden(bool i_IsHidden);
    /// The card has left the table, so its shadow is deeper.
    void SetLifted(bool i_IsLifted);
    /// It is drawn over the veil of a spotlight.
    bool IsLit() const;

    void Describe(Members& members) override;

protected:
    void Created() override;

private:
    Sprite ChooseBase(const Card& card, const CardInfos& infos) const;
    /// The large picture makes room for what lies on the card.
    void ShowRank(const CardInfos& infos, bool hasRoom);
    void ShowFriend();

    Ref<SpriteRenderer> m_BaseCardRenderer;
    Ref<SceneObject> m_Rank;  ///< holds the next four
    Ref<SpriteRenderer> m_CardTypeSymbolRenderer;
    Ref<SpriteRenderer> m_CardSymbolRenderer;
    Ref<SpriteRenderer> m_CardSymbol2Renderer;
    Ref<SpriteRenderer> m_CourtRenderer;  ///< the person in the place of the large suit
    Ref<SceneObject> m_Index;  ///< holds the next two: rank and suit in small, for the edge that shows in a column
    Ref<SpriteRenderer> m_IndexTypeRenderer;
    Ref<SpriteRenderer> m_IndexSymbolRenderer;
    Ref<SpriteRenderer> m_CardFBPicture;
    Ref<TextRenderer> m_FriendName;
    Ref<SceneObject> m_Shade;   ///< over a front on which other cards lie
    Ref<SceneObject> m_Shadow;  ///< of a card in the air

    Vector3 m_PlaceOfSmallSymbol{0, 0, 0};
    bool m_HasRank = false;
    bool m_KeepsRank = false;  ///< also under an obstacle, which may show it itself
    bool m_ShowsOnlyEdge = false;
    bool m_IsRankHidden = false;
};

}  // namespace voyage
