#include "localserver/sqlite_disk.h"

#include <cerrno>
#include <cstdarg>

#include <fcntl.h>
#include <sqlite3.h>
#include <unistd.h>

namespace voyage {
namespace {

ssize_t ReadAt(int file, void* bytes, std::size_t count, off64_t place) {
    const ssize_t result = pread64(file, bytes, count, place);
    if (result < 0 && errno != EINTR)
        errno = EREMOTEIO;  // for EIO and a few others SQLite says that the file is damaged
    return result;
}

bool HasNoLocks(int error) {
    return error == ENOLCK || error == ENOSYS || error == EOPNOTSUPP || error == EINVAL;
}

/// Without locks every one is free, as for `FolderLock`, which keeps other games away.
int Control(int file, int command, ...) {
    va_list arguments;
    va_start(arguments, command);
    void* argument = va_arg(arguments, void*);
    va_end(arguments);
    const int result = fcntl(file, command, argument);
    if (result == 0 || !HasNoLocks(errno) || (command != F_SETLK && command != F_GETLK))
        return result;
    if (command == F_GETLK)
        static_cast<flock*>(argument)->l_type = F_UNLCK;
    return 0;
}

template <class Call>
void Replace(const char* name, Call* call) {
    sqlite3_vfs* disk = sqlite3_vfs_find(nullptr);
    disk->xSetSystemCall(disk, name, reinterpret_cast<sqlite3_syscall_ptr>(call));
}

}  // namespace

void TeachSqliteDiskTroubles() {
    Replace("pread", ReadAt);
    Replace("pread64", ReadAt);
    Replace("fcntl", Control);
}

}  // namespace voyage
