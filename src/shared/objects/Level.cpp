#include "shared/objects/Level.h"

#include "core/RecordTable.h"

namespace Shared::Objects {

const RecordTable<Level>& Level::Describe()
{
    static const RecordTable<Level> table{
        "Level",
        {0, "Value", &Level::Value},
        {1, "Exp", &Level::Exp},
    };
    return table;
}

} // namespace Shared::Objects
