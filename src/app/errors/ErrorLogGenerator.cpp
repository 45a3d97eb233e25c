#include "app/errors/ErrorLogGenerator.h"

#include "app/errors/ErrorLogSaveData.h"
#include "core/Log.h"

#include <thread>

void ErrorLogGenerator::StartErrorLogging()
{
    // Makes the preferences read their file now. If they did so inside the hook, an error that they log while reading
    // would need them again before they are ready.
    Preferences::Has(ErrorLogSaveData::SaveDataKey());

    // The log has only one such hook. An error that the hook itself logs does not call it again.
    Log::SetErrorHook([mainThread = std::this_thread::get_id()](const std::string& message, const std::string& trace) {
        if (std::this_thread::get_id() == mainThread)
            ErrorLogSaveData::Load().SaveErrorLog({message, trace});
    });
}
