/*
 * Tests the XML parser with one small document, with broken ones and with files in three
 * encodings. Parse() builds the tree and returns its root; GetNode() then finds nodes by a path
 * that begins with the root's own name, and values are converted when they are read.
 */
#include "game/core/values/xml_tool.h"

#include <gtest/gtest.h>

#include "tests/engine/content/content_files.h"

namespace voyage {
namespace {

using XmlTool::XmlParser;

constexpr std::string_view DOCUMENT =
    "<r b=\"1 &amp; 2\" f=\" 1.5\" on=\"True\">\n <x>5</x>\n <y/>\n <t> a &lt; b&#65; </t>\n <x><deep /></x>\n</r>";

TEST(XmlTool, ReadsATree) {
    XmlParser parser;
    // Before anything is parsed a search gives null and doesn't throw.
    EXPECT_FALSE(parser.GetNode("r"));
    const auto& root = parser.Parse(DOCUMENT);
    EXPECT_EQ(root.GetAttribute("b"), "1 & 2");
    EXPECT_EQ(root.GetAttributeAsFloat("f"), 1.5f);
    EXPECT_TRUE(root.GetAttributeAsBool("on"));
    EXPECT_EQ(root.GetAttributeAsInt("missing"), 0);
    // A missing attribute counts as 0, but one that is there and isn't a number throws.
    EXPECT_THROW(root.GetAttributeAsInt("b"), std::invalid_argument);
    EXPECT_EQ(root.GetChildList().size(), 4u);
    // Of two children with the same name a path takes the first. That is why "r/x/deep" isn't
    // found below: it lies in the second x.
    EXPECT_EQ(parser.GetNode("r/x")->GetElementAsInt(), 5);
    EXPECT_EQ(parser.GetNode("r/y")->GetElement(), "");
    // The blank in front is cut and the one at the end kept, while the numeric reference adds
    // nothing.
    EXPECT_EQ(parser.GetNode("r/t")->GetElement(), "a < b ");
    for (const char* path : {"r/z", "q/x", "r/x/deep"})
        EXPECT_FALSE(parser.GetNode(path)) << path;
}

TEST(XmlTool, RefusesBrokenDocuments) {
    // Every shorter beginning of the document, the empty one included, has to throw and not give
    // half a tree.
    for (std::size_t length = 0; length < DOCUMENT.size(); ++length)
        EXPECT_THROW(XmlParser().Parse(DOCUMENT.substr(0, length)), std::out_of_range) << length;
    std::string endless;
    // So many open levels must end in an exception too, and not in an exhausted stack.
    for (int i = 0; i < 200000; ++i)
        endless += "<a>";
    EXPECT_THROW(XmlParser().Parse(endless), std::out_of_range);
    EXPECT_THROW(XmlParser().Parse("<a>this & that;</a>"), std::out_of_range);
    EXPECT_THROW(XmlParser().Parse("<a b=\"1\" b=\"2\"/>"), std::invalid_argument);
}

TEST(XmlTool, AFileSaysItsEncoding) {
    using namespace std::string_view_literals;
    const ContentFiles files;
    // The same element in UTF-8 and in both byte orders of UTF-16, told apart by the mark in
    // front. The suffix sv keeps the zero bytes, at which a plain C string would end.
    for (const auto bytes : {"\xEF\xBB\xBF<\xC3\xA9/>"sv, "\xFF\xFE<\0\xE9\0/\0>\0"sv, "\xFE\xFF\0<\0\xE9\0/\0>"sv}) {
        files.Write("a.xml", bytes);
        EXPECT_EQ(XmlParser(files.Folder() / "a.xml").GetRoot()->GetName(), "\xC3\xA9");
    }
}

}  // namespace
}  // namespace voyage
