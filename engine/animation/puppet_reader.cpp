/*
 * Turns the JSON of one puppet, and the actions shared by all, into a finished `PuppetPlan`.
 * Joints are read first, because parents and keys refer to them by name, and a map from names to
 * places in the joint list resolves those. The movements are then gone through twice: once for the
 * curves and pictures of each joint, and once by `States`, which strings clips together into
 * animator states. The name of a joint, picture or animation that leads nowhere throws, so no
 * half-read plan gets out.
 */
#include "engine/animation/puppet_reader.h"

#include <algorithm>
#include <numeric>
#include <stdexcept>

#include "engine/data/json.h"

namespace voyage {
namespace {

Json Parse(std::string_view text) {
    JsonError error;
    if (auto json = Json::Parse(text, &error))
        return *json;
    throw std::runtime_error(error.Text());
}

Sprite Look(const std::string& puppet, const Json& name) {
    const std::string look = name.AsText();
    // An empty name is no error but a look without a picture. A look key can hide its joint that
    // way, since the renderer skips joints with an empty look.
    if (look.empty())
        return {};
    const Sprite sprite = Sprite::Named(puppet + "/" + look);
    return sprite ? sprite : throw std::runtime_error("there is no picture \"" + look + "\"");
}

Ease EaseNamed(const std::string& name) {
    // A missing or unknown ease becomes `SOFT`, so a misspelt one raises no error.
    return name == "linear" ? Ease::LINE : name == "in" ? Ease::IN : name == "out" ? Ease::OUT : Ease::SOFT;
}

int PlaceOf(const std::map<std::string, int>& places, const std::string& joint) {
    const auto place = places.find(joint);
    return place != places.end() ? place->second : throw std::runtime_error("there is no joint \"" + joint + "\"");
}

/// Puppets are drawn with y down and turn clockwise; the engine does neither.
Curve ReadTrack(const Json& keys, float factor) {
    // A key is [time, value] or [time, value, ease]; `at` throws if one of the first two is
    // missing. The factor touches the value alone: with -1, the key [0.5, 30] becomes -30 at time
    // 0.5.
    std::vector<CurveKey> read;
    for (const Json& key : keys.Items()) {
        const auto& values = key.Items();
        const std::string ease = values.size() > 2 ? values[2].AsText() : "";
        read.push_back({values.at(0).AsFloat(), values.at(1).AsFloat() * factor, EaseNamed(ease)});
    }
    return Curve(std::move(read));
}

/// Puts the movements of a puppet together to the states of its animator.
class States {
public:
    // Keeps only a view and a reference, so the name and the JSON must outlive this object.
    States(std::string_view puppet, const Json& animations) : m_Puppet(puppet), m_Animations(animations) {}

    void AddMovements() {
        for (const auto& [name, animation] : m_Animations.Members())
            Add(name, {ReadClip(name)});
    }

    void AddActions(const Json& actions) {
        for (const auto& [name, action] : actions.Members()) {
            if (action["puppet"].AsText() != m_Puppet)
                continue;
            std::vector<Clip> in{ReadClip(action["in"].AsText())};
            // This replaces the "then" of the "in" movement itself, because `Add` looks for a
            // successor of the last clip only.
            if (action.Has("then"))
                in.push_back(ReadClip(action["then"].AsText()));
            Add(name + "IN", std::move(in));
            if (action.Has("out"))
                Add(name + "OUT", {ReadClip(action["out"].AsText(), "gone", "AnimOutDone")});
        }
    }

    std::vector<AnimatorState> m_States;

private:
    // Makes one state that plays the clips in turn, prolonged by each movement's own "then" until
    // one has none.
    void Add(const std::string& name, std::vector<Clip> clips) {
        while (m_Animations[clips.back().m_Name].Has("then")) {
            clips.push_back(ReadClip(m_Animations[clips.back().m_Name]["then"].AsText()));
            // A chain without a loop can hold each animation once, plus an action's "in" clip a
            // second time. With three animations four clips may pass; a fifth proves that the
            // chain runs in a circle and would grow forever.
            if (clips.size() > m_Animations.Count() + 1)
                throw std::runtime_error("\"" + clips.back().m_Name + "\" follows itself");
        }
        AnimatorState state;
        state.m_Name = name;
        state.m_Hash = AnimatorGraph::Hash("Base Layer." + name);
        state.m_Triggers = {name};
        state.m_Clips = std::move(clips);
        m_States.push_back(std::move(state));
    }

