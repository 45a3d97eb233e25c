#include "server/rooms/RoomPlays.h"

#include "core/Log.h"
#include "master/cards/CardMaster.h"
#include "master/events/EventMaster.h"
#include "master/events/RaidBossMaster.h"
#include "master/live/MultiRoomMaster.h"
#include "server/GameServer.h"
#include "server/players/Growth.h"
#include "server/players/Stamina.h"
#include "server/rooms/RoomChoices.h"
#include "server/rooms/RoomResidents.h"
#include "shared/Player.h"
#include "shared/consts/Consts.h"
#include "shared/logic/RoomRules.h"

namespace Server {

using namespace Shared::Objects;
using namespace Shared::Services;
using Shared::Logic::LiveCalculator;
using Shared::StreamingHub::MultiLivePushes;

namespace {

constexpr int ScoreReportMilliseconds = 500;

// Returns the boss that the members attack. Null if the room does not belong to a raid.
const RaidBossMaster* BossOf(const Room& room)
{
    return RaidBossMaster::OfRoom(room.Info.EventId, room.Info.RoomId);
}

// Begins the member's play. Writes into `start` how much stamina the member will have left after paying for the live.
// The server takes this payment later: when pings show that the client has received `start`, or else when the live is
// finished. Stamina that was already taken for joining a battle counts as spent on the live.
void OpenPlay(Call& call, Room::Member& member, MultiLiveStartResponse& start)
{
    call.OnBehalfOf(member.User.Id, [&] {
        Play& play = *member.Live.Plan;
        play.DueStamina += std::exchange(member.Live.DueStamina, 0);
        play.DueStamina = std::min(play.DueStamina, Player::Data->Voltage.GetCurrentValue());
        play.SpentStamina = member.Live.PaidStamina;
        member.Live.HasPinged = false;
        member.Live.PlayId = play.Open(call);
        member.Live.Began = call.Server().Clock().Steady();
        start.Voltages[member.User.Id] = StaminaAfter(-play.DueStamina);
    });
}

MultiLiveStartResponse StartOf(const Room& room)
{
    MultiLiveStartResponse start{.DelayMilliseconds = ScoreReportMilliseconds};
    for (const Room::Member& member : room.Members)
        if (member.Live.Plan)
            start.AssistStatuses[member.User.Id] = member.Live.Plan->AssistStatus;
    return start;
}

void SendStart(const Room::Member& member, MultiLiveStartResponse start)
{
    start.PlayIdx = member.Live.PlayId;
    member.Connection->Push(MultiLivePushes::OnBeginLive, start);
}

} // namespace

Play PlanPlay(const Room& room, const LiveStartRequest& request)
{
    const MultiRoomMaster* kind = room.Kind();
    const bool isBattle = kind->Type == LiveType::SingleBattle;
    const RaidBossMaster* boss = BossOf(room);
    Require(FitSongs(room, request.ChartIds), ApiStatusCode::BadRequest, "These are not charts of the room's songs");
    const Deck& deck = OwnFilledDeck(request.DeckId);
    Require(request.VoltageUseCount >= 0
                && request.VoltageUseCount <= Shared::Consts::LiveConsts::MaxMultiplierVoltageCount,
            ApiStatusCode::BadRequest);

    const EventMaster* event = EventMaster::GetOrDefault(room.Info.EventId);
    const auto power =
        deck.GetParameterDetail(*Player::Data, Shared::Logic::BonusEventInRoom(kind->Type, boss, event), boss);
    Play play{
        .ChartIds = request.ChartIds,
        .MainCardIds = deck.MainCardIds(),
        .DeckPower = power.Total,
        .DeckParameters = {power.ParametersIgnoreEventBuff.begin(), power.ParametersIgnoreEventBuff.end()},
        .DueStamina = request.VoltageUseCount,
        .AssistStatus = kind->ForceAssistOff ? 0 : request.AssistStatus,
        .Kind = PlayKind::Multi,
        .EventAggregationId = boss ? boss->PrimaryKey() : 0,
        .RoomId = room.Info.RoomId,
        .DeckCardIds = deck.CardIds,
    };
    // Each member brings one card whose skill works for everybody. In a battle, the players only have the skills of
    // their own cards.
    for (const Room::Member& member : room.Members) {
        play.Companions.push_back(member.User.Id);
        if (!isBattle)
            play.SharedCardIds.push_back(member.User.Card->Master()->Id);
    }
    return play;
}

void StartPlays(Call& call, Room& room)
{
    PrepareResidents(call, room);
    MultiLiveStartResponse start = StartOf(room);
    const auto isReady = [](const Room::Member& member) { return member.Connection && member.Live.Plan; };
    for (Room::Member& member : room.Members)
        if (isReady(member))
            OpenPlay(call, member, start);
    for (const Room::Member& member : room.Members)
        if (isReady(member))
            SendStart(member, start);
}

void StartLatePlay(Call& call, Room& room, Room::Member& member)
{
    MultiLiveStartResponse start = StartOf(room);
    OpenPlay(call, member, start);
    SendStart(member, start);
}

void CancelLiveFor(Call& call, Room::Member& member, ApiStatusCode reason)
{
    member.Live.DueStamina = 0;
    // The live may have been called off because the disk is full. So a separate call gives the stamina back, and is
    // repeated until there is room on the disk.
    if (const int paid = std::exchange(member.Live.PaidStamina, 0))
        call.Later(0, [userId = member.User.Id, paid](Call& later) {
            later.ActAs(userId);
            GiveStamina(paid);
        });
    if (member.Connection) {
        LOG_WARNING("User {} is turned away from a live in a room with {}", member.User.Id, EnumName(reason));
        member.Connection->Push(MultiLivePushes::OnHandleError, reason);
    }
}

bool IsEventOver(const Room& room)
{
    return !EventMasterExtensions::IsPointAggregateTerm(EventMaster::GetOrDefault(room.Info.EventId));
}

std::optional<Progress::RoomOutcome> OutcomeOfRoom(Call& call, std::int64_t playId, int ownScore)
{
    const auto room = call.Server().OpenRooms().PlayingIn(call.UserId(), playId);
    if (!room)
        return std::nullopt;
    std::vector<Room::FinalScore> scores = room->ScoresOfLeavers;
    for (const Room::Member& member : room->Members)
        scores.push_back({member.Live.ChartIds, member.User.Id == call.UserId() ? ownScore : member.Points()});

    std::vector<LiveCalculator::Charts> charts;
    int total = 0;
    int place = 1;
    for (const auto& [chartIds, points] : scores) {
        charts.push_back(ChartsOf(chartIds));
        total += points;
        place += points > ownScore ? 1 : 0;
    }
    const MultiRoomMaster* kind = room->Kind();
    return Progress::RoomOutcome{
        .Rank = LiveCalculator::GetScoreRank(total, LiveCalculator::CalculateMultiLiveTargetScore(kind, charts)),
        .BattlePlace = kind->Type == LiveType::SingleBattle ? place : 0,
    };
}

} // namespace Server
