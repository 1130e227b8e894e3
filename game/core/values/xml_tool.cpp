/*
 * Parses by shortening one string_view: the helpers take characters off its front, so the view is
 * the reading position and the order of the calls follows the syntax. XmlParser turns a file into
 * UTF-8 and hands it to Parse. From there Read takes the name of an element, ReadAttributes its
 * attributes and ReadContent its text or its children, for which it calls Read again. The nodes
 * own copies of what they keep, so the tree outlives its source.
 */
#include "game/core/values/xml_tool.h"

#include <algorithm>
#include <stdexcept>

#include "engine/base/number_text.h"
#include "engine/data/files.h"
#include "engine/data/utf.h"
#include "game/core/values/string_extension.h"

namespace voyage::XmlTool {
namespace {

using namespace std::string_view_literals;

// Read and ReadContent call each other once per level, so this bounds the use of the stack. The
// root is level 1.
constexpr int MOST_DEPTH = 256;
constexpr std::size_t LONGEST_ENTITY = 4;
constexpr std::string_view BLANKS = " \t\r\n";
// Holds the > because ReadContent begins on the one that closes the start tag.
constexpr std::string_view BETWEEN_ELEMENTS = "> \t\r\n";

/// Takes off and returns what stands before the first of these characters.
std::string_view TakeUntil(std::string_view& text, std::string_view ends) {
    const std::size_t end = text.find_first_of(ends);
    if (end == text.npos)
        throw std::out_of_range("the XML ends where one of " + std::string(ends) + " is expected");
    const std::string_view taken = text.substr(0, end);
    text.remove_prefix(end);
    return taken;
}

/// The same, and the character goes too.
std::string_view TakeThrough(std::string_view& text, std::string_view ends) {
    const std::string_view taken = TakeUntil(text, ends);
    text.remove_prefix(1);
    return taken;
}

void Skip(std::string_view& text, std::string_view characters) {
    // When nothing else is left the search gives npos, which min turns into the whole length.
    text.remove_prefix(std::min(text.find_first_not_of(characters), text.size()));
}

// Goes through the text once, so an & that comes out of an entity is not decoded again. An unknown
// name of up to four characters adds nothing; a longer one, or an & with no ; behind it, throws.
std::string Decode(std::string_view text) {
    static const std::map<std::string_view, char> ENTITIES{
        {"lt", '<'}, {"gt", '>'}, {"amp", '&'}, {"apos", '\''}, {"quot", '"'}};
    std::string decoded;
    while (text.find('&') != text.npos) {
        decoded += TakeThrough(text, "&");
        const std::string_view name = TakeThrough(text, ";");
        if (name.size() > LONGEST_ENTITY)
            throw std::out_of_range("an & in the XML begins no entity");
        if (const auto entity = ENTITIES.find(name); entity != ENTITIES.end())
            decoded += entity->second;
    }
    return decoded += text;
}

std::string_view Trimmed(std::string_view text) {
    Skip(text, BLANKS);
    return text.substr(0, text.find_last_not_of(BLANKS) + 1);
}

template <class T>
T Require(std::optional<T> value, const std::string& text, const char* kind) {
    if (!value)
        throw std::invalid_argument('"' + text + "\" is no " + kind);
    return *value;
}

int ToInt(const std::string& text) {
    return Require(StringExtension::ToInt(text), text, "whole number");
}

float ToFloat(const std::string& text) {
    const std::string_view number = Trimmed(text);
    return Require(ReadNumber(number.substr(number.starts_with('+') ? 1 : 0)), text, "number");
}

bool ToBool(const std::string& text) {
    const std::string word = StringExtension::ToLower(Trimmed(text));
    return Require(word == "true" || word == "false" ? std::optional(word == "true") : std::nullopt, text,
                   "truth value");
}

std::string ToUtf8(std::string_view bytes) {
    struct Encoding {
        std::string_view m_Mark;  ///< as long as each unit of the text
        bool m_IsBigEndian;
    };
    // The four-byte marks come first, as one of them begins with the two bytes of the
    // little-endian UTF-16 mark. They need sv: as plain C strings they would end at their first
    // zero byte, and the second would be empty and match every text.
    constexpr Encoding WIDE[] = {
        {"\xFF\xFE\0\0"sv, false}, {"\0\0\xFE\xFF"sv, true}, {"\xFF\xFE", false}, {"\xFE\xFF", true}};
    const auto wide =
        std::ranges::find_if(WIDE, [&](const Encoding& encoding) { return bytes.starts_with(encoding.m_Mark); });
    if (wide == std::end(WIDE))
        return std::string(bytes);  // a mark stands before the first element, where nothing is read
    const std::size_t size = wide->m_Mark.size();
    std::u32string units;
    for (; bytes.size() >= size; bytes.remove_prefix(size)) {
        char32_t unit = 0;
        // Builds the unit from its highest byte down: little-endian 3C 00 takes the byte at 1,
        // then the one at 0, and gives 0x003C.
        for (std::size_t i = 0; i < size; ++i)
            unit = unit << 8 | static_cast<unsigned char>(bytes[wide->m_IsBigEndian ? i : size - 1 - i]);
        units += unit;
    }
    // UTF-16 can spread a character over two units, so these are decoded together, while a
    // four-byte unit is a whole character.
    if (size == 2)
        return Utf::FromUtf16(std::u16string(units.begin(), units.end()));
    std::string text;
    for (const char32_t character : units)
        Utf::Append(text, character);
    return text;
}

}  // namespace

XmlNode::XmlNode(std::string_view iXmlData, std::string_view& oXmlData) {
    Read(iXmlData, 1);
    oXmlData = iXmlData;
}

// Drops whatever stands before the <. After the attributes the view is at > or /, and ReadContent
// leaves it at the end tag, so the last step finishes both an element with content and one closed
// by />.
void XmlNode::Read(std::string_view& text, int depth) {
    if (depth > MOST_DEPTH)
        throw std::out_of_range("the XML is nested too deeply");
    TakeThrough(text, "<");
    mName = TakeUntil(text, " />");
    ReadAttributes(text);
    if (text.starts_with('>'))
        ReadContent(text, depth);
    TakeThrough(text, ">");
}

void XmlNode::ReadAttributes(std::string_view& text) {
    for (Skip(text, BLANKS); !text.starts_with('>') && !text.starts_with('/'); Skip(text, BLANKS)) {
        const std::string name(TakeThrough(text, "="));
        TakeThrough(text, "\"");
        // The value is taken through its closing quote in one go, so a > or / inside it does not
        // end the loop. emplace does not overwrite, and its false reports the repeated name.
        if (!mAttributes.emplace(name, Decode(TakeThrough(text, "\""))).second)
            throw std::invalid_argument("the attribute " + name + " stands twice in " + mName);
    }
}

void XmlNode::ReadContent(std::string_view& text, int depth) {
    Skip(text, BETWEEN_ELEMENTS);
    // Blanks before a text are gone by now, those behind it stay. A child is put into the list
    // first and read in place; it is passed as a finished node because the vector cannot call the
    // private constructor.
    if (!text.starts_with('<'))
        mElement = Decode(TakeUntil(text, "<"));
    else
        for (; !text.starts_with("</"); Skip(text, BETWEEN_ELEMENTS))
            mChilds.emplace_back(XmlNode()).Read(text, depth + 1);
}

const XmlNode* XmlNode::GetChild(std::string_view iName) const {
    const auto child = std::ranges::find(mChilds, iName, &XmlNode::mName);
    return child == mChilds.end() ? nullptr : &*child;
}

// Follows the first child of each name and does not go back: a/b is null when the first a has no
// b, even if a second a has one.
const XmlNode* XmlNode::GetNode(std::string_view iPath) const {
    const std::size_t slash = iPath.find('/');
    const XmlNode* child = GetChild(iPath.substr(0, slash));
    return child && slash != iPath.npos ? child->GetNode(iPath.substr(slash + 1)) : child;
}

int XmlNode::GetElementAsInt() const {
    return ToInt(mElement);
}
float XmlNode::GetElementAsFloat() const {
    return ToFloat(mElement);
}
// An empty element throws here, whereas a missing attribute reads as false.
bool XmlNode::GetElementAsBool() const {
    return ToBool(mElement);
}

std::string XmlNode::GetAttribute(const std::string& iName) const {
    return mAttributes.contains(iName) ? mAttributes.at(iName) : "";
}
int XmlNode::GetAttributeAsInt(const std::string& iName) const {
    return mAttributes.contains(iName) ? ToInt(mAttributes.at(iName)) : 0;
}
float XmlNode::GetAttributeAsFloat(const std::string& iName) const {
    return mAttributes.contains(iName) ? ToFloat(mAttributes.at(iName)) : 0;
}
bool XmlNode::GetAttributeAsBool(const std::string& iName) const {
    return mAttributes.contains(iName) && ToBool(mAttributes.at(iName));
}

XmlParser::XmlParser(const std::filesystem::path& iFilePath) {
    const auto bytes = Files::TryRead(iFilePath);
    if (!bytes)
        throw std::runtime_error("cannot read " + iFilePath.string());
    Parse(ToUtf8(*bytes));
}

const XmlNode& XmlParser::Parse(std::string_view iXmlData) {
    std::string_view rest;
    // The new tree is complete before it replaces the old one, so a failure keeps the old. Success
    // invalidates node pointers handed out earlier. What follows the first element is ignored.
    mRootNode = XmlNode(iXmlData, rest);
    return *mRootNode;
}

// The root is no node's child, so its name is compared here and the rest of the path goes to
// XmlNode::GetNode.
const XmlNode* XmlParser::GetNode(std::string_view iPath) const {
    const std::size_t slash = iPath.find('/');
    if (!mRootNode || mRootNode->GetName() != iPath.substr(0, slash))
        return nullptr;
    return slash == iPath.npos ? GetRoot() : mRootNode->GetNode(iPath.substr(slash + 1));
}

}  // namespace voyage::XmlTool
