#include "shared/helpers/Reflection.h"

#include <map>

namespace Orvel {
namespace {

auto& Exposed()
{
    static std::map<std::string, std::function<std::string()>, std::less<>> values;
    return values;
}

} // namespace

void Reflection::Expose(std::string path, std::function<std::string()> read)
{
    Exposed().insert_or_assign(std::move(path), std::move(read));
}

std::optional<std::string> Reflection::GetValue(std::string_view path)
{
    const auto entry = Exposed().find(path);
    return entry == Exposed().end() ? std::nullopt : std::optional(entry->second());
}

std::string Reflection::ReplaceValues(std::string_view text)
{
    std::string result;
    for (;;) {
        const std::size_t open = text.find('{');
        const std::size_t close = text.find('}', open);
        if (close == std::string_view::npos)
            return result.append(text);
        const std::string written(text.substr(open, close + 1 - open));
        result.append(text.substr(0, open));
        result.append(GetValue(text.substr(open + 1, close - open - 1)).value_or(written));
        text.remove_prefix(close + 1);
    }
}

} // namespace Orvel
