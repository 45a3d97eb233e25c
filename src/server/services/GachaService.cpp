#include "master/gacha/GachaMaster.h"
#include "server/calls/Routes.h"
#include "server/players/GachaBook.h"
#include "server/players/Ledger.h"
#include "server/players/TutorialProgress.h"
#include "server/progress/Progress.h"
#include "server/services/HomeNews.h"
#include "server/system/Secrets.h"
#include "shared/Player.h"
#include "shared/api/IGachaService.h"
#include "shared/helpers/Collections.h"
#include "shared/logic/ChosenReward.h"
#include "shared/logic/GachaRates.h"
#include "shared/logic/WeightRandomTable.h"

namespace Server {

using Orvel::Extensions::GetOrDefault;

using namespace Shared::Logic;
using namespace Shared::Objects;
using namespace Shared::Services;

namespace {

// Tells what each card will become when the cards are granted in this order, for example a spare copy. The Ledger,
// which grants them, must come to the same result.
std::vector<GachaCard> PredictOutcomes(const std::vector<int>& cardIds)
{
    using enum GachaCardStatus;
    const auto becomes = [](const CardMaster* card, int held) {
        if (held == 0)
            return NewCard;
        if (held <= card->MaxStackCount())
            return AddDuplicate;
        return card->MaxStackCount() > 0 && card->GetCommonCardStackStock() ? RoyalStock : DuplicateNone;
    };
    OrderedMap<int, int> copies;
    std::vector<GachaCard> foreseen;
    for (const int id : cardIds) {
        const auto owned = Player::FindCard(id);
        const int held = (owned ? 1 + owned->StackCount + owned->DuplicateCardCount() : 0) + copies[id]++;
        foreseen.push_back({id, becomes(CardMaster::Get(id), held)});
    }
    return foreseen;
}

const GachaDrawMaster* KnownDraw(int drawId)
{
    const GachaDrawMaster* draw = GachaDrawMaster::GetOrDefault(drawId);
    // A draw that is over may have been removed from the tables while the player still had it on the screen. BadRequest
    // would send the client to the title screen, so the status is TermsNotValid.
    Require(draw != nullptr, ApiStatusCode::TermsNotValid);
    return draw;
}

GachaRates::Roulettes Roulettes(const std::vector<int>& ids)
{
    GachaRates::Roulettes roulettes;
    for (const int id : ids)
        roulettes.push_back(GachaRouletteMaster::Get(id));
    return roulettes;
}

// Carries out a call that draws cards from a gacha, or that keeps one set of cards from an audition.
class Drawing {
public:
    Drawing(Call& call, const GachaDrawMaster* draw)
        : _call(call), _draw(draw), _gacha(draw->Gacha()), _book(GachaBook::Of(call)), _ledger(call)
    {
        Require(_book.IsRunning(_gacha, call.Now()), ApiStatusCode::TermsNotValid);
    }

    // Some items can pay for several draws at once. For these, `count` is the number of items that the player pays. For
    // all other items, only one draw is possible, and `count` must be 1.
    GachaResponse Draw(int count)
    {
        const bool hasChoice = _draw->Stock()->ConsumeAmount > 0 && _draw->StockAmount > 0;
        Require(hasChoice ? count > 0 && count <= _draw->Stock()->ConsumeAmount && count % _draw->StockAmount == 0
                          : count == 1,
                ApiStatusCode::BadRequest);
        const int times = hasChoice ? count / _draw->StockAmount : 1;
        RequireOpen(times);

        const std::vector<int> won = std::exchange(_book.RouletteIds[_gacha->Id], {});
        std::vector<int> cardIds;
        for (int time = 0; time < times; ++time)
            AddDrawnCards(cardIds, Roulettes(won));
        // Only draws with a limit are counted. If the client got a count for any other draw, it would treat the draw as
        // used up.
        if (_draw->DrawLimit > 0)
            _book.Count(_draw, times, _call.Now());

        GachaResponse reply = HandOver(std::move(cardIds), times);
        reply.LimitCount = _book.DrawnCount(_draw, _call.Now());
        TurnRoulette(won, reply);
        return Finished(std::move(reply));
    }

