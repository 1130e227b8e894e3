/*
 * The test makes a single read of SQLite fail, one read later in each round, and checks that
 * Database::IsSound then throws a DatabaseError instead of calling the file damaged.
 */
#include "localserver/database.h"

#include <cerrno>

#include <gtest/gtest.h>
#include <sqlite3.h>
#include <unistd.h>

#include "engine/data/bytes.h"

namespace voyage {
namespace {

int readsUntilFailure = 0;

// Stands in for pread64 and fails when the counter is 0. The counter then turns negative, so later
// reads in that round succeed.
ssize_t FailOnce(int file, void* bytes, std::size_t count, off64_t place) {
    if (readsUntilFailure-- != 0)
        return pread64(file, bytes, count, place);
    errno = ESTALE;
    return -1;
}

TEST(Database, AReadThatFailsIsNoDamage) {
    const auto folder = std::filesystem::temp_directory_path() / ("voyage-" + NewGuid());
    std::filesystem::create_directory(folder);
    const auto file = folder / "server.db";
    Database(file).Run("INSERT INTO nonces VALUES ('one')");

    sqlite3_vfs* disk = sqlite3_vfs_find(nullptr);
    const auto before = disk->xGetSystemCall(disk, "pread64");
    // This changes the disk access of the whole process, so the former call has to be put back
    // before other tests run.
    disk->xSetSystemCall(disk, "pread64", reinterpret_cast<sqlite3_syscall_ptr>(FailOnce));
    int failures = 0;
    // Ends once a check finishes with the counter still above 0, which means that it needed fewer
    // reads than were allowed and none failed.
    for (int reads = 0; readsUntilFailure <= 0; ++reads) {
        readsUntilFailure = reads;
        try {
            EXPECT_TRUE(Database::IsSound(file)) << reads;
        } catch (const DatabaseError&) {
            ++failures;
        }
    }
    EXPECT_GT(failures, 10);
    disk->xSetSystemCall(disk, "pread64", before);
    std::filesystem::remove_all(folder);
}

}  // namespace
}  // namespace voyage
