#include "engine/audio/CueSheets.h"

#include "core/Files.h"
#include "core/Log.h"
#include "core/Places.h"
#include "engine/audio/Audio.h"

namespace Engine {
namespace {

struct Registry {
    std::string Folder = "plain";
    std::map<std::string, std::weak_ptr<CueSheet>, std::less<>> Sheets;
};

Registry& TheRegistry()
{
    // Never destroyed, because some AudioPlayers live as long as the program, and release their sheets at its very end.
    static Registry& registry = *new Registry;
    return registry;
}

std::shared_ptr<CueSheet> FindOpenSheet(std::string_view name)
{
    const auto found = TheRegistry().Sheets.find(name);
    return found == TheRegistry().Sheets.end() ? nullptr : found->second.lock();
}

std::optional<CueSheetFile> ReadSheet(std::string_view name, std::uint64_t key)
{
    const auto path = SafePath(CueSheets::RelativePathOf(name));
    if (!path)
        return std::nullopt;

    for (const auto& place : {Places::Persistent(), Places::Packaged()}) {
        const std::optional<Bytes> bytes = ReadFile(place / *path, IfMissing::Silent);
        if (!bytes)
            continue;
        try {
            CueSheetFile file = CueSheetFile::Read(*bytes, key);
            file.Name = name;
            return file;
        } catch (const std::exception& error) {
            throw std::runtime_error(fmt::format("The cue sheet {} cannot be read: {}", name, error.what()));
        }
    }
    // Not a fault: voices are requested even before they have been downloaded, and many stories have no voices.
    LOG_INFO("There is no cue sheet {}", name);
    return std::nullopt;
}

} // namespace

void CueSheets::SetFolder(std::string folder)
{
    TheRegistry().Folder = std::move(folder);
}

std::string CueSheets::RelativePathOf(std::string_view name)
{
    return fmt::format("{}/{}{}", TheRegistry().Folder, name, FileEnding);
}

std::shared_ptr<const CueSheet> CueSheets::Open(std::string_view name, std::uint64_t key)
{
    if (auto open = FindOpenSheet(name))
        return open;

    std::optional<CueSheetFile> file = ReadSheet(name, key);
    if (!file)
        return nullptr;
    const std::shared_ptr<CueSheet> sheet(new CueSheet(std::move(*file)), [name = std::string(name)](CueSheet* last) {
        const std::unique_ptr<CueSheet> closing(last);
        closing->Close(Audio::GetMixer());
        TheRegistry().Sheets.erase(name);
    });
    TheRegistry().Sheets.emplace(name, sheet);
    return sheet;
}

std::shared_ptr<const CueSheet> CueSheets::Find(std::string_view name)
{
    return FindOpenSheet(name);
}

std::shared_ptr<const CueSheet> CueSheets::Reload(std::string_view name, std::uint64_t key)
{
    const std::shared_ptr<CueSheet> sheet = FindOpenSheet(name);
    if (!sheet)
        return Open(name, key);

    if (std::optional<CueSheetFile> file = ReadSheet(name, key))
        sheet->Replace(std::move(*file), Audio::GetMixer());
    else
        sheet->Close(Audio::GetMixer());
    return sheet;
}

} // namespace Engine
