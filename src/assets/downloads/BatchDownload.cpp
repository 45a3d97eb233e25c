#include "assets/downloads/BatchDownload.h"

#include "assets/downloads/RevisionManager.h"
#include "core/Log.h"
#include "engine/tasks/Combinators.h"
#include "engine/tasks/Waits.h"
#include "master/MasterLoader.h"

using Orvel::Network::RequestException;

namespace {

// The pause before a file is requested again whose transfer has been given up.
constexpr float PauseSeconds = 0.5f;

constexpr int MostGaps = 5;

} // namespace

BatchDownload::BatchDownload(std::vector<DownloadFile> files, int workerCount, CancelToken token, Gaps gaps)
    : _revisions(RevisionManager::Instance()),
      _files(std::move(files)),
      _totalSize(Orvel::AssetManagement::TotalSize(_files)),
      _workers(std::max(workerCount, 1)),
      _gapsLeft(gaps == Gaps::LeftOut ? MostGaps : 0)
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

const RequestException* BatchDownload::TroubleOfAnybody() const
{
    if (const RequestException* own = Trouble())
        return own;
    for (const Worker& worker : _workers) {
        if (const RequestException* others = _revisions->TroubleWith(worker.path))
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

bool BatchDownload::CanLeaveOut(const DownloadFile& file) const
{
    return _gapsLeft > 0 && !file.Path.starts_with(Orvel::AssetManagement::MasterLoader::DirectoryName);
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
                // Data that arrives does not mean that a full disk has room again. Only a file that has been written
                // completely shows that.
                if (isFlowing && state.trouble && state.trouble->Code() != RequestException::CannotStore)
                    state.trouble.reset();
                state.arrivedSize = arrivedSize;
            },
        .OnFailure = [&](const RequestException& error) { state = {.path = file.Path, .trouble = error}; },
        .StopRetrying = _stop.Token(),
    };
    for (;;) {
        options.MostRefusals = CanLeaveOut(file) ? DownloadOptions().MostRefusals : 0;
        if (co_await _revisions->DownloadAsync(file.Path, options))
            co_return;
        co_await NextFrame(_stop.Token());
        if (!_revisions->ServerItems().contains(file.Path)) {
            LOG_ERROR("The download skips {}, because it is not in the server's resource list", file.Path);
            co_return;
        }
        if (state.trouble && state.trouble->Code() == RequestException::NotFound && CanLeaveOut(file)) {
            --_gapsLeft;
            LOG_ERROR("The download skips {}, because the server does not have it", file.Path);
            co_return;
        }
        co_await Delay(PauseSeconds, TimeBase::Real, _stop.Token());
    }
}
