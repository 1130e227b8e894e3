/*
 * Turns the XML of an animator into a graph and throws on the first thing that it cannot accept,
 * with the line in the message. Read goes through the <Clip> elements in order; each becomes one
 * state with its triggers, its conditions and a single clip, whose child elements are marks or
 * tracks of keys. Links between states are checked last, when all names are known. ReadMark stands
 * apart from the XML and also serves callers that have a call only as text.
 */
#include "engine/animation/graph_reader.h"

#include <algorithm>
#include <stdexcept>

#include <pugixml.hpp>

#include "engine/base/number_text.h"

namespace voyage {
namespace {

/// One reading of one file, so that every complaint can name the line.
class GraphReader {
public:
    // Keeps views, not copies: both texts must outlive the reader.
    GraphReader(std::string_view name, std::string_view xml) : m_Name(name), m_Text(xml) {}

    AnimatorGraph Read() {
        pugi::xml_document document;
        const auto result = document.load_buffer(m_Text.data(), m_Text.size());
        if (!result)
            Fail(result.offset, result.description());
        const pugi::xml_node root = document.document_element();
        // The name is wrapped in a view because comparing the bare character pointers would
        // compare addresses.
        if (std::string_view(root.name()) != "Animator")
            Fail(root, "an <Animator> is expected");
        std::vector<AnimatorState> states;
        for (const pugi::xml_node node : root.children()) {
            // The parser leaves out comments by default, but stray text between the elements
            // arrives here as a node without a name and is refused.
            if (std::string_view(node.name()) != "Clip")
                Fail(node, "a <Clip> is expected");
            states.push_back(ReadState(node));
        }
        if (states.empty())
            Fail(root, "there is no clip");
        // Has to wait until every state is read, since "then" may name one further down.
        CheckFollowers(root, states);
        return {std::string(m_Name), std::move(states)};
    }

private:
    [[noreturn]] void Fail(std::ptrdiff_t offset, const std::string& what) const {
        const auto end = m_Text.begin() + std::clamp<std::ptrdiff_t>(offset, 0, std::ssize(m_Text));
        throw std::runtime_error("line " + std::to_string(1 + std::count(m_Text.begin(), end, '\n')) + ": " + what);
    }
    [[noreturn]] void Fail(const pugi::xml_node& node, const std::string& what) const {
        Fail(node.offset_debug(), std::string(node.name()) + ": " + what);
    }

    // Refuses unknown attributes, so that a misspelt one is reported instead of quietly leaving
    // its default in force.
    void CheckAttributes(const pugi::xml_node& node, std::initializer_list<std::string_view> known) const {
        for (const pugi::xml_attribute attribute : node.attributes())
            if (std::find(known.begin(), known.end(), attribute.name()) == known.end())
                Fail(node, std::string("no attribute \"") + attribute.name() + "\"");
    }

    float Number(const pugi::xml_node& node, std::string_view text) const {
        const auto number = ReadNumber(text);
        if (!number)
            Fail(node, "\"" + std::string(text) + "\" is no number");
        return *number;
    }

    AnimatorState ReadState(const pugi::xml_node& node) const {
        CheckAttributes(node, {"name", "loop", "idle", "on", "when", "then"});
        AnimatorState state;
        state.m_Name = node.attribute("name").value();
        state.m_Hash = AnimatorGraph::Hash("Base Layer." + state.m_Name);
        if (state.m_Name.empty())
            Fail(node, "it has no name");
        // Without "on" the state listens to a trigger of its own name. An empty "on" is different:
        // it gives no trigger and leaves the start to the conditions.
        for (const auto trigger : Split(node.attribute("on").as_string(state.m_Name.c_str()), ' '))
            state.m_Triggers.emplace_back(trigger);
        for (const auto condition : Split(node.attribute("when").value(), ','))
            state.m_Conditions.push_back(ReadCondition(node, condition));
        if (state.m_Triggers.empty() && state.m_Conditions.empty())
            Fail(node, "nothing starts it");
        state.m_Then = node.attribute("then").value();
        // A state read from a file has exactly one clip, which is why CheckFollowers can look at
        // the front one alone.
        state.m_Clips.push_back(ReadClip(node));
        return state;
    }

