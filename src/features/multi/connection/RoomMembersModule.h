#pragma once

#include "engine/streams/Property.h"
#include "features/multi/connection/MultiLiveHubReceiver.h"
#include "framework/scene/ModuleBase.h"

#include <set>

struct ChartMaster;

// Knows who is in a room, and what they choose and play, from what the room tells. The connection, which feeds it, is
// its heir's.
class RoomMembersModule : public ModuleBase {
public:
    using UserId = std::int64_t;
    using RoomUser = Shared::Objects::RoomUser;

    struct MemberPlay {
        Shared::Services::ScoreData Score;
        Shared::Objects::ClearRank ClearRank{};
        bool HasFinished = false;
    };

    Shared::StreamingHub::MultiLiveHubReceiver& Receiver() const { return *_receiver; }

    // The player comes first. Once the room is matched nobody is taken out, so that each keeps place and colour.
    const std::vector<RoomUser>& Users() const { return _users; }
    // The places of those who have left since. The others play on.
    std::vector<int> LeftPlaces() const;
    const RoomUser* GetUser(UserId userId) const;
    // -1 for a stranger.
    int GetUserIndex(UserId userId) const;
    // Who came first of those who are there. Null while nobody is.
    const RoomUser* Owner() const;
    bool IsRoomOwner() const;
    // The number of members: at once, and after every change to any of them.
    const Stream<int>& OnUserChanged() const { return _userCount; }

    // All of these outlast the connection.
    const std::map<UserId, MemberPlay>& PlayData() const { return _playData; }
    const std::map<UserId, std::vector<const ChartMaster*>>& Charts() const { return _charts; } // in the order of play
    // The songs in the order of play; empty until all have chosen their charts.
    const std::vector<int>& SortedMusicIds() const { return _sortedMusicIds; }
    const OrderedMap<UserId, int>& AssistStatuses() const { return _assistStatuses; }

protected:
    enum class Phase { Joined, Choosing, Live, FinishLive };

    RoomMembersModule() = default;
    void OnWake() override;

    Phase CurrentPhase() const { return _phase; }
    // The next live of the same people.
    void BeginAnew();
    void SetUsers(std::vector<RoomUser> users);

    const std::shared_ptr<Shared::StreamingHub::MultiLiveHubReceiver> _receiver =
        std::make_shared<Shared::StreamingHub::MultiLiveHubReceiver>();

private:
    void AddOrUpdateUser(const RoomUser& user);
    void RemoveUser(UserId userId);
    void SetAllPlaying(bool isPlaying);
    void CollectCharts(const std::vector<int>& sortedMusicIds);

    Phase _phase = Phase::Joined;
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
// What the member brings into the live. The player's own stands in for one that came with an update which is not here.
std::shared_ptr<Shared::Objects::Card> CardInLive(const Shared::Objects::RoomUser& user);
} // namespace RoomUserExtensions
