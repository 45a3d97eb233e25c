#include "engine/tasks/Workers.h"

#include "engine/app/WorkQueue.h"

#include <algorithm>
#include <condition_variable>
#include <deque>
#include <mutex>
#include <thread>

namespace Engine::Detail {

namespace {

// Threads that run the jobs in the order in which they were started. A thread is added only when all others are busy.
class WorkerPool {
public:
    ~WorkerPool() { Stop(); }

    void Start(std::unique_ptr<WorkerJob> job)
    {
        const std::lock_guard lock(_mutex);
        _pending.push_back({std::move(job), WorkQueue::BeginWork()});
        if (_pending.size() > _idleCount && _threads.size() < ThreadLimit())
            _threads.emplace_back([this] { Work(); });
        _changed.notify_one();
    }

    void Stop()
    {
        {
            const std::lock_guard lock(_mutex);
            _isStopping = true;
        }
        _changed.notify_all();
        for (std::thread& thread : std::exchange(_threads, {}))
            thread.join();
        _pending.clear();
    }

private:
    struct Entry {
        std::unique_ptr<WorkerJob> job;
        WorkTicket ticket;
    };

    static std::size_t ThreadLimit() { return std::clamp(std::thread::hardware_concurrency(), 2u, 4u); }

    void Work()
    {
        while (auto entry = TakeNext()) {
            try {
                entry->job->Run();
            } catch (...) {
                entry->job->error = std::current_exception();
            }
            entry->ticket.Finish([job = std::move(entry->job)] { job->FinishOnMainThread(); });
        }
    }

    std::optional<Entry> TakeNext()
    {
        std::unique_lock lock(_mutex);
        ++_idleCount;
        _changed.wait(lock, [this] { return _isStopping || !_pending.empty(); });
        --_idleCount;
        if (_isStopping)
            return std::nullopt;
        Entry entry = std::move(_pending.front());
        _pending.pop_front();
        return entry;
    }

    std::mutex _mutex;
    std::condition_variable _changed;
    std::deque<Entry> _pending;
    std::vector<std::thread> _threads;
    std::size_t _idleCount = 0;
    bool _isStopping = false;
};

WorkerPool& Pool()
{
    static WorkerPool pool;
    return pool;
}

} // namespace

void StartJob(std::unique_ptr<WorkerJob> job)
{
    Pool().Start(std::move(job));
}

void StopWorkers()
{
    Pool().Stop();
}

} // namespace Engine::Detail
