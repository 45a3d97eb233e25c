#pragma once

#include "core/Bytes.h"

namespace Orvel::AssetManagement {

class AssetDecrypter {
public:
    // Deciphers a downloaded file with the asset key of the configuration. May be called on any thread. Throws
    // CipherError when that fails.
    static Bytes Decrypt(ByteView file);
};

} // namespace Orvel::AssetManagement
