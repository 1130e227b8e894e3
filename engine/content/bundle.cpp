/*
 * Opens and packs bundles as ZIP archives held wholly in memory. A `Bundle` is a table from names
 * to paths plus one function that reads a path, so its methods work alike on an archive and on a
 * plain content folder. That function also keeps alive what it reads from, and `AddTo` hands
 * copies of it to a `ContentFolder`. Packing goes the other way: entries are added to a new
 * archive, and `Finish` turns it into bytes.
 */
#include "engine/content/bundle.h"

#include <filesystem>
#include <stdexcept>

#include <zip.h>

#include "engine/data/bytes.h"

namespace voyage {
namespace {

constexpr zip_uint64_t LARGEST_FILE = 64 << 20;  // a damaged bundle may name any size

/// A ZIP archive in memory.
class Archive {
public:
    /// Empty bytes begin a new one. They have to outlive the archive.
    explicit Archive(std::string_view bytes)
        : m_Source(zip_source_buffer_create(bytes.data(), bytes.size(), 0, nullptr)) {
        // libzip takes over one reference when the opening succeeds. This second one lets `Finish`
        // read the packed bytes after `zip_close`, and it is why a failed opening, which takes
        // over nothing, has to free twice.
        zip_source_keep(m_Source);
        m_Zip = zip_open_from_source(m_Source, bytes.empty() ? ZIP_CREATE | ZIP_TRUNCATE : ZIP_RDONLY, nullptr);
        if (!m_Zip) {
            zip_source_free(m_Source);
            zip_source_free(m_Source);
            throw DamagedData("this is no bundle");
        }
    }
    ~Archive() {
        if (m_Zip)
            zip_discard(m_Zip);
        zip_source_free(m_Source);
    }
    Archive(const Archive&) = delete;

    std::vector<std::string> Files() const {
        std::vector<std::string> files;
        for (zip_int64_t i = 0; i < zip_get_num_entries(m_Zip, 0); ++i)
            files.emplace_back(zip_get_name(m_Zip, i, 0));
        return files;
    }

    std::optional<std::string> Read(const std::string& path) const {
        zip_stat_t facts;
        if (zip_stat(m_Zip, path.c_str(), 0, &facts) != 0 || facts.size > LARGEST_FILE)
            return std::nullopt;
        zip_file_t* file = zip_fopen(m_Zip, path.c_str(), 0);
        if (!file)
            return std::nullopt;
        std::string bytes(facts.size, '\0');
        // An empty file compares 0 with 0 and gives an empty text, not nothing. A failed read
        // gives -1 and so counts as not whole.
        const bool isWhole = zip_fread(file, bytes.data(), bytes.size()) == static_cast<zip_int64_t>(bytes.size());
        zip_fclose(file);
        return isWhole ? std::optional(std::move(bytes)) : std::nullopt;
    }

    /// The bytes have to outlive the call of `Finish`.
    void Add(const std::string& path, const std::string& bytes) {
        const zip_int64_t index = zip_file_add(
            m_Zip, path.c_str(), zip_source_buffer(m_Zip, bytes.data(), bytes.size(), 0), ZIP_FL_ENC_UTF_8);
        // Without a fixed time libzip would store the current one, and the same files would pack
        // to different bytes.
        zip_file_set_mtime(m_Zip, index, 0, 0);
    }

    std::string Finish() {
        if (zip_close(m_Zip) != 0)
            throw std::runtime_error(std::string("a bundle cannot be packed: ") + zip_strerror(m_Zip));
        // A successful `zip_close` has freed the archive, so the destructor must not discard it
        // again. After a failed one it is still open, and the destructor does.
        m_Zip = nullptr;
        zip_stat_t facts;
        zip_source_stat(m_Source, &facts);
        std::string bytes(facts.size, '\0');
        zip_source_open(m_Source);
        zip_source_read(m_Source, bytes.data(), bytes.size());
        zip_source_close(m_Source);
        return bytes;
    }

private:
    zip_source_t* m_Source;
    zip_t* m_Zip;
};

}  // namespace

std::shared_ptr<const Bundle> Bundle::Installed(const ContentFolder& content, const BundleInfo& info) {
    if (auto packed = content.Read(std::string(BundleManifest::FOLDER) + "/" + info.m_Name))
        return FromFile(std::move(*packed));
    if (content.Has(std::string(BundleManifest::FOLDER) + "/" + BundleManifest::FOLDER))
        return nullptr;  // a package without this one
    // In a plain folder the files are read singly. The function holds its own copy of `content`,
    // so it doesn't depend on the caller's object.
    return std::shared_ptr<Bundle>(
        new Bundle(info.m_Files, [content](const std::string& path) { return content.Read(path); }));
}

std::shared_ptr<const Bundle> Bundle::FromFile(std::string bytes) {
    // The archive only points into these bytes, so they get a fixed place on the heap, and the
    // reading function holds both.
    const auto kept = std::make_shared<const std::string>(std::move(bytes));
    const auto archive = std::make_shared<const Archive>(*kept);
    return std::shared_ptr<Bundle>(
        new Bundle(archive->Files(), [kept, archive](const std::string& path) { return archive->Read(path); }));
}

Bundle::Bundle(const std::vector<std::string>& files, ContentFolder::ReadFile read) : m_Read(std::move(read)) {
    // "scenes/Menu.xml" gets the name "Menu". Paths in different folders may share a name;
    // `NamesIn` tells them apart by path, `Read` doesn't.
    for (const std::string& file : files)
        m_Files.emplace(std::filesystem::path(file).stem(), file);
}

std::optional<std::string> Bundle::Read(std::string_view name) const {
    const auto file = m_Files.find(name);
    return file == m_Files.end() ? std::nullopt : m_Read(file->second);
}

std::vector<std::string> Bundle::NamesIn(std::string_view folder) const {
    std::vector<std::string> names;
    for (const auto& [name, file] : m_Files)
        if (file.starts_with(folder))
            names.push_back(name);
    return names;
}

void Bundle::AddTo(ContentFolder& content) const {
    for (const auto& [name, file] : m_Files)
        content.Add(file, m_Read);
}

std::string PackBundle(const ContentFolder& content, const std::vector<std::string>& files) {
    std::vector<std::string> contents;
    // The archive keeps pointers into these strings until `Finish`. Growing the vector would move
    // them, and short texts, which lie inside the string object, would change their address.
    contents.reserve(files.size());
    Archive archive({});
    for (const std::string& file : files)
        archive.Add(file, contents.emplace_back(content.Read(file).value_or("")));
    return archive.Finish();
}

}  // namespace voyage
