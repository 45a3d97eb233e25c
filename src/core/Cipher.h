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

// AES in CBC mode with PKCS#7 padding. A message is a random IV and the ciphertext; it has no check of its own, so a
// wrong key shows only in broken padding or in what the caller reads. Immutable: any thread may use it.
class Cipher {
public:
    static constexpr std::size_t BlockSize = 16;

    // 16, 24 or 32 bytes choose the strength; any other key throws.
    explicit Cipher(ByteView key);
    static Cipher FromKeyText(std::string_view base64);

    Bytes Encrypt(ByteView plain) const;
    // For output that must be the same each time. Two different messages must never share an IV.
    Bytes Encrypt(ByteView plain, ByteView iv) const;
    // Throws CipherError for a message that is too short, is not made of whole blocks or has broken padding.
    Bytes Decrypt(ByteView message) const;

private:
    Bytes _key;
};

// From the system's random source, for keys, tokens and IVs.
Bytes SecureRandom(std::size_t count);

} // namespace Engine
