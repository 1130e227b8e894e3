/*
 * Checks digests, Base64, AES, gzip and guids. Digests are held against known results; the
 * reversible forms are taken there and back, then given damaged input, which must throw
 * DamagedData.
 */
#include "engine/data/bytes.h"

#include <gtest/gtest.h>

namespace voyage {
namespace {

TEST(Bytes, DigestsMatchTheirStandards) {
    EXPECT_EQ(ToHex(Md5("abc")), "900150983cd24fb0d6963f7d28e17f72");
    EXPECT_EQ(ToHex(Sha1("abc")), "a9993e364706816aba3e25717850c26c9cd0d89d");
    EXPECT_EQ(ToHex(Sha256("abc")), "ba7816bf8f01cfea414140de5dae2223b00361a396177a9cb410ff61f20015ad");
    EXPECT_EQ(ToHex(HmacSha256("Jefe", "what do ya want for nothing?")),
              "5bdcc146bf60754e6a042426089575c75a003f089d2739839dec58b964ec3843");
    EXPECT_EQ(Crc32("123456789"), 0xCBF43926u);
}

TEST(Bytes, Base64) {
    for (const auto& [bytes, text] : {std::pair{"", ""}, {"f", "Zg=="}, {"fo", "Zm8="}, {"foo", "Zm9v"}}) {
        EXPECT_EQ(ToBase64(bytes), text);
        EXPECT_EQ(FromBase64(text), bytes);
    }
    // In turn: one padding sign missing, a single letter that cannot make a byte, a line break at
    // the end, padding in the middle, and a character outside the alphabet.
    for (const char* text : {"Zg=", "Z===", "Zm9v\n", "Zm=v", "Z*9v"})
        EXPECT_THROW(FromBase64(text), DamagedData) << text;
}

TEST(Bytes, AesPadsAndNoticesDamage) {
    const std::string key(32, 'k'), vector(16, 'v');
    for (const std::size_t size : {0, 1, 15, 16, 5000}) {
        const std::string bytes(size, 'x');
        const std::string secret = EncryptAes(key, vector, bytes);
        // Padding is added even to full blocks: 15 bytes give 16, but 16 give 32.
        EXPECT_EQ(secret.size(), (size / 16 + 1) * 16);
        EXPECT_EQ(DecryptAes(key, vector, secret), bytes);
    }
    EXPECT_THROW(DecryptAes(key, vector, "fifteen letters"), DamagedData);
    // A key of the wrong length is the caller's mistake and not damaged data, hence the other
    // exception.
    EXPECT_THROW(EncryptAes("short", vector, ""), std::invalid_argument);
}

TEST(Bytes, GzipTakesAnySizeAndNoticesDamage) {
    for (const std::size_t size : {0, 1, 16384, 1000000}) {
        std::string bytes(size, 'x');
        // Changes every third byte, so the data is more than one long run.
        for (std::size_t i = 0; i < size; i += 3)
            bytes[i] = static_cast<char>(i * i >> 5);
        EXPECT_EQ(Gunzip(Gzip(bytes)), bytes);
    }
    std::string packed = Gzip("hello, hello, hello");
    // Gzip ends with 8 bytes, the checksum and then the length. This cut goes through them.
    EXPECT_THROW(Gunzip(packed.substr(0, packed.size() - 5)), DamagedData);
    // The sixth byte from the end belongs to the checksum, so the contents still unpack and only
    // the comparison can notice.
    packed[packed.size() - 6] ^= 1;
    EXPECT_THROW(Gunzip(packed), DamagedData);
}

TEST(Bytes, Guids) {
    const std::string guid = NewGuid();
    EXPECT_EQ(guid.size(), 36u);
    EXPECT_EQ(guid[8] == '-' && guid[13] == '-' && guid[18] == '-' && guid[23] == '-', true) << guid;
    EXPECT_NE(guid, NewGuid());
}

}  // namespace
}  // namespace voyage
