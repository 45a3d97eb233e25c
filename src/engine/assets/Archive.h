#pragma once

#include "core/ArchiveFile.h"
#include "engine/assets/Asset.h"
#include "engine/tasks/Task.h"

#include <filesystem>
#include <map>

namespace Engine {

// An open archive, from which assets are loaded by their full names. Letting go of it closes it; what was loaded from
// it lives on.
class Archive : public std::enable_shared_from_this<Archive> {
public:
    // A layout shows the pictures of its archive by naming them with their ending: picture="notes/tap.png".
    struct PictureSearch {
        // Is put in front of such a name.
        std::string Root;
        // Where to look besides.
        std::vector<std::shared_ptr<Archive>> Others;
    };

    // Both work on a worker, and give null for what is no archive.
    static Task<std::shared_ptr<Archive>> OpenAsync(Bytes bytes);
    static Task<std::shared_ptr<Archive>> OpenFileAsync(std::filesystem::path file);

    explicit Archive(ArchiveFile file) : _file(std::move(file)) {}

    // Whether there is such an entry, and it is something that can be had as that kind.
    bool Has(std::string_view fullName, AssetKind kind) const;
    // Nothing unless it has. A layout that is broken fails with LayoutError.
    Task<Asset> LoadAsync(std::string fullName, AssetKind kind, PictureSearch pictures = {});

private:
    using Sheet = std::map<std::string, std::shared_ptr<Picture>>;

    Task<Asset> LoadTemplateAsync(std::string fullName, PictureSearch pictures);
    Task<Asset> LoadPictureAsync(std::string fullName, AssetKind kind);
    Task<Asset> LoadFromSheetAsync(std::string fullName);
    Task<Sheet> LoadSheetAsync(std::string folder);
    Task<Asset> DecodeAsync(std::string_view fullName, AssetKind kind);

    const ArchiveFile _file;
    std::map<std::string, Task<Sheet>> _sheetsByFolder;
};

} // namespace Engine
