#include "master/live/MultiRoomMaster.h"

#include "core/RecordTable.h"
#include "master/MasterRegistration.h"
#include "shared/helpers/CommonTexts.h"

static const MasterRegistration<MultiRoomMaster> multiRoomRegistration;

const EnumTable& DescribeEnum(MultiRoomType)
{
    using enum MultiRoomType;
    static const EnumTable table{
        {Free, "Free", "FREE Room"},
        {Beginner, "Beginner", "初學者Room"},
        {Veteran, "Veteran", "高手Room"},
        {Master, "Master", "大師房間"},
    };
    return table;
}

const RecordTable<MultiRoomMaster>& MultiRoomMaster::Describe()
{
    static const RecordTable<MultiRoomMaster> table{
        "MultiRoomMaster",
        {0, "Id", &MultiRoomMaster::Id},
        {1, "RoomType", &MultiRoomMaster::RoomType},
        {2, "Type", &MultiRoomMaster::Type},
        {3, "Name", &MultiRoomMaster::Name},
        {4, "Description", &MultiRoomMaster::Description},
        {5, "MinimumDeckPower", &MultiRoomMaster::MinimumDeckPower},
        {6, "Multiplier", &MultiRoomMaster::Multiplier},
        {7, "ForceAssistOff", &MultiRoomMaster::ForceAssistOff},
        {8, "IsRaidRoom", &MultiRoomMaster::IsRaidRoom},
    };
    return table;
}

std::string MultiRoomMaster::GetTexturePath() const
{
    return Format("ondemand/multi_room_banner/multi_room_banner_{0:00}.png", Id);
}

std::string MultiRoomMaster::GetMultiRoomTitle(LiveType type)
{
    switch (type) {
    case LiveType::Single:
        return GetText(CommonTextType::MultiLive);
    case LiveType::Medley:
        return GetText(CommonTextType::MultiMedleyLive);
    default:
        return GetText(CommonTextType::BattleLive);
    }
}

std::vector<const MultiRoomMaster*> MultiRoomMaster::GetNormalRoomList()
{
    return Where([](const MultiRoomMaster* room) { return !room->IsRaidRoom; });
}

int MultiRoomMaster::GetDeckEditGaugeMaxValue()
{
    constexpr int SettingsRowId = 9999;
    return Get(SettingsRowId)->MinimumDeckPower;
}
