#include "live/sound/LiveTimeline.h"

#include "assets/loaders/DownloadInterceptEncryptedPersistentFileAssetLoader.h"
#include "engine/audio/CueSheets.h"
#include "live/sound/DJTransitionBuilder.h"
#include "master/music/ChartMaster.h"

using Shared::Objects::ChartData;

namespace {

Task<std::shared_ptr<ChartData>> LoadChartWithSongAsync(const ChartMaster* master)
{
    const std::string sheetName = master->Music()->MusicFileName();
    using SongLoader = Orvel::AssetManagement::DownloadInterceptEncryptedPersistentFileAssetLoader;
    // The attempts take about 25 seconds in total. If the game gave up earlier, a player in a room would miss the live.
    constexpr int Attempts = 7;
    co_await SongLoader::FetchAsync(CueSheets::RelativePathOf(sheetName), Attempts);
    const auto chart = co_await ChartData::LoadAsync(master);
    // If the chart file is missing, the chart is empty. Throw now, before the player pays for the live.
    if (chart->NoteDataList.empty())
        throw std::runtime_error(fmt::format("The chart {} has no notes", master->Id));
    co_return chart;
}

MusicMixMaster WholeSong(const MusicMaster* music, const ChartData& chart)
{
    const auto song = chart.Acb ? chart.Acb->Find(0) : nullptr;
    if (!song || song->LengthMs <= 0)
        throw std::runtime_error(fmt::format("The song {} is missing or damaged", music->MusicFileName()));
    return MusicMixMaster::Create(music, static_cast<float>(song->LengthMs) * 0.001f);
}

// Returns the part of each song that is played. If the whole song is played, its entry is empty.
std::vector<std::optional<MusicMixMaster>> PlayedParts(const std::vector<const MusicMaster*>& musics,
                                                       ChartSectionType section)
{
    if (musics.size() > 1)
        return MusicMixMaster::CreateMixListWithHidden(musics);
    const MusicMixMaster* row = MusicMixMaster::GetOrDefault({musics.at(0)->Id, section});
    return {row && section != ChartSectionType::Full ? std::optional(*row) : std::nullopt};
}

} // namespace

float LiveSection::ToClockTime(float songTime) const
{
    const bool isInTransition = Transition && songTime < Mix.StartTime;
    return (isInTransition ? Mix.StartTime - (Mix.StartTime - songTime) * TempoRate : songTime) + Correction;
}

Task<std::shared_ptr<LiveTimeline>> LiveTimeline::LoadAsync(std::vector<const ChartMaster*> charts,
                                                            ChartSectionType section)
{
    std::vector<const MusicMaster*> musics;
    std::vector<Task<std::shared_ptr<ChartData>>> loads;
    for (const ChartMaster* chart : charts) {
        musics.push_back(chart->Music());
        loads.push_back(LoadChartWithSongAsync(chart));
    }
    const auto loaded = co_await WhenAll(std::move(loads));

    const auto parts = PlayedParts(musics, section);
    std::vector<LiveSection> sections;
    for (std::size_t index = 0; index < charts.size(); ++index) {
        // WholeSong() also checks the song's sound file, so it is called even if only a part of the song is played.
        const MusicMixMaster wholeSong = WholeSong(musics[index], *loaded[index]);
        sections.push_back({parts[index].value_or(wholeSong), loaded[index]});
    }
    co_return std::make_shared<LiveTimeline>(std::move(sections));
}

LiveTimeline::LiveTimeline(std::vector<LiveSection> sections) : _sections(std::move(sections))
{
    const LiveSection* before = nullptr;
    for (LiveSection& section : _sections) {
        if (before) {
            section.Correction = before->Correction + (before->Mix.EndTime - section.Mix.StartTime);
            section.TempoRate = section.Mix.StartTimeBpm / before->Mix.EndTimeBpm;
            section.Transition = DJTransitionBuilder::Create(before->Mix, section.Mix);
        }
        _totalLength += section.Mix.EndTime - section.Mix.StartTime;
        before = &section;
    }
    _totalLength += FirstMix().FadeLength();
}
