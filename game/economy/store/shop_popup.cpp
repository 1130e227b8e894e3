/*
 * Shows the store window with its border, two deals, a scrolling row of packs and the player's
 * coins. LoadPopup opens the window and hands it the entry point; Started then refreshes
 * ShopManager's table and fills the view from it and from the remote variables. Started also
 * pauses the board and moves the metrics to the store state; Close ends the pause and Destroyed
 * resets the state, so these calls have to stay paired.
 */
#include "game/economy/store/shop_popup.h"

#include <algorithm>
#include <cmath>

#include "engine/animation/animator.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/image.h"
#include "engine/ui/scroll_view.h"
#include "engine/ui/text.h"
#include "game/analytics/metrics_manager.h"
#include "game/core/values/enum_utils.h"
#include "game/core/values/string_extension.h"
#include "game/core/values/utility.h"
#include "game/core/windows/board_pause.h"
#include "game/core/windows/window_manager.h"
#include "game/economy/store/shop_elements.h"
#include "game/economy/store/shop_manager.h"
#include "game/economy/store/store_goods.h"
#include "game/liveops/leanplum_manager.h"
#include "game/player/game_data_manager.h"

namespace voyage {
namespace {

/// With as many whole copies as keep their shape best.
void Tile(SceneObject& strip, const Sprite& picture) {
    const Vector2 room = strip.Layout().m_Size;
    const bool goesDown = room.y > room.x;
    // This is how many times wider in proportion the strip is than the picture. A strip of 106 by
    // 20 with a square picture gives 5.3, hence 5 tiles, each 21.2 wide: slightly stretched, but
    // none cut off. In a strip that goes down the inverse counts. The lower limit of 1 keeps the
    // divisions below from dividing by zero.
    const float stretch = (room.x / room.y) / (picture.Size().x / picture.Size().y);
    const float count = std::clamp(std::round(goesDown ? 1 / stretch : stretch), 1.0f, 100.0f);
    for (int i = 0; i < count; ++i) {
        SceneObject& tile = SceneObject::Make("Tile", &strip);
        tile.SetLayout({.m_Size = goesDown ? Vector2(room.x, room.y / count) : Vector2(room.x / count, room.y)});
        tile.AddComponent<Image>().SetSprite(picture);
    }
}

}  // namespace

void ShopPopup::Describe(Members& members) {
    Window::Describe(members);
    members.Field("m_TitleTxt", m_TitleTxt);
    members.Field("m_CurrencyText", m_CurrencyText);
    members.Field("m_SparkleAnimator", m_SparkleAnimator);
    members.Field("m_BorderGO", m_BorderGO);
    members.Field("m_BorderHorizontals", m_BorderHorizontals);
    members.Field("m_BorderVerticals", m_BorderVerticals);
    members.Field("m_BorderCorners", m_BorderCorners);
    members.Field("m_Left", m_Left);
    members.Field("m_Right", m_Right);
    members.Field("m_ElementPrefab", m_ElementPrefab);
    members.Field("m_Packs", m_Packs);
}

void ShopPopup::LoadPopup(const std::string& i_EntryPoint) {
    if (WindowManager::IsDestroyed())
        return;
    MetricsManager::Instance()->TrackOpenStore(i_EntryPoint);
    WindowManager::Instance()->AddWindow<ShopPopup>(WindowID::ShopPopup,
                                                    [=](auto& shop) { shop.m_EntryPoint = i_EntryPoint; });
}

void ShopPopup::Started() {
    ShowBorder();
    // Has to run before ShowPacks, which builds the row from this table.
    ShopManager::Instance()->UpdateCodeVars();
    MetricsManager::Instance()->AdvanceState(MetricsManager::State::Store);
    // Close ends the pause and does nothing on a second call, so a pause begun while the window is
    // already closing would have no end to match it.
    if (!IsClosing())
        BoardPause::Begin();
    UpdateCoins(Player().Coins());
    GameDataManager::Instance()->m_CoinsChangeCallback.Add({this, &ShopPopup::UpdateCoins});
    m_SparkleAnimator->SetTrigger("ON");
    m_TitleTxt->SetText(Remote<std::string>("Store.Config.Title"));
    m_Left->Setup(StoreGoods::ReadDeal(StoreGoods::OfferPosition::Left));
    m_Right->Setup(StoreGoods::ReadDeal(StoreGoods::OfferPosition::Right));
    ShowPacks();
}

void ShopPopup::ShowBorder() {
    m_BorderGO->SetActive(Remote<bool>("Store.Config.Border Enabled"));
    if (!m_BorderGO->IsActiveSelf())
        return;
    LoadBorder("Store.Config.Border Vertical", m_BorderVerticals);
    LoadBorder("Store.Config.Border Horizontal", m_BorderHorizontals);
    LoadBorder("Store.Config.Border Corners", m_BorderCorners);
}

void ShopPopup::LoadBorder(const char* name, const std::vector<Ref<SceneObject>>& strips) {
    // The list is captured by value, so the function does not depend on the caller's reference
    // when the picture arrives. Without a picture the strips stay as they are.
    const auto show = [strips](Sprite picture) {
        for (const auto& strip : strips)
            if (picture)
                Tile(*strip, picture);
    };
    LeanplumManager::Instance()->DownloadImage(Remote<std::string>(name), {this, show});
}

void ShopPopup::ShowPacks() {
    SceneObject& row = *m_Packs->Content();
    const std::string layout = StringExtension::Replace(Remote<std::string>("Store.Layout.Standard"), " ", "");
    // The outer loop runs over the configured names, so the row follows their order and not that
    // of the table. A name listed twice gives two elements; an unknown name or an empty pack gives
    // none.
    for (const std::string& name : StringExtension::Split(layout, ','))
        for (const auto& [id, pack] : ShopManager::Instance()->PackData())
            if (name == EnumUtils::GetName(id) && !pack.IsEmpty()) {
                ShopStandard& element = Instantiate(m_ElementPrefab, &row);
                element.Object().SetName(name);
                element.Setup(id);
            }
    // A row that fits stands in the middle; a longer one begins at the left.
    LayoutRect view = m_Packs->Object().Layout();
    // Measured only after the elements have been added, since they make up the row. In a view 1000
    // wide, a row of 600 narrows the view to 600, while a row of 1400 leaves it at 1000 and
    // scrolls.
    view.m_Size.x = std::min(view.m_Size.x, row.LocalRect().width);
    m_Packs->Object().SetLayout(view);
}

void ShopPopup::UpdateCoins(int i_Coins) {
    m_CurrencyText->SetText(Utility::GetAmountAsString(i_Coins));
}

void ShopPopup::StateIntro_Exit() {
    m_Left->ShowFxPanelIdle(true);
    m_Right->ShowFxPanelIdle(true);
}

void ShopPopup::StateOutro_Enter() {
    Window::StateOutro_Enter();
    m_Left->ShowFxPanelIdle(false);
    m_Right->ShowFxPanelIdle(false);
}

void ShopPopup::Close(bool i_Instant) {
    // Keeps a second call from reporting the closing again and from ending the pause twice.
    if (IsClosing())
        return;
    MetricsManager::Instance()->TrackCloseStore(m_EntryPoint, m_PurchaseOccured);
    Window::Close(i_Instant);
    BoardPause::End();
}

void ShopPopup::Destroyed() {
    Window::Destroyed();
    // The manager may be gone before this window, for example when the whole game shuts down.
    if (MetricsManager::Exists())
        MetricsManager::Instance()->AdvanceState(MetricsManager::State::Null);
}

}  // namespace voyage
