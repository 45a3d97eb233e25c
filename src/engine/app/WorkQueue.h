#pragma once

#include <functional>
#include <memory>

namespace Engine {

// A function that another thread passes to the main thread. The main thread runs and destroys it. Other threads may
// move the function, but must not copy or use what it has captured.
using MainThreadJob = std::move_only_function<void()>;

// Stands for one piece of work that is done outside the main thread: a worker's job, a web request, a call to the
// server. Under the stepped clock, each frame waits until no ticket is open. Copies of a ticket stand for the same
// work. If all of them are destroyed without a call of Finish(), the ticket is closed without a result.
class WorkTicket {
public:
    struct State;

    WorkTicket() = default;
    explicit WorkTicket(std::shared_ptr<State> state) : _state(std::move(state)) {}

    // Closes the ticket, and queues `job` for the main thread, where it hands over the result of the work. Any thread
    // may call this, but only once.
    void Finish(MainThreadJob job) const;

private:
    std::shared_ptr<State> _state;
};

// The only way for other threads to run a function on the main thread. The queued functions run at the start of each
// frame, in the order of their arrival. Under the stepped clock, functions from WorkTicket::Finish() run in the order
// in which their work began, so that a run can be repeated exactly.
namespace WorkQueue {

WorkTicket BeginWork();

// Queues a function that belongs to no ticket, so no frame waits for it. For example, RpcChannel passes on messages
// from the server in this way. Any thread may call this.
void Post(MainThreadJob job);

// Only Frame::Run calls these. AwaitAndRunAllJobs() first waits until all tickets are closed.
void RunArrivedJobs();
void AwaitAndRunAllJobs();

// Drops all queued functions. Called at the end of the program.
void Clear();

} // namespace WorkQueue
} // namespace Engine
