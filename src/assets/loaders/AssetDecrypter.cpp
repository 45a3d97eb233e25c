#include "assets/loaders/AssetDecrypter.h"

#include "shared/Config.h"

namespace Orvel::AssetManagement {

Bytes AssetDecrypter::Decrypt(ByteView file)
{
    static const Cipher cipher = Config::Instance().AssetCipher();
    return cipher.Decrypt(file);
}

} // namespace Orvel::AssetManagement
