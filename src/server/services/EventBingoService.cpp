#include "core/Strings.h"
#include "master/events/EventMaster.h"
#include "server/calls/Routes.h"
#include "server/players/Accounts.h"
#include "server/system/Secrets.h"
#include "shared/api/IEventBingoService.h"
#include "shared/logic/EventBingo.h"

#include <numeric>

namespace Server {

using namespace Shared::Services;
using Shared::Logic::EventBingo;

namespace {

constexpr int CellCount = 24;

struct BingoCards {
    OrderedMap<int, BingoModel> ByEvent;

    static const RecordTable<BingoCards>& Describe()
    {
        static const RecordTable<BingoCards> table{"BingoCards", {0, "ByEvent", &BingoCards::ByEvent}};
        return table;
    }
};

// Points that have not made a ball yet are kept.
void DealNextCard(BingoModel& card)
{
    Bytes numbers(EventBingo::BingoMaxNumber);
    std::iota(numbers.begin(), numbers.end(), 1);
    UnpredictableRandom().Shuffle(numbers);
    numbers.resize(CellCount);
    card = {.Numbers = std::move(numbers),
            .CardNumber = card.CardNumber + 1,
            .RemainingBingoBallNum = EventBingo::BingoMaxNumber,
            .RestPoint = card.RestPoint};
}

BingoModel& CurrentCard(Call& call, std::int64_t userId, int eventId)
{
    const EventMaster* event = EventMaster::GetOrDefault(eventId);
    Require(event && event->Type == EventType::Bingo, ApiStatusCode::BadRequest);
    Require(event->IsValidTerm(), ApiStatusCode::TermsNotValid);

    BingoModel& card = call.RecordOf<BingoCards>(userId).ByEvent[eventId];
    if (std::ranges::all_of(card.Numbers, [](int number) { return number == 0; }))
        DealNextCard(card);
    return card;
}

BingoModel GiveUpCard(Call& call, int eventId)
{
    BingoModel& card = CurrentCard(call, call.UserId(), eventId);
    Require(!EventBingo::CheckBingo(card.Numbers).Bingo.empty(), ApiStatusCode::BadRequest);
    DealNextCard(card);
    return card;
}

std::string OpenCells(Call& call, const std::vector<std::string>& words)
{
    const auto numberAt = [&](std::size_t index) { return ParseInt(words.at(index)).value_or(-1); };
    if (!Accounts(call.Store()).Exists(numberAt(0)))
        throw std::invalid_argument("no such user");
    std::fill_n(CurrentCard(call, numberAt(0), numberAt(1)).Numbers.begin(), std::clamp(numberAt(2), 0, CellCount), 0);
    return "opened";
}

// Lives draw no balls yet, for none is counted for an event.
const Service eventBingoService([](Routes& routes) {
    routes.On(IEventBingoService::GetBingoCardAsync,
              [](Call& call, int eventId) { return CurrentCard(call, call.UserId(), eventId); });
    routes.On(IEventBingoService::UpdateBingoCardAsync, GiveUpCard);
    routes.Command("bingo USER EVENT COUNT: opens the first so many cells of the card, without rewards", OpenCells);
});

} // namespace
} // namespace Server
