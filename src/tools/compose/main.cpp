// Turns the scores in content/sound/ and their charts into the files that the game plays. README.md and CHARTS.md in
// that folder describe both.

#include "core/Files.h"
#include "engine/audio/sheet/CueSheet.h"
#include "shared/resources/SongKeys.h"
#include "tools/compose/Balance.h"
#include "tools/compose/WaveExport.h"
#include "tools/compose/banks/Bank.h"
#include "tools/compose/charts/ChartFiles.h"
#include "tools/compose/charts/ChartPicture.h"
#include "tools/compose/charts/draft/ChartDraft.h"
#include "tools/compose/charts/rules/ChartFigures.h"
#include "tools/compose/charts/rules/ChartRules.h"
#include "tools/compose/charts/rules/Effort.h"
#include "tools/compose/charts/text/ChartReader.h"
#include "tools/compose/score/Arranger.h"
#include "tools/compose/voices/Voices.h"

namespace {

using namespace Compose;

constexpr std::string_view Usage = R"(usage:
  yeli-compose bank X.song X.acb               renders all cues of a score into a bank
  yeli-compose voices X.song X.acb             the same for the voices of a story, in a smaller file
  yeli-compose wave X.song CUE OUT.wav         renders one cue of a score, to listen to it
  yeli-compose wave X.acb CUE OUT.wav          takes one cue from a bank that is not encrypted
  yeli-compose balance X.song                  prints how loud each section is, and how clear its tune
  yeli-compose draft X.song                    prints a first draft of a song's charts
  yeli-compose figures X.chart                 prints measurements of its charts, and what the build would refuse
  yeli-compose picture X.chart hard OUT.svg    draws the chart of one difficulty
  yeli-compose charts FOLDER X.chart...        checks charts, and writes their files and tables into the folder
)";

void WriteBank(const std::string& scoreFile, const std::string& bankFile)
{
    const Score score = Score::Load(scoreFile);
    WriteFile(bankFile, RenderBank(score, score.MusicId ? SongKeys::InfoOf(*score.MusicId).GetKey() : 0));
}

void WriteCharts(const std::filesystem::path& folder, std::span<const std::string> chartFiles)
{
    CheckNumbers(chartFiles);
    for (const std::string& chartFile : chartFiles) {
        const SongCharts charts = LoadCharts(chartFile);
        if (const Words breaches = BreachesOf(charts); !breaches.empty())
            throw std::runtime_error(fmt::format("{} breaks rules that content/sound/CHARTS.md explains:\n{}",
                                                 chartFile, fmt::join(breaches, "\n")));
        for (const Chart& chart : charts.Charts)
            for (const Figure& figure : FiguresOf(charts, chart))
                if (!figure.IsInRange())
                    fmt::print("{}: the {} chart is not finished yet: {}\n", chartFile, NameOf(chart.Difficulty),
                               figure.Text());
        for (const auto& [path, bytes] : MakeChartFiles(charts))
            WriteFile(folder / path, bytes);
    }
}

void PrintBalance(const std::string& scoreFile)
{
    const Score score = Score::Load(scoreFile);
    for (const SectionBalance& section : BalanceOf(Arrange(score, score.Form)))
        fmt::print("{:10} {:5.1f} LUFS, the tune {:4.1f} dB above the rest, masked {:2.0f} % of its time\n",
                   section.Name, section.Loudness, section.TuneAbove, 100 * section.Masked);
}

void PrintFigures(const std::string& chartFile)
{
    const SongCharts charts = LoadCharts(chartFile);
    for (const Chart& chart : charts.Charts) {
        fmt::print("{}, calculated level {:.1f}\n", NameOf(chart.Difficulty), EffortOf(chart).Level());
        for (const Figure& figure : FiguresOf(charts, chart))
            fmt::print("  {} {}\n", figure.IsInRange() ? ' ' : '!', figure.Text());
    }
    for (const std::string& breach : BreachesOf(charts))
        fmt::print("{}\n", breach);
}

void WritePicture(const std::string& chartFile, const std::string& difficulty, const std::string& pictureFile)
{
    const SongCharts charts = LoadCharts(chartFile);
    const auto chart =
        std::ranges::find(charts.Charts, difficulty, [](const Chart& one) { return NameOf(one.Difficulty); });
    if (chart == charts.Charts.end())
        throw std::runtime_error(fmt::format("{} has no chart \"{}\"", chartFile, difficulty));
    WriteFile(pictureFile, ToBytes(PictureOf(charts, *chart)));
}

Bytes BankWith(const std::string& cueName, const std::string& source)
{
    if (source.ends_with(".acb"))
        return ReadFile(source).value_or(Bytes());
    Score score = Score::Load(source);
    std::erase_if(score.Cues, [&](const ScoreCue& cue) { return cue.Name != cueName; });
    return RenderBank(score, 0);
}

void WriteWave(const std::string& source, const std::string& cueName, const std::string& waveFile)
{
    const auto cue = CueSheet(CueSheetFile::Read(BankWith(cueName, source), 0)).Find(cueName);
    if (!cue)
        throw std::runtime_error(fmt::format("{} has no cue \"{}\"", source, cueName));
    WriteFile(waveFile, ToWaveFile(PlayThrough(*cue)));
}

} // namespace

int main(int count, char** values)
try {
    const Words arguments(values + 1, values + count);
    if (arguments.size() == 3 && arguments[0] == "bank") {
        WriteBank(arguments[1], arguments[2]);
    } else if (arguments.size() == 3 && arguments[0] == "voices") {
        WriteFile(arguments[2], RenderVoices(Score::Load(arguments[1])));
    } else if (arguments.size() >= 3 && arguments[0] == "charts") {
        WriteCharts(arguments[1], std::span(arguments).subspan(2));
    } else if (arguments.size() == 2 && arguments[0] == "balance") {
        PrintBalance(arguments[1]);
    } else if (arguments.size() == 2 && arguments[0] == "draft") {
        fmt::print("{}", DraftCharts(Score::Load(arguments[1])));
    } else if (arguments.size() == 2 && arguments[0] == "figures") {
        PrintFigures(arguments[1]);
    } else if (arguments.size() == 4 && arguments[0] == "picture") {
        WritePicture(arguments[1], arguments[2], arguments[3]);
    } else if (arguments.size() == 4 && arguments[0] == "wave") {
        WriteWave(arguments[1], arguments[2], arguments[3]);
    } else {
        fmt::print(stderr, "{}", Usage);
        return 2;
    }
    return 0;
} catch (const std::exception& error) {
    fmt::print(stderr, "yeli-compose: {}\n", error.what());
    return 1;
}
