#include "shared/streaminghub/MultiLiveRecords.h"

#include "core/RecordTable.h"

namespace Shared::Objects {

const RecordTable<RoomUser>& RoomUser::Describe()
{
    static const RecordTable<RoomUser> table{
        "RoomUser",
        {0, "Id", &RoomUser::Id},
        {1, "Name", &RoomUser::Name},
        {2, "Card", &RoomUser::Card},
        {3, "Honors", &RoomUser::Honors},
        {4, "JoinAt", &RoomUser::JoinAt},
        {5, "IsPlaying", &RoomUser::IsPlaying},
        {6, "ClothesCardId", &RoomUser::ClothesCardId},
    };
    return table;
}

const RecordTable<RoomInfo>& RoomInfo::Describe()
{
    static const RecordTable<RoomInfo> table{
        "RoomInfo",
        {0, "RoomId", &RoomInfo::RoomId},
        {1, "Key", &RoomInfo::Key},
        {2, "Comment", &RoomInfo::Comment},
    };
    return table;
}

const RecordTable<MultiLiveStartResponse>& MultiLiveStartResponse::Describe()
{
    static const RecordTable<MultiLiveStartResponse> table{
        "MultiLiveStartResponse",
        {0, "PlayIdx", &MultiLiveStartResponse::PlayIdx},
        {1, "Voltages", &MultiLiveStartResponse::Voltages},
        {2, "Stocks", &MultiLiveStartResponse::Stocks},
        {3, "DelayMilliseconds", &MultiLiveStartResponse::DelayMilliseconds},
        {5, "AssistStatuses", &MultiLiveStartResponse::AssistStatuses},
    };
    return table;
}

} // namespace Shared::Objects

namespace Shared::StreamingHub {

const RecordTable<MultiLiveSelectMusicInfo>& MultiLiveSelectMusicInfo::Describe()
{
    static const RecordTable<MultiLiveSelectMusicInfo> table{
        "MultiLiveSelectMusicInfo",
        {0, "UserId", &MultiLiveSelectMusicInfo::UserId},
        {1, "MusicId", &MultiLiveSelectMusicInfo::MusicId},
        {2, "IsDelegation", &MultiLiveSelectMusicInfo::IsDelegation},
    };
    return table;
}

const RecordTable<MultiLiveResult>& MultiLiveResult::Describe()
{
    static const RecordTable<MultiLiveResult> table{
        "MultiLiveResult",
        {0, "LiveFinishRequest", &MultiLiveResult::LiveFinishRequest},
        {1, "ClearRank", &MultiLiveResult::ClearRank},
    };
    return table;
}

} // namespace Shared::StreamingHub
