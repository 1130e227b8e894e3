/*
 * Runs a carousel with a regular and a special list, of which one is shown at a time.
 * CreateElement fills the lists, then SetupScrollRect lays them out, connects the scroll events
 * and shows the tab with the wanted item. While the player scrolls, items are scaled, shaded and
 * reordered by their distance from the middle; texts and button are cleared when the panel changes
 * and filled again once it has come to rest. Applying an item goes through the panel's callback,
 * and OnApplyChanges, registered as a clip method, updates the previews. Init has to come first,
 * since clicks use the panel and callbacks stored there.
 */
#include "game/journal/collection/travel_journal_collectables_selector.h"

#include <algorithm>
#include <cmath>

#include "engine/animation/animator.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/scroll_view.h"
#include "engine/ui/text.h"
#include "game/core/values/string_extension.h"
#include "game/core/widgets/scroll_rect_helper.h"
#include "game/core/widgets/tab.h"
#include "game/journal/collection/passport_element_view.h"
#include "game/journal/travel_journal_base_panel.h"
#include "game/player/level_manager.h"
#include "game/storage/loc_id.h"
#include "game/storage/localization_manager.h"

namespace voyage {
namespace {

/// This far from the middle an item has its smallest size and is black, which is beyond the edge of the carousel.
constexpr float MAX_DISTANCE = 260;

}  // namespace

void TravelJournalCollectablesSelector::List::Describe(Members& members) {
    members.Field("m_Button", m_Button);
    members.Field("m_ScrollRectHelper", m_ScrollRectHelper);
}

void TravelJournalCollectablesSelector::Describe(Members& members) {
    members.Field("m_Lists", m_Lists);
    members.Field("m_ElementPrefab", m_ElementPrefab);
    members.Field("m_Spacing", m_Spacing);
    members.Field("m_MinSize", m_MinSize);
    members.Field("m_MaxSize", m_MaxSize);
    members.Field("m_BtnApply", m_BtnApply);
    members.Field("m_CurrentSelectionAnimator", m_CurrentSelectionAnimator);
    members.Field("m_ScrollListsVisibility", m_ScrollListsVisibility);
    members.Field("m_LoadingIcon", m_LoadingIcon);
    members.Field("m_Description", m_Description);
    members.Field("m_City", m_City);
    members.Field("m_UnlockText", m_UnlockText);
    members.Method("OnClickApply", &TravelJournalCollectablesSelector::OnClickApply);
    members.ClipMethod("OnApplyChanges", &TravelJournalCollectablesSelector::OnApplyChanges);
}

void TravelJournalCollectablesSelector::Init(TravelJournalBasePanel& i_Panel, const Callback<int>& i_ApplyCallback,
                                             const Callback<>& i_Show) {
    m_Panel = &i_Panel;
    m_OnClickApplyCallback = i_ApplyCallback;
    m_ShowCallback = i_Show;
    const auto setUp = [this](TabType tab, LocID label) {
        // The tab's number is its place in m_Lists, and OnClickTab casts it back to a TabType.
        ListOf(tab).m_Button->Setup(static_cast<int>(tab), label,
                                    {this, &TravelJournalCollectablesSelector::OnClickTab});
    };
    setUp(TabType::Normal, LocID::id_Passport_Standard);
    setUp(TabType::Special, LocID::id_Passport_Special);
}

void TravelJournalCollectablesSelector::Refresh(int i_CurrentIndex) {
    // Set before ShowTab, which compares the item in the middle with it to choose text and button.
    m_CurrentIndex = i_CurrentIndex;
    for (const List& list : m_Lists)
        for (const auto& element : list.m_Elements)
            element->Refresh();
    ShowTab(m_CurrentTab);
}

void TravelJournalCollectablesSelector::CreateElement(int i_WorldIndex, int i_Index, const UnlockableInfo& i_Info) {
    // Only SPECIAL_ONES goes to the special list; the first ones, with world 0, share the regular
    // list with those of the cities.
    List& list = ListOf(i_WorldIndex == PassportElementView::SPECIAL_ONES ? TabType::Special : TabType::Normal);
    PassportElementView& element = Instantiate(m_ElementPrefab, list.m_ScrollRectHelper->ScrollRect()->Content());
    element.SetInfo(i_WorldIndex, i_Index, i_Info);
    list.m_Elements.emplace_back(&element);
}

void TravelJournalCollectablesSelector::SetupScrollRect(int i_TargetIndex) {
    TabType shown = TabType::Normal;
    // Normal comes last, so it wins if both lists hold the index. If neither does, as when no item
    // was put off, the regular tab is shown.
    for (const TabType tab : {TabType::Special, TabType::Normal}) {
        List& list = ListOf(tab);
        LayOut(list);
        const auto target =
            std::ranges::find(list.m_Elements, i_TargetIndex, [](const auto& element) { return element->GetIndex(); });
        if (target != list.m_Elements.end()) {
            // The helper counts positions in the list and not item indices: an item with index 12
            // that stands fourth is panel 3.
            list.m_ScrollRectHelper->SetPanel(static_cast<int>(target - list.m_Elements.begin()), true);
            shown = tab;
        }
    }
    ShowTab(shown);
    m_LoadingIcon->SetActive(false);
    m_ScrollListsVisibility->Object().SetOpacity(1);
    m_ScrollListsVisibility->SetTrigger("IN");
}

/// By hand and not in a row, since the order of the objects is needed for what lies on top.
void TravelJournalCollectablesSelector::LayOut(List& list) {
    ScrollRectHelper& pages = *list.m_ScrollRectHelper;
    // Half a view of room at both ends lets the first and the last item reach the middle. With a
    // view of 600, a spacing of 150 and three items, they stand at 300, 450 and 600, and the
    // content becomes 750 - 150 + 300 = 900 wide.
    const float margin = pages.Object().LocalRect().width / 2;
    float place = margin;
    for (const auto& element : list.m_Elements) {
        LayoutRect layout = element->Object().Layout();
        layout.m_Place.x = std::exchange(place, place + m_Spacing);
        element->Object().SetLayout(layout);
    }
    SceneObject& content = *pages.ScrollRect()->Content();
    LayoutRect layout = content.Layout();
    layout.m_Size.x = place - m_Spacing + margin;
    content.SetLayout(layout);

    pages.Setup();
    // Listeners are added here too, so this belongs to the one-time setup of a list and not to a
    // later refresh of its layout.
    pages.m_OnPanelChanged.Add({this, &TravelJournalCollectablesSelector::OnNewElementMoved});
    pages.m_OnRepositionComplete.Add({this, &TravelJournalCollectablesSelector::OnNewElementSelected});
    pages.ScrollRect()->m_ValueChanged.Add({this, [this](Vector2) { UpdateScrollListSize(); }});
}

void TravelJournalCollectablesSelector::SetUsersIcon(const Sprite& i_Picture) {
    for (const List& list : m_Lists)
        for (const auto& element : list.m_Elements)
            element->SetUser(i_Picture);
}

PassportElementView* TravelJournalCollectablesSelector::SelectedElement() {
    const List& list = ListOf(m_CurrentTab);
    const int position = list.m_ScrollRectHelper->CurrentPanel();
    // The helper's position is checked against the list, which gives null for an empty one;
    // callers must expect that.
    return position >= 0 && position < std::ssize(list.m_Elements) ? list.m_Elements[position].Get() : nullptr;
}

void TravelJournalCollectablesSelector::OnClickTab(int i_Tab) {
    // While either list is still being built the panel is busy and the click is dropped.
    if (!m_Panel->IsBusy())
        ShowTab(static_cast<TabType>(i_Tab));
}

void TravelJournalCollectablesSelector::ShowTab(TabType tab) {
    // Must be set first, as UpdateScrollListSize and OnNewElementSelected below work on the list
    // of the current tab.
    m_CurrentTab = tab;
    for (const List& list : m_Lists) {
        const bool isShown = &list == &ListOf(tab);
        list.m_Button->SetSelected(isShown);
        list.m_ScrollRectHelper->Object().SetActive(isShown);
    }
    ScrollRectHelper& pages = *ListOf(tab).m_ScrollRectHelper;
    pages.SetPanel(pages.CurrentPanel(), true);  // it may have been left on its way
    UpdateScrollListSize();
    OnNewElementSelected();
}

void TravelJournalCollectablesSelector::UpdateScrollListSize() {
    const List& list = ListOf(m_CurrentTab);
    const float middle = list.m_ScrollRectHelper->Object().WorldPosition().x;
    const auto remoteness = [&](const Ref<PassportElementView>& element) {
        // 0 in the middle, growing to 1 at MAX_DISTANCE and staying there: an item 130 away gets
        // 0.5, so it is midway between the two sizes and half as bright.
        return std::min(std::abs(element->Object().WorldPosition().x - middle) / MAX_DISTANCE, 1.0f);
    };
    // A copy is sorted, because the order of m_Elements itself is what panel positions refer to.
    auto elements = list.m_Elements;
    // Farthest first, so the item nearest to the middle gets the highest sibling index and lies on
    // top. A stable sort keeps items at equal distance, such as those beyond the edge, from
    // changing places.
    std::ranges::stable_sort(elements, std::greater(), remoteness);
    for (int i = 0; i < std::ssize(elements); ++i) {
        const float away = remoteness(elements[i]);
        elements[i]->Object().SetScale(Vector3(std::lerp(m_MaxSize, m_MinSize, away)));
        elements[i]->Object().SetSiblingIndex(i);
        elements[i]->UpdateShade(1 - away);
    }
}

void TravelJournalCollectablesSelector::OnNewElementMoved(int, int) {
    // With the button hidden, an item can't be applied through it while the carousel is moving on
    // to another.
    m_BtnApply->SetActive(false);
    m_Description->SetText("");
    m_City->SetText("");
}

void TravelJournalCollectablesSelector::OnNewElementSelected() {
    const PassportElementView* element = SelectedElement();
    if (!element)
        return OnNewElementMoved(0, 0);
    const WorldInfos* world = LevelManager::Instance()->GetWorld(element->GetWorldIndex());
    const std::string city = world ? world->GetName(false) : "";
    // Without a world there is no city to name, and the item's own description takes the place of
    // the template.
    const std::string whereItIsWon =
        world ? StringExtension::Replace(TextOf(m_UnlockText), "{0}", city) : element->GetDescription();
    m_City->SetText(city);
    const bool isInUse = element->GetIndex() == m_CurrentIndex;
    const std::string owned = isInUse ? TextOf(LocID::id_Passport_InUse) : "";
    // A locked item tells where it is won, an owned one only whether it is in use. The button is
    // left for items that are owned but not in use.
    m_Description->SetText(element->IsUnlocked() ? owned : whereItIsWon);
    m_BtnApply->SetActive(element->IsUnlocked() && !isInUse);
}

void TravelJournalCollectablesSelector::OnClickApply() {
    const PassportElementView* element = SelectedElement();
    if (!element || !element->IsUnlocked())
        return;
    m_CurrentIndex = element->GetIndex();
    m_OnClickApplyCallback(m_CurrentIndex);
    // m_CurrentIndex already has the new value, so this writes the text for an item in use and
    // hides the button.
    OnNewElementSelected();
    m_CurrentSelectionAnimator->SetTrigger("Apply");
}

}  // namespace voyage
