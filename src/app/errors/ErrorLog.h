#pragma once

#include "core/Record.h"

struct ErrorLog {
    // The id of the player, or -1 before the login.
    std::int64_t Id = -1;
    std::string SceneName;
    std::string Date;
    std::string Log;
    std::string Trace;

    ErrorLog() = default;
    // Replaces secrets in the message by "***". Leaves out the stack frames of Engine::Detail and std::function, which
    // only belong to tasks and callbacks.
    ErrorLog(std::string_view message, std::string_view trace);

    std::string ToString() const;

    static const RecordTable<ErrorLog>& Describe();
};
