#include "shared/api/IEventPokerService.h"

#include "core/Numbers.h"
#include "core/RecordTable.h"
#include "master/events/EventAggregationMaster.h"
#include "master/events/PokerMasters.h"
#include "server/calls/Routes.h"
#include "server/events/EventBook.h"
#include "server/events/EventKind.h"
#include "server/players/Ledger.h"
#include "server/players/Stamina.h"
#include "server/progress/Progress.h"
#include "server/system/ChangeTurn.h"
#include "server/system/Secrets.h"
#include "shared/Player.h"
#include "shared/logic/EventPoker.h"

namespace Server {

using namespace Shared::Services;
using Shared::Logic::EventPoker;

namespace {

// The player's poker hands and their stakes, one of each for every turn (week) of the event. A hand's stake grows by
// the points of each live. `Cards` and `Stake` belong to the turn that began on the date `Turn`.
struct PokerTable {
    Date Turn;
    EventPoker::Cards Cards;
    int Stake = 0;
    // By start date of the turn: the hands and stakes of other turns.
    OrderedMap<Date, EventPoker::Cards> OtherCards;
    OrderedMap<Date, int> OtherStakes;

    static const RecordTable<PokerTable>& Describe()
    {
        static const RecordTable<PokerTable> table{
            "PokerTable",
            {0, "Turn", &PokerTable::Turn},
            {1, "Cards", &PokerTable::Cards},
            {2, "Stake", &PokerTable::Stake},
            {3, "OtherCards", &PokerTable::OtherCards},
            {4, "OtherStakes", &PokerTable::OtherStakes},
        };
        return table;
    }
};

void Deal(EventPoker::Cards& cards)
{
    constexpr int HighestNumber = 13;
    EventPoker::Cards pack;
    for (const TrumpSuit suit : EnumValues<TrumpSuit>()) {
        for (int number = 1; number <= HighestNumber; ++number)
            if (const EventTrump card{number, suit}; std::ranges::count(cards, card) == 0)
                pack.push_back(card);
    }
    cards.push_back(DrawFrom(pack));
}

void DealNewHand(PokerTable& table)
{
    table.Cards.clear();
    table.Stake = 0;
    while (table.Cards.size() < EventPoker::FixedCardNum)
        Deal(table.Cards);
}

// Returns the player's poker hand and stake for the event's current turn. The player gets the prize for a hand as soon
// as the hand has its last card. So a complete hand is replaced by a new one here.
PokerTable& TableOf(Call& call, const EventMaster* event)
{
    PokerTable& table = call.Record<PokerTable>();
    if (const Date former = std::exchange(table.Turn, event->StartDate); former != event->StartDate) {
        ChangeTurn(former, event->StartDate, table.Cards, table.OtherCards);
        ChangeTurn(former, event->StartDate, table.Stake, table.OtherStakes);
    }
    if (table.Cards.size() >= EventPoker::UserCardNum || table.Cards.empty())
        DealNewHand(table);
    return table;
}

// Grants the stake times the hand's multiplier. This is calculated in single precision, so that the client's result
// page shows the same number.
void Showdown(Call& call, const EventMaster* event, const PokerTable& table, Ledger& ledger)
{
    const PokerHandCategory hand = EventPoker::BestHand(table.Cards).first;
    const int chips = Truncate(PokerCoinMultiplierMaster::Get(hand)->Multiplier * static_cast<float>(table.Stake));
    ledger.GrantStock(event->StockId, chips);
    if (const auto* aggregation = event->GetAggregation(EventAggregationType::EngineSpecific))
        EventBook(call, event).Add(aggregation, chips, ledger);
    call.Report(Progress::PokerHandMade{event->Id, std::to_underlying(hand)});
}

EventKind::Data ShowTable(Call& call, const EventMaster* event)
{
    const PokerTable& table = TableOf(call, event);
    const auto data = std::make_shared<EventPokerData>();
    data->DrawCards = table.Cards;
    data->TotalPoint = table.Stake;
    return data;
}

// After each live except a rehearsal, deals a card, and adds the live's points to the stake. Each complete group of
// friends among the characters on the cards adds further points, but only once per hand.
EventKind::Data DealAfterLive(Call& call, const EventMaster* event, const EventLive& live)
{
    if (live.IsRehearsal)
        return ShowTable(call, event);
    PokerTable& table = TableOf(call, event);
    Deal(table.Cards);
    int staked = live.Points;
    for (const PokerCharacterHandMaster* friends : EventPoker::CalculateCharacterHands(table.Cards))
        staked += friends->CoinAmount;
    table.Stake += staked;

    const auto data = std::make_shared<EventPokerData>();
    data->DrawCards = table.Cards;
    data->TotalPoint = table.Stake;
    data->ResultGetPoint = staked;
    data->IsFlipCard = true;
    if (table.Cards.size() == EventPoker::UserCardNum)
        Showdown(call, event, table, live.Finished.Gains);
    return data;
}

EventPokerFoldResponse Fold(Call& call, int eventId)
{
    const EventMaster* event = RunningEvent(eventId, EventType::Poker);
    Require(event->IsOpeningTerm(), ApiStatusCode::TermsNotValid);
    SpendStamina(call, EventPokerFoldResponse::FoldVoltageUseCount);
    PokerTable& table = TableOf(call, event);
    DealNewHand(table);
    return {.DrawCards = table.Cards, .Voltage = Player::Data->Voltage};
}

const EventKind poker(EventType::Poker, ShowTable, DealAfterLive);

const Service service([](Routes& routes) { routes.On(IEventPokerService::PokerFoldAsync, Fold); });

} // namespace

} // namespace Server
