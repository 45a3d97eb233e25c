#include "core/Log.h"

#include <atomic>
#include <cstdio>
#include <cstdlib>
#include <mutex>
#include <optional>
#include <utility>

#include "core/ThrowTrace.h"

namespace Engine {
namespace {

constexpr const char* LevelNames[] = {"debug", "info", "warning", "error"};

// A function that returns the text with which every log line of this thread begins. Null outside of Log::RunAt().
thread_local const FunctionRef<std::string()>* placeOfThread = nullptr;

std::string WithPlace(std::string_view line)
{
    return placeOfThread ? fmt::format("{}: {}", (*placeOfThread)(), line) : std::string(line);
}

std::optional<LogLevel> LevelFromEnvironment()
{
    const char* wanted = std::getenv("YELI_LOG");
    for (int level = 0; wanted && level < std::ssize(LevelNames); ++level)
        if (std::string_view(wanted) == LevelNames[level])
            return static_cast<LogLevel>(level);
    return std::nullopt;
}

struct State {
    std::atomic<LogLevel> Level = LevelFromEnvironment().value_or(LogLevel::Error);
    std::recursive_mutex Mutex;
    Log::Sink Sink;
    Log::ErrorHook Hook;
};

// Never destroyed, because the destructors of other static objects may still log something.
State& TheState()
{
    static State& state = *new State;
    return state;
}

void WriteLine(LogLevel level, std::string_view line)
{
    const std::lock_guard lock(TheState().Mutex);
    if (TheState().Sink)
        TheState().Sink(level, line);
    else
        std::fputs(fmt::format("{}: {}\n", LevelNames[std::to_underlying(level)], line).c_str(), stderr);
}

void WriteError(const std::string& message, const std::string& trace)
{
    WriteLine(LogLevel::Error, trace.empty() ? message : message + "\n" + trace);

    std::unique_lock lock(TheState().Mutex);
    const Log::ErrorHook hook = TheState().Hook;
    lock.unlock();

    // False while this thread runs the hook, so that an error inside the hook does not call the hook again. The initial
    // value must not be zero: when all thread-local data of a program starts as zero, the linker mold 1.10 sometimes
    // produces a program that cannot be loaded.
    thread_local bool hookIsFree = true;
    if (!hook || !std::exchange(hookIsFree, false))
        return;
    try {
        hook(message, trace);
    } catch (...) {
        WriteError(MessageOf(std::current_exception()), TraceOf(std::current_exception()));
    }
    hookIsFree = true;
}

} // namespace

void Log::SetLevel(LogLevel level)
{
    TheState().Level = level;
}

void Log::SetDefaultLevel(LogLevel level)
{
    SetLevel(LevelFromEnvironment().value_or(level));
}

bool Log::IsOn(LogLevel level)
{
    return level >= TheState().Level;
}

Log::Sink Log::SetSink(Sink sink)
{
    const std::lock_guard lock(TheState().Mutex);
    return std::exchange(TheState().Sink, std::move(sink));
}

void Log::Write(LogLevel level, std::string_view line)
{
    if (level == LogLevel::Error)
        WriteError(WithPlace(line), "");
    else if (IsOn(level))
        WriteLine(level, WithPlace(line));
}

void Log::RunAt(FunctionRef<std::string()> place, FunctionRef<void()> work)
{
    struct Scope {
        const FunctionRef<std::string()>* Outer;
        ~Scope() { placeOfThread = Outer; }
    };
    const Scope scope{std::exchange(placeOfThread, &place)};
    work();
}

void Log::Report(std::exception_ptr error) noexcept
{
    WriteError(WithPlace(MessageOf(error)), TraceOf(error));
}

Log::ErrorHook Log::SetErrorHook(ErrorHook hook)
{
    const std::lock_guard lock(TheState().Mutex);
    return std::exchange(TheState().Hook, std::move(hook));
}

std::string MessageOf(std::exception_ptr error)
{
    try {
        if (error)
            std::rethrow_exception(error);
    } catch (const std::exception& known) {
        return known.what();
    } catch (...) {
    }
    return "Unknown error";
}

} // namespace Engine
