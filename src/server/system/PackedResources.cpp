#include "server/system/PackedResources.h"

#include "master/MasterLoader.h"
#include "shared/resources/PublishedRevision.h"

namespace Server {

using Orvel::AssetManagement::MasterLoader;
using Orvel::AssetManagement::PublishedRevision;

PackedResources::PackedResources(std::filesystem::path folder) : _folder(std::move(folder))
{
    // By default, tables are read from the client's downloads. A server has none, so its tables are empty until
    // something has been packed.
    MasterLoader::SetSource([](const std::string&) { return std::nullopt; });
    Refresh();
}

void PackedResources::Refresh()
{
    const auto current = PublishedRevision::Current(_folder);
    if (!current || (current->Revision == _revision && current->Hash == _hash)) {
        if (MasterLoader::HaveTurnsPassed())
            MasterLoader::ClearCacheAll();
        return;
    }
    _revision = current->Revision;
    _hash = current->Hash;
    current->UseTables();
}

} // namespace Server
