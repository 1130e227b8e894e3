#pragma once

#include <string>
#include <vector>

#include "engine/base/callback.h"
#include "engine/draw/sprite.h"
#include "engine/scene/component.h"

namespace voyage {

class Animator;
class PassportElementView;
class ScrollRectHelper;
class Tab;
class Text;
class TravelJournalBasePanel;
struct UnlockableInfo;

/// One carousel of the collection, for decks or for frames. It has a list for the regular ones and one for the special
/// ones, each snapping to the item in its middle; it says where that one is won, or offers to use it.
class TravelJournalCollectablesSelector : public Component {
public:
    enum class TabType { Normal, Special };

    /// The first callback hears which item the player has chosen; with the second the picture of the one in use
    /// changes.
    void Init(TravelJournalBasePanel& i_Panel, const Callback<int>& i_ApplyCallback, const Callback<>& i_Show);
    /// Other tabs of the journal may give the player items, and put one to use.
    void Refresh(int i_CurrentIndex);
    void CreateElement(int i_WorldIndex, int i_Index, const UnlockableInfo& i_Info);
    /// When all items are there: shows the lists, at that item or else at the first.
    void SetupScrollRect(int i_TargetIndex);
    void SetUsersIcon(const Sprite& i_Picture);

    void Describe(Members& members) override;

private:
    struct List : Record {
        Ref<Tab> m_Button;
        Ref<ScrollRectHelper> m_ScrollRectHelper;
        std::vector<Ref<PassportElementView>> m_Elements;

        void Describe(Members& members) override;
    };

    List& ListOf(TabType tab) { return m_Lists.at(static_cast<std::size_t>(tab)); }
    /// The one in the middle; null in an empty list.
    PassportElementView* SelectedElement();
    void LayOut(List& list);
    void OnClickTab(int i_Tab);
    void ShowTab(TabType tab);
    void UpdateScrollListSize();
    void OnNewElementMoved(int, int);
    void OnNewElementSelected();
    void OnClickApply();
    void OnApplyChanges() { m_ShowCallback(); }

    std::vector<List> m_Lists;  ///< by `TabType`
    Ref<PassportElementView> m_ElementPrefab;
    float m_Spacing = 0;  ///< from one item to the next
    float m_MinSize = 1;
    float m_MaxSize = 1;
    Ref<SceneObject> m_BtnApply;
    Ref<Animator> m_CurrentSelectionAnimator;
    Ref<Animator> m_ScrollListsVisibility;
    Ref<SceneObject> m_LoadingIcon;
    Ref<Text> m_Description;
    Ref<Text> m_City;
    std::string m_UnlockText;  ///< a text id; it takes the name of a city

    Ref<TravelJournalBasePanel> m_Panel;
    TabType m_CurrentTab = TabType::Normal;
    int m_CurrentIndex = 0;  ///< of the item in use
    Callback<int> m_OnClickApplyCallback;
    Callback<> m_ShowCallback;
};

}  // namespace voyage
