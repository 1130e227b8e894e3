/*
 * Fills the widgets of one reward from a stored copy of it. When created, the view notes the size
 * and text style that the layout came with, and each later fill starts from these, so one view can
 * show many rewards in turn. `SetReward` begins afresh with a single price; `SetSlashedPrice` then
 * changes the stored copy, so it has to come second, and a repeated call starts from the already
 * multiplied amount.
 */
#include "game/economy/rewards/reward_view.h"

#include <algorithm>

#include "engine/scene/scene_object.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "game/core/values/utility.h"

namespace voyage {
namespace {

/// Up to this size the plainer drawing of a reward reads better.
constexpr float SMALL_PICTURE = 48;

void Resize(SceneObject& object, Vector2 size) {
    LayoutRect layout = object.Layout();
    layout.m_Size = size;
    object.SetLayout(layout);
}

}  // namespace

void RewardView::Describe(Members& members) {
    members.Optional("m_Background", m_Background);
    members.Field("m_RewardIco", m_RewardIco);
    members.Field("m_RewardTxt", m_RewardTxt);
    members.Field("m_CoinReward", m_CoinReward);
    members.Optional("m_SlashedPriceGO", m_SlashedPriceGO);
    members.Optional("m_SlashedRewardTxt", m_SlashedRewardTxt);
    members.Optional("m_Slash", m_Slash);
}

// Has to run before the first `SetReward`, which overwrites both: otherwise the fitted size of one
// picture would become the place for the next.
void RewardView::Created() {
    m_PicturePlace = m_RewardIco->Object().Layout().m_Size;
    m_PlainStyle = m_RewardTxt->GetStyle();
}

void RewardView::SetReward(const Reward& i_Reward) {
    m_CurrentReward = i_Reward;
    if (m_SlashedPriceGO)
        m_SlashedPriceGO->SetActive(false);
    ShowPicture();
    ShowAmount();
}

void RewardView::ShowPicture() {
    const Sprite picture =
        Reward::GetRewardIco(m_CurrentReward.m_RewardType, m_CurrentReward.m_Index, m_PicturePlace.y > SMALL_PICTURE);
    m_RewardIco->SetSprite(picture);
    // The smaller ratio fits the whole picture in without distorting it: 200 x 100 in a place of
    // 50 x 50 takes min(0.25, 0.5) and becomes 50 x 25. An empty sprite skips this, and with it
    // the division by its size.
    if (const Vector2 size = picture.Size(); picture)
        Resize(m_RewardIco->Object(), size * std::min(m_PicturePlace.x / size.x, m_PicturePlace.y / size.y));
}

void RewardView::ShowAmount() {
    const bool isCoins = m_CurrentReward.m_RewardType == Reward::REWARD_TYPE::coin;
    const int amount = m_CurrentReward.IsIndexReward() ? 1 : m_CurrentReward.m_Ammount;
    m_RewardTxt->SetStyle(isCoins && m_CoinReward ? m_CoinReward : m_PlainStyle);
    m_RewardTxt->SetText((isCoins ? "" : "x ") + Utility::GetAmountAsString(amount));
}

void RewardView::SetScale(float i_Scale) {
    m_RewardIco->Object().SetScale({i_Scale, i_Scale, i_Scale});
}

void RewardView::ShowBackground(bool i_Show) {
    if (m_Background)
        m_Background->Object().SetActive(i_Show);
}

void RewardView::SetSlashedPrice(float i_CoinsMultiplier) {
    const int before = m_CurrentReward.m_Ammount;
    m_CurrentReward = m_CurrentReward.Multiplied(i_CoinsMultiplier);
    ShowAmount();
    if (!m_SlashedPriceGO)
        return;
    m_SlashedPriceGO->SetActive(true);
    m_SlashedRewardTxt->SetText(Utility::GetAmountAsString(before));
    // The line grows with the length of the new amount, up to a limit: length 4 gives 60, and from
    // length 9 on it stays at 110.
    const int width = std::min(10 * Utility::GetAmountLength(m_CurrentReward.m_Ammount) + 20, 110);
    Resize(*m_Slash, {static_cast<float>(width), m_Slash->Layout().m_Size.y});
}

}  // namespace voyage
