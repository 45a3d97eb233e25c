#pragma once

#include "assets/bundles/AssetBundleCache.h"
#include "assets/loaders/ObjectAssetLoader.h"
#include "shared/resources/ResourceList.h"

namespace Orvel::AssetManagement {

// Loads assets from bundles. Before that, downloads and opens the bundle that holds the asset, and the bundles on which
// this bundle depends. A path is the name of an asset without its file extension. If no bundle holds the asset, the
// result is empty, and nothing is logged.
class AssetBundleAssetLoader : public ObjectAssetLoader {
public:
    struct Included {
        std::string Bundle;
        std::vector<std::string> Dependencies;
        std::string AssetName;
    };

    // Creates the loader that Instance() returns from then on.
    static std::shared_ptr<AssetBundleAssetLoader> Create(std::shared_ptr<AssetBundleCache> cache);
    // Null until Create() has been called at the start of the program.
    static std::shared_ptr<AssetBundleAssetLoader> Instance();
    static std::string FilesPath();

    Task<Asset> LoadAssetAsync(std::string path, AssetKind kind) override;

    // Reads the list of bundles, after downloading it if the device does not have the current one. If no list can be
    // found, keeps the list that was read before, or begins with an empty one.
    Task<> UpdateListAsync();
    Task<std::shared_ptr<const AssetBundleList>> GetAssetBundleListAsync();

    // Finds the bundle that contains an asset. `path` is the end of the asset's name, without the file extension. If
    // several assets match, returns the first one in the list of bundles. Throws std::logic_error if the list of
    // bundles has not been read yet.
    std::optional<Included> GetIncludedAssetBundle(std::string_view path) const;
    // Returns the files that an asset needs, as paths in the resource list. The bundles on which the asset's bundle
    // depends come first, and the asset's bundle comes last. Throws like GetIncludedAssetBundle().
    std::vector<std::string> GetDownloadPaths(std::string_view path) const;

    // Forgets the list of bundles, and closes all open bundles.
    void ClearCacheAll();

private:
    explicit AssetBundleAssetLoader(std::shared_ptr<AssetBundleCache> cache) : _cache(std::move(cache)) {}

    struct Download {
        Task<> Attempt;
        std::optional<double> FailedAt; // by Clock::RealTime(); empty if the last attempt has not failed
    };

    Task<> DownloadAsync(std::string fileName);
    Task<> AttemptAsync(std::string fileName);

    std::map<std::string, Download> _downloads;
    std::shared_ptr<const AssetBundleList> _assetBundleList;
    const std::shared_ptr<AssetBundleCache> _cache;
};

} // namespace Orvel::AssetManagement

using Orvel::AssetManagement::AssetBundleAssetLoader;
