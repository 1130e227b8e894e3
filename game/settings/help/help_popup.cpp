/*
 * Switches the help between its list of sections and one opened section. `Created` makes a button
 * for each section and may open one directly, `OnClickSection` builds a section from the template,
 * and `ShowList` destroys it again. `m_CurrentSection` tells which view is on: it is null while
 * the list shows. The arrows follow the section's pager, at once after a click and otherwise a few
 * times a second.
 */
#include "game/settings/help/help_popup.h"

#include <utility>

#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"
#include "engine/ui/text.h"
#include "game/core/widgets/scroll_rect_helper.h"
#include "game/liveops/leanplum_manager.h"
#include "game/settings/help/help_section.h"

namespace voyage {
namespace {

constexpr float DELAY_BEFORE_CHANGING_ARROW = 0.25f;  // seconds; they would flicker while pages are dragged

}  // namespace

void HelpPopup::Describe(Members& members) {
    Window::Describe(members);
    members.Field("m_HelpData", m_HelpData);
    members.Field("m_SectionButtonTemplate", m_SectionButtonTemplate);
    members.Field("m_SectionTemplate", m_SectionTemplate);
    members.Field("m_GeneralView", m_GeneralView);
    members.Field("m_HelpView", m_HelpView);
    members.Field("m_BtnPrevious", m_BtnPrevious);
    members.Field("m_BtnNext", m_BtnNext);
    members.Field("m_TitleHelp", m_TitleHelp);
    members.Method("OnClickPrevious", &HelpPopup::OnClickPrevious);
    members.Method("OnClickNext", &HelpPopup::OnClickNext);
}

void HelpPopup::Created() {
    Window::Created();
    ShowList();
    // Taking the name empties it, so the wish holds for one opening and the next one starts with
    // the list. A name that fits no section leaves the list open.
    const std::string wanted = std::exchange(*m_StartWithSection, {});
    for (const HelpData& data : m_HelpData) {
        // The callback keeps a reference into `m_HelpData`, so that vector must not change while
        // the buttons live.
        Instantiate(m_SectionButtonTemplate, m_GeneralView.Get()).Setup(data, {this, [this, &data] {
                                                                                   OnClickSection(data);
                                                                               }});
        if (data.m_SectionName == wanted) {
            // Makes `OnClickClose` close the popup instead of going back to a list that the player
            // never saw.
            m_HasList = false;
            OnClickSection(data);
        }
    }
}

void HelpPopup::ShowList() {
    m_TitleHelp->SetText(Remote<std::string>("Help.Title"));
    m_GeneralView->SetActive(true);
    m_HelpView->SetActive(false);
    // The member is cleared before the object is destroyed, so `FrameStep` finds no section and
    // doesn't ask a dead pager.
    if (const auto section = std::exchange(m_CurrentSection, nullptr))
        Destroy(section->Object());
}

// Overwrites `m_CurrentSection` without destroying the old one, so it counts on `ShowList` having
// cleared it. The hidden list keeps a second button from being clicked meanwhile.
void HelpPopup::OnClickSection(const HelpData& i_Data) {
    m_TitleHelp->SetText(i_Data.GetTitle());
    m_GeneralView->SetActive(false);
    m_HelpView->SetActive(true);
    m_CurrentSection = &Instantiate(m_SectionTemplate, m_HelpView.Get());
    m_CurrentSection->Object().SetSiblingIndex(0);  // below the arrows
    // Must come before the arrows are checked, because it makes the pages and sets the pager up.
    m_CurrentSection->Setup(i_Data);
    CheckArrowBtn();
}

void HelpPopup::FrameStep() {
    Window::FrameStep();
    // Unscaled time keeps the arrows going when the game's time is slowed or stopped. At 60 frames
    // a second the check comes about every 15 frames.
    m_DelayChange -= Time::UnscaledDelta();
    if (m_CurrentSection && m_DelayChange <= 0)
        CheckArrowBtn();
}

// Needs an open section. It also restarts the delay, so a click puts off the next check. With
// three pages, the first shows just the next arrow, the middle one both, and the last just the
// previous one.
void HelpPopup::CheckArrowBtn() {
    m_DelayChange = DELAY_BEFORE_CHANGING_ARROW;
    const ScrollRectHelper& pager = *m_CurrentSection->Pager();
    m_BtnPrevious->SetActive(pager.CurrentPanel() > 0);
    // `HasElement` keeps the arrow away in a section without pages.
    m_BtnNext->SetActive(pager.HasElement() && !pager.IsAtLastItem());
}

void HelpPopup::OnClickPrevious() {
    m_CurrentSection->Pager()->GoToPrevious();
    CheckArrowBtn();
}

void HelpPopup::OnClickNext() {
    m_CurrentSection->Pager()->GoToNext();
    CheckArrowBtn();  // at once: behind the last page comes the first, and who taps twice would see it again
}

// From a section opened through the list the first press leads back and the second closes.
// `IsClosing` keeps further presses from closing it again.
void HelpPopup::OnClickClose() {
    if (m_CurrentSection && m_HasList)
        ShowList();
    else if (!IsClosing())
        Close();
}

}  // namespace voyage
