#include "engine/base/callback.h"

namespace voyage {

CallbackKey CallbackKey::Unique() {
    static std::uint64_t count = 0;
    // The second half of a key made from a method is never all ones.
    return {{++count, ~std::uint64_t{0}}};
}

}  // namespace voyage
