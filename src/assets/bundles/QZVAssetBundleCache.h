#pragma once

#include "assets/bundles/AssetBundleCache.h"

// The game's cache of bundles. The bundle that all club items share stays open even when the cache is cleared.
class QZVAssetBundleCache : public Orvel::AssetManagement::EncryptedAssetBundleCache {
protected:
    Task<std::shared_ptr<Archive>> LoadAsync(std::string name) override;

private:
    std::shared_ptr<Archive> _clubItemSharedBundle;
};
