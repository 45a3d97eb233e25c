#include "master/system/CommonTextMasters.h"

#include "core/RecordTable.h"
#include "master/MasterRegistration.h"

static const MasterRegistration<CommonValueMaster> commonValueRegistration;
static const MasterRegistration<OverrideCommonTextMaster> overrideCommonTextRegistration;

const RecordTable<CommonValueMaster>& CommonValueMaster::Describe()
{
    static const RecordTable<CommonValueMaster> table{
        "CommonValueMaster",
        {0, "Id", &CommonValueMaster::Id},
        {1, "Value", &CommonValueMaster::Value},
    };
    return table;
}

const RecordTable<OverrideCommonTextMaster>& OverrideCommonTextMaster::Describe()
{
    static const RecordTable<OverrideCommonTextMaster> table{
        "OverrideCommonTextMaster",
        {0, "Id", &OverrideCommonTextMaster::Id},
        {1, "Text", &OverrideCommonTextMaster::Text},
    };
    return table;
}
