#include "app/folder_lock.h"

#include <cerrno>
#include <string>
#include <system_error>

#include <fcntl.h>
#include <sys/file.h>
#include <sys/socket.h>
#include <sys/stat.h>
#include <sys/un.h>
#include <unistd.h>

namespace voyage {
namespace {

/// A socket name without a file. This computer gives it to one process at a time, and has it back when that has ended.
/// The folder has the same one by whichever path it is reached.
bool TakeName(int socket, int folder) {
    struct stat status {};
    fstat(folder, &status);
    sockaddr_un address{.sun_family = AF_UNIX, .sun_path = {}};
    const std::string name = "voyage-solitaire " + std::to_string(status.st_dev) + " " + std::to_string(status.st_ino);
    name.copy(address.sun_path + 1, sizeof address.sun_path - 1);
    return bind(socket, reinterpret_cast<const sockaddr*>(&address), sizeof address) == 0 || errno != EADDRINUSE;
}

}  // namespace

FolderLock::FolderLock(const std::filesystem::path& folder) {
    if (std::filesystem::create_directories(folder))
        std::filesystem::permissions(folder, std::filesystem::perms::owner_all);
    m_Folder = open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
    if (m_Folder < 0)
        throw std::system_error(errno, std::generic_category(), "cannot open " + folder.string());
    m_Socket = socket(AF_UNIX, SOCK_STREAM | SOCK_CLOEXEC, 0);
    Take();
}

bool FolderLock::Take() {
    // A file system without locks is no reason not to play. There the name keeps other games of this computer away.
    m_IsHeld =
        m_IsHeld || flock(m_Folder, LOCK_EX | LOCK_NB) == 0 || (errno != EWOULDBLOCK && TakeName(m_Socket, m_Folder));
    return m_IsHeld;
}

FolderLock::~FolderLock() {
    close(m_Socket);
    close(m_Folder);
}

}  // namespace voyage
