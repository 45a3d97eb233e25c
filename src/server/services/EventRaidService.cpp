#include "core/RecordTable.h"
#include "master/events/EventAggregationMaster.h"
#include "master/events/RaidBossMaster.h"
#include "master/system/GameDay.h"
#include "server/calls/Routes.h"
#include "server/events/EventKind.h"
#include "server/events/RaidBook.h"
#include "server/lives/Play.h"
#include "server/players/Ledger.h"
#include "server/players/Profiles.h"
#include "server/progress/Progress.h"
#include "server/system/Secrets.h"
#include "server/system/ServerContent.h"
#include "shared/api/IEventRaidService.h"

namespace Server {

using namespace Shared::Services;

namespace {

struct BossPart {
    int BossId = 0;
    int StockId = 0;
    int Amount = 0;

    static const RecordTable<BossPart>& Describe()
    {
        static const RecordTable<BossPart> table{
            "BossPart",
            {"BossId", &BossPart::BossId},
            {"StockId", &BossPart::StockId},
            {"Amount", &BossPart::Amount},
        };
        return table;
    }
};

// The items that an attack on a boss may bring. Each boss has its own.
struct RaidParts {
    static constexpr const char* FileName = "Raids.json";

    std::vector<BossPart> Parts;

    static const RecordTable<RaidParts>& Describe()
    {
        static const RecordTable<RaidParts> table{"RaidParts", {"Parts", &RaidParts::Parts}};
        return table;
    }
};

// How often the player has attacked each boss on one day, by boss id.
struct RaidDay {
    Date Day;
    OrderedMap<int, int> Attacks;

