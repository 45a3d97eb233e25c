#include "tools/compose/charts/ChartFiles.h"

#include "core/Serializer.h"
#include "tools/compose/charts/SongTimings.h"
#include "tools/compose/charts/rules/Effort.h"

namespace Compose {
namespace {

using Shared::Objects::ChartData;
using Shared::Objects::NoteData;
using Shared::Objects::NoteType;

NoteType TypeOf(const Gesture& gesture, const Gesture::Point& point)
{
    using enum NoteType;
    const bool isStart = &point == &gesture.Start();
    if (gesture.On == Gesture::Control::Fader)
        return Slide;
    if (gesture.IsStop())
        return isStart ? StopStart : StopEnd;
    if (gesture.IsHold())
        return isStart ? LongStart : &point == &gesture.End() ? LongEnd : LongMiddle;
    if (gesture.On == Gesture::Control::Record)
        return gesture.By == Thumb::Left ? ScratchLeft : ScratchRight;
    return IsOnGrid(point.Beat, 0.5) ? Tap1 : Tap2;
}

NoteData NoteOf(const Gesture& gesture, const Gesture::Point& point)
{
    NoteData note{.LaneId = point.Lane, .Type = TypeOf(gesture, point), .Time = static_cast<float>(point.Seconds)};
    if (&point == &gesture.End())
        note.Direction = gesture.Flick;
    if (gesture.IsPath()) {
        const double progress = (point.Beat - gesture.Start().Beat) / (gesture.End().Beat - gesture.Start().Beat);
        note.EffectType = std::to_underlying(gesture.Sweep.Effect);
        note.EffectParameter = std::lerp(gesture.Sweep.First, gesture.Sweep.Last, static_cast<float>(progress));
    }
    return note;
}

constexpr std::string_view StretchColumns =
    "StartTime StartTimeBpm EndTime EndTimeBpm EnableLongMixStart EnableLongMixEnd";

std::string StretchOf(const MusicMixMaster& mix)
{
    return fmt::format("{} {} {} {} {} {}", mix.StartTime, mix.StartTimeBpm, mix.EndTime, mix.EndTimeBpm,
                       mix.EnableLongMixStart, mix.EnableLongMixEnd);
}

// Returns the song's rows in each table, by the table's name.
std::map<std::string, std::string> TablesOf(const SongCharts& charts)
{
    std::string mixes = fmt::format("columns Music Section {}\n", StretchColumns);
    for (const MusicMixMaster& mix : MixesOf(charts))
        mixes += fmt::format("{} {} {}\n", charts.MusicId, EnumName(mix.Section), StretchOf(mix));
    std::string hiddenMixes = fmt::format("columns Mix Order {}\n", StretchColumns);
    for (const HiddenWindow& window : charts.HiddenWindows)
        hiddenMixes += fmt::format("{} {} {}\n", window.MixId, window.Order, StretchOf(MixOf(charts, window)));

    std::string rows = "columns Id Music Difficulty Level Designer AchieveId Trends\n";
    std::string counts = "columns ChartId Section Count\n";
    std::string hiddenCounts = "columns Id Order Difficulty Count\n";
    for (const Chart& chart : charts.Charts) {
        const ChartData data = ToChartData(charts.Music, chart);
        const int id = charts.IdOf(chart.Difficulty);
        const std::string difficulty = EnumName(chart.Difficulty);
        // The sixth column, AchieveId, is the number of the difficulty, because all charts of one difficulty have the
        // same goals.
        rows += fmt::format("{} {} {} {} {} {} [{:.2f}]\n", id, charts.MusicId, difficulty, chart.Level, chart.Designer,
                            std::to_underlying(chart.Difficulty), fmt::join(TrendsOf(chart), " "));
        for (const MusicMixMaster& mix : MixesOf(charts))
            counts += fmt::format("{} {} {}\n", id, EnumName(mix.Section), data.GetSectionNotes(&mix).size());
        for (const HiddenWindow& window : charts.HiddenWindows) {
            const MusicMixMaster mix = MixOf(charts, window);
            hiddenCounts +=
                fmt::format("{} {} {} {}\n", window.MixId, window.Order, difficulty, data.GetSectionNotes(&mix).size());
        }
    }
    return {{"ChartMaster", rows},
            {"MusicMixMaster", mixes},
            {"ChartNoteCountMaster", counts},
            {"HiddenMusicMixDetailMaster", hiddenMixes},
            {"HiddenMusicMixNoteCountMaster", hiddenCounts}};
}

} // namespace

ChartData ToChartData(const Song& song, const Chart& chart)
{
    ChartData data;
    for (double beat = 0; song.SecondsAt(beat) < song.Seconds(); beat += song.Meter)
        data.BarLineList.push_back(static_cast<float>(song.SecondsAt(beat)));
    for (const SpeedChange& change : chart.Speeds)
        data.SoflanDataList.emplace_back(static_cast<float>(song.SecondsAt(change.Beat)), change.Speed, change.Records);

    std::vector<std::pair<const Gesture*, const Gesture::Point*>> points;
    for (const Gesture& gesture : chart.Gestures)
        for (const Gesture::Point& point : gesture.Points)
            points.emplace_back(&gesture, &point);
    std::ranges::stable_sort(points, {}, [](const auto& entry) { return entry.second->Beat; });

    std::map<const Gesture*, std::size_t> latestOf;
    for (const auto& [gesture, point] : points) {
        if (latestOf.contains(gesture))
            data.NoteDataList[latestOf[gesture]].NextId = std::ssize(data.NoteDataList);
        latestOf[gesture] = data.NoteDataList.size();
        data.NoteDataList.push_back(NoteOf(*gesture, *point));
    }
    data.OnAfterDeserialize(); // links the notes to each other; GetSectionNotes() uses these links
    return data;
}

std::map<std::string, Bytes> MakeChartFiles(const SongCharts& charts)
{
    std::map<std::string, Bytes> files;
    for (const Chart& chart : charts.Charts)
        files["files/" + ChartData::GetChartPath(charts.IdOf(chart.Difficulty))] =
            Serialize(ToChartData(charts.Music, chart));
    const int easyId = charts.IdOf(ChartDifficulty::Easy);
    files["files/" + ChartData::GetCommonDataPath(easyId)] = Serialize(CommonDataOf(charts));
    for (const auto& [name, rows] : TablesOf(charts))
        files[fmt::format("tables/{}.{:07}.txt", name, charts.MusicId)] = ToBytes(rows);

    // The DJ simulator reads the bar lines of a song from its Easy chart. A song without an Easy chart gets one that
    // has bar lines, but no notes.
    if (charts.Charts.front().Difficulty != ChartDifficulty::Easy)
        files["files/" + ChartData::GetChartPath(easyId)] = Serialize(ToChartData(charts.Music, Chart()));
    return files;
}

} // namespace Compose
