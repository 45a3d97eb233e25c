#include "shared/objects/ChartData.h"

#include "assets/loaders/AssetLoaderExtensions.h"
#include "assets/loaders/QZVAssetLoader.h"
#include "core/Log.h"
#include "engine/audio/CueSheets.h"
#include "master/music/ChartMaster.h"

namespace Shared::Objects {

using AssetLoaderExtensions::LoadMessagePackAsync;

Task<std::shared_ptr<ChartData>> ChartData::LoadAsync(const ChartMaster* master)
{
    const std::uint64_t key = co_await master->Music()->GetEncryptKeyAsync();
    co_return co_await LoadAsync(master, key);
}

Task<std::shared_ptr<ChartData>> ChartData::LoadAsync(const ChartMaster* master, std::uint64_t key)
{
    std::shared_ptr<ChartData> chart =
        co_await LoadMessagePackAsync<ChartData>(QZVAssetLoader::Default(), GetChartPath(master->Id));
    if (!chart) {
        LOG_ERROR("There is no chart {}", GetChartPath(master->Id));
        chart = std::make_shared<ChartData>();
    }
    if (const auto common =
            co_await LoadMessagePackAsync<ChartCommonData>(QZVAssetLoader::Default(), GetCommonDataPath(master->Id)))
        chart->CommonData = std::move(*common);

    chart->Acb = CueSheets::Open(master->Music()->MusicFileName(), key);
    const auto song = chart->Acb ? chart->Acb->Find(0) : nullptr;
    if (!song)
        throw std::runtime_error(fmt::format("The song {} is missing or damaged", master->Music()->MusicFileName()));
    chart->FillEmptyCommonData(song->LengthMs);
    co_return chart;
}

} // namespace Shared::Objects
