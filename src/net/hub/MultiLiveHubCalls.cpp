#include "net/hub/MultiLiveHubCalls.h"

namespace Shared::StreamingHub {

namespace {

template <class Result> Task<Result> ReadResultAsync(Task<Bytes> reply)
{
    const Bytes bytes = co_await reply;
    if constexpr (!std::is_void_v<Result>)
        co_return Deserialize<Result>(bytes);
}

} // namespace

template <class Result, class... Parameters>
Task<Result> MultiLiveHubCalls::Call(const HubMethod<Result(Parameters...)>& method, const Parameters&... arguments)
{
    return ReadResultAsync<Result>(SendAsync(method.Id, method.Pack(arguments...)));
}

Task<RoomUsers> MultiLiveHubCalls::JoinPublicRoomAsync(const Bytes& token)
{
    return Call(IMultiLiveHub::JoinPublicRoomAsync, token);
}

Task<RoomUsers> MultiLiveHubCalls::CreatePrivateRoomAsync(const std::string& key, const Bytes& token)
{
    return Call(IMultiLiveHub::CreatePrivateRoomAsync, key, token);
}

Task<RoomUsers> MultiLiveHubCalls::JoinPrivateRoomAsync(const std::string& key, const Bytes& token)
{
    return Call(IMultiLiveHub::JoinPrivateRoomAsync, key, token);
}

Task<RoomUsers> MultiLiveHubCalls::ReJoinPrivateRoomAsync()
{
    return Call(IMultiLiveHub::ReJoinPrivateRoomAsync);
}

Task<> MultiLiveHubCalls::OpenPrivateRoomToPublicAsync()
{
    return Call(IMultiLiveHub::OpenPrivateRoomToPublicAsync);
}

Task<> MultiLiveHubCalls::SendStartMultiPlayAsync()
{
    return Call(IMultiLiveHub::SendStartMultiPlayAsync);
}

Task<> MultiLiveHubCalls::SendStampAsync(int stampId)
{
    return Call(IMultiLiveHub::SendStampAsync, stampId);
}

Task<> MultiLiveHubCalls::SelectMusicAsync(int musicId, bool isDelegation)
{
    return Call(IMultiLiveHub::SelectMusicAsync, musicId, isDelegation);
}

Task<> MultiLiveHubCalls::SelectDifficultyAsync(const std::vector<int>& chartIds)
{
    return Call(IMultiLiveHub::SelectDifficultyAsync, chartIds);
}

Task<> MultiLiveHubCalls::SendLiveStartDataAsync(const Services::LiveStartRequest& request)
{
    return Call(IMultiLiveHub::SendLiveStartDataAsync, request);
}

Task<> MultiLiveHubCalls::SendLiveInfoAsync(const Services::ScoreData& scoreData)
{
    return Call(IMultiLiveHub::SendLiveInfoAsync, scoreData);
}

Task<> MultiLiveHubCalls::SendFeverAvailableAsync()
{
    return Call(IMultiLiveHub::SendFeverAvailableAsync);
}

Task<> MultiLiveHubCalls::SendResultAsync(const MultiLiveResult& result)
{
    return Call(IMultiLiveHub::SendResultAsync, result);
}

Task<> MultiLiveHubCalls::PingAsync()
{
    return Call(IMultiLiveHub::PingAsync);
}

} // namespace Shared::StreamingHub
