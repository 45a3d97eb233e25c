#include "core/Strings.h"
#include "master/events/BingoMasters.h"
#include "server/calls/CommandWords.h"
#include "server/calls/Routes.h"
#include "server/events/EventKind.h"
#include "server/players/Ledger.h"
#include "server/progress/Progress.h"
#include "server/system/ChangeTurn.h"
#include "server/system/Secrets.h"
#include "shared/api/IEventBingoService.h"
#include "shared/logic/EventBingo.h"

#include <numeric>

namespace Server {

using namespace Shared::Services;
using Shared::Logic::EventBingo;

namespace {

constexpr int CellCount = 24;

// The part of a player's bingo game that is not sent to the client.
struct BingoDrum {
    Bytes Balls; // the balls that are not drawn yet; the last element is drawn next
    Date Turn;   // the start date of the event's turn; each turn begins again with card number 1
    // By start date of the turn: the cards and balls of other turns.
    OrderedMap<Date, BingoModel> OtherCards;
    OrderedMap<Date, Bytes> OtherBalls;

    static const RecordTable<BingoDrum>& Describe()
    {
        static const RecordTable<BingoDrum> table{
            "BingoDrum",
            {0, "Balls", &BingoDrum::Balls},
            {1, "Turn", &BingoDrum::Turn},
            {2, "OtherCards", &BingoDrum::OtherCards},
            {3, "OtherBalls", &BingoDrum::OtherBalls},
        };
        return table;
    }
};

struct BingoCards {
    OrderedMap<int, BingoModel> ByEvent;
    OrderedMap<int, BingoDrum> Drums; // by event id

    static const RecordTable<BingoCards>& Describe()
    {
        static const RecordTable<BingoCards> table{
            "BingoCards", {0, "ByEvent", &BingoCards::ByEvent}, {1, "Drums", &BingoCards::Drums}};
        return table;
    }
};

Bytes ShuffledBalls()
{
    Bytes balls(EventBingo::BingoMaxNumber);
    std::iota(balls.begin(), balls.end(), 1);
    UnpredictableRandom().Shuffle(balls);
    return balls;
}

struct BingoPlay {
    BingoModel& Card;
    BingoDrum& Drum;

    // Replaces the card with a new one. Points that were not enough for another ball are kept.
    void DealNextCard()
    {
        Bytes numbers = ShuffledBalls();
        numbers.resize(CellCount);
        Card = {.Numbers = std::move(numbers),
                .CardNumber = Card.CardNumber + 1,
                .RemainingBingoBallNum = EventBingo::BingoMaxNumber,
                .RestPoint = Card.RestPoint};
        Drum.Balls = ShuffledBalls();
    }