    // Draws one more set of cards for an audition. The player will keep only one of the sets, so nothing is paid or
    // granted yet.
    GachaResponse AddCandidates(int count)
    {
        GachaBook::Audition& audition = _book.Auditions[_gacha->Id];
        RequireAuditionOpen();
        Require(count == 1, ApiStatusCode::BadRequest);
        Require(std::ssize(audition.Candidates) < _draw->DrawLimit, ApiStatusCode::LimitExceed);
        AddDrawnCards(audition.Candidates.emplace_back(), {});

        GachaResponse reply;
        for (const auto& cardIds : audition.Candidates)
            reply.AuditionCards.push_back(PredictOutcomes(cardIds));
        reply.DrawCards = reply.AuditionCards.back();
        return reply;
    }

    GachaResponse KeepCandidates(int sequence)
    {
        GachaBook::Audition& audition = _book.Auditions[_gacha->Id];
        RequireAuditionOpen();
        Require(sequence >= 0 && sequence < std::ssize(audition.Candidates), ApiStatusCode::BadRequest);
        Require(_gacha->IsTutorial() || std::ssize(audition.Candidates) >= _draw->DrawLimit,
                ApiStatusCode::ConditionNotSatisfied);
        std::vector<int> cardIds = std::move(audition.Candidates[sequence]);
        audition = {.KeptCount = _book.KeptCount(_gacha) + 1, .Latest = _call.Now()};
        return Finished(HandOver(std::move(cardIds), 1));
    }

private:
    void RequireOpen(int times) const
    {
        const auto tooMany = _draw->IsResetLimitEveryday ? ApiStatusCode::DailyLimitExceed : ApiStatusCode::LimitExceed;
        Require(_draw->DrawLimit == 0 || _book.DrawnCount(_draw, _call.Now()) + times <= _draw->DrawLimit, tooMany);
        Require(_book.IsReached(_draw, _call.Now()), ApiStatusCode::ConditionNotSatisfied);
    }

    void RequireAuditionOpen() const
    {
        Require(_gacha->Type == GachaType::Audition, ApiStatusCode::BadRequest);
        Require(_gacha->StepLoopCount == 0 || _book.KeptCount(_gacha) < _gacha->StepLoopCount,
                ApiStatusCode::LimitExceed);
    }

    void AddDrawnCards(std::vector<int>& cardIds, const GachaRates::Roulettes& won)
    {
        for (std::size_t table = 0; table < _draw->DrawAmounts.size(); ++table) {
            if (_draw->DrawAmounts[table] <= 0)
                continue;
            const GachaRates rates = GachaRates::OfTable(*_gacha, table, won);
            for (int count = 0; count < _draw->DrawAmounts[table]; ++count)
                cardIds.push_back(rates.Draw(_random)->Id);
        }
    }

    GachaResponse HandOver(std::vector<int> cardIds, int times)
    {
        _ledger.Spend(_draw->StockPrimaryKey, _draw->StockAmount * times);
        if (_gacha->BonusStockId != 0)
            _ledger.GrantStock(_gacha->BonusStockId, _draw->StockAmount * times);
        FillGauges(cardIds);

        GachaResponse reply{.DrawCards = PredictOutcomes(cardIds)};
        for (const GachaCard& card : reply.DrawCards) {
            _ledger.Grant({RewardCategory::Card, card.CardId, 1});
            if (card.Status != GachaCardStatus::NewCard)
                GrantPickUpBonus(card.CardId, reply);
        }
        _call.Report(Progress::CardsDrawn{_gacha->Id, static_cast<int>(cardIds.size())});
        if (_gacha->IsTutorial())
            ReachTutorialPhase(TutorialPhase::FinishGacha);
        return reply;
    }

