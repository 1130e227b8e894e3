/*
 * Turns the state of a card and its record into sprites on a set of renderers. Refresh is the
 * entry: it chooses the base picture, then switches the friend's portrait, the rank and the shade
 * on or off and fills those that are shown. A friend's portrait arrives later through
 * PictureLoaded. Refresh must be called again after a change, since nothing here watches the card.
 */
#include "game/board/card_face.h"

#include "engine/data/utf.h"
#include "engine/draw/world/sprite_renderer.h"
#include "engine/draw/world/text_renderer.h"
#include "engine/scene/scene_object.h"
#include "game/board/card.h"
#include "game/board/card_sprite_manager.h"
#include "game/core/application_manager.h"
#include "game/core/string_extension.h"
#include "game/social/facebook_manager.h"
#include "game/social/thank_friend_manager.h"

namespace voyage {
namespace {

using CardSpriteType = CardSpriteManager::CardSpriteType;

// Seven letters and three dots make ten, so a shortened name is no longer than the longest one
// left whole.
constexpr std::size_t LONGEST_NAME = 10, LETTERS_OF_LONG_NAMES = 7;
constexpr float TAIL_OF_Q = 0.025f;  // the small suit below makes room for it

// "Maximiliana" has 11 letters and becomes "MAXIMIL...", while a name of 10 letters is just put in
// capitals.
std::string ShortName(std::string_view name) {
    if (Utf::Count(name) <= LONGEST_NAME)
        return StringExtension::ToUpper(name);
    // Steps over whole characters, so that the cut cannot split one that takes several bytes. What
    // the rest has lost in size is the length of the part to keep.
    std::string_view rest = name;
    for (std::size_t i = 0; i < LETTERS_OF_LONG_NAMES; ++i)
        Utf::Next(rest);
    return StringExtension::ToUpper(name.substr(0, name.size() - rest.size())) + "...";
}

bool IsEditor() {
    return ApplicationManager::Instance()->m_CurrentGameMode == ApplicationManager::GAME_MODE::Editor;
}

// An empty sprite switches the renderer off, which is how ShowRank hides a part.
void Show(const Ref<SpriteRenderer>& renderer, const Sprite& sprite) {
    renderer->SetSprite(sprite);
    renderer->SetEnabled(static_cast<bool>(sprite));
}

}  // namespace

void CardFace::Refresh(const Card& i_Card, const CardInfos& i_CardInfos) {
    // Without the sprites the card keeps its present look.
    if (!CardSpriteManager::Exists())
        return;
    const bool isFriend = i_Card.VisualState() == Card::VISUAL_STATE::FriendCard;
    m_BaseCardRenderer->SetSprite(ChooseBase(i_Card, i_CardInfos));
    m_CardFBPicture->SetEnabled(isFriend);
    m_FriendName->Object().SetActive(isFriend);
    if (isFriend)
        ShowFriend();

    // A friend card can have a rank too. Jokers, special cards and cards under a vine show their
    // base picture without one.
    const bool hasRank = i_Card.VisualState() != Card::VISUAL_STATE::FaceDown &&
                         i_CardInfos.m_Type != CardInfos::Type::Joker &&
                         i_CardInfos.m_Special == CardInfos::Special::None &&
                         i_CardInfos.m_Obstacle != CardInfos::Obstacle::Vine;
    m_Rank->SetActive(hasRank);
    if (hasRank)
        ShowRank(i_CardInfos);
    m_Shade->SetActive(i_Card.IsCovered() && i_Card.VisualState() != Card::VISUAL_STATE::FaceDown);
}

// The first match wins, so the order of the tests matters. In the editor, a selected card with an
// obstacle is blue, not red.
Sprite CardFace::ChooseBase(const Card& card, const CardInfos& infos) const {
    const auto pictures = CardSpriteManager::Instance();
    if (card.VisualState() == Card::VISUAL_STATE::FaceDown)
        return pictures->GetSpriteFaceDown(infos, card.IsHouseCard());
    if (IsEditor() && card.IsSelected())
        return pictures->GetCard(CardSpriteType::FaceUpBlue);
    // Gold cards skip the red and gray marks and keep their own front, but still turn blue when
    // selected.
    if (IsEditor() && !infos.m_IsGoldCard) {
        if (infos.m_Obstacle != CardInfos::Obstacle::None)
            return pictures->GetCard(CardSpriteType::FaceUpRed);
        if (!infos.m_LockFaceUp && !card.IsClickable())
            return pictures->GetCard(CardSpriteType::FaceUpGray);
    }
    if (card.VisualState() == Card::VISUAL_STATE::FriendCard)
        return pictures->GetCard(CardSpriteType::Friend);
    return pictures->GetSpriteFaceUp(infos);
}

void CardFace::ShowRank(const CardInfos& infos) {
    const auto pictures = CardSpriteManager::Instance();
    const Sprite court = pictures->GetCourtFigure(infos.m_Symbol, infos.m_Type);
    // An obstacle takes the middle of the card, so just the rank and the small suit remain.
    const bool hasRoom = infos.m_Obstacle == CardInfos::Obstacle::None;
    Show(m_CardTypeSymbolRenderer, pictures->GetCardType(infos.m_Symbol, infos.m_Type));
    Show(m_CardSymbolRenderer, pictures->GetSmallCardSymbol(infos.m_Symbol));
    // The large suit and the court figure exclude each other.
    Show(m_CardSymbol2Renderer, hasRoom && !court ? pictures->GetCardSymbol(infos.m_Symbol) : Sprite());
    Show(m_CourtRenderer, hasRoom ? court : Sprite());
    // Starts from the stored place each time, so that repeated refreshes of a queen do not push
    // the suit further and further.
    Vector3 place = m_SmallSymbolPlace;
    place.y -= infos.m_Type == CardInfos::Type::Queen ? TAIL_OF_Q : 0;
    m_CardSymbolRenderer->Object().SetPosition(place);
}

void CardFace::ShowFriend() {
    // The friend is one for the whole game, so friend cards refreshed at the same time show the
    // same person.
    const FacebookUser& user = ThankFriendManager::Instance()->m_Friend;
    m_FriendName->SetText(ShortName(user.m_FirstName));
    FacebookManager::Instance()->DownloadPic(user, {this, &CardFace::PictureLoaded});
}

void CardFace::PictureLoaded(Sprite i_Picture) {
    // A failed download leaves the sprite as it was. Whether the portrait is visible remains the
    // decision of Refresh.
    if (i_Picture)
        m_CardFBPicture->SetSprite(i_Picture);
}

void CardFace::SetSortingOrder(int i_Order) {
    m_SortingOrder = i_Order;
    // The parts share one order, so this number cannot settle which of them lies on top of
    // another.
    for (WorldRenderer* renderer : Object().GetAllBelow<WorldRenderer>(true))
        renderer->SetSortingOrder(i_Order);
}

}  // namespace voyage
