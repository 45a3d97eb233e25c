#include "features/cards/training/CardTraining.h"

#include "app/links/CustomHrefCommand.h"
#include "assets/downloads/RequestException.h"
#include "engine/input/RawInput.h"
#include "engine/scene/Scenes.h"
#include "engine/services/standins/ToastStandIn.h"
#include "features/cards/testing/CardScreenTest.h"
#include "features/cards/training/ParameterUpgradePresenter.h"
#include "master/characters/CharacterMaster.h"
#include "master/characters/CharacterRankRewardMaster.h"
#include "master/items/StockMaster.h"
#include "master/testing/FillTable.h"
#include "shared/Player.h"
#include "shared/consts/CharacterRankConsts.h"
#include "shared/helpers/DateTimeHelper.h"
#include "ui/cards/CardIcon.h"
#include "ui/items/RequiredStockCell.h"

using namespace Shared::Objects;
using Shared::Services::UpgradeCardResponse;
using testing::AllOf;
using testing::ElementsAre;
using testing::EndsWith;
using testing::HasSubstr;

class CardStackPresenter;
class CardUpgradePresenter;
class SkillUpgradePresenter;

namespace {

class CardTrainingTest : public CardScreenTest {
protected:
    static void Confirm()
    {
        Press("決定");
        Acknowledge("將會消耗道具。");
    }

