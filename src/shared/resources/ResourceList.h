#pragma once

#include <string>
#include <string_view>

#include "core/Record.h"

// The lists in which the resource server tells what it has, and the rules about their paths.
namespace Orvel::AssetManagement {

// Travels as a pair: [revision, size].
struct ResourceItem {
    int Revision = 0; // the one in which the file last changed
    int Size = 0;     // of the download, in bytes

    bool operator==(const ResourceItem&) const = default;
    static const RecordTable<ResourceItem>& Describe();
};

// Every file of one revision by its path. It names itself too, with the number of that revision.
using ResourceList = OrderedMap<std::string, ResourceItem>;
inline constexpr std::string_view ResourceListFileName = "AndroidResourceList.msgpack";

struct AssetBundleData {
    // Relative to AssetBundleRoot, each with its ending.
    std::vector<std::string> Assets;
    // The bundles that must be opened first.
    std::vector<std::string> Dependencies;

    static const RecordTable<AssetBundleData>& Describe();
};

// Every bundle by its name.
using AssetBundleList = OrderedMap<std::string, AssetBundleData>;
inline constexpr std::string_view AssetBundleListFileName = "files.msgpack";
// Inside a bundle every name begins with this.
inline constexpr std::string_view AssetBundleRoot = "Assets/AssetBundles/";

// The path in the resource list of a bundle, or of the list of bundles.
std::string AssetBundleDownloadPath(std::string_view fileName);

// Both look for their word anywhere in the path, in any letter case: "plain" files are not enciphered, and
// "ondemand" ones are fetched when first needed.
bool IsPlainPath(std::string_view path);
bool IsOnDemandPath(std::string_view path);
// The name under which a file is fetched and stored: with ".enc", unless it is plain.
std::string ToEncryptedPath(std::string_view path);

} // namespace Orvel::AssetManagement
