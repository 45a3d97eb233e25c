#pragma once

#include "framework/adv/script/IADVExportDataConverter.h"

#include <filesystem>

namespace Orvel::ADV {

struct ADVDataExporter {
    // Writes what the converter makes of one script, without what that includes, to a file named after it.
    static Task<> ExportAsync(std::string resourceName, std::filesystem::path exportFolder,
                              Ref<ADVFunctionProvider> provider, std::shared_ptr<IADVExportDataConverter> converter);
};

} // namespace Orvel::ADV
