#pragma once

#include <stdexcept>

namespace voyage {

/// Bytes that could be read, and are wrong. Only this makes a file a damaged one, which may be set aside and replaced. A
/// disk, an allocation or a library that fails says nothing about the bytes, and throws something else.
struct DamagedData : std::runtime_error {
    using runtime_error::runtime_error;
};

}  // namespace voyage
