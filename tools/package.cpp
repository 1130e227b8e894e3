/*
 * Builds a package in three steps: it copies the content, replaces each language's texts with a
 * table, and adds the bundles with their manifest. The later steps read from the content folder,
 * not from the copy, and write into the package.
 */
#include "tools/package.h"

#include <algorithm>
#include <cctype>
#include <stdexcept>

#include "engine/content/bundle.h"
#include "engine/data/bytes.h"
#include "engine/data/files.h"
#include "engine/data/json.h"
#include "tools/language_table.h"

namespace voyage {
namespace {

/// How things were made, and notes about them.
bool IsForPeople(const std::filesystem::path& path) {
    // Asked for entries at every depth; a folder named "source" is skipped with everything in it.
    return path.extension() == ".md" || path.filename() == "source";
}

void CopyFiles(const std::filesystem::path& from, const std::filesystem::path& to) {
    std::filesystem::create_directories(to);
    for (const auto& entry : std::filesystem::directory_iterator(from)) {
        if (IsForPeople(entry.path()))
            continue;
        if (entry.is_directory())
            CopyFiles(entry.path(), to / entry.path().filename());
        else
            std::filesystem::copy_file(entry.path(), to / entry.path().filename());
    }
}

void WriteLanguages(const ContentFolder& content, const std::filesystem::path& package) {
    for (const std::string& language : content.List("texts")) {
        if (content.List("texts/" + language).empty() || IsForPeople(language))
            continue;
        std::string code = language;
        // Turns "en" into "EN", for the file EN_0. The parameter is unsigned because toupper isn't
        // defined for negative characters.
        std::ranges::transform(code, code.begin(), [](unsigned char c) { return std::toupper(c); });
        Files::Write(package / "languages" / (code + "_0"), MakeLanguageTable(content, language));
        std::filesystem::remove_all(package / "texts" / language);  // the table takes their place
    }
}

void WriteBundles(const ContentFolder& content, const std::filesystem::path& folder) {
    std::vector<BundleInfo> bundles = BundleManifest::Of(content).All();
    for (BundleInfo& bundle : bundles) {
        const std::string packed = PackBundle(content, bundle.m_Files);
        // Hash and size describe the packed bytes exactly as they are written, so they have to be
        // taken after packing.
        bundle.m_Hash = ToHex(Md5(packed));
        bundle.m_Size = std::ssize(packed);
        Files::Write(folder / bundle.m_Name, packed);
    }
    // Comes last, when each entry has its hash and size. The manifest bears the same name as the
    // folder it lies in.
    Files::Write(folder / BundleManifest::FOLDER, BundleManifest(std::move(bundles)).Write().WriteForPeople());
}

}  // namespace

void WritePackage(const std::filesystem::path& content, const std::filesystem::path& package) {
    // Checked before anything is written, so files already there stay untouched.
    if (std::filesystem::exists(package) && !std::filesystem::is_empty(package))
        throw std::runtime_error(package.string() + " is not empty");
    const ContentFolder folder(content);
    // Has to come before WriteLanguages, which removes the copied texts; the other way round they
    // would return beside the tables.
    CopyFiles(content, package);
    WriteLanguages(folder, package);
    WriteBundles(folder, package / BundleManifest::FOLDER);
}

}  // namespace voyage
