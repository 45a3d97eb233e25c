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

void Faults::Clear()
{
    const std::lock_guard lock(_mutex);
    _calls.clear();
    _files.clear();
}

std::optional<CallFault> Faults::TakeForCall(std::string_view path)
{
    const std::lock_guard lock(_mutex);
    return TakeFirst(_calls, [path](const CallFault& fault) {
        return fault.Method == "*" || fault.Method == path || path.ends_with("/" + fault.Method);
    });
}

std::optional<FileFault> Faults::TakeForFile(std::string_view path)
{
    const std::lock_guard lock(_mutex);
    return TakeFirst(_files,
                     [path](const FileFault& fault) { return fault.PathPart == "*" || path.contains(fault.PathPart); });
}

} // namespace Server
