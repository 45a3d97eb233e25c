#include "tools/compose/charts/text/ChartReader.h"

#include "tools/compose/charts/text/GestureWriter.h"
#include "tools/compose/score/Arranger.h"

namespace Compose {
namespace {

std::optional<ChartDifficulty> DifficultyNamed(std::string_view name)
{
    using enum ChartDifficulty;
    for (const ChartDifficulty difficulty : {Easy, Normal, Hard, Expert})
        if (NameOf(difficulty) == name)
            return difficulty;
    return std::nullopt;
}

class ChartReader {
public:
    explicit ChartReader(const Score& score) : _score(score)
    {
        if (!score.MusicId)
            throw std::runtime_error(
                fmt::format("{}: a score with charts needs the line \"music NUMBER\"", score.Setup.FileName));
        _charts.MusicId = *score.MusicId;
        _charts.Music = Arrange(score, score.Form);
    }

    void Read(std::string_view line, const std::string& place)
    {
        if (line.starts_with('['))
            BeginSection(SplitWords(line.substr(1, line.find(']') - 1)));
        else if (_section)
            _section->Read(line, place);
        else
            ReadHead(SplitWords(line), place);
    }

    SongCharts Finish(const std::string& fileName)
    {
        if (_charts.Charts.empty() || _charts.Charts.front().Designer == 0 || _charts.SkillBeats.empty())
            throw std::runtime_error(fmt::format(
                "{}: the lines \"levels\", \"designers\" and \"skills\" are needed before the first section",
                fileName));
        for (Chart& chart : _charts.Charts)
            WriteOut(chart);
        return std::move(_charts);
    }

private:
    void ReadHead(const Words& words, const std::string& place)
    {
        const auto values = std::span(words).subspan(1);
        if (words.front() == "levels") {
            ReadLevels(values);
            _charts.LevelsPlace = place;
        } else if (words.front() == "designers") {
            if (values.size() != _charts.Charts.size())
                throw std::runtime_error(
                    "there must be one designer for each level, and the line \"levels\" must come first");
            for (std::size_t index = 0; index < values.size(); ++index)
                _charts.Charts[index].Designer = ToWhole(values[index]);
        } else if (words.front() == "skills") {
            if (values.size() != 5)
                throw std::runtime_error("there must be five skills, each with its bar");
            for (const std::string& bar : values)
                _charts.SkillBeats.push_back(BeatOfBar(bar));
        } else if (words.front() == "hidden" && values.size() == 4) {
            _charts.HiddenWindows.push_back({ToWhole(values[0]), ToWhole(values[1]), BeatOfBar(values[2]),
                                             BeatOfBar(values[3]) + _charts.Music.Meter});
        } else {
            throw std::runtime_error("only these lines are allowed before the first section: levels, designers, "
                                     "skills, and hidden MIX ORDER FIRST_BAR LAST_BAR");
        }
    }

    void ReadLevels(std::span<const std::string> levels)
    {
        if (levels.size() != 4)
            throw std::runtime_error(
                "there must be four levels, from easy to expert; write - for a chart that the song does not have");
        for (int index = 0; index < std::ssize(levels); ++index)
            if (levels[index] != "-")
                _charts.Charts.push_back({static_cast<ChartDifficulty>(index + 1), ToNumber(levels[index])});
    }

    double BeatOfBar(const std::string& word) const
    {
        const double beat = (ToWhole(word) - 1) * _charts.Music.Meter;
        if (beat < 0 || beat >= _charts.Music.Beats())
            throw std::runtime_error(fmt::format("the song has no bar {}", word));
        return beat;
    }

