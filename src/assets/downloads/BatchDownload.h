#pragma once

#include "assets/downloads/DownloadFile.h"
#include "assets/downloads/RequestException.h"
#include "engine/tasks/CancelToken.h"

#include <memory>
#include <optional>

namespace Orvel::AssetManagement {
class RevisionManager;
}

// What becomes of a file that the server lists but does not have: it is asked for until it is there, or left out after
// a few attempts. Tables are never left out, for no game goes on without them; nor are more than a few files, which
// means that the server has a trouble that will pass.
enum class Gaps { Awaited, LeftOut };

// A list of files on its way to the device, fetched by a pool of workers. It shows nothing: use it through
// DownloadModule, unless nobody is ever to see it.
class BatchDownload : public std::enable_shared_from_this<BatchDownload> {
public:
    // Once the token is cancelled, each worker ends behind the file that it is at, or in a pause between attempts.
    BatchDownload(std::vector<DownloadFile> files, int workerCount, CancelToken token, Gaps gaps = Gaps::Awaited);

    // Ends when all workers have, or with the first that fails or is cancelled; the others then go on.
    Task<> RunAsync();
    // The same as cancelling the token.
    void Stop() { _stop.Cancel(); }

    std::int64_t TotalSize() const { return _totalSize; }
    // The files in flight count with what has arrived of them.
    std::int64_t ArrivedSize() const;
    // Why a worker is waiting to try again; null while all is well.
    const Orvel::Network::RequestException* Trouble() const;
    // The same, also where the worker waits for a file that another download is stuck at.
    const Orvel::Network::RequestException* TroubleOfAnybody() const;

private:
    struct Worker {
        std::string path; // of the file that it is at
        std::int64_t arrivedSize = 0;
        std::optional<Orvel::Network::RequestException> trouble;
    };

    Task<> WorkAsync(std::size_t worker);
    Task<> FetchAsync(std::size_t worker, DownloadFile file);

    bool CanLeaveOut(const DownloadFile& file) const;

    std::shared_ptr<Orvel::AssetManagement::RevisionManager> _revisions;
    std::vector<DownloadFile> _files;
    std::size_t _nextFile = 0;
    std::int64_t _currentSize = 0;
    std::int64_t _totalSize;
    std::vector<Worker> _workers;
    int _gapsLeft; // how many files may still be left out
    CancelSource _stop;
    Owner _owner;
};
