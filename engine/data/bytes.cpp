/*
 * Puts OpenSSL and zlib behind functions that take views of bytes and return new strings. The
 * digests share one small class, both AES directions one function, and both gzip directions one
 * loop; the public functions choose the algorithm and pass the bytes on. OpenSSL and zlib objects
 * are freed by destructors, also when something throws. Bad content raises DamagedData, while a
 * library that fails or a key of the wrong length raises a standard exception.
 */
#include "engine/data/bytes.h"

#include <memory>
#include <new>
#include <stdexcept>

#include <openssl/crypto.h>
#include <openssl/evp.h>
#include <openssl/hmac.h>
#include <openssl/rand.h>
#include <zlib.h>

namespace voyage {
namespace {

const unsigned char* Raw(std::string_view bytes) {
    return reinterpret_cast<const unsigned char*>(bytes.data());
}
unsigned char* Raw(std::string& bytes) {
    return reinterpret_cast<unsigned char*>(bytes.data());
}

void Require(bool hasWorked) {
    if (!hasWorked)
        throw std::runtime_error("OpenSSL has failed");
}

/// Looked up once a program: OpenSSL's own look-up takes longer than a short digest.
class Digest {
public:
    explicit Digest(const char* name) : m_Kind(EVP_MD_fetch(nullptr, name, nullptr)), m_Context(EVP_MD_CTX_new()) {
        if (!m_Kind || !m_Context)
            throw std::runtime_error(std::string("OpenSSL offers no ") + name);
    }
    // The object owns both pointers; a copy would free them twice.
    Digest(const Digest&) = delete;
    ~Digest() {
        EVP_MD_CTX_free(m_Context);
        EVP_MD_free(m_Kind);
    }

