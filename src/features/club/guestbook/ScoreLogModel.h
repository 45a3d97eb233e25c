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

    // The page with the newest entry comes first. Charts that are no longer known are left out, and so are entries
    // without any other.
    static std::vector<std::shared_ptr<ScoreLogModel>> PagesOf(std::vector<Log> logs);

    // There must be some.
    explicit ScoreLogModel(std::vector<Log> logs);

    // Both as in the newest entry.
    std::string Title;
    std::vector<const MusicMaster*> Musics;

    std::vector<Log> GetLogs(ScoreLogSortType sortType, ScoreViewType viewType) const;
    void RemoveLog(std::int64_t id);

private:
    std::vector<Log> _logs; // the newest first
};
