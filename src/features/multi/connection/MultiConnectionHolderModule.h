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

// Holds the connection to one room, from joining the room to the results. The module survives a change of screens if
// the new screen also has a ModuleField for it. The result pages always have this module, but after a solo live its
// Client() is null.
class MultiConnectionHolderModule : public RoomMembersModule {
public:
    // Joins a room. If the player's deck is too weak for it, a popup says so, and the task ends as cancelled.
    Task<> ConnectAsync(int roomId, const ::EventMaster* eventMaster);
    Task<> ConnectAsync(std::string key);
    Task<> CreatePrivateRoomAsync(Shared::Services::PrivateRoomRequest request);
    // Joins the same private room again after a live, so that the members can play another one.
    Task<> ReJoinPrivateRoomAsync();
    // Ends the connection, with the same consequences as if it had been lost.
    void Disconnect();
    // Returns the message for a connection that is lost while a live is loading or running. The message also says that
    // switching to another program ends the connection, which only happens in lives.
    static std::string LossInLive();
    // Goes back to the choice of rooms, or to the choice of bosses if the room was for a raid.
    Task<> BackSceneAsync() const;
    // Replaces the room by a local hub, which answers every call without delay. `kind` is the kind of room that the hub
    // simulates.
    void GoOnAlone(const MultiRoomMaster* kind);

    // The object that sends calls to the room. Null before the first join. If the connection is lost during a live or
    // after it, a local hub takes the place of the room.
    const std::shared_ptr<Shared::StreamingHub::MultiLiveHubCalls>& Client() const { return _client; }
    bool IsConnecting() const { return _isConnecting; }
    // Whether the connection to the server has ended. Always false in the rooms of debug starters (see MadeUpRoom),
    // because these rooms never had a connection.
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
    // Joins the private room with this key. `key` is sent to the room server as the player has written it, even if the
    // game server's reply contains the key in another spelling.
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
