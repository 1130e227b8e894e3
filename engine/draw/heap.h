#pragma once

namespace voyage {

/// What the C library does with large blocks of memory that are no longer used.
namespace Heap {
/// Pictures come and go, in many threads. Left to itself, the library would soon keep the room of all of them. What a
/// frame needs for a moment it does keep, or the system would have to clear it anew for each.
void ReturnLargeBlocks();
/// For a moment in which the same room is taken again at once.
void KeepLargeBlocks();
}  // namespace Heap

}  // namespace voyage
