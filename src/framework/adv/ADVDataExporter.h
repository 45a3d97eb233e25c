#pragma once

#include "framework/adv/script/IADVExportDataConverter.h"

#include <filesystem>

namespace Orvel::ADV {

struct ADVDataExporter {
    // Converts a script with `converter`, and writes the result to a file in `exportFolder` that is named after the
    // script. Scripts that are included by this script are not converted.
    static Task<> ExportAsync(std::string resourceName, std::filesystem::path exportFolder,
                              Ref<ADVFunctionProvider> provider, std::shared_ptr<IADVExportDataConverter> converter);
};

} // namespace Orvel::ADV
