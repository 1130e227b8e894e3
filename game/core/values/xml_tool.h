#pragma once

#include <filesystem>
#include <map>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

/// Reads simple XML into a tree: elements with attributes in double quotes, and either a text or elements inside. It
/// knows no declaration, comments or CDATA. A document that is cut short or nested too deeply throws std::out_of_range;
/// a repeated attribute, and a text that is not the number or truth value asked for, std::invalid_argument.
namespace voyage::XmlTool {

class XmlNode {
public:
    /// The first element of a text; `oXmlData` becomes what follows it.
    XmlNode(std::string_view iXmlData, std::string_view& oXmlData);

    const std::string& GetName() const { return mName; }
    const std::vector<XmlNode>& GetChildList() const { return mChilds; }
    /// The first of that name, or null.
    const XmlNode* GetChild(std::string_view iName) const;
    /// From child to child, as "a/b" names them. Null when one is missing.
    const XmlNode* GetNode(std::string_view iPath) const;

    const std::string& GetElement() const { return mElement; }
    int GetElementAsInt() const;
    float GetElementAsFloat() const;
    bool GetElementAsBool() const;

    /// A missing one is empty, 0 or false.
    std::string GetAttribute(const std::string& iName) const;
    int GetAttributeAsInt(const std::string& iName) const;
    float GetAttributeAsFloat(const std::string& iName) const;
    bool GetAttributeAsBool(const std::string& iName) const;

private:
    XmlNode() = default;
    // Each takes what it has read off the text.
    void Read(std::string_view& text, int depth);
    void ReadAttributes(std::string_view& text);
    void ReadContent(std::string_view& text, int depth);

    std::string mName;
    std::string mElement;
    std::map<std::string, std::string> mAttributes;
    std::vector<XmlNode> mChilds;
};

class XmlParser {
public:
    XmlParser() = default;
    /// In UTF-8, unless a byte-order mark says otherwise. Throws std::runtime_error when there is no such file.
    explicit XmlParser(const std::filesystem::path& iFilePath);

    const XmlNode& Parse(std::string_view iXmlData);
    /// Null before anything was read.
    const XmlNode* GetRoot() const { return mRootNode ? &*mRootNode : nullptr; }
    /// The path begins with the name of the root.
    const XmlNode* GetNode(std::string_view iPath) const;

private:
    std::optional<XmlNode> mRootNode;
};

}  // namespace voyage::XmlTool
