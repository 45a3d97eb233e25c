#pragma once

#include "shared/services/ApiStatusCode.h"
#include "shared/services/LiveRecords.h"
#include "shared/streaminghub/HubMessage.h"
#include "shared/streaminghub/MultiLiveRecords.h"

namespace Shared::StreamingHub {

using RoomUsers = std::vector<Objects::RoomUser>;

// The calls that a client can make to a room. The tokens come from IMatchingService.
struct IMultiLiveHub {
    static constexpr std::string_view Path = "IMultiLiveHub/Connect";

    static constexpr HubMethod<RoomUsers(Bytes token)> JoinPublicRoomAsync{"JoinPublicRoomAsync"};
    static constexpr HubMethod<RoomUsers(std::string key, Bytes token)> CreatePrivateRoomAsync{
        "CreatePrivateRoomAsync"};
    static constexpr HubMethod<RoomUsers(std::string key, Bytes token)> JoinPrivateRoomAsync{"JoinPrivateRoomAsync"};
    static constexpr HubMethod<RoomUsers()> ReJoinPrivateRoomAsync{"ReJoinPrivateRoomAsync"};
    static constexpr HubMethod<void()> OpenPrivateRoomToPublicAsync{"OpenPrivateRoomToPublicAsync"};
    static constexpr HubMethod<void()> SendStartMultiPlayAsync{"SendStartMultiPlayAsync"};
    static constexpr HubMethod<void(int stampId)> SendStampAsync{"SendStampAsync"};
    static constexpr HubMethod<void(int musicId, bool isDelegation)> SelectMusicAsync{"SelectMusicAsync"};
    static constexpr HubMethod<void(std::vector<int> chartIds)> SelectDifficultyAsync{"SelectDifficultyAsync"};
    static constexpr HubMethod<void(Services::LiveStartRequest request)> SendLiveStartDataAsync{
        "SendLiveStartDataAsync"};
    static constexpr HubMethod<void(Services::ScoreData scoreData)> SendLiveInfoAsync{"SendLiveInfoAsync"};
    static constexpr HubMethod<void()> SendFeverAvailableAsync{"SendFeverAvailableAsync"};
    static constexpr HubMethod<void(MultiLiveResult result)> SendResultAsync{"SendResultAsync"};
    static constexpr HubMethod<void()> PingAsync{"PingAsync"};
};

// What a room pushes to its members, in the order in which a room goes through its phases. Clients receive these pushes
// through IMultiLiveHubReceiver.
struct MultiLivePushes {
    using MusicInfos = std::vector<MultiLiveSelectMusicInfo>;
    using Voltages = OrderedMap<std::int64_t, Objects::Voltage>;

    static constexpr HubMethod<void(Objects::RoomUser user)> OnJoin{"OnJoin"};
    static constexpr HubMethod<void(std::int64_t userId)> OnLeave{"OnLeave"};
    static constexpr HubMethod<void(std::int64_t userId, int stampId)> OnReceiveStamp{"OnReceiveStamp"};
    static constexpr HubMethod<void()> OnPrivateRoomOpened{"OnPrivateRoomOpened"};
    static constexpr HubMethod<void(Date finishTime, Voltages voltages)> OnBeginMusicSelect{"OnBeginMusicSelect"};
    static constexpr HubMethod<void(std::int64_t userId, int musicId, bool isDelegation)> OnSelectMusic{
        "OnSelectMusic"};
    static constexpr HubMethod<void(MusicInfos musicInfos, Date finishTime, MusicInfos candidates)>
        OnBeginDifficultySelect{"OnBeginDifficultySelect"};
    static constexpr HubMethod<void(std::int64_t userId, std::vector<int> chartIds)> OnSelectDifficulty{
        "OnSelectDifficulty"};
    static constexpr HubMethod<void(std::vector<int> sortedMusicIds)> OnAllUserDifficultySelected{
        "OnAllUserDifficultySelected"};
    static constexpr HubMethod<void(Objects::MultiLiveStartResponse start)> OnBeginLive{"OnBeginLive"};
    static constexpr HubMethod<void(std::int64_t userId, Services::ScoreData scoreData)> OnReceiveLiveInfo{
        "OnReceiveLiveInfo"};
    static constexpr HubMethod<void(std::int64_t userId)> OnReceiveFeverAvailable{"OnReceiveFeverAvailable"};
    static constexpr HubMethod<void()> OnAllUserFeverAvailable{"OnAllUserFeverAvailable"};
    static constexpr HubMethod<void(std::int64_t userId, MultiLiveResult result)> OnFinishLive{"OnFinishLive"};
    static constexpr HubMethod<void()> OnAllUserLiveEnded{"OnAllUserLiveEnded"};
    static constexpr HubMethod<void(Services::ApiStatusCode code)> OnHandleError{"OnHandleError"};
};

} // namespace Shared::StreamingHub
