#pragma once

#include <string>
#include <string_view>

#include "core/Record.h"

// The lists by which the client knows what it can download, and the rules for the paths in them.
namespace Orvel::AssetManagement {

// What the resource list says about a file that the client can download. It is serialized as a pair: [revision, size].
struct ResourceItem {
    int Revision = 0; // the revision in which the file last changed
    int Size = 0;     // the size of the download, in bytes

    bool operator==(const ResourceItem&) const = default;
    static const RecordTable<ResourceItem>& Describe();
};

// All files of one revision, by path. The list also has an entry for its own file, whose Revision is the number of this
// revision.
using ResourceList = OrderedMap<std::string, ResourceItem>;
inline constexpr std::string_view ResourceListFileName = "AndroidResourceList.msgpack";

struct AssetBundleData {
    // The paths of the files in the bundle, relative to AssetBundleRoot, each with its extension.
    std::vector<std::string> Assets;
    // The names of the bundles that must be opened before this one.
    std::vector<std::string> Dependencies;

    static const RecordTable<AssetBundleData>& Describe();
};

using AssetBundleList = OrderedMap<std::string, AssetBundleData>;
inline constexpr std::string_view AssetBundleListFileName = "files.msgpack";
// Inside a bundle, the names of all files begin with this prefix.
inline constexpr std::string_view AssetBundleRoot = "Assets/AssetBundles/";

// Returns the path by which the resource list names this file, which is a bundle or the list of bundles.
std::string AssetBundleDownloadPath(std::string_view fileName);

// A file with "plain" in its path is not encrypted. A file with "ondemand" in its path is only downloaded when it is
// needed. Upper and lower case make no difference.
bool IsPlainPath(std::string_view path);
bool IsOnDemandPath(std::string_view path);
// Returns the name under which a file is downloaded and stored. It ends in ".enc", unless the file is not encrypted.
std::string ToEncryptedPath(std::string_view path);

} // namespace Orvel::AssetManagement