    std::string operator()(std::string_view bytes) {
        // The algorithm tells the length: 16 bytes for MD5, 20 for SHA-1, 32 for SHA-256.
        std::string digest(static_cast<std::size_t>(EVP_MD_get_size(m_Kind)), '\0');
        // Starting anew resets the context, so one object serves many calls and nothing of the
        // last text remains.
        Require(EVP_DigestInit_ex2(m_Context, m_Kind, nullptr) &&
                EVP_DigestUpdate(m_Context, bytes.data(), bytes.size()) &&
                EVP_DigestFinal_ex(m_Context, Raw(digest), nullptr));
        return digest;
    }

private:
    EVP_MD* m_Kind;
    EVP_MD_CTX* m_Context;
};

std::string RunAes(bool encrypts, std::string_view key, std::string_view vector, std::string_view bytes) {
    const EVP_CIPHER* cipher = key.size() == 16   ? EVP_aes_128_cbc()
                               : key.size() == 24 ? EVP_aes_192_cbc()
                               : key.size() == 32 ? EVP_aes_256_cbc()
                                                  : nullptr;
    // A wrong length is a mistake of the caller, not of the data, hence another exception than
    // below.
    if (!cipher || vector.size() != 16)
        throw std::invalid_argument("an AES key has 16, 24 or 32 bytes and its vector 16");
    const std::unique_ptr<EVP_CIPHER_CTX, decltype(&EVP_CIPHER_CTX_free)> context(EVP_CIPHER_CTX_new(),
                                                                                  EVP_CIPHER_CTX_free);
    // Padding adds 1 to 16 bytes: 5 bytes become 16, and 16 become 32. Decrypting gets the same
    // room and is cut to size afterwards.
    std::string result(bytes.size() + 16, '\0');
    int count = 0, last = 0;
    Require(context && EVP_CipherInit_ex(context.get(), cipher, nullptr, Raw(key), Raw(vector), encrypts) &&
            EVP_CipherUpdate(context.get(), Raw(result), &count, Raw(bytes), static_cast<int>(bytes.size())));
    // When decrypting, this step checks the padding, and that is where a wrong key or damaged
    // bytes show up.
    if (!EVP_CipherFinal_ex(context.get(), Raw(result) + count, &last))
        throw DamagedData("the encrypted data is damaged, or the key is another one");
    result.resize(static_cast<std::size_t>(count + last));
    return result;
}

/// What `inflate` and `deflate` have in common: a stream that is fed once and emptied piece by piece.
template <class Step>
std::string Pump(z_stream& stream, std::string_view bytes, Step step) {
    std::string result;
    char piece[16384];
    // zlib's pointer is not const, but it only reads the input.
    stream.next_in = const_cast<unsigned char*>(Raw(bytes));
    stream.avail_in = static_cast<unsigned>(bytes.size());
    int state = Z_OK;
    while (state == Z_OK) {
        stream.next_out = reinterpret_cast<unsigned char*>(piece);
        stream.avail_out = sizeof(piece);
        // Z_FINISH says that the whole input is already there. As long as the output does not fit
        // into the piece, the call has to be repeated with fresh room.
        state = step(&stream, Z_FINISH);
        // inflate reports Z_BUF_ERROR when the piece is full, which is no error as long as
        // something was written. If a round writes nothing, the input has ended too early; the
        // state then stays and becomes DamagedData below.
        if (state == Z_BUF_ERROR && stream.avail_out < sizeof(piece))
            state = Z_OK;
        result.append(piece, sizeof(piece) - stream.avail_out);
    }
    if (state == Z_MEM_ERROR)
        throw std::bad_alloc();
    if (state != Z_STREAM_END)
        throw DamagedData("the compressed data is damaged");
    return result;
}

// The largest window of zlib is 15; adding 16 asks for a gzip header and trailer instead of zlib's
// own.
constexpr int GZIP_FORMAT = 15 + 16;

}  // namespace

std::string Md5(std::string_view bytes) {
    // The context holds the state of a running digest, so threads must not share it. Each thread
    // makes its own at its first call.
    thread_local Digest digest("MD5");
    return digest(bytes);
}

std::string Sha1(std::string_view bytes) {
    thread_local Digest digest("SHA1");
    return digest(bytes);
}

std::string Sha256(std::string_view bytes) {
    thread_local Digest digest("SHA256");
    return digest(bytes);
}

std::string HmacSha256(std::string_view key, std::string_view bytes) {
    // An HMAC is as long as the digest beneath it, here 32 bytes.
    std::string digest(32, '\0');
    Require(
        HMAC(EVP_sha256(), key.data(), static_cast<int>(key.size()), Raw(bytes), bytes.size(), Raw(digest), nullptr));
    return digest;
}

std::uint32_t Crc32(std::string_view bytes) {
    return static_cast<std::uint32_t>(crc32_z(0, Raw(bytes), bytes.size()));
}

std::string ToHex(std::string_view bytes) {
    constexpr char DIGITS[] = "0123456789abcdef";
    std::string text;
    text.reserve(bytes.size() * 2);
    // The byte must be unsigned: a negative char would index before the digits. 0xAF gives "af".
    for (const unsigned char byte : bytes) {
        text += DIGITS[byte >> 4];
        text += DIGITS[byte & 15];
    }
    return text;
}

std::string ToBase64(std::string_view bytes) {
    // Every three bytes begun make four characters: 4 bytes need 8, plus the zero, which the next
    // line cuts off.
    std::string text((bytes.size() + 2) / 3 * 4 + 1, '\0');  // OpenSSL ends it with a zero
    text.resize(static_cast<std::size_t>(EVP_EncodeBlock(Raw(text), Raw(bytes), static_cast<int>(bytes.size()))));
    return text;
}

std::string FromBase64(std::string_view text) {
    const std::size_t padding = text.ends_with("==") ? 2 : text.ends_with("=") ? 1 : 0;
    std::string bytes(text.size() / 4 * 3, '\0');
    // OpenSSL decodes '=' as zero bits wherever it stands, so one before the end has to be found
    // here.
    const bool isWhole = text.size() % 4 == 0 && text.substr(0, text.size() - padding).find('=') == text.npos;
    // OpenSSL skips blanks at the ends; comparing the count refuses such texts too.
    if (!isWhole ||
        EVP_DecodeBlock(Raw(bytes), Raw(text), static_cast<int>(text.size())) != static_cast<int>(bytes.size()))
        throw DamagedData("the text is no Base64");
    // Padding was decoded as zero bytes: "QQ==" gives three, of which only the "A" is kept.
    bytes.resize(bytes.size() - padding);
    return bytes;
}

std::string EncryptAes(std::string_view key, std::string_view vector, std::string_view bytes) {
    return RunAes(true, key, vector, bytes);
}

std::string DecryptAes(std::string_view key, std::string_view vector, std::string_view bytes) {
    return RunAes(false, key, vector, bytes);
}

std::string Gzip(std::string_view bytes) {
    z_stream stream{};
    if (deflateInit2(&stream, Z_DEFAULT_COMPRESSION, Z_DEFLATED, GZIP_FORMAT, 8, Z_DEFAULT_STRATEGY) != Z_OK)
        throw std::bad_alloc();
    // Made only after the start has succeeded; it frees zlib's state even if Pump throws. The
    // state points back to the stream, so the stream must not be moved.
    const std::unique_ptr<z_stream, decltype(&deflateEnd)> end(&stream, deflateEnd);
    return Pump(stream, bytes, deflate);
}

std::string Gunzip(std::string_view bytes) {
    z_stream stream{};
    if (inflateInit2(&stream, GZIP_FORMAT) != Z_OK)
        throw std::bad_alloc();
    const std::unique_ptr<z_stream, decltype(&inflateEnd)> end(&stream, inflateEnd);
    return Pump(stream, bytes, inflate);
}

std::string SecureBytes(std::size_t count) {
    std::string bytes(count, '\0');
    if (RAND_bytes(Raw(bytes), static_cast<int>(count)) != 1)
        throw std::runtime_error("the system has no random bytes");
    return bytes;
}

std::string NewGuid() {
    std::string bytes = SecureBytes(16);
    // These two lines mark a random GUID, version 4: the seventh byte gets the high digit 4, and
    // the ninth begins with the bits 10. 0xAB becomes 0x4B, 0xFF becomes 0xBF.
    bytes[6] = static_cast<char>((bytes[6] & 0x0F) | 0x40);
    bytes[8] = static_cast<char>((bytes[8] & 0x3F) | 0x80);
    std::string text = ToHex(bytes);
    // From back to front, so that an inserted dash does not shift the places still to come.
    for (const int place : {20, 16, 12, 8})
        text.insert(static_cast<std::size_t>(place), "-");
    return text;
}

bool AreSecretsEqual(std::string_view a, std::string_view b) {
    // CRYPTO_memcmp takes one count for both sides, so the lengths have to agree first.
    return a.size() == b.size() && CRYPTO_memcmp(a.data(), b.data(), a.size()) == 0;
}

}  // namespace voyage