    // Takes three words: a value's name, a comparison and what to compare with. "Height above 2"
    // becomes ABOVE with 2. A wrong count of words or an unknown comparison ends in the complaint
    // at the bottom.
    StateCondition ReadCondition(const pugi::xml_node& node, std::string_view text) const {
        static constexpr std::pair<std::string_view, StateCondition::Kind> KINDS[] = {
            {"is", StateCondition::Kind::IS},
            {"not", StateCondition::Kind::NOT},
            {"above", StateCondition::Kind::ABOVE},
            {"below", StateCondition::Kind::BELOW}};
        const auto words = Split(text, ' ');
        if (words.size() == 3)
            for (const auto& [word, kind] : KINDS)
                if (word == words[1]) {
                    // Truth values are stored as numbers, true as 1 and false as 0, so that one
                    // field serves all kinds of condition.
                    const bool isWord = words[2] == "true" || words[2] == "false";
                    const double value = isWord ? words[2] == "true" : Number(node, words[2]);
                    return {std::string(words[0]), kind, value};
                }
        Fail(node, "\"" + std::string(text) + "\" is not like \"Height above 2\"");
    }

    Clip ReadClip(const pugi::xml_node& node) const {
        Clip clip;
        clip.m_Name = node.attribute("name").value();
        clip.m_IsIdle = node.attribute("idle").as_bool();
        // An idle clip always loops, whatever "loop" says, and so CheckFollowers lets nothing
        // follow it.
        clip.m_IsLooping = clip.m_IsIdle || node.attribute("loop").as_bool();
        for (const pugi::xml_node child : node.children())
            if (std::string_view(child.name()) == "mark") {
                CheckAttributes(child, {"at", "call"});
                clip.AddMark(ReadMark(Number(child, child.attribute("at").value()), child.attribute("call").value()));
            } else
                ReadTrack(child, clip);
        return clip;
    }

    void ReadTrack(const pugi::xml_node& node, Clip& clip) const {
        CheckAttributes(node, {"of", "keys", "ease"});
        const std::string_view of = node.attribute("of").value();
        // Tracks with the same "of" are gathered in one part, so that "move" and "turn" of one
        // object end up together.
        auto part = std::find_if(clip.m_Parts.begin(), clip.m_Parts.end(),
                                 [&](const ClipPart& other) { return other.m_Of == of; });
        if (part == clip.m_Parts.end()) {
            // Adding a part may move the others in memory, so the iterator is taken anew. The
            // curve pointers handed to ReadKeys below are used up before another part can be
            // added.
            part = clip.m_Parts.emplace(part);
            part->m_Of = of;
        }
        // "move" and "scale" fill two curves at once, "turn" only the one at index 2 of its array.
        const std::string_view track = node.name();
        if (track == "opacity")
            ReadKeys(node, clip, {&part->m_Opacity});
        else if (track == "fill")
            ReadKeys(node, clip, {&part->m_Fill});
        else if (track == "turn")
            ReadKeys(node, clip, {&part->m_Turn[2]});
        else if (track == "move")
            ReadKeys(node, clip, {&part->m_Move[0], &part->m_Move[1]});
        else if (track == "scale")
            ReadKeys(node, clip, {&part->m_Scale[0], &part->m_Scale[1]});
        else
            Fail(node, "there is no such track");
    }

