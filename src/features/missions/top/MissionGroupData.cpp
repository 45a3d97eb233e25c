#include "features/missions/top/MissionGroupData.h"

#include "master/missions/MissionMaster.h"
#include "shared/services/MissionRecords.h"

MissionGroupData::MissionGroupData(const MissionGroupMaster* master,
                                   const Shared::Services::MissionStatusResponse* response)
    : Master(master)
{
    if (const auto* status = response ? response->MissionStatuses.Find(master->Id) : nullptr) {
        Step = status->Step;
        ClearedStep = status->ClearedStep;
        ClearNum = status->ClearCount;
        HasReward = status->RewardBadge;
    }
    TotalNum = std::ssize(MissionDetailMaster::Where([this](const MissionDetailMaster* mission) {
        return mission->Panel()->GroupPrimaryKey == Master->Id && mission->Panel()->Step == Step;
    }));
}
