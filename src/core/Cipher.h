#pragma once

#include <cstddef>
#include <stdexcept>
#include <string_view>

#include "core/Bytes.h"

namespace Engine {

class CipherError : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

// AES in CBC mode with PKCS#7 padding. An encrypted message consists of a random IV and the ciphertext. There is no
// checksum: with a wrong key, Decrypt() either finds broken padding, or returns garbage that only the caller can
// notice. The class is immutable, so any thread may use it.
class Cipher {
public:
    static constexpr std::size_t BlockSize = 16;

    // The key has 16, 24 or 32 bytes, for AES-128, AES-192 or AES-256. Any other length throws.
    explicit Cipher(ByteView key);
    static Cipher FromKeyText(std::string_view base64);

    Bytes Encrypt(ByteView plain) const;
    // Encrypts with the given IV, so that the output is the same each time. Never use one IV for two different
    // messages.
    Bytes Encrypt(ByteView plain, ByteView iv) const;
    // Throws CipherError for a message that is too short, is not made of whole blocks or has broken padding.
    Bytes Decrypt(ByteView message) const;

private:
    Bytes _key;
};

// Random bytes from the operating system, good enough for keys, tokens and IVs.
Bytes SecureRandom(std::size_t count);

} // namespace Engine
