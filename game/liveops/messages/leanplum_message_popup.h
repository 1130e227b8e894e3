#pragma once

#include <array>
#include <optional>
#include <string>
#include <vector>

#include "engine/data/json.h"
#include "game/core/values/period.h"
#include "game/core/windows/window.h"

namespace voyage {

class Image;
class Sprite;
class Text;

/// A promotional message, all of whose layout comes with it: a picture, and on that texts, buttons and a countdown,
/// each placed by percentages. Every button has an action, which is reported.
class LeanplumMessagePopup : public Window {
public:
    /// Takes the place of what it has shown so far.
    void SetLeanplumData(const Json& i_Data);
    /// An object with the action's "__name__" and its arguments.
    void DoAction(const Json& i_Action);

    void Describe(Members& members) override;

protected:
    void FrameStep() override;
    void StateOutro_Exit() override;

private:
    /// One thing on the message. Place and size are fractions of what it lies on, from the upper left.
    struct Section {
        std::string m_UrlImage, m_Text;
        Color m_TextColor{0, 0, 0, 1};
        int m_TextSize = 0;
        Json m_Action;
        float m_Scale = 1;
        float m_XPos = 0, m_YPos = 0;
        float m_Width = 1, m_Height = 1;
        bool m_Enabled = false;
    };
    /// What an action's handler gets: its arguments with their defaults, and what it adds to the report.
    struct Action {
        Json m_Arguments, m_Report;

        std::string Text(const char* argument) const { return m_Arguments[argument].AsText(); }
    };
    struct ActionKind;
    static const std::vector<ActionKind>& ActionKinds();

    /// A missing one is counted, and reads as a none.
    const Json& TryGetParam(const std::string& name);
    float GetFraction(const std::string& name);
    Section GetPlace(const std::string& prefix);
    Section GetText(const std::string& prefix);
    Section GetButtonValues(const std::string& prefix);
    void SetPopupValuesFromLeanplum();

    void OnBackgroundLoaded(Sprite i_Picture);
    /// The callback is dropped when another message has come meanwhile.
    void LoadPicture(const Section& section, const std::function<void(Sprite)>& build);
    static Image& CreateRawImage(const Ref<Image>& plain, const std::string& name, SceneObject& parent,
                                 const Sprite& picture, const Section& section);
    Text& CreateText(const Ref<Text>& style, const std::string& name, const Section& section);
    void CreateButton(const std::string& name, const Sprite& picture, const Section& section, int number);
    void OnTimerLoaded(Sprite i_Picture);
    void UpdateTimerTxt();

    void OnClickClose() override { DoAction(m_Info_CloseButton.m_Action); }
    void OnClickBtn(int i_Number) { DoAction(m_Info_Buttons.at(i_Number).m_Action); }
    void OnClickMoreInfo() { DoAction(m_Info_MoreInfo.m_Action); }

    void DoActionActClose(Action& action);
    void DoActionOpenURL(Action& action);
    void DoActionEmail(Action& action);
    void DoActionReward(Action& action);
    void DoActionRateApp(Action& action);
    void DoActionWatchV4VC(Action& action);
    void DoActionFacebookConnect(Action& action);
    void DoActionFacebookInvite(Action& action);
    /// For a button that has nothing to do but to give its reward: as long as that lies over the message, it stays.
    void CloseUnlessRewarded();
    void DoActionPurchase(Action& action);
    void DoActionOpenGameLocation(Action& action);
    /// False when it is given only once and has been. The location opens when the reward has been shown.
    bool GiveReward(const Action& action, bool isOneTime = true, std::string location = {});

    // What the parts are made from; the plain pictures stand in for those that don't come.
    Ref<SceneObject> m_Stage;
    Ref<Image> m_PlainBackground, m_PlainButton, m_PlainTimer;
    Ref<Text> m_TitleStyle, m_BodyStyle, m_ButtonStyle, m_TimerStyle;

    Json m_Data;
    int missingParamErrorCount = 0;
    std::string m_MessageID;
    Section m_Info_Background, m_Info_Title, m_Info_Body, m_Info_CloseButton, m_Info_MoreInfo, m_Info_TimerVisual;
    std::array<Section, 4> m_Info_Buttons;

    Ref<SceneObject> m_Background;
    std::vector<Ref<Text>> m_TimerTxt;  ///< the copies that make its outline, then the countdown itself
    Period m_Period;                    ///< of the countdown
    float m_UpdateTimer = 0;
    std::optional<Json> m_CloseActionMetricValues;  ///< reported when the popup has closed
};

}  // namespace voyage
