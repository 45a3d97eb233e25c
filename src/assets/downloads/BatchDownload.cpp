#include "assets/downloads/BatchDownload.h"

#include "assets/downloads/RevisionManager.h"
#include "core/Log.h"
#include "engine/tasks/Combinators.h"
#include "engine/tasks/Waits.h"

using Orvel::Network::RequestException;

namespace {

// Before a file whose transfer was given up is asked for again.
constexpr float PauseSeconds = 0.5f;

} // namespace

BatchDownload::BatchDownload(std::vector<DownloadFile> files, int workerCount, CancelToken token)
    : _revisions(RevisionManager::Instance()),
      _files(std::move(files)),
      _totalSize(Orvel::AssetManagement::TotalSize(_files)),
      _workers(std::max(workerCount, 1))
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

const RequestException* BatchDownload::Trouble() const
{
    for (const Worker& worker : _workers) {
        if (worker.trouble)
            return &*worker.trouble;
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

Task<> BatchDownload::FetchAsync(std::size_t worker, DownloadFile file)
{
    Worker& state = _workers[worker];
    const Orvel::AssetManagement::DownloadOptions options{
        .OnProgress =
            [&](float progress) {
                const auto arrivedSize = static_cast<std::int64_t>(static_cast<double>(progress) * file.Size);
                if (state.arrivedSize > 0 && arrivedSize > state.arrivedSize)
                    state.trouble.reset(); // Bytes are flowing again.
                state.arrivedSize = arrivedSize;
            },
        .OnFailure = [&](const RequestException& error) { state = {.trouble = error}; },
        .StopRetrying = _stop.Token(),
    };
    while (!co_await _revisions->DownloadAsync(file.Path, options)) {
        co_await NextFrame(_stop.Token());
        if (!_revisions->ServerItems().contains(file.Path)) {
            LOG_ERROR("{} is not in the resource list, and is left out of the download", file.Path);
            co_return;
        }
        co_await Delay(PauseSeconds, TimeBase::Real, _stop.Token());
    }
}
