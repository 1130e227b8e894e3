#pragma once

#include <string>

#include "engine/scene/component.h"
#include "game/core/values/period.h"

namespace voyage {

class Image;
class Sprite;
class Text;

/// An icon on the bar over the maps that the live-operations service switches on for some time, with its picture and a
/// countdown. It reads its group of remote values whenever new ones come. The bar reports a tap.
class ButtonEvent : public Component {
public:
    explicit ButtonEvent(const std::string& group = "Hud Icon") : m_Prefix("Engagement.Event." + group + ".") {}

    void Describe(Members& members) override;

protected:
    void Started() override;
    void FrameStep() override;
    virtual void ReadValues();
    virtual Period ReadPeriod() const;
    virtual std::string GetTimerText(TimeSpan left) const;
    bool GetFlag(const char* name) const;

    const std::string m_Prefix;
    Ref<SceneObject> m_Visual;

private:
    void OnEventIconLoaded(Sprite i_Picture);

    Ref<SceneObject> m_TimerBackground;
    Ref<Text> m_TimerTxt;
    Ref<Image> m_EventBtnIcon;
    Period m_Period;
};

class ButtonEvent2 : public ButtonEvent {
public:
    ButtonEvent2() : ButtonEvent("Hud Icon2") {}
};

class ButtonEvent3 : public ButtonEvent {
public:
    ButtonEvent3() : ButtonEvent("Hud Icon3") {}
};

/// The icon that counts the days in a row on which the player came, and the time until midnight.
class ButtonDailyChallenge : public ButtonEvent {
public:
    ButtonDailyChallenge() : ButtonEvent("Daily Challenge HUD") {}

    void Describe(Members& members) override;

protected:
    void FrameStep() override;
    void ReadValues() override;
    Period ReadPeriod() const override;
    std::string GetTimerText(TimeSpan left) const override;

private:
    static std::string GetStreakCounterText();

    Ref<SceneObject> m_StreakBackground;
    Ref<Text> m_StreakTxt;
    bool m_DailyTimerEnabled = false;  ///< counts down to midnight, not to the end
    bool m_ShowStreakCounterText = false;
};

}  // namespace voyage
