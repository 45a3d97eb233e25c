#include "shared/objects/Inventory.h"

#include "core/RecordTable.h"

namespace Shared::Objects {

const RecordTable<Inventory>& Inventory::Describe()
{
    static const RecordTable<Inventory> table{
        "Inventory",
        {0, "Cards", &Inventory::Cards},
        {1, "Stocks", &Inventory::Stocks},
        {2, "ClubItems", &Inventory::ClubItems},
        {3, "Stamps", &Inventory::Stamps},
        {4, "Honors", &Inventory::Honors},
        {5, "Musics", &Inventory::Musics},
        {6, "Movies", &Inventory::Movies},
        {7, "DuplicateCards", &Inventory::DuplicateCards},
        {8, "ConvertedRewards", &Inventory::ConvertedRewards},
        {9, "Clothes", &Inventory::Clothes},
    };
    return table;
}

} // namespace Shared::Objects
