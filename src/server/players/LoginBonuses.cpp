#include "server/players/LoginBonuses.h"

#include "core/RecordTable.h"
#include "master/missions/MileageRankExtensions.h"
#include "master/system/GameDay.h"
#include "server/calls/Call.h"
#include "server/players/Ledger.h"
#include "server/players/Mileage.h"
#include "server/players/Passes.h"
#include "server/progress/Progress.h"
#include "server/system/Beginning.h"
#include "server/system/ChangeTurn.h"
#include "shared/helpers/Collections.h"

namespace Server {

using Shared::Objects::LoginBonus;

namespace {

// A sheet is handed out anew in each turn of its term, and the one for who comes back at each return.
struct LoginStamps {
    std::optional<Date> LastDay;
    // By login bonus, of the present sheet: the step that was stamped last, and the first day.
    OrderedMap<int, int> Sequences;
    OrderedMap<int, Date> FirstDays;
    // By login bonus: the start of its turn or the day of the return, and the last steps of the other sheets.
    OrderedMap<int, Date> Turns;
    OrderedMap<int, OrderedMap<Date, int>> OtherTurns;
    // The latest day with a visit, as far as the clock can be believed. See BeginningAt.
    Date LatestDay;
    Date DoubtedDay;
    // The login bonuses that have shown a locked sheet on the last day, and no stamp since.
    OrderedSet<int> LockedIds;

