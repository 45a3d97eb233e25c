#pragma once

#include <functional>
#include <memory>

namespace Engine {

// Runs on the main thread, and is destroyed there. Other threads may move what it captures, but not copy or use it.
using HandOver = std::move_only_function<void()>;

// Stands for one piece of work under way outside the main thread: a worker's job, a web request, a call.
// A stepped frame waits for all tickets. Copies are the same ticket; dropping the last one gives it up.
class WorkTicket {
public:
    struct State;

    WorkTicket() = default;
    explicit WorkTicket(std::shared_ptr<State> state) : _state(std::move(state)) {}

    // From any thread, once: ends the work and queues its result.
    void Finish(HandOver handOver) const;

private:
    std::shared_ptr<State> _state;
};

// The one way from other threads to the main thread. It is worked off at the start of each frame, in order of
// arrival; under the stepped clock, the results of tickets in the order in which they were taken.
namespace WorkQueue {

WorkTicket BeginWork();

// From any thread, for what no frame waits for: the messages of a stream, progress.
void Post(HandOver handOver);

// For the frame.
void HandOverArrived();
void AwaitAndHandOverAll();

// For the end of the program: drops what is queued.
void Clear();

} // namespace WorkQueue
} // namespace Engine
