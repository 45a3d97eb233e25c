#pragma once

#include <chrono>
#include <condition_variable>
#include <functional>
#include <future>
#include <map>
#include <mutex>

namespace Server {

// The server's one thread. The listeners hand everything over to it, so that nothing behind them needs a lock.
class MainLoop {
public:
    using Job = std::function<void()>;

    // From any thread. Jobs run in the order in which they are due; what one throws is logged.
    void Post(Job job) { PostAfter(0, std::move(job)); }
    void PostAfter(double seconds, Job job);

    // From another thread: runs `question` on the loop and waits for what it returns or throws.
    template <class Question> auto Ask(Question question)
    {
        auto task = std::make_shared<std::packaged_task<decltype(question())()>>(std::move(question));
        Post([task] { (*task)(); });
        return task->get_future().get();
    }

    [[noreturn]] void Run();

private:
    using Stopwatch = std::chrono::steady_clock;

    Job WaitForJob();

    std::mutex _mutex;
    std::condition_variable _posted;
    std::multimap<Stopwatch::time_point, Job> _jobs;
};

} // namespace Server
