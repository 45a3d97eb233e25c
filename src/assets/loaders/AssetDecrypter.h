#pragma once

#include "core/Bytes.h"

namespace Orvel::AssetManagement {

class AssetDecrypter {
public:
    // Deciphers a downloaded file with the asset key of the configuration. Throws CipherError if the file does not fit
    // the key. May be called on any thread.
    static Bytes Decrypt(ByteView file);
};

} // namespace Orvel::AssetManagement
