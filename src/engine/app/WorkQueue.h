#pragma once

#include <functional>
#include <memory>

namespace Engine {

// A function that another thread passes to the main thread, which runs and destroys it. Other threads may move what it
// captures, but must neither copy nor use it.
using MainThreadJob = std::move_only_function<void()>;

// Stands for one piece of work that is done outside the main thread: a worker's job, a web request, a call to the
// server. Under the stepped clock, each frame waits until no ticket is open. All copies are the same ticket. When the
// last copy is destroyed before Finish() was called, the ticket is closed without a result.
class WorkTicket {
public:
    struct State;

    WorkTicket() = default;
    explicit WorkTicket(std::shared_ptr<State> state) : _state(std::move(state)) {}

    // Closes the ticket, and queues `job` with the result for the main thread. Any thread may call this, but only once.
    void Finish(MainThreadJob job) const;

private:
    std::shared_ptr<State> _state;
};

// The only way from other threads to the main thread. The queued functions run at the start of each frame, in the order
// of their arrival. Under the stepped clock, the results of tickets run in the order of their BeginWork(), so that each
// run has the same order.
namespace WorkQueue {

WorkTicket BeginWork();

// Any thread may call this. For what no frame has to wait for, such as progress or the messages of a stream.
void Post(MainThreadJob job);

// Only Frame::Run calls these. The second one waits for all open tickets first.
void RunArrivedJobs();
void AwaitAndRunAllJobs();

// Drops what is queued, at the end of the program.
void Clear();

} // namespace WorkQueue
} // namespace Engine
