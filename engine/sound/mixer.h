#pragma once

#include <deque>
#include <map>
#include <string>
#include <string_view>

#include "engine/scene/members.h"

namespace pugi {
class xml_node;
}

namespace voyage {

/// Sources that are loud or silent together. Groups live as long as the engine.
struct MixerGroup {
    std::string m_Name;
    std::string m_Parameter;  ///< names its exposed volume; empty when it has none
    float m_Level = 0;        ///< in dB, unless a snapshot says otherwise
    const MixerGroup* m_Parent = nullptr;
};
/// Null when there is none of that name.
const MixerGroup* FindMixerGroup(std::string_view name);
const ValueType& TypeOf(const MixerGroup* const*);

/// How loud each group is. Its own level, its exposed volume and the same of the groups around it add up in dB; -80 is
/// silence. Read from content/sounds/mixer.xml, it lives as long as the sound player.
class Mixer {
public:
    Mixer();

    const MixerGroup* Find(std::string_view group) const;
    /// The factor that the volume of the group's sources is multiplied with.
    float Gain(const MixerGroup* group) const;

    /// An unknown parameter changes nothing.
    void SetParameter(std::string_view name, float decibels);
    float Parameter(std::string_view name) const;
    /// Goes over to other levels of the groups; an unknown snapshot changes nothing.
    void SetSnapshot(std::string_view name, float seconds);
    void Step(float seconds);

private:
    using Levels = std::map<std::string, float, std::less<>>;

    void ReadGroup(const pugi::xml_node& node, const MixerGroup* parent);

    std::deque<MixerGroup> m_Groups;
    std::map<std::string, Levels, std::less<>> m_Snapshots;  ///< each with the level of every group
    Levels m_Parameters;
    Levels m_Levels;
    std::string m_Snapshot;
    float m_TimeLeft = 0;  ///< until its levels are reached
};

}  // namespace voyage
