#pragma once

#include "assets/bundles/AssetBundleCache.h"
#include "assets/loaders/ObjectAssetLoader.h"
#include "shared/resources/ResourceList.h"

namespace Orvel::AssetManagement {

// Loads from the bundles: finds the one that holds an asset, and downloads and opens it and those it depends on.
// A path is the name of an asset without its ending. One that no bundle holds gives nothing, without a line in the log.
class AssetBundleAssetLoader : public ObjectAssetLoader {
public:
    struct Included {
        std::string Bundle;
        std::vector<std::string> Dependencies;
        std::string AssetName;
    };

    // Makes the new Instance.
    static std::shared_ptr<AssetBundleAssetLoader> Create(std::shared_ptr<AssetBundleCache> cache);
    // Null until the start-up has made it.
    static std::shared_ptr<AssetBundleAssetLoader> Instance();
    static std::string FilesPath();

    Task<Asset> LoadAssetAsync(std::string path, AssetKind kind) override;

    // Downloads the list of bundles when needed, and reads it. Without it the former one stays, or else an empty one.
    Task<> UpdateListAsync();
    Task<std::shared_ptr<const AssetBundleList>> GetAssetBundleListAsync();

    // These two throw std::logic_error unless the list has been read.
    // The first asset whose name, without its ending, ends with the path.
    std::optional<Included> GetIncludedAssetBundle(std::string_view path) const;
    // Those of the resource list: the dependencies first, then the bundle itself.
    std::vector<std::string> GetDownloadPaths(std::string_view path) const;

    // Forgets the list and closes the bundles.
    void ClearCacheAll();

private:
    explicit AssetBundleAssetLoader(std::shared_ptr<AssetBundleCache> cache) : _cache(std::move(cache)) {}

    struct Download {
        Task<> Attempt;
        double NextAttempt = 0;
    };

    Task<> DownloadAsync(std::string fileName);
    Task<> AttemptAsync(std::string fileName);

    std::map<std::string, Download> _downloads;
    std::shared_ptr<const AssetBundleList> _assetBundleList;
    const std::shared_ptr<AssetBundleCache> _cache;
};

} // namespace Orvel::AssetManagement

using Orvel::AssetManagement::AssetBundleAssetLoader;
