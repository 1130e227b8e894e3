/*
 * Turns a picture's name into its measures and the path of its file. Find splits the name into
 * folder and picture, and Open reads the folder's index on first use and remembers the result. No
 * picture is drawn here: the record just says which file to read later.
 */
#include "engine/draw/picture_catalog.h"

#include "engine/base/log.h"
#include "engine/content/content.h"
#include "engine/data/json.h"
#include "engine/draw/picture.h"

namespace voyage {
namespace {

// The order counts: a bare name found in "ui" hides the same name in "icons".
constexpr const char* FOLDERS_OF_BARE_NAMES[] = {"ui", "economy", "icons", "windows", "cards", "board"};
constexpr const char* PARENTS[] = {"art/", "art/cities/", "art/people/"};

// Anything but four numbers counts as no borders.
Sprite::Borders ReadBorders(const Json& numbers) {
    if (numbers.Count() != 4)
        return {};
    const auto& items = numbers.Items();
    return {items[0].AsFloat(), items[1].AsFloat(), items[2].AsFloat(), items[3].AsFloat()};
}

std::shared_ptr<const Picture> ReadPicture(const std::string& folder, const std::string& name, const Json& facts) {
    auto picture = std::make_shared<Picture>();
    // Only the last folder stays in the name: "art/cities/paris" and "card" give "paris/card".
    picture->m_Name = folder.substr(folder.rfind('/') + 1) + '/' + name;
    picture->m_Size = {facts["w"].AsFloat(), facts["h"].AsFloat()};
    const auto& anchor = facts["anchor"].Items();
    // Without a pair of numbers the anchor is the middle of the picture.
    picture->m_Anchor = anchor.size() == 2 ? Vector2(anchor[0].AsFloat(), anchor[1].AsFloat()) : picture->m_Size / 2.0f;
    picture->m_Pad = ReadBorders(facts["pad"]);
    picture->m_Slice = ReadBorders(facts["slice"]);
    const std::string file = folder + '/' + name;
    // One that is not there yet comes with a bundle, as SVG.
    picture->m_IsSvg = Content::Has(file + ".svg") || !(Content::Has(file + ".png") || Content::Has(file + ".jpg"));
    // SVG wins over PNG, and PNG over JPEG, when several files share a name.
    picture->m_File = file + (picture->m_IsSvg ? ".svg" : Content::Has(file + ".png") ? ".png" : ".jpg");
    return picture;
}

}  // namespace

std::shared_ptr<const Picture> PictureCatalog::Find(std::string_view name) {
    const auto findIn = [this](std::string_view folder, std::string_view picture) -> std::shared_ptr<const Picture> {
        const Folder& pictures = Open(folder);
        const auto found = pictures.find(picture);
        return found == pictures.end() ? nullptr : found->second;
    };
    // Split at the last slash, so "paris/card" looks for "card" in "paris" and nowhere else.
    if (const auto slash = name.rfind('/'); slash != name.npos)
        return findIn(name.substr(0, slash), name.substr(slash + 1));
    for (const char* folder : FOLDERS_OF_BARE_NAMES)
        if (auto found = findIn(folder, name))
            return found;
    return nullptr;
}

const PictureCatalog::Folder& PictureCatalog::Open(std::string_view name) {
    if (const auto known = m_Folders.find(name); known != m_Folders.end())
        return known->second;
    // The entry is made before anything is read, so a folder without an index stays known as empty
    // and is not looked for again. References into a std::map stay valid when further folders are
    // added.
    Folder& pictures = m_Folders[std::string(name)];
    for (const char* parent : PARENTS) {
        const std::string folder = parent + std::string(name);
        const auto text = Content::Read(folder + "/index.json");
        if (!text)
            continue;
        JsonError error;
        const auto index = Json::Parse(*text, &error);
        if (!index)
            Errors::Report(folder + "/index.json: " + error.Text());
        else
            for (const auto& [picture, facts] : index->Members())
                pictures.emplace(picture, ReadPicture(folder, picture, facts));
        // The first parent with an index ends the search, even if that index could not be parsed.
        break;
    }
    return pictures;
}

}  // namespace voyage
