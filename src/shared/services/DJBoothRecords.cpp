#include "shared/services/DJBoothRecords.h"

#include "core/RecordTable.h"
#include "master/music/MusicMaster.h"

namespace Shared::Services {

const RecordTable<DJBoothMedley>& DJBoothMedley::Describe()
{
    static const RecordTable<DJBoothMedley> table{
        "DJBoothMedley",
        {0, "Title", &DJBoothMedley::Title},
        {1, "MusicIds", &DJBoothMedley::MusicIds},
        {2, "IsActive", &DJBoothMedley::IsActive},
        {3, "SetlistId", &DJBoothMedley::SetlistId},
    };
    return table;
}

const RecordTable<DJBoothScoreLog>& DJBoothScoreLog::Describe()
{
    static const RecordTable<DJBoothScoreLog> table{
        "DJBoothScoreLog",
        {0, "SetlistTitle", &DJBoothScoreLog::SetlistTitle},
        {1, "Profile", &DJBoothScoreLog::Profile},
        {2, "ChartIds", &DJBoothScoreLog::ChartIds},
        {3, "ClearInfo", &DJBoothScoreLog::ClearInfo},
        {4, "StampId", &DJBoothScoreLog::StampId},
        {5, "CreatedAt", &DJBoothScoreLog::CreatedAt},
        {6, "Comment", &DJBoothScoreLog::Comment},
        {7, "Id", &DJBoothScoreLog::Id},
    };
    return table;
}

const RecordTable<ScoreLogResponse>& ScoreLogResponse::Describe()
{
    static const RecordTable<ScoreLogResponse> table{
        "ScoreLogResponse",
        {0, "Logs", &ScoreLogResponse::Logs},
        {1, "NewBorder", &ScoreLogResponse::NewBorder},
    };
    return table;
}

DJBoothMedley DJBoothMedley::Create(std::string title, std::optional<std::vector<int>> musicIds, bool isActive,
                                    int setlistId)
{
    return {
        .Title = std::move(title),
        .MusicIds = musicIds.value_or(std::vector(BlanktMusicIds.begin(), BlanktMusicIds.end())),
        .IsActive = isActive,
        .SetlistId = setlistId,
    };
}

std::vector<const MusicMaster*> DJBoothMedley::GetMusics() const
{
    std::vector<const MusicMaster*> musics;
    for (const int id : MusicIds)
        musics.push_back(id == 0 ? nullptr : MusicMaster::GetOrDefault(id));
    return musics;
}

bool DJBoothMedley::IsValidMedley() const
{
    return !MusicIds.empty()
           && std::ranges::all_of(GetMusics(), [](const MusicMaster* music) { return music && music->IsValidTerm(); });
}

} // namespace Shared::Services
