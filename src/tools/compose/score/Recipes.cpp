#include "tools/compose/score/Recipes.h"

namespace Compose {
namespace {

// A generator before any recipe has touched it.
std::optional<Voice> BareVoice(const std::string& kind)
{
    struct Traits {
        bool IsPitchless = false;
        bool IsStruck = false;
    };
    static const std::map<std::string, Traits> kinds{
        {"synth", {}},
        {"fm", {}},
        {"string", {}},
        {"sing", {}},
        {"font", {}},
        {"riser", {}},
        {"fall", {}},
        {"tom", {.IsStruck = true}},
        {"kick", {.IsPitchless = true, .IsStruck = true}},
        {"snare", {.IsPitchless = true, .IsStruck = true}},
        {"clap", {.IsPitchless = true, .IsStruck = true}},
        {"hat", {.IsPitchless = true, .IsStruck = true}},
        {"impact", {.IsPitchless = true}},
        {"scratch", {.IsPitchless = true}},
        {"vinyl", {.IsPitchless = true}},
    };
    const auto found = kinds.find(kind);
    if (found == kinds.end())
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
        throw std::runtime_error(fmt::format("there is no recipe \"{}\"", words[1]));
    voice->Name = words[0];
    voice->Values.Set(words.subspan(2));
    return *voice;
}

} // namespace Compose
