#include "assets/downloads/RevisionManager.h"

#include "assets/downloads/FileDownloader.h"
#include "assets/downloads/RetryingRequest.h"
#include "assets/loaders/AssetDecrypter.h"
#include "core/Files.h"
#include "core/Places.h"
#include "core/Serializer.h"
#include "engine/app/Clock.h"
#include "engine/base/OnExit.h"
#include "engine/net/Url.h"
#include "engine/tasks/Waits.h"
#include "master/MasterLoader.h"

namespace Orvel::AssetManagement {

namespace {

// For how long a call keeps trying to download the list. This is enough for a phone to change its network.
constexpr float PatienceSeconds = 7;
// For how long the list is not requested again after a failure. Meanwhile, the game goes on with the former list.
constexpr float PauseSeconds = 60;

std::shared_ptr<RevisionManager> instance;

} // namespace

std::shared_ptr<RevisionManager> RevisionManager::Create(BaseUrlGetter getAssetBaseUrl, std::filesystem::path localPath)
{
    const std::shared_ptr<RevisionManager> manager(
        new RevisionManager(localPath.empty() ? Places::Persistent() : std::move(localPath)));
    manager->AssetBaseUrlGetter = std::move(getAssetBaseUrl);
    if (const auto former = std::exchange(instance, manager))
        former->_retirement.Cancel();
    return manager;
}

std::shared_ptr<RevisionManager> RevisionManager::Instance()
{
    return instance;
}

std::string RevisionManager::CurrentAssetBaseUrl() const
{
    return AssetBaseUrlGetter ? AssetBaseUrlGetter(ResourceUrl, _serverRevision) : ResourceUrl;
}

const ResourceList& RevisionManager::ServerItems() const
{
    if (!_serverItems)
        throw std::logic_error("The server's resource list has not been read yet");
    return *_serverItems;
}

void RevisionManager::UpdateFilter(Filter filter)
{
    _filter = std::move(filter);
    _resourceListInitialized = false;
    _nextAttempt = 0;
}

Task<> RevisionManager::UpdateServerRevisionAsync(std::uint32_t serverRevision)
{
    if (std::exchange(_serverRevision, serverRevision) != serverRevision)
        _nextAttempt = 0; // ends the pause after a failure, because the new revision has a list of its own
    if (_resourceListInitialized && _store.Holds(FileName, serverRevision))
        co_return;

    // Downloads the list only if the revision is new, or if UpdateFilter() has been called. Without this condition,
    // every reply of the game server would download the list again until the revision's batch has been downloaded,
    // because `_store` contains the revision only from then on.
    if (!_resourceListInitialized || _serverItemsRevision != serverRevision) {
        ReplaceServerList(co_await FetchServerListAsync(), serverRevision);
        _resourceListInitialized = true;
    }
    DeleteFiles([this](const std::string& path, int version) {
        const ResourceItem* listed = _serverItems->Find(path);
        // An old table is kept until the new one has arrived, because the player may give the update up, and an old
        // table is better than none.
        return !listed || (listed->Revision > version && !path.starts_with(MasterLoader::DirectoryName));
    });
    _needsUpdateBatchFiles = GetUpdateBatchFiles(_filter);
}

Task<ResourceList> RevisionManager::FetchServerListAsync()
{
    const double start = Clock::RealTime();
    if (_serverItems && start < _nextAttempt)
        throw Network::RequestException(
            0, "The last request for the resource list failed, and the next one has to wait a little");
    // Stops retrying after a few seconds, because all other calls to the game server wait during this time. One of
    // these calls may be needed: if the list has moved, its new address comes with the reply to such a call.
    const auto confirm = [start](const Network::RequestException& error) {
        return RetryConfirm && Clock::RealTime() < start + PatienceSeconds ? RetryConfirm(error) : DoneTask(false);
    };
    const WebResponse response = co_await Network::SendWithRetriesAsync(
        {.Url = CurrentAssetBaseUrl() + FileName + ".enc", .Token = _retirement.Token()}, confirm);
    _nextAttempt = Clock::RealTime() + PauseSeconds;
    if (!response.Succeeded())
        throw Network::RequestException(response.Status, "Cannot fetch the resource list: " + response.Error);
    co_return Deserialize<ResourceList>(AssetDecrypter::Decrypt(response.Body));
}

void RevisionManager::ReplaceServerList(const ResourceList& list, std::uint32_t revision)
{
    _serverItems.emplace();
    _serverItemsRevision = revision;
    for (const auto& [path, item] : list) {
        if (SafePath(path))
            _serverItems->try_emplace(path, item);
    }
    std::exchange(_listReplacement, {}).Cancel();
}

void RevisionManager::OnBatchDownloadCompleted()
{
    if (const ResourceItem* list = ServerItems().Find(FileName); list && !IsRetired())
        _store.Record(FileName, list->Revision);
    _needsUpdateBatchFiles.clear();
}

std::vector<DownloadFile> RevisionManager::GetUpdateBatchFiles(const Filter& filter) const
{
    std::vector<DownloadFile> files;
    for (const auto& [path, item] : ServerItems()) {
        if (!_store.Holds(path, item.Revision) && !IsOnDemandPath(path) && (!filter || filter(path)))
            files.push_back({path, item.Size});
    }
    return files;
}

std::vector<DownloadFile> RevisionManager::GetNeedsDownloadFiles(const std::vector<std::string>& paths) const
{
    const ResourceList& serverItems = ServerItems();
    std::vector<DownloadFile> files;
    for (const std::string& path : paths) {
        if (const ResourceItem* listed = serverItems.Find(path); listed && !_store.Holds(path, listed->Revision))
            files.push_back({path, listed->Size});
    }
    return files;
}

const Network::RequestException* RevisionManager::CurrentErrorOf(const std::string& path) const
{
    const auto loading = _loadings.find(path);
    return loading != _loadings.end() && loading->second ? &*loading->second : nullptr;
}

Task<bool> RevisionManager::DownloadAsync(std::string path, DownloadOptions options)
{
    if (path == FileName)
        co_return true;
    const int waiting = options.OnProgress ? 0 : 1;
    _waitingCount += waiting;
    const OnExit endWaiting([this, waiting] { _waitingCount -= waiting; });
    while (_loadings.contains(path))
        co_await NextFrame(options.StopRetrying);

    // A new list may arrive during the wait above or during the transfer. So each round looks the file up again.
    while (const ResourceItem* listed = ServerItems().Find(path)) {
        if (_store.Holds(path, listed->Revision))
            co_return true;
        if (co_await TransferAsync(path, options) == TransferEnd::GivenUp)
            break;
    }
    co_return false;
}

Task<RevisionManager::TransferEnd> RevisionManager::TransferAsync(std::string path, DownloadOptions options)
{
    const int version = ServerItems().at(path).Revision;
    auto& trouble = _loadings[path];
    const OnExit endLoading([&] {
        _loadings.erase(path);
        _isDownloading.Set(!_loadings.empty());
    });
    _isDownloading.Set(true);

    // When the list of files for a new revision arrives, a running attempt may still finish. But if it fails, it is not
    // repeated at the old address, because the server deletes old revisions after a while. DownloadAsync() then starts
    // another transfer of the file, from the new address.
    const CancelToken listReplaced = _listReplacement.Token();
    CancelSource attempts;
    Owner listener;
    for (const CancelToken& reason : {options.StopRetrying, listReplaced})
        reason.OnCancel(&listener, [attempts] mutable { attempts.Cancel(); });

    const auto follow = [&](float progress) {
        if (progress > 0)
            trouble.reset();
        if (options.OnProgress)
            options.OnProgress(progress);
    };
    const auto noteFailure = [&](const Network::RequestException& error) {
        trouble = error;
        if (options.OnFailure)
            options.OnFailure(error);
    };
    const std::optional<bool> arrived = co_await CatchCancel(FileDownloader::DownloadAsync(
        CurrentAssetBaseUrl() + EscapeUrlPath(ToEncryptedPath(path)), _store.FileOf(path),
        {follow, noteFailure, attempts.Token(), options.MostAttempts, options.MostRefusals}, _retirement.Token()));
    if (!arrived) {
        if (!listReplaced.IsCancelled() || options.StopRetrying.IsCancelled() || IsRetired())
            co_await CancelHere();
        co_return TransferEnd::ListReplaced;
    }
    if (!*arrived)
        co_return TransferEnd::GivenUp;

    if (ServerItems().contains(path))
        _store.RecordAsync(path, version).RunInBackground();
    else
        std::filesystem::remove(_store.FileOf(path));
    co_return TransferEnd::Arrived;
}

void RevisionManager::DeleteFiles(FunctionRef<bool(const std::string&, int)> predicate)
{
    if (!IsRetired())
        _store.Delete(predicate);
}

void RevisionManager::DeleteResourceList()
{
    if (!IsRetired())
        _store.DeleteAll();
}

} // namespace Orvel::AssetManagement
