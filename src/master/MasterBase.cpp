#include "master/MasterBase.h"

namespace Orvel::AssetManagement {

const void* FollowedRows::Follow(MasterTable& table, int key)
{
    for (const Link& link : _links)
        if (link.Table == &table && link.Key == key)
            return link.Row;
    _links.push_back({&table, key, table.Get({key})});
    return _links.back().Row;
}

} // namespace Orvel::AssetManagement
