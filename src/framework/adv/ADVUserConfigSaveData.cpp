#include "framework/adv/ADVUserConfigSaveData.h"

const RecordTable<ADVUserConfigSaveData>& ADVUserConfigSaveData::Describe()
{
    static const RecordTable<ADVUserConfigSaveData> table{
        "ADVUserConfigSaveData",
        {"UserConfig", &ADVUserConfigSaveData::UserConfig},
    };
    return table;
}
