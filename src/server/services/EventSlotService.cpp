#include "shared/api/IEventSlotService.h"

#include "core/RecordTable.h"
#include "master/events/SlotMasters.h"
#include "server/calls/Routes.h"
#include "server/events/EventKind.h"
#include "server/lives/Play.h"
#include "server/players/Ledger.h"
#include "server/progress/Progress.h"
#include "server/system/ChangeTurn.h"
#include "server/system/Secrets.h"
#include "shared/logic/EventBonus.h"
#include "shared/logic/WeightRandomTable.h"

namespace Server {

using namespace Shared::Services;

namespace {

// How many plays of chance time the player has left, for each turn of the event.
struct SlotMachine {
    Date Turn;
    int ChanceTimeCount = 0;
    OrderedMap<Date, int> OtherCounts; // the counts of other turns, by start date of the turn

    static const RecordTable<SlotMachine>& Describe()
    {
        static const RecordTable<SlotMachine> table{
            "SlotMachine",
            {0, "Turn", &SlotMachine::Turn},
            {1, "ChanceTimeCount", &SlotMachine::ChanceTimeCount},
            {2, "OtherCounts", &SlotMachine::OtherCounts},
        };
        return table;
    }
};

// Returns the player's machine for the event's current turn. When a new turn has begun, switches to it first.
SlotMachine& MachineOf(Call& call, const EventMaster* event)
{
    SlotMachine& machine = call.Record<SlotMachine>();
    if (const Date former = std::exchange(machine.Turn, event->StartDate); former != event->StartDate)
        ChangeTurn(former, event->StartDate, machine.ChanceTimeCount, machine.OtherCounts);
    return machine;
}

// Draws one of the rows at random, weighted by its rate. In chance time, ChanceTimeRate applies, unless it is 0 for all
// rows.
template <class Row> const Row* Draw(std::vector<const Row*> rows, bool isChanceTime)
{
    using namespace Shared::Logic;
    Random random = UnpredictableRandom();
    const auto rate =
        isChanceTime && std::ranges::any_of(rows, &Row::ChanceTimeRate) ? &Row::ChanceTimeRate : &Row::NormalRate;
    return WeightRandomTableExtensions::CreateWeightRandomTable(rows, std::identity(), rate).Get(random);
}

// Whether this effect can announce the prize. Some effects show the prize's member or stamp, so they need a prize that
// has one. Effects for a miss need no member, because they show the member of another prize.
bool CanAnnounce(const SlotEffectMaster* effect, const SlotRewardMaster* prize)
{
    constexpr int OfMember = std::to_underlying(SlotEffectPhase::UnitLogo)
                             | std::to_underlying(SlotEffectPhase::FlavorText)
                             | std::to_underlying(SlotEffectPhase::Card);
    const int phases = std::to_underlying(effect->Phase);
    const bool needsMember = phases & OfMember && effect->EffectId != SlotEffectMaster::Miss;
    const bool needsStamp = phases & std::to_underlying(SlotEffectPhase::Stamp);
    return effect->EffectId == prize->EffectId && (!needsMember || prize->CardId > 0)
           && (!needsStamp || prize->StampId > 0);
}

// Picks at random one of the effects that can announce the prize. If there is none, returns the first effect in the
// table for this kind of result, such as a miss or the jackpot. The first effect is the plainest.
const SlotEffectMaster* DrawEffect(const SlotRewardMaster* prize, bool isChanceTime)
{
    const auto fitting =
        SlotEffectMaster::Where([prize](const SlotEffectMaster* row) { return CanAnnounce(row, prize); });
    if (!fitting.empty())
        return Draw(fitting, isChanceTime);
    return SlotEffectMaster::First([prize](const SlotEffectMaster* row) { return row->EffectId == prize->EffectId; });
}

SlotResult Play(Call& call, int eventId, int multiplier)
{
    const EventMaster* event = RunningEvent(eventId, EventType::Slot);
    int& chances = MachineOf(call, event).ChanceTimeCount;
    const bool isChanceTime = chances > 0;
    Require(multiplier == 1 || multiplier == EventSlotData::LargestBet(chances), ApiStatusCode::BadRequest,
            "The machine does not take that bet");

    Ledger ledger(call);
    ledger.Spend(event->StockId, event->StockAmountPerUse * multiplier);
    const SlotRewardMaster* prize = Draw(SlotRewardMaster::GetList(), isChanceTime);
    const SlotEffectMaster* effect = DrawEffect(prize, isChanceTime);
    ledger.GrantStock(prize->StockPrimaryKey, prize->Amount * multiplier);

    // `chances` is the number of single bets that the player can still make in chance time. A tenfold bet counts as ten
    // single bets. The player also wins new bets ten at a time, so that automatic play can go on with the tenfold bet.
    constexpr int Percent = 100;
    chances = std::max(0, chances - multiplier);
    if (UnpredictableRandom().Int(0, Percent) < effect->ToChanceRate)
        chances += EventSlotData::MaxMultiplier;
    if (prize->EffectId == SlotEffectMaster::Jackpot)
        call.Report(Progress::JackpotHit{event->Id});
    return {prize->Id, ledger.Changes()->Stocks, chances, effect->Id};
}

EventKind::Data ShowMachine(Call& call, const EventMaster* event)
{
    const auto data = std::make_shared<EventSlotData>();
    data->ChanceTimeCount = MachineOf(call, event).ChanceTimeCount;
    return data;
}

// Lives bring the coins for the slot machine, which EventSlotData calls medals. First the base amount is raised by the
// card bonus, and then it is multiplied by the boost. The client's result page calculates in the same order, and must
// show the same number.
EventKind::Data GiveCoins(Call& call, const EventMaster* event, const EventLive& live)
{
    constexpr int ForPlaying = 8;
    constexpr int PerRank = 2;
    const auto data = std::make_shared<EventSlotData>();
    data->ChanceTimeCount = MachineOf(call, event).ChanceTimeCount;
    if (live.IsRehearsal)
        return data;
    data->ResultGetMedalBaseAmount = ForPlaying + PerRank * std::to_underlying(live.Finished.Rank);

    const int percent = live.Finished.Played.Kind == PlayKind::Quest
                            ? 0
                            : Shared::Logic::CardBonusPercentOf(event->Id, live.Finished.Reply.Cards);
    const int coins =
        data->ResultGetMedalBaseAmount + Shared::Logic::PercentOf(data->ResultGetMedalBaseAmount, percent);
    live.Finished.Gains.GrantStock(event->StockId, coins * live.BoostMultiplier);
    return data;
}

const EventKind slot(EventType::Slot, ShowMachine, GiveCoins);

const Service service([](Routes& routes) { routes.On(IEventSlotService::PlaySlotAsync, Play); });

} // namespace

} // namespace Server
