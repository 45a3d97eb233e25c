#pragma once

#include "master/MasterBase.h"
#include "master/characters/CharacterMaster.h"
#include "master/episodes/IChapterSelectableEpisodeMaster.h"
#include "master/events/EventMaster.h"

// Places an episode in a character's story.
struct CharacterEpisodeMaster : MasterBase<int, CharacterEpisodeMaster> {
    static constexpr EpisodeCategory Category = EpisodeCategory::Character;

    int Id = 0;
    int BackgroundId = 0;
    int CharacterId = 0;
    int ChapterNumber = 0; // 0 is the prologue

    using MasterBase::GetList;
    // Only chapters whose episode is in term: of everybody, or of one character.
    static std::vector<const CharacterEpisodeMaster*> GetValidList();
    static std::vector<const CharacterEpisodeMaster*> GetList(int characterId);

    int PrimaryKey() const { return Id; }
    static const RecordTable<CharacterEpisodeMaster>& Describe();
};

// Places an episode in a season of a unit's story.
struct UnitEpisodeMaster : MasterBase<int, UnitEpisodeMaster> {
    static constexpr EpisodeCategory Category = EpisodeCategory::Unit;

    int Id = 0;
    int BackgroundId = 0;
    int Season = 0;
    int UnitPrimaryKey = 0;
    int ChapterNumber = 0;

    const UnitMaster* Unit() const;

    using MasterBase::GetList;
    // In term or not.
    static std::vector<const UnitEpisodeMaster*> GetList(int season, int unitId);

    int PrimaryKey() const { return Id; }
    static const RecordTable<UnitEpisodeMaster>& Describe();
};

// Places an episode in an event's story.
struct EventEpisodeMaster : MasterBase<int, EventEpisodeMaster> {
    static constexpr EpisodeCategory Category = EpisodeCategory::Event;

    int Id = 0;
    int BackgroundId = 0;
    int EventPrimaryKey = 0;
    int ChapterNumber = 0;

    const EventMaster* Event() const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<EventEpisodeMaster>& Describe();
};
