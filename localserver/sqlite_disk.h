#pragma once

namespace voyage {

/// Lets SQLite tell a troubled disk from a damaged file: by itself it calls a file damaged when it can't be read, and in
/// use by another program where the file system has no locks. Before the first database is opened.
void TeachSqliteDiskTroubles();

}  // namespace voyage
