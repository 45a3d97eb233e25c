#include "server/players/DJBooth.h"

#include "core/RecordTable.h"

namespace Server {

const RecordTable<DJBooth>& DJBooth::Describe()
{
    static const RecordTable<DJBooth> table{"DJBooth", {0, "Setlists", &DJBooth::Setlists}};
    return table;
}

} // namespace Server
