#include "shared/services/ProgressRecords.h"

#include "core/RecordTable.h"
#include "master/quests/QuestMaster.h"

namespace Shared::Services {

const RecordTable<UpgradeCardResponse>& UpgradeCardResponse::Describe()
{
    static const RecordTable<UpgradeCardResponse> table{
        "UpgradeCardResponse",
        {0, "Card", &UpgradeCardResponse::Card},
        {1, "Stocks", &UpgradeCardResponse::Stocks},
        {2, "DuplicateCards", &UpgradeCardResponse::DuplicateCards},
    };
    return table;
}

const RecordTable<UpgradeParameterResponse>& UpgradeParameterResponse::Describe()
{
    static const RecordTable<UpgradeParameterResponse> table{
        "UpgradeParameterResponse",
        {0, "Level", &UpgradeParameterResponse::Level},
        {1, "Stocks", &UpgradeParameterResponse::Stocks},
    };
    return table;
}

const RecordTable<QuestMapStatus>& QuestMapStatus::Describe()
{
    static const RecordTable<QuestMapStatus> table{
        "QuestMapStatus",
        {0, "Id", &QuestMapStatus::Id},
        {1, "PlayableCount", &QuestMapStatus::PlayableCount},
        {2, "ClearedOrder", &QuestMapStatus::ClearedOrder},
    };
    return table;
}

const RecordTable<EpisodeResponse>& EpisodeResponse::Describe()
{
    static const RecordTable<EpisodeResponse> table{
        "EpisodeResponse",
        {0, "Episode", &EpisodeResponse::Episode},
        {1, "Inventory", &EpisodeResponse::Inventory},
        {2, "Units", &EpisodeResponse::Units},
        {3, "ModifiedUserLevel", &EpisodeResponse::ModifiedUserLevel},
        {4, "Voltage", &EpisodeResponse::Voltage},
        {5, "ShowRewards", &EpisodeResponse::ShowRewards},
    };
    return table;
}

bool QuestMapStatus::IsNew() const
{
    return PlayableCount >= 1 && QuestBlockMaster::Any([this](const QuestBlockMaster* block) {
               return block->MapPrimaryKey == Id && block->Order > ClearedOrder;
           });
}

} // namespace Shared::Services
