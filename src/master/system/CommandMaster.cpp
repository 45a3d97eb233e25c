#include "master/system/CommandMaster.h"

#include "core/Format.h"
#include "core/RecordTable.h"
#include "master/MasterRegistration.h"

static const MasterRegistration<CommandMaster> commandRegistration;
static const MasterRegistration<HomeGenericButtonMaster> homeGenericButtonRegistration;

const RecordTable<CommandMaster>& CommandMaster::Describe()
{
    static const RecordTable<CommandMaster> table{
        "CommandMaster",
        {0, "Id", &CommandMaster::Id},
        {1, "Title", &CommandMaster::Title},
        {2, "Command", &CommandMaster::Command},
    };
    return table;
}

const RecordTable<HomeGenericButtonMaster>& HomeGenericButtonMaster::Describe()
{
    static const RecordTable<HomeGenericButtonMaster> table{
        "HomeGenericButtonMaster",
        {0, "Id", &HomeGenericButtonMaster::Id},
        {1, "Command", &HomeGenericButtonMaster::Command},
        {2, "StartDate", &HomeGenericButtonMaster::StartDate},
        {3, "EndDate", &HomeGenericButtonMaster::EndDate},
    };
    return table;
}

std::string HomeGenericButtonMaster::GetButtonIconImagePath() const
{
    return Format("ondemand/home/GenericButton/HomeGenericButton_{0}.png", Id);
}
