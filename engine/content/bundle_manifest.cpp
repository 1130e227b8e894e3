/*
 * Makes the list of bundles, either from the manifest of a package or from the plan of a plain
 * content folder. A manifest is read back as `Write` has put it down. A plan holds patterns
 * instead: `ReadPlan` repeats those with `{city}` for each city, fills in the name and lets
 * `FileSearch` collect the matching files. Bundles from a plan have no hash and a size of 0, since
 * no bundle file exists for them.
 */
#include "engine/content/bundle_manifest.h"

#include <algorithm>
#include <map>

#include "engine/data/bytes.h"
#include "engine/data/json.h"

namespace voyage {
namespace {

/// `{City}` stands for the city's name, `{city}` for the same in small letters.
std::string Fill(std::string text, const std::string& city) {
    std::string small = city;
    // `std::tolower` is undefined for negative values, which a plain `char` may have beyond ASCII;
    // hence the unsigned parameter.
    std::ranges::transform(small, small.begin(), [](unsigned char c) { return std::tolower(c); });
    for (const auto& [place, name] : {std::pair("{City}", city), std::pair("{city}", small)})
        for (std::size_t at; (at = text.find(place)) != text.npos;)
            text.replace(at, 6, name);
    return text;
}

/// Finds files by patterns, many of which ask for the same folders.
class FileSearch {
public:
    explicit FileSearch(const ContentFolder& content) : m_Content(content) {}

    /// Those whose path begins like the pattern, up to its "*".
    void AddFiles(const std::string& pattern, std::vector<std::string>& files) {
        const std::size_t slash = pattern.rfind('/');
        const std::string folder = pattern.substr(0, slash);
        const std::string_view start = std::string_view(pattern).substr(slash + 1, pattern.size() - slash - 2);
        // The folder is listed only when it is new to the map; later patterns reuse the sorted
        // names.
        const auto [names, isNew] = m_Names.try_emplace(folder);
        if (isNew)
            names->second = m_Content.ListFiles(folder, "");
        for (const std::string& name : names->second)
            if (name.starts_with(start))
                files.push_back(folder + "/" + name);
    }

private:
    const ContentFolder& m_Content;
    std::map<std::string, std::vector<std::string>> m_Names;
};

std::vector<std::string> ReadTexts(const Json& list) {
    std::vector<std::string> texts;
    for (const Json& text : list.Items())
        texts.push_back(text.AsText());
    return texts;
}

Json WriteTexts(const std::vector<std::string>& texts) {
    Json list = Json::List();
    for (const std::string& text : texts)
        list.Add(text);
    return list;
}

BundleManifest ReadPlan(const ContentFolder& content, const Json& plan) {
    FileSearch search(content);
    std::vector<BundleInfo> bundles;
    for (const auto& [pattern, parts] : plan["bundles"].Members()) {
        // The small `{city}` in the bundle's own name decides. Without it the loop below runs
        // once, with an empty city.
        const bool isOfCities = pattern.find("{city}") != pattern.npos;
        for (const std::string& city : isOfCities ? ReadTexts(plan["cities"]) : std::vector<std::string>{""}) {
            BundleInfo bundle;
            bundle.m_Name = Fill(pattern, city);
            for (const std::string& needed : ReadTexts(parts["needs"]))
                bundle.m_Needs.push_back(Fill(needed, city));
            for (const std::string& files : ReadTexts(parts["files"]))
                search.AddFiles(Fill(files, city), bundle.m_Files);
            // A city that has no files for this pattern gets no bundle.
            if (!bundle.m_Files.empty())
                bundles.push_back(std::move(bundle));
        }
    }
    return BundleManifest(std::move(bundles));
}

}  // namespace

BundleManifest BundleManifest::Of(const ContentFolder& content) {
    const std::string packed = std::string(FOLDER) + "/" + FOLDER;
    // The packed manifest wins over the plan. If neither is there, the parser gets an empty text,
    // which is no JSON.
    const std::string path = content.Has(packed) ? packed : "bundles.json";
    JsonError error;
    const auto json = Json::Parse(content.Read(path).value_or(""), &error);
    if (!json)
        throw DamagedData(path + ": " + error.Text());
    return path == packed ? Read(*json) : ReadPlan(content, *json);
}

BundleManifest BundleManifest::Read(const Json& json) {
    std::vector<BundleInfo> bundles;
    // The values go into `BundleInfo` by position, so they have to follow the order of its fields.
    // `Write` uses the same four keys.
    for (const auto& [name, facts] : json.Members())
        bundles.push_back({name, ReadTexts(facts["needs"]), ReadTexts(facts["files"]), facts["hash"].AsText(),
                           facts["size"].AsLong()});
    return BundleManifest(std::move(bundles));
}

Json BundleManifest::Write() const {
    Json json = Json::Object();
    for (const BundleInfo& bundle : m_Bundles)
        json.Set(bundle.m_Name, Json::Object({{"hash", bundle.m_Hash},
                                              {"size", bundle.m_Size},
                                              {"needs", WriteTexts(bundle.m_Needs)},
                                              {"files", WriteTexts(bundle.m_Files)}}));
    return json;
}

const BundleInfo* BundleManifest::Find(std::string_view name) const {
    // The result points into `m_Bundles` and is valid only as long as this manifest.
    const auto found = std::ranges::find(m_Bundles, name, &BundleInfo::m_Name);
    return found == m_Bundles.end() ? nullptr : &*found;
}

}  // namespace voyage
