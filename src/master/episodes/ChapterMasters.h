#pragma once

#include "master/MasterBase.h"
#include "master/characters/CharacterMaster.h"
#include "master/episodes/IChapterSelectableEpisodeMaster.h"
#include "master/events/EventMaster.h"

// A chapter of a character's story. The chapter's title, conditions and rewards are in the EpisodeMaster with the same
// Id.
struct CharacterEpisodeMaster : MasterBase<int, CharacterEpisodeMaster> {
    static constexpr EpisodeCategory Category = EpisodeCategory::Character;

    int Id = 0;
    int BackgroundId = 0;
    int CharacterId = 0;
    int ChapterNumber = 0; // 0 is the prologue

    using MasterBase::GetList;
    // The chapters of all characters, or of one character. Only includes chapters whose episode is within its term now.
    // The player may still have to unlock them.
    static std::vector<const CharacterEpisodeMaster*> GetValidList();
    static std::vector<const CharacterEpisodeMaster*> GetList(int characterId);

    int PrimaryKey() const { return Id; }
    static const RecordTable<CharacterEpisodeMaster>& Describe();
};

// A chapter of a band's story. Each story has several seasons, and each season several chapters. The chapter's title,
// conditions and rewards are in the EpisodeMaster with the same Id.
struct UnitEpisodeMaster : MasterBase<int, UnitEpisodeMaster> {
    static constexpr EpisodeCategory Category = EpisodeCategory::Unit;

    int Id = 0;
    int BackgroundId = 0;
    int Season = 0;
    int UnitPrimaryKey = 0;
    int ChapterNumber = 0;

    const UnitMaster* Unit() const;

    using MasterBase::GetList;
    // The chapters of one season, whether or not their episodes are within their term now.
    static std::vector<const UnitEpisodeMaster*> GetList(int season, int unitId);

    int PrimaryKey() const { return Id; }
    static const RecordTable<UnitEpisodeMaster>& Describe();
};

// A chapter of an event's story. The chapter's title, conditions and rewards are in the EpisodeMaster with the same Id.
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