    static const RecordTable<RaidDay>& Describe()
    {
        static const RecordTable<RaidDay> table{
            "RaidDay", {0, "Day", &RaidDay::Day}, {1, "Attacks", &RaidDay::Attacks}};
        return table;
    }
};

OrderedMap<int, int>& AttacksOfToday(Call& call)
{
    auto& attacks = call.Record<RaidDay>();
    if (const Date today = StartOfGameDay(call.Now()); attacks.Day != today)
        attacks = {today, {}};
    return attacks.Attacks;
}

// Returns the event's bosses that have appeared so far, including those that have left again.
std::vector<RaidBook> BooksOf(Call& call, const EventMaster* event)
{
    std::vector<RaidBook> books;
    for (const RaidBossMaster* boss : RaidBossMaster::GetList())
        if (boss->EventId == event->Id && boss->StartDate <= call.Now())
            books.emplace_back(call, boss);
    return books;
}

int BeatenCount(Call& call, const EventMaster* event)
{
    int count = 0;
    for (const RaidBook& book : BooksOf(call, event))
        count += book.BeatenCount();
    return count;
}

RaidActiveBossesResponse GetActiveBosses(Call& call, int eventId)
{
    const EventMaster* event = RunningEvent(eventId, EventType::Raid);
    RaidActiveBossesResponse response{.TotalDefeatCount = BeatenCount(call, event),
                                      .TodayAttackCounts = AttacksOfToday(call)};
    for (const RaidBossMaster* boss : RaidBossMaster::GetList())
        if (boss->EventId == eventId && boss->IsValidTerm())
            response.Bosses.push_back(RaidBook(call, boss).Current());
    return response;
}

std::vector<RaidBossInfo> GetParticipatedBosses(Call& call, int eventId)
{
    std::vector<RaidBossInfo> bosses;
    for (const RaidBook& book : BooksOf(call, RunningEvent(eventId, EventType::Raid)))
        std::ranges::move(book.Attacked(), std::back_inserter(bosses));
    return bosses;
}

// For each of the boss's HP lines, stores which resident has brought the boss down to it, if one has. Call this before
// a player attacks the boss, because the attack changes what ResidentAt() returns. Also call this before reading the
// table raid_lines.
void StoreResidentsAtLines(Call& call, const EventMaster* event, const RaidBook& book, int bossId, int number)
{
    for (const RaidBossHpBonusMaster* line : RaidBossHpBonusMaster::GetList())
        if (const auto resident = line->AggregationId == bossId ? book.ResidentAt(number, line->Hp) : std::nullopt)
            call.Store().Run("INSERT OR IGNORE INTO raid_lines VALUES (?, ?, ?, ?, ?)",
                             {line->Id, event->StartDate, number, resident->UserId, resident->ReachedAt});
}

RaidRankingData GetRanking(Call& call, int bossId, int number)
{
    const RaidBossMaster* boss = RaidBossMaster::GetOrDefault(bossId);
    Require(boss != nullptr, ApiStatusCode::BadRequest, "There is no such boss");
    const EventMaster* event = RunningEvent(boss->EventId, EventType::Raid);

    const RaidBook book(call, boss);
    RaidRankingData data{.RankingInfo = ShowPlaces(call, book.Places(number), bossId)};
    StoreResidentsAtLines(call, event, book, bossId, number);
    for (const auto& [line, user, at] : call.Store().Select<int, std::int64_t, Date>(
             "SELECT line, user, at FROM raid_lines WHERE turn = ? AND number = ? AND at <= ?",
             {event->StartDate, number, call.Now()})) {
        const auto* bonus = RaidBossHpBonusMaster::GetOrDefault(line);
        if (bonus && bonus->AggregationId == bossId)
            data.HpBonusUsers.push_back({line, PublicProfile(call, user), at});
    }
    return data;
}

// If this attack brings the boss down to one of its HP lines, stores the caller as the player who has crossed the line,
// and grants the line's rewards.
void CrossLines(Call& call, const EventMaster* event, const RaidBossInfo& before, int damage, Ledger& ledger)
{
    for (const RaidBossHpBonusMaster* line : RaidBossHpBonusMaster::GetList()) {
        if (line->AggregationId != before.BossId || line->Hp >= before.Hp || line->Hp < before.Hp - damage)
            continue;
        call.Store().Run("REPLACE INTO raid_lines VALUES (?, ?, ?, ?, ?)",
                         {line->Id, event->StartDate, before.Number, call.UserId(), call.Now()});
        for (const Shared::Objects::Reward& reward : line->Rewards())
            ledger.Grant(reward);
    }
}

EventKind::Data ShowRaid(Call& call, const EventMaster* event)
{
    RaidBook::PayAttackers(call);
    // The reply does not name the rewards. The client finds them by the player's rank among a boss's attackers.
    const auto data = std::make_shared<EventRaidData>();
    for (RaidBook& book : BooksOf(call, event)) {
        std::ranges::move(book.TellBeaten(), std::back_inserter(data->DefeatBosses));
        data->TotalDefeatCount += book.BeatenCount();
    }
    return data;
}

// Counts an attack on the boss, and returns the multiplier for its rewards. The first attacks of a day on each boss
// have higher multipliers. After the end of the list, its last multiplier applies.
int MultiplierOfAttack(Call& call, const RaidBossMaster* boss)
{
    const auto& multipliers = boss->DailyRewardMultipliers;
    const int attack = AttacksOfToday(call)[boss->PrimaryKey()]++;
    return multipliers.empty() ? 1 : multipliers.at(std::min(attack, static_cast<int>(multipliers.size()) - 1));
}

// Grants an item that this boss drops. The item is chosen at random. Its amount depends on the boost, and on how often
// the player has already attacked this boss today.
void DropParts(Call& call, const RaidBossMaster* boss, const EventLive& live)
{
    std::vector<BossPart> parts = ServerContent<RaidParts>().Parts;
    std::erase_if(parts, [boss](const BossPart& part) { return part.BossId != boss->PrimaryKey(); });
    if (parts.empty())
        return;
    const BossPart& part = DrawFrom(parts);
    live.Drop(part.StockId, part.Amount * MultiplierOfAttack(call, boss) * live.BoostMultiplier);
}

// The boss loses as many HP as the live's score, times the live's multiplier. Rehearsals, and lives that name no boss,
// only bring event points.
EventKind::Data AttackBoss(Call& call, const EventMaster* event, const EventLive& live)
{
    const RaidBossMaster* boss = RaidBossMaster::GetOrDefault(live.Finished.Played.EventAggregationId);
    if (!boss || live.IsRehearsal)
        return std::make_shared<EventRaidData>();
    RaidBook book(call, boss);
    const RaidBossInfo before = book.Current();
    StoreResidentsAtLines(call, event, book, before.BossId, before.Number);
    const auto data = std::make_shared<EventRaidData>();
    data->Damage = book.Attack(std::int64_t{live.Finished.Score.Score} * live.BoostMultiplier);
    CrossLines(call, event, before, data->Damage, live.Finished.Gains);
    DropParts(call, boss, live);

    RaidBossInfo after = book.Current();
    after.Hp = before.Hp - data->Damage;
    data->TargetBossInfo = after;
    data->TotalDefeatCount = BeatenCount(call, event);
    return data;
}

void CheckBoss(Call&, const EventAggregationBaseMaster* aggregation, const LiveStartRequest&)
{
    const RaidBossMaster* boss = RaidBossMaster::GetOrDefault(aggregation->Id);
    Require(boss != nullptr, ApiStatusCode::BadRequest, "There is no such boss");
    Require(boss->IsValidTerm(), ApiStatusCode::TermsNotValid);
}

const EventKind raid(EventType::Raid, ShowRaid, AttackBoss, CheckBoss);

const Service service([](Routes& routes) {
    routes.Tables("CREATE TABLE IF NOT EXISTS raid_lines (line INTEGER, turn INTEGER, number INTEGER, user INTEGER, "
                  "at INTEGER, PRIMARY KEY (line, turn, number))");
    routes.On(IEventRaidService::GetActiveBossesAsync, GetActiveBosses);
    routes.On(IEventRaidService::GetParticipatedBossesAsync, GetParticipatedBosses);
    routes.On(IEventRaidService::GetRankingAsync, GetRanking);
});

} // namespace

} // namespace Server
