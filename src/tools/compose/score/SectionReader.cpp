#include "tools/compose/score/SectionReader.h"

#include "core/Strings.h"
#include "tools/compose/score/Bars.h"

namespace Compose {

SectionReader::SectionReader(Score& score, std::string_view heading) : _setup(score.Setup)
{
    const Words words = SplitWords(heading.substr(1, heading.find(']') - 1));
    if (words.size() < 2)
        throw std::runtime_error("a section needs a name and a number of bars");

    ScoreSection section;
    for (auto word = words.begin() + 2; word != words.end(); ++word) {
        if (*word == "=") {
            if (++word == words.end() || !score.Sections.contains(*word))
                throw std::runtime_error("after = must follow the name of an earlier section");
            section = score.Sections.at(*word);
        } else if (word->starts_with("key")) {
            section.KeyShift = ToWhole(word->substr(3));
        } else if (word->starts_with("energy")) {
            section.Traits.Energy = ToWhole(word->substr(6));
        } else if (word->starts_with("loud")) {
            section.Traits.Loudness = ToNumber(word->substr(4));
        } else {
            throw std::runtime_error(fmt::format(
                "\"{}\" is unknown in the heading of a section; use = SECTION, key, energy or loud", *word));
        }
    }
    section.Traits.Name = words[0];
    section.BarCount = ToWhole(words[1]);

    const auto [added, isNew] = score.Sections.emplace(words[0], std::move(section));
    if (!isNew)
        throw std::runtime_error(fmt::format("there is already a section \"{}\"", words[0]));
    _section = &added->second;
}

void SectionReader::Read(std::string_view line, const std::string& place)
{
    const Words words = SplitWords(line);
    const std::string& first = words.front();
    if (first.starts_with('|') || first == "words") {
        if (first == "words" && _open != Open::Nothing)
            _open = Open::Syllables;
        ContinueRow(line);
        return;
    }

    _open = Open::Nothing;
    const auto names = std::span(words).subspan(1);
    if (first == "play") {
        _section->Traits.PlayedVoices.clear();
        for (const std::string& name : names)
            _section->Traits.PlayedVoices.push_back(_setup.VoiceNamed(name).Name);
    } else if (first == "mute" || first == "only") {
        RemoveVoices(names, first == "only");
    } else if (first.contains('.')) {
        ReadMove(words);
    } else {
        ReadRow(words, line, place);
    }
}

void SectionReader::ReadRow(const Words& words, std::string_view line, const std::string& place)
{
    ScoreRow row{.Place = place, .VoiceName = words[0]};
    if (!row.IsChords())
        _setup.VoiceNamed(row.VoiceName);

    if (words.size() > 2 && words[1] == "=") {
        row.Leader = _setup.VoiceNamed(words[2]).Name;
        row.Steps = words.size() > 3 ? ToWhole(words[3]) : 0;
    } else {
        if (words.size() > 1 && words[1].starts_with('@'))
            row.OnceAtBar = ToWhole(words[1].substr(1));
        ReadBars(line, row.Bars);
        _open = Open::Bars;
    }

    if (!row.OnceAtBar)
        std::erase_if(_section->Rows, [&](const ScoreRow& earlier) { return earlier.VoiceName == row.VoiceName; });
    _section->Rows.push_back(std::move(row));
}

void SectionReader::ContinueRow(std::string_view line)
{
    if (_open == Open::Nothing)
        throw std::runtime_error("this line continues a row, but there is none before it");
    ScoreRow& row = _section->Rows.back();
    if (_open == Open::Bars) {
        ReadBars(line, row.Bars);
        return;
    }
    Words bars;
    ReadBars(line, bars);
    for (const std::string& bar : bars)
        std::ranges::copy(SplitWords(bar), std::back_inserter(row.Syllables));
}

void SectionReader::ReadMove(const Words& words)
{
    const Words target = Split(words[0], '.');
    ScoreMove move{.VoiceName = _setup.VoiceNamed(target[0]).Name, .Knob = target[1]};
    if (!std::set<std::string>{"gain", "low", "high", "room", "hall", "echo"}.contains(move.Knob))
        throw std::runtime_error(
            fmt::format("\"{}\" cannot change within a section; use gain, low, high, room, hall or echo", move.Knob));

    auto values = std::span(words).subspan(1);
    if (!values.empty() && values[0].starts_with('@')) {
        const Words bars = Split(values[0].substr(1), '-');
        move.FirstBar = ToWhole(bars[0]);
        if (bars.size() > 1)
            move.LastBar = ToWhole(bars[1]);
        values = values.subspan(1);
    }
    if (values.size() != 1 && (values.size() != 3 || values[1] != ">"))
        throw std::runtime_error("this needs one value, or two with > between them, such as 0 > 1");
    move.First = ToNumber(values.front());
    move.Last = ToNumber(values.back());
    _section->Moves.push_back(std::move(move));
}

void SectionReader::RemoveVoices(std::span<const std::string> names, bool removesTheOthers)
{
    const auto goes = [&](const std::string& name) {
        return (std::ranges::count(names, name) > 0) != removesTheOthers;
    };
    std::erase_if(_section->Rows, [&](const ScoreRow& row) { return !row.IsChords() && goes(row.VoiceName); });
    std::erase_if(_section->Moves, [&](const ScoreMove& move) { return goes(move.VoiceName); });
}

} // namespace Compose
