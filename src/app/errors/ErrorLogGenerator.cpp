#include "app/errors/ErrorLogGenerator.h"

#include "app/errors/ErrorLogSaveData.h"
#include "core/Log.h"

#include <thread>

void ErrorLogGenerator::StartErrorLogging()
{
    // The preferences may log while they are first read, and cannot be asked from within that.
    Preferences::Has(ErrorLogSaveData::SaveDataKey());

    // There is only one hook, and the log never enters it a second time for an error of its own.
    Log::SetErrorHook([mainThread = std::this_thread::get_id()](const std::string& message, const std::string& trace) {
        if (std::this_thread::get_id() == mainThread)
            ErrorLogSaveData::Load().SaveErrorLog({message, trace});
    });
}
