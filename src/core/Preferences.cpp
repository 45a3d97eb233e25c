#include "core/Preferences.h"

#include "core/Files.h"
#include "core/Log.h"
#include "core/Places.h"
#include "core/Serializer.h"

namespace Engine {
namespace {

using Store = OrderedMap<std::string, std::string>;

struct Loaded {
    std::filesystem::path File;
    Store Entries;
};

bool wasSetAside = false;

Loaded& TheLoaded()
{
    static Loaded loaded;
    return loaded;
}

// The store is read from its file at the first use, and again after Reload() or a change of the data folder.
Store& Entries()
{
    if (const std::filesystem::path file = Places::PreferencesFile(); file != TheLoaded().File) {
        const std::optional<Bytes> bytes = ReadFile(file, IfMissing::Silent);
        try {
            TheLoaded() = {file, bytes ? Deserialize<Store>(*bytes) : Store()};
        } catch (const SerializationError& error) {
            LOG_WARNING("{} is damaged: {}", file.string(), error.what());
            Preferences::SetAside();
        }
    }
    return TheLoaded().Entries;
}

} // namespace

bool Preferences::Has(std::string_view key)
{
    return Entries().contains(std::string(key));
}

std::string Preferences::Get(std::string_view key)
{
    const std::string* value = Entries().Find(std::string(key));
    return value ? *value : "";
}

std::vector<std::string> Preferences::Values()
{
    return Entries().Values();
}

void Preferences::Set(std::string_view key, std::string_view value)
{
    Entries()[std::string(key)] = value;
}

void Preferences::Delete(std::string_view key)
{
    Entries().erase(std::string(key));
}

void Preferences::DeleteAll()
{
    TheLoaded() = {Places::PreferencesFile(), {}};
}

void Preferences::Flush()
{
    WriteFile(Places::PreferencesFile(), SerializePlain(Entries()), FileAccess::OwnerOnly);
}

void Preferences::SetAside()
{
    SetFileAside(Places::PreferencesFile());
    DeleteAll();
    wasSetAside = true;
}

bool Preferences::TakeSetAsideNotice()
{
    Entries();
    return std::exchange(wasSetAside, false);
}

void Preferences::Reload()
{
    TheLoaded() = {};
}

} // namespace Engine
