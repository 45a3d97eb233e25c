#include "server/lives/LiveContent.h"

#include "core/RecordTable.h"

namespace Server {

const RecordTable<RankYield>& RankYield::Describe()
{
    static const RecordTable<RankYield> table{
        "RankYield",
        {"Rank", &RankYield::Rank},
        {"UserExp", &RankYield::UserExp},
        {"UnitExp", &RankYield::UnitExp},
        {"Affection", &RankYield::Affection},
        {"Coins", &RankYield::Coins},
        {"DropCount", &RankYield::DropCount},
        {"RoomDropCount", &RankYield::RoomDropCount},
    };
    return table;
}

const RecordTable<WeightedDrop>& WeightedDrop::Describe()
{
    static const RecordTable<WeightedDrop> table{
        "WeightedDrop",
        BaseRecord<Reward>(),
        {"Weight", &WeightedDrop::Weight},
    };
    return table;
}

const RecordTable<LiveContent>& LiveContent::Describe()
{
    static const RecordTable<LiveContent> table{
        "LiveContent",
        {"Ranks", &LiveContent::Ranks},
        {"SupportPercent", &LiveContent::SupportPercent},
        {"Drops", &LiveContent::Drops},
        {"DJTimeRank", &LiveContent::DJTimeRank},
    };
    return table;
}

const RankYield& LiveContent::YieldOf(ScoreRank rank) const
{
    const auto found = std::ranges::find(Ranks, rank, &RankYield::Rank);
    if (found == Ranks.end())
        throw std::runtime_error(fmt::format("{} has no rank {}", FileName, EnumName(rank)));
    return *found;
}

} // namespace Server
