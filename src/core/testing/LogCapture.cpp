#include "core/testing/LogCapture.h"

namespace Engine {

LogCapture::LogCapture(LogLevel level)
{
    Log::SetLevel(level);
    _formerSink = Log::SetSink([this](LogLevel, std::string_view line) {
        const std::lock_guard lock(_mutex);
        _lines.emplace_back(line);
    });
}

LogCapture::~LogCapture()
{
    Log::SetSink(std::move(_formerSink));
}

std::vector<std::string> LogCapture::Lines() const
{
    const std::lock_guard lock(_mutex);
    return _lines;
}

} // namespace Engine
