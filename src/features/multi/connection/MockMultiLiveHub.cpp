#include "features/multi/connection/MockMultiLiveHub.h"

#include "core/Serializer.h"
#include "features/multi/connection/MultiLiveHubReceiver.h"

namespace Shared::StreamingHub {

Task<Bytes> MockMultiLiveHub::SendAsync(std::int32_t methodId, Bytes argument)
{
    if (methodId == IMultiLiveHub::SendStampAsync.Id)
        _receiver->OnReceiveStamp.Emit({_myUserId, Deserialize<int>(argument)});
    else if (methodId == IMultiLiveHub::SendLiveInfoAsync.Id)
        _receiver->OnReceiveLiveInfo.Emit({_myUserId, Deserialize<Services::ScoreData>(argument)});
    else if (methodId == IMultiLiveHub::SendResultAsync.Id)
        _receiver->OnAllUserLiveEnded.Emit();
    // Only the calls that join a room use the reply, and they expect a list of members.
    return DoneTask(Serialize(RoomUsers()));
}

} // namespace Shared::StreamingHub
