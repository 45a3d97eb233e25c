#pragma once

#include <exception>
#include <functional>
#include <string>
#include <string_view>

#include <fmt/core.h>

#include "core/FunctionRef.h"

namespace Engine {

enum class LogLevel { Debug, Info, Warning, Error };

// The program's log. Exceptions that no other code catches are also written to the log. Any thread may use it.
class Log {
public:
    using Sink = std::function<void(LogLevel level, std::string_view line)>;
    using ErrorHook = std::function<void(const std::string& message, const std::string& trace)>;

    // Lines below this level are dropped. Until the first call, the environment variable YELI_LOG sets the level
    // ("debug", "info", "warning" or "error"). Without this variable, the level is Error.
    static void SetLevel(LogLevel level);
    // Sets the level to the one that YELI_LOG names, or to `level` if YELI_LOG names none.
    static void SetDefaultLevel(LogLevel level);
    static bool IsOn(LogLevel level);

    // Sends all lines to this function instead of the standard error stream, and returns the former function. An empty
    // function means the standard error stream.
    static Sink SetSink(Sink sink);
    static void Write(LogLevel level, std::string_view line);

    // Runs `work`. Every line that this thread logs meanwhile begins with `place`, which tells, for example, which line
    // of a file is being read.
    static void RunAt(FunctionRef<std::string()> place, FunctionRef<void()> work);

    // Logs an exception, together with the calls that led to its throw.
    static void Report(std::exception_ptr error = std::current_exception()) noexcept;
    // Sets a function that is called for every error, on the thread that logs the error, and returns the former
    // function. An error that is logged while the hook runs does not call the hook again.
    static ErrorHook SetErrorHook(ErrorHook hook);
};

// Returns what() of a std::exception, and "Unknown error" for an exception of any other type.
std::string MessageOf(std::exception_ptr error);

// Runs a function that other code has supplied, such as a hook, a handler or a subscriber. When it throws, the
// exception is logged and goes no further.
template <class Function> void RunGuarded(Function&& function) noexcept
{
    try {
        function();
    } catch (...) {
        Log::Report();
    }
}

} // namespace Engine

// These are macros, so that the arguments of a line are not evaluated when its level is switched off. Example:
// LOG_ERROR("No layout {}", name)
#define LOG_AT(level, ...)                                                                                             \
    (::Engine::Log::IsOn(level) ? ::Engine::Log::Write(level, ::fmt::format(__VA_ARGS__)) : void())
#define LOG_ERROR(...) LOG_AT(::Engine::LogLevel::Error, __VA_ARGS__)
#define LOG_WARNING(...) LOG_AT(::Engine::LogLevel::Warning, __VA_ARGS__)
#define LOG_INFO(...) LOG_AT(::Engine::LogLevel::Info, __VA_ARGS__)
#define LOG_DEBUG(...) LOG_AT(::Engine::LogLevel::Debug, __VA_ARGS__)
