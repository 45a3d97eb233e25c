#include "shared/services/EventData.h"

#include "core/Format.h"
#include "core/RecordTable.h"
#include "master/events/RaidBossMaster.h"
#include "shared/helpers/CommonTexts.h"
#include "shared/helpers/CommonValueType.h"

namespace Shared::Objects {

const RecordTable<EventRank>& EventRank::Describe()
{
    static const RecordTable<EventRank> table{
        "EventRank",
        {0, "Point", &EventRank::Point},
        {1, "Rank", &EventRank::Rank},
        {2, "UserProfile", &EventRank::UserProfile},
    };
    return table;
}

const RecordTable<EventDataBase>& EventDataBase::Describe()
{
    static const RecordTable<EventDataBase> table{
        "EventDataBase",
        {0, "Ranks", &EventDataBase::Ranks},
    };
    return table;
}

} // namespace Shared::Objects

namespace Shared::Services {

const RecordTable<BingoModel>& BingoModel::Describe()
{
    static const RecordTable<BingoModel> table{
        "BingoModel",
        {0, "Numbers", &BingoModel::Numbers},
        {1, "CardNumber", &BingoModel::CardNumber},
        {2, "RemainingBingoBallNum", &BingoModel::RemainingBingoBallNum},
        {3, "GotRewards", &BingoModel::GotRewards},
        {4, "RestPoint", &BingoModel::RestPoint},
    };
    return table;
}

const RecordTable<BingoLottery>& BingoLottery::Describe()
{
    static const RecordTable<BingoLottery> table{
        "BingoLottery",
        {0, "BallNumbers", &BingoLottery::BallNumbers},
        {1, "Rewards", &BingoLottery::Rewards},
    };
    return table;
}

const RecordTable<RaidBossInfo>& RaidBossInfo::Describe()
{
    static const RecordTable<RaidBossInfo> table{
        "RaidBossInfo",
        {0, "BossId", &RaidBossInfo::BossId},
        {1, "Number", &RaidBossInfo::Number},
        {2, "Hp", &RaidBossInfo::Hp},
        {3, "Rank", &RaidBossInfo::Rank},
    };
    return table;
}

const RecordTable<EventBingoData>& EventBingoData::Describe()
{
    static const RecordTable<EventBingoData> table{
        "EventBingoData",
        BaseRecord<Objects::EventDataBase>(),
        {1, "BingoModel", &EventBingoData::BingoModel},
        {2, "Lottery", &EventBingoData::Lottery},
    };
    return table;
}

const RecordTable<EventMedleyData>& EventMedleyData::Describe()
{
    static const RecordTable<EventMedleyData> table{
        "EventMedleyData",
        BaseRecord<Objects::EventDataBase>(),
    };
    return table;
}

const RecordTable<EventPokerData>& EventPokerData::Describe()
{
    static const RecordTable<EventPokerData> table{
        "EventPokerData",
        BaseRecord<Objects::EventDataBase>(),
        {1, "DrawCards", &EventPokerData::DrawCards},
        {2, "TotalPoint", &EventPokerData::TotalPoint},
        {3, "ResultGetPoint", &EventPokerData::ResultGetPoint},
        {4, "IsFlipCard", &EventPokerData::IsFlipCard},
    };
    return table;
}

const RecordTable<EventRaidData>& EventRaidData::Describe()
{
    static const RecordTable<EventRaidData> table{
        "EventRaidData",
        BaseRecord<Objects::EventDataBase>(),
        {1, "TargetBossInfo", &EventRaidData::TargetBossInfo},
        {2, "Damage", &EventRaidData::Damage},
        {3, "DefeatBosses", &EventRaidData::DefeatBosses},
        {4, "TotalDefeatCount", &EventRaidData::TotalDefeatCount},
    };
    return table;
}

const RecordTable<EventSlotData>& EventSlotData::Describe()
{
    static const RecordTable<EventSlotData> table{
        "EventSlotData",
        BaseRecord<Objects::EventDataBase>(),
        {1, "ChanceTimeCount", &EventSlotData::ChanceTimeCount},
        {2, "ResultGetMedalBaseAmount", &EventSlotData::ResultGetMedalBaseAmount},
    };
    return table;
}

bool RaidBossInfo::IsIncreaseHpMode()
{
    return CommonValueTypeExtensions::GetValue(CommonValueType::RaidEventHpMode) == 1;
}

const RaidBossMaster* RaidBossInfo::Master() const
{
    return RaidBossMaster::GetOrDefault(BossId);
}

std::string RaidBossInfo::Name() const
{
    return RaidBossMaster::Get(BossId)->Name + " " + Format(CommonTextType::RaidBossNoIs, Number);
}

std::int64_t RaidBossInfo::CurrentHp() const
{
    return IsIncreaseHpMode() ? RaidBossMaster::Get(BossId)->Hp - Hp : Hp;
}

std::int64_t RaidBossInfo::CalcStartHp(std::int64_t damage) const
{
    return IsIncreaseHpMode() ? CurrentHp() - damage : CurrentHp() + damage;
}

} // namespace Shared::Services

namespace Shared::Objects {

const UnionTable<EventDataBase>& EventDataBase::DescribeUnion()
{
    static const UnionTable<EventDataBase> table{
        "Shared.Objects.EventDataBase",
        {1, UnionCase<Services::EventBingoData>()},
        {2, UnionCase<Services::EventMedleyData>()},
        {3, UnionCase<Services::EventPokerData>()},
        {4, UnionCase<Services::EventRaidData>()},
        {5, UnionCase<Services::EventSlotData>()},
    };
    return table;
}

} // namespace Shared::Objects
