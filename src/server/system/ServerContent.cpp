#include "server/system/ServerContent.h"

#include "core/Files.h"
#include "core/Installation.h"
#include "core/Json.h"

namespace Server {

void ReadServerContent(std::string_view fileName, const Codec& codec, void* value)
{
    const auto file = ContentFolder() / "server" / fileName;
    const auto text = ReadTextFile(file, IfMissing::Silent);
    if (!text)
        throw std::runtime_error(fmt::format("{} is missing", file.string()));
    try {
        ReadJson(*text, codec, value);
    } catch (const std::exception& error) {
        throw std::runtime_error(fmt::format("{}: {}", file.string(), error.what()));
    }
}

} // namespace Server
