#include "server/system/MainLoop.h"

#include "core/Log.h"

namespace Server {

void MainLoop::PostAfter(double seconds, Job job)
{
    const auto wait = std::chrono::duration_cast<Stopwatch::duration>(std::chrono::duration<double>(seconds));
    const std::lock_guard lock(_mutex);
    _jobs.emplace(Stopwatch::now() + wait, std::move(job));
    _posted.notify_one();
}

void MainLoop::Run()
{
    for (;;)
        RunGuarded(WaitForJob());
}

MainLoop::Job MainLoop::WaitForJob()
{
    std::unique_lock lock(_mutex);
    _posted.wait(lock, [this] { return !_jobs.empty(); });
    while (_jobs.begin()->first > Stopwatch::now())
        _posted.wait_until(lock, _jobs.begin()->first);
    return std::move(_jobs.extract(_jobs.begin()).mapped());
}

} // namespace Server
