#pragma once

#include <vector>

#include "engine/draw/sprite.h"
#include "game/core/windows/service_sheet.h"
#include "platform/social/social_sheets.h"

namespace voyage {

class Image;
class Text;
class TextInput;

/// Shows the questions of the social network as the sheets below.
class SocialSheetWindows : public SocialSheets {
public:
    void AskWhoSignsIn(const std::vector<SocialProfile>& profiles,
                       std::function<void(const SignInChoice&)> answer) override;
    void AskToPublish(std::function<void(bool)> answer) override;
    void AskWhomToInvite(const std::string& title, const std::string& message,
                         const std::vector<SocialProfile>& profiles, std::function<void(const Ids&)> answer) override;
};

/// One profile on a sheet. A tap ticks it, or takes the tick away.
class ProfileLine : public Component {
public:
    void Show(const SocialProfile& profile, const Callback<>& tapped);
    const std::string& Id() const { return m_Id; }
    bool IsChosen() const;

    void Describe(Members& members) override;

private:
    void OnClick();

    Ref<Image> m_Picture;
    Ref<Text> m_Name, m_Notification;
    Ref<SceneObject> m_Tick;
    std::string m_Id;
    Callback<> m_Tapped;
};

/// A sheet that lists profiles.
class ProfileSheet : public ServiceSheet {
public:
    void Describe(Members& members) override;

protected:
    void List(const std::vector<SocialProfile>& profiles);
    SocialSheets::Ids Chosen() const;
    virtual void OnChoiceChanged() = 0;

private:
    Ref<ProfileLine> m_LinePrefab;
    Ref<SceneObject> m_Lines;
    Ref<SceneObject> m_Nobody;
};

/// The player says who he is: one of the profiles, or a new one with a name and a portrait.
class SignInSheet : public ProfileSheet {
public:
    void Show(const std::vector<SocialProfile>& profiles, const Callback<const SocialSheets::SignInChoice&>& answer);
    /// From a new profile back to the others.
    bool OnBackButton() override;

    void Describe(Members& members) override;

private:
    void OnChoiceChanged() override { Close(); }
    void ShowNewProfile(bool isShown);
    void OnClickPortrait(int index);
    void OnNameChanged(std::string name);
    void OnClickCreate();
    void Ended() override;

    Ref<SceneObject> m_ListPage, m_NewPage;
    Ref<TextInput> m_NameField;
    std::vector<Ref<Image>> m_Portraits;
    Ref<SceneObject> m_Mark;  ///< lies on the portrait that is chosen
    Ref<Text> m_ComesAlong;
    Ref<Text> m_Taken;  ///< says why the button is grey
    Ref<EventButton> m_CreateButton;
    std::vector<std::string> m_TakenNames;
    Sprite m_Portrait;
    SocialSheets::SignInChoice m_Choice;
    Callback<const SocialSheets::SignInChoice&> m_Answer;
};

/// The player ticks those whom he invites.
class InviteSheet : public ProfileSheet {
public:
    void Show(const std::string& title, const std::string& message, const std::vector<SocialProfile>& profiles,
              const Callback<const SocialSheets::Ids&>& answer);

    void Describe(Members& members) override;

private:
    void OnChoiceChanged() override;
    void OnClickInvite();
    void Ended() override { m_Answer(m_Invited); }

    Ref<Text> m_Title, m_Message;
    Ref<EventButton> m_InviteButton;
    SocialSheets::Ids m_Invited;
    Callback<const SocialSheets::Ids&> m_Answer;
};

/// May the game publish on the player's profile?
class PublishSheet : public ServiceSheet {
public:
    void Show(const Callback<bool>& answer) { m_Answer = answer; }

    void Describe(Members& members) override;

private:
    void OnClickAllow();
    void Ended() override { m_Answer(m_IsAllowed); }

    bool m_IsAllowed = false;
    Callback<bool> m_Answer;
};

}  // namespace voyage
