#include "framework/adv/ADVDataExporter.h"

#include "core/Files.h"
#include "framework/adv/ADVScenePlayer.h"

namespace Orvel::ADV {

Task<> ADVDataExporter::ExportAsync(std::string resourceName, std::filesystem::path exportFolder,
                                    Ref<ADVFunctionProvider> provider,
                                    std::shared_ptr<IADVExportDataConverter> converter)
{
    const auto player = std::make_shared<ADVScenePlayer>(provider);
    co_await player->LoadFileAsync(resourceName, false);
    const auto file = SafePath(exportFolder, resourceName + "." + converter->FileExt());
    if (!file || player->SceneDataDictionary().empty())
        throw std::runtime_error("Cannot export " + resourceName);
    std::filesystem::create_directories(file->parent_path());
    WriteFile(*file, converter->ExportEncoding(player->CreateExportTextData(*converter)));
    ADVDebugLog::Log(resourceName + "のエクスポート完了");
}

} // namespace Orvel::ADV
