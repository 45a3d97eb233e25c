#include "shared/services/PresentRecords.h"

#include "core/RecordTable.h"

namespace Shared::Services {

const RecordTable<PresentResponse>& PresentResponse::Describe()
{
    static const RecordTable<PresentResponse> table{
        "PresentResponse",
        {0, "Presents", &PresentResponse::Presents},
        {1, "Inventory", &PresentResponse::Inventory},
        {2, "Deliveries", &PresentResponse::Deliveries},
    };
    return table;
}

const RecordTable<MileageStatus>& MileageStatus::Describe()
{
    static const RecordTable<MileageStatus> table{
        "MileageStatus",
        {0, "Rank", &MileageStatus::Rank},
        {1, "Point", &MileageStatus::Point},
    };
    return table;
}

} // namespace Shared::Services
