#pragma once

#include "master/MasterBase.h"
#include "master/characters/CharacterMaster.h"
#include "master/events/EventMaster.h"

// Places an episode in a character's story.
struct CharacterEpisodeMaster : MasterBase<int, CharacterEpisodeMaster> {
    int Id = 0;
    int BackgroundId = 0;
    int CharacterId = 0;
    int ChapterNumber = 0; // 0 is the prologue

    int PrimaryKey() const { return Id; }
    static const RecordTable<CharacterEpisodeMaster>& Describe();
};

// Places an episode in a season of a unit's story.
struct UnitEpisodeMaster : MasterBase<int, UnitEpisodeMaster> {
    int Id = 0;
    int BackgroundId = 0;
    int Season = 0;
    int UnitPrimaryKey = 0;
    int ChapterNumber = 0;

    const UnitMaster* Unit() const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<UnitEpisodeMaster>& Describe();
};

// Places an episode in an event's story.
struct EventEpisodeMaster : MasterBase<int, EventEpisodeMaster> {
    int Id = 0;
    int BackgroundId = 0;
    int EventPrimaryKey = 0;
    int ChapterNumber = 0;

    const EventMaster* Event() const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<EventEpisodeMaster>& Describe();
};