    // Counts the drawn cards in SelectBonusCounts and BonusCounts, if the gacha uses them. When BonusCounts reaches its
    // maximum, the draw gets a bonus card, and in some gachas another one before that. Bonus cards are not counted. The
    // count can already be above the maximum, because an update may have lowered the maximum.
    void FillGauges(std::vector<int>& cardIds)
    {
        const std::size_t drawn = cardIds.size();
        if (_gacha->SelectBonusMaxValue > 0)
            _book.SelectBonusCounts[_gacha->Id] += static_cast<int>(drawn);
        const auto [halfway, last] =
            std::ranges::minmax({_gacha->SubBonus(), _gacha->MainBonus()}, {}, &GachaBonusMaster::MaxValue);
        if (last->MaxValue <= 0)
            return;
        const auto give = [&](const GachaBonusMaster* bonus) {
            cardIds.push_back(GachaRates::OfBonus(*_gacha, *bonus).Draw(_random)->Id);
        };
        int& count = _book.BonusCounts[_gacha->Id];
        for (std::size_t index = 0; index < drawn; ++index) {
            ++count;
            if (halfway->MaxValue > 0 && count >= halfway->MaxValue && _book.HalfwayBonuses.insert(_gacha->Id))
                give(halfway);
            if (count >= last->MaxValue) {
                give(last);
                count -= last->MaxValue;
                _book.HalfwayBonuses.erase(_gacha->Id);
            }
        }
    }

    void GrantPickUpBonus(int cardId, GachaResponse& reply)
    {
        if (!_gacha->HasPickUpDuplicateBonus || std::ranges::count(_gacha->PickUpCardsPrimaryKey, cardId) == 0)
            return;
        for (std::size_t index = 0; index < _gacha->PickUpDuplicateBonusStockIds.size(); ++index) {
            const Reward bonus{RewardCategory::Stock, _gacha->PickUpDuplicateBonusStockIds[index],
                               _gacha->PickUpDuplicateBonusStockAmounts.at(index)};
            _ledger.Grant(bonus);
            reply.PickupMemberDuplicateBonuses.push_back(bonus);
        }
    }

    // Players collect the effects that they win on the roulette from step to step. If this step has a roulette, the
    // player wins one more effect. Otherwise, all collected effects are used up, and the items among them are granted.
    void TurnRoulette(std::vector<int> won, GachaResponse& reply)
    {
        const GachaRates::Roulettes targets = _draw->RouletteTargets();
        if (targets.empty()) {
            for (const GachaRouletteMaster* effect : Roulettes(won))
                if (effect->IsStock())
                    _ledger.GrantStock(effect->TargetId, effect->EffectValue);
            return;
        }
        std::vector<int> rates;
        for (std::size_t index = 0; index < targets.size(); ++index) {
            const int limit = targets[index]->DrawLimit;
            const bool isUsedUp = limit > 0 && std::ranges::count(won, targets[index]->Id) >= limit;
            rates.push_back(isUsedUp ? 0 : _draw->RouletteRates.at(index));
        }
        // Every step must win something. If all effects have been won as often as allowed, the limits are ignored.
        if (std::ranges::max(rates) == 0)
            rates = _draw->RouletteRates;
        reply.RouletteId = WeightRandomTable(targets, std::move(rates)).Get(_random)->Id;
        won.push_back(reply.RouletteId);
        _book.RouletteIds[_gacha->Id] = std::move(won);
    }

    GachaResponse Finished(GachaResponse reply)
    {
        const Inventory& changes = *_ledger.Changes();
        for (const auto& [id, card] : changes.Cards)
            reply.Cards.push_back(card);
        reply.Stocks = changes.Stocks;
        reply.DuplicateCards = changes.DuplicateCards;
        reply.BonusCount = GetOrDefault(_book.BonusCounts, _gacha->Id);
        reply.SelectBonusCount = GetOrDefault(_book.SelectBonusCounts, _gacha->Id);
        return reply;
    }

