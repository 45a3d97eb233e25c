// The calls with which the members of a room play a live, from the choice of songs to the results.

#include "core/Strings.h"
#include "server/GameServer.h"
#include "server/calls/CommandWords.h"
#include "server/players/Stamina.h"
#include "server/rooms/RoomChoices.h"
#include "server/rooms/RoomPhases.h"
#include "server/rooms/RoomPlays.h"
#include "server/rooms/RoomResidents.h"

namespace Server {

using namespace Shared::Services;
using namespace Shared::StreamingHub;

namespace {

constexpr auto OutOfTurn = ApiStatusCode::ConditionNotSatisfied;

// Takes the stamina for a battle or a live at the second ping after it has begun. Only then is it certain that the
// client knows of the beginning: the message about it arrives before the answer to the first ping, and the client waits
// for this answer before it sends the second ping.
void Ping(Call& call)
{
    const auto room = call.Server().OpenRooms().RoomOf(*call.From().Connection);
    Room::LiveState* live = room ? &room->Find(call.UserId())->Live : nullptr;
    if (!live || !live->OwesStamina())
        return;
    RestoreOnFailure(call, room);
    if (!std::exchange(live->HasPinged, true))
        return;
    if (live->PlayId == 0)
        live->PaidStamina = SpendStaminaUpTo(call, std::exchange(live->DueStamina, 0));
    else
        live->Plan->Pay(call, live->PlayId);
}

void SelectMusic(Call& call, int musicId, bool isDelegation)
{
    const auto room = RoomOfCaller(call, RoomPhase::Music);
    Room::Member& member = *room->Find(call.UserId());
    Require(!member.Live.Pick, OutOfTurn);
    Require(IsOffered(*room, musicId), ApiStatusCode::BadRequest, "The song cannot be picked here");
    PickMusic(*room, member, musicId, isDelegation);
    HurryResidents(call, room);
    GoOnIfReady(call, room);
}

void SelectDifficulty(Call& call, const std::vector<int>& chartIds)
{
    const auto room = RoomOfCaller(call, RoomPhase::Difficulty);
    Room::Member& member = *room->Find(call.UserId());
    Require(member.Live.ChartIds.empty(), OutOfTurn);
    Require(FitSongs(*room, chartIds), ApiStatusCode::BadRequest, "These are not charts of the room's songs");
    PickCharts(*room, member, chartIds);
    HurryResidents(call, room);
    GoOnIfReady(call, room);
}

// Called when the client has loaded the live. If the others are already playing, the member begins late.
void SendLiveStartData(Call& call, const LiveStartRequest& request)
{
    const auto room = RoomOfCaller(call);
    Room::Member& member = *room->Find(call.UserId());
    Require(!member.Live.Plan, OutOfTurn);
    if (room->Phase != RoomPhase::Loading && IsEventOver(*room))
        return CancelLiveFor(call, member, ApiStatusCode::TermsNotValid);
    // The live may already be over, for example if the player had the app in the background all the time.
    Require(room->Phase == RoomPhase::Loading || room->Phase == RoomPhase::Live, ApiStatusCode::LiveAlreadyEnded);
    member.Live.Plan = PlanPlay(*room, request);
    member.Live.ChartIds = request.ChartIds;
    if (room->Phase == RoomPhase::Live)
        StartLatePlay(call, *room, member);
    else
        GoOnIfReady(call, room);
}

// Returns the caller and their room. Refuses the call unless the caller is playing. The phase of the room does not
// matter, because a caller who has begun late may still be playing when the room has already ended the live.
std::pair<std::shared_ptr<Room>, Room::Member&> PlayingCaller(Call& call)
{
    const auto room = RoomOfCaller(call);
    Room::Member& member = *room->Find(call.UserId());
    Require(member.Live.PlayId != 0 && !member.Live.HasFinished, OutOfTurn);
    return {room, member};
}

void SendLiveInfo(Call& call, const ScoreData& score)
{
    const auto [room, member] = PlayingCaller(call);
    // Checks every score that is sent during the live, and not only the final one. The other members see these scores,
    // and their rewards depend on them.
    member.Live.Plan->CheckScore(score);
    member.Live.Score = score;
    room->Push(MultiLivePushes::OnReceiveLiveInfo, call.UserId(), score);

    // The residents keep pace with only one player: the first in the list who is connected and has begun the live.
    const auto leader =
        std::ranges::find_if(room->Members, [](const Room::Member& one) { return one.Connection && one.Live.PlayId; });
    if (&*leader == &member)
        LetResidentsKeepPace(call, *room, member);
}

void SendFeverAvailable(Call& call)
{
    const auto [room, member] = PlayingCaller(call);
    if (std::exchange(member.Live.HasFever, true))
        return;
    room->Push(MultiLivePushes::OnReceiveFeverAvailable, call.UserId());
    LetResidentsReachFever(call, room);
    GoOnIfReady(call, room);
}

void SendResult(Call& call, MultiLiveResult result)
{
    const auto [room, member] = PlayingCaller(call);
    member.Live.Plan->CheckScore(result.LiveFinishRequest.ScoreData);
    member.Live.HasFinished = true;
    member.Live.Score = result.LiveFinishRequest.ScoreData;
    // The others need only the score, and neither the log of every hit nor the id of the play.
    result.LiveFinishRequest = {.ScoreData = member.Live.Score};
    room->Push(MultiLivePushes::OnFinishLive, call.UserId(), result);
    if (room->Phase != RoomPhase::Live)
        return member.Connection->Push(MultiLivePushes::OnAllUserLiveEnded);
    LetResidentsFinish(*room);
    GoOnIfReady(call, room);
}

std::string Hurry(Call& call, const CommandWords& words)
{
    Expect(words.size() == 1);
    const double factor = Expect(ParseDouble(words[0]));
    Expect(factor >= 1 && factor <= 100);
    call.Server().OpenRooms().SpeedFactor = factor;
    return {};
}

const Service service([](Routes& routes) {
    routes.On(IMultiLiveHub::PingAsync, Ping, Access::Anyone);
    routes.On(IMultiLiveHub::SelectMusicAsync, SelectMusic);
    routes.On(IMultiLiveHub::SelectDifficultyAsync, SelectDifficulty);
    routes.On(IMultiLiveHub::SendLiveStartDataAsync, SendLiveStartData);
    routes.On(IMultiLiveHub::SendLiveInfoAsync, SendLiveInfo);
    routes.On(IMultiLiveHub::SendFeverAvailableAsync, SendFeverAvailable);
    routes.On(IMultiLiveHub::SendResultAsync, SendResult);
    routes.Command("hurry FACTOR: makes all waits in rooms 1 to 100 times shorter", Hurry);
});

} // namespace

} // namespace Server
