#pragma once

#include <exception>
#include <functional>
#include <set>
#include <string>

namespace Orvel::ADV {

enum class LogType { Error, Warning, Assert, Exception, Default };

// Most log messages of the scenario engine pass through here, so that a tool can receive them by setting ShowLog.
struct ADVDebugLog {
    static void Log(const std::string& text, LogType level = LogType::Default);
    static void LogWarning(const std::string& text) { Log(text, LogType::Warning); }
    static void LogError(const std::string& text) { Log(text, LogType::Error); }
    // Writes to the program's log only, without calling ShowLog.
    static void ShowEditorLog(const std::string& text, LogType level);

    static inline std::function<void(const std::string& text, LogType level)> ShowLog;
    // Messages of these levels are passed to ShowLog, but not written to the program's log.
    static inline std::set<LogType> SkipEditorLogType;
};

} // namespace Orvel::ADV
