#include "tools/compose/score/Recipes.h"

namespace Compose {
namespace {

struct Generator {
    std::string_view OwnKnobs;
    bool IsPitchless = false;
    bool IsStruck = false;
};

// The knobs that every kind of voice has. They change its notes, its own effects, and how much of its sound goes to the
// shared effects.
constexpr std::string_view KnobsOfEveryVoice =
    "oct mono gate glide early strum drift between mid notes lowest bass drum bus sat high low eq "
    "eq2 comp crest chorus trem width pan level duck ducktime room hall echo";

const std::map<std::string, Generator>& GeneratorsByKind()
{
    static const std::map<std::string, Generator> generators{
        {"synth",
         {"wave uni det wide wave2 uni2 det2 semi2 lev2 a d s r cut res poles env fa fd fs fr wob wobbeats vib vibrate "
          "vibdelay drop droptime"}},
        {"fm", {"c1 m1 i1 id1 l1 ad1 c2 m2 i2 id2 l2 ad2 c3 m3 i3 id3 l3 ad3 a d s r det"}},
        {"string", {"ring bright pick r"}},
        {"sing", {"size breath scoop word uni det wide vib vibdelay a d s r"}},
        {"font", {"bank prog keynr openkey"}},
        {"riser", {"from to tone"}},
        {"fall", {"from to tone"}},
        {"tom", {.OwnKnobs = "d bend drive", .IsStruck = true}},
        {"kick", {.OwnKnobs = "hz top fall snap click hold d drive", .IsPitchless = true, .IsStruck = true}},
        {"snare", {.OwnKnobs = "hz body bd from peak d crack drive", .IsPitchless = true, .IsStruck = true}},
        {"clap", {.OwnKnobs = "hz q hands gap d", .IsPitchless = true, .IsStruck = true}},
        {"hat", {.OwnKnobs = "d open tune metal from", .IsPitchless = true, .IsStruck = true}},
        {"impact", {.OwnKnobs = "d", .IsPitchless = true}},
        {"scratch", {.OwnKnobs = "hz", .IsPitchless = true}},
        {"vinyl", {.OwnKnobs = "ticks hiss hz", .IsPitchless = true}},
    };
    return generators;
}

std::optional<Voice> BareVoice(const std::string& kind)
{
    const auto found = GeneratorsByKind().find(kind);
    if (found == GeneratorsByKind().end())
        return std::nullopt;

    Voice voice{.Kind = kind};
    if (found->second.IsPitchless)
        voice.Values.SetDefault("drum", "1");
    if (found->second.IsStruck)
        voice.Values.SetDefault("bus", "drums");
    return voice;
}

} // namespace

Recipes Recipes::Parse(std::string_view text, const std::string& fileName)
{
    Recipes recipes;
    ForEachLine(text, fileName, [&](std::string_view line, const std::string&) {
        const Voice voice = recipes.MakeVoice(SplitWords(line));
        recipes._voices[voice.Name] = voice;
    });
    return recipes;
}

Voice Recipes::MakeVoice(std::span<const std::string> words) const
{
    if (words.size() < 2)
        throw std::runtime_error("a voice needs a name and a recipe");
    const auto recipe = _voices.find(words[1]);
    std::optional<Voice> voice = recipe != _voices.end() ? recipe->second : BareVoice(words[1]);
    if (!voice)
        throw std::runtime_error(fmt::format("there is no recipe \"{}\" in content/sound/recipes.txt", words[1]));
    voice->Name = words[0];
    voice->Values.Set(words.subspan(2),
                      fmt::format("{} {}", GeneratorsByKind().at(voice->Kind).OwnKnobs, KnobsOfEveryVoice));
    return *voice;
}

} // namespace Compose
