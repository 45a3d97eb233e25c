#pragma once

#include "core/Random.h"

#include <mutex>
#include <optional>
#include <string>
#include <vector>

namespace Server {

struct CallFault {
    enum Kinds { Fail, Delay, DropBefore, DropAfter };

    std::string Method; // "ILiveService/FinishAsync", "FinishAsync" of any service, or "*"
    Kinds Kind = Fail;
    int Status = 0;
    std::string Detail;
    double Seconds = 0;
};

struct FileFault {
    enum Kinds { Missing, Cut, Slow };

    std::string PathPart; // "*" for any file
    Kinds Kind = Missing;
    double Seconds = 0;
};

// What the server was told to get wrong. Each fault happens once, to the next call or download that it fits.
// Usable from any thread.
class Faults {
public:
    void Add(CallFault fault);
    void Add(FileFault fault);
    // From now on one call or download in twenty goes wrong, in any of the ways above.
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