    Clip ReadClip(const std::string& name, std::string_view event = {}, const char* method = "") const {
        const Json* animation = m_Animations.Find(name);
        if (!animation)
            throw std::runtime_error("there is no animation \"" + name + "\"");
        Clip clip;
        clip.m_Name = name;
        clip.m_Length = (*animation)["length"].AsFloat();
        clip.m_IsLooping = clip.m_IsIdle = (*animation)["loop"].AsBool();
        for (const Json& mark : (*animation)["events"].Items())
            if (mark.Items().at(0).AsText() == event)
                clip.AddMark({mark.Items().at(1).AsFloat(), method, {}});
        return clip;
    }

    std::string_view m_Puppet;
    const Json& m_Animations;
};

}  // namespace

PuppetPlan ReadPuppetPlan(std::string_view name, std::string_view puppetJson, std::string_view actionsJson) {
    PuppetPlan plan;
    plan.m_Name = name;
    const Json puppet = Parse(puppetJson);

    std::map<std::string, int> places;
    std::vector<int> layers;
    for (const Json& one : puppet["joints"].Items()) {
        PuppetJoint joint;
        const std::string parent = one["parent"].AsText();
        // `places` holds only the joints read so far, so a parent must stand before its children
        // in the file, and its index is always the smaller one. A joint that names itself or a
        // later one throws.
        joint.m_Parent = parent.empty() ? -1 : PlaceOf(places, parent);
        joint.m_Pin = {one["pin"].Items().at(0).AsFloat(), -one["pin"].Items().at(1).AsFloat()};
        joint.m_Turn = -one["angle"].AsFloat();
        joint.m_Shadow = one["shadow"].AsFloat();
        joint.m_IsFlipped = one["flip"].AsBool();
        joint.m_IsLevel = one["level"].AsBool();
        joint.m_Look = Look(plan.m_Name, one["look"]);
        places[one["name"].AsText()] = static_cast<int>(plan.m_Joints.size());
        plan.m_Joints.push_back(joint);
        // Layers serve only to sort by and are not kept in the plan.
        layers.push_back(one["layer"].AsInt());
    }
    plan.m_DrawingOrder.resize(layers.size());
    std::iota(plan.m_DrawingOrder.begin(), plan.m_DrawingOrder.end(), 0);
    // Joints of equal layer must keep the order of the file, hence the stable sort. Layers 2, 0, 2
    // give the drawing order 1, 0, 2.
    std::stable_sort(plan.m_DrawingOrder.begin(), plan.m_DrawingOrder.end(),
                     [&](int a, int b) { return layers[a] < layers[b]; });

    for (const auto& [movement, animation] : puppet["animations"].Members()) {
        auto& joints = plan.m_Movements[movement];
        // Every joint gets its tracks, even if the movement has no keys for it, so that the list
        // can be indexed like `m_Joints`.
        joints.resize(plan.m_Joints.size());
        for (const auto& [joint, tracks] : animation["keys"].Members()) {
            PuppetPlan::JointTracks& read = joints[PlaceOf(places, joint)];
            read.m_X = ReadTrack(tracks["x"], 1);
            read.m_Y = ReadTrack(tracks["y"], -1);
            read.m_Turn = ReadTrack(tracks["angle"], -1);
            for (const Json& key : tracks["look"].Items())
                read.m_Looks.push_back({key.Items().at(0).AsFloat(), Look(plan.m_Name, key.Items().at(1))});
        }
    }

    States states(name, puppet["animations"]);
    states.AddActions(Parse(actionsJson));
    states.AddMovements();
    plan.m_Graph = std::make_shared<AnimatorGraph>(plan.m_Name, std::move(states.m_States));
    return plan;
}

}  // namespace voyage