    // Reads the words of a section's first line: NAME DIFFICULTY [= OTHER [ITS_DIFFICULTY] [mirror]]. With "=", the
    // section starts as a copy of an earlier one.
    void BeginSection(Words words)
    {
        const auto difficulty = words.size() < 2 ? std::nullopt : DifficultyNamed(words[1]);
        if (!difficulty || !std::ranges::count(_charts.Charts, *difficulty, &Chart::Difficulty))
            throw std::runtime_error(
                "a section must begin with [NAME DIFFICULTY], and the difficulty needs a level in the line \"levels\"");
        if (!std::ranges::count(_score.Form, words[0]))
            throw std::runtime_error(fmt::format("the song has no section \"{}\"", words[0]));

        WrittenSection section(_score.Sections.at(words[0]).BarCount, _charts.Music.Meter);
        if (words.size() > 2) {
            const bool isMirrored = words.back() == "mirror";
            words.resize(words.size() - isMirrored);
            const auto otherDifficulty = words.size() == 5 ? DifficultyNamed(words[4]) : difficulty;
            if (words.size() < 4 || words.size() > 5 || words[2] != "=" || !otherDifficulty
                || !_sections.contains({words[3], *otherDifficulty}))
                throw std::runtime_error("after = must follow the name of an earlier section of this difficulty, or "
                                         "its name and difficulty");
            section.StartFrom(_sections.at({words[3], *otherDifficulty}), isMirrored);
        }

        const auto [added, isNew] = _sections.emplace(std::pair(words[0], *difficulty), std::move(section));
        if (!isNew)
            throw std::runtime_error(fmt::format("there is already a section \"{} {}\"", words[0], words[1]));
        _section = &added->second;
    }

    const WrittenSection& WrittenFor(const Section& section, const Chart& chart) const
    {
        const auto found = _sections.find({section.Name, chart.Difficulty});
        if (found == _sections.end())
            throw std::runtime_error(fmt::format("{}: the section [{} {}] is missing", _charts.LevelsPlace,
                                                 section.Name, NameOf(chart.Difficulty)));
        return found->second;
    }

    void WriteOut(Chart& chart) const
    {
        const Song& song = _charts.Music;
        for (const Thumb thumb : {Thumb::Left, Thumb::Right}) {
            GestureWriter writer(song, thumb);
            int barCount = 0;
            for (const Section& section : song.Sections)
                for (const WrittenSection::Bar& bar : WrittenFor(section, chart).RowOf(thumb))
                    writer.WriteBar(bar, barCount++ * song.Meter);
            std::ranges::move(writer.Finish(), std::back_inserter(chart.Gestures));
        }
        std::ranges::stable_sort(chart.Gestures, {}, [](const Gesture& gesture) { return gesture.Start().Beat; });

        for (const Section& section : song.Sections)
            for (const SpeedChange& change : WrittenFor(section, chart).Speeds())
                chart.Speeds.emplace_back(change).Beat += section.Beat;
        std::ranges::stable_sort(chart.Speeds, {}, &SpeedChange::Beat);
    }

    const Score& _score;
    SongCharts _charts;
    std::map<std::pair<std::string, ChartDifficulty>, WrittenSection> _sections;
    WrittenSection* _section = nullptr;
};

std::filesystem::path ScoreOf(std::filesystem::path chartFile)
{
    return chartFile.replace_extension("song");
}

} // namespace

SongCharts ParseCharts(std::string_view text, const std::string& fileName, const Score& score)
{
    ChartReader reader(score);
    ForEachLine(text, fileName, [&](std::string_view line, const std::string& place) { reader.Read(line, place); });
    return reader.Finish(fileName);
}

SongCharts LoadCharts(const std::filesystem::path& file)
{
    return ParseCharts(TextOf(file), file, Score::Load(ScoreOf(file)));
}

void CheckNumbers(std::span<const std::string> chartFiles)
{
    std::map<int, std::string> placeOf;
    for (const std::string& file : chartFiles) {
        ForEachLine(TextOf(ScoreOf(file)), ScoreOf(file), [&](std::string_view line, const std::string& place) {
            const Words words = SplitWords(line);
            if (words.size() != 2 || words[0] != "music")
                return;
            if (const auto [other, isNew] = placeOf.emplace(ToWhole(words[1]), place); !isNew)
                throw std::runtime_error(fmt::format("the number {} is already used in {}, and each song needs its own",
                                                     words[1], other->second));
        });
    }
}

} // namespace Compose
