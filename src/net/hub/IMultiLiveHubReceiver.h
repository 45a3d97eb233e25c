#pragma once

#include "shared/streaminghub/IMultiLiveHub.h"

namespace Shared::StreamingHub {

// Receives what the server of a room tells the room's members. The methods are called on the main thread, in the order
// in which the server has sent the messages.
class IMultiLiveHubReceiver {
public:
    virtual ~IMultiLiveHubReceiver() = default;

    virtual void OnJoin(const Objects::RoomUser& user) = 0;
    virtual void OnLeave(std::int64_t userId) = 0;
    virtual void OnReceiveStamp(std::int64_t userId, int stampId) = 0;
    virtual void OnPrivateRoomOpened() = 0;
    virtual void OnBeginMusicSelect(Date finishTime, const OrderedMap<std::int64_t, Objects::Voltage>& voltages) = 0;
    virtual void OnSelectMusic(std::int64_t userId, int musicId, bool isDelegation) = 0;
    virtual void OnBeginDifficultySelect(const std::vector<MultiLiveSelectMusicInfo>& musicInfos, Date finishTime,
                                         const std::vector<MultiLiveSelectMusicInfo>& candidates) = 0;
    virtual void OnSelectDifficulty(std::int64_t userId, const std::vector<int>& chartIds) = 0;
    virtual void OnAllUserDifficultySelected(const std::vector<int>& sortedMusicIds) = 0;
    virtual void OnBeginLive(const Objects::MultiLiveStartResponse& start) = 0;
    virtual void OnReceiveLiveInfo(std::int64_t userId, const Services::ScoreData& scoreData) = 0;
    virtual void OnReceiveFeverAvailable(std::int64_t userId) = 0;
    virtual void OnAllUserFeverAvailable() = 0;
    virtual void OnFinishLive(std::int64_t userId, const MultiLiveResult& result) = 0;
    virtual void OnAllUserLiveEnded() = 0;
    virtual void OnHandleError(Services::ApiStatusCode code) = 0;
};

} // namespace Shared::StreamingHub
