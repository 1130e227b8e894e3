#pragma once

#include <filesystem>

namespace voyage {

/// Keeps other games away from a data folder, where two would write over each other. The lock is on the folder itself,
/// and ends with this object or with the process, however that ends.
class FolderLock {
public:
    /// Makes the folder when it is missing. Throws std::runtime_error when it cannot be opened.
    explicit FolderLock(const std::filesystem::path& folder);
    FolderLock(const FolderLock&) = delete;
    ~FolderLock();

    /// False when another game has the folder.
    bool IsHeld() const { return m_IsHeld; }
    /// Once more, as the other game may have ended. Answers whether it is held now.
    bool Take();

private:
    int m_Folder;
    int m_Socket;  ///< for file systems without locks
    bool m_IsHeld = false;
};

}  // namespace voyage
