/*
 * Switches glibc's malloc between mapping blocks from 256 KiB on separately and doing so only from
 * 32 MiB.
 */
#include "engine/draw/heap.h"

#include <malloc.h>

namespace voyage {

void Heap::ReturnLargeBlocks() {
    mallopt(M_MMAP_THRESHOLD, 256 << 10);
    mallopt(M_TRIM_THRESHOLD, 4 << 20);
    mallopt(M_ARENA_MAX, 2);
}

void Heap::KeepLargeBlocks() {
    mallopt(M_MMAP_THRESHOLD, 32 << 20);
    mallopt(M_TRIM_THRESHOLD, 32 << 20);
}

}  // namespace voyage
