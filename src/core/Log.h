#pragma once

#include <exception>
#include <functional>
#include <string>
#include <string_view>

#include <fmt/core.h>

namespace Engine {

enum class LogLevel { Debug, Info, Warning, Error };

// The program's log, and the one place where errors end up that nobody else handles. Any thread may write to it.
class Log {
public:
    using Sink = std::function<void(LogLevel level, std::string_view line)>;
    using ErrorHook = std::function<void(const std::string& message, const std::string& trace)>;

    // Lines below this level are dropped. At first only errors pass, unless YELI_LOG says debug, info or warning.
    static void SetLevel(LogLevel level);
    static bool IsOn(LogLevel level);

    // Sends lines elsewhere than to the standard error stream (empty: back there) and returns the former sink.
    static Sink SetSink(Sink sink);
    static void Write(LogLevel level, std::string_view line);

    // Logs an error with the trace of its throw.
    static void Report(std::exception_ptr error = std::current_exception()) noexcept;
    // The hook is given every error, on the thread that logs it. Its own errors are only logged.
    static ErrorHook SetErrorHook(ErrorHook hook);
};

// The text of whatever was thrown.
std::string MessageOf(std::exception_ptr error);

// Runs a hook, handler or subscriber; what it throws is reported and goes no further.
template <class Function> void RunGuarded(Function&& function) noexcept
{
    try {
        function();
    } catch (...) {
        Log::Report();
    }
}

} // namespace Engine

// Macros, because a line that is switched off must not evaluate its arguments: LOG_ERROR("No layout {}", name).
#define LOG_AT(level, ...)                                                                                             \
    (::Engine::Log::IsOn(level) ? ::Engine::Log::Write(level, ::fmt::format(__VA_ARGS__)) : void())
#define LOG_ERROR(...) LOG_AT(::Engine::LogLevel::Error, __VA_ARGS__)
#define LOG_WARNING(...) LOG_AT(::Engine::LogLevel::Warning, __VA_ARGS__)
#define LOG_INFO(...) LOG_AT(::Engine::LogLevel::Info, __VA_ARGS__)
#define LOG_DEBUG(...) LOG_AT(::Engine::LogLevel::Debug, __VA_ARGS__)
