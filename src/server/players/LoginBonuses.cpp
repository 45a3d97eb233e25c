#include "server/players/LoginBonuses.h"

#include "core/RecordTable.h"
#include "master/missions/MileageRankExtensions.h"
#include "master/system/GameDay.h"
#include "server/calls/Call.h"
#include "server/players/Ledger.h"
#include "server/players/Mileage.h"
#include "server/players/Passes.h"
#include "server/progress/Progress.h"
#include "shared/helpers/Collections.h"

namespace Server {

using Shared::Objects::LoginBonus;

namespace {

struct LoginStamps {
    std::optional<Date> LastDay;
    OrderedMap<int, int> Sequences; // by login bonus: the step that was stamped last
    OrderedMap<int, Date> FirstDays;

    static const RecordTable<LoginStamps>& Describe()
    {
        static const RecordTable<LoginStamps> table{
            "LoginStamps",
            {0, "LastDay", &LoginStamps::LastDay},
            {1, "Sequences", &LoginStamps::Sequences},
            {2, "FirstDays", &LoginStamps::FirstDays},
        };
        return table;
    }
};

bool IsRunning(Call& call, const LoginBonusMaster* bonus, const LoginStamps& stamps, Date today)
{
    const auto rank = MileageRankExtensions::FromLoginBonusType(bonus->Type);
    if (!bonus->IsValidTerm() || (rank && rank != Mileage::Of(call).Rank))
        return false;
    if (const Date* firstDay = stamps.FirstDays.Find(bonus->Id))
        return bonus->LimitDays == 0 || today < firstDay->AddDays(bonus->LimitDays);
    return bonus->ComebackDays == 0 || (stamps.LastDay && today >= stamps.LastDay->AddDays(bonus->ComebackDays));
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
    auto& stamps = call.Record<LoginStamps>();
    if (stamps.LastDay && GameDayUntil(call.Now()).Includes(*stamps.LastDay))
        return {};
    const Date today = StartOfGameDay(call.Now());
    // After a later one, this day or that one is wrong. A sheet that runs for some days from its first one would then
    // be over too soon, and waits for the next visit to count them.
    const bool isDoubtful = stamps.LastDay > today;

    auto bonuses = LoginBonusMaster::Where([&](const auto* bonus) { return IsRunning(call, bonus, stamps, today); });
    std::ranges::stable_sort(bonuses, {}, &LoginBonusMaster::Order);
    OrderedMap<int, LoginBonus> sheets;
    for (const LoginBonusMaster* bonus : bonuses) {
        int& sequence = stamps.Sequences[bonus->Id];
        // Without the pass, its sheet shows as locked.
        if (bonus->Type == LoginBonusType::Subscription && !Passes::IsRunning(call, bonus->SubscriptionId)) {
            sheets[bonus->Id] = {.TodaySequence = 0, .BeforeSequence = sequence};
        } else if (const LoginBonusItemMaster* step = StepAfter(bonus, sequence)) {
            sheets[bonus->Id] = {.TodaySequence = step->Sequence, .BeforeSequence = sequence};
            sequence = step->Sequence;
            if (!isDoubtful)
                stamps.FirstDays.try_emplace(bonus->Id, today);
            ledger.Grant(step->Rewards());
        }
    }
    stamps.LastDay = today;
    call.Report(Progress::DayBegun{});
    return sheets;
}

bool HasLoginBonusLeft(Call& call, int id)
{
    const LoginBonusMaster* bonus = LoginBonusMaster::GetOrDefault(id);
    const auto& stamps = call.Record<LoginStamps>();
    return bonus && IsRunning(call, bonus, stamps, StartOfGameDay(call.Now()))
           && StepAfter(bonus, Orvel::Extensions::GetOrDefault(stamps.Sequences, id));
}

const OrderedMap<int, int>& LoginBonusProgress(Call& call)
{
    return call.Record<LoginStamps>().Sequences;
}

} // namespace Server
