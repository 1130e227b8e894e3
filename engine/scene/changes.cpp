#include "engine/scene/changes.h"

#include "engine/base/per_run.h"

namespace voyage {
namespace {
PerRun<std::uint64_t> count;
}

void Changes::Mark() {
    ++*count;
}
std::uint64_t Changes::Count() {
    return count;
}

}  // namespace voyage
