#include "game/board/obstacles/obstacle.h"

#include "engine/animation/animator.h"
#include "engine/scene/scene_object.h"
#include "game/board/cards/card.h"
#include "game/board/obstacles/fx_obstacle.h"
#include "game/core/pools/pool_manager.h"
#include "game/core/values/enum_utils.h"

namespace voyage {

constexpr int ABOVE_ALL_CARDS = 10000;

std::unique_ptr<Obstacle> Obstacle::Create(CardInfos::Obstacle i_Kind) {
    const auto kind = ms_Kinds->find(i_Kind);
    return kind == ms_Kinds->end() ? nullptr : kind->second();
}

void Obstacle::Init(Card& i_MyCard) {
    m_IsActive = true;
    m_MyCard = &i_MyCard;
}

std::string Obstacle::GetFXName() const {
    return "FX_Obstacle" + std::string(EnumUtils::GetName(m_MyCard->m_CardInfos.m_Obstacle));
}

CardWish Obstacle::GetCardWish() const {
    RankSet ranks = 0;
    for (const CardInfos::Type rank : CardSets::RANKS)
        if (IsPlayableWithType(rank))
            ranks |= CardSets::Only(rank);
    return CardWish::ForRanks(ranks);
}

void Obstacle::ShowObstacle(bool i_Show) {
    if (i_Show)
        BringIn();
    else
        SendOut();
    m_Visible = i_Show;
}

void Obstacle::BringIn() {
    m_IsActive = true;
    m_Hide = false;
    if (!m_ObstacleFX) {
        const auto object = PoolManager::Instance()->GetObjectForType(GetFXName());
        if (!object)
            return;
        object->SetParent(&m_MyCard->AnimationContainer());
        m_ObstacleFX = object->Get<FXObstacle>();
    }
    m_ObstacleFX->InitSortingOrder(m_MyCard->SortingOrder(), m_MyCard->m_CardInfos.m_Obstacle);
    m_ObstacleFX->SetTrigger("IN");
}

void Obstacle::SendOut() {
    if (!m_ObstacleFX)
        return;
    m_ObstacleFX->InitSortingOrder(ABOVE_ALL_CARDS, m_MyCard->m_CardInfos.m_Obstacle);
    m_ObstacleFX->Object().SetParent(nullptr, true);
    m_ObstacleFX->SetTrigger("OUT");
    m_ObstacleFX = nullptr;
}

void Obstacle::UnLoad() {
    if (m_ObstacleFX)
        m_ObstacleFX->Unload();
    m_ObstacleFX = nullptr;
}

void Obstacle::SetLayer(int i_Layer) {
    if (m_ObstacleFX && m_MyCard)
        m_ObstacleFX->InitSortingOrder(i_Layer * Card::SORT_STEP, m_MyCard->m_CardInfos.m_Obstacle);
}

}  // namespace voyage
