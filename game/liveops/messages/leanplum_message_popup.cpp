/*
 * Builds a promotional popup from the values of a message. SetLeanplumData first reads them into
 * sections and then asks for the background picture; once that has loaded, the texts are laid on
 * it and the pictures of the buttons and the timer are requested, each part being built when its
 * own picture arrives. Everything hangs from m_Background, so destroying it clears the old
 * message. The countdown starts with its picture and is then rewritten from FrameStep, while taps
 * pass the section's action on to DoAction.
 */
#include "game/liveops/messages/leanplum_message_popup.h"

#include <algorithm>

#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "game/analytics/metrics_manager.h"
#include "game/core/run/server_time.h"
#include "game/core/values/return_extensions.h"
#include "game/core/values/utility.h"
#include "game/core/widgets/event_button.h"
#include "game/liveops/inbox/inbox_manager.h"
#include "game/liveops/messages/message_period.h"

namespace voyage {
namespace {

// Stands outside the indices of m_Info_Buttons, so that CreateButton can tell the close button
// from the others.
constexpr int CLOSE_BUTTON = -1;
constexpr float BUTTON_TEXT_SIZE_MAX = 30;
const Vector2 BUTTON_TEXT_SIZE_OFFSET{20, 25};
constexpr float LARGEST_TEXT_SIZE = 200;
// Line height per unit of font size; CreateButton divides by it to find the font that fits.
constexpr float TEXT_LEADING = 1.2f;

/// Black when it is no colour.
Color ColorOf(const Json& value) {
    try {
        return Utility::GetColorFromString(value.AsText());
    } catch (const std::invalid_argument&) {
        return {0, 0, 0, 1};
    }
}

/// Hangs the middle of the object at a point of its parent, in fractions from the upper left.
void Place(SceneObject& object, Vector2 point, Vector2 size) {
    // The message measures down from the top, anchors measure up from the bottom: a point at
    // (0.83, 0.1) becomes the anchor (0.83, 0.9). With both anchors equal, the size is absolute
    // and does not stretch with the parent.
    const Vector2 anchor{point.x, 1 - point.y};
    object.SetLayout({.m_AnchorMin = anchor, .m_AnchorMax = anchor, .m_Size = size});
}

template <class T>
T& Copy(const Ref<T>& original, const std::string& name, SceneObject& parent) {
    T& copy = Instantiate(original, &parent);
    copy.Object().SetName(name);
    // Makes the copy visible even where the original is kept switched off as a mere pattern.
    copy.Object().SetActive(true);
    return copy;
}

}  // namespace

void LeanplumMessagePopup::Describe(Members& members) {
    Window::Describe(members);
    members.Field("m_Stage", m_Stage);
    members.Field("m_PlainBackground", m_PlainBackground);
    members.Field("m_PlainButton", m_PlainButton);
    members.Field("m_PlainTimer", m_PlainTimer);
    members.Field("m_TitleStyle", m_TitleStyle);
    members.Field("m_BodyStyle", m_BodyStyle);
    members.Field("m_ButtonStyle", m_ButtonStyle);
    members.Field("m_TimerStyle", m_TimerStyle);
    members.State("m_MessageID", m_MessageID);
    members.State("missingParamErrorCount", missingParamErrorCount);
    // These names are the ones given as strings when the clicks are hooked up, so they must be
    // changed together.
    members.Method("OnClickBtn", &LeanplumMessagePopup::OnClickBtn);
    members.Method("OnClickMoreInfo", &LeanplumMessagePopup::OnClickMoreInfo);
}

void LeanplumMessagePopup::SetLeanplumData(const Json& i_Data) {
    m_Data = i_Data;
    // Must come before the download, because OnBackgroundLoaded builds from the sections filled
    // here.
    SetPopupValuesFromLeanplum();
    InboxManager::Instance()->DownloadImage(m_Info_Background.m_UrlImage,
                                            {this, &LeanplumMessagePopup::OnBackgroundLoaded});
}

const Json& LeanplumMessagePopup::TryGetParam(const std::string& name) {
    // The comparison adds 1 for a missing name and 0 for one that is there.
    missingParamErrorCount += !m_Data.Has(name);
    return m_Data[name];
}

float LeanplumMessagePopup::GetFraction(const std::string& name) {
    // The message gives percent, the layout works in fractions: "Title.X Location Pct" of 50 reads
    // as 0.5.
    return TryGetParam(name + " Pct").AsFloat() / 100;
}

LeanplumMessagePopup::Section LeanplumMessagePopup::GetPlace(const std::string& prefix) {
    Section section;
    section.m_XPos = GetFraction(prefix + ".X Location");
    section.m_YPos = GetFraction(prefix + ".Y Location");
    return section;
}

LeanplumMessagePopup::Section LeanplumMessagePopup::GetText(const std::string& prefix) {
    Section section = GetPlace(prefix);
    // Read directly from m_Data, so a missing text, colour or size is not counted as an error. The
    // timer relies on this, as its template declares no text.
    section.m_Text = m_Data[prefix + ".Text"].AsText();
    section.m_TextColor = ColorOf(m_Data[prefix + ".Text Color"]);
    section.m_TextSize = m_Data[prefix + ".Text Size"].AsInt();
    return section;
}

LeanplumMessagePopup::Section LeanplumMessagePopup::GetButtonValues(const std::string& prefix) {
    Section section = GetText(prefix);
    section.m_Enabled = ReturnExtensions::ResultToBool(TryGetParam(prefix + ".Enabled"));
    section.m_Action = TryGetParam(prefix + ".Action");
    section.m_UrlImage = TryGetParam(prefix + ".Image").AsText();
    section.m_Scale = GetFraction(prefix + ".Scale");
    return section;
}

void LeanplumMessagePopup::SetPopupValuesFromLeanplum() {
    m_MessageID = TryGetParam("TrackingUID.Message UID").AsText();
    m_Info_Background = GetPlace("Background");
    m_Info_Background.m_UrlImage = TryGetParam("Background.Image").AsText();
    m_Info_Background.m_Scale = GetFraction("Background.Image Scale");
    m_Info_Title = GetText("Title");
    m_Info_Body = GetText("Body");
    m_Info_CloseButton = GetButtonValues("Close Button");
    // The names count from 1 with two digits, so index 0 is filled from "Button 01".
    for (std::size_t i = 0; i < m_Info_Buttons.size(); ++i)
        m_Info_Buttons[i] = GetButtonValues("Button 0" + std::to_string(i + 1));

    m_Info_MoreInfo = GetText("More Info");
    m_Info_MoreInfo.m_Enabled = ReturnExtensions::ResultToBool(TryGetParam("More Info.Enabled"));
    m_Info_MoreInfo.m_Action = TryGetParam("More Info.Action");
    // Only this text has a box of its own; the others keep the section's full width and height.
    m_Info_MoreInfo.m_Width = GetFraction("More Info.Width");
    m_Info_MoreInfo.m_Height = GetFraction("More Info.Height");

    m_Info_TimerVisual = GetText("Timer Formatting");
    m_Info_TimerVisual.m_Enabled = ReturnExtensions::ResultToBool(TryGetParam("Timer.Enabled"));
    m_Info_TimerVisual.m_UrlImage = TryGetParam("Timer Formatting.Image").AsText();
    m_Info_TimerVisual.m_Scale = GetFraction("Timer Formatting.Scale");
    // Merely fills the new texts until UpdateTimerTxt writes the time left, at the end of
    // OnTimerLoaded.
    m_Info_TimerVisual.m_Text = "Timer Time!";
}

void LeanplumMessagePopup::OnBackgroundLoaded(Sprite i_Picture) {
    if (m_Background)
        Destroy(*m_Background);
    // The old countdown texts were children of the destroyed background. With the list empty,
    // FrameStep leaves the timer alone until the new one is built.
    m_TimerTxt.clear();
    // Comes before all other parts, which use it as parent and take their sizes from its layout.
    m_Background = &CreateRawImage(m_PlainBackground, "Popup", *m_Stage, i_Picture, m_Info_Background).Object();
    CreateText(m_TitleStyle, "Title", m_Info_Title);
    CreateText(m_BodyStyle, "Body", m_Info_Body);
    if (m_Info_MoreInfo.m_Enabled)
        CreateText(m_BodyStyle, "MoreInfo", m_Info_MoreInfo)
            .Object()
            .AddComponent<EventButton>()
            .AddClick({Object(), "OnClickMoreInfo"});
    LoadPicture(m_Info_CloseButton,
                [this](Sprite picture) { CreateButton("Button_Close", picture, m_Info_CloseButton, CLOSE_BUTTON); });
    for (int i = 0; i < std::ssize(m_Info_Buttons); ++i)
        LoadPicture(m_Info_Buttons[i], [this, i](Sprite picture) {
            CreateButton("Button" + std::to_string(i), picture, m_Info_Buttons[i], i);
        });
    LoadPicture(m_Info_TimerVisual, [this](Sprite picture) { OnTimerLoaded(picture); });
}

void LeanplumMessagePopup::LoadPicture(const Section& section, const std::function<void(Sprite)>& build) {
    // A part that is switched off is neither downloaded nor built. The background is the
    // callback's target, which ties the callback to the message now shown.
    if (section.m_Enabled)
        InboxManager::Instance()->DownloadImage(section.m_UrlImage, {m_Background.Get(), build});
}

Image& LeanplumMessagePopup::CreateRawImage(const Ref<Image>& plain, const std::string& name, SceneObject& parent,
                                            const Sprite& picture, const Section& section) {
    Image& image = Copy(plain, name, parent);
    // Without a picture the copied plain image keeps its own sprite and size. The scale applies
    // either way: 400 by 200 at 0.5 becomes 200 by 100.
    const Vector2 size = picture ? picture.Size() : image.Object().Layout().m_Size;
    if (picture)
        image.SetSprite(picture);
    Place(image.Object(), {section.m_XPos, section.m_YPos}, size * section.m_Scale);
    return image;
}

Text& LeanplumMessagePopup::CreateText(const Ref<Text>& style, const std::string& name, const Section& section) {
    Text& text = Copy(style, name, *m_Background);
    // On a background of 600 by 800, a width of 0.5 and a height of 0.25 give a box of 300 by 200.
    Place(text.Object(), {section.m_XPos, section.m_YPos},
          m_Background->Layout().m_Size * Vector2(section.m_Width, section.m_Height));
    text.SetText(section.m_Text);
    text.SetColor(section.m_TextColor);
    text.SetFontSize(std::min<float>(section.m_TextSize, LARGEST_TEXT_SIZE));
    return text;
}

void LeanplumMessagePopup::CreateButton(const std::string& name, const Sprite& picture, const Section& section,
                                        int number) {
    SceneObject& button = CreateRawImage(m_PlainButton, name, *m_Background, picture, section).Object();
    button.Get<EventButton>()->AddClick(number == CLOSE_BUTTON ? MethodCall(Object(), "OnClickClose")
                                                               : MethodCall(Object(), "OnClickBtn", number));
    // A close picture that has loaded is expected to show its own mark; the cross serves the plain
    // button alone.
    button.Find("cross")->SetActive(number == CLOSE_BUTTON && !picture);
    if (section.m_Text.empty())
        return;
    Text& text = CreateText(m_ButtonStyle, name + "_Text", section);
    const Vector2 room = button.Layout().m_Size - BUTTON_TEXT_SIZE_OFFSET;
    // The text moves from the background to the button first, because the placing that follows is
    // relative to the parent.
    text.Object().SetParent(&button);
    Place(text.Object(), {0.5f, 0.5f}, room);
    // Replaces the message's own text size by what fits the height: a button 49 high leaves 24,
    // and 24 / 1.2 = 20. The lower limit covers buttons with less height than the margin.
    text.SetFontSize(std::clamp(room.y / TEXT_LEADING, 1.0f, BUTTON_TEXT_SIZE_MAX));
}

void LeanplumMessagePopup::OnTimerLoaded(Sprite i_Picture) {
    CreateRawImage(m_PlainTimer, "Timer", *m_Background, i_Picture, m_Info_TimerVisual);
    Section outline = m_Info_TimerVisual;
    outline.m_TextColor = ColorOf(m_Data["Timer Formatting.Text Outline Color"]);
    // The outline width is a share of the font size: 0.05 at size 30 shifts the copies by 1.5.
    const float width =
        m_Data["Timer Formatting.Text Outline Width"].AsFloat() * static_cast<float>(outline.m_TextSize);
    // Four copies in the outline colour, one moved towards each corner, make the rim; at width 0
    // they are left out.
    if (width > 0)
        for (const Vector2 way : {Vector2(-1, -1), Vector2(-1, 1), Vector2(1, -1), Vector2(1, 1)}) {
            Text& copy = CreateText(m_TimerStyle, "Timer_Outline", outline);
            copy.Object().SetPosition(copy.Object().Position() + Vector3(way * width, 0));
            m_TimerTxt.emplace_back(&copy);
        }
    // Created after its outline and added to the same list, so that all five texts change
    // together.
    m_TimerTxt.emplace_back(&CreateText(m_TimerStyle, "Timer_Text", m_Info_TimerVisual));
    // Read only now, so a countdown that starts at the current time begins when the timer appears,
    // not when the message was set.
    m_Period = ReadMessagePeriod(m_Data, "Timer.", true);
    UpdateTimerTxt();
}

void LeanplumMessagePopup::UpdateTimerTxt() {
    const TimeSpan left = m_Period.Left(ServerTime::UtcNow());
    for (const Ref<Text>& text : m_TimerTxt)
        text->SetText(Utility::GetTimeAsString(left));
    if (left == TimeSpan())
        MetricsManager::Instance()->TrackPromoTimerExpire(m_Data["Timer.Promo Timer UID"].AsText());
}

void LeanplumMessagePopup::FrameStep() {
    Window::FrameStep();
    // Unscaled time keeps the countdown running while the game's time is slowed or stopped.
    m_UpdateTimer += Time::UnscaledDelta();
    if (m_TimerTxt.empty() || m_UpdateTimer < 1)
        return;
    m_UpdateTimer = 0;
    UpdateTimerTxt();
}

}  // namespace voyage
