/*
 * Turns the groups of the mixer file into the factor by which a source's volume is multiplied. The
 * constructor reads the groups first, then the snapshots, which start from the groups' levels.
 * While a snapshot is being approached, Step moves m_Levels towards it; Gain adds up levels and
 * parameters from a group to its outermost parent. FindMixerGroup and TypeOf let members refer to
 * a group by name.
 */
#include "engine/sound/mixer.h"

#include <cmath>

#include <pugixml.hpp>

#include "engine/base/log.h"
#include "engine/content/content.h"
#include "engine/sound/sound_player.h"

namespace voyage {
namespace {

constexpr const char* FILE_NAME = "sounds/mixer.xml";
constexpr float SILENCE = -80;

}  // namespace

Mixer::Mixer() {
    const auto text = Content::Read(FILE_NAME);
    if (!text)
        return;
    pugi::xml_document document;
    if (const auto result = document.load_string(text->c_str()); !result)
        Errors::Report(std::string(FILE_NAME) + ": " + result.description());
    const pugi::xml_node root = document.child("Mixer");
    for (const auto& group : root.children("Group"))
        ReadGroup(group, nullptr);
    for (const auto& snapshot : root.children("Snapshot")) {
        Levels& levels = m_Snapshots[snapshot.attribute("name").value()];
        // Every group gets its own level first, so a snapshot that names just a few brings the
        // others back to normal.
        for (const MixerGroup& group : m_Groups)
            levels[group.m_Name] = group.m_Level;
        for (const auto& level : snapshot.children("Level"))
            levels[level.attribute("group").value()] = level.attribute("db").as_float();
    }
    for (const MixerGroup& group : m_Groups)
        m_Levels[group.m_Name] = group.m_Level;
}

void Mixer::ReadGroup(const pugi::xml_node& node, const MixerGroup* parent) {
    // A deque doesn't move its elements when it grows at the end. The parent pointers and this
    // reference, used after deeper calls have added more groups, depend on that.
    const MixerGroup& group = m_Groups.emplace_back(MixerGroup{
        node.attribute("name").value(), node.attribute("volume").value(), node.attribute("level").as_float(), parent});
    if (!group.m_Parameter.empty())
        m_Parameters[group.m_Parameter] = 0;
    for (const auto& child : node.children("Group"))
        ReadGroup(child, &group);
}

const MixerGroup* Mixer::Find(std::string_view name) const {
    for (const MixerGroup& group : m_Groups)
        if (group.m_Name == name)
            return &group;
    return nullptr;
}

float Mixer::Gain(const MixerGroup* group) const {
    float decibels = 0;
    // A group at -6 dB inside one at -14 dB comes to -20 dB, a factor of 0.1. No group at all
    // gives 0 dB, a factor of 1. The constructor has given every group a level, so at() finds it.
    for (; group; group = group->m_Parent)
        decibels += m_Levels.at(group->m_Name) + Parameter(group->m_Parameter);
    return decibels <= SILENCE ? 0 : std::pow(10.0f, decibels / 20);
}

void Mixer::SetParameter(std::string_view name, float decibels) {
    if (const auto found = m_Parameters.find(name); found != m_Parameters.end())
        found->second = decibels;
}

float Mixer::Parameter(std::string_view name) const {
    const auto found = m_Parameters.find(name);
    // 0 dB changes nothing, which is also what a group without a parameter gets here.
    return found == m_Parameters.end() ? 0 : found->second;
}

void Mixer::SetSnapshot(std::string_view name, float seconds) {
    if (!m_Snapshots.contains(name))
        return;
    m_Snapshot = name;
    m_TimeLeft = seconds;
    // With a time of 0 this reaches the levels at once; with a longer one the part is 0 and
    // nothing moves yet. A change begun halfway through another starts from the levels reached so
    // far.
    Step(0);
}

void Mixer::Step(float seconds) {
    if (m_Snapshot.empty())
        return;
    // A part of the time left, not of the whole, which makes the way even: from 0 to -20 dB in 2
    // s, a step of 0.5 s takes 1/4 of 20, the next 1/3 of the remaining 15, 5 dB each. Once no
    // time is left the part is 1, so nothing is divided by 0.
    const float part = seconds < m_TimeLeft ? seconds / m_TimeLeft : 1;
    for (const auto& [group, target] : m_Snapshots[m_Snapshot])
        m_Levels[group] += (target - m_Levels[group]) * part;
    m_TimeLeft -= seconds;
    if (m_TimeLeft <= 0)
        m_Snapshot.clear();
}

const MixerGroup* FindMixerGroup(std::string_view name) {
    return SoundPlayer::Get().GetMixer().Find(name);
}

const ValueType& TypeOf(const MixerGroup* const*) {
    using Group = const MixerGroup*;
    static const AssetType type{
        {Shape::ASSET, "mixer group"},
        [](void* value, const std::string& name) {
            // The pointer is written before the test, so an unknown name leaves it null.
            return (*static_cast<Group*>(value) = FindMixerGroup(name)) != nullptr;
        },
        [](const void* value) {
            const Group group = *static_cast<const Group*>(value);
            return group ? group->m_Name : std::string();
        },
        [](void* to, const void* from) { *static_cast<Group*>(to) = *static_cast<const Group*>(from); }};
    return type;
}

}  // namespace voyage
