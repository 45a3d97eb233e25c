#include "master/gacha/GachaMaster.h"
#include "master/testing/FillTable.h"
#include "server/players/GachaBook.h"
#include "server/testing/OnePlayerTest.h"
#include "shared/Player.h"
#include "shared/api/IGachaService.h"
#include "shared/api/IHomeService.h"
#include "shared/logic/GachaRates.h"

#include <cmath>
#include <numeric>

namespace Server {
namespace {

using namespace Shared::Objects;
using namespace Shared::Services;
using Shared::Logic::GachaRates;
using enum ApiStatusCode;
using enum GachaCardStatus;
using testing::ElementsAre;
using testing::ElementsAreArray;
using testing::Pair;

class GachaServiceTest : public OnePlayerTest {
protected:
    static constexpr int Diamond = StockMaster::FreeDiamondId, Shell = StockMaster::SoundShellId, Ticket = 901;
    // Ids of draws in the game's own tables.
    static constexpr int Single = 102, TenTimes = 103, ByTicket = 104, Free = 105;
    static constexpr int FirstStep = 201, SecondStep = 202, LastStep = 203, Audition = 301, Tutorial = 401;
    static constexpr int NewcomersFree = 602;

    GachaServiceTest() { Give(Diamond, 100'000); }

    void Give(int stockId, int amount) { _server.RunCommand(fmt::format("give 1 Stock {} {}", stockId, amount)); }
    int Held(int stockId) { return RecordOf(1)->Inventory.Stocks[stockId]; }
    GachaResponse Draw(int drawId, int count = 1) { return _device.Call(IGachaService::DrawGachaAsync, drawId, count); }
    void EndTutorial()
    {
        AsUser(1, [](Call&) { Player::Data->TutorialPhase = TutorialPhase::FinishBeginning; });
    }
    GachaStatus Status() { return _device.Call(IGachaService::GetStatusAsync); }

    // Puts this card in place of all others in the lists from which gachas draw, so that every draw gives this card.
    static void DrawOnly(int cardId)
    {
        EditTable<GachaTableMaster>([cardId](auto& rows) {
            for (auto& row : rows)
                row.CardId = cardId;
        });
    }

    static std::vector<GachaCardStatus> StatusesOf(const std::vector<GachaCard>& cards)
    {
        std::vector<GachaCardStatus> statuses;
        for (const GachaCard& card : cards)
            statuses.push_back(card.Status);
        return statuses;
    }
};

TEST_F(GachaServiceTest, EveryGachaCanBeDrawnWhenItRuns)
{
    EditTable<GachaMaster>([](std::vector<GachaMaster>& gachas) {
        for (GachaMaster& gacha : gachas) {
            gacha.StartDate = std::min(gacha.StartDate, StartTime);
            gacha.EndDate = Date::Max();
        }
    });
    AsUser(1, [](Call&) { Player::Data->TutorialPhase = TutorialPhase::FinishUnitStory; });
    for (const GachaDrawMaster* draw : GachaDrawMaster::GetList()) {
        SCOPED_TRACE(draw->Id);
        const auto cardCount = std::accumulate(draw->DrawAmounts.begin(), draw->DrawAmounts.end(), 0);
        const int price = std::max(draw->StockAmount, 1);
        // The next step of a step gacha opens only when this one has been drawn as often as possible.
        for (int time = 0; time < std::max(draw->DrawLimit, 1); ++time) {
            Give(draw->StockPrimaryKey, price);
            EXPECT_GE(Draw(draw->Id, draw->Stock()->ConsumeAmount > 0 ? price : 1).DrawCards.size(), cardCount);
        }
    }
    EXPECT_EQ(RecordOf(1)->TutorialPhase, TutorialPhase::FinishGacha);
}

TEST_F(GachaServiceTest, ADrawOfTenGuaranteesAThreeStarCard)
{
    constexpr int ThreeStars = 3;
    for (const GachaDrawMaster* draw : GachaDrawMaster::GetList()) {
        if (std::accumulate(draw->DrawAmounts.begin(), draw->DrawAmounts.end(), 0) < 10)
            continue;
        bool keepsPromise = false;
        for (std::size_t group = 0; group < draw->DrawAmounts.size(); ++group) {
            const GachaTableRateMaster* rates = draw->Gacha()->TableRates()[group];
            int below = 0;
            for (std::size_t slot = 0; slot < rates->Rates.size(); ++slot)
                below += rates->RarityIds[slot] < ThreeStars ? rates->Rates[slot] : 0;
            keepsPromise = keepsPromise || (draw->DrawAmounts[group] > 0 && below == 0);
        }
        EXPECT_TRUE(keepsPromise) << draw->Id;
    }
}

TEST_F(GachaServiceTest, EveryFieldOfARouletteHasTheSameChance)
{
    for (const GachaDrawMaster* draw : GachaDrawMaster::GetList())
        EXPECT_EQ(std::set(draw->RouletteRates.begin(), draw->RouletteRates.end()).size(),
                  draw->RouletteTargets().empty() ? 0 : 1)
            << draw->Id;
}

TEST_F(GachaServiceTest, CardsAreDrawnAccordingToTheirRates)
{
    constexpr int Draws = 100'000;
    const GachaMaster* gacha = GachaMaster::Get(2);
    const GachaRates rates = GachaRates::OfTable(*gacha, 2, {GachaRouletteMaster::Get(1), GachaRouletteMaster::Get(2)});
    std::map<const CardMaster*, int> counts;
    Random random(1);
    for (int draw = 0; draw < Draws; ++draw)
        ++counts[rates.Draw(random)];

    const auto chances = rates.Chances();
    EXPECT_EQ(counts.size(), chances.size());
    const float total = std::accumulate(chances.begin(), chances.end(), 0.f,
                                        [](float sum, const auto& chance) { return sum + chance.Value; });
    for (const auto& [card, value] : chances) {
        const float expected = Draws * value / total;
        EXPECT_NEAR(counts[card], expected, 5 * std::sqrt(expected)) << card->CardName;
    }
}

TEST_F(GachaServiceTest, ARepeatedDrawRequestIsChargedOnce)
{
    const int diamonds = Held(Diamond);
    const GachaResponse reply = Draw(TenTimes);
    const auto after = RecordOf(1);
    EXPECT_EQ(after->Inventory.Stocks[Diamond], diamonds - 3000);
    EXPECT_TRUE(DeepEquals(_device.Repeat(IGachaService::DrawGachaAsync), reply));
    EXPECT_TRUE(DeepEquals(*RecordOf(1), *after));
}

TEST_F(GachaServiceTest, SurplusCopiesOfACardBecomeItems)
{
    constexpr int Card = 131001, Memory = 801;
    AsUser(1, [&](Call&) { Player::Data->Inventory.Cards.erase(Card); });
    DrawOnly(Card);
    const GachaResponse reply = Draw(TenTimes);
    EXPECT_THAT(StatusesOf(reply.DrawCards),
                ElementsAre(NewCard, AddDuplicate, AddDuplicate, AddDuplicate, AddDuplicate, RoyalStock, RoyalStock,
                            RoyalStock, RoyalStock, RoyalStock));
    EXPECT_THAT(reply.DuplicateCards, ElementsAre(Pair(Card, 4)));
    EXPECT_EQ(reply.Stocks.at(Memory), 5);
    EXPECT_EQ(reply.Stocks.at(Shell), Held(Shell));
    EXPECT_EQ(Held(Shell), 9 * CardMaster::Get(Card)->Rarity()->SealAmount);

    AsUser(1, [&](Call&) { Player::FindCard(Card)->StackCount = Player::Data->Inventory.DuplicateCards[Card] = 2; });
    const GachaResponse full = Draw(TenTimes);
    EXPECT_THAT(StatusesOf(full.DrawCards), testing::Each(RoyalStock));
    EXPECT_EQ(full.Stocks.at(Memory), 5 + 10);
}

TEST_F(GachaServiceTest, NothingChangesWhenADrawIsRefused)
{
    const auto& draw = IGachaService::DrawGachaAsync;
    Draw(Free);
    Draw(NewcomersFree);
    ExpectRefused(DailyLimitExceed, draw, Free, 1);
    ExpectRefused(TermsNotValid, draw, 999, 1);
    ExpectRefused(BadRequest, draw, Single, 0);
    ExpectRefused(BadRequest, draw, Single, -1);
    ExpectRefused(BadRequest, draw, Single, 2);
    ExpectRefused(StockNotEnough, draw, ByTicket, 1);
    ExpectRefused(BadRequest, draw, ByTicket, 11);
    ExpectRefused(ConditionNotSatisfied, draw, SecondStep, 1);
    AsUser(1, [](Call&) { Player::Data->TutorialPhase = TutorialPhase::None; });
    ExpectRefused(TermsNotValid, draw, Tutorial, 1);
    EXPECT_EQ(_device.Call(IHomeService::GetHomeDataAsync, {}).Notifications.at(HomeNotificationType::FreeGacha), 0);

    Pass(TimeSpan::FromDays(1));
    _device = DeviceOf(1);
    EXPECT_EQ(_device.Call(IHomeService::GetHomeDataAsync, {}).Notifications.at(HomeNotificationType::FreeGacha), 1);
    EXPECT_EQ(_device.StatusOf(draw, Free, 1), TestDevice::Accepted);
}

TEST_F(GachaServiceTest, TheHomeScreenAnnouncesAnAvailableFreeDraw)
{
    EditTable<GachaMaster>([](std::vector<GachaMaster>& gachas) {
        std::ranges::find(gachas, GachaType::Audition, &GachaMaster::Type)->StepLoopCount = 1;
    });
    EditTable<GachaDrawMaster>([](std::vector<GachaDrawMaster>& draws) {
        for (const int id : {LastStep, Audition})
            std::ranges::find(draws, id, &GachaDrawMaster::Id)->StockAmount = 0;
    });
    EndTutorial();
    const auto count = [this] {
        return _device.Call(IHomeService::GetHomeDataAsync, {}).Notifications.at(HomeNotificationType::FreeGacha);
    };
    Draw(Free);
    Draw(NewcomersFree);
    EXPECT_EQ(count(), 1) << "the audition must still count as a free draw";
    for (int set = 0; set < 3; ++set)
        Draw(Audition);
    _device.Call(IGachaService::SelectAuditionAsync, Audition, 0);
    Draw(FirstStep);
    EXPECT_EQ(count(), 0);
    Draw(SecondStep);
    EXPECT_EQ(count(), 1) << "the last step must count as a free draw";
}

TEST_F(GachaServiceTest, EarnedBonusesCanBeClaimedAfterTheGachaEnds)
{
    EditTable<GachaMaster>([](auto& rows) { rows[0].EndDate = StartTime; });
    AsUser(1, [](Call& call) { GachaBook::Of(call).SelectBonusCounts[1] = 149; });
    EXPECT_EQ(_device.StatusOf(IGachaService::DrawGachaAsync, Single, 1), TestDevice::Accepted);
    Pass(TimeSpan::FromSeconds(1));
    ExpectRefused(TermsNotValid, IGachaService::DrawGachaAsync, Single, 1);
    EXPECT_EQ(Status().SelectBonusCounts.at(1), 150);
    EXPECT_EQ(_device.Call(IGachaService::SelectBonusAsync, 1, 524001, std::nullopt).SelectBonusCount, 0);
}

TEST_F(GachaServiceTest, SeveralTicketsCanBeUsedInOneDraw)
{
    Give(Ticket, 7);
    EXPECT_EQ(Draw(ByTicket, 6).DrawCards.size(), 6u);
    EXPECT_EQ(Held(Ticket), 1);
}

TEST_F(GachaServiceTest, RoulettePrizesArriveWhenTheLastStepIsDrawn)
{
    EditTable<GachaDrawMaster>([](auto& rows) {
        for (auto& row : rows)
            if (!row.RouletteTargetsPrimaryKey.empty())
                row.RouletteTargetsPrimaryKey = {3}, row.RouletteRates = {1};
    });
    constexpr int Tape = 102;
    const int tapes = Held(Tape);
    EXPECT_EQ(Draw(FirstStep).RouletteId, 3);
    ExpectRefused(LimitExceed, IGachaService::DrawGachaAsync, FirstStep, 1);
    Draw(SecondStep);
    EXPECT_THAT(Status().RouletteIds.at(2), ElementsAre(3, 3));
    EXPECT_EQ(Held(Tape), tapes);

    EXPECT_EQ(Draw(LastStep).RouletteId, 0);
    EXPECT_EQ(Held(Tape), tapes + 10);
    EXPECT_TRUE(Status().RouletteIds.at(2).empty());
}

TEST_F(GachaServiceTest, ARouletteRepeatsItsEffectsWhenNoOthersAreLeft)
{
    EditTable<GachaRouletteMaster>([](std::vector<GachaRouletteMaster>& effects) { effects.at(0).DrawLimit = 1; });
    EditTable<GachaDrawMaster>([](std::vector<GachaDrawMaster>& draws) {
        for (GachaDrawMaster& draw : draws)
            if (!draw.RouletteTargetsPrimaryKey.empty())
                draw.RouletteTargetsPrimaryKey = {1}, draw.RouletteRates = {1};
    });
    Draw(FirstStep);
    EXPECT_EQ(Draw(SecondStep).RouletteId, 1);
    EXPECT_THAT(Status().RouletteIds.at(2), ElementsAre(1, 1));
}

TEST_F(GachaServiceTest, CompletedStepsCanBeDrawnAgainInTheNextMonth)
{
    const auto& draw = IGachaService::DrawGachaAsync;
    const auto goTo = [this](Date date) {
        _server.Clock().SetDate(date);
        _device = DeviceOf(1);
    };
    Draw(FirstStep);
    Draw(SecondStep);

    goTo({2025, 5, 3});
    ExpectRefused(LimitExceed, draw, FirstStep, 1);
    EXPECT_EQ(Status().RouletteIds.at(2).size(), 2);
    Draw(LastStep);

    goTo({2025, 6, 1, 5, 59});
    for (const int step : {FirstStep, SecondStep, LastStep})
        ExpectRefused(LimitExceed, draw, step, 1);
    goTo({2025, 6, 1, 6});
    EXPECT_TRUE(Status().LimitCounts.empty());
    ExpectRefused(ConditionNotSatisfied, draw, LastStep, 1);
    EXPECT_EQ(Draw(FirstStep).LimitCount, 1);
    EXPECT_THAT(Status().LimitCounts, ElementsAre(Pair(FirstStep, 1)));
    ExpectRefused(LimitExceed, draw, FirstStep, 1);
    ExpectRefused(ConditionNotSatisfied, draw, LastStep, 1);
    Draw(SecondStep);
    Draw(LastStep);
}

TEST_F(GachaServiceTest, AGachaEndsForAPlayerWithoutRemainingDraws)
{
    constexpr int Daily = 1, Steps = 2, AuditionGacha = 3, Newcomers = 6, Form = 904;
    EndTutorial();
    const auto endsEarly = [this] {
        std::vector<int> ids;
        for (const auto& [id, endDate] : Status().OverrideEndDate)
            if (endDate < StartTime)
                ids.push_back(id);
        return ids;
    };
    Give(StockMaster::PaidDiamondId, 100);
    for (const int draw : {601, NewcomersFree, 101, Free, FirstStep, SecondStep, LastStep})
        Draw(draw);
    EXPECT_THAT(endsEarly(), ElementsAre(Steps));
    EditTable<GachaMaster>([&](std::vector<GachaMaster>& gachas) {
        std::ranges::find(gachas, AuditionGacha, &GachaMaster::Id)->StepLoopCount = 30;
    });
    AsUser(1, [&](Call& call) { GachaBook::Of(call).Auditions[AuditionGacha].KeptCount = 29; });
    Give(Form, 1);
    for (int set = 0; set < 3; ++set)
        Draw(Audition);
    _device.Call(IGachaService::SelectAuditionAsync, Audition, 0);
    Draw(601);
    EXPECT_THAT(endsEarly(), ElementsAre(Newcomers, Steps, AuditionGacha));
    EXPECT_EQ(_device.Call(IHomeService::GetHomeDataAsync, {}).GachaOverrideEndDate, Status().OverrideEndDate);
    ExpectRefused(LimitExceed, IGachaService::DrawGachaAsync, 601, 1);
    AsUser(1, [&](Call& call) {
        const auto isOffered = [&](int id) { return GachaBook::Of(call).IsOffered(GachaMaster::Get(id), call.Now()); };
        EXPECT_TRUE(isOffered(Daily));
        EXPECT_FALSE(isOffered(Newcomers) || isOffered(AuditionGacha));
    });
    Pass(TimeSpan::FromDays(31));
    EXPECT_FALSE(Status().OverrideEndDate.Find(Steps)) << "after a month, the steps must be available again";
}

TEST_F(GachaServiceTest, AnAuditionGrantsOnlyTheChosenCardSet)
{
    constexpr int Form = 904;
    const auto& keep = IGachaService::SelectAuditionAsync;
    Give(Form, 1);
    const auto owned = RecordOf(1)->Inventory;
    Draw(Audition);
    ExpectRefused(ConditionNotSatisfied, keep, Audition, 0);
    Draw(Audition);
    const GachaResponse last = Draw(Audition);
    ExpectRefused(LimitExceed, IGachaService::DrawGachaAsync, Audition, 1);
    ASSERT_EQ(last.AuditionCards.size(), 3u);
    EXPECT_TRUE(DeepEquals(last.AuditionCards.back(), last.DrawCards));
    EXPECT_TRUE(DeepEquals(_device.Call(IGachaService::GetAuditionCardsAsync, Audition), last.AuditionCards));
    EXPECT_TRUE(DeepEquals(owned, RecordOf(1)->Inventory));

    ExpectRefused(BadRequest, keep, Audition, 3);
    ExpectRefused(BadRequest, keep, Audition, -1);
    ExpectRefused(BadRequest, keep, Single, 0);
    EXPECT_TRUE(DeepEquals(_device.Call(keep, Audition, 1).DrawCards, last.AuditionCards[1]));
    EXPECT_EQ(Held(Form), 0);
    EXPECT_EQ(Status().AuditionCounts.at(3).LimitCount, 1);
    EXPECT_TRUE(_device.Call(IGachaService::GetAuditionCardsAsync, Audition).empty());
}

// In older versions the audition ended after thirty rounds.
TEST_F(GachaServiceTest, AnAuditionDoesNotEndAfterThirtyRounds)
{
    constexpr int Gacha = 3, Form = 904;
    AsUser(1, [&](Call& call) { GachaBook::Of(call).Auditions[Gacha].KeptCount = 30; });
    Give(Form, 1);
    EXPECT_FALSE(Status().OverrideEndDate.contains(Gacha));
    for (int set = 0; set < 3; ++set)
        Draw(Audition);
    _device.Call(IGachaService::SelectAuditionAsync, Audition, 0);
    EXPECT_EQ(Status().AuditionCounts.at(Gacha).LimitCount, 31);
}

TEST_F(GachaServiceTest, AFullBonusGaugeBringsAnExtraCard)
{
    AsUser(1, [](Call& call) {
        GachaBook::Of(call).BonusCounts[1] = 55;
        GachaBook::Of(call).HalfwayBonuses = {1};
        GachaBook::Of(call).SelectBonusCounts[1] = 145;
    });
    const auto& choose = IGachaService::SelectBonusAsync;
    constexpr int Choice = 524001;
    ExpectRefused(ValueNotEnough, choose, 1, Choice, std::nullopt);

    const GachaResponse reply = Draw(TenTimes);
    EXPECT_EQ(reply.DrawCards.size(), 11u);
    EXPECT_EQ(CardMaster::Get(reply.DrawCards.back().CardId)->RarityPrimaryKey, 4);
    EXPECT_EQ(reply.BonusCount, 5);
    EXPECT_EQ(reply.SelectBonusCount, 155);

    ExpectRefused(BadRequest, choose, 1, std::nullopt, std::nullopt);
    ExpectRefused(BadRequest, choose, 1, Choice, 80400001);
    ExpectRefused(BadRequest, choose, 1, 131001, std::nullopt);
    ExpectRefused(TermsNotValid, choose, 999, Choice, std::nullopt);
    EXPECT_EQ(_device.Call(choose, 1, Choice, std::nullopt).SelectBonusCount, 5);
    EXPECT_TRUE(RecordOf(1)->Inventory.Cards.contains(Choice));
}

TEST_F(GachaServiceTest, AnOwnedSongCannotBeChosenAsABonus)
{
    constexpr int Song = 4001;
    EditTable<GachaMaster>([](auto& gachas) { gachas.at(0).SelectBonusRewardsPrimaryKey = {Song}; });
    AsUser(1, [](Call& call) { GachaBook::Of(call).SelectBonusCounts[1] = 300; });
    const auto& choose = IGachaService::SelectBonusAsync;
    EXPECT_EQ(_device.Call(choose, 1, std::nullopt, Song).SelectBonusCount, 150);
    ExpectRefused(RewardLimitExceed, choose, 1, std::nullopt, Song);
}

TEST_F(GachaServiceTest, SurplusPointsAreKeptWhenABonusGaugeBecomesShorter)
{
    AsUser(1, [](Call& call) {
        GachaBook::Of(call).BonusCounts[1] = 55;
        GachaBook::Of(call).HalfwayBonuses = {1};
    });
    EditTable<GachaBonusMaster>([](auto& rows) {
        for (GachaBonusMaster& row : rows)
            row.MaxValue = row.IsMain ? 40 : 15;
    });
    const auto cardsAndCount = [this] {
        const GachaResponse reply = Draw(Single);
        return std::pair(reply.DrawCards.size(), reply.BonusCount);
    };
    EXPECT_EQ(cardsAndCount(), std::pair(2uz, 16));
    EXPECT_EQ(cardsAndCount(), std::pair(2uz, 17))
        << "the bonus at half of the gauge must be paid too, and its count must start again";
    EXPECT_EQ(cardsAndCount(), std::pair(1uz, 18));
}

TEST_F(GachaServiceTest, AGachaResetsItsDrawLimitsWhenItReturns)
{
    static constexpr int Newcomers = 6, Limited = 601;
    const auto goTo = [this](int year) {
        EditTable<GachaMaster>([year](std::vector<GachaMaster>& gachas) {
            GachaMaster& gacha = *std::ranges::find(gachas, Newcomers, &GachaMaster::Id);
            gacha.StartDate = Date(year, 12, 31);
            gacha.EndDate = Date(year + 1, 1, 10);
        });
        _server.Clock().SetDate(Date(year, 12, 31, 12));
        _device = DeviceOf(1);
    };
    const auto drawAll = [this] {
        int count = 0;
        while (_device.StatusOf(IGachaService::DrawGachaAsync, Limited, 1) == TestDevice::Accepted)
            ++count;
        return count;
    };
    goTo(2025);
    EXPECT_EQ(drawAll(), 2);
    goTo(2026);
    EXPECT_EQ(drawAll(), 2);
    EXPECT_EQ(drawAll(), 0);
}

TEST_F(GachaServiceTest, AGachaForNewcomersStartsWhenTheTutorialEnds)
{
    static constexpr int GachaId = 6, DrawId = 601;
    // Older versions stored the first login already during the tutorial. Such a login must not count.
    AsUser(1, [](Call& call) { GachaBook::Of(call).FirstLogins[GachaId] = StartTime; });
    EXPECT_FALSE(Status().OverrideEndDate.Find(GachaId));
    Pass(TimeSpan::FromDays(30));
    _device = DeviceOf(1);
    EndTutorial();
    EXPECT_EQ(Status().OverrideEndDate.at(GachaId), StartTime.AddDays(33));
    Pass(TimeSpan::FromDays(3) + TimeSpan::FromMinutes(1));
    _device = DeviceOf(1);
    EXPECT_EQ(Status().OverrideEndDate.at(GachaId), StartTime.AddDays(33));
    ExpectRefused(TermsNotValid, IGachaService::DrawGachaAsync, DrawId, 1);
}

} // namespace
} // namespace Server
