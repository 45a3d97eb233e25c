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

constexpr double BeforeResidents = 10;
// Nobody else can come to a player who has the server to themselves.
constexpr double BeforeResidentsAlone = 2;
// Friends who have the number of a private room are to find a place there, also once it is open to all.
constexpr double BeforeResidentsAmongFriends = 60;
// Everybody is to see who has come last.
constexpr double BeforeStart = 1.5;
constexpr double ForMusic = 60;
// The clients show a roulette first.
constexpr double ForDifficulty = 40;
// At a deadline the clients answer for their players, and that takes its way.
constexpr double ForLateAnswers = 3;
constexpr double ForLoading = 40;
// The plays of all are stored when they begin.
constexpr double ForFullDisk = 20;
// Longer than any medley.
constexpr double ForLive = 900;
// All play at the same time, so the others' results follow the first one closely.
constexpr double ForLastResults = 30;
constexpr double ForComingBack = 180;
// The players of a public room see its results, and then leave by themselves.
constexpr double ForResults = 600;
// A stamp that comes sooner is still there on the next page, and covers what it was not meant for.
constexpr float UntilRouletteIsOver = 8;
constexpr float UntilResultsAreOpen = 3.5f;

void Enter(Room& room, RoomPhase phase)
{
    room.Phase = phase;
    ++room.Step;
}

Date DeadlineIn(Call& call, double seconds)
{
    return call.Now().AddSeconds(seconds / call.Server().OpenRooms().Haste);
}

bool HaveAll(const Room& room, auto done)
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
            call.Later(0, [connection = member.Connection](Call&) { connection->Close(); });
    }
}

bool HasCleared(const Room::Member& member)
{
    return member.Connection && member.Live.HasFinished && member.Live.Score.Hp > 0;
}

// From the results. Nobody waits for ever for who does not come back, but as long as all of them look at theirs, nobody
// waits.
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
        GoOnWithout(later, same);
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
            GoOnWithout(later, same);
        });
    }

    // The people come back from their results for another song, and the residents go home.
    SendHome(call, *room, [](const Room::Member& member) { return !member.Connection; });
    AwaitCompany(call, room);
}

void CallOff(Call& call, const std::shared_ptr<Room>& room, ApiStatusCode reason)
{
    for (Room::Member& member : room->Members)
        TurnAway(call, member, reason);
    EndLive(call, room);
}

void BeginPlaying(Call& call, const std::shared_ptr<Room>& room)
{
    // The event may have ended while the members chose.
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
    // Those who have loaded have no button to leave by.
    InThisPhase(call, room, ForLoading + ForFullDisk, [](Call& later, const std::shared_ptr<Room>& same) {
        CallOff(later, same, ApiStatusCode::TemporaryUnavailable);
    });
}

void EndMusic(Call& call, const std::shared_ptr<Room>& room)
{
    MultiLivePushes::MusicInfos picks;
    for (Room::Member& member : room->Members) {
        if (!member.Live.Pick)
            PickMusic(*room, member, ChooseMusic(call, *room, member.User.Id), true);
        picks.push_back(*member.Live.Pick);
    }

    // A medley has everybody's song. Otherwise one of those who have a wish gets it.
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

std::shared_ptr<Room> ToChange(Call& call, std::shared_ptr<Room> room)
{
    call.IfUndone([room, former = *room] { *room = former; });
    return room;
}

std::shared_ptr<Room> RoomOfCaller(Call& call)
{
    const auto room = call.Server().OpenRooms().RoomOf(*call.From().Connection);
    Require(room != nullptr, ApiStatusCode::BadRequest, "The caller is in no room");
    return ToChange(call, room);
}

std::shared_ptr<Room> RoomOfCaller(Call& call, RoomPhase phase)
{
    const auto room = RoomOfCaller(call);
    Require(room->Phase == phase, ApiStatusCode::ConditionNotSatisfied, "The room is in another phase");
    return room;
}

void InThisPhase(Call& call, const std::shared_ptr<Room>& room, double seconds, RoomJob job)
{
    call.Later(seconds / call.Server().OpenRooms().Haste,
               [weak = std::weak_ptr(room), step = room->Step, job = std::move(job)](Call& later) {
                   if (const auto same = weak.lock(); same && same->Step == step)
                       job(later, ToChange(later, same));
               });
}

static void AwaitCompany(Call& call, const std::shared_ptr<Room>& room, double beforeResidents)
{
    // When friends begin is for their room's owner to say, also once it is full.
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
        // Each player's coming leads here, and one greeting is enough.
        if (same->Members.size() > before)
            LetAResidentSendStamp(later, same, &RoomHabits::Greeting, 0);
        // Somebody who was promised a place may never come for it, and others may still go.
        AwaitCompany(later, same, BeforeResidents);
    });
}

void AwaitCompany(Call& call, const std::shared_ptr<Room>& room)
{
    AwaitReturn(call, room);
    AwaitCompany(call, room,
                 room->IsPrivate()                       ? BeforeResidentsAmongFriends
                 : Sessions(call.Store()).AreOfOneUser() ? BeforeResidentsAlone
                                                         : BeforeResidents);
}

void BeginMusic(Call& call, const std::shared_ptr<Room>& room)
{
    Enter(*room, RoomPhase::Music);
    room->HasFever = false;
    room->Gone.clear();
    MultiLivePushes::Voltages voltages;
    for (Room::Member& member : room->Members) {
        member.Live = {};
        member.User.IsPlaying = true;
        // A battle takes one point of stamina for coming; what is chosen later comes on top.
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
        if (HaveAll(*room, [](const Member& member) { return member.Live.Pick.has_value(); }))
            EndMusic(call, room);
        break;
    case RoomPhase::Difficulty:
        if (HaveAll(*room, [](const Member& member) { return !member.Live.ChartIds.empty(); }))
            EndDifficulty(call, room);
        break;
    case RoomPhase::Loading:
        if (HaveAll(*room, [](const Member& member) { return member.IsResident || member.Live.Plan; }))
            BeginPlaying(call, room);
        break;
    case RoomPhase::Live:
        // Whoever is still loading is too late for it.
        if (!room->HasFever
            && HaveAll(*room, [](const Member& member) { return member.Live.HasFever || !member.HasBegun(); })) {
            room->HasFever = true;
            room->Push(MultiLivePushes::OnAllUserFeverAvailable);
        }
        if (HaveAll(*room, [](const Member& member) { return member.Live.HasFinished; }))
            EndLive(call, room);
        else if (std::ranges::any_of(room->Members, [](const Member& member) { return member.Live.HasFinished; }))
            InThisPhase(call, room, ForLastResults, EndLive);
        break;
    case RoomPhase::Waiting:
    case RoomPhase::Over:
        break;
    }
}

void GoOnWithout(Call& call, const std::shared_ptr<Room>& room)
{
    // Residents do not stay among themselves. Somebody may be on the way to a room that still waits.
    if (std::ranges::none_of(room->Members, [](const Room::Member& member) { return member.Connection != nullptr; })) {
        Enter(*room, room->Phase == RoomPhase::Waiting ? RoomPhase::Waiting : RoomPhase::Over);
        room->Members.clear();
        return call.Server().OpenRooms().Tidy(call.Now());
    }
    if (room->Phase == RoomPhase::Waiting)
        return AwaitCompany(call, room);
    HurryResidents(call, room);
    GoOnIfReady(call, room);
}

} // namespace Server
