#include "assets/loaders/EncryptedFileAssetLoader.h"

#include "assets/loaders/AssetDecrypter.h"
#include "engine/tasks/Workers.h"

namespace Orvel::AssetManagement {

EncryptedFileAssetLoader::EncryptedFileAssetLoader(std::string basePath)
    : _files(std::make_shared<FileAssetLoader>(std::move(basePath)))
{
}

Task<Asset> EncryptedFileAssetLoader::LoadAssetAsync(std::string path, AssetKind kind)
{
    std::optional<Bytes> file = co_await _files->LoadAsync<Bytes>(path + ".enc");
    if (!file)
        co_return Asset();
    co_return co_await OnWorker(
        [file = std::move(*file), kind] { return DecodeAsset(AssetDecrypter::Decrypt(file), kind); });
}

} // namespace Orvel::AssetManagement
