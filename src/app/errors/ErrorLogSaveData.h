#pragma once

#include "app/errors/ErrorLog.h"
#include "framework/savedata/SaveData.h"

// The last errors on this device. They are still there after a restart of the game.
class ErrorLogSaveData : public Orvel::SaveData::SaveData<ErrorLogSaveData> {
public:
    static constexpr std::size_t SaveLogNumLimit = 10;

    // Oldest first.
    const std::vector<ErrorLog>& Logs() const { return _errorLogs; }
    void SaveErrorLog(ErrorLog newLog);

    static const RecordTable<ErrorLogSaveData>& Describe();

private:
    std::vector<ErrorLog> _errorLogs;
};
