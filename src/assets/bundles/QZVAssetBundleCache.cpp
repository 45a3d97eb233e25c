#include "assets/bundles/QZVAssetBundleCache.h"

Task<std::shared_ptr<Archive>> QZVAssetBundleCache::LoadAsync(std::string name)
{
    if (name != "clubitem_shared")
        co_return co_await EncryptedAssetBundleCache::LoadAsync(std::move(name));
    if (!_clubItemSharedBundle)
        _clubItemSharedBundle = co_await EncryptedAssetBundleCache::LoadAsync(std::move(name));
    co_return _clubItemSharedBundle;
}
