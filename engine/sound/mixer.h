#pragma once

#include <deque>
#include <filesystem>
#include <map>
#include <string>
#include <string_view>

#include "engine/scene/members.h"

namespace voyage {

/// Sources that are loud or silent together. Groups live as long as the engine.
struct MixerGroup {
    std::string m_Name;
    std::string m_Parameter;  ///< the exposed volume; empty when the group has none
    const MixerGroup* m_Parent = nullptr;
};
/// Null when there is none of that name.
const MixerGroup* FindMixerGroup(std::string_view name);
const ValueType& TypeOf(const MixerGroup* const*);

/// How loud each group is: its exposed parameter, the snapshot in force, and the same of the groups above it, all added
/// up in dB. -80 is silence. Read from content/sounds/mixer.xml, and lives as long as the sound player.
class Mixer {
public:
    void Read(const std::filesystem::path& file);

    const MixerGroup* Find(std::string_view group) const;
    /// An unknown parameter changes nothing.
    void SetParameter(std::string_view name, float decibel);
    float Parameter(std::string_view name) const;
    /// Goes over to that state of all groups; an unknown name changes nothing.
    void SetSnapshot(std::string_view name, float seconds);

    /// The factor that a source's volume is multiplied with.
    float Gain(const MixerGroup* group) const;
    void Step(float seconds);

private:
    using Levels = std::map<std::string, float, std::less<>>;  ///< of groups, in dB; 0 when missing

    std::deque<MixerGroup> m_Groups;
    std::map<std::string, float, std::less<>> m_Parameters;
    std::map<std::string, Levels, std::less<>> m_Snapshots;
    Levels m_Now;
    std::string m_Snapshot;
    float m_TimeLeft = 0;  ///< of the transition to the snapshot
};

}  // namespace voyage
