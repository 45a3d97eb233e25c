#pragma once

#include "assets/downloads/DownloadFile.h"
#include "assets/downloads/RequestException.h"
#include "engine/tasks/CancelToken.h"

#include <memory>
#include <optional>

namespace Orvel::AssetManagement {
class RevisionManager;
}

// What to do about a file that the server lists but does not have. Retry: try again until the file is there. Skip:
// leave the file out after a few attempts. Tables are never left out, because the game cannot go on without them. Only
// a few files are left out in all: if more are missing, the server has a problem that will pass.
enum class MissingFiles { Retry, Skip };

// Downloads a list of files, several at a time, each by a worker. It shows nothing on the screen: use it through
// DownloadModule, unless the player is never to see the download.
class BatchDownload : public std::enable_shared_from_this<BatchDownload> {
public:
    // When the token is cancelled, each worker finishes the file that it is downloading and then ends. A worker that is
    // pausing between two attempts ends at once.
    BatchDownload(std::vector<DownloadFile> files, int workerCount, CancelToken token,
                  MissingFiles missingFiles = MissingFiles::Retry);

    // The task completes when all workers have finished. If a worker fails or is cancelled, the task ends in the same
    // way at once, while the other workers go on.
    Task<> RunAsync();
    // Does the same as cancelling the token.
    void Stop() { _stop.Cancel(); }

    std::int64_t TotalSize() const { return _totalSize; }
    // In bytes. Includes what has arrived of files that are not complete yet.
    std::int64_t ArrivedSize() const;
    // The error after which a worker is waiting to try again; null if there is none.
    const Orvel::Network::RequestException* CurrentError() const;
    // Like CurrentError(). But if a worker is waiting because another download is already transferring its file, this
    // also finds the error of that download.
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
    int _skipsLeft; // how many files may still be skipped
    CancelSource _stop;
    Owner _owner;
};
