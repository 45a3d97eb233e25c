#pragma once

#include "framework/adv/script/IADVExportDataConverter.h"

#include <filesystem>

namespace Orvel::ADV {

struct ADVDataExporter {
    // Converts a script with `converter`, without the scripts that it includes. Writes the result to a file in
    // `exportFolder` that is named after the script.
    static Task<> ExportAsync(std::string resourceName, std::filesystem::path exportFolder,
                              Ref<ADVFunctionProvider> provider, std::shared_ptr<IADVExportDataConverter> converter);
};

} // namespace Orvel::ADV
