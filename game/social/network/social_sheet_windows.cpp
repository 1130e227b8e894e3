/*
 * Turns the network's three questions into sheets and hands the player's reply back through a
 * callback. Each question opens its own sheet, which keeps the callback and calls it from Ended
 * with whatever the clicks have stored by then. The two sheets that list profiles share
 * ProfileSheet: List makes a line per profile, a tap changes the line's tick and then reports to
 * OnChoiceChanged, and Chosen reads the ticks back from the lines. When signing in the first tap
 * closes the sheet, while for invitations the ticks gather until the button is clicked.
 */
#include "game/social/network/social_sheet_windows.h"

#include <algorithm>

#include "engine/content/content.h"
#include "engine/data/markup.h"
#include "engine/data/names.h"
#include "engine/draw/picture.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "engine/ui/text_input.h"
#include "game/core/widgets/event_button.h"
#include "game/player/level_manager.h"
#include "game/social/facebook_manager.h"
#include "game/social/login_manager.h"
#include "game/storage/loc_id.h"
#include "game/storage/localization_manager.h"

namespace voyage {
namespace {

/// The network that asks ends with its manager.
Linked* Asker() {
    return FacebookManager::Instance().Get();
}

/// Where the game of this device's guest stands, which becomes the game of a new profile. Empty without one.
std::string GameThatComesAlong() {
    const auto login = LoginManager::Instance();
    const Json* progression = login->m_GuestSaveGame.Find("ProgressionData");
    if (!progression || login->m_LoginData.GuestKey().empty())
        return {};
    const auto levels = LevelManager::Instance();
    // The guest's save is read into a LevelData of its own; LevelManager is asked only about the
    // worlds themselves.
    LevelData saved;
    saved.FBDeserialize(*progression);
    // These stay when no level has been won.
    int city = 1, level = 1;
    // Each match overwrites the one before, so the last world in the list with a completion star
    // decides. Worlds that are still coming soon are passed over. With 12 such stars in city 3 the
    // result is city 3, level 13.
    for (const WorldInfos& world : saved.m_WorldInfos)
        if (const int won = world.GetStarsFlagAmmount(LevelInfos::StarFlag::CompletionStar, false);
            won > 0 && !levels->GetWorld(world.m_Index)->m_IsComingSoon) {
            city = world.m_Index;
            level = won + 1;
        }
    const WorldInfos* reached = levels->GetWorld(city);
    // A finished city has no level after its last. With 20 of 20 levels won in city 3, level is 21
    // here: it becomes level 1 of city 4 if that city exists and is open, else level 20 of city 3.
    if (level > reached->LevelCount(false)) {
        const WorldInfos* next = levels->GetWorld(city + 1);
        const bool isNextOpen = next && !next->m_IsComingSoon;
        level = isNextOpen ? 1 : reached->LevelCount(false);
        reached = isNextOpen ? next : reached;
    }
    return TextOf(LocID::id_SocialSheet_ComesAlong, {reached->GetName(false), std::to_string(level)});
}

}  // namespace

void SocialSheetWindows::AskWhoSignsIn(const std::vector<SocialProfile>& profiles,
                                       std::function<void(const SignInChoice&)> answer) {
    ServiceSheet::Open<SignInSheet>(WindowID::SignInSheet).Show(profiles, {Asker(), answer});
}

void SocialSheetWindows::AskToPublish(std::function<void(bool)> answer) {
    ServiceSheet::Open<PublishSheet>(WindowID::PublishSheet).Show({Asker(), answer});
}

void SocialSheetWindows::AskWhomToInvite(const std::string& title, const std::string& message,
                                         const std::vector<SocialProfile>& profiles,
                                         std::function<void(const Ids&)> answer) {
    // In this case no sheet opens, and the answer runs before this call returns.
    if (!LoginManager::Instance()->IsLoggedInWithFacebook())  // he has left while they were listed
        return answer({});
    ServiceSheet::Open<InviteSheet>(WindowID::InviteSheet).Show(title, message, profiles, {Asker(), answer});
}

void ProfileLine::Describe(Members& members) {
    members.Field("m_Picture", m_Picture);
    members.Field("m_Name", m_Name);
    members.Field("m_Notification", m_Notification);
    members.Field("m_Tick", m_Tick);
    members.Method("OnClick", &ProfileLine::OnClick);
}

// Name and notification are set at once, the picture only when the download calls back. Until then
// m_Picture keeps what it had.
void ProfileLine::Show(const SocialProfile& profile, const Callback<>& tapped) {
    m_Id = profile.m_Id;
    m_Tapped = tapped;
    m_Name->SetText(profile.m_Name);
    m_Notification->SetText(profile.m_Notification);
    m_Notification->Object().SetActive(!profile.m_Notification.empty());
    FacebookManager::Instance()->DownloadPic(profile.m_PictureLink,
                                             {this, [this](Sprite picture) { m_Picture->SetSprite(picture); }});
}

bool ProfileLine::IsChosen() const {
    return m_Tick->IsActiveSelf();
}

// The tick must change before m_Tapped runs, since the sheet may read the ticks at once, as
// InviteSheet does to set its button.
void ProfileLine::OnClick() {
    m_Tick->SetActive(!IsChosen());
    m_Tapped();
}

// The derived sheets have to call this from their own Describe: these three fields are private
// here, so they cannot name them themselves.
void ProfileSheet::Describe(Members& members) {
    ServiceSheet::Describe(members);
    members.Field("m_LinePrefab", m_LinePrefab);
    members.Field("m_Lines", m_Lines);
    members.Field("m_Nobody", m_Nobody);
}

// Only adds lines and removes none, so a second call would list the profiles twice.
void ProfileSheet::List(const std::vector<SocialProfile>& profiles) {
    m_Nobody->SetActive(profiles.empty());
    for (const SocialProfile& profile : profiles)
        Instantiate(m_LinePrefab, m_Lines.Get()).Show(profile, {this, &ProfileSheet::OnChoiceChanged});
}

// The ticks themselves are the only record of the choice. Nothing is cached, so each call walks
// the lines below m_Lines, the same parent under which List puts them.
SocialSheets::Ids ProfileSheet::Chosen() const {
    SocialSheets::Ids ids;
    for (const ProfileLine* line : m_Lines->GetAllBelow<ProfileLine>(true))
        if (line->IsChosen())
            ids.push_back(line->Id());
    return ids;
}

void SignInSheet::Describe(Members& members) {
    ProfileSheet::Describe(members);
    members.Field("m_ListPage", m_ListPage);
    members.Field("m_NewPage", m_NewPage);
    members.Field("m_NameField", m_NameField);
    members.Field("m_Portraits", m_Portraits);
    members.Field("m_Mark", m_Mark);
    members.Field("m_ComesAlong", m_ComesAlong);
    members.Field("m_Taken", m_Taken);
    members.Field("m_CreateButton", m_CreateButton);
    members.Method("ShowNewProfile", &SignInSheet::ShowNewProfile);
    members.Method("OnClickPortrait", &SignInSheet::OnClickPortrait);
    members.Method("OnClickCreate", &SignInSheet::OnClickCreate);
}

void SignInSheet::Show(const std::vector<SocialProfile>& profiles,
                       const Callback<const SocialSheets::SignInChoice&>& answer) {
    m_Answer = answer;
    List(profiles);
    for (const SocialProfile& profile : profiles)
        m_TakenNames.push_back(profile.m_Name);
    // Listens before the first OnNameChanged below, which sets the button and the notice for a
    // field that nobody has typed in yet.
    m_NameField->m_ValueChanged.Add({this, &SignInSheet::OnNameChanged});
    m_NameField->m_Entered.Add({m_CreateButton.Get(), &EventButton::ApplyClick});
    OnNameChanged({});
    m_ComesAlong->SetText(GameThatComesAlong());
    // The portrait chosen at first moves on with the number of profiles: 7 profiles and 5
    // portraits give index 2. The sheet needs at least one portrait, as the remainder by zero is
    // undefined.
    OnClickPortrait(static_cast<int>(profiles.size() % m_Portraits.size()));
}

void SignInSheet::ShowNewProfile(bool isShown) {
    m_ListPage->SetActive(!isShown);
    m_NewPage->SetActive(isShown);
    m_NameField->SetFocused(isShown);
}

// Only an open page for a new profile is handled here. On the list, or once the sheet is closing,
// the base class decides.
bool SignInSheet::OnBackButton() {
    if (!m_NewPage->IsActiveSelf() || IsClosing())
        return ProfileSheet::OnBackButton();
    ShowNewProfile(false);
    return true;
}

// The index counts from 0 in the order of m_Portraits; one outside it makes at() throw. The mark
// is moved by making it a child of the portrait.
void SignInSheet::OnClickPortrait(int index) {
    const Image& portrait = *m_Portraits.at(static_cast<std::size_t>(index));
    m_Portrait = portrait.GetSprite();
    m_Mark->SetParent(&portrait.Object());
}

// Judges the name without its markup, just as OnClickCreate stores it, so the name that is checked
// is the name that is kept.
void SignInSheet::OnNameChanged(std::string name) {
    name = Markup::Strip(name);
    const bool isEmpty = LookAlike(name, "");
    // An empty name is left out, so that it greys the button without also showing that the name is
    // taken.
    const bool isTaken =
        !isEmpty && std::ranges::any_of(m_TakenNames, [&](const std::string& taken) { return LookAlike(name, taken); });
    m_Taken->Object().SetActive(isTaken);
    m_CreateButton->SetDisabled(isEmpty || isTaken);
}

// The choice is filled before Close, because Ended passes it on.
void SignInSheet::OnClickCreate() {
    m_Choice.m_NewName = Markup::Strip(m_NameField->GetText());
    // The choice carries the content of the picture's file, not the sprite. If the file cannot be
    // read, the profile is still created, with nothing as its portrait.
    m_Choice.m_NewPortrait = Content::Read(m_Portrait.GetPicture()->m_File).value_or("");
    Close();
}

// A tap on a line closes the sheet, so the first ticked id is the one tapped. With neither a tap
// nor a new profile, the answer is the choice as it was constructed.
void SignInSheet::Ended() {
    if (const SocialSheets::Ids chosen = Chosen(); !chosen.empty())
        m_Choice.m_Id = chosen.front();
    m_Answer(m_Choice);
}

void InviteSheet::Describe(Members& members) {
    ProfileSheet::Describe(members);
    members.Field("m_Title", m_Title);
    members.Field("m_Message", m_Message);
    members.Field("m_InviteButton", m_InviteButton);
    members.Method("OnClickInvite", &InviteSheet::OnClickInvite);
}

void InviteSheet::Show(const std::string& title, const std::string& message, const std::vector<SocialProfile>& profiles,
                       const Callback<const SocialSheets::Ids&>& answer) {
    m_Answer = answer;
    // The message decides for both texts: without one, a given title is ignored too and the sheet
    // keeps its own wording.
    if (!message.empty()) {
        m_Title->SetText(title);
        m_Message->SetText(message);
    }
    List(profiles);
    // No line has been tapped yet, so the button gets its first state here.
    OnChoiceChanged();
}

void InviteSheet::OnChoiceChanged() {
    m_InviteButton->SetDisabled(Chosen().empty());
}

// The ticks are copied only on this click. If the sheet ends in another way, m_Invited is still
// empty and nobody is invited, whatever is ticked.
void InviteSheet::OnClickInvite() {
    m_Invited = Chosen();
    Close();
}

void PublishSheet::Describe(Members& members) {
    ServiceSheet::Describe(members);
    members.Method("OnClickAllow", &PublishSheet::OnClickAllow);
}

// The only place that sets the flag, so an end without this click answers false.
void PublishSheet::OnClickAllow() {
    m_IsAllowed = true;
    Close();
}

}  // namespace voyage
