#include <numeric>

#include "master/cards/CardMaster.h"
#include "master/events/BingoMasters.h"
#include "master/events/PokerMasters.h"
#include "master/events/RaidBossMaster.h"
#include "master/system/CommonTextMasters.h"
#include "master/testing/FillTable.h"
#include "shared/logic/EventBingo.h"
#include "shared/logic/EventPoker.h"
#include "shared/services/EventData.h"

using namespace Shared::Logic;
using Shared::Consts::EventPokerConsts;
using Shared::Services::RaidBossInfo;
using testing::ElementsAre;

namespace {

// Makes a hand from one letter for each card. With `isSuited`, all cards have the same suit. Otherwise the suits
// alternate.
EventPoker::Cards Hand(std::string_view faces, bool isSuited = false)
{
    EventPoker::Cards cards;
    for (const char face : faces) {
        const int suit = isSuited ? 0 : static_cast<int>(cards.size() % 4);
        cards.push_back({static_cast<int>(std::string_view("A23456789TJQK").find(face)) + 1, TrumpSuit{suit}});
    }
    return cards;
}

TEST(EventPoker, TheTablesRankEveryHand)
{
    const struct {
        const char* Faces;
        int Hash, Rank;
    } cases[]{{"AAAAK", 0, 11},      {"AAKKQ", 6, 2468},    {"TJQKA", 72, 1600},
              {"A2345", 5622, 1609}, {"75432", 5629, 7462}, {"22223", 6174, 166}};
    const auto& ranks = EventPokerConsts::Card5Ranks();
    for (const auto& [faces, hash, rank] : cases) {
        EventPokerConsts::RankCounts counts{};
        for (const auto& card : Hand(faces))
            ++counts[card.Rank()];
        EXPECT_EQ(EventPoker::HashQuinary(counts), hash) << faces;
        EXPECT_EQ(ranks[hash], rank) << faces;
    }
    EXPECT_EQ(std::accumulate(ranks.begin(), ranks.end(), 0), 26617201);

    const auto& flushes = EventPokerConsts::FlushRanks();
    EXPECT_THAT((std::array{flushes[0x1F00], flushes[0x100F], flushes[0x2F]}), ElementsAre(1, 10, 1599));
    EXPECT_EQ(std::accumulate(flushes.begin(), flushes.end(), 0), 3707115);
}

TEST(EventPoker, EachHandIsRecognisedWithItsScoringCards)
{
    using enum PokerHandCategory;
    const struct {
        EventPoker::Cards Cards;
        PokerHandCategory Category;
        std::size_t Making;
    } cases[]{
        {Hand("TJQKA", true), RoyalStraightFlush, 5},
        {Hand("A2345", true), StraightFlush, 5},
        {Hand("22223"), FourOfAKind, 4},
        {Hand("22233"), FullHouse, 5},
        {Hand("75432", true), Flush, 5},
        {Hand("A2345"), Straight, 5},
        {Hand("22234"), ThreeOfAKind, 3},
        {Hand("22334"), TwoPair, 4},
        {Hand("22345"), OnePair, 2},
        {Hand("QKA23"), HighCard, 0},
    };
    for (const auto& [cards, category, making] : cases) {
        EXPECT_EQ(EventPoker::CalculateHand(cards), category);
        EXPECT_EQ(EventPoker::WithoutExtraCards(cards, category).size(), making) << EnumName(category);
    }
    EXPECT_THROW(EventPoker::CalculateHand({{.Number = 99}}), std::out_of_range);
}

TEST(EventPoker, ACharacterHandCountsOnlyWithTheCardThatCompletesIt)
{
    // The cards 1 to 4 show four different characters. Card 5 shows the same character as card 1, the ace.
    std::vector<TrumpMaster> trumps;
    std::vector<CardMaster> cards;
    for (int number = 1; number <= 5; ++number) {
        trumps.push_back({.Id = number, .ImageId = number});
        cards.push_back({.Id = number, .CharacterPrimaryKey = number == 5 ? 1 : number});
    }
    FillTable(trumps);
    FillTable(cards);
    FillTable<PokerCharacterHandMaster>(
        {{.Id = 1, .CharacterIds = {1, 2}}, {.Id = 2, .CharacterIds = {2, 3}}, {.Id = 3, .CharacterIds = {1, 4}}});

    const auto hand = [](int id) { return PokerCharacterHandMaster::Get(id); };
    EXPECT_THAT(EventPoker::CalculateCharacterHands(Hand("A23", true)), ElementsAre(hand(1), hand(2)));
    EXPECT_THAT(EventPoker::CalculateCharacterHands(Hand("A234", true)), ElementsAre(hand(3)));
    EXPECT_THAT(EventPoker::CalculateCharacterHands(Hand("A235", true)), ElementsAre());
}

TEST(EventBingo, FindsCompleteLinesAndLinesMissingOneNumber)
{
    Bytes numbers(24, 7);
    for (const int cell : {0, 6, 17, 23, 1, 2, 3, 7, 16})
        numbers[cell] = 0;
    const EventBingo::Lines lines = EventBingo::CheckBingo(numbers);
    EXPECT_THAT(lines.Bingo, ElementsAre(10));
    EXPECT_THAT(lines.Reach, ElementsAre(0, 7));
    EXPECT_EQ(EventBingo::CheckBingo(Bytes(24, 0)).Bingo.size(), 12u);
    EXPECT_THROW(EventBingo::CheckBingo(Bytes(23, 0)), std::out_of_range);
}

TEST(EventBingo, EachCardUsesTheTableRowWhoseRangeContainsItsNumber)
{
    FillTable<BingoCardMaster>({{.MinCardNumber = 1}, {.MinCardNumber = 4}});
    EXPECT_EQ(EventBingo::GetBingoCardMaster(3)->MinCardNumber, 1);
    EXPECT_EQ(EventBingo::GetBingoCardMaster(25)->MinCardNumber, 4);
    EXPECT_ANY_THROW(EventBingo::GetBingoCardMaster(0));
}

TEST(RaidBossInfo, ASettingDecidesWhetherABossShowsHpOrDamage)
{
    RaidBossMaster master;
    master.AggregationPrimaryKey = 8;
    master.Name = "Pump";
    master.Hp = 1000;
    FillTable<RaidBossMaster>({master});
    const RaidBossInfo boss{.BossId = 8, .Number = 3, .Hp = 300};
    EXPECT_EQ(boss.Name(), "Pump Track. 3");

    FillTable<CommonValueMaster>({{.Id = CommonValueType::RaidEventHpMode, .Value = 0}});
    EXPECT_EQ(std::pair(boss.CalcStartHp(100), boss.CurrentHp()), std::pair(400l, 300l));
    FillTable<CommonValueMaster>({{.Id = CommonValueType::RaidEventHpMode, .Value = 1}});
    EXPECT_EQ(std::pair(boss.CalcStartHp(100), boss.CurrentHp()), std::pair(600l, 700l));
}

} // namespace
