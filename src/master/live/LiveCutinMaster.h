#pragma once

#include "master/IConditionalMaster.h"
#include "master/MasterBase.h"
#include "master/characters/CharacterMaster.h"

// A talk between characters who appear together during a live. The row has three slots, each with the id of a character
// and the motion for the character's line. If the id is 0, any character can take the slot, and says a random line
// of their own.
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

    bool IsAvailable(int eventPoint = 0) const { return IConditionalMasterExtensions::IsAvailable(this, eventPoint); }
    int Item(int index) const { return index == 0 ? CharacterId1 : index == 1 ? CharacterId2 : CharacterId3; }
    const std::string& GetMotion(int index) const { return index == 0 ? Motion1 : index == 1 ? Motion2 : Motion3; }
    // Tells which of the outer slots are taken: 0 for none, 1 for the first, 2 for the last, and 3 for both. Cut-ins
    // with a higher priority are chosen more often, and those with priority 0 never.
    int Priority() const { return (CharacterId1 > 0) + 2 * (CharacterId3 > 0); }
    // Whether the row names only one character. Such a row is not a talk. It has the motion for a line that the
    // character can say in any talk, but only in the same slot as in this row.
    bool IsGeneral() const { return (CharacterId1 > 0) + (CharacterId2 > 0) + (CharacterId3 > 0) == 1; }

    int PrimaryKey() const { return Id; }
    static const RecordTable<LiveCutinMaster>& Describe();
};

// A short story that can follow a live if all its characters are on the deck's main cards.
struct LiveResultEpisodeMaster : MasterBase<int, LiveResultEpisodeMaster> {
    int Id = 0;
    std::vector<int> CharactersPrimaryKey;

    std::vector<const CharacterMaster*> Characters() const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<LiveResultEpisodeMaster>& Describe();
};