    bool IsComplete() const
    {
        return std::ranges::all_of(Card.Numbers, [](int number) { return number == 0; });
    }
};

// Returns the user's card for the event's current turn. A complete card is replaced by a new one.
BingoPlay CurrentPlay(Call& call, std::int64_t userId, const EventMaster* event)
{
    auto& cards = call.RecordOf<BingoCards>(userId);
    BingoPlay play{cards.ByEvent[event->Id], cards.Drums[event->Id]};
    if (const Date former = std::exchange(play.Drum.Turn, event->StartDate); former != event->StartDate) {
        ChangeTurn(former, event->StartDate, play.Card, play.Drum.OtherCards);
        ChangeTurn(former, event->StartDate, play.Drum.Balls, play.Drum.OtherBalls);
    }
    if (play.IsComplete())
        play.DealNextCard();
    return play;
}

BingoPlay CurrentPlay(Call& call, std::int64_t userId, int eventId)
{
    return CurrentPlay(call, userId, RunningEvent(eventId, EventType::Bingo));
}

BingoModel GiveUpCard(Call& call, int eventId)
{
    BingoPlay play = CurrentPlay(call, call.UserId(), eventId);
    Require(!EventBingo::CheckBingo(play.Card.Numbers).Bingo.empty(), ApiStatusCode::BadRequest);
    play.DealNextCard();
    return play.Card;
}

// Grants a random reward of this category that the card still has. Does nothing if there is none.
void DrawReward(BingoModel& card, BingoRewardCategory category, BingoLottery& lottery, Ledger& ledger)
{
    const int phase = EventBingo::GetBingoCardMaster(card.CardNumber)->RewardPhaseId;
    std::vector<const BingoRewardMaster*> box;
    for (const BingoRewardMaster* row : BingoRewardMaster::GetList())
        if (row->RewardPhaseId == phase && row->Category == category)
            box.insert(box.end(), std::max(0, row->MaxAmount - card.GotRewards[row->Id]), row);
    if (box.empty())
        return;
    const BingoRewardMaster* drawn = DrawFrom(box);
    ++card.GotRewards[drawn->Id];
    ++lottery.Rewards[drawn->Id];
    ledger.Grant(drawn->ToReward());
}

// Opens the cell with the ball's number, if the card has one, and grants the rewards for it. Returns how many lines
// this has completed.
int OpenBall(BingoModel& card, std::uint8_t ball, BingoLottery& lottery, Ledger& ledger)
{
    const auto cell = std::ranges::find(card.Numbers, ball);
    if (cell == card.Numbers.end())
        return 0;
    const auto before = EventBingo::CheckBingo(card.Numbers).Bingo.size();
    *cell = 0;
    const auto lines = static_cast<int>(EventBingo::CheckBingo(card.Numbers).Bingo.size() - before);
    DrawReward(card, BingoRewardCategory::Hit, lottery, ledger);
    for (int line = 0; line < lines; ++line)
        DrawReward(card, BingoRewardCategory::Bingo, lottery, ledger);
    return lines;
}

EventKind::Data ShowCard(Call& call, const EventMaster* event)
{
    const auto data = std::make_shared<EventBingoData>();
    data->BingoModel = CurrentPlay(call, call.UserId(), event).Card;
    return data;
}

// Draws as many balls as the player's points pay for, until the card is full. The remaining points count for the next
// ball or card. The client shows the draw ball by ball, so the reply has the card as it was before the draw. Only
// RestPoint, the remaining points, already has the value after the draw.
EventKind::Data DrawBalls(Call& call, const EventMaster* event, const EventLive& live)
{
    const auto data = std::make_shared<EventBingoData>();
    BingoPlay play = CurrentPlay(call, call.UserId(), event);
    play.Card.RestPoint += live.Points;
    data->BingoModel = play.Card;

    BingoLottery lottery;
    int lines = 0;
    const int price = EventBingo::GetBingoCardMaster(play.Card.CardNumber)->LotNumberNeedPoint;
    while (play.Card.RestPoint >= price && !play.Drum.Balls.empty() && !play.IsComplete()) {
        play.Card.RestPoint -= price;
        --play.Card.RemainingBingoBallNum;
        const std::uint8_t ball = play.Drum.Balls.back();
        play.Drum.Balls.pop_back();
        lottery.BallNumbers.push_back(ball);
        lines += OpenBall(play.Card, ball, lottery, live.Finished.Gains);
    }
    data->BingoModel.RestPoint = play.Card.RestPoint;
    if (play.IsComplete()) {
        DrawReward(play.Card, BingoRewardCategory::Complete, lottery, live.Finished.Gains);
        play.DealNextCard();
    }
    if (!lottery.BallNumbers.empty())
        data->Lottery = std::move(lottery);
    if (lines > 0)
        call.Report(Progress::BingoLinesCompleted{event->Id, lines});
    return data;
}

std::string OpenCells(Call& call, const CommandWords& words)
{
    Expect(words.size() == 3);
    BingoModel& card = CurrentPlay(call, ExpectUser(call, words[0]), Expect(ParseInt(words[1]))).Card;
    std::fill_n(card.Numbers.begin(), std::clamp(Expect(ParseInt(words[2])), 0, CellCount), 0);
    return {};
}

const EventKind bingo(EventType::Bingo, ShowCard, DrawBalls);

const Service eventBingoService([](Routes& routes) {
    routes.On(IEventBingoService::GetBingoCardAsync,
              [](Call& call, int eventId) { return CurrentPlay(call, call.UserId(), eventId).Card; });
    routes.On(IEventBingoService::UpdateBingoCardAsync, GiveUpCard);
    routes.Command("bingo USER EVENT COUNT: opens the first COUNT cells of the player's bingo card, without rewards",
                   OpenCells);
});

} // namespace
} // namespace Server
