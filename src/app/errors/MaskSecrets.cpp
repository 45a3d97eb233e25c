#include "app/errors/MaskSecrets.h"

#include "core/Strings.h"

namespace {

constexpr std::string_view Mask = "***";
constexpr std::string_view Digits = "0123456789";
constexpr std::string_view Capitals = "ABCDEFGHIJKLMNOPQRSTUVWXYZ";
constexpr std::string_view WordCharacters = "0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz_-";
constexpr std::size_t TransferCodeLength = 16;
constexpr std::size_t ShortestToken = 32;

std::string_view Take(std::string_view& text, std::size_t count)
{
    const std::string_view taken = text.substr(0, count);
    text.remove_prefix(taken.size());
    return taken;
}

bool HasAny(std::string_view word, std::string_view characters)
{
    return word.find_first_of(characters) != std::string_view::npos;
}

bool LooksSecret(std::string_view word)
{
    if (word.size() == TransferCodeLength && !HasAny(word, "_-"))
        return HasAny(word, Digits) || word.find_first_not_of(Capitals) == std::string_view::npos;
    return word.size() >= ShortestToken && HasAny(word, Digits);
}

bool NamesSecret(std::string_view word)
{
    const std::string name = ToLower(word);
    return name == "p" || name == "sns" || name.ends_with("token") || name.ends_with("password")
           || name.ends_with("transfercode");
}

} // namespace

std::string MaskSecrets(std::string_view text)
{
    std::string masked;
    while (!text.empty()) {
        const std::string_view word = Take(text, text.find_first_not_of(WordCharacters));
        masked += LooksSecret(word) ? Mask : word;

        const std::string_view sign = text.substr(0, text.find_first_not_of("=:\"' "));
        if (NamesSecret(word) && HasAny(sign, "=:")) {
            masked += Take(text, sign.size());
            if (!Take(text, text.find_first_of(" \n&\"',")).empty())
                masked += Mask;
        }
        masked += Take(text, text.find_first_of(WordCharacters));
    }
    return masked;
}
