#include "shared/resources/ResourceList.h"

#include "core/RecordTable.h"
#include "core/Strings.h"
#include "shared/Config.h"

namespace Orvel::AssetManagement {

const RecordTable<ResourceItem>& ResourceItem::Describe()
{
    static const RecordTable<ResourceItem> table{
        "ResourceItem",
        {0, "Revision", &ResourceItem::Revision},
        {1, "Size", &ResourceItem::Size},
    };
    return table;
}

const RecordTable<AssetBundleData>& AssetBundleData::Describe()
{
    static const RecordTable<AssetBundleData> table{
        "AssetBundleData",
        {0, "Assets", &AssetBundleData::Assets},
        {1, "Dependencies", &AssetBundleData::Dependencies},
    };
    return table;
}

std::string AssetBundleDownloadPath(std::string_view fileName)
{
    return fmt::format("{}/{}/{}", Config::Instance().AssetBundlesDirectory, OperatingSystem::Name, fileName);
}

bool IsPlainPath(std::string_view path)
{
    return ToLower(path).contains("plain");
}

bool IsOnDemandPath(std::string_view path)
{
    return ToLower(path).contains("ondemand");
}

std::string ToEncryptedPath(std::string_view path)
{
    return std::string(path) + (IsPlainPath(path) ? "" : ".enc");
}

} // namespace Orvel::AssetManagement
