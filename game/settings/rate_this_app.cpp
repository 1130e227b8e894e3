/*
 * Runs the rating dialogue: a tap is reported to the metrics manager and then leads to another
 * popup or to a page outside the game. A yes in the first popup opens the vote popup, a no opens
 * the feedback popup and hands it the message data. Leaving the vote popup without rating brings
 * up the ask-later popup, and the vote popup closes along with that one.
 */
#include "game/settings/rate_this_app.h"

#include <utility>

#include "engine/scene/scene_object.h"
#include "game/analytics/metrics_manager.h"
#include "game/core/run/application_settings.h"
#include "game/core/windows/window_manager.h"
#include "game/settings/support_mail.h"
#include "platform/device/device.h"

namespace voyage {
namespace {

using Rating = MetricsManager::Rating;

}  // namespace

void RateThisAppThanksPopup::Describe(Members& members) {
    Window::Describe(members);
    members.Method("OnClickAccept", &RateThisAppThanksPopup::OnClickAccept);
    members.Method("OnClickCancel", &RateThisAppThanksPopup::OnClickCancel);
}

// The showing itself is reported, with the local time and no rating. The taps that follow report
// their answer and leave the time out.
void RateThisAppThanksPopup::Started() {
    MetricsManager::Instance()->SetRatingAttribute(Rating::None, std::nullopt, DeviceClock::LocalNow());
}

void RateThisAppThanksPopup::OnClickAccept() {
    MetricsManager::Instance()->SetRatingAttribute(Rating::HIGH, std::nullopt, std::nullopt);
    MetricsManager::Instance()->TrackSurveyClick(false);
    WindowManager::Instance()->AddWindow(WindowID::RateThisAppVotePopup);
    Close();
}

void RateThisAppThanksPopup::OnClickCancel() {
    MetricsManager::Instance()->Send("Ask Again");
    MetricsManager::Instance()->SetRatingAttribute(Rating::LOW, true, std::nullopt);
    MetricsManager::Instance()->TrackSurveyClick(true);
    // The cast is unchecked, so the window opened under this id has to be a
    // RateThisAppFeedbackPopup. It needs the data to build its mail.
    const auto handOn = [this](Window* popup) { static_cast<RateThisAppFeedbackPopup*>(popup)->SetupPopup(m_Data); };
    WindowManager::Instance()->AddWindow(WindowID::RateThisAppFeedbackPopup, {this, handOn});
    Close();
}

// Back counts as a no. Once the popup is closing it does nothing more, or the answer would be
// reported twice.
bool RateThisAppThanksPopup::OnBackButton() {
    if (!IsClosing())
        OnClickCancel();
    return true;
}

void RateThisAppVotePopup::Describe(Members& members) {
    Window::Describe(members);
    members.Field("m_FxPanelIdle", m_FxPanelIdle);
    members.Method("OnClickRateNow", &RateThisAppVotePopup::OnClickRateNow);
}

// The idle effect is shown only between the end of the intro and the start of the outro.
void RateThisAppVotePopup::StateIntro_Exit() {
    m_FxPanelIdle->SetActive(true);
}

void RateThisAppVotePopup::StateOutro_Enter() {
    m_FxPanelIdle->SetActive(false);
    Window::StateOutro_Enter();
}

void RateThisAppVotePopup::OnClickRateNow() {
    MetricsManager::Instance()->Send("Rate Click");
    Close();
    Device::Get().OpenPage(ApplicationSettings::GetStorePageURL());
}

// Doesn't close yet: the question gets Close as its callback, and this popup goes when the
// question does, whichever answer is given.
void RateThisAppVotePopup::OnClickClose() {
    const auto closeWithIt = [this](Window* question) {
        static_cast<RateThisAppAskLaterPopup*>(question)->SetCallback({this, [this] { Close(); }});
    };
    WindowManager::Instance()->AddWindow(WindowID::RateThisAppAskLaterPopup, {this, closeWithIt});
}

void RateThisAppAskLaterPopup::Describe(Members& members) {
    Window::Describe(members);
    members.Method("OnClickAccept", &RateThisAppAskLaterPopup::OnClickAccept);
    members.Method("OnClickCancel", &RateThisAppAskLaterPopup::OnClickCancel);
}

void RateThisAppAskLaterPopup::Answer(bool mayAskAgain) {
    MetricsManager::Instance()->Send("Ask Again");
    MetricsManager::Instance()->SetRatingAttribute(Rating::None, mayAskAgain, std::nullopt);
    Close();
}

// The callback is taken out before it runs, so it is called at most once, even if Close is called
// again meanwhile.
void RateThisAppAskLaterPopup::Close(bool i_Instant) {
    std::exchange(m_Callback, {})();
    Window::Close(i_Instant);
}

// Back stands for the refusal, so it reports that the player may not be asked again.
bool RateThisAppAskLaterPopup::OnBackButton() {
    if (!IsClosing())
        OnClickCancel();
    return true;
}

void RateThisAppFeedbackPopup::Describe(Members& members) {
    Window::Describe(members);
    members.Method("OnClickConfirm", &RateThisAppFeedbackPopup::OnClickConfirm);
}

// Subject and address come from the message data, so SetupPopup has to run before the tap.
void RateThisAppFeedbackPopup::OnClickConfirm() {
    MetricsManager::Instance()->Send("Feedback Click");
    Device::Get().OpenPage(
        SupportMail::GetLink(m_Data["Feedback.Mail Subject"].AsText(), m_Data["Feedback.Mail"].AsText()) +
        SupportMail::GetSignature());
    Close();
}

}  // namespace voyage
