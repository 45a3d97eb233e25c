#include "server/events/RaidBook.h"

#include "core/Numbers.h"
#include "core/Random.h"
#include "master/events/EventAggregationMaster.h"
#include "master/events/RaidBossMaster.h"
#include "server/calls/Routes.h"
#include "server/players/PresentBox.h"
#include "server/residents/Resident.h"
#include "server/services/HomeNews.h"
#include "server/system/CorrectedBeginning.h"

namespace Server {

using Shared::Services::ApiStatusCode;
using Shared::Services::HomeDataResponse;
using Shared::Services::RaidBossInfo;

namespace {

// What an attacker has already got for a boss: the reward, and the news that the boss is beaten.
enum Told { Nothing, RewardAndNews, Reward };

const HomeNews rewards([](Call& call, HomeDataResponse&) { RaidBook::PayAttackers(call); });

const Service service([](Routes& routes) {
    routes.Tables(
        "CREATE TABLE IF NOT EXISTS raid_bosses (boss INTEGER, turn INTEGER, number INTEGER, appeared INTEGER, "
        "beaten INTEGER, PRIMARY KEY (boss, turn, number)); "
        "CREATE TABLE IF NOT EXISTS raid_attacks (boss INTEGER, turn INTEGER, number INTEGER, user INTEGER, "
        "damage INTEGER, at INTEGER, told INTEGER DEFAULT 0, PRIMARY KEY (boss, turn, number, user))");
    // A boss appears at the moment when the boss before it is beaten. In older versions, the date at which the present
    // boss had appeared could be too early, if the clock was behind. So it is replaced with the date at which the
    // former boss was beaten.
    routes.Migration(
        "2026-12-28 doubt when bosses appeared",
        "ALTER TABLE raid_bosses ADD COLUMN doubted INTEGER DEFAULT 0; "
        "UPDATE raid_bosses SET appeared = former.beaten FROM raid_bosses AS former "
        "WHERE raid_bosses.beaten IS NULL AND former.beaten IS NOT NULL AND former.boss = raid_bosses.boss "
        "AND former.turn = raid_bosses.turn AND former.number = raid_bosses.number - 1");
    // Stores when the bosses of older turns disappeared: 5 days, 14 hours, 59 minutes and 59 seconds after their turn
    // began.
    routes.Migration("2026-12-28 keep when bosses leave",
                     "ALTER TABLE raid_bosses ADD COLUMN closes INTEGER DEFAULT 0; "
                     "UPDATE raid_bosses SET closes = turn + 4859990000000");
    // The bosses that already exist get the seed 0, with which the residents attack them as before.
    routes.Migration("2026-12-28 no turn of a raid is like another",
                     "ALTER TABLE raid_bosses ADD COLUMN seed INTEGER DEFAULT 0");
});

// Residents attack only in some hours: every evening for `Count` hours, beginning at the hour `From`. Until() returns
// how many of these hours have passed from the year 1 to a date. DateAt() does the reverse: it returns the date at
// which so many of these hours have passed.
struct RaidHours {
    static constexpr double Count = 2.5;
    double From;

    double Until(Date date) const
    {
        const Date shifted = date.AddHours(-From);
        const auto days = static_cast<double>(shifted.Ticks() / TimeSpan::TicksPerDay);
        return days * Count + std::min(shifted.TimeOfDay().TotalHours(), Count);
    }

