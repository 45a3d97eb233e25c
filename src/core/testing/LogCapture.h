#pragma once

#include <mutex>
#include <string>
#include <vector>

#include "core/Log.h"

namespace Engine {

// Collects the log's lines while it lives, instead of letting them be printed.
class LogCapture {
public:
    LogCapture();
    ~LogCapture();

    std::vector<std::string> Lines() const;

private:
    mutable std::mutex _mutex;
    std::vector<std::string> _lines;
    Log::Sink _formerSink;
};

} // namespace Engine
