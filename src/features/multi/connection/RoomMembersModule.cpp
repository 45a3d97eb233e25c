#include "features/multi/connection/RoomMembersModule.h"

#include "master/music/ChartMaster.h"
#include "shared/Player.h"

using RoomUserExtensions::IsMe;
using Shared::Objects::RoomUser;

REGISTER_COMPONENT(RoomMembersModule, ModuleBase);

bool RoomUserExtensions::IsMe(const RoomUser& user)
{
    return user.Id == Player::Data->Profile->Id;
}

std::shared_ptr<Shared::Objects::Card> RoomUserExtensions::CardInLive(const RoomUser& user)
{
    return user.Card->IsKnown() ? user.Card : Player::GetProfileDisplayCard();
}

const RoomUser* RoomMembersModule::GetUser(UserId userId) const
{
    const int index = GetUserIndex(userId);
    return index < 0 ? nullptr : &_users[index];
}

int RoomMembersModule::GetUserIndex(UserId userId) const
{
    const auto found = std::ranges::find(_users, userId, &RoomUser::Id);
    return found == _users.end() ? -1 : static_cast<int>(found - _users.begin());
}

std::vector<int> RoomMembersModule::LeftPlaces() const
{
    std::vector<int> places;
    for (const UserId userId : _leavers)
        places.push_back(GetUserIndex(userId));
    return places;
}

const RoomUser* RoomMembersModule::Owner() const
{
    return _users.empty() ? nullptr : &*std::ranges::min_element(_users, {}, &RoomUser::JoinAt);
}

bool RoomMembersModule::IsRoomOwner() const
{
    const RoomUser* owner = Owner();
    return owner && IsMe(*owner);
}

void RoomMembersModule::OnWake()
{
    _receiver->OnJoin.Subscribe(this, [this](const RoomUser& user) { AddOrUpdateUser(user); });
    _receiver->OnLeave.Subscribe(this, [this](UserId userId) { RemoveUser(userId); });
    _receiver->OnBeginMusicSelect.Subscribe(this, [this] {
        _phase = Phase::Choosing;
        _leavers.clear();
        _playData.clear();
        _sortedMusicIds.clear();
        SetAllPlaying(false);
    });
    _receiver->OnAllUserDifficultySelected.Subscribe(
        this, [this](const std::vector<int>& musicIds) { CollectCharts(musicIds); });
    _receiver->OnBeginLive.Subscribe(this, [this](const Shared::Objects::MultiLiveStartResponse& start) {
        _phase = Phase::Live;
        _assistStatuses = start.AssistStatuses;
        SetAllPlaying(true);
    });
    _receiver->OnReceiveLiveInfo.Subscribe(this, [this](const std::pair<UserId, Shared::Services::ScoreData>& sample) {
        _playData[sample.first] = {sample.second};
    });
    _receiver->OnFinishLive.Subscribe(
        this, [this](const std::pair<UserId, Shared::StreamingHub::MultiLiveResult>& finish) {
            const auto& [userId, result] = finish;
            _playData[userId] = {result.LiveFinishRequest.ScoreData, result.ClearRank, true};
            if (userId == Player::Data->Profile->Id)
                _phase = Phase::FinishLive;
        });
}

void RoomMembersModule::BeginAnew()
{
    _phase = Phase::Joined;
    _leavers.clear();
    _chartPicks.End();
    _receiver->Reset();
}

void RoomMembersModule::SetUsers(std::vector<RoomUser> users)
{
    _users = std::move(users);
    std::ranges::stable_partition(_users, IsMe);
    const int count = static_cast<int>(_users.size());
    count == _userCount.Get() ? _userCount.Notify() : _userCount.Set(count);
}

void RoomMembersModule::AddOrUpdateUser(const RoomUser& user)
{
    std::vector<RoomUser> users = _users;
    if (const int index = GetUserIndex(user.Id); index >= 0)
        users[index] = user;
    else
        users.push_back(user);
    SetUsers(std::move(users));
}

void RoomMembersModule::RemoveUser(UserId userId)
{
    std::vector<RoomUser> users = _users;
    if (_phase == Phase::Joined)
        std::erase_if(users, [userId](const RoomUser& user) { return user.Id == userId; });
    else
        _leavers.insert(userId);
    SetUsers(std::move(users));
}

void RoomMembersModule::SetAllPlaying(bool isPlaying)
{
    for (RoomUser& user : _users)
        user.IsPlaying = isPlaying;
    _userCount.Notify();
}

// Collects the charts of each member in the order in which the songs are played. A song can be played twice. The member
// has then chosen two charts for it, and plays them in the order of choice.
void RoomMembersModule::CollectCharts(const std::vector<int>& sortedMusicIds)
{
    _charts.clear();
    _sortedMusicIds = sortedMusicIds;
    _chartPicks.End();
    _chartPicks =
        _receiver->OnSelectDifficulty.Subscribe(this, [this, sortedMusicIds](std::pair<UserId, std::vector<int>> pick) {
            auto& [userId, chartIds] = pick;
            auto& charts = _charts[userId] = {};
            for (const int musicId : sortedMusicIds) {
                const auto next =
                    std::ranges::find(chartIds, musicId, [](int id) { return ChartMaster::Get(id)->MusicPrimaryKey; });
                if (next != chartIds.end()) {
                    charts.push_back(ChartMaster::Get(*next));
                    chartIds.erase(next);
                }
            }
        });
}
