#include "assets/loaders/QZVAssetLoader.h"

#include "assets/loaders/DownloadInterceptEncryptedPersistentFileAssetLoader.h"
#include "assets/loaders/MultiAssetLoader.h"

using namespace Orvel::AssetManagement;

const std::shared_ptr<IAssetLoader>& QZVAssetLoader::Default()
{
    static const std::shared_ptr<IAssetLoader> loader = std::make_shared<MultiAssetLoader>(MultiAssetLoader::Loaders{
        std::make_shared<DownloadInterceptEncryptedPersistentFileAssetLoader>(""),
        std::make_shared<StreamingAssetsAssetLoader>(),
    });
    return loader;
}
