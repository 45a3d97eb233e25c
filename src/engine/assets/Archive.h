#pragma once

#include "core/ArchiveFile.h"
#include "engine/assets/Asset.h"
#include "engine/tasks/Task.h"

#include <filesystem>
#include <map>

namespace Engine {

// An open archive, from which assets are loaded by their full names. The archive closes when the last std::shared_ptr
// to it is gone. Assets that were loaded from it stay usable.
class Archive : public std::enable_shared_from_this<Archive> {
public:
    // Where to find the pictures of a layout. A layout names them with their file ending, as in
    // picture="notes/tap.png". The layout's own archive is always searched first.
    struct PictureSearch {
        // The beginning of the pictures' full names in the archives. The name in the layout is appended to it.
        std::string Root;
        std::vector<std::shared_ptr<Archive>> Others;
    };

    // Open an archive on a worker thread. The result is null when the data is not an archive.
    static Task<std::shared_ptr<Archive>> OpenAsync(Bytes bytes);
    static Task<std::shared_ptr<Archive>> OpenFileAsync(std::filesystem::path file);

    explicit Archive(ArchiveFile file) : _file(std::move(file)) {}

    // Whether the archive has an entry of this name that can be loaded as this kind.
    bool Has(std::string_view fullName, AssetKind kind) const;
    // Returns std::monostate when Has() returns false. Fails with LayoutError when a layout is broken.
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