    /// One number for several curves goes into each of them.
    void ReadKeys(const pugi::xml_node& node, Clip& clip, const std::vector<Curve*>& curves) const {
        // Tracks are soft unless told otherwise, unlike a curve written as text, which is straight
        // without "soft" in front.
        Ease ease = Ease::SOFT;
        if (const pugi::xml_attribute word = node.attribute("ease")) {
            const auto& words = WordsOf(static_cast<const Ease*>(nullptr));
            const auto found = std::find_if(words.begin(), words.end(), [&](const EnumerationWord& known) {
                return std::string_view(known.m_Word) == word.value();
            });
            if (found == words.end())
                Fail(node, std::string("no ease \"") + word.value() + "\"");
            ease = static_cast<Ease>(found->m_Value);
        }
        std::vector<std::vector<CurveKey>> keys(curves.size());
        for (const std::string_view key : Split(node.attribute("keys").value(), ',')) {
            const auto words = Split(key, ' ');
            // A key has its time and then either one value for all curves or one for each. For
            // "move", "0 5, 1 10 20" sets both curves to 5 at 0, then the first to 10 and the
            // second to 20 at 1.
            if (words.size() != 2 && words.size() != 1 + curves.size())
                Fail(node, "\"" + std::string(key) + "\" has a wrong number of values");
            const float time = Number(node, words[0]);
            // Curve::Evaluate relies on this order. Equal times are allowed and make a jump.
            if (!keys[0].empty() && time < keys[0].back().m_Time)
                Fail(node, "the keys are not in the order of their times");
            for (std::size_t i = 0; i < curves.size(); ++i)
                keys[i].push_back({time, Number(node, words[words.size() == 2 ? 1 : 1 + i]), ease});
            // The clip lasts at least as long as its longest track: with last keys at 0.4 and 0.6,
            // the length is no less than 0.6.
            clip.m_Length = std::max(clip.m_Length, time);
        }
        // Looking at the first list is enough, since every key goes into all of them.
        if (keys[0].empty())
            Fail(node, "it has no keys");
        for (std::size_t i = 0; i < curves.size(); ++i)
            *curves[i] = Curve(std::move(keys[i]));
    }

    void CheckFollowers(const pugi::xml_node& root, const std::vector<AnimatorState>& states) const {
        for (const AnimatorState& state : states) {
            if (state.m_Then.empty())
                continue;
            const Clip& clip = state.m_Clips.front();
            // A follower starts when the clip ends, and a loop or a clip without length has no
            // such end.
            if (clip.m_IsLooping || clip.m_Length <= 0)
                Fail(root, "\"" + state.m_Name + "\" has no end that \"" + state.m_Then + "\" could follow");
            if (std::none_of(states.begin(), states.end(),
                             [&](const AnimatorState& other) { return other.m_Name == state.m_Then; }))
                Fail(root, "there is no \"" + state.m_Then + "\" to follow \"" + state.m_Name + "\"");
        }
    }

    std::string_view m_Name;
    std::string_view m_Text;
};

// The spelling picks the type: "true" is a truth value, "2" an integer, "2.0" a float, and what is
// not a number stays text. The point decides, not the size of the number.
Argument ReadArgument(std::string_view text) {
    if (text == "true" || text == "false")
        return text == "true";
    if (const auto number = ReadNumber(text))
        return text.find('.') == std::string_view::npos ? Argument(static_cast<int>(*number)) : Argument(*number);
    return std::string(text);
}

}  // namespace

AnimatorGraph ReadAnimatorGraph(std::string_view name, std::string_view xml) {
    return GraphReader(name, xml).Read();
}

ClipMark ReadMark(float time, std::string_view call) {
    // Without an opening bracket, or without a closing one at the very end, the whole text is the
    // method's name and there is no argument.
    const auto bracket = call.find('(');
    if (bracket == std::string_view::npos || !call.ends_with(')'))
        return {time, std::string(call), {}};
    // The length leaves out the name and both brackets: "OnClickBuy(2)" has 13 characters and its
    // bracket at 10, so one character remains, the 2.
    return {time, std::string(call.substr(0, bracket)),
            ReadArgument(call.substr(bracket + 1, call.size() - bracket - 2))};
}

}  // namespace voyage
