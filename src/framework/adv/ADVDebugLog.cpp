#include "framework/adv/ADVDebugLog.h"

#include "core/Log.h"

namespace Orvel::ADV {

void ADVDebugLog::Log(const std::string& text, LogType level)
{
    if (!SkipEditorLogType.contains(level))
        ShowEditorLog(text, level);
    if (ShowLog)
        ShowLog(text, level);
}

void ADVDebugLog::ShowEditorLog(const std::string& text, LogType level)
{
    if (level == LogType::Error || level == LogType::Exception)
        LOG_ERROR("{}", text);
    else if (level == LogType::Warning)
        LOG_WARNING("{}", text);
    else if (level == LogType::Default)
        LOG_INFO("{}", text);
}

} // namespace Orvel::ADV
