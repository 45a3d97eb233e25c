#include "engine/app/WorkQueue.h"

#include "core/Log.h"

#include <algorithm>
#include <chrono>
#include <condition_variable>
#include <cstdint>
#include <mutex>
#include <set>
#include <vector>

namespace Engine {

namespace {

// Work that takes longer than this is considered stuck. A stepped run then logs an error and goes on without it.
constexpr std::chrono::seconds SteppedWaitLimit(60);

// Stands for "no ticket". It is lower than the number of any ticket, so under the stepped clock, functions without a
// ticket run first.
constexpr std::uint64_t NoTicket = 0;

struct Arrival {
    std::uint64_t ticketNumber;
    MainThreadJob job;
};

struct Queue {
    std::mutex mutex;
    std::condition_variable ticketClosed;
    std::vector<Arrival> arrivals;
    std::set<std::uint64_t> openTickets;
    std::uint64_t lastTicketNumber = NoTicket;
};

// Never destroyed, because other threads may still post while the program exits.
Queue& TheQueue()
{
    static auto* queue = new Queue;
    return *queue;
}

void Arrive(std::uint64_t ticketNumber, MainThreadJob job)
{
    Queue& queue = TheQueue();
    const std::lock_guard lock(queue.mutex);
    if (job)
        queue.arrivals.push_back({ticketNumber, std::move(job)});
    if (queue.openTickets.erase(ticketNumber) > 0)
        queue.ticketClosed.notify_all();
}

std::vector<Arrival> TakeArrivals()
{
    Queue& queue = TheQueue();
    const std::lock_guard lock(queue.mutex);
    return std::exchange(queue.arrivals, {});
}

bool AwaitTickets()
{
    Queue& queue = TheQueue();
    std::unique_lock lock(queue.mutex);
    if (queue.ticketClosed.wait_for(lock, SteppedWaitLimit, [&] { return queue.openTickets.empty(); }))
        return true;
    queue.openTickets.clear();
    return false;
}

void RunEach(std::vector<Arrival> arrivals)
{
    for (Arrival& arrival : arrivals)
        RunGuarded(std::exchange(arrival.job, nullptr));
}

} // namespace

struct WorkTicket::State {
    explicit State(std::uint64_t ticketNumber) : number(ticketNumber) {}
    ~State() { Arrive(number, nullptr); }

    const std::uint64_t number;
};

void WorkTicket::Finish(MainThreadJob job) const
{
    Arrive(_state ? _state->number : NoTicket, std::move(job));
}

WorkTicket WorkQueue::BeginWork()
{
    Queue& queue = TheQueue();
    const std::lock_guard lock(queue.mutex);
    queue.openTickets.insert(++queue.lastTicketNumber);
    return WorkTicket(std::make_shared<WorkTicket::State>(queue.lastTicketNumber));
}

void WorkQueue::Post(MainThreadJob job)
{
    Arrive(NoTicket, std::move(job));
}

void WorkQueue::RunArrivedJobs()
{
    RunEach(TakeArrivals());
}

void WorkQueue::AwaitAndRunAllJobs()
{
    if (!AwaitTickets())
        LOG_ERROR("Work on the worker threads has taken more than {} seconds, so frames no longer wait for it",
                  SteppedWaitLimit.count());
    auto arrivals = TakeArrivals();
    std::ranges::stable_sort(arrivals, {}, &Arrival::ticketNumber);
    RunEach(std::move(arrivals));
}

void WorkQueue::Clear()
{
    TakeArrivals();
}

} // namespace Engine
