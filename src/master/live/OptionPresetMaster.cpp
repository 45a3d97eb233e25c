#include "master/live/OptionPresetMaster.h"

#include "core/RecordTable.h"
#include "master/MasterRegistration.h"

static const MasterRegistration<OptionPresetMaster> optionPresetRegistration;
static const MasterRegistration<AssistOptionPresetMaster> assistOptionPresetRegistration;

const RecordTable<OptionPresetMaster>& OptionPresetMaster::Describe()
{
    static const RecordTable<OptionPresetMaster> table{
        "OptionPresetMaster",
        {0, "Id", &OptionPresetMaster::Id},
        {1, "Name", &OptionPresetMaster::Name},
        {2, "Description", &OptionPresetMaster::Description},
        {3, "Data", &OptionPresetMaster::Data},
        {4, "IsSelectable", &OptionPresetMaster::IsSelectable},
        {5, "DataDescription", &OptionPresetMaster::DataDescription},
    };
    return table;
}

const RecordTable<AssistOptionPresetMaster>& AssistOptionPresetMaster::Describe()
{
    static const RecordTable<AssistOptionPresetMaster> table{
        "AssistOptionPresetMaster",
        {0, "Id", &AssistOptionPresetMaster::Id},
        {1, "Name", &AssistOptionPresetMaster::Name},
        {2, "StatusCode", &AssistOptionPresetMaster::StatusCode},
    };
    return table;
}
