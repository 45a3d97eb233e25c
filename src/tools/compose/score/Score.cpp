#include "tools/compose/score/Score.h"

#include "core/Installation.h"
#include "tools/compose/score/SectionReader.h"

#include <ranges>

namespace Compose {
namespace {

template <class T> T Choose(const std::string& word, const std::map<std::string, T>& choices, std::string_view what)
{
    const auto found = choices.find(word);
    if (found == choices.end())
        throw std::runtime_error(
            fmt::format("\"{}\" is not a {}; use {}", word, what, fmt::join(choices | std::views::keys, ", ")));
    return found->second;
}

// Reads a key such as "D", "F#" or "Bb3", and returns the pitch of the first note of its scale, where 60 is the middle
// C. The digit is the octave, and is 4 if it is missing.
int ParseKey(std::string_view text)
{
    const std::size_t letter = std::string_view("C D EF G A B").find(text.front());
    if (letter == std::string_view::npos)
        throw std::runtime_error(fmt::format("\"{}\" is not a key such as D, F# or Bb3", text));
    const int octave = std::isdigit(static_cast<unsigned char>(text.back())) ? text.back() - '0' : 4;
    return 12 * (octave + 1) + static_cast<int>(letter) + text.contains('#') - text.contains('b');
}

// Reads the lines before the first section.
class HeadReader {
public:
    HeadReader(Score& score, const Recipes& recipes) : _score(score), _recipes(recipes) {}

    void Read(const Words& words)
    {
        const std::string& keyword = words.front();
        const auto values = std::span(words).subspan(1);
        if (values.empty())
            throw std::runtime_error(fmt::format("\"{}\" needs a value", keyword));

        Song& setup = _score.Setup;
        if (keyword == "tempo")
            setup.Tempo = ToNumber(values[0]);
        else if (keyword == "meter")
            setup.Meter = ToWhole(values[0]);
        else if (keyword == "swing")
            setup.Swing = ToNumber(values[0]) / 100.0;
        else if (keyword == "key")
            setup.Key = ParseKey(values[0]);
        else if (keyword == "mix")
            setup.Mix.Set(values, "tail roomtime halltime echobeats feedback drive lean lufs longest");
        else if (keyword == "voice")
            setup.Voices.push_back(_recipes.MakeVoice(values));
        else if (keyword == "form")
            _score.Form.assign(values.begin(), values.end());
        else if (keyword == "music")
            _score.MusicId = ToWhole(values[0]);
        else if (keyword == "category")
            ReadCategory(values[0]);
        else if (keyword == "cue")
            ReadCue(values);
        else
            throw std::runtime_error(fmt::format("\"{}\" is unknown before the first section; use tempo, meter, swing, "
                                                 "key, mix, voice, form, music, category or cue",
                                                 keyword));
    }

private:
    void ReadCategory(const std::string& name)
    {
        using namespace SoundCategory;
        _category = Choose<int>(
            name, {{"music", Music}, {"interface", Interface}, {"voice", SoundCategory::Voice}, {"hit", Hit}},
            "category");
    }

    // Reads the words after "cue": ID NAME KIND SECTION…
    void ReadCue(std::span<const std::string> values)
    {
        if (values.size() < 3)
            throw std::runtime_error("a cue needs an id, a name and a kind");
        using enum CueKind;
        ScoreCue cue{
            .Id = ToWhole(values[0]),
            .Name = values[1],
            .Kind = Choose<CueKind>(
                values[2], {{"song", Song}, {"loop", Loop}, {"effect", Effect}, {"texture", Texture}}, "kind of cue"),
            .Category = _category,
        };
        for (const std::string& section : values.subspan(3)) {
            if (section == "|")
                cue.LeadInCount = cue.Form.size();
            else
                cue.Form.push_back(section);
        }
        if (cue.Form.empty())
            cue.Form = _score.Form;
        if (cue.Form.size() == cue.LeadInCount)
            throw std::runtime_error("this cue has no sections to play");
        _score.Cues.push_back(std::move(cue));
    }

    Score& _score;
    const Recipes& _recipes;
    int _category = SoundCategory::Music;
};

} // namespace

Score Score::Parse(std::string_view text, const std::string& fileName, const Recipes& recipes)
{
    Score score{.Setup = {.FileName = fileName}};
    HeadReader head(score, recipes);
    std::optional<SectionReader> section;
    ForEachLine(text, fileName, [&](std::string_view line, const std::string& place) {
        if (line.starts_with('['))
            section.emplace(score, line);
        else if (section)
            section->Read(line, place);
        else
            head.Read(SplitWords(line));
    });
    return score;
}

Score Score::Load(const std::filesystem::path& file)
{
    const std::filesystem::path recipes = ContentFolder() / "sound/recipes.txt";
    return Parse(TextOf(file), file, Recipes::Parse(TextOf(recipes), recipes));
}

} // namespace Compose