    static const RecordTable<LoginStamps>& Describe()
    {
        static const RecordTable<LoginStamps> table{
            "LoginStamps",
            {0, "LastDay", &LoginStamps::LastDay},
            {1, "Sequences", &LoginStamps::Sequences},
            {2, "FirstDays", &LoginStamps::FirstDays},
            {3, "Turns", &LoginStamps::Turns},
            {4, "OtherTurns", &LoginStamps::OtherTurns},
            {5, "LatestDay", &LoginStamps::LatestDay},
            {6, "DoubtedDay", &LoginStamps::DoubtedDay},
            {7, "LockedIds", &LoginStamps::LockedIds},
        };
        return table;
    }
};

TimeSpan AbsenceUntil(Date today, LoginStamps& stamps)
{
    // Older records have only the last day.
    if (stamps.LatestDay == Date())
        stamps.LatestDay = stamps.LastDay.value_or(today);
    return today - BeginningAt(today, TimeSpan::FromDays(1), stamps.LatestDay, stamps.DoubtedDay);
}

void BeginTurn(LoginStamps& stamps, int id, Date turn)
{
    // In older records only the first day tells whether a sheet is of this turn.
    const Date* firstDay = stamps.FirstDays.Find(id);
    const Date firstTurn = firstDay && *firstDay < StartOfGameDay(turn) ? *firstDay : turn;
    const Date former = std::exchange(stamps.Turns.try_emplace(id, firstTurn).first->second, turn);
    if (former == turn)
        return;
    ChangeTurn(former, turn, stamps.Sequences[id], stamps.OtherTurns[id]);
    stamps.FirstDays.erase(id);
}

LoginStamps& StampsOf(Call& call, Date today)
{
    auto& stamps = call.Record<LoginStamps>();
    const TimeSpan absence = AbsenceUntil(today, stamps);
    for (const LoginBonusMaster* bonus : LoginBonusMaster::GetList()) {
        if (!bonus->IsValidTerm())
            continue;
        if (bonus->ComebackDays == 0)
            BeginTurn(stamps, bonus->Id, bonus->StartDate);
        else if (absence >= TimeSpan::FromDays(bonus->ComebackDays))
            BeginTurn(stamps, bonus->Id, today);
    }
    return stamps;
}

bool IsRunning(Call& call, const LoginBonusMaster* bonus, const LoginStamps& stamps, Date today)
{
    const auto rank = MileageRankExtensions::FromLoginBonusType(bonus->Type);
    if (!bonus->IsValidTerm() || !stamps.Turns.contains(bonus->Id) || (rank && rank != Mileage::Of(call).Rank))
        return false;
    const Date* firstDay = stamps.FirstDays.Find(bonus->Id);
    return bonus->LimitDays == 0 || !firstDay || today < firstDay->AddDays(bonus->LimitDays);
}

// Without the pass, its sheet shows as locked.
bool IsLocked(Call& call, const LoginBonusMaster* bonus)
{
    return bonus->Type == LoginBonusType::Subscription && !Passes::IsRunning(call, bonus->SubscriptionId);
}

// Null when the sheet is full and does not begin again.
const LoginBonusItemMaster* StepAfter(const LoginBonusMaster* bonus, int sequence)
{
    auto steps = LoginBonusItemMaster::Where(
        [&](const LoginBonusItemMaster* step) { return step->LoginBonusPrimaryKey == bonus->Id; });
    std::ranges::sort(steps, {}, &LoginBonusItemMaster::Sequence);
    if (const auto next = std::ranges::upper_bound(steps, sequence, {}, &LoginBonusItemMaster::Sequence);
        next != steps.end())
        return *next;
    return bonus->Loop && !steps.empty() ? steps.front() : nullptr;
}

} // namespace

OrderedMap<int, LoginBonus> StampLoginBonuses(Call& call, Ledger& ledger)
{
    const Date today = StartOfGameDay(call.Now());
    auto& stamps = StampsOf(call, today);
    const bool isFirstVisit = !stamps.LastDay || !GameDayUntil(call.Now()).Includes(*stamps.LastDay);
    if (isFirstVisit)
        stamps.LockedIds = {};
    // After a later one, this day or that one is wrong. A sheet that runs for some days from its first one would then
    // be over too soon, and waits for the next visit to count them.
    const bool isDoubtful = stamps.LastDay > today;

    auto bonuses = LoginBonusMaster::Where([&](const auto* bonus) { return IsRunning(call, bonus, stamps, today); });
    std::ranges::stable_sort(bonuses, {}, &LoginBonusMaster::Order);
    // Whoever buys the pass later on the day gets the stamp that was shown as locked.
    const auto isOpened = [&](const LoginBonusMaster* bonus) {
        return stamps.LockedIds.contains(bonus->Id) && !IsLocked(call, bonus);
    };
    if (!isFirstVisit && std::ranges::none_of(bonuses, isOpened))
        return {};

    OrderedMap<int, LoginBonus> sheets;
    for (const LoginBonusMaster* bonus : bonuses) {
        int& sequence = stamps.Sequences[bonus->Id];
        if (IsLocked(call, bonus)) {
            // Later it may be one that was stamped before its pass ended.
            if (isFirstVisit)
                stamps.LockedIds.insert(bonus->Id);
            sheets[bonus->Id] = {.TodaySequence = 0, .BeforeSequence = sequence};
        } else if (!isFirstVisit && !stamps.LockedIds.erase(bonus->Id)) {
            // Beside the new stamp, as it is.
            if (bonus->Type != LoginBonusType::Campaign)
                sheets[bonus->Id] = {.TodaySequence = sequence, .BeforeSequence = sequence};
        } else if (const LoginBonusItemMaster* step = StepAfter(bonus, sequence)) {
            // Where there is only one day, its stamp is new all the same.
            sheets[bonus->Id] = {.TodaySequence = step->Sequence,
                                 .BeforeSequence = step->Sequence == sequence ? 0 : sequence};
            sequence = step->Sequence;
            if (!isDoubtful)
                stamps.FirstDays.try_emplace(bonus->Id, today);
            ledger.Grant(step->Rewards());
        }
    }
    stamps.LastDay = today;
    stamps.LatestDay = std::max(stamps.LatestDay, today);
    if (isFirstVisit)
        call.Report(Progress::DayBegun{});
    return sheets;
}

bool HasLoginBonusLeft(Call& call, int id)
{
    const LoginBonusMaster* bonus = LoginBonusMaster::GetOrDefault(id);
    const Date today = StartOfGameDay(call.Now());
    const auto& stamps = StampsOf(call, today);
    return bonus && IsRunning(call, bonus, stamps, today)
           && StepAfter(bonus, Orvel::Extensions::GetOrDefault(stamps.Sequences, id));
}

const OrderedMap<int, int>& LoginBonusProgress(Call& call)
{
    return call.Record<LoginStamps>().Sequences;
}

} // namespace Server
