#include "core/ThrowTrace.h"

#include <array>
#include <cstring>
#include <mutex>

#include <cxxabi.h>
#include <dlfcn.h>
#include <execinfo.h>
#include <fmt/format.h>

#include "core/Symbols.h"

namespace Engine {
namespace {

struct Throw {
    const void* Error = nullptr;
    std::array<void*, 24> Frames{};
    int FrameCount = 0;
};

// The calls that led to the last 64 throws. They are stored at the throw itself, because the stack is already gone when
// the error is caught.
std::mutex throwsMutex;
std::array<Throw, 64> throws;
std::size_t throwCount = 0;

[[gnu::always_inline]] inline void Remember(const void* error)
{
    Throw entry{error};
    entry.FrameCount = backtrace(entry.Frames.data(), entry.Frames.size());
    const std::lock_guard lock(throwsMutex);
    throws[throwCount++ % throws.size()] = entry;
}

// Called for every new exception object. Removes the trace of an older object that was at the same address. Otherwise,
// TraceOf() would return the old trace for an exception that was only put into an exception_ptr, and never thrown.
void Forget(const void* error)
{
    const std::lock_guard lock(throwsMutex);
    for (Throw& entry : throws)
        if (entry.Error == error)
            entry = {};
}

Throw Recall(const void* error)
{
    const std::lock_guard lock(throwsMutex);
    for (std::size_t age = 1; age <= std::min(throwCount, throws.size()); ++age) {
        const Throw& entry = throws[(throwCount - age) % throws.size()];
        if (entry.Error == error)
            return entry;
    }
    return {};
}

} // namespace

std::string TraceOf(std::exception_ptr error)
{
    // In this runtime, an exception_ptr contains nothing but the address of the thrown object.
    const void* object = nullptr;
    static_assert(sizeof error == sizeof object);
    std::memcpy(&object, &error, sizeof object);
    const Throw entry = Recall(object);

    std::string trace;
    // Frame 0 is __cxa_throw() itself, so it is skipped. A return address points behind the call, so 1 is subtracted.
    for (int frame = 1; frame < entry.FrameCount; ++frame)
        if (const auto place = DescribeCode(static_cast<const char*>(entry.Frames[frame]) - 1))
            trace += fmt::format("  at {}\n", *place);
    if (!trace.empty())
        trace.pop_back();
    return trace;
}

} // namespace Engine

// Every throw calls this function. The C++ runtime also defines it, but the definition here takes precedence. In the
// end, it calls the runtime's own function.
extern "C" void __cxxabiv1::__cxa_throw(void* error, std::type_info* type, void (*destructor)(void*))
{
    static const auto runtimeThrow = reinterpret_cast<decltype(&__cxa_throw)>(dlsym(RTLD_NEXT, "__cxa_throw"));
    Engine::Remember(error);
    runtimeThrow(error, type, destructor);
    __builtin_unreachable();
}

extern "C" void* __cxxabiv1::__cxa_allocate_exception(std::size_t size) noexcept
{
    static const auto allocate =
        reinterpret_cast<decltype(&__cxa_allocate_exception)>(dlsym(RTLD_NEXT, "__cxa_allocate_exception"));
    void* const error = allocate(size);
    Engine::Forget(error);
    return error;
}
