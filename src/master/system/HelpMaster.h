#pragma once

#include "master/MasterBase.h"
#include "shared/objects/Information.h"

// A heading under which entries of the help stand.
struct HelpCategoryMaster : MasterBase<int, HelpCategoryMaster> {
    int Id = 0;
    std::string Name;

    int PrimaryKey() const { return Id; }
    static const RecordTable<HelpCategoryMaster>& Describe();
};

struct HelpMaster : MasterBase<int, HelpMaster>, ICommonExpandableListCellData {
    int Id = 0;
    int CategoryPrimaryKey = 0;
    std::string Title;
    std::string ImageUrl; // the picture's path below "ondemand/"; empty: no picture
    std::string Content;

    const HelpCategoryMaster* Category() const;

    std::string GetTitle() const override { return Title; }
    std::string GetContent() const override { return Content; }
    std::string GetImageUrl() const override { return ImageUrl; }

    int PrimaryKey() const { return Id; }
    static const RecordTable<HelpMaster>& Describe();
};
