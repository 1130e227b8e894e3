#include "app/folder_lock.h"

#include <cerrno>
#include <system_error>

#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

namespace voyage {

FolderLock::FolderLock(const std::filesystem::path& folder) {
    if (std::filesystem::create_directories(folder))
        std::filesystem::permissions(folder, std::filesystem::perms::owner_all);
    m_Folder = open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
    if (m_Folder < 0)
        throw std::system_error(errno, std::generic_category(), "cannot open " + folder.string());
    Take();
}

bool FolderLock::Take() {
    // A file system without locks is no reason not to play.
    m_IsHeld = m_IsHeld || flock(m_Folder, LOCK_EX | LOCK_NB) == 0 || errno != EWOULDBLOCK;
    return m_IsHeld;
}

FolderLock::~FolderLock() {
    close(m_Folder);
}

}  // namespace voyage
