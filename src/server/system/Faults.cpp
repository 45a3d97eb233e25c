#include "server/system/Faults.h"

namespace Server {

namespace {

template <class Fault> std::optional<Fault> TakeFirst(std::vector<Fault>& faults, auto fits)
{
    const auto found = std::ranges::find_if(faults, fits);
    if (found == faults.end())
        return std::nullopt;
    Fault fault = std::move(*found);
    faults.erase(found);
    return fault;
}

constexpr int OneIn = 20;
constexpr int Unavailable = 14;
constexpr float LongestDelaySeconds = 5;

std::optional<CallFault> DrawCallFault(Random& random)
{
    if (random.Int(0, OneIn) != 0)
        return std::nullopt;
    return CallFault{.Kind = static_cast<CallFault::Kinds>(random.Int(0, CallFault::DropAfter + 1)),
                     .Status = Unavailable,
                     .Seconds = random.Float(0, LongestDelaySeconds)};
}

std::optional<FileFault> DrawFileFault(Random random)
{
    if (random.Int(0, OneIn) != 0)
        return std::nullopt;
    return FileFault{.Kind = static_cast<FileFault::Kinds>(random.Int(0, FileFault::Slow + 1)),
                     .Seconds = random.Float(0, LongestDelaySeconds)};
}

} // namespace

void Faults::Add(CallFault fault)
{
    const std::lock_guard lock(_mutex);
    _calls.push_back(std::move(fault));
}

void Faults::Add(FileFault fault)
{
    const std::lock_guard lock(_mutex);
    _files.push_back(std::move(fault));
}

void Faults::Scatter(std::uint64_t seed)
{
    const std::lock_guard lock(_mutex);
    _scatteredCalls.emplace(seed);
    _scatteredFilesSeed = seed;
}

void Faults::Clear()
{
    const std::lock_guard lock(_mutex);
    _scatteredCalls.reset();
    _scatteredFilesSeed.reset();
    _calls.clear();
    _files.clear();
}

std::optional<CallFault> Faults::TakeForCall(std::string_view path)
{
    const std::lock_guard lock(_mutex);
    if (_scatteredCalls && _calls.empty())
        return DrawCallFault(*_scatteredCalls);
    return TakeFirst(_calls, [path](const CallFault& fault) {
        return fault.Method == "*" || fault.Method == path || path.ends_with("/" + fault.Method);
    });
}

std::optional<FileFault> Faults::TakeForFile(std::string_view path)
{
    const std::lock_guard lock(_mutex);
    if (_scatteredFilesSeed && _files.empty()) {
        // The same seed must always give the same faults, although clients request files in any order. So the fault
        // depends only on the file's name, and on how often the file was requested.
        const std::string_view name = path.substr(path.rfind('/') + 1);
        const int request = ++_requestsByFile[std::string(path)];
        return DrawFileFault(Random(*_scatteredFilesSeed + std::hash<std::string_view>()(name) + request));
    }
    return TakeFirst(_files,
                     [path](const FileFault& fault) { return fault.PathPart == "*" || path.contains(fault.PathPart); });
}

} // namespace Server
