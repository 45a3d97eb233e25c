#include "master/episodes/ChapterMasters.h"

#include "core/RecordTable.h"
#include "master/MasterRegistration.h"
#include "master/episodes/EpisodeMaster.h"

static const MasterRegistration<CharacterEpisodeMaster> characterEpisodeRegistration;
static const MasterRegistration<UnitEpisodeMaster> unitEpisodeRegistration;
static const MasterRegistration<EventEpisodeMaster> eventEpisodeRegistration;

const RecordTable<CharacterEpisodeMaster>& CharacterEpisodeMaster::Describe()
{
    static const RecordTable<CharacterEpisodeMaster> table{
        "CharacterEpisodeMaster",
        {0, "Id", &CharacterEpisodeMaster::Id},
        {1, "BackgroundId", &CharacterEpisodeMaster::BackgroundId},
        {2, "CharacterId", &CharacterEpisodeMaster::CharacterId},
        {3, "ChapterNumber", &CharacterEpisodeMaster::ChapterNumber},
    };
    return table;
}

const RecordTable<UnitEpisodeMaster>& UnitEpisodeMaster::Describe()
{
    static const RecordTable<UnitEpisodeMaster> table{
        "UnitEpisodeMaster",
        {0, "Id", &UnitEpisodeMaster::Id},
        {1, "BackgroundId", &UnitEpisodeMaster::BackgroundId},
        {2, "Season", &UnitEpisodeMaster::Season},
        {3, "UnitPrimaryKey", &UnitEpisodeMaster::UnitPrimaryKey, "UnitMaster"},
        {4, "ChapterNumber", &UnitEpisodeMaster::ChapterNumber},
    };
    return table;
}

const UnitMaster* UnitEpisodeMaster::Unit() const
{
    return Follow<UnitMaster>(UnitPrimaryKey);
}

const RecordTable<EventEpisodeMaster>& EventEpisodeMaster::Describe()
{
    static const RecordTable<EventEpisodeMaster> table{
        "EventEpisodeMaster",
        {0, "Id", &EventEpisodeMaster::Id},
        {1, "BackgroundId", &EventEpisodeMaster::BackgroundId},
        {2, "EventPrimaryKey", &EventEpisodeMaster::EventPrimaryKey, "EventMaster"},
        {3, "ChapterNumber", &EventEpisodeMaster::ChapterNumber},
    };
    return table;
}

const EventMaster* EventEpisodeMaster::Event() const
{
    return Follow<EventMaster>(EventPrimaryKey);
}

static bool IsInTerm(const CharacterEpisodeMaster* chapter)
{
    return EpisodeMaster::Get({EpisodeCategory::Character, chapter->Id})->IsValidTerm();
}

std::vector<const CharacterEpisodeMaster*> CharacterEpisodeMaster::GetValidList()
{
    return Where([](const CharacterEpisodeMaster* chapter) { return IsInTerm(chapter); });
}

std::vector<const CharacterEpisodeMaster*> CharacterEpisodeMaster::GetList(int characterId)
{
    return Where([&](const CharacterEpisodeMaster* chapter) {
        return chapter->CharacterId == characterId && IsInTerm(chapter);
    });
}

std::vector<const UnitEpisodeMaster*> UnitEpisodeMaster::GetList(int season, int unitId)
{
    return Where([&](const UnitEpisodeMaster* chapter) {
        return chapter->Season == season && chapter->UnitPrimaryKey == unitId;
    });
}
