#include "tools/compose/score/Words.h"

#include "core/Files.h"
#include "core/Strings.h"

namespace Compose {

Words SplitWords(std::string_view text)
{
    Words words = Split(Trim(text), ' ');
    std::erase(words, "");
    return words;
}

int ToWhole(std::string_view word)
{
    if (const auto number = ParseInt(word))
        return *number;
    throw std::runtime_error(fmt::format("\"{}\" is not a whole number", word));
}

float ToNumber(std::string_view word)
{
    if (const auto number = ParseFloat(word))
        return *number;
    throw std::runtime_error(fmt::format("\"{}\" is not a number", word));
}

std::string TextOf(const std::filesystem::path& file)
{
    if (auto text = ReadTextFile(file, IfMissing::Silent))
        return std::move(*text);
    throw std::runtime_error(fmt::format("{}: no such file", file.string()));
}

void ForEachLine(std::string_view text, const std::string& fileName,
                 const std::function<void(std::string_view, const std::string&)>& read)
{
    int number = 0;
    for (const std::string& whole : Split(text, '\n')) {
        const std::string place = fmt::format("{}:{}", fileName, ++number);
        const std::string_view line = Trim(std::string_view(whole).substr(0, whole.find("//")));
        if (!line.empty())
            At(place, [&] { read(line, place); });
    }
}

} // namespace Compose
