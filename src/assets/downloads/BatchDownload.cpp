#include "assets/downloads/BatchDownload.h"

#include "assets/downloads/RevisionManager.h"
#include "core/Log.h"
#include "engine/tasks/Combinators.h"
#include "engine/tasks/Waits.h"
#include "master/MasterLoader.h"

using Orvel::Network::RequestException;

namespace {

// When RevisionManager::DownloadAsync() has given up a file, the worker requests the file again after this pause.
constexpr float PauseSeconds = 0.5f;

constexpr int MostSkips = 5;

} // namespace

BatchDownload::BatchDownload(std::vector<DownloadFile> files, int workerCount, CancelToken token,
                             MissingFiles missingFiles)
    : _revisions(RevisionManager::Instance()),
      _files(std::move(files)),
      _totalSize(Orvel::AssetManagement::TotalSize(_files)),
      _workers(std::max(workerCount, 1)),
      _skipsLeft(missingFiles == MissingFiles::Skip ? MostSkips : 0)
{
    if (!_revisions)
        throw std::logic_error("Nothing can be downloaded before the init server has answered");
    token.OnCancel(&_owner, [stop = _stop] mutable { stop.Cancel(); });
}

Task<> BatchDownload::RunAsync()
{
    std::vector<Task<>> workers;
    for (std::size_t worker = 0; worker < _workers.size(); ++worker)
        workers.push_back(WorkAsync(worker));
    return WhenAll(std::move(workers));
}

std::int64_t BatchDownload::ArrivedSize() const
{
    std::int64_t size = _currentSize;
    for (const Worker& worker : _workers)
        size += worker.arrivedSize;
    return size;
}

const RequestException* BatchDownload::CurrentError() const
{
    for (const Worker& worker : _workers) {
        if (worker.lastError)
            return &*worker.lastError;
    }
    return nullptr;
}

const RequestException* BatchDownload::CurrentErrorOfAny() const
{
    if (const RequestException* own = CurrentError())
        return own;
    for (const Worker& worker : _workers) {
        if (const RequestException* others = _revisions->CurrentErrorOf(worker.path))
            return others;
    }
    return nullptr;
}

Task<> BatchDownload::WorkAsync(std::size_t worker)
{
    while (_nextFile < _files.size()) {
        const DownloadFile file = _files[_nextFile++];
        co_await FetchAsync(worker, file);
        _workers[worker] = {};
        _currentSize += file.Size;
        if (_stop.IsCancelled())
            co_await CancelHere();
    }
}

bool BatchDownload::CanSkip(const DownloadFile& file) const
{
    return _skipsLeft > 0 && !file.Path.starts_with(Orvel::AssetManagement::MasterLoader::DirectoryName);
}

Task<> BatchDownload::FetchAsync(std::size_t worker, DownloadFile file)
{
    Worker& state = _workers[worker];
    state.path = file.Path;
    using Orvel::AssetManagement::DownloadOptions;
    DownloadOptions options{
        .OnProgress =
            [&](float progress) {
                const auto arrivedSize = static_cast<std::int64_t>(static_cast<double>(progress) * file.Size);
                const bool isFlowing = state.arrivedSize > 0 && arrivedSize > state.arrivedSize;
                // When new data arrives, the connection works again, so a connection error is cleared. CannotStore is
                // kept until the whole file has been written, because data also arrives when the disk is full.
                if (isFlowing && state.lastError && state.lastError->Code() != RequestException::CannotStore)
                    state.lastError.reset();
                state.arrivedSize = arrivedSize;
            },
        .OnFailure = [&](const RequestException& error) { state = {.path = file.Path, .lastError = error}; },
        .StopRetrying = _stop.Token(),
    };
    for (;;) {
        options.MostRefusals = CanSkip(file) ? DownloadOptions().MostRefusals : 0;
        if (co_await _revisions->DownloadAsync(file.Path, options))
            co_return;
        co_await NextFrame(_stop.Token());
        if (!_revisions->ServerItems().contains(file.Path)) {
            LOG_ERROR("The download skips {}, because it is not in the server's resource list", file.Path);
            co_return;
        }
        if (state.lastError && state.lastError->Code() == RequestException::NotFound && CanSkip(file)) {
            --_skipsLeft;
            LOG_ERROR("The download skips {}, because the server does not have it", file.Path);
            co_return;
        }
        co_await Delay(PauseSeconds, TimeBase::Real, _stop.Token());
    }
}