    Date DateAt(double hours) const
    {
        const double days = std::floor(hours / Count);
        return Date().AddDays(static_cast<int>(days)).AddHours(From + hours - days * Count);
    }
};

} // namespace

RaidBook::RaidBook(Call& call, const RaidBossMaster* boss)
    : RaidBook(call, boss, EventMaster::Get(boss->EventId)->StartDate, boss->EndDate)
{
}

RaidBook::RaidBook(Call& call, const RaidBossMaster* boss, Date turn, Date closes)
    : _call(call), _boss(boss), _turn(turn), _closes(closes)
{
    _number = _call.Store()
                  .Find<int>("SELECT max(number) FROM raid_bosses WHERE boss = ? AND turn = ? HAVING count(*) > 0",
                             {_boss->PrimaryKey(), _turn})
                  .value_or(0);
    if (_number == 0)
        Appear(_boss->StartDate);
    CorrectAppearance();
    StoreBeatenByResidents();
}

void RaidBook::Appear(Date at)
{
    ++_number;
    _call.Store().Run("INSERT INTO raid_bosses (boss, turn, number, appeared, closes, seed) VALUES (?, ?, ?, ?, ?, ?)",
                      {_boss->PrimaryKey(), _turn, _number, at, _closes, _turn});
}

// If the clock was wrong when the present boss appeared, or is wrong now, the stored date of appearance can lie in the
// future. The residents would not attack the boss before that date, so CorrectedBeginning() finds an earlier one. The
// stored date itself is only replaced after a day, because the present clock may be the wrong one.
void RaidBook::CorrectAppearance()
{
    for (auto [appeared, doubted] : _call.Store().Select<Date, Date>(
             "SELECT appeared, doubted FROM raid_bosses WHERE boss = ? AND turn = ? AND number = ?",
             {_boss->PrimaryKey(), _turn, _number})) {
        CorrectedBeginning(_call.Now(), TimeSpan::FromDays(1), appeared, doubted);
        _call.Store().Run("UPDATE raid_bosses SET appeared = ?, doubted = ? WHERE boss = ? AND turn = ? AND number = ?",
                          {appeared, doubted, _boss->PrimaryKey(), _turn, _number});
    }
}

// Stores which bosses the residents have beaten by now. Residents attack even while no player opens the event.
void RaidBook::StoreBeatenByResidents()
{
    while (_boss->Hp > 0 && HpOf(_number) == 0) {
        const Date beaten = TimeAt(_number, 0);
        _call.Store().Run("UPDATE raid_bosses SET beaten = ? WHERE boss = ? AND turn = ? AND number = ?",
                          {beaten, _boss->PrimaryKey(), _turn, _number});
        Appear(beaten);
    }
}

// Returns the time at which the residents brought the boss down to this HP. The result is only right if no player has
// attacked the boss since then, because the search begins at the latest attack of a player.
Date RaidBook::TimeAt(int number, std::int64_t hp) const
{
    constexpr int StepsToTheMinute = 16;
    const Term term = TermOf(number);
    const Date lastAttack =
        _call.Store()
            .Find<Date>("SELECT max(at) FROM raid_attacks WHERE boss = ? AND turn = ? AND number = ?",
                        {_boss->PrimaryKey(), _turn, number})
            .value_or(term.Begin);
    Date above = std::max(term.Begin, lastAttack);
    Date reached = term.End;
    const std::int64_t leftToResidents = _boss->Hp - hp - DamageByPlayers(number);
    for (int step = 0; step < StepsToTheMinute; ++step) {
        const Date middle = above.AddHours((reached - above).TotalHours() / 2);
        (DamageByResidents({term.Begin, middle, term.Seed}) < leftToResidents ? above : reached) = middle;
    }
    return reached;
}

std::optional<EventPlace> RaidBook::ResidentAt(int number, std::int64_t hp) const
{
    if (HpOf(number) > hp)
        return std::nullopt;
    const Term term = TermOf(number);
    const auto attackers = RankWithResidents({}, [&, time = TimeAt(number, hp)](const Resident& resident) {
        return AttacksOf(resident, {term.Begin, time, term.Seed});
    });
    const auto last = std::ranges::max_element(attackers, {}, &EventPlace::ReachedAt);
    return last == attackers.end() ? std::nullopt : std::optional(*last);
}

int RaidBook::Attack(std::int64_t damage)
{
    const int done = static_cast<int>(std::min(damage, HpOf(_number)));
    if (done > 0)
        _call.Store().Run("INSERT INTO raid_attacks (boss, turn, number, user, damage, at) VALUES (?, ?, ?, ?, ?, ?) "
                          "ON CONFLICT DO UPDATE SET damage = damage + excluded.damage, at = excluded.at",
                          {_boss->PrimaryKey(), _turn, _number, _call.UserId(), done, _call.Now()});
    return done;
}

std::vector<RaidBossInfo> RaidBook::Attacked() const
{
    std::vector<RaidBossInfo> bosses;
    for (const auto& [number] : _call.Store().Select<int>(
             "SELECT number FROM raid_attacks WHERE boss = ? AND turn = ? AND user = ? ORDER BY number DESC",
             {_boss->PrimaryKey(), _turn, _call.UserId()}))
        bosses.push_back(InfoOf(number));
    return bosses;
}

std::vector<RaidBossInfo> RaidBook::TellBeaten()
{
    std::vector<RaidBossInfo> bosses;
    for (const auto& [number] : _call.Store().Select<int>(
             "SELECT number FROM raid_attacks WHERE boss = ? AND turn = ? AND user = ? AND number < ? AND told <> ?",
             {_boss->PrimaryKey(), _turn, _call.UserId(), _number, RewardAndNews}))
        bosses.push_back(InfoOf(number));
    _call.Store().Run("UPDATE raid_attacks SET told = ? WHERE boss = ? AND turn = ? AND user = ? AND number < ?",
                      {RewardAndNews, _boss->PrimaryKey(), _turn, _call.UserId(), _number});
    return bosses;
}

void RaidBook::PayAttackers(Call& call)
{
    for (const auto& [bossId, turn, closes] : call.Store().Select<int, Date, Date>(
             "SELECT DISTINCT boss, turn, closes FROM raid_attacks JOIN raid_bosses USING (boss, turn, number) "
             "WHERE user = ? AND told = ? AND turn <= ?",
             {call.UserId(), Nothing, call.Now()}))
        if (const RaidBossMaster* boss = RaidBossMaster::GetOrDefault(bossId)) {
            // The end of the present turn may have been moved since the boss appeared. So the stored end is only used
            // for former turns.
            const bool isPresentTurn = boss->Aggregation()->Event()->StartDate == turn;
            RaidBook(call, boss, turn, isPresentTurn ? boss->EndDate : closes).PayCaller();
        }
}

void RaidBook::PayCaller()
{
    for (const auto& [number] : _call.Store().Select<int>(
             "SELECT number FROM raid_attacks JOIN raid_bosses USING (boss, turn, number) "
             "WHERE boss = ? AND turn = ? AND user = ? AND told = ? AND (beaten IS NOT NULL OR ?)",
             {_boss->PrimaryKey(), _turn, _call.UserId(), Nothing, _closes < _call.Now()})) {
        _call.Store().Run("UPDATE raid_attacks SET told = ? WHERE boss = ? AND turn = ? AND number = ? AND user = ?",
                          {Reward, _boss->PrimaryKey(), _turn, number, _call.UserId()});
        const RaidBossInfo info = InfoOf(number);
        for (const Shared::Objects::Reward& reward : EventRankingRewardMaster::GetRewards(info.BossId, info.Rank))
            PresentBox(_call).Put(reward, fmt::format("「{}」傷害排名第 {} 名的報酬。", info.Name(), info.Rank),
                                  _call.Now());
    }
}

// Returns the time in which the residents can attack the boss. It begins when the boss appears, or with the event's
// turn if that is later. It ends when the boss is beaten or disappears. If the stored date of appearance lies in the
// future, the column `doubted` has the date that is used instead, see CorrectedBeginning().
RaidBook::Term RaidBook::TermOf(int number) const
{
    for (const auto& [begin, beaten, turnSeed] : _call.Store().Select<Date, Date, std::int64_t>(
             "SELECT max(turn, iif(doubted > 0, doubted, appeared)), beaten, seed FROM raid_bosses "
             "WHERE boss = ? AND turn = ? AND number = ?",
             {_boss->PrimaryKey(), _turn, number}))
        return {begin, beaten != Date() ? beaten : std::max(begin, std::min(_call.Now(), _closes)),
                static_cast<std::uint64_t>(_boss->PrimaryKey()) << 16 ^ number ^ static_cast<std::uint64_t>(turnSeed)};
    Require(false, ApiStatusCode::BadRequest, "There is no such boss");
    return {};
}

std::vector<EventPlace> RaidBook::Places(int number) const
{
    std::vector<EventPlace> players;
    for (const auto& [user, damage, at] : _call.Store().Select<std::int64_t, int, Date>(
             "SELECT user, damage, at FROM raid_attacks WHERE boss = ? AND turn = ? AND number = ?",
             {_boss->PrimaryKey(), _turn, number}))
        players.push_back({user, damage, at});
    const Term term = TermOf(number);
    return RankWithResidents(std::move(players), [&](const Resident& resident) { return AttacksOf(resident, term); });
}

// Returns the damage that a resident has done during the term. It grows with the difficulty of the charts that the
// resident can clear. Residents attack in the evening only.
EventPlace RaidBook::AttacksOf(const Resident& resident, const Term& term)
{
    constexpr float DamagePerLevel = 12'000;
    constexpr double HoursOfDay = 24;
    const RaidHours hours{resident.Hour};
    Random random((static_cast<std::uint64_t>(resident.Number) << 32) ^ term.Seed);
    // The time between two attacks, in hours. Over the whole day, a resident makes one attack every 1.5 to 8 hours on
    // average. But all attacks take place in the RaidHours::Count hours of an evening, so they follow each other
    // faster.
    const double hoursBetween = random.Float(1.5f, 8) * RaidHours::Count / HoursOfDay;
    const double firstAt = hours.Until(term.Begin) + hoursBetween * random.Float(0, 1);
    const int damage = static_cast<int>(resident.Reach * DamagePerLevel * random.Float(0.7f, 1.3f));
    const double left = hours.Until(term.End) - firstAt;
    if (left < 0)
        return {resident.UserId(), 0, term.Begin};
    const double count = std::floor(left / hoursBetween);
    return {resident.UserId(), Truncate(damage * (count + 1)), hours.DateAt(firstAt + count * hoursBetween)};
}

std::int64_t RaidBook::DamageByPlayers(int number) const
{
    return *_call.Store().Find<std::int64_t>(
        "SELECT sum(damage) FROM raid_attacks WHERE boss = ? AND turn = ? AND number = ?",
        {_boss->PrimaryKey(), _turn, number});
}

std::int64_t RaidBook::DamageByResidents(const Term& term) const
{
    std::int64_t damage = 0;
    for (const Resident& resident : Resident::All())
        damage += AttacksOf(resident, term).Points;
    return damage;
}

std::int64_t RaidBook::HpOf(int number) const
{
    if (number < _number)
        return 0;
    return std::max<std::int64_t>(0, _boss->Hp - DamageByPlayers(number) - DamageByResidents(TermOf(number)));
}

RaidBossInfo RaidBook::InfoOf(int number) const
{
    return {.BossId = _boss->PrimaryKey(),
            .Number = number,
            .Hp = HpOf(number),
            .Rank = RankOf(_call.UserId(), Places(number))};
}

} // namespace Server
