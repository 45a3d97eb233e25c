#include "server/rooms/RoomPhases.h"

#include "master/live/MultiRoomMaster.h"
#include "master/music/MusicMaster.h"
#include "server/GameServer.h"
#include "server/calls/Sessions.h"
#include "server/players/Stamina.h"
#include "server/rooms/RoomChoices.h"
#include "server/rooms/RoomPlays.h"
#include "server/rooms/RoomResidents.h"
#include "server/system/Secrets.h"
#include "shared/Player.h"
#include "shared/logic/SongListGenerator.h"

namespace Server {

using namespace Shared::Objects;
using namespace Shared::Services;
using namespace Shared::StreamingHub;

namespace {

// All times in this file are in seconds. Residents take the free places of a room this long after the first player has
// joined.
constexpr double BeforeResidents = 10;
// When only one user is logged in, residents come sooner, because nobody else could join.
constexpr double BeforeResidentsAlone = 2;
// For a private room that its owner has opened to everybody. Residents come later than to a public room, so that
// friends who have the key still find a place.
constexpr double BeforeResidentsAmongFriends = 60;
// A full room waits this long before it begins, so that everybody sees who has joined last.
constexpr double BeforeStart = 1.5;
constexpr double ForMusic = 60;
// How long the members can choose their charts. Includes the time for the roulette that the clients show first.
constexpr double ForDifficulty = 40;
// At a deadline, the clients answer for players who have not chosen, and these answers need a moment to arrive.
constexpr double ForLateAnswers = 3;
constexpr double ForLoading = 40;
// A live can only begin when the plays of all members have been stored. If the disk is full, the room waits this much
// longer for free space.
constexpr double ForFullDisk = 20;
// After this time, the room ends the live in any case. No medley is that long.
constexpr double ForLive = 900;
// How long the room waits for the other results after the first one. All members play at the same time, so they should
// finish at about the same time.
constexpr double ForLastResults = 30;
constexpr double ForComingBack = 180;
// After a live in a public room, the players look at the results and then leave by themselves. After this time, the
// room is closed in any case.
constexpr double ForResults = 600;
// How long residents wait before they send a stamp about the chosen song, or about the live that has just ended. An
// earlier stamp would still be visible on the next page, and cover something there.
constexpr float UntilRouletteIsOver = 8;
constexpr float UntilResultsAreOpen = 3.5f;

void Enter(Room& room, RoomPhase phase)
{
    room.Phase = phase;
    ++room.Step;
}

Date DeadlineIn(Call& call, double seconds)
{
    return call.Now().AddSeconds(seconds / call.Server().OpenRooms().SpeedFactor);
}

bool AllMembers(const Room& room, auto done)
{
    return std::ranges::all_of(room.Members,
                               [&](const Room::Member& member) { return !member.IsHere() || done(member); });
}

void SendHome(Call& call, Room& room, auto whom)
{
    std::vector<Room::Member> gone;
    std::erase_if(room.Members, [&](const Room::Member& member) {
        const bool leaves = whom(member);
        if (leaves)
            gone.push_back(member);
        return leaves;
    });
    for (const Room::Member& member : gone) {
        room.KeepScoreOf(member);
        room.Push(MultiLivePushes::OnLeave, member.User.Id);
        if (member.Connection)
            call.Later(0, [connection = member.Connection](Call&) {
                connection->Close("the player has stayed with the results for too long");
            });
    }
}

bool HasCleared(const Room::Member& member)
{
    return member.Connection && member.Live.HasFinished && member.Live.Score.Hp > 0;
}

// After a live, the members of a private room come back from their results one by one. Before anybody is back, the room
// stays open without a limit. When the first member is back, the others have ForComingBack seconds to follow, so that
// nobody waits for ever.
void AwaitReturn(Call& call, const std::shared_ptr<Room>& room)
{
    const auto isAway = [](const Room::Member& member) { return member.User.IsPlaying; };
    const auto isAnybodyAwaited = [=](const Room& one) {
        return std::ranges::any_of(one.Members, isAway) && !std::ranges::all_of(one.Members, isAway);
    };
    if (!isAnybodyAwaited(*room))
        return;
    InThisPhase(call, room, ForComingBack, [=](Call& later, const std::shared_ptr<Room>& same) {
        if (!isAnybodyAwaited(*same))
            return;
        SendHome(later, *same, isAway);
        GoOnAfterLeaving(later, same);
    });
}

void EndLive(Call& call, const std::shared_ptr<Room>& room)
{
    room->Push(MultiLivePushes::OnAllUserLiveEnded);
    Enter(*room, room->IsPrivate() ? RoomPhase::Waiting : RoomPhase::Over);
    if (std::ranges::any_of(room->Members, HasCleared))
        LetAResidentSendStamp(call, room, &RoomHabits::Praise, UntilResultsAreOpen);
    if (!room->IsPrivate()) {
        return InThisPhase(call, room, ForResults, [](Call& later, const std::shared_ptr<Room>& same) {
            SendHome(later, *same, [](const Room::Member&) { return true; });
            GoOnAfterLeaving(later, same);
        });
    }

    // In a private room, the players come back for another live, and the residents leave.
    SendHome(call, *room, [](const Room::Member& member) { return !member.Connection; });
    WaitForMembers(call, room);
}

void CallOff(Call& call, const std::shared_ptr<Room>& room, ApiStatusCode reason)
{
    for (Room::Member& member : room->Members)
        CancelLiveFor(call, member, reason);
    EndLive(call, room);
}

void BeginPlaying(Call& call, const std::shared_ptr<Room>& room)
{
    // The event may have ended while the members were choosing.
    if (IsEventOver(*room))
        return CallOff(call, room, ApiStatusCode::TermsNotValid);
    Enter(*room, RoomPhase::Live);
    InThisPhase(call, room, ForLive, EndLive);
    StartPlays(call, *room);
}

void EndDifficulty(Call& call, const std::shared_ptr<Room>& room)
{
    for (Room::Member& member : room->Members)
        if (member.IsHere() && member.Live.ChartIds.empty())
            PickCharts(*room, member, ChooseCharts(call, *room, member.User.Id));
    Enter(*room, RoomPhase::Loading);
    room->Push(MultiLivePushes::OnAllUserDifficultySelected, room->MusicIds);
    InThisPhase(call, room, ForLoading, BeginPlaying);
    // Members who have finished loading have no button with which they could leave. So if the live still cannot begin
    // after this time, the room calls it off.
    InThisPhase(call, room, ForLoading + ForFullDisk, [](Call& later, const std::shared_ptr<Room>& same) {
        CallOff(later, same, ApiStatusCode::TemporaryUnavailable);
    });
}

void EndMusic(Call& call, const std::shared_ptr<Room>& room)
{
    MultiLivePushes::MusicInfos picks;
    for (Room::Member& member : room->Members) {
        if (!member.Live.Pick)
            PickMusic(*room, member, ChooseMusic(call, *room, member), true);
        picks.push_back(*member.Live.Pick);
    }

    // A medley has the songs of all members. For any other live, one of the chosen songs is drawn. Songs of members who
    // let the others decide are left out of the draw, unless all members do so.
    MultiLivePushes::MusicInfos decided = picks;
    if (room->Kind()->Type != LiveType::Medley) {
        if (!std::ranges::all_of(picks, &MultiLiveSelectMusicInfo::IsDelegation))
            std::erase_if(decided, std::mem_fn(&MultiLiveSelectMusicInfo::IsDelegation));
        decided = {DrawFrom(decided)};
    }
    SongListGenerator::Songs songs;
    for (const MultiLiveSelectMusicInfo& pick : decided)
        songs.push_back(MusicMaster::Get(pick.MusicId));
    room->MusicIds.clear();
    for (const MusicMaster* song : SongListGenerator::Generate(songs))
        room->MusicIds.push_back(song->Id);

    Enter(*room, RoomPhase::Difficulty);
    room->Push(MultiLivePushes::OnBeginDifficultySelect, decided, DeadlineIn(call, ForDifficulty), picks);
    InThisPhase(call, room, ForDifficulty + ForLateAnswers, EndDifficulty);
    LetResidentsPickCharts(call, room);
    LetAResidentSendStamp(call, room, &RoomHabits::Song, UntilRouletteIsOver);
}

} // namespace

std::shared_ptr<Room> RestoreOnFailure(Call& call, std::shared_ptr<Room> room)
{
    call.OnRollback([room, former = *room] { *room = former; });
    return room;
}

std::shared_ptr<Room> RoomOfCaller(Call& call)
{
    const auto room = call.Server().OpenRooms().RoomOf(*call.From().Connection);
    Require(room != nullptr, ApiStatusCode::BadRequest, "The caller is in no room");
    return RestoreOnFailure(call, room);
}

std::shared_ptr<Room> RoomOfCaller(Call& call, RoomPhase phase)
{
    const auto room = RoomOfCaller(call);
    Require(room->Phase == phase, ApiStatusCode::ConditionNotSatisfied, "The room is in another phase");
    return room;
}

void InThisPhase(Call& call, const std::shared_ptr<Room>& room, double seconds, RoomJob job)
{
    call.Later(seconds / call.Server().OpenRooms().SpeedFactor,
               [weak = std::weak_ptr(room), step = room->Step, job = std::move(job)](Call& later) {
                   if (const auto same = weak.lock(); same && same->Step == step)
                       job(later, RestoreOnFailure(later, same));
               });
}

static void WaitForMembers(Call& call, const std::shared_ptr<Room>& room, double beforeResidents)
{
    // In a private room that is not open to strangers, the owner decides when to begin, even when it is full.
    if (!room->TakesStrangers())
        return;
    InThisPhase(call, room, BeforeStart, [](Call& later, const std::shared_ptr<Room>& same) {
        if (same->Members.size() == Room::Places && !same->IsAnybodyPlaying())
            BeginMusic(later, same);
    });
    InThisPhase(call, room, beforeResidents, [](Call& later, const std::shared_ptr<Room>& same) {
        if (same->IsAnybodyPlaying())
            return;
        const std::size_t before = same->Members.size();
        FillWithResidents(later, *same);
        // This check is started by each player who joins, and then repeats itself, but one greeting is enough. So only
        // the run that adds residents sends a greeting.
        if (same->Members.size() > before)
            LetAResidentSendStamp(later, same, &RoomHabits::Greeting, 0);
        // Players who have a token for a place may never come, and members may still leave. So the room checks again
        // later.
        WaitForMembers(later, same, BeforeResidents);
    });
}

void WaitForMembers(Call& call, const std::shared_ptr<Room>& room)
{
    AwaitReturn(call, room);
    WaitForMembers(call, room,
                   room->IsPrivate()                       ? BeforeResidentsAmongFriends
                   : Sessions(call.Store()).AreOfOneUser() ? BeforeResidentsAlone
                                                           : BeforeResidents);
}

void BeginMusic(Call& call, const std::shared_ptr<Room>& room)
{
    Enter(*room, RoomPhase::Music);
    room->HasFever = false;
    room->ScoresOfLeavers.clear();
    MultiLivePushes::Voltages voltages;
    for (Room::Member& member : room->Members) {
        member.Live = {};
        member.User.IsPlaying = true;
        // A battle costs one point of stamina for joining. What the player later chooses to spend comes on top.
        if (member.Connection && room->Kind()->Type == LiveType::SingleBattle)
            call.OnBehalfOf(member.User.Id, [&] {
                member.Live.DueStamina = std::min(1, Player::Data->Voltage.GetCurrentValue());
                voltages[member.User.Id] = StaminaAfter(-member.Live.DueStamina);
            });
    }
    room->Push(MultiLivePushes::OnBeginMusicSelect, DeadlineIn(call, ForMusic), voltages);
    InThisPhase(call, room, ForMusic + ForLateAnswers, EndMusic);
    LetResidentsPickMusic(call, room);
}

void GoOnIfReady(Call& call, const std::shared_ptr<Room>& room)
{
    using Member = Room::Member;
    switch (room->Phase) {
    case RoomPhase::Music:
        if (AllMembers(*room, [](const Member& member) { return member.Live.Pick.has_value(); }))
            EndMusic(call, room);
        break;
    case RoomPhase::Difficulty:
        if (AllMembers(*room, [](const Member& member) { return !member.Live.ChartIds.empty(); }))
            EndDifficulty(call, room);
        break;
    case RoomPhase::Loading:
        if (AllMembers(*room, [](const Member& member) { return member.IsResident || member.Live.Plan; }))
            BeginPlaying(call, room);
        break;
    case RoomPhase::Live:
        // The fever begins when the gauges of all members are full. Members who are still loading do not count.
        if (!room->HasFever
            && AllMembers(*room, [](const Member& member) { return member.Live.HasFever || !member.HasBegun(); })) {
            room->HasFever = true;
            room->Push(MultiLivePushes::OnAllUserFeverAvailable);
        }
        if (AllMembers(*room, [](const Member& member) { return member.Live.HasFinished; }))
            EndLive(call, room);
        else if (std::ranges::any_of(room->Members, [](const Member& member) { return member.Live.HasFinished; }))
            InThisPhase(call, room, ForLastResults, EndLive);
        break;
    case RoomPhase::Waiting:
    case RoomPhase::Over:
        break;
    }
}

void GoOnAfterLeaving(Call& call, const std::shared_ptr<Room>& room)
{
    // When no player is left, the residents leave too. A room that was still waiting stays open as long as somebody
    // has a valid token for it.
    if (std::ranges::none_of(room->Members, [](const Room::Member& member) { return member.Connection != nullptr; })) {
        Enter(*room, room->Phase == RoomPhase::Waiting ? RoomPhase::Waiting : RoomPhase::Over);
        room->Members.clear();
        return call.Server().OpenRooms().Tidy(call.Now());
    }
    if (room->Phase == RoomPhase::Waiting)
        return WaitForMembers(call, room);
    HurryResidents(call, room);
    GoOnIfReady(call, room);
}

} // namespace Server
