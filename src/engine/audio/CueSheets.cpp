#include "engine/audio/CueSheets.h"

#include "core/Files.h"
#include "core/Log.h"
#include "core/Places.h"
#include "engine/audio/Audio.h"

namespace Engine {
namespace {

struct Registration {
    std::shared_ptr<CueSheet> Sheet;
    int Users = 0;
};

struct Registry {
    std::string Folder = "plain";
    std::map<std::string, Registration, std::less<>> Sheets;
};

Registry& TheRegistry()
{
    // Never destroyed: players that live as long as the program give their sheets back at its very end.
    static Registry& registry = *new Registry;
    return registry;
}

Registration* FindRegistration(std::string_view name)
{
    const auto found = TheRegistry().Sheets.find(name);
    return found == TheRegistry().Sheets.end() ? nullptr : &found->second;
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
            return CueSheetFile::Read(*bytes, key);
        } catch (const std::exception& error) {
            throw std::runtime_error(fmt::format("The cue sheet {} cannot be read: {}", name, error.what()));
        }
    }
    // Not an error: voices are asked for before they have been downloaded.
    LOG_WARNING("There is no cue sheet {}", name);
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

std::shared_ptr<const CueSheet> CueSheets::Register(std::string_view name, std::uint64_t key)
{
    if (Registration* registration = FindRegistration(name)) {
        ++registration->Users;
        return registration->Sheet;
    }

    std::optional<CueSheetFile> file = ReadSheet(name, key);
    if (!file)
        return nullptr;
    auto sheet = std::make_shared<CueSheet>(std::move(*file));
    TheRegistry().Sheets.emplace(name, Registration{sheet, 1});
    return sheet;
}

std::shared_ptr<const CueSheet> CueSheets::Find(std::string_view name)
{
    const Registration* registration = FindRegistration(name);
    return registration ? registration->Sheet : nullptr;
}

void CueSheets::Release(std::string_view name)
{
    if (Registration* registration = FindRegistration(name); registration && --registration->Users == 0)
        Remove(name);
}

void CueSheets::Remove(std::string_view name)
{
    if (Registration* registration = FindRegistration(name)) {
        registration->Sheet->Close(Audio::GetMixer());
        TheRegistry().Sheets.erase(std::string(name));
    }
}

std::shared_ptr<const CueSheet> CueSheets::Reload(std::string_view name, std::uint64_t key)
{
    Registration* registration = FindRegistration(name);
    if (!registration)
        return Register(name, key);

    if (std::optional<CueSheetFile> file = ReadSheet(name, key))
        registration->Sheet->Replace(std::move(*file), Audio::GetMixer());
    else
        Remove(name);
    return Find(name);
}

} // namespace Engine
