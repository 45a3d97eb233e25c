#pragma once

#include "core/Record.h"

// One error, with the player, the screen and the time at which it was logged.
struct ErrorLog {
    // The player's id; -1 before the login.
    std::int64_t Id = -1;
    std::string SceneName;
    std::string Date;
    std::string Log;
    std::string Trace;

    ErrorLog() = default;
    // Masks secrets in the message. Leaves out the stack frames that only belong to tasks and callbacks.
    ErrorLog(std::string_view message, std::string_view trace);

    std::string ToString() const;

    static const RecordTable<ErrorLog>& Describe();
};
