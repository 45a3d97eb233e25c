#pragma once

#include "assets/downloads/DownloadFile.h"
#include "assets/downloads/DownloadOptions.h"
#include "assets/downloads/DownloadStore.h"
#include "engine/streams/Property.h"
#include "shared/resources/ResourceList.h"

#include <map>
#include <optional>

namespace Orvel::AssetManagement {

// Keeps the downloaded files in step with the file server. For each revision, it reads the server's list of files,
// deletes outdated files except for tables, and finds out which files have to be downloaded: the batch. It also
// downloads single files. Methods that need the server's list throw std::logic_error as long as no list has arrived.
class RevisionManager : public std::enable_shared_from_this<RevisionManager> {
public:
    // Returns the address to which the path of a file is appended.
    using BaseUrlGetter = std::function<std::string(const std::string& resourceUrl, std::uint32_t revision)>;
    // An empty filter accepts every path.
    using Filter = std::function<bool(const std::string& path)>;

    static inline const std::string FileName{ResourceListFileName};
    // Decides whether to try again after a failure to download the server's list. If it is not set, the first failure
    // is final.
    static inline Network::RetryConfirmErrorHandler RetryConfirm;

    // Creates the manager that Instance() returns from then on. By default, it keeps its files in the persistent
    // folder. The former manager starts no more writes, and its downloads end as cancelled.
    static std::shared_ptr<RevisionManager> Create(BaseUrlGetter getAssetBaseUrl = {},
                                                   std::filesystem::path localPath = {});
    // Null until the game has connected to its servers for the first time.
    static std::shared_ptr<RevisionManager> Instance();

    std::string ResourceUrl;
    // A function that returns the address from which files are downloaded. If no function is set, files are downloaded
    // from ResourceUrl.
    BaseUrlGetter AssetBaseUrlGetter;

    std::string CurrentAssetBaseUrl() const;
    std::uint32_t ServerRevision() const { return _serverRevision; }
    bool HasServerItems() const { return _serverItems.has_value(); }
    const ResourceList& ServerItems() const;
    const DownloadStore::Versions& DownloadedItems() const { return _store.Items(); }
    Stream<bool> IsDownloading() const { return _isDownloading; }
    // Whether some code is waiting for a download without DownloadOptions::OnProgress. The player sees no progress of
    // such a download, so the game should show an indicator.
    bool IsAwaited() const { return _waitingCount > 0; }

    // Restricts the batch to paths that the filter accepts, from the next revision update on.
    void UpdateFilter(Filter filter);
    // Follows the server to a new revision: downloads its list of files, deletes outdated files and determines the
    // batch. Fails if the list does not arrive soon or cannot be read.
    //
    // After a failure, the older list stays in use if there is one. In that case, further calls for the same revision
    // fail at once for a minute, without requesting the list.
    Task<> UpdateServerRevisionAsync(std::uint32_t serverRevision);
    // The batch: what had to be downloaded when the revision was last updated. Empty after OnBatchDownloadCompleted().
    const std::vector<DownloadFile>& NeedsUpdateBatchFiles() const { return _needsUpdateBatchFiles; }
    void OnBatchDownloadCompleted();

    // Returns the files that are missing or out of date on the device, without those that are only downloaded when they
    // are needed.
    std::vector<DownloadFile> GetUpdateBatchFiles(const Filter& filter = {}) const;
    // Returns which of these files are missing or out of date on the device. Paths that are not in the server's list
    // are left out.
    std::vector<DownloadFile> GetNeedsDownloadFiles(const std::vector<std::string>& paths) const;

    // Returns the last error of the running transfer of `path`, no matter which caller has started the transfer. Null
    // if the transfer has had no error, or if new data has arrived since the error.
    const Network::RequestException* CurrentErrorOf(const std::string& path) const;
    // Downloads the file if it is missing or out of date. Returns false if it is not in the server's list, or if the
    // transfer has been given up.
    Task<bool> DownloadAsync(std::string path, DownloadOptions options = {});

    void DeleteFiles(FunctionRef<bool(const std::string& path, int revision)> predicate);
    // Deletes all downloads, not only the list.
    void DeleteResourceList();

private:
    enum class TransferEnd { Arrived, GivenUp, ListReplaced };

    explicit RevisionManager(std::filesystem::path localPath) : _store(std::move(localPath)) {}

    bool IsRetired() const { return _retirement.IsCancelled(); }
    Task<ResourceList> FetchServerListAsync();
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

    // the running transfers by path; each with the error of its last attempt, until new data arrives
    std::map<std::string, std::optional<Network::RequestException>> _loadings;
    Property<bool> _isDownloading;
    int _waitingCount = 0;
    CancelSource _listReplacement;
    CancelSource _retirement;
};

} // namespace Orvel::AssetManagement

using Orvel::AssetManagement::RevisionManager;
