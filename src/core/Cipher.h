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

// AES in CBC mode with PKCS#7 padding. An enciphered message consists of a random IV and the ciphertext. It has no
// checksum: when it is deciphered with a wrong key, either the padding is broken, or the result is garbage that only
// the caller can notice. The class is immutable, so any thread may use it.
class Cipher {
public:
    static constexpr std::size_t BlockSize = 16;

    // The key has 16, 24 or 32 bytes, for AES-128, AES-192 or AES-256. Any other length throws.
    explicit Cipher(ByteView key);
    static Cipher FromKeyText(std::string_view base64);

    Bytes Encrypt(ByteView plain) const;
    // For output that must be the same each time. Never use one IV for two different messages.
    Bytes Encrypt(ByteView plain, ByteView iv) const;
    // Throws CipherError for a message that is too short, is not made of whole blocks or has broken padding.
    Bytes Decrypt(ByteView message) const;

private:
    Bytes _key;
};

// Random bytes from the operating system, good enough for keys, tokens and IVs.
Bytes SecureRandom(std::size_t count);

} // namespace Engine
