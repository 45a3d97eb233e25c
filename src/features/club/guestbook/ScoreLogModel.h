#pragma once

#include "shared/services/DJBoothRecords.h"

struct MusicMaster;
enum class ScoreViewType;

enum class ScoreLogSortType { RegisterDate, Score };
const EnumTable& DescribeEnum(ScoreLogSortType);

// One page of a guest book: the entries of those who have played the same songs in the same order.
class ScoreLogModel {
public:
    using Log = Shared::Services::DJBoothScoreLog;

    // Makes one page for each sequence of songs, with all entries of players who have played it. The page with the
    // newest entry comes first. Charts that the tables no longer contain are left out. An entry that has only such
    // charts is left out completely.
    static std::vector<std::shared_ptr<ScoreLogModel>> PagesOf(std::vector<Log> logs);

    // `logs` must not be empty.
    explicit ScoreLogModel(std::vector<Log> logs);

    // The title and the songs of the set list, taken from the newest entry.
    std::string Title;
    std::vector<const MusicMaster*> Musics;

    std::vector<Log> GetLogs(ScoreLogSortType sortType, ScoreViewType viewType) const;
    void RemoveLog(std::int64_t id);

private:
    std::vector<Log> _logs; // the newest first
};
