#include "shared/objects/Episode.h"

#include "core/Format.h"
#include "core/RecordTable.h"
#include "master/episodes/EpisodeMaster.h"

const EnumTable& DescribeEnum(EpisodeCategory)
{
    using enum EpisodeCategory;
    static const EnumTable table{
        {Unit, "Unit", "組合"},
        {Event, "Event", "活動"},
        {Card, "Card", "卡片Episode"},
        {LiveResult, "LiveResult", "LIVE結果對話"},
        {Map, "Map", "區域對話"},
        {Character, "Character", "角色"},
        {Tutorial, "Tutorial", "新手教學"},
    };
    return table;
}

namespace Shared::Objects {

const EnumTable& DescribeEnum(EpisodeStatus)
{
    using enum EpisodeStatus;
    static const EnumTable table{
        {Locked, "Locked", "未解放"},
        {Unlocked, "Unlocked", "未讀"},
        {ReadCompleted, "ReadCompleted", "已閱讀"},
        {HasNoEpisode, "HasNoEpisode", "無Episode"},
    };
    return table;
}

const RecordTable<Episode>& Episode::Describe()
{
    static const RecordTable<Episode> table{
        "Episode",
        {0, "Category", &Episode::Category},
        {1, "Id", &Episode::Id},
        {2, "Status", &Episode::Status},
    };
    return table;
}

std::string Episode::ScenarioResourceName() const
{
    return Format("sce_{0}{1:000000000}", static_cast<int>(Category), Id);
}

const EpisodeMaster* Episode::Master() const
{
    return EpisodeMaster::GetOrDefault({Category, Id});
}

} // namespace Shared::Objects
