#pragma once

#include "engine/tasks/Task.h"
#include "shared/streaminghub/IMultiLiveHub.h"

namespace Shared::StreamingHub {

// The calls that a client can make to a room. They do not pass through the filters of ApiClient: a call that the
// room refuses throws RpcError, and no popup is shown. If the connection is lost, the running calls end as cancelled.
class MultiLiveHubCalls {
public:
    virtual ~MultiLiveHubCalls() = default;

    Task<RoomUsers> JoinPublicRoomAsync(const Bytes& token);
    Task<RoomUsers> CreatePrivateRoomAsync(const std::string& key, const Bytes& token);
    Task<RoomUsers> JoinPrivateRoomAsync(const std::string& key, const Bytes& token);
    Task<RoomUsers> ReJoinPrivateRoomAsync();
    Task<> OpenPrivateRoomToPublicAsync();
    Task<> SendStartMultiPlayAsync();
    Task<> SendStampAsync(int stampId);
    Task<> SelectMusicAsync(int musicId, bool isDelegation);
    Task<> SelectDifficultyAsync(const std::vector<int>& chartIds);
    Task<> SendLiveStartDataAsync(const Services::LiveStartRequest& request);
    Task<> SendLiveInfoAsync(const Services::ScoreData& scoreData);
    Task<> SendFeverAvailableAsync();
    Task<> SendResultAsync(const MultiLiveResult& result);
    Task<> PingAsync();

protected:
    virtual Task<Bytes> SendAsync(std::int32_t methodId, Bytes argument) = 0;

private:
    template <class Result, class... Parameters>
    Task<Result> Call(const HubMethod<Result(Parameters...)>& method, const Parameters&... arguments);
};

} // namespace Shared::StreamingHub
