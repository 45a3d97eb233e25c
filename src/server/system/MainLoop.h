#pragma once

#include <chrono>
#include <condition_variable>
#include <functional>
#include <future>
#include <map>
#include <mutex>

namespace Server {

// The loop of the one thread that answers all calls. Other threads listen on sockets and send downloads, but pass each
// call to this thread. So the code that answers calls needs no locks.
class MainLoop {
public:
    using Job = std::function<void()>;

    // Post() and PostAfter() run the job on the loop. Any thread may call them. Jobs run in the order in which they are
    // due, and an exception that a job throws is logged.
    void Post(Job job) { PostAfter(0, std::move(job)); }
    void PostAfter(double seconds, Job job);

    // Runs `question` on the loop, waits for it, and returns what it returns or throws what it throws. Only for other
    // threads: on the loop itself it would wait for ever.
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
