#pragma once

#include "core/Random.h"

#include <mutex>
#include <optional>
#include <string>
#include <vector>

namespace Server {

struct CallFault {
    enum Kinds { Fail, Delay, DropBefore, DropAfter };

    // "ILiveService/FinishAsync"; or "FinishAsync", for this method of any service; or "*", for all methods
    std::string Method;
    Kinds Kind = Fail;
    int Status = 0;
    std::string Detail;
    double Seconds = 0;
};

struct FileFault {
    enum Kinds { Missing, Cut, Slow };

    std::string PathPart; // any part of the file's path, or "*" for all files
    Kinds Kind = Missing;
    double Seconds = 0;
};

// Errors that the server makes on purpose, to test how clients cope with them. Each happens once, to the next call or
// download that it fits. Thread-safe.
class Faults {
public:
    void Add(CallFault fault);
    void Add(FileFault fault);
    // From now on, one call or download in twenty goes wrong. `seed` decides which ones, and what happens to them.
    void Scatter(std::uint64_t seed);
    void Clear();

    std::optional<CallFault> TakeForCall(std::string_view path);
    std::optional<FileFault> TakeForFile(std::string_view path);

private:
    std::mutex _mutex;
    std::vector<CallFault> _calls;
    std::vector<FileFault> _files;
    std::optional<Engine::Random> _scatteredCalls;
    std::optional<std::uint64_t> _scatteredFilesSeed;
    std::map<std::string, int, std::less<>> _requestsByFile;
};

} // namespace Server
