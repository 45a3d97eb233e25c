#pragma once

#include "master/MasterBase.h"

// A link that a button opens. Row 0 stands for no link.
struct CommandMaster : MasterBase<int, CommandMaster> {
    int Id = 0;
    std::string Title;
    std::string Command;

    int PrimaryKey() const { return Id; }
    static const RecordTable<CommandMaster>& Describe();
};

// An extra button on the home screen, shown from StartDate to EndDate.
struct HomeGenericButtonMaster : MasterBase<int, HomeGenericButtonMaster> {
    int Id = 0;
    std::string Command;
    Date StartDate;
    Date EndDate;

    std::string GetButtonIconImagePath() const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<HomeGenericButtonMaster>& Describe();
};
