#include "tools/pack/Sources.h"

#include "core/Files.h"

namespace Packer {
namespace {

namespace fs = std::filesystem;

// The names of bundles in this folder begin with "ondemand/". This tells the client to download them only when they are
// needed.
constexpr std::string_view OnDemandFolder = "ondemand/";

Sources::Named FilesBelow(const fs::path& folder, Problems& problems)
{
    Sources::Named files;
    if (!is_directory(folder))
        return files;
    for (const fs::directory_entry& entry : fs::recursive_directory_iterator(folder)) {
        const std::string fileName = entry.path().filename();
        const bool isOfEditor = fileName.starts_with('.') || fileName.starts_with('#') || fileName.ends_with('~');
        if (!entry.is_regular_file() || isOfEditor || fileName == "README.md")
            continue;
        const std::string name = entry.path().string().substr(folder.string().size() + 1);
        if (IsSafePath(name))
            files[name] = entry.path();
        else
            problems.Add({entry.path()}, "the file's name must not contain \":\" or \"\\\"");
    }
    return files;
}

} // namespace

void Sources::AddRoot(const fs::path& root, Problems& problems)
{
    for (const auto& [name, file] : FilesBelow(root / "tables", problems)) {
        const std::string fileName = file.filename();
        if (file.extension() != ".txt")
            problems.Add({file}, "the name of this file must end in .txt, like that of every table");
        else if (fileName == "checks.txt")
            Checks.push_back(file);
        else
            Tables[fileName.substr(0, fileName.find('.'))][file.stem().string() + " " + name] = file;
    }

    if (const fs::path checks = root / "server/checks.txt"; exists(checks))
        ServerChecks.push_back(checks);

    for (const char* folder : {"files", "download"})
        for (const auto& [name, file] : FilesBelow(root / folder, problems))
            Files[name] = file;

    for (const auto& [name, file] : FilesBelow(root / "bundles", problems)) {
        const std::size_t slash = name.find('/', name.starts_with(OnDemandFolder) ? OnDemandFolder.size() : 0);
        if (slash == std::string::npos)
            problems.Add({file},
                         "this file must be in a folder of its bundle: bundles/NAME/ or bundles/ondemand/NAME/");
        else
            Bundles[name.substr(0, slash)][name.substr(slash + 1)] = file;
    }
}

std::string StampOf(const fs::path& file)
{
    return fmt::format("{} {} {}", file.string(), file_size(file), last_write_time(file).time_since_epoch().count());
}

} // namespace Packer
