#pragma once

#include <exception>
#include <functional>
#include <set>
#include <string>

namespace Orvel::ADV {

enum class LogType { Error, Warning, Assert, Exception, Default };

// Everything that the scenario engine has to say passes here, so that a tool can listen.
struct ADVDebugLog {
    static void Log(const std::string& text, LogType level = LogType::Default);
    static void LogWarning(const std::string& text) { Log(text, LogType::Warning); }
    static void LogError(const std::string& text) { Log(text, LogType::Error); }
    // To the program's log alone.
    static void ShowEditorLog(const std::string& text, LogType level);

    static inline std::function<void(const std::string& text, LogType level)> ShowLog;
    // Levels that only ShowLog gets.
    static inline std::set<LogType> SkipEditorLogType;
};

} // namespace Orvel::ADV
