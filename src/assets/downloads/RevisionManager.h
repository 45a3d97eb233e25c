#pragma once

#include "assets/downloads/DownloadFile.h"
#include "assets/downloads/DownloadOptions.h"
#include "assets/downloads/DownloadStore.h"
#include "engine/streams/Property.h"
#include "shared/resources/ResourceList.h"

#include <map>
#include <optional>

namespace Orvel::AssetManagement {

// Keeps the downloaded files in step with the resource server: reads its list for each revision, deletes what is out
// of date except tables, tells what is due, and fetches single files. What needs that list throws std::logic_error
// until one came.
class RevisionManager : public std::enable_shared_from_this<RevisionManager> {
public:
    // Gives the address to which the paths are appended.
    using BaseUrlGetter = std::function<std::string(const std::string& resourceUrl, std::uint32_t revision)>;
    // An empty one accepts every path.
    using Filter = std::function<bool(const std::string& path)>;

    static inline const std::string FileName{ResourceListFileName};
    // Asked when the server's list cannot be fetched. Without one, the first failure is the last.
    static inline Network::RetryConfirmErrorHandler RetryConfirm;

    // Makes the new Instance, by default over the persistent folder. The former one writes nothing from then on, and
    // its downloads end as cancelled.
    static std::shared_ptr<RevisionManager> Create(BaseUrlGetter getAssetBaseUrl = {},
                                                   std::filesystem::path localPath = {});
    // Null until the init server has answered.
    static std::shared_ptr<RevisionManager> Instance();

    std::string ResourceUrl;
    // Without one, the address is ResourceUrl.
    BaseUrlGetter AssetBaseUrlGetter;

    std::string CurrentAssetBaseUrl() const;
    std::uint32_t ServerRevision() const { return _serverRevision; }
    bool HasServerItems() const { return _serverItems.has_value(); }
    const ResourceList& ServerItems() const;
    const DownloadStore::Versions& DownloadedItems() const { return _store.Items(); }
    Stream<bool> IsDownloading() const { return _isDownloading; }
    // By somebody who does not follow its progress, as a batch does to show it.
    bool IsAwaited() const { return _waitingCount > 0; }

    // Restricts the batch, from the next revision update on.
    void UpdateFilter(Filter filter);
    // Fails when the list does not come soon, or cannot be read, and at once for a minute after that. All stays as it
    // was, and a later update asks for it again.
    Task<> UpdateServerRevisionAsync(std::uint32_t serverRevision);
    // The batch as the last revision update found it.
    const std::vector<DownloadFile>& NeedsUpdateBatchFiles() const { return _needsUpdateBatchFiles; }
    void OnBatchDownloadCompleted();

    // The listed files that are missing or out of date on the device, without those that are fetched on demand.
    std::vector<DownloadFile> GetUpdateBatchFiles(const Filter& filter = {}) const;
    // Those of the paths that are listed, and missing or out of date on the device.
    std::vector<DownloadFile> GetNeedsDownloadFiles(const std::vector<std::string>& paths) const;

    // Why the transfer of a file, whoever has begun it, waits to be tried again. Null while all is well.
    const Network::RequestException* TroubleWith(const std::string& path) const;
    // Makes the local copy current. False when the list does not name the path, or the transfer was given up.
    Task<bool> DownloadAsync(std::string path, DownloadOptions options = {});

    void DeleteFiles(FunctionRef<bool(const std::string& path, int revision)> predicate);
    // Deletes everything that was downloaded.
    void DeleteResourceList();

private:
    enum class TransferEnd { Arrived, GivenUp, ListReplaced };

    explicit RevisionManager(std::filesystem::path localPath) : _store(std::move(localPath)) {}

    bool IsRetired() const { return _retirement.IsCancelled(); }
    void ReplaceServerList(const ResourceList& list, std::uint32_t revision);
    Task<TransferEnd> TransferAsync(std::string path, DownloadOptions options);

    DownloadStore _store;
    std::uint32_t _serverRevision = 0;
    std::optional<ResourceList> _serverItems;
    std::uint32_t _serverItemsRevision = 0;
    bool _resourceListInitialized = false;
    double _nextAttempt = 0;
    Filter _filter;
    std::vector<DownloadFile> _needsUpdateBatchFiles;

    std::map<std::string, std::optional<Network::RequestException>> _loadings; // with the trouble of each
    Property<bool> _isDownloading;
    int _waitingCount = 0;
    CancelSource _listReplacement;
    CancelSource _retirement;
};

} // namespace Orvel::AssetManagement

using Orvel::AssetManagement::RevisionManager;
