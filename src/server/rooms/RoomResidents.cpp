#include "server/rooms/RoomResidents.h"

#include "core/Numbers.h"
#include "master/live/MultiRoomMaster.h"
#include "master/music/ChartMaster.h"
#include "server/GameServer.h"
#include "server/lives/Play.h"
#include "server/players/MadeUpPast.h"
#include "server/rooms/RoomChoices.h"
#include "server/rooms/RoomPhases.h"
#include "server/rooms/RoomUsers.h"
#include "server/system/Secrets.h"
#include "shared/Player.h"

#include <numeric>

namespace Server {

using namespace Shared::Services;
using namespace Shared::StreamingHub;
using Shared::Logic::LiveCalculator;
using Shared::Objects::RoomUser;

namespace {

int JudgedNotes(const ScoreData& score)
{
    const auto counts = score.GetEvaluationCounts();
    return std::reduce(counts.begin(), counts.end());
}

ScoreData PartOf(const ScoreData& whole, float share)
{
    const auto part = [share](int value) { return static_cast<int>(static_cast<float>(value) * share); };
    ScoreData soFar{
        .Hp = whole.Hp,
        .Score = part(whole.Score),
        .MaxCombo = part(whole.MaxCombo),
        .GreatCount = part(whole.GreatCount),
        .GoodCount = part(whole.GoodCount),
        .BadCount = part(whole.BadCount),
        .MissCount = part(whole.MissCount),
    };
    // The other counts were rounded down, each by itself. The perfect notes get the difference, so that all counts
    // together are the number of notes so far. Otherwise this number could be lower than the combo.
    soFar.PerfectCount = part(JudgedNotes(whole)) - JudgedNotes(soFar);
    return soFar;
}

// Returns how much of the live the player has played, from 0 to 1. Without assists, the judged notes tell this exactly.
// Assisted notes are not judged, so the time is used instead. It reaches 1 a little before the end of the songs.
float ShareOfLive(Call& call, const Room::Member& player)
{
    const Play& play = *player.Live.Plan;
    const double seconds = (call.Server().Clock().Steady() - player.Live.Began).TotalSeconds();
    const double share = play.HasAssistedNotes() ? seconds / std::max(play.LeastSeconds(), 1.0)
                                                 : static_cast<double>(JudgedNotes(player.Live.Score))
                                                       / std::max(LiveCalculator::GetTotalNoteCount(play.Charts()), 1);
    return static_cast<float>(Clamp(share, 0., 1.));
}

// The base score that a player's deck makes on the charts that the player has chosen.
struct Worth {
    float Plain = 0;
    float WithEventBonus = 0; // with the bonus that an event gives to some cards
};

// Returns the worth of each player's deck, in random order. Players who are still loading are left out, because their
// deck is not known yet.
std::vector<Worth> WorthsOfPlayers(const Room& room)
{
    std::vector<Worth> worths;
    for (const Room::Member& member : room.Members)
        if (const auto& play = member.Live.Plan) {
            const int plain = std::reduce(play->DeckParameters.begin(), play->DeckParameters.end());
            worths.push_back({LiveCalculator::GetBaseScore(plain, play->Charts(), 1),
                              LiveCalculator::GetBaseScore(play->DeckPower, play->Charts(), 1)});
        }
    UnpredictableRandom().Shuffle(worths);
    return worths;
}

// Returns the least power that a resident's own deck should have for a battle in this room. Returns 0 for other rooms.
// In a battle, a resident's score is made to match the players' decks. If the resident's own deck were much weaker,
// such a score would look impossible.
int PowerForBattle(Call& call, const Room& room)
{
    if (room.Kind()->Type != LiveType::SingleBattle)
        return 0;
    int strongest = 0;
    for (const Room::Member& member : room.Members)
        if (member.Connection)
            call.OnBehalfOf(member.User.Id,
                            [&] { strongest = std::max(strongest, Player::GetMainDeckParameterDetail().Total); });
    return strongest * 2 / 3;
}

const RoomHabits& HabitsOf(Call& call, const Room::Member& resident)
{
    return Resident::Find(call, resident.User.Id)->InRooms;
}

// Runs `deed` once for each resident, at different random times. `soonest` and `latest` are in seconds from now.
void EachResidentLater(Call& call, const std::shared_ptr<Room>& room, float soonest, float latest,
                       std::function<void(Call&, Room&, Room::Member&)> deed)
{
    for (const Room::Member& member : room->Members) {
        if (!member.IsResident)
            continue;
        const auto act = [userId = member.User.Id, deed](Call& later, const std::shared_ptr<Room>& same) {
            deed(later, *same, *same->Find(userId));
            GoOnIfReady(later, same);
        };
        InThisPhase(call, room, UnpredictableRandom().Float(soonest, latest), act);
    }
}

void PickMusicLater(Call& call, const std::shared_ptr<Room>& room, float soonest, float latest)
{
    EachResidentLater(call, room, soonest, latest, [](Call& later, Room& same, Room::Member& resident) {
        if (resident.Live.Pick)
            return;
        const bool isDelegation = UnpredictableRandom().Float() < HabitsOf(later, resident).Delegation;
        PickMusic(same, resident, ChooseMusic(later, same, resident), isDelegation);
    });
}

void PickChartsLater(Call& call, const std::shared_ptr<Room>& room, float soonest, float latest)
{
    EachResidentLater(call, room, soonest, latest, [](Call& later, Room& same, Room::Member& resident) {
        if (resident.Live.ChartIds.empty())
            PickCharts(same, resident, ChooseCharts(later, same, resident.User.Id));
    });
}

} // namespace

void FillWithResidents(Call& call, Room& room)
{
    std::vector<std::int64_t> candidates;
    for (const Resident& resident : Resident::AllWithAccounts(call))
        candidates.push_back(resident.UserId());
    UnpredictableRandom().Shuffle(candidates);
    // Residents whose deck is strong enough for the room come first. If there are too few of them, weaker ones take the
    // other places, because nobody should have to wait for ever.
    const int power = PowerForBattle(call, room);
    std::ranges::stable_partition(candidates, [&](std::int64_t userId) {
        bool isStrong = false;
        call.OnBehalfOf(userId, [&] {
            isStrong = HasEnoughPower(room.Info) && Player::GetMainDeckParameterDetail().Total >= power;
        });
        return isStrong;
    });

    for (const std::int64_t userId : candidates) {
        const std::set<std::int64_t> expected = call.Server().OpenRooms().ExpectedIn(room, call.Now());
        if (expected.size() >= Room::Places)
            return;
        if (expected.contains(userId))
            continue;
        call.OnBehalfOf(userId, [&] {
            Player::Data->Profile->LastLoginAt = call.Now();
            RoomUser user = DescribeCaller(call);
            // The member with the earliest JoinAt owns the room, so each resident needs a time of their own.
            user.JoinAt = user.JoinAt.AddSeconds(0.001 * static_cast<double>(room.Members.size()));
            room.Push(MultiLivePushes::OnJoin, user);
            room.Members.push_back({.User = std::move(user), .IsResident = true});
        });
    }
}

void LetAResidentSendStamp(Call& call, const std::shared_ptr<Room>& room, int RoomHabits::* occasion, float seconds)
{
    // The more real players are in the room, the fewer stamps residents send.
    const auto residents = std::ranges::count_if(room->Members, &Room::Member::IsResident);
    const float share = 0.7f * static_cast<float>(residents) / static_cast<float>(room->Members.size() - 1);
    Random random = UnpredictableRandom();
    std::vector<Room::Member*> willing;
    for (Room::Member& member : room->Members)
        if (member.IsResident && member.StampStep != room->Step && HabitsOf(call, member).*occasion != 0)
            willing.push_back(&member);
    if (willing.empty() || random.Float() > share)
        return;

    Room::Member& sender = *DrawFrom(willing);
    sender.StampStep = room->Step;
    const auto send = [userId = sender.User.Id,
                       stampId = HabitsOf(call, sender).*occasion](Call&, const std::shared_ptr<Room>& same) {
        same->Push(MultiLivePushes::OnReceiveStamp, userId, stampId);
    };
    // The random part of the delay is short, because a late greeting would cover the songs when they appear.
    InThisPhase(call, room, seconds + random.Float(0.3f, 0.6f), send);
}

void LetResidentsPickMusic(Call& call, const std::shared_ptr<Room>& room)
{
    // In a medley, every member's song is played, and the residents should not pick the same songs as the players. So
    // they only pick when all players have picked, in HurryResidents().
    if (room->Kind()->Type != LiveType::Medley)
        PickMusicLater(call, room, 4, 16);
}

void LetResidentsPickCharts(Call& call, const std::shared_ptr<Room>& room)
{
    PickChartsLater(call, room, 10, 18);
}

void HurryResidents(Call& call, const std::shared_ptr<Room>& room)
{
    const bool isMusic = room->Phase == RoomPhase::Music;
    if (!isMusic && room->Phase != RoomPhase::Difficulty)
        return;
    const auto isStillChoosing = [isMusic](const Room::Member& member) {
        return member.Connection && (isMusic ? !member.Live.Pick : member.Live.ChartIds.empty());
    };
    if (!std::ranges::any_of(room->Members, isStillChoosing))
        (isMusic ? PickMusicLater : PickChartsLater)(call, room, 0.3f, 2);
}

void PrepareResidents(Call& call, Room& room)
{
    // A battle should be decided by how well somebody plays, and not by how many months they have played. So in a
    // battle, each resident gets a score as if their deck were about as strong as the deck of one of the players. If
    // friends with very unequal decks play together, the residents are matched to different friends.
    std::vector<Worth> worths;
    if (room.Kind()->Type == LiveType::SingleBattle)
        worths = WorthsOfPlayers(room);
    std::size_t matched = 0;
    for (Room::Member& member : room.Members) {
        if (!member.IsResident)
            continue;
        const auto charts = ChartsOf(member.Live.ChartIds);
        const float strain = StrainOf(charts, Resident::Find(call, member.User.Id)->Reach);
        call.OnBehalfOf(member.User.Id, [&] {
            Random random = UnpredictableRandom();
            int power = Player::GetMainDeckParameterDetail().Total;
            if (!worths.empty()) {
                const Worth& worth = worths[matched++ % worths.size()];
                const float theirs = random.Int(0, 2) == 0 ? worth.Plain : worth.WithEventBonus;
                power = Truncate(theirs / LiveCalculator::GetBaseScore(1, charts, 1) * random.Float(0.7f, 1.4f));
            }
            member.Live.Score = MakeUpScore(charts, power, strain, random);
        });
    }
}

void LetResidentsKeepPace(Call& call, Room& room, const Room::Member& player)
{
    const float share = ShareOfLive(call, player);
    for (Room::Member& member : room.Members) {
        if (!member.IsResident || member.Live.HasFinished)
            continue;
        const ScoreData soFar = PartOf(member.Live.Score, share);
        member.Live.ShownPoints = soFar.Score;
        room.Push(MultiLivePushes::OnReceiveLiveInfo, member.User.Id, soFar);
    }
}

void LetResidentsReachFever(Call& call, const std::shared_ptr<Room>& room)
{
    EachResidentLater(call, room, 0.1f, 0.8f, [](Call&, Room& same, Room::Member& resident) {
        if (!std::exchange(resident.Live.HasFever, true))
            same.Push(MultiLivePushes::OnReceiveFeverAvailable, resident.User.Id);
    });
}

void LetResidentsFinish(Room& room)
{
    for (Room::Member& member : room.Members) {
        if (!member.IsResident || std::exchange(member.Live.HasFinished, true))
            continue;
        // During the song, the clients have added up the points that they were told. The final score must agree with
        // that sum.
        if (member.Live.ShownPoints > 0)
            member.Live.Score.Score = member.Live.ShownPoints;
        const auto played = Play{.ChartIds = member.Live.ChartIds}.Judge(member.Live.Score);
        room.Push(MultiLivePushes::OnFinishLive, member.User.Id,
                  MultiLiveResult{{.ScoreData = member.Live.Score}, played.ClearRank});
    }
}

} // namespace Server
