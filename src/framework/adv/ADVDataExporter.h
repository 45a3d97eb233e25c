#pragma once

#include "framework/adv/script/IADVExportDataConverter.h"

#include <filesystem>

namespace Orvel::ADV {

struct ADVDataExporter {
    // Converts one script, without the scripts that it includes, and writes the result to a file below `exportFolder`.
    // The file is named after the script.
    static Task<> ExportAsync(std::string resourceName, std::filesystem::path exportFolder,
                              Ref<ADVFunctionProvider> provider, std::shared_ptr<IADVExportDataConverter> converter);
};

} // namespace Orvel::ADV