    Call& _call;
    const GachaDrawMaster* _draw;
    const GachaMaster* _gacha;
    GachaBook& _book;
    Ledger _ledger;
    Random _random = UnpredictableRandom();
};

GachaResponse DrawGacha(Call& call, int drawId, int count)
{
    const GachaDrawMaster* draw = KnownDraw(drawId);
    const bool isAudition = draw->Gacha()->Type == GachaType::Audition;
    return isAudition ? Drawing(call, draw).AddCandidates(count) : Drawing(call, draw).Draw(count);
}

GachaResponse SelectAudition(Call& call, int drawId, int sequence)
{
    return Drawing(call, KnownDraw(drawId)).KeepCandidates(sequence);
}

std::vector<std::vector<GachaCard>> GetAuditionCards(Call& call, int drawId)
{
    std::vector<std::vector<GachaCard>> all;
    if (const auto* audition = GachaBook::Of(call).Auditions.Find(KnownDraw(drawId)->GachaPrimaryKey))
        std::ranges::transform(audition->Candidates, std::back_inserter(all), PredictOutcomes);
    return all;
}

GachaSelectBonusResponse SelectBonus(Call& call, int gachaId, std::optional<int> cardId, std::optional<int> rewardId)
{
    const GachaMaster* gacha = GachaMaster::GetOrDefault(gachaId);
    Require(gacha != nullptr, ApiStatusCode::TermsNotValid);
    Require(cardId.has_value() != rewardId.has_value(), ApiStatusCode::BadRequest);
    const auto& choices = cardId ? gacha->SelectBonusCardsPrimaryKey : gacha->SelectBonusRewardsPrimaryKey;
    Require(std::ranges::count(choices, cardId ? *cardId : *rewardId) > 0, ApiStatusCode::BadRequest);

    // The gacha's term is not checked: a bonus that was earned with draws can still be chosen after the gacha has
    // ended.
    int& count = GachaBook::Of(call).SelectBonusCounts[gachaId];
    Require(gacha->SelectBonusMaxValue > 0 && count >= gacha->SelectBonusMaxValue, ApiStatusCode::ValueNotEnough);

    const Reward choice = cardId ? Player::GetCardReward(*cardId) : ChosenReward(RewardMaster::Get(*rewardId));
    Require(choice.Num > 0, ApiStatusCode::RewardLimitExceed);
    Ledger ledger(call);
    ledger.Grant(choice);
    count -= gacha->SelectBonusMaxValue;
    return {count, ledger.Changes()};
}

const HomeNews homeNews([](Call& call, HomeDataResponse& home) {
    GachaBook& book = GachaBook::Of(call);
    home.GachaOverrideEndDate = book.OverrideEndDates(call.Now());
    home.Notifications[HomeNotificationType::FreeGacha] = book.FreeDrawCount(call.Now());
});

const Service service([](Routes& routes) {
    routes.On(IGachaService::GetStatusAsync, [](Call& call) { return GachaBook::Of(call).Status(call.Now()); });
    routes.On(IGachaService::DrawGachaAsync, DrawGacha);
    routes.On(IGachaService::GetAuditionCardsAsync, GetAuditionCards);
    routes.On(IGachaService::SelectAuditionAsync, SelectAudition);
    routes.On(IGachaService::SelectBonusAsync, SelectBonus);
    // For the console command `veteran`: after one more draw of ten cards, the gauges of each gacha are full.
    routes.ForVeterans([](Call& call) {
        for (const GachaMaster* gacha : GachaMaster::GetList()) {
            if (gacha->SelectBonusMaxValue > 10)
                GachaBook::Of(call).SelectBonusCounts[gacha->Id] = gacha->SelectBonusMaxValue - 10;
            if (gacha->MainBonus()->MaxValue > 10) {
                GachaBook::Of(call).BonusCounts[gacha->Id] = gacha->MainBonus()->MaxValue - 10;
                GachaBook::Of(call).HalfwayBonuses.insert(gacha->Id);
            }
        }
    });
});

} // namespace

} // namespace Server
