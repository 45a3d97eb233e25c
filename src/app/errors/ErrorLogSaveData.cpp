#include "app/errors/ErrorLogSaveData.h"

#include "core/RecordTable.h"

void ErrorLogSaveData::SaveErrorLog(ErrorLog newLog)
{
    _errorLogs.push_back(std::move(newLog));
    if (_errorLogs.size() > SaveLogNumLimit)
        _errorLogs.erase(_errorLogs.begin(), _errorLogs.end() - SaveLogNumLimit);
    Save();
}

const RecordTable<ErrorLogSaveData>& ErrorLogSaveData::Describe()
{
    static const RecordTable<ErrorLogSaveData> table{"ErrorLogSaveData", {"_errorLogs", &ErrorLogSaveData::_errorLogs}};
    return table;
}