    static void WatchTheShow()
    {
        StepUntil([] { return Named("show") != nullptr; });
        Press("OK");
    }
};

TEST_F(CardTrainingTest, TheTrainedCardHasTheValuesOfThePreview)
{
    OpenOn<CardUpgradePresenter>(Amo);
    EXPECT_FALSE(IsEnabled("決定"));
    for (int count = 0; count < 3; ++count)
        Tap(Named("items")->FindAll<Button>().at(3));
    Step();
    EXPECT_THAT(TextOf("figures"), HasSubstr("獲得經驗值 600"));
    const std::string level = TextOf("level");
    const std::string physical = TextsOf("values").back();

    Confirm();
    WatchTheShow();
    StepUntil([] { return !Named("show"); });
    AwaitScreen("CardUpgrade");
    EXPECT_THAT(TextOf("figures"), testing::StartsWith("等級 " + level + " 獲得經驗值 0"));
    EXPECT_THAT(TextOf("values"), EndsWith("Physical " + physical));
    EXPECT_THAT(TextOf("items"), HasSubstr("x17"));
    ExpectServerAgrees();
}

TEST_F(CardTrainingTest, PressingEnterTwiceAsksForPaymentOnlyOnce)
{
    OpenOn<CardUpgradePresenter>(Amo);
    Tap(Named("items")->FindAll<Button>().at(3));
    Press("決定");
    AwaitText("將會消耗道具。");
    Rest(1);
    PressKey(Key::Enter);
    StepUntil([] { return !Shows("將會消耗道具。"); });
    RawInput::KeyDown({Key::Escape});
    PressKey(Key::Enter);
    EXPECT_FALSE(Shows("將會消耗道具。"));
    Rest();
    EXPECT_EQ(SceneManager::CurrentSceneName(), "CardUpgrade");
}

TEST_F(CardTrainingTest, AMessageAppearsIfGoingBackFails)
{
    Open("Home");
    const auto failOnReturn = [visits = std::make_shared<int>()](auto) -> Task<> {
        if (++*visits > 1)
            throw Orvel::Network::RequestException(503, "no picture");
        return {};
    };
    Await(SceneManager::LoadSceneAsync("StockList", failOnReturn));
    Await(ISingleCardPresenter::LoadAsync<CardUpgradePresenter>(Amo));
    Press("backButton");
    StepUntil([] { return !SceneManager::IsLoading(); });
    Step();
    ExpectError("no picture");
    EXPECT_EQ(SceneManager::CurrentSceneName(), "CardUpgrade");
    EXPECT_THAT(ToastStandIn::Instance().Requests(), ElementsAre(HasSubstr("下載還沒有完成")));
}

TEST_F(CardTrainingTest, TrainingThatRaisesACharactersRankGivesTheRewardsAtOnce)
{
    constexpr int Honor = 202, Stamp = 7, Song = 140001, Floor = 2011;
    const std::pair<RewardCategory, int> gained[] = {
        {RewardCategory::Honor, Honor}, {RewardCategory::Stamp, Stamp}, {RewardCategory::Music, Song},
        {RewardCategory::Movie, Song},  {RewardCategory::Card, Wu},     {RewardCategory::ClubItem, Floor},
    };
    const auto card = Player::FindCard(Xiaoman);
    card->Affection = Shared::Consts::CharacterRankConsts::AffectionBorder;
    std::vector<CharacterRankRewardMaster> rewards;
    for (const auto& [category, id] : gained)
        rewards.push_back({.Id = static_cast<int>(rewards.size()),
                           .CharacterRank = card->GetCharacterRankValue() + 1,
                           .Category = category,
                           .RewardId = id,
                           .Amount = 1,
                           .EndDate = Date::Max()});
    FillTable(rewards);

    const auto trained = std::make_shared<Card>(*card);
    ++trained->Level.Value;
    Await(CardTraining::ApplyAsync(card, DoneTask(UpgradeCardResponse{.Card = trained})));

    const Inventory& owned = Player::Data->Inventory;
    EXPECT_TRUE(owned.Honors.contains(Honor) && owned.Stamps.contains(Stamp));
    EXPECT_TRUE(owned.Musics.contains(Song) && owned.Movies.contains(Song));
    EXPECT_EQ(Player::FindCard(Wu)->Level.Value, 1);
    EXPECT_EQ(Player::FindClubItem(Floor)->Level, 1);
}

TEST_F(CardTrainingTest, TrainingKeepsCardValuesThatTheServerDoesNotSend)
{
    const auto card = Player::FindCard(Xiaoman);
    card->Affection = 250;
    const auto trained = std::make_shared<Card>(Card{.Id = Xiaoman, .Level = {.Value = 2}, .SkillLevel = {.Value = 1}});
    Await(CardTraining::ApplyAsync(card, DoneTask(UpgradeCardResponse{.Card = trained})));
    EXPECT_EQ(card->Level.Value, 2);
    EXPECT_EQ(card->Affection, 250);
}

TEST_F(CardTrainingTest, ReachingTheLevelCapOffersALimitBreak)
{
    for (const char* reward : {"Stock 103 99", "Stock 301 1", "Stock 14 5"})
        Give(reward);
    Open("CardTop");
    Press("訓練");
    AwaitScreen("CardList");
    TapListed(Xiaoman);
    Press("自動選擇");
    Press("決定");
    AwaitText("經驗值不會保留。");
    Press("OK");
    WatchTheShow();
    Acknowledge("已訓練至最高等級。", "限界突破");
    AwaitScreen("LimitBreak");

    EXPECT_THAT(TextsOf("price"), ElementsAre("x5", "必要", HasSubstr("5"), HasSubstr("20"), "必要", HasSubstr("000")));
    EXPECT_FALSE(IsEnabled("決定"));
    Press("自動選擇");
    Confirm();
    AwaitText("限界突破結果");
    EXPECT_THAT(TextOf("result"), HasSubstr("等級上限 20 30"));
    Press("關閉");
    AwaitScreen("CardList");

    EXPECT_EQ(Listed(Xiaoman)->Card()->IllustType, CardIllustType::LimitBreak);
    EXPECT_EQ(Player::GetCoinNum(), 19'000);
    ExpectServerAgrees();
}

TEST_F(CardTrainingTest, GoingBackSkipsTheLimitBreakScreenAfterTheLimitBreak)
{
    for (const char* reward : {"Stock 103 99", "Stock 301 1", "Stock 14 5"})
        Give(reward);
    OpenOn<CardUpgradePresenter>(Xiaoman);
    Press("自動選擇");
    Confirm();
    WatchTheShow();
    Acknowledge("已訓練至最高等級。", "限界突破");
    AwaitScreen("LimitBreak");
    Press("自動選擇");
    Confirm();
    AwaitText("限界突破結果");
    CustomHrefCommand::Execute("scene:StockList");
    AwaitScreen("StockList");
    EXPECT_FALSE(Shows("限界突破結果"));
    GoBackTo("CardUpgrade");
}

TEST_F(CardTrainingTest, ARefusedTrainingKeepsTheChosenItems)
{
    Give("Stock 201 2");
    OpenOn<SkillUpgradePresenter>(Loko);
    Press("自動選擇");
    _server.Command("fail UpgradeSkillAsync StockNotEnough");
    Confirm();
    StepUntil([] { return !Shows("將會消耗道具。"); });
    Press("OK");
    Settle();
    EXPECT_EQ(Player::FindCard(Loko)->SkillLevel.Exp, 0);

    Confirm();
    WatchTheShow();
    AwaitText("沒有可以使用的道具。");
    EXPECT_EQ(Player::FindCard(Loko)->SkillLevel.Exp, 20);
    EXPECT_FALSE(IsEnabled("自動選擇"));
}

TEST_F(CardTrainingTest, ChosenItemsStayChosenAfterViewingTheCard)
{
    OpenOn<CardUpgradePresenter>(Amo);
    for (int count = 0; count < 3; ++count)
        Tap(Named("items")->FindAll<Button>().at(3));
    Step();
    const std::string figures = TextOf("figures");
    EXPECT_THAT(figures, HasSubstr("獲得經驗值 600"));
    LongPress(FindFirst<CardIcon>());
    AwaitScreen("CardDetail");
    GoBackTo("CardUpgrade");
    EXPECT_EQ(TextOf("figures"), figures);

    Confirm();
    WatchTheShow();
    StepUntil([] { return !Named("show"); });
    AwaitScreen("CardUpgrade");
    LeaveAndComeBack();
    EXPECT_THAT(TextOf("figures"), HasSubstr("獲得經驗值 0"));
    ExpectServerAgrees();
}

TEST_F(CardTrainingTest, StackingUsesSpareCopiesBeforeCommonItems)
{
    Give(fmt::format("DuplicateCard {}", Xiaoman));
    Give("Stock 801 5");
    OpenOn<CardStackPresenter>(Xiaoman);
    for (int step = 1; step <= 4; ++step) {
        const std::string promised = TextsOf("after").at(1);
        const auto train = [&] {
            Press("開始特訓");
            AwaitText("特訓將會消耗道具。");
            EXPECT_EQ(Shows("※會使用單曲記憶體。"), step > 1);
            if (step > 1) {
                Settle();
                PressKey(Key::Enter);
                Settle();
                EXPECT_TRUE(Shows("※會使用單曲記憶體。"))
                    << "the Enter that skips the last animation must not confirm the next payment";
            }
            Press("OK");
            StepUntil([&] { return TextsOf("before").at(1) == promised; });
        };
        if (step == 1) {
            train();
        } else {
            const auto prices = Named("price")->FindAll<RequiredStockCell>();
            ExpectToPay({{801, prices.at(1)}, {StockMaster::CoinId, prices.at(2)}}, train);
        }
        EXPECT_EQ(TextOf("reached"), std::to_string(step));
    }
    Acknowledge("已特訓至最高等級。", "關閉");
    AwaitScreen("Home");
    EXPECT_EQ(Player::GetStockNum(801), 2);
    ExpectServerAgrees();
}

TEST_F(CardTrainingTest, AnItemThatExpiresWhileShownCannotBeUsed)
{
    Give("Stock 801 5");
    OpenOn<CardStackPresenter>(Xiaoman);
    EXPECT_TRUE(IsEnabled("開始特訓"));
    EditTable<StockMaster>(
        [](auto& stocks) { std::ranges::find(stocks, 801, &StockMaster::Id)->EndDate = DateTimeHelper::Now(); });
    Press("開始特訓");
    Settle();
    EXPECT_FALSE(Shows("特訓將會消耗道具。"));
    EXPECT_FALSE(IsEnabled("開始特訓"));
}

TEST_F(CardTrainingTest, TheRankOfACharacterLimitsHowFarParametersCanBeTrained)
{
    Give("Stock 401 50");
    Open("Home");
    Await(ParameterUpgradePresenter::OpenAsync(11, 0));
    Settle();
    Press("自動選擇");
    Press("Physical");
    EXPECT_FALSE(IsEnabled("決定"));
    Press("自動選擇");
    LeaveAndComeBack();
    Confirm();
    AwaitText("x47");
    Settle();

    EXPECT_THAT(TextOf("effects"), AllOf(testing::StartsWith("+0.0%"), HasSubstr("+1.0%")));
    EXPECT_THAT(TextOf("gain"), HasSubstr("+1.0%"));
    EXPECT_TRUE(Shows("VeltRank升到5後"));
    EXPECT_FALSE(IsEnabled("決定"));
}

TEST_F(CardTrainingTest, HomeAnnouncesNewDeckSlotsAndTrainingLimitsOnce)
{
    Open("Home");
    ChangePlayer("veteran 1");
    const Task<> leaving = SceneManager::ReloadActiveSceneAsync();
    AwaitText("支援成員欄位解放");
    EXPECT_THAT(TextsOf("slots"), ElementsAre("2", "12"));
    Press("組合編成");
    AwaitScreen("DeckEdit");
    GoBackTo("Home");
    Acknowledge("故事解放", "關閉");
    AwaitText("駱可的數值強化上限");
    Press("關閉");
    LeaveAndComeBack();
    EXPECT_FALSE(Shows("解放") || Shows("上限"));
}

} // namespace
