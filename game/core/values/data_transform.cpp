/*
 * Encrypts and decrypts with AES, using a secret that is looked up once per run and then kept.
 * Encrypt and Decrypt share it through Secret(), while DecryptWith takes one from the caller, laid
 * out the same way: 32 bytes of key, then the initialisation vector.
 */
#include "game/core/values/data_transform.h"

#include "engine/base/per_run.h"
#include "engine/content/content.h"
#include "engine/data/bytes.h"
#include "engine/data/folder_secret.h"
#include "engine/engine.h"

namespace voyage {
namespace {

constexpr std::size_t KEY_SIZE = 32;

PerRun<std::string> secret;

/// The key, and behind it the initialisation vector.
std::string_view Secret() {
    if (secret->empty()) {
        const auto packed = Content::Read("settings/secret");
        // A secret that is missing or of the wrong length is replaced by one got from the data
        // folder.
        secret = packed && packed->size() == SECRET_SIZE ? *packed : FolderSecret(Engine::Get().GetOptions().m_Data);
    }
    return *secret;
}

}  // namespace

std::string DataTransform::Encrypt(std::string_view bytes) {
    return bytes.empty() ? "" : EncryptAes(Secret().substr(0, KEY_SIZE), Secret().substr(KEY_SIZE), bytes);
}

std::string DataTransform::Decrypt(std::string_view bytes) {
    return DecryptWith(Secret(), bytes);
}

std::string DataTransform::DecryptWith(std::string_view secret, std::string_view bytes) {
    return bytes.empty() ? "" : DecryptAes(secret.substr(0, KEY_SIZE), secret.substr(KEY_SIZE), bytes);
}

}  // namespace voyage
