#include "server/players/LoginBonuses.h"

#include "core/RecordTable.h"
#include "master/missions/MileageRankExtensions.h"
#include "master/system/GameDay.h"
#include "server/calls/Call.h"
#include "server/players/Ledger.h"
#include "server/players/Mileage.h"
#include "server/players/Passes.h"
#include "server/progress/Progress.h"
#include "server/system/ChangeTurn.h"
#include "server/system/CorrectedBeginning.h"
#include "shared/helpers/Collections.h"

namespace Server {

using Shared::Objects::LoginBonus;

namespace {

// The player's sheets. Each turn of a recurring login bonus begins with an empty sheet. A login bonus for players who
// come back after a long absence begins with an empty sheet at each return.
struct LoginStamps {
    std::optional<Date> LastDay; // the day of the last visit to the home screen
    // For the current sheets, by login bonus id: the step that was stamped last, and the day of the first stamp.
    OrderedMap<int, int> Sequences;
    OrderedMap<int, Date> FirstDays;
    // By login bonus id: the date when the present turn began, and with it the current sheet. In login bonuses for
    // returning players, a turn begins on the day of the return.
    OrderedMap<int, Date> Turns;
    // The last stamped steps of all turns except the present one, by login bonus id and by the date when the turn
    // began.
    OrderedMap<int, OrderedMap<Date, int>> OtherTurns;
    // LatestDay is the latest date of all visits to the home screen. If the clock was wrong, LatestDay can lie in the
    // future. DoubtedDay is then the day on which this was noticed, see CorrectedBeginning().
    Date LatestDay;
    Date DoubtedDay;
    // The login bonuses whose sheets were locked at the first visit to the home screen on LastDay, because the player
    // did not have the pass. If the player buys the pass later that day, the sheet still gets its stamp, and its login
    // bonus is removed from here.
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
    // Older records have no LatestDay.
    if (stamps.LatestDay == Date())
        stamps.LatestDay = stamps.LastDay.value_or(today);
    return today - CorrectedBeginning(today, TimeSpan::FromDays(1), stamps.LatestDay, stamps.DoubtedDay);
}

void BeginTurn(LoginStamps& stamps, int id, Date turn)
{
    // Records of older versions have no Turns. In that case, the day of the first stamp tells whether the sheet belongs
    // to this turn.
    const Date* firstDay = stamps.FirstDays.Find(id);
    const Date firstTurn = firstDay && *firstDay < StartOfGameDay(turn) ? *firstDay : turn;
    const Date former = std::exchange(stamps.Turns.try_emplace(id, firstTurn).first->second, turn);
    if (former == turn)
        return;
    ChangeTurn(former, turn, stamps.Sequences[id], stamps.OtherTurns[id]);
    stamps.FirstDays.erase(id);
}

// Begins an empty sheet for each recurring login bonus that has begun a new turn. In login bonuses for returning
// players, a turn begins when the player comes back after a long absence. Returns all sheets of the player.
LoginStamps& UpdateStamps(Call& call, Date today)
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

// Whether the sheet belongs to a pass that the caller does not have. Such a sheet is shown as locked.
bool IsLocked(Call& call, const LoginBonusMaster* bonus)
{
    return bonus->Type == LoginBonusType::Subscription && !Passes::IsRunning(call, bonus->SubscriptionId);
}

// Returns the step that comes after `sequence`. Null when the sheet is full and does not begin again.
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

// Stamps the next step and grants its rewards. Returns the sheet as it is to be shown, or nothing when it was full.
std::optional<LoginBonus> StampNextStep(LoginStamps& stamps, const LoginBonusMaster* bonus, Date today, Ledger& ledger)
{
    int& sequence = stamps.Sequences[bonus->Id];
    const LoginBonusItemMaster* step = StepAfter(bonus, sequence);
    if (!step)
        return std::nullopt;
    // If the last visit lies in the future, the clock was wrong then or is wrong now, so `today` may be too early. A
    // sheet that runs for a limited number of days from its first day could then end too soon. So in this case, the
    // first day is not stored now, but when the sheet gets its next stamp.
    const bool isDoubtful = stamps.LastDay > today;
    if (!isDoubtful)
        stamps.FirstDays.try_emplace(bonus->Id, today);
    const int before = std::exchange(sequence, step->Sequence);
    ledger.Grant(step->Rewards());
    // When a sheet has only one step, the same step is stamped each day. If both sequences were equal, the client would
    // think that nothing was stamped. So BeforeSequence is 0 in this case.
    return LoginBonus{.TodaySequence = sequence, .BeforeSequence = before == sequence ? 0 : before};
}

} // namespace

OrderedMap<int, LoginBonus> StampLoginBonuses(Call& call, Ledger& ledger)
{
    const Date today = StartOfGameDay(call.Now());
    auto& stamps = UpdateStamps(call, today);
    const bool isFirstVisit = !stamps.LastDay || !GameDayUntil(call.Now()).Includes(*stamps.LastDay);
    if (isFirstVisit)
        stamps.LockedIds = {};

    auto bonuses = LoginBonusMaster::Where([&](const auto* bonus) { return IsRunning(call, bonus, stamps, today); });
    std::ranges::stable_sort(bonuses, {}, &LoginBonusMaster::Order);
    // If a sheet was shown as locked at the first visit, and the player buys its pass later in the day, the player
    // still gets this day's stamp.
    const auto isOpened = [&](const LoginBonusMaster* bonus) {
        return stamps.LockedIds.contains(bonus->Id) && !IsLocked(call, bonus);
    };
    if (!isFirstVisit && std::ranges::none_of(bonuses, isOpened))
        return {};

    OrderedMap<int, LoginBonus> sheets;
    for (const LoginBonusMaster* bonus : bonuses) {
        const int sequence = stamps.Sequences[bonus->Id];
        if (IsLocked(call, bonus)) {
            // Only the first visit of a day stores which sheets are locked. If a pass ends later in the day, its sheet
            // has already been stamped. If this sheet were stored as locked, the player could renew the pass and get a
            // second stamp on the same day.
            if (isFirstVisit)
                stamps.LockedIds.insert(bonus->Id);
            sheets[bonus->Id] = {.TodaySequence = 0, .BeforeSequence = sequence};
        } else if (isFirstVisit || stamps.LockedIds.erase(bonus->Id)) {
            if (const auto sheet = StampNextStep(stamps, bonus, today, ledger))
                sheets[bonus->Id] = *sheet;
        } else if (bonus->Type != LoginBonusType::Campaign) {
            // This is a later visit on the same day, and the sheet gets no further stamp. It is shown unchanged. The
            // sheets of campaigns are only shown at the first visit.
            sheets[bonus->Id] = {.TodaySequence = sequence, .BeforeSequence = sequence};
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
    const auto& stamps = UpdateStamps(call, today);
    return bonus && IsRunning(call, bonus, stamps, today)
           && StepAfter(bonus, Orvel::Extensions::GetOrDefault(stamps.Sequences, id));
}

const OrderedMap<int, int>& LoginBonusProgress(Call& call)
{
    return call.Record<LoginStamps>().Sequences;
}

} // namespace Server
