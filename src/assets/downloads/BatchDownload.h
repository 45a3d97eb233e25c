#pragma once

#include "assets/downloads/DownloadFile.h"
#include "assets/downloads/RequestException.h"
#include "engine/tasks/CancelToken.h"

#include <memory>
#include <optional>

namespace Orvel::AssetManagement {
class RevisionManager;
}

// What to do about a file that the server lists but does not have. Retry tries again until the file is there. Skip
// leaves the file out after a few attempts, except for tables, which the game cannot do without.
//
// Skip leaves out at most a few files in each download. If more files are missing, the server probably has a temporary
// problem, so the download waits for these files, as with Retry.
enum class MissingFiles { Retry, Skip };

// Downloads a list of files with several workers, each of which downloads one file at a time. Nothing is shown on the
// screen. If the player may have to wait for the files, use DownloadModule, which can show the progress.
class BatchDownload : public std::enable_shared_from_this<BatchDownload> {
public:
    // When the token is cancelled, each worker finishes the file that it is downloading and then ends. A worker that is
    // pausing between two attempts ends at once.
    BatchDownload(std::vector<DownloadFile> files, int workerCount, CancelToken token,
                  MissingFiles missingFiles = MissingFiles::Retry);

    // The task completes when all workers have finished. If one worker fails or is cancelled, the task fails or is
    // cancelled at once, but the other workers go on.
    Task<> RunAsync();
    // Has the same effect as cancelling the `token` of the constructor.
    void Stop() { _stop.Cancel(); }

    std::int64_t TotalSize() const { return _totalSize; }
    // In bytes. Includes what has arrived of files that are not complete yet.
    std::int64_t ArrivedSize() const;
    // The error of a file whose download has failed and is being tried again, or null. If this applies to several
    // files, returns the error of one of them. When new data of the file arrives, its error is cleared. Only the error
    // CannotStore stays until the file is complete.
    const Orvel::Network::RequestException* CurrentError() const;
    // Like CurrentError(). But a worker can also be waiting because another download is already transferring the same
    // file. In that case, returns the error of that transfer.
    const Orvel::Network::RequestException* CurrentErrorOfAny() const;

private:
    struct Worker {
        std::string path; // the file that this worker is downloading
        std::int64_t arrivedSize = 0;
        std::optional<Orvel::Network::RequestException> lastError;
    };

    Task<> WorkAsync(std::size_t worker);
    Task<> FetchAsync(std::size_t worker, DownloadFile file);

    bool CanSkip(const DownloadFile& file) const;

    std::shared_ptr<Orvel::AssetManagement::RevisionManager> _revisions;
    std::vector<DownloadFile> _files;
    std::size_t _nextFile = 0;
    std::int64_t _currentSize = 0;
    std::int64_t _totalSize;
    std::vector<Worker> _workers;
    int _skipsLeft; // how many files may still be left out because the server does not have them
    CancelSource _stop;
    Owner _owner;
};
