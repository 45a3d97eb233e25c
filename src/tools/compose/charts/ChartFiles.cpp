#include "tools/compose/charts/ChartFiles.h"

#include "core/Serializer.h"
#include "tools/compose/charts/ChartLayout.h"
#include "tools/compose/charts/SongTimings.h"
#include "tools/compose/score/Arranger.h"

namespace Compose {
namespace {

using Shared::Objects::ChartData;

std::string MixTableOf(const std::vector<MusicMixMaster>& mixes)
{
    std::string table = "columns Music Section StartTime StartTimeBpm EndTime EndTimeBpm EnableLongMixStart "
                        "EnableLongMixEnd\n";
    for (const MusicMixMaster& mix : mixes)
        table +=
            fmt::format("{} {} {} {} {} {} {} {}\n", mix.MusicPrimaryKey, EnumName(mix.Section), mix.StartTime,
                        mix.StartTimeBpm, mix.EndTime, mix.EndTimeBpm, mix.EnableLongMixStart, mix.EnableLongMixEnd);
    return table;
}

} // namespace

std::map<std::string, Bytes> MakeChartFiles(const Score& score)
{
    if (!score.MusicId || score.ChartLevels.empty())
        throw std::runtime_error(fmt::format("{}: charts need the lines \"music\" and \"levels\"", score.FileName));
    const int musicId = *score.MusicId;
    const Song song = Arrange(score, score.Form);
    const std::vector<MusicMixMaster> mixes = At(score.FileName, [&] { return MixesOf(song, musicId); });
    const std::vector<std::vector<Onset>> onsets = ChooseOnsets(OnsetsOf(song), score.ChartLevels);

    std::map<std::string, Bytes> files;
    std::string counts = "columns ChartId Section Count\n";
    for (int index = 0; index < std::ssize(onsets); ++index) {
        const int chartId = 10 * musicId + index + 1;
        const ChartData chart = LayOutChart(song, onsets[index], score.ChartLevels[index]);
        files["files/" + ChartData::GetChartPath(chartId)] = Serialize(chart);
        for (const MusicMixMaster& mix : mixes)
            counts += fmt::format("{} {} {}\n", chartId, EnumName(mix.Section), chart.GetSectionNotes(&mix).size());
    }
    files["files/" + ChartData::GetCommonDataPath(10 * musicId)] = Serialize(CommonDataOf(song));
    files[fmt::format("tables/ChartNoteCountMaster.{:07}.txt", musicId)] = ToBytes(counts);
    files[fmt::format("tables/MusicMixMaster.{:07}.txt", musicId)] = ToBytes(MixTableOf(mixes));
    return files;
}

} // namespace Compose
