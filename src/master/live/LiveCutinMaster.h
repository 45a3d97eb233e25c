#pragma once

#include "master/MasterBase.h"
#include "master/characters/CharacterMaster.h"
#include "master/system/ConditionMaster.h"

// Up to three characters who appear together during a live. A slot with id 0 is empty.
struct LiveCutinMaster : MasterBase<int, LiveCutinMaster> {
    int Id = 0;
    int CharacterId1 = 0;
    std::string Motion1;
    int CharacterId2 = 0;
    std::string Motion2;
    int CharacterId3 = 0;
    std::string Motion3;
    std::vector<int> ConditionsPrimaryKey;
    Date StartDate;
    Date EndDate;

    std::vector<const ConditionMaster*> Conditions() const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<LiveCutinMaster>& Describe();
};

// A short story that may follow a live whose deck has all its characters.
struct LiveResultEpisodeMaster : MasterBase<int, LiveResultEpisodeMaster> {
    int Id = 0;
    std::vector<int> CharactersPrimaryKey;

    std::vector<const CharacterMaster*> Characters() const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<LiveResultEpisodeMaster>& Describe();
};
