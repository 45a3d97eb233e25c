#include "master/system/HelpMaster.h"

#include "core/RecordTable.h"
#include "master/MasterRegistration.h"

static const MasterRegistration<HelpCategoryMaster> helpCategoryRegistration;
static const MasterRegistration<HelpMaster> helpRegistration;

const RecordTable<HelpCategoryMaster>& HelpCategoryMaster::Describe()
{
    static const RecordTable<HelpCategoryMaster> table{
        "HelpCategoryMaster",
        {0, "Id", &HelpCategoryMaster::Id},
        {1, "Name", &HelpCategoryMaster::Name},
    };
    return table;
}

const RecordTable<HelpMaster>& HelpMaster::Describe()
{
    static const RecordTable<HelpMaster> table{
        "HelpMaster",
        {0, "Id", &HelpMaster::Id},
        {1, "CategoryPrimaryKey", &HelpMaster::CategoryPrimaryKey, "HelpCategoryMaster"},
        {2, "Title", &HelpMaster::Title},
        {3, "ImageUrl", &HelpMaster::ImageUrl},
        {4, "Content", &HelpMaster::Content},
    };
    return table;
}

const HelpCategoryMaster* HelpMaster::Category() const
{
    return Follow<HelpCategoryMaster>(CategoryPrimaryKey);
}
