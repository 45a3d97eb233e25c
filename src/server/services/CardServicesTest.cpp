#include "master/cards/CardGrowthMasters.h"
#include "master/cards/CardMaster.h"
#include "master/cards/ParameterMasters.h"
#include "master/items/StockMaster.h"
#include "master/testing/FillTable.h"
#include "server/testing/OnePlayerTest.h"
#include "shared/Player.h"
#include "shared/api/ICardService.h"
#include "shared/api/ICharacterService.h"

namespace Server {
namespace {

using namespace Shared::Objects;
using namespace Shared::Services;
using enum ApiStatusCode;
using testing::ElementsAre;
using testing::Pair;

class CardServicesTest : public OnePlayerTest {
protected:
    using Stocks = OrderedMap<int, int>;

    static constexpr int Platinum = 114001;
    static constexpr int OfSameCharacter = 117001;
    static constexpr int Single = 131001;
    static constexpr int NotOwned = 213001;
    static constexpr int Tape = 101;
    static constexpr int PlatinumTape = 114;
    static constexpr int Notes = 201;
    static constexpr int Needle = 301;
    static constexpr int Snack = 401;

    void Own(const Stocks& stocks)
    {
        AsUser(1, [&](Call&) { Player::Data->Inventory.Stocks = stocks; });
    }
};

TEST_F(CardServicesTest, ADeckThatBreaksARuleIsRefused)
{
    _server.RunCommand(fmt::format("give 1 Card {}", OfSameCharacter));
    const std::pair<Deck, ApiStatusCode> refused[] = {
        {{11, "多的", {}}, BadRequest},
        {{2, "別人的", {NotOwned}}, BadRequest},
        {{2, "負的", {-1}}, BadRequest},
        {{2, "兩次", {Platinum, 0, 0, 0, Platinum}}, MainDeckSettingNotCorrect},
        {{2, "分身", {Platinum, OfSameCharacter}}, MainDeckSettingNotCorrect},
        {{2, "太長", std::vector<int>(7)}, LimitExceed},
        {{1, "缺人", {Platinum, 122001, 0, 143001}}, MainDeckSettingNotCorrect},
        {{2, " ", {}}, StringLengthNotCorrect},
    };
    for (const auto& [deck, code] : refused) {
        SCOPED_TRACE(deck.Name);
        ExpectRefused(code, ICardService::ModifyDeckContentAsync, deck);
    }
    ExpectRefused(MainDeckSettingNotCorrect, ICardService::SetMainDeckIdAsync, 2);

    _device.Call(ICardService::ModifyDeckContentAsync, {2, "夜班", {OfSameCharacter, 122001, Single, 143001, 0, 0}});
    _device.Call(ICardService::SetMainDeckIdAsync, 2);
    EXPECT_EQ(RecordOf(1)->MainDeck().Name, "夜班");
    EXPECT_EQ(RecordOf(1)->MainDeck().CardIds.at(0), OfSameCharacter);
}

TEST_F(CardServicesTest, ItemsThatSuitTheCardGiveMoreExperience)
{
    Own({{Tape, 9999}, {PlatinumTape, 9999}, {Notes, 1}});
    const int plain = StockMaster::Get(PlatinumTape)->Exp;
    EXPECT_EQ(_device.Call(ICardService::UpgradeCardAsync, Single, {{PlatinumTape, 1}}).Card->Level.Exp, plain);
    const auto reply = _device.Call(ICardService::UpgradeCardAsync, Platinum, {{PlatinumTape, 1}, {Tape, 2}});
    EXPECT_EQ(reply.Card->Level.Exp, 25 * plain + 400);
    EXPECT_EQ(reply.Stocks.at(Tape), 9997);
    EXPECT_EQ(RecordOf(1)->TutorialPhase, TutorialPhase::FinishCardUpgrade);

    for (const Stocks& wrong : {Stocks{}, Stocks{{Tape, 0}}, Stocks{{Tape, -5}}, Stocks{{Notes, 1}}, Stocks{{7777, 1}}})
        ExpectRefused(BadRequest, ICardService::UpgradeCardAsync, Platinum, wrong);
    ExpectRefused(StockNotEnough, ICardService::UpgradeCardAsync, Platinum, Stocks{{Tape, 2'000'000'000}});
    ExpectRefused(BadRequest, ICardService::UpgradeCardAsync, NotOwned, Stocks{{Tape, 1}});

    EXPECT_EQ(_device.Call(ICardService::UpgradeCardAsync, Platinum, {{PlatinumTape, 9990}}).Card->Level,
              (Level{50, CardExpMaster::Get(50)->TotalExp}));
    ExpectRefused(LimitExceed, ICardService::UpgradeCardAsync, Platinum, Stocks{{Tape, 1}});
    EXPECT_EQ(_device.Call(ICardService::UpgradeSkillAsync, Platinum, {{Notes, 1}}).Card->SkillLevel.Exp, 10);
}

TEST_F(CardServicesTest, TheLastLimitBreakUnlocksThePremiumIllustration)
{
    Own({{Needle, 99}, {13, 999}, {StockMaster::CoinId, 999'999}});
    ExpectRefused(ConditionNotSatisfied, ICardService::LimitBreakAsync, Platinum, Stocks{{Needle, 9}});
    ExpectRefused(ConditionNotSatisfied, ICardService::ChangeIllustTypeAsync, Platinum, CardIllustType::LimitBreak);

    std::vector<CardIllustType> illustrations;
    for (int step = 1; step <= 3; ++step) {
        AsUser(1, [](Call&) { Player::FindCard(Platinum)->Level.Value = Player::FindCard(Platinum)->MaxLevel(); });
        const auto rows = CardMaster::Get(Platinum)->GetLimitBreakItemMasters(step);
        const int needles = rows.at(0)->Amount;
        const int fragments = RecordOf(1)->Inventory.Stocks.at(13);
        ExpectRefused(StockNotEnough, ICardService::LimitBreakAsync, Platinum,
                      needles > 1 ? Stocks{{Needle, needles - 1}} : Stocks());

        const auto reply = _device.Call(ICardService::LimitBreakAsync, Platinum, {{Needle, needles}});
        EXPECT_EQ(reply.Stocks.at(13), fragments - rows.at(1)->Amount);
        illustrations.push_back(reply.Card->IllustType);
    }
    using enum CardIllustType;
    EXPECT_THAT(illustrations, ElementsAre(LimitBreak, LimitBreak, MaxLimitBreak));
    EXPECT_EQ(_device.Call(ICardService::ChangeIllustTypeAsync, Platinum, Normal)->IllustType, Normal);
}

TEST_F(CardServicesTest, StackingNeedsASpareCopyOrACommonItem)
{
    Own({{804, 9}, {801, 1}, {StockMaster::CoinId, 32'000}});
    ExpectRefused(StockNotEnough, ICardService::StackAsync, Platinum, Stocks());
    ExpectRefused(BadRequest, ICardService::StackAsync, Platinum, Stocks{{801, 1}});

    _server.RunCommand(fmt::format("give 1 DuplicateCard {}", Platinum));
    const auto reply = _device.Call(ICardService::StackAsync, Platinum, {});
    EXPECT_THAT(reply.DuplicateCards, ElementsAre(Pair(Platinum, 0)));
    EXPECT_EQ(reply.Stocks.at(StockMaster::CoinId), 24'000);

    for (const int count : {2, 3, 4})
        EXPECT_EQ(_device.Call(ICardService::StackAsync, Platinum, {{804, 1}}).Card->StackCount, count);
    ExpectRefused(LimitExceed, ICardService::StackAsync, Platinum, Stocks{{804, 1}});
}

TEST_F(CardServicesTest, StackingWithAnExpiredItemIsRefused)
{
    Own({{804, 9}, {StockMaster::CoinId, 32'000}});
    EditTable<StockMaster>([](auto& stocks) { std::ranges::find(stocks, 804, &StockMaster::Id)->EndDate = Date(); });
    ExpectRefused(TermsNotValid, ICardService::StackAsync, Platinum, Stocks{{804, 1}});
}

TEST_F(CardServicesTest, HigherCharacterRanksRaiseTheTrainingLimit)
{
    constexpr int Character = 11;
    constexpr int Prize = 402; // the item that rank 40 of the character brings
    Own({{Snack, 999}, {PlatinumTape, 999}});
    const auto feed = [&] {
        return _device.Call(ICharacterService::UpgradeParameterAsync, Character, 1, {{Snack, 99}});
    };

    const Level first = feed().Level;
    EXPECT_EQ(first.Exp, ParameterLevelMaster::Get(first.Value)->TotalExp);
    ExpectRefused(LimitExceed, ICharacterService::UpgradeParameterAsync, Character, 1, Stocks{{Snack, 1}});
    ExpectRefused(BadRequest, ICharacterService::UpgradeParameterAsync, Character, 3, Stocks{{Snack, 1}});

    AsUser(1, [](Call&) { Player::FindCard(Platinum)->Affection = 100; });
    EXPECT_EQ(_device.Call(ICardService::UpgradeCardAsync, Platinum, {{PlatinumTape, 999}}).Stocks.at(Prize), 1);
    EXPECT_GT(feed().Level.Value, first.Value);
}

} // namespace
} // namespace Server
