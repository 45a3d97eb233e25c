#pragma once

#include "engine/tasks/Task.h"

#include <string>
#include <vector>

namespace Engine {

// Records what a stand-in was asked to do, for tests. Most entries consist of the operation's name and some
// of its arguments. Access tokens, passwords, join keys and signed addresses must never be recorded.
class RequestList {
public:
    static constexpr std::size_t Limit = 1000;

    // The oldest request comes first. Only the latest ones are kept, up to `Limit`.
    const std::vector<std::string>& Requests() const { return _requests; }
    std::vector<std::string> TakeRequests() { return std::exchange(_requests, {}); }

protected:
    void Note(std::string request);

private:
    std::vector<std::string> _requests;
};

// The base of classes that do on this machine what an outside service does on a phone. The source file of a stand-in
// also defines the `Get()` of its service.
template <class Self> class StandIn : public RequestList {
public:
    static Self& Instance()
    {
        // Never destroyed, because services are still called while the program ends.
        static Self& instance = *new Self;
        return instance;
    }
};

// Waits for a few frames, since a real service does not answer at once.
Task<> ServiceDelay();

// Returns a random identifier that is written like a UUID.
std::string NewIdentifier();

} // namespace Engine
