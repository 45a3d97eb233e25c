#pragma once

#include <mutex>
#include <string>
#include <vector>

#include "core/Log.h"

namespace Engine {

// As long as this object exists, the lines of the log are collected here instead of being printed.
class LogCapture {
public:
    // Sets the log's level to `level`. The former level is not restored when this object is destroyed.
    explicit LogCapture(LogLevel level = LogLevel::Error);
    ~LogCapture();

    std::vector<std::string> Lines() const;

private:
    mutable std::mutex _mutex;
    std::vector<std::string> _lines;
    Log::Sink _formerSink;
};

} // namespace Engine
