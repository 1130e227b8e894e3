/*
 * Picks the sprites for one card and switches its scene objects on or off to match the card's
 * state. Refresh is the main way in: it chooses the base picture, works out three flags about the
 * rank, and lets SetRankHidden turn these flags into visible or hidden groups. The flags stay in
 * the object, so SetRankHidden can also be called alone between two refreshes. The sprites come
 * from CardSpriteManager, except for a friend's portrait, which arrives later through a callback.
 * Created has to run before the first refresh, because ShowRank places the small suit from the
 * position noted there.
 */
#include "game/board/cards/card_pictures.h"

#include "engine/data/utf.h"
#include "engine/draw/world/sprite_renderer.h"
#include "engine/draw/world/text_renderer.h"
#include "engine/scene/scene_object.h"
#include "game/board/cards/card.h"
#include "game/board/cards/card_sprite_manager.h"
#include "game/core/application/application_manager.h"
#include "game/social/facebook_manager.h"
#include "game/social/thank_friend_manager.h"

namespace voyage {
namespace {

using CardSpriteType = CardSpriteManager::CardSpriteType;

constexpr std::size_t LONGEST_NAME = 10, LETTERS_OF_LONG_NAMES = 7;
constexpr float TAIL_OF_Q = 0.025f;  // the small suit below makes room for it

// Names of up to 10 letters stay whole. A longer one keeps 7 letters and gets three dots, so it is
// 10 wide again: "Maximiliana" has 11 letters and becomes "Maximil...".
std::string ShortName(std::string_view name) {
    if (Utf::Count(name) <= LONGEST_NAME)
        return std::string(name);
    // Each step takes one letter off the front of rest, so the bytes missing from it afterwards
    // are the length of the kept part. Cutting at byte 7 instead could split a letter that takes
    // several bytes.
    std::string_view rest = name;
    for (std::size_t i = 0; i < LETTERS_OF_LONG_NAMES; ++i)
        Utf::Next(rest);
    return std::string(name.substr(0, name.size() - rest.size())) + "...";
}

bool IsEditor() {
    return ApplicationManager::Instance()->m_CurrentGameMode == ApplicationManager::GAME_MODE::Editor;
}

// An empty sprite switches the renderer off, so callers can pass Sprite() to hide a picture and
// needn't ask first whether one exists.
void Show(const Ref<SpriteRenderer>& renderer, const Sprite& sprite) {
    renderer->SetSprite(sprite);
    renderer->SetEnabled(static_cast<bool>(sprite));
}

}  // namespace

void CardPictures::Created() {
    // ShowRank starts from this place each time, so the shift for a queen doesn't add up over
    // several refreshes.
    m_PlaceOfSmallSymbol = m_CardSymbolRenderer->Object().Position();
}

void CardPictures::Refresh(const Card& i_Card, const CardInfos& i_CardInfos) {
    // Without the manager there are no pictures to choose from, and the card keeps its looks and
    // flags as they are.
    if (!CardSpriteManager::Exists())
        return;
    const bool isFriend = i_Card.VisualState() == Card::VISUAL_STATE::FriendCard;
    m_BaseCardRenderer->SetSprite(ChooseBase(i_Card, i_CardInfos));
    m_CardFBPicture->SetEnabled(isFriend);
    m_FriendName->Object().SetActive(isFriend);
    if (isFriend)
        ShowFriend();

    // A face-down card, a wild one and one under a vine show no rank in either group.
    m_HasRank = i_Card.VisualState() != Card::VISUAL_STATE::FaceDown && !i_CardInfos.IsWild() &&
                i_CardInfos.m_Obstacle != ObstacleKind::Vine;
    m_ShowsOnlyEdge = i_Card.ShowsOnlyEdge();
    m_KeepsRank = !i_Card.HasObstacle() || i_Card.HasPlayableObstacle();
    // The value is the old one. The call is made for its effect, as the flags set just above
    // decide which group is active.
    SetRankHidden(m_IsRankHidden);
    if (m_HasRank)
        ShowRank(i_CardInfos, !i_Card.HasObstacle());
    m_Shade->SetActive(i_Card.IsCovered() && i_Card.VisualState() != Card::VISUAL_STATE::FaceDown);
}

// The first case that fits wins, so the order matters. A face-down card shows its back even when
// it is selected in the editor. There, selected comes before gold, and gold before the red and
// gray marks: a gold card with an obstacle stays free of red, but turns blue when selected.
Sprite CardPictures::ChooseBase(const Card& card, const CardInfos& infos) const {
    const auto pictures = CardSpriteManager::Instance();
    if (card.VisualState() == Card::VISUAL_STATE::FaceDown)
        return pictures->GetSpriteFaceDown(infos, card.IsHouseCard());
    if (IsEditor() && card.IsSelected())
        return pictures->GetCard(CardSpriteType::FaceUpBlue);
    if (IsEditor() && !infos.m_IsGoldCard) {
        if (infos.m_Obstacle != ObstacleKind::None)
            return pictures->GetCard(CardSpriteType::FaceUpRed);
        if (!infos.m_LockFaceUp && !card.IsClickable())
            return pictures->GetCard(CardSpriteType::FaceUpGray);
    }
    if (card.VisualState() == Card::VISUAL_STATE::FriendCard)
        return pictures->GetCard(CardSpriteType::Friend);
    return pictures->GetSpriteFaceUp(infos);
}

// Fills both groups, whichever of them is active. The small index copies the sprites just given to
// the main rank, so these have to be set first.
void CardPictures::ShowRank(const CardInfos& infos, bool hasRoom) {
    const auto pictures = CardSpriteManager::Instance();
    const Sprite court = pictures->GetCourtFigure(infos.m_Symbol, infos.m_Type);
    Show(m_CardTypeSymbolRenderer, pictures->GetCardType(infos.m_Symbol, infos.m_Type));
    Show(m_CardSymbolRenderer, pictures->GetSmallCardSymbol(infos.m_Symbol));
    Show(m_IndexTypeRenderer, m_CardTypeSymbolRenderer->GetSprite());
    Show(m_IndexSymbolRenderer, m_CardSymbolRenderer->GetSprite());
    // The large suit and the court figure share one place, so at most one of them has a sprite. A
    // rank without a figure gets the suit, and without room both stay empty.
    Show(m_CardSymbol2Renderer, hasRoom && !court ? pictures->GetCardSymbol(infos.m_Symbol) : Sprite());
    Show(m_CourtRenderer, hasRoom ? court : Sprite());
    Vector3 place = m_PlaceOfSmallSymbol;
    // For a queen, a small suit noted at a height of 0.3 goes to 0.275. For other ranks it returns
    // to the noted place, which matters when the same object shows another card.
    place.y -= infos.m_Type == CardInfos::Type::Queen ? TAIL_OF_Q : 0;
    m_CardSymbolRenderer->Object().SetPosition(place);
}

// Without a friend the name and the portrait stay as they were.
void CardPictures::ShowFriend() {
    const FacebookUserPtr user = ThankFriendManager::Instance()->m_Friend;
    if (!user)
        return;
    m_FriendName->SetText(ShortName(user->m_FirstName));
    m_CardFBPicture->SetSprite(Sprite::Named("portrait_unknown"));  // the card may have shown another friend
    FacebookManager::Instance()->DownloadPic(*user,
                                             {this, [this](Sprite picture) { m_CardFBPicture->SetSprite(picture); }});
}

void CardPictures::SetRankHidden(bool i_IsHidden) {
    m_IsRankHidden = i_IsHidden;
    // The two groups are never active together, as one needs m_ShowsOnlyEdge and the other its
    // opposite. Hiding the rank affects just the large group; the index goes by m_KeepsRank
    // instead.
    m_Rank->SetActive(m_HasRank && !m_IsRankHidden && !m_ShowsOnlyEdge);
    m_Index->SetActive(m_HasRank && m_KeepsRank && m_ShowsOnlyEdge);
}

void CardPictures::SetLifted(bool i_IsLifted) {
    m_Shadow->SetActive(i_IsLifted);
}

// Read from the sorting layer of the base picture, so there is no separate flag to keep in step
// with it.
bool CardPictures::IsLit() const {
    return m_BaseCardRenderer->GetSortingLayer() == SortingLayer::SPOTLIGHT;
}

void CardPictures::Describe(Members& members) {
    members.Field("m_BaseCardRenderer", m_BaseCardRenderer);
    members.Field("m_Rank", m_Rank);
    members.Field("m_CardTypeSymbolRenderer", m_CardTypeSymbolRenderer);
    members.Field("m_CardSymbolRenderer", m_CardSymbolRenderer);
    members.Field("m_CardSymbol2Renderer", m_CardSymbol2Renderer);
    members.Field("m_CourtRenderer", m_CourtRenderer);
    members.Field("m_Index", m_Index);
    members.Field("m_IndexTypeRenderer", m_IndexTypeRenderer);
    members.Field("m_IndexSymbolRenderer", m_IndexSymbolRenderer);
    members.Field("m_CardFBPicture", m_CardFBPicture);
    members.Field("m_FriendName", m_FriendName);
    members.Field("m_Shade", m_Shade);
    members.Field("m_Shadow", m_Shadow);
}

}  // namespace voyage
