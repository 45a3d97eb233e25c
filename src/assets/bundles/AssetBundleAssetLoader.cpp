#include "assets/bundles/AssetBundleAssetLoader.h"

#include "assets/downloads/RevisionManager.h"
#include "core/Files.h"
#include "core/Log.h"
#include "core/Serializer.h"
#include "engine/app/Clock.h"
#include "engine/tasks/Combinators.h"

namespace Orvel::AssetManagement {

namespace {

std::shared_ptr<AssetBundleAssetLoader> instance;

constexpr double SecondsWithoutAttempt = 5;

// Leaves out names that could lead out of the bundle folder, because the names are used as file paths.
AssetBundleList WithoutUnsafeNames(AssetBundleList list)
{
    AssetBundleList safe;
    for (auto& [bundle, data] : list) {
        std::erase_if(data.Dependencies, [](const std::string& name) { return !SafePath(name); });
        if (SafePath(bundle))
            safe[bundle] = std::move(data);
    }
    return safe;
}

bool Matches(std::string_view assetName, std::string_view path)
{
    const std::size_t dot = assetName.rfind('.');
    return dot != std::string_view::npos && assetName.substr(0, dot).ends_with(path);
}

} // namespace

std::shared_ptr<AssetBundleAssetLoader> AssetBundleAssetLoader::Create(std::shared_ptr<AssetBundleCache> cache)
{
    instance.reset(new AssetBundleAssetLoader(std::move(cache)));
    return instance;
}

std::shared_ptr<AssetBundleAssetLoader> AssetBundleAssetLoader::Instance()
{
    return instance;
}

std::string AssetBundleAssetLoader::FilesPath()
{
    return AssetBundleCache::AddressOf(AssetBundleListFileName);
}

Task<Asset> AssetBundleAssetLoader::LoadAssetAsync(std::string path, AssetKind kind)
{
    co_await GetAssetBundleListAsync();
    const std::optional<Included> included = GetIncludedAssetBundle(path);
    if (!included)
        co_return Asset();

    for (const std::string& dependency : included->Dependencies)
        co_await DownloadAsync(dependency);
    std::vector<Task<std::shared_ptr<Archive>>> openings;
    for (const std::string& dependency : included->Dependencies)
        openings.push_back(_cache->GetOrLoadAsync(dependency));
    const Archive::PictureSearch pictures{std::string(AssetBundleRoot), co_await WhenAll(std::move(openings))};

    co_await DownloadAsync(included->Bundle);
    const std::shared_ptr<Archive> bundle = co_await _cache->GetOrLoadAsync(included->Bundle);
    if (!bundle)
        co_return Asset();
    co_return co_await bundle->LoadAsync(pictures.Root + included->AssetName, kind, pictures);
}

// Downloads a file if it is missing or out of date. The task succeeds even if the download fails, because an older file
// may still be on the disk.
//
// For some seconds after a failure, the file is not requested again. Otherwise a club, which loads nine things from one
// bundle, would wait for nine failing attempts one after another.
Task<> AssetBundleAssetLoader::DownloadAsync(std::string fileName)
{
    Download& download = _downloads[fileName];
    const bool isTooEarly = download.FailedAt && Clock::RealTime() < *download.FailedAt + SecondsWithoutAttempt;
    if (!download.Attempt.IsRunning() && !isTooEarly)
        download.Attempt = AttemptAsync(fileName);
    return download.Attempt;
}

Task<> AssetBundleAssetLoader::AttemptAsync(std::string fileName)
{
    const auto revisions = RevisionManager::Instance();
    if (!revisions)
        co_return;
    const bool hasArrived =
        co_await revisions->DownloadAsync(AssetBundleDownloadPath(fileName), {.MostAttempts = FewAttempts});
    std::optional<double>& failedAt = _downloads[fileName].FailedAt;
    // After a failed attempt, the cache remembers that the bundle is missing. Now that the bundle has arrived, the
    // cache has to forget this.
    if (hasArrived && failedAt)
        _cache->Forget(fileName);
    failedAt = hasArrived ? std::nullopt : std::optional(Clock::RealTime());
}

Task<> AssetBundleAssetLoader::UpdateListAsync()
{
    co_await DownloadAsync(std::string(AssetBundleListFileName));
    const std::optional<Bytes> bytes = co_await _cache->FileListLoader()->LoadAsync<Bytes>(FilesPath());
    if (bytes) {
        _assetBundleList = std::make_shared<AssetBundleList>(WithoutUnsafeNames(Deserialize<AssetBundleList>(*bytes)));
        co_return;
    }

    // A missing list is only logged, because every screen can open without the bundles. They hold figures, furniture,
    // scenery and effects.
    LOG_ERROR("There is no {}", FilesPath());
    if (!_assetBundleList)
        _assetBundleList = std::make_shared<AssetBundleList>();
}

Task<std::shared_ptr<const AssetBundleList>> AssetBundleAssetLoader::GetAssetBundleListAsync()
{
    if (!_assetBundleList || _assetBundleList->empty())
        co_await UpdateListAsync();
    co_return _assetBundleList;
}

auto AssetBundleAssetLoader::GetIncludedAssetBundle(std::string_view path) const -> std::optional<Included>
{
    if (!_assetBundleList)
        throw std::logic_error("Bundles cannot be loaded before their list has been read");
    for (const auto& [bundle, data] : *_assetBundleList) {
        for (const std::string& asset : data.Assets) {
            if (Matches(asset, path))
                return Included{bundle, data.Dependencies, asset};
        }
    }
    return std::nullopt;
}

std::vector<std::string> AssetBundleAssetLoader::GetDownloadPaths(std::string_view path) const
{
    std::vector<std::string> paths;
    if (const std::optional<Included> included = GetIncludedAssetBundle(path)) {
        for (const std::string& dependency : included->Dependencies)
            paths.push_back(AssetBundleDownloadPath(dependency));
        paths.push_back(AssetBundleDownloadPath(included->Bundle));
    }
    return paths;
}

void AssetBundleAssetLoader::ClearCacheAll()
{
    _assetBundleList = nullptr;
    _cache->ClearAll();
}

} // namespace Orvel::AssetManagement
