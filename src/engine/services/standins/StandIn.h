#pragma once

#include "engine/tasks/Task.h"

#include <string>
#include <vector>

namespace Engine {

// What a stand-in was asked, one line for each request: the operation, then what it was given.
// Tokens, passwords, join keys and signed addresses never go into it.
class RequestList {
public:
    static constexpr std::size_t Limit = 1000;

    // The oldest first; of more than `Limit`, the latest.
    const std::vector<std::string>& Requests() const { return _requests; }
    std::vector<std::string> TakeRequests() { return std::exchange(_requests, {}); }

protected:
    void Note(std::string request);

private:
    std::vector<std::string> _requests;
};

// Does on this machine what an outside service does on a telephone. Its source file defines the service's `Get`.
template <class Self> class StandIn : public RequestList {
public:
    static Self& Instance()
    {
        // Never destroyed: services are still told of the program's end.
        static Self& instance = *new Self;
        return instance;
    }
};

// The few frames that an outside service takes to answer.
Task<> ServiceDelay();

// A random identifier in the usual form of 36 characters.
std::string NewIdentifier();

} // namespace Engine
