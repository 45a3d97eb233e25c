#pragma once

#include "core/Bytes.h"

namespace Orvel::AssetManagement {

class AssetDecrypter {
public:
    // Deciphers a downloaded file with the configuration's asset key, on any thread. Throws CipherError.
    static Bytes Decrypt(ByteView file);
};

} // namespace Orvel::AssetManagement
