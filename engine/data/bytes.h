#pragma once

#include <array>
#include <cstdint>
#include <string>
#include <string_view>

#include "engine/base/damaged_data.h"

namespace voyage {

/// Digests, ciphers and packings. Bytes travel in strings; digests are bytes too, `ToHex` makes them readable. Wrong
/// input is `DamagedData`.
std::string Md5(std::string_view bytes);
std::string Sha1(std::string_view bytes);
std::string Sha256(std::string_view bytes);
std::string HmacSha256(std::string_view key, std::string_view bytes);
std::uint32_t Crc32(std::string_view bytes);

std::string ToHex(std::string_view bytes);  ///< lower case
std::string ToBase64(std::string_view bytes);
std::string FromBase64(std::string_view text);

/// CBC with PKCS#7 padding; the key has 16, 24 or 32 bytes, the vector 16.
std::string EncryptAes(std::string_view key, std::string_view vector, std::string_view bytes);
std::string DecryptAes(std::string_view key, std::string_view vector, std::string_view bytes);

std::string Gzip(std::string_view bytes);
std::string Gunzip(std::string_view bytes);

/// Bytes that nobody can foresee, for keys and tokens.
std::string SecureBytes(std::size_t count);
/// A new random GUID: "0f8fad5b-d9cb-469f-a165-70867728950e".
std::string NewGuid();
/// Compares in a time that does not tell where the two differ.
bool AreSecretsEqual(std::string_view a, std::string_view b);

}  // namespace voyage
