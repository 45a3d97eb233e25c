#include "app/errors/ErrorLogGenerator.h"

#include "app/errors/ErrorLogSaveData.h"
#include "core/Log.h"

#include <thread>

void ErrorLogGenerator::StartErrorLogging()
{
    // Makes the preferences read their file before the hook is set. If an error were logged while they are reading, the
    // hook would use them before they are ready.
    Preferences::Has(ErrorLogSaveData::SaveDataKey());

    // Replaces any earlier error hook. The new hook is not called for errors that are logged while it runs.
    Log::SetErrorHook([mainThread = std::this_thread::get_id()](const std::string& message, const std::string& trace) {
        if (std::this_thread::get_id() == mainThread)
            ErrorLogSaveData::Load().SaveErrorLog({message, trace});
    });
}
