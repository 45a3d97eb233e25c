#include "core/Places.h"

#include <mutex>
#include <optional>

#include "core/Files.h"
#include "core/Installation.h"

namespace Engine {
namespace {

namespace fs = std::filesystem;

struct Folders {
    std::mutex Mutex;
    fs::path Data;
    fs::path Packaged = BuildFolder() / "packaged";
    std::optional<TemporaryFolder> Fresh;
};

Folders& TheFolders()
{
    static Folders folders;
    return folders;
}

fs::path Made(const fs::path& folder)
{
    fs::create_directories(folder);
    return folder;
}

} // namespace

void Places::SetDataFolder(const fs::path& folder)
{
    {
        const std::lock_guard lock(TheFolders().Mutex);
        TheFolders().Data = Made(fs::absolute(folder));
    }
    RemoveLeftovers(folder);
}

void Places::SetPackagedFolder(const fs::path& folder)
{
    const std::lock_guard lock(TheFolders().Mutex);
    TheFolders().Packaged = fs::absolute(folder);
}

fs::path Places::Data()
{
    Folders& folders = TheFolders();
    const std::lock_guard lock(folders.Mutex);
    if (folders.Data.empty())
        folders.Data = folders.Fresh.emplace().Path();
    return folders.Data;
}

fs::path Places::Persistent()
{
    return Made(Data() / "persistent");
}

fs::path Places::Packaged()
{
    const std::lock_guard lock(TheFolders().Mutex);
    return TheFolders().Packaged;
}

fs::path Places::Temporary()
{
    return Made(Data() / "temporary");
}

fs::path Places::ConsoleLog()
{
    return Data() / "console.log";
}

fs::path Places::PreferencesFile()
{
    return Data() / "preferences";
}

} // namespace Engine
