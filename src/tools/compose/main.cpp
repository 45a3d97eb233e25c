// Turns the scores of content/sound/ into what the game plays. The README there describes them.

#include "core/Files.h"
#include "engine/audio/sheet/CueSheet.h"
#include "shared/resources/SongKeys.h"
#include "tools/compose/WaveExport.h"
#include "tools/compose/banks/Bank.h"
#include "tools/compose/charts/ChartFiles.h"

namespace {

using namespace Compose;

constexpr std::string_view Usage = R"(usage: yeli-compose bank SCORE BANK.acb          renders all cues of a score
       yeli-compose charts FOLDER SCORE...       writes charts and their tables, for the packer
       yeli-compose wave SCORE CUE OUT.wav       renders the cue of that name, to listen to
       yeli-compose wave BANK.acb CUE OUT.wav    takes it from a bank that has no key
)";

void WriteBank(const std::string& scoreFile, const std::string& bankFile)
{
    const Score score = Score::Load(scoreFile);
    WriteFile(bankFile, RenderBank(score, score.MusicId ? SongKeys::InfoOf(*score.MusicId).GetKey() : 0));
}

// A file that would not change keeps its date, so that the packer need not look at it again.
void WriteCharts(const std::filesystem::path& folder, std::span<const std::string> scoreFiles)
{
    for (const std::string& scoreFile : scoreFiles)
        for (const auto& [path, bytes] : MakeChartFiles(Score::Load(scoreFile)))
            if (ReadFile(folder / path, IfMissing::Silent) != bytes)
                WriteFile(folder / path, bytes);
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
    } else if (arguments.size() >= 3 && arguments[0] == "charts") {
        WriteCharts(arguments[1], std::span(arguments).subspan(2));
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
