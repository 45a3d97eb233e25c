#include "server/rooms/RoomChoices.h"

#include "master/music/ChartMaster.h"
#include "server/calls/Call.h"
#include "server/system/Secrets.h"
#include "shared/Player.h"
#include "shared/logic/ChartUnlock.h"
#include "shared/logic/RoomRules.h"

namespace Server {

using Shared::Objects::ClearRank;
using Shared::StreamingHub::MultiLivePushes;

namespace {

// Returns the song's hardest chart among those that the caller has cleared. If the caller has cleared none, returns the
// easiest, which can always be played.
int HardestCleared(int musicId)
{
    int best = 0;
    for (const ChartDifficulty difficulty : EnumValues<ChartDifficulty>()) {
        const ChartMaster* chart = ChartMaster::Get(musicId, difficulty);
        if (!chart || !chart->IsValid())
            continue;
        const auto results = Player::FindClearInfo(chart->Id);
        if (best == 0 || (results && results->ClearRank != ClearRank::NotClear))
            best = chart->Id;
    }
    return best;
}

} // namespace

bool IsOffered(const Room& room, int musicId)
{
    const MusicMaster* music = MusicMaster::GetOrDefault(musicId);
    return music && Shared::Logic::IsOfferedInRoom(music, room.Info.IsFairUse);
}

bool FitSongs(const Room& room, const std::vector<int>& chartIds)
{
    std::vector<int> musicIds;
    for (const int id : chartIds) {
        const ChartMaster* chart = ChartMaster::GetOrDefault(id);
        if (!chart || !chart->IsValid() || !Shared::Logic::IsChartUnlocked(chart))
            return false;
        musicIds.push_back(chart->MusicPrimaryKey);
    }
    return std::ranges::is_permutation(musicIds, room.MusicIds);
}

int ChooseMusic(Call& call, const Room& room, const Room::Member& member)
{
    // Residents own little more than the songs that everybody owns from the start, and would almost always choose one
    // of these. So a resident chooses from the songs of one of the players in the room.
    std::vector<std::int64_t> owners;
    for (const Room::Member& other : room.Members)
        if (!other.IsResident)
            owners.push_back(other.User.Id);
    const std::int64_t ownerId = member.IsResident ? DrawFrom(owners) : member.User.Id;

    std::vector<int> choices;
    call.OnBehalfOf(ownerId, [&] {
        for (const MusicMaster* music : MusicMaster::GetList())
            if (IsOffered(room, music->Id))
                choices.push_back(music->Id);
    });
    // Prefer songs that nobody has picked yet, so that a medley has four different ones.
    std::vector<int> others = choices;
    std::erase_if(others, [&room](int musicId) {
        return std::ranges::any_of(room.Members, [musicId](const Room::Member& other) {
            return other.Live.Pick && other.Live.Pick->MusicId == musicId;
        });
    });
    // `choices` is never empty, because every room offers some of the songs that everybody owns from the start. This is
    // also true for rooms that offer only songs that players may broadcast.
    return DrawFrom(others.empty() ? choices : others);
}

std::vector<int> ChooseCharts(Call& call, const Room& room, std::int64_t userId)
{
    std::vector<int> charts;
    call.OnBehalfOf(userId, [&] { std::ranges::transform(room.MusicIds, std::back_inserter(charts), HardestCleared); });
    return charts;
}

void PickMusic(const Room& room, Room::Member& member, int musicId, bool isDelegation)
{
    member.Live.Pick = {member.User.Id, musicId, isDelegation};
    room.Push(MultiLivePushes::OnSelectMusic, member.User.Id, musicId, isDelegation);
}

void PickCharts(const Room& room, Room::Member& member, std::vector<int> chartIds)
{
    member.Live.ChartIds = std::move(chartIds);
    room.Push(MultiLivePushes::OnSelectDifficulty, member.User.Id, member.Live.ChartIds);
}

} // namespace Server
