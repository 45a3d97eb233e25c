#pragma once

#include "core/Record.h"

// One error, with who met it, where and when.
struct ErrorLog {
    // The player's; -1 before the login.
    std::int64_t Id = -1;
    std::string SceneName;
    std::string Date;
    std::string Log;
    std::string Trace;

    ErrorLog() = default;
    // Leaves out secrets, and the frames that only carry tasks and callbacks.
    ErrorLog(std::string_view message, std::string_view trace);

    std::string ToString() const;

    static const RecordTable<ErrorLog>& Describe();
};
