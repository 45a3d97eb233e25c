#pragma once

#include "features/multi/connection/RoomMembersModule.h"
#include "net/hub/MultiLiveHubCalls.h"
#include "shared/services/MatchingRecords.h"

struct EventMaster;
struct MultiRoomMaster;
struct RaidBossMaster;

namespace Engine {
class RpcChannel;
}
namespace Shared::StreamingHub {
class MultiLiveHubClient;
}

// Holds one room from its matching to its results. It lives for as long as screens that name it follow each other. The
// results of a solo live get one that has no client.
class MultiConnectionHolderModule : public RoomMembersModule {
public:
    // A deck that is too weak for the room is told so, and the task ends as cancelled.
    Task<> ConnectAsync(int roomId, const ::EventMaster* eventMaster);
    Task<> ConnectAsync(std::string key);
    Task<> CreatePrivateRoomAsync(Shared::Services::PrivateRoomRequest request);
    // Into the same private room, for its next live.
    Task<> ReJoinPrivateRoomAsync();
    // Ends the connection as its loss would.
    void Disconnect();
    // What is told of a loss from the loading of the live on, when looking away ends the connection, too.
    static std::string LossInLive();
    // To the choice of rooms or of bosses.
    Task<> BackSceneAsync() const;
    // In a room of that kind that answers by itself, without a server.
    void GoOnAlone(const MultiRoomMaster* kind);

    // Null before the first join. When the room is lost from its live on, a local hub takes its place.
    const std::shared_ptr<Shared::StreamingHub::MultiLiveHubCalls>& Client() const { return _client; }
    bool IsConnecting() const { return _isConnecting; }
    // A room that answers by itself never is.
    bool IsLost() const { return _connection && !_isConnecting; }
    const Stream<>& OnInterruptLive() const { return _onInterruptLive; }

    const MultiRoomMaster* Master() const { return _master; }
    const ::EventMaster* EventMaster() const { return _eventMaster; }
    const RaidBossMaster* GetRaidBossMaster() const;
    const std::optional<Shared::Services::PrivateRoomInfo>& PrivateRoomInfo() const { return _privateRoomInfo; }
    bool IsBattle() const;

protected:
    void OnWake() override;
    void OnDestroy() override;

private:
    using JoinCall = std::function<Task<Shared::StreamingHub::RoomUsers>(Shared::StreamingHub::MultiLiveHubCalls&)>;

    void SetRoomInfo(const Shared::Services::PrivateRoomInfo& info);
    // Both servers are told this key, however the reply writes it.
    Task<> JoinPrivateRoomAsync(std::string key);
    Task<> JoinRoomAsync(std::string roomServerUrl, JoinCall join);
    Task<> TellOfFreeSongsAsync();
    Task<> PingAsync(std::shared_ptr<Shared::StreamingHub::MultiLiveHubClient> connection);
    Task<> WaitDisconnectAsync(std::shared_ptr<Shared::StreamingHub::MultiLiveHubClient> connection);

    std::shared_ptr<RpcChannel> _channel;
    std::shared_ptr<Shared::StreamingHub::MultiLiveHubClient> _connection;
    std::shared_ptr<Shared::StreamingHub::MultiLiveHubCalls> _client;
    bool _isConnecting = false;
    Subject<> _onInterruptLive;

    const MultiRoomMaster* _master = nullptr;
    const ::EventMaster* _eventMaster = nullptr;
    std::optional<Shared::Services::PrivateRoomInfo> _privateRoomInfo;
};
