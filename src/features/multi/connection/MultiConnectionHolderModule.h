#pragma once

#include "engine/streams/Property.h"
#include "features/multi/connection/MultiLiveHubReceiver.h"
#include "framework/scene/ModuleBase.h"
#include "net/hub/MultiLiveHubCalls.h"
#include "shared/services/MatchingRecords.h"

struct ChartMaster;
struct EventMaster;
struct MultiRoomMaster;
struct RaidBossMaster;

namespace Engine {
class RpcChannel;
}
namespace Shared::StreamingHub {
class MultiLiveHubClient;
}

// Holds one room from its matching to its results: the connection, the members and what they have played. It lives for
// as long as screens that name it follow each other. The results of a solo live get one that has no client.
class MultiConnectionHolderModule : public ModuleBase {
public:
    using UserId = std::int64_t;
    using RoomUser = Shared::Objects::RoomUser;

    struct MemberPlay {
        Shared::Services::ScoreData Score;
        Shared::Objects::ClearRank ClearRank{};
    };

    // A deck that is too weak for the room is told so, and the task ends as cancelled.
    Task<> ConnectAsync(int roomId, const ::EventMaster* eventMaster);
    Task<> ConnectAsync(std::string key);
    Task<> CreatePrivateRoomAsync(Shared::Services::PrivateRoomRequest request);
    // Into the same private room, for its next live.
    Task<> ReJoinPrivateRoomAsync();
    // Ends the connection as its loss would.
    void Disconnect();
    // To the choice of rooms or of bosses.
    Task<> BackSceneAsync() const;

    // Null before the first join. When the room is lost from its live on, a local hub takes its place.
    const std::shared_ptr<Shared::StreamingHub::MultiLiveHubCalls>& Client() const { return _client; }
    Shared::StreamingHub::MultiLiveHubReceiver& Receiver() const { return *_receiver; }
    bool IsConnecting() const { return _isConnecting; }
    const Stream<>& OnInterruptLive() const { return _onInterruptLive; }

    const MultiRoomMaster* Master() const { return _master; }
    const ::EventMaster* EventMaster() const { return _eventMaster; }
    const RaidBossMaster* GetRaidBossMaster() const;
    const std::optional<Shared::Services::PrivateRoomInfo>& PrivateRoomInfo() const { return _privateRoomInfo; }
    bool IsBattle() const;

    // The player comes first. Once the room is matched nobody is taken out, so that each keeps place and colour.
    const std::vector<RoomUser>& Users() const { return _users; }
    // Since the room was matched.
    bool HasLeft(UserId userId) const { return _leavers.contains(userId); }
    const RoomUser* GetUser(UserId userId) const;
    // -1 for a stranger.
    int GetUserIndex(UserId userId) const;
    bool IsRoomOwner() const;
    // The number of members: at once, and after every change to any of them.
    const Stream<int>& OnUserChanged() const { return _userCount; }

    // All three outlast the connection.
    const std::map<UserId, MemberPlay>& PlayData() const { return _playData; }
    const std::map<UserId, std::vector<const ChartMaster*>>& Charts() const { return _charts; } // in the order of play
    // The songs in the order of play; empty until all have chosen their charts.
    const std::vector<int>& SortedMusicIds() const { return _sortedMusicIds; }
    const OrderedMap<UserId, int>& AssistStatuses() const { return _assistStatuses; }

    // For starters: a room with three made-up members, who pick songs, or finish a second later.
    void CreateRoomMock();
    Shared::StreamingHub::MultiLivePushes::MusicInfos CreateRouletteMock();
    Task<> StartResultMockAsync(std::vector<const ChartMaster*> charts);

protected:
    void OnWake() override;
    void OnDestroy() override;

private:
    enum class State { Joined, Choosing, Live, FinishLive };
    using JoinCall = std::function<Task<Shared::StreamingHub::RoomUsers>(Shared::StreamingHub::MultiLiveHubCalls&)>;

    void SetRoomInfo(const Shared::Services::PrivateRoomInfo& info);
    Task<> JoinPrivateRoomAsync(Shared::Services::PrivateRoomResponse room);
    Task<> JoinRoomAsync(std::string roomServerUrl, JoinCall join);
    Task<> PingAsync(std::shared_ptr<Shared::StreamingHub::MultiLiveHubClient> connection);
    Task<> WaitDisconnectAsync(std::shared_ptr<Shared::StreamingHub::MultiLiveHubClient> connection);

    void SetUsers(std::vector<RoomUser> users);
    void AddOrUpdateUser(const RoomUser& user);
    void RemoveUser(UserId userId);
    void SetAllPlaying(bool isPlaying);
    void CollectCharts(const std::vector<int>& sortedMusicIds);

    std::shared_ptr<Shared::StreamingHub::MultiLiveHubReceiver> _receiver =
        std::make_shared<Shared::StreamingHub::MultiLiveHubReceiver>();
    std::shared_ptr<RpcChannel> _channel;
    std::shared_ptr<Shared::StreamingHub::MultiLiveHubClient> _connection;
    std::shared_ptr<Shared::StreamingHub::MultiLiveHubCalls> _client;
    bool _isConnecting = false;
    State _liveState = State::Joined;
    Subject<> _onInterruptLive;

    const MultiRoomMaster* _master = nullptr;
    const ::EventMaster* _eventMaster = nullptr;
    std::optional<Shared::Services::PrivateRoomInfo> _privateRoomInfo;

    std::vector<RoomUser> _users;
    std::set<UserId> _leavers;
    Property<int> _userCount;
    std::map<UserId, MemberPlay> _playData;
    std::map<UserId, std::vector<const ChartMaster*>> _charts;
    std::vector<int> _sortedMusicIds;
    Subscription _chartPicks;
    OrderedMap<UserId, int> _assistStatuses;
};

namespace RoomUserExtensions {
bool IsMe(const Shared::Objects::RoomUser& user);
}
