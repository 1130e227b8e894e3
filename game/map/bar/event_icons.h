#pragma once

#include <optional>
#include <string>

#include "engine/data/date.h"
#include "engine/scene/component.h"

namespace voyage {

class Image;
class Sprite;
class Text;

/// An icon on the bar over the maps that the live-operations service switches on for some time, with its picture and a
/// countdown. It reads its group of remote values whenever new ones come. The bar reports a tap.
class TimedIcon : public Component {
public:
    void Describe(Members& members) override;

protected:
    explicit TimedIcon(std::string group) : m_Prefix("Engagement.Event." + group + ".") {}

    void Started() override;
    virtual void ReadValues();
    /// Sets start and end; false when a date cannot be read, and the icon stays away.
    virtual bool ReadTimes() = 0;
    bool IsInsideItsTime() const;
    bool GetFlag(const char* name) const;
    /// In UTC.
    std::optional<DateTime> GetDate(const char* name) const;

    Ref<SceneObject> m_Visual, m_TimerBackground;
    Ref<Text> m_TimerTxt;
    DateTime m_StartTime, m_EndTime;  ///< UTC; both belong to its time
    bool m_ShowTimerText = false;

private:
    void OnEventIconLoaded(Sprite i_Picture);

    std::string m_Prefix;
    Ref<Image> m_EventBtnIcon;
};

/// The icon of an event, which goes when its time is over.
class ButtonEvent : public TimedIcon {
public:
    explicit ButtonEvent(const char* group = "Hud Icon") : TimedIcon(group) {}

protected:
    void FrameStep() override;
    bool ReadTimes() override;
    /// Until the written end, read as if it were UTC.
    virtual TimeSpan GetTimeLeft() const;
};

class ButtonEvent2 : public ButtonEvent {
public:
    ButtonEvent2() : ButtonEvent("Hud Icon2") {}

protected:
    TimeSpan GetTimeLeft() const override;
};

class ButtonEvent3 : public ButtonEvent {
public:
    ButtonEvent3() : ButtonEvent("Hud Icon3") {}

protected:
    TimeSpan GetTimeLeft() const override;
};

/// The icon that counts the days in a row on which the player came, and the time until midnight.
class ButtonDailyChallenge : public TimedIcon {
public:
    ButtonDailyChallenge() : TimedIcon("Daily Challenge HUD") {}

    void Describe(Members& members) override;

protected:
    void ReadValues() override;
    void FrameStep() override;
    bool ReadTimes() override;

private:
    std::string GetCalculatedTimerText() const;
    static std::string GetStreakCounterText();

    Ref<SceneObject> m_StreakBackground;
    Ref<Text> m_StreakTxt;
    bool m_DailyTimerEnabled = false;  ///< counts down to midnight, not to the end
    bool m_ShowStreakCounterText = false;
};

}  // namespace voyage
