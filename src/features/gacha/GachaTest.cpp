#include "app/links/CustomHrefCommand.h"
#include "app/links/DeepLinkManager.h"
#include "assets/sound/testing/HeardSounds.h"
#include "assets/testing/LocalResources.h"
#include "engine/layout/Layouts.h"
#include "engine/scene/Scenes.h"
#include "engine/widgets/FindWidget.h"
#include "features/gacha/GachaDrawData.h"
#include "features/gacha/GachaDrawHelper.h"
#include "features/gacha/GachaResultPresenter.h"
#include "features/gacha/GachaSaveData.h"
#include "features/gacha/result/AuditionGachaResultListPopUp.h"
#include "features/gacha/result/GachaResultIcon.h"
#include "features/gacha/top/GachaCarousel.h"
#include "features/gacha/top/GachaTopModel.h"
#include "features/gacha/top/GachaTopPresenter.h"
#include "master/MasterLoader.h"
#include "master/gacha/GachaMaster.h"
#include "master/items/RewardMaster.h"
#include "master/testing/FillTable.h"
#include "net/ApiClient.h"
#include "net/testing/ScreenTest.h"
#include "shared/api/IGachaService.h"
#include "shared/helpers/DateTimeHelper.h"
#include "ui/items/ConsumeStockElement.h"
#include "ui/items/StockIcon.h"
#include "ui/items/StockItemAmountChangeView.h"

using namespace Shared::Services;
using testing::AllOf;
using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsSupersetOf;
using testing::Not;

namespace {

class GachaTest : public ScreenTest {
protected:
    static constexpr int Nightly = 1, Steps = 2, Audition = 3, Newcomers = 6;
    static constexpr int Diamond = StockMaster::FreeDiamondId;

    explicit GachaTest(Options options = {}) : ScreenTest(std::move(options)) { ChangePlayer("give 1 Stock 1 20000"); }

    // Opens the screen on this gacha, without the popup that explains auditions.
    void OpenTop(int gachaId)
    {
        GachaSaveData saveData;
        saveData.CheckedGachaTypes = {static_cast<int>(GachaType::Audition)};
        saveData.UpdateFirstGachaId(gachaId);
        Open("GachaTop");
        Settle();
    }

    static void Confirm()
    {
        Settle();
        Press("抽");
        WatchShow();
    }

    static void WatchShow()
    {
        AwaitScreen("GachaAnimation");
        EXPECT_FALSE(DeepLinkManager::Enabled())
            << "links must be disabled during the animation, because one would lead away from it";
        while (SceneManager::CurrentSceneName() != "GachaResult") {
            TapAt({300, 300});
            StepSeconds(0.5f);
        }
        Settle();
    }

    // Chooses the first of the bonuses that are offered when the gauge is full.
    static void ChooseBonus()
    {
        AwaitText("今晚誰在台上 選擇獎勵");
        Settle();
        Press("收取");
        Acknowledge("要選這一樣嗎？");
        Acknowledge("獲得獎勵！", "關閉");
        Settle();
    }

    static std::vector<int> CardsIn(std::string_view name)
    {
        std::vector<int> ids;
        for (const auto& icon : Named(name)->FindAll<GachaResultIcon>())
            if (icon->GetNode()->IsActiveInTree())
                ids.push_back(icon->GetNode()->Find<CardIcon>()->Card()->Id);
        return ids;
    }
};

TEST_F(GachaTest, APaidDrawGivesThePlayerTenCards)
{
    OpenTop(Nightly);
    const int diamonds = Player::GetDiamondNum();
    Press("3,000");
    AwaitText("消耗3000鑽石\n來抽「今晚誰在台上」。");
    Confirm();
    EXPECT_EQ(Player::GetDiamondNum(), diamonds - 3000);
    const auto cards = CardsIn("results");
    EXPECT_EQ(cards.size(), 10u);
    for (const int id : cards)
        EXPECT_TRUE(Player::FindCard(id)) << id;
    ExpectServerAgrees();

    // A new card grows when it is touched, to show that a long press opens its details. A duplicate does not.
    for (const Ref<GachaResultIcon>& icon : Named("results")->FindAll<GachaResultIcon>()) {
        const Ref<CardIcon> card = icon->GetNode()->Find<CardIcon>();
        const float width = card->GetRect()->WorldBounds().width;
        const Vector2 touch = CenterOf(card);
        FingerDown(touch);
        StepSeconds(0.1f);
        EXPECT_EQ(card->GetRect()->WorldBounds().width > width, icon->CardStatus() == GachaCardStatus::NewCard);
        FingerUp(touch);
    }

    ExpectToPay({{Diamond, Named("oneMore")}}, [] {
        Press("oneMore");
        Confirm();
    });
    Press("ok");
    AwaitScreen("GachaTop");
    EXPECT_EQ(TextOf("bonus"), "多一位成員 20 / 60 ★3確定 30 ★4確定");
}

TEST_F(GachaTest, ADrawFinishesNormallyIfTheMonthEndsDuringIt)
{
    OpenTop(Nightly);
    Press("3,000");
    Settle();
    Press("抽");
    AwaitScreen("GachaAnimation");
    _server.Command("clock 2025-02-01 08:00");
    WatchShow();
    EXPECT_EQ(CardsIn("results").size(), 10u);
    StepSeconds(2); // long enough for the header to count up the mileage
    EXPECT_EQ(TextOf("remaining"), "1000");
}

struct PlacesBehindCards {
    static constexpr int OfSteps = 117001, OfAudition = 724001;

    PlacesBehindCards()
    {
        const auto path = [](int card) {
            return Format("ondemand/gacha/top/live2d_bg/card_background_{0:D9}_1.jpg", card);
        };
        Resources.Publish({{path(OfSteps), LocalResources::Png(2, 2)},
                           {path(OfAudition), LocalResources::Png(4, 2)},
                           {"ondemand/gacha/top/specific/00002.jpg", LocalResources::Png(2, 2)}});
    }

    TestResources Resources;
};

class GachaBackgroundTest : protected PlacesBehindCards, public GachaTest {
protected:
    GachaBackgroundTest() : GachaTest({.Resources = Resources.Folder()}) {}
};

TEST_F(GachaBackgroundTest, ABackgroundThatLoadsLateDoesNotReplaceTheCurrentOne)
{
    _server.Command("file specific/00002 slow 3");
    OpenTop(Steps);
    const auto banners = FindFirst<GachaCarousel>();
    banners->JumpTo(banners->SelectedIndex() + 1);
    StepSeconds(6);
    EXPECT_EQ(Named("place")->Get<TextureImage>()->GetTexture()->Width(), 4);
}

TEST_F(GachaTest, ReloadingTheScreenTakesLessThanHalfASecond)
{
    OpenTop(Nightly);
    const double start = Clock::RealTime();
    Await(SceneManager::ReloadActiveSceneAsync());
    EXPECT_LT(Clock::RealTime() - start, 0.35);
}

TEST_F(GachaTest, ALostReplyDoesNotCauseASecondDraw)
{
    OpenTop(Nightly);
    const int diamonds = Player::GetDiamondNum();
    _server.Command("drop DrawGachaAsync after");
    Press("3,000");
    Settle();
    Press("抽");
    StepUntil([] { return Shows("重試") || SceneManager::CurrentSceneName() == "GachaAnimation"; });
    if (Shows("重試"))
        Press("重試");
    WatchShow();
    TakeErrors();
    EXPECT_EQ(Player::GetDiamondNum(), diamonds - 3000);
    ExpectServerAgrees();
}

TEST_F(GachaTest, PaidCardsAppearEvenIfTheAnimationFails)
{
    // This layout has none of the parts that the screen needs, so the screen cannot open.
    Layouts::Define("GachaAnimation", "<GachaAnimationPresenter/>");
    OpenTop(Nightly);
    const int diamonds = Player::GetDiamondNum();
    Press("3,000");
    Settle();
    Press("抽");
    AwaitScreen("GachaResult");
    Settle();
    TakeErrors();
    EXPECT_EQ(CardsIn("results").size(), 10u);
    EXPECT_EQ(Player::GetDiamondNum(), diamonds - 3000);
    Press("ok");
    AwaitScreen("GachaTop");
    ExpectServerAgrees();
}

TEST_F(GachaTest, AnUnknownCardDoesNotHideTheOtherCards)
{
    constexpr int Unknown = 999999;
    using enum GachaCardStatus;
    const GachaResponse reply{.DrawCards = {{Unknown}, {Unknown, AddDuplicate}, {Unknown, DuplicateNone}, {313001}}};
    const auto draw = std::make_shared<GachaDrawData>(reply, GachaDrawMaster::First());
    Open<GachaResultPresenter>([draw](auto screen) { return screen->InitializeAsync(draw); });
    Rest();
    EXPECT_TRUE(CanReach(FindEverywhere<GachaResultIcon>().back()));
    LeaveAndComeBack();
    EXPECT_TRUE(CanReach(FindEverywhere<GachaResultIcon>().back()));
}

TEST_F(GachaTest, TheResultsReopenEvenIfTheItemForADuplicateHasExpired)
{
    constexpr int Drawn = 313001;
    const GachaResponse reply{.DrawCards = {{Drawn, GachaCardStatus::RoyalStock}, {Drawn}}};
    const auto draw = std::make_shared<GachaDrawData>(reply, GachaDrawMaster::First());
    Open<GachaResultPresenter>([draw](auto screen) { return screen->InitializeAsync(draw); });
    Rest();
    EditTable<StockMaster>([](auto& stocks) {
        for (StockMaster& stock : stocks)
            if (stock.Category == StockCategory::CardStack)
                stock.EndDate = DateTimeHelper::Now();
    });
    LeaveAndComeBack();
    EXPECT_TRUE(CanReach(FindEverywhere<GachaResultIcon>().back()));
}

TEST_F(GachaTest, TheResultsShowTheShellsReceivedForDuplicates)
{
    using enum GachaCardStatus;
    constexpr int Drawn = 313001;
    const int each = CardMaster::Get(Drawn)->Rarity()->SealAmount;
    ChangePlayer(fmt::format("give 1 Stock {} {}", StockMaster::SoundShellId, 2 * each));
    const int held = Player::GetSoundShellNum();
    const GachaResponse reply{.DrawCards = {{Drawn}, {Drawn, AddDuplicate}, {Drawn, DuplicateNone}}};
    const auto draw = std::make_shared<GachaDrawData>(reply, GachaDrawMaster::First());
    Open<GachaResultPresenter>([draw](auto screen) { return screen->InitializeAsync(draw); });
    Rest();
    EXPECT_THAT(TextsOf("shellCount"), ElementsAre(std::to_string(held - 2 * each), std::to_string(held)));
}

TEST_F(GachaTest, TheDrawsOfAGachaAreShownEvenIfItNamesAnUnknownCard)
{
    EditTable<CardMaster>([lacking = GachaMaster::Get(Nightly)->PickUpCardsPrimaryKey.front()](auto& cards) {
        std::erase_if(cards, [=](const CardMaster& card) { return card.Id == lacking; });
    });
    OpenTop(Nightly);
    EXPECT_TRUE(Shows("3,000"));
}

TEST_F(GachaTest, OnlyOneMessageAppearsIfTheGachaCannotReopen)
{
    OpenTop(Nightly);
    Press("3,000");
    Confirm();
    // The game first tries to go back to the earlier gacha screen, and then to open a new one. Both call
    // GetStatusAsync(), which fails here each time.
    for (int call = 0; call < 2; ++call)
        _server.Command("fail IGachaService/GetStatusAsync 124");
    Press("ok");
    Acknowledge("現在不是開放期間。");
    StepUntil([] { return !SceneManager::IsLoading(); });
    Settle();
    EXPECT_FALSE(Shows("現在不是開放期間。"));
    ExpectError("124");
}

TEST_F(GachaTest, AnUnaffordableDrawIsNotSentToTheServer)
{
    OpenTop(Nightly);
    Player::Data->Inventory.Stocks = {{Diamond, 2999}};
    _server.TakeCalls();
    Press("3,000");
    Acknowledge("不足", "取消");
    Settle();
    EXPECT_THAT(_server.TakeCalls(), Not(testing::Contains("IGachaService/DrawGachaAsync")));
}

TEST_F(GachaTest, AnAuditionIsPaidOnlyWhenASetOfCardsIsKept)
{
    constexpr int Form = 904;
    ChangePlayer(fmt::format("give 1 Stock {} 1", Form));
    OpenTop(Audition);
    Press("免費");
    AwaitText("來抽「里民樂團徵選」。");
    Confirm();
    AwaitText("募集要正式採用的候補者吧！");
    for (int set = 2; set <= 3; ++set) {
        AwaitText(fmt::format("候補者募集! 第{}/3次", set));
        Press("ok");
        Confirm();
    }
    Acknowledge("候補者募集完畢。", "關閉");
    Settle();
    EXPECT_EQ(Player::GetStockNum(Form), 1);

    Press("resultList");
    AwaitText("轉蛋結果一覽");
    Rest();
    Tap(FindEverywhere<AuditionGachaResultListCell>().at(1)->GetNode()->AtPath("showSet"));
    AwaitText("2/3 結果");

    _server.Command("fail SelectAuditionAsync 124");
    PressAll({"ok", "確定"});
    Acknowledge("開放期間已結束");
    Settle();

    // The pages are still moving when the player presses OK. The movement must stop at once, so that the question is
    // about the set that is visible.
    Drag(CenterOf(Named("pages")) - Vector2{300, 0}, {700, 0}, Lift::Thrown);
    ExpectToPay({{Form, Named("ok")}}, [] {
        Press("ok");
        StepSeconds(1);
        EXPECT_TRUE(Shows("2/3 結果"));
        PressKey(Key::Enter);
        Settle();
        EXPECT_TRUE(Shows("確認本次轉蛋的結果"))
            << "a second press of Enter must not decide, because that gives up the other two sets";
        Press("確定");
        AwaitText("結果 2");
    });
    EXPECT_EQ(Player::GetStockNum(Form), 0);
    const auto cards = CardsIn("kept");
    EXPECT_EQ(cards.size(), 10u);
    const int shells = Player::GetSoundShellNum();
    if (shells > 0)
        EXPECT_EQ(TextsOf(Named("kept")->Find<StockItemAmountChangeView>()).back(), std::to_string(shells));
    for (const int id : cards)
        EXPECT_TRUE(Player::FindCard(id)) << id;
    Press("下一步");
    AwaitScreen("GachaTop");
    ExpectServerAgrees();
}

TEST_F(GachaTest, TheAuditionShowsNewlyDrawnSetsWhenThePlayerComesBack)
{
    constexpr int Form = 904;
    ChangePlayer(fmt::format("give 1 Stock {} 1", Form));
    OpenTop(Audition);
    Press("免費");
    Confirm();
    const auto service = ApiClient::Create<IGachaService>();
    const int draw = GachaMaster::Get(Audition)->GetDraws().front()->Id;
    Await(SceneManager::LoadSceneAsync("StockList"));
    Await(service.DrawGachaAsync(draw, 1));
    GoBackTo("GachaResult");
    EXPECT_TRUE(Shows("1/2 結果"));

    Await(SceneManager::LoadSceneAsync("StockList"));
    Await(service.DrawGachaAsync(draw, 1));
    Await(service.SelectAuditionAsync(draw, 0));
    GoBackTo("GachaTop");
}

TEST_F(GachaTest, AFullGaugeOffersABonusUntilOneIsTaken)
{
    ChangePlayer("veteran 1"); // the bonus gauge is now so full that the next draw of ten cards fills it
    OpenTop(Nightly);
    Press("3,000");
    Confirm();
    AwaitText("今晚誰在台上 選擇獎勵");
    PressBackKey();
    Press("收取");
    Acknowledge("要選這一樣嗎？", "取消");
    Settle();
    _server.Command("fail IGachaService/SelectBonusAsync 124");
    Press("收取");
    Acknowledge("要選這一樣嗎？");
    Acknowledge("開放期間已結束");
    Settle();
    Press("關閉");
    StepUntil([] { return !Shows("選擇獎勵"); });

    Press("ok");
    AwaitScreen("GachaTop");
    ChooseBonus();
    EXPECT_EQ(TextOf("selectBonus"), "自選獎勵 0 / 150");
    const auto banners = FindFirst<GachaCarousel>();
    for (const int step : {1, -1}) {
        banners->JumpTo(banners->SelectedIndex() + step);
        Settle();
    }
    EXPECT_EQ(TextOf("selectBonus"), "自選獎勵 0 / 150");
    ExpectServerAgrees();
}

TEST_F(GachaTest, TheBonusChoiceWaitsUntilTheRetryMessageHasClosed)
{
    ChangePlayer("veteran 1"); // the bonus gauge is now so full that the next draw of ten cards fills it
    OpenTop(Nightly);
    Press("3,000");
    Settle();
    Press("抽");
    AwaitScreen("GachaAnimation");
    // The header calls GetMileageStatusAsync() twice, and each of these commands affects one call. The first call must
    // succeed, because the results screen waits for it. So its command is a delay of 0 seconds, which changes nothing.
    // The second call fails, and so does its first retry.
    _server.Command("delay GetMileageStatusAsync 0");
    _server.Command("fail GetMileageStatusAsync 14");
    _server.Command("fail GetMileageStatusAsync 14");
    WatchShow();
    for (int failure = 0; failure < 2; ++failure) {
        AwaitText("重試");
        Rest(3);
        EXPECT_FALSE(Shows("選擇獎勵"));
        Press("重試");
    }
    ChooseBonus();
}

TEST_F(GachaTest, NoBonusChoiceAppearsIfAllBonusesAreOwned)
{
    constexpr int Song = 4001;
    ChangePlayer("veteran 1"); // the bonus gauge is now so full that the next draw of ten cards fills it
    ChangePlayer(fmt::format("give 1 Music {} 1", RewardMaster::Get(Song)->RewardId));
    EditTable<GachaMaster>([](std::vector<GachaMaster>& gachas) {
        GachaMaster& gacha = *std::ranges::find(gachas, Nightly, &GachaMaster::Id);
        gacha.SelectBonusCardsPrimaryKey.clear();
        gacha.SelectBonusRewardsPrimaryKey = {Song};
    });
    Await(ApiClient::Create<IGachaService>().DrawGachaAsync(103, 1));
    OpenTop(Nightly);
    EXPECT_EQ(TextOf("selectBonus"), "自選獎勵 150 / 150");
    EXPECT_FALSE(Shows("選擇獎勵"));
}

TEST_F(GachaTest, ChoosingABonusEmptiesTheGauge)
{
    ChangePlayer("veteran 1");
    OpenTop(Nightly);
    Press("3,000");
    Confirm();
    ChooseBonus();
    EXPECT_EQ(TextOf("selectBonus"), "自選 0 / 150");
    LeaveAndComeBack();
    Settle();
    EXPECT_EQ(TextOf("selectBonus"), "自選 0 / 150");
}

TEST_F(GachaTest, ADrawsExtraRewardsAppearOneByOne)
{
    EditTable<GachaMaster>([](std::vector<GachaMaster>& gachas) {
        std::ranges::find(gachas, Nightly, &GachaMaster::Id)->BonusStockId = 501;
    });
    GachaResponse reply{.DrawCards = {{.CardId = 313001}}, .SelectBonusCount = 150};
    reply.PickupMemberDuplicateBonuses = {{RewardCategory::Stock, 301, 2}};
    const auto* paid = GachaDrawMaster::First(
        [](const auto* draw) { return draw->GachaPrimaryKey == Nightly && draw->StockAmount == 3000; });
    const auto draw = std::make_shared<GachaDrawData>(reply, paid);
    Open<GachaResultPresenter>([draw](auto screen) { return screen->InitializeAsync(draw); });

    const std::array boxes{"PICK UP成員重複獎勵", "獲得乾電池！", "今晚誰在台上 選擇獎勵"};
    for (const char* present : boxes) {
        AwaitText(present);
        Rest(1);
        for (const char* box : boxes)
            EXPECT_EQ(Shows(box), box == present) << box << " with " << present;
        if (present != boxes.back())
            Press("關閉");
    }
}

TEST_F(GachaTest, TheTicketCountIsLimitedByTheRemainingDraws)
{
    static constexpr int Ticket = 901, ByTicket = 104;
    ChangePlayer(fmt::format("give 1 Stock {} 9", Ticket));
    EditTable<GachaDrawMaster>([](std::vector<GachaDrawMaster>& draws) {
        std::ranges::find(draws, ByTicket, &GachaDrawMaster::Id)->DrawLimit = 5;
    });
    GachaDrawHelper::ConfirmAndExecuteAsync(GachaDrawMaster::Get(ByTicket), {}, /*drawnCount*/ 2).Forget();
    Settle();
    Tap(Named("max"));
    EXPECT_THAT(TextsOf(FindFirst<ConsumeStockElement>()), ElementsAre("持有數", "9", "6"));
}

TEST_F(GachaTest, AnAuditionDoesNotOfferToUseSeveralTickets)
{
    static constexpr int Ticket = 901, Set = 301;
    ChangePlayer(fmt::format("give 1 Stock {} 9", Ticket));
    EditTable<GachaDrawMaster>([](std::vector<GachaDrawMaster>& draws) {
        std::ranges::find(draws, Set, &GachaDrawMaster::Id)->StockPrimaryKey = Ticket;
    });
    GachaDrawHelper::ConfirmSelectAuditionAndExecuteAsync(GachaDrawMaster::Get(Set), 0).Forget();
    AwaitText("確認本次轉蛋的結果");
    EXPECT_FALSE(Named("max"));
}

TEST_F(GachaTest, DrawingAgainCostsTheNewPriceAfterATableUpdate)
{
    const auto update = [] {
        EditTable<GachaDrawMaster>([](std::vector<GachaDrawMaster>& draws) {
            for (GachaDrawMaster& draw : draws)
                draw.StockAmount -= 50;
        });
    };
    OpenTop(Nightly);
    Press("3,000");
    AwaitText("消耗3000鑽石");
    update();
    Confirm();
    EXPECT_THAT(TextsOf("oneMore"), Contains("2,950"));
    update(); // lowers the price while the results are open
    Press("oneMore");
    AwaitText("消耗2900鑽石");
}

TEST_F(GachaTest, ADrawWithSeveralTicketsShowsTheBonusItemsOfEach)
{
    constexpr int Ticket = 901, Battery = 501;
    ChangePlayer(fmt::format("give 1 Stock {} 3", Ticket));
    EditTable<GachaMaster>([](std::vector<GachaMaster>& gachas) {
        std::ranges::find(gachas, Nightly, &GachaMaster::Id)->BonusStockId = Battery;
    });
    OpenTop(Nightly);
    Press("1〜10");
    Settle();
    Tap(Named("max"));
    Confirm();
    AwaitText("獲得乾電池！");
    const int held = Player::GetStockNum(Battery);
    EXPECT_THAT(TextsOf(FindFirst<ConsumeStockElement>()),
                ElementsAre("持有數", std::to_string(held - 3), std::to_string(held)));
}

TEST_F(GachaTest, TheRouletteAwardsAnEffectForALaterStep)
{
    _server.Command("seed 5"); // with this seed, no member is drawn twice; a duplicate would open another popup first
    OpenTop(Steps);
    EXPECT_EQ(TextOf("limit"), "STEP1");
    Press("nextWheel");
    AwaitText("轉到的特效可以在STEP3使用！");
    PressBackKey();
    EXPECT_FALSE(FindWidget("close"));
    Press("1,500");
    Settle();
    Press("抽");
    AwaitScreen("GachaAnimation");
    Orvel::AssetManagement::MasterLoader::ClearCacheAll(); // as after an update of the tables
    WatchShow();
    StepUntil([] { return bool(FindWidget("spin")); });
    PressBackKey();
    HeardSounds wheel;
    Press("spin");
    AwaitText("GET!");
    EXPECT_THAT(wheel.Take(), Contains(OutgameSE::RouletteSpin));
    const int won = Await(ApiClient::Create<IGachaService>().GetStatusAsync()).RouletteIds.at(Steps).at(0);
    EXPECT_THAT(TextOf("prizeName"), HasSubstr(GachaRouletteMaster::Get(won)->GetName()));
    const auto slots = Named("disk")->FindAll<StockIcon>();
    const auto top = std::ranges::max_element(slots, {}, [](const auto& icon) { return CenterOf(icon).y; });
    EXPECT_EQ(GachaDrawMaster::Get(201)->RouletteTargetsPrimaryKey.at(top - slots.begin()), won);
    StepSeconds(1);
    PressKey(Key::Enter);
    StepSeconds(2);
    const auto effects = [] {
        std::size_t count = 0;
        for (const auto& icon : Named("won")->FindAll<StockIcon>())
            count += icon->GetNode()->IsActiveInTree();
        return count;
    };
    EXPECT_EQ(effects(), 1);
    PressKey(Key::Enter);
    EXPECT_FALSE(FindWidget("close")) << "another press of Enter after the roulette must not open a popup";
    Press("ok");
    AwaitScreen("GachaTop");
    Settle();
    EXPECT_EQ(TextOf("limit"), "STEP2");
    EXPECT_EQ(effects(), 1);

    HeardSounds sounds;
    Press("ratesWithEffects");
    AwaitText("特效使用出現機率");
    EXPECT_THAT(sounds.Take(), ElementsAre(OutgameSE::OK));
}

TEST_F(GachaTest, TheRouletteButtonIsReachableInAGachaOfManySteps)
{
    EditTable<GachaDrawMaster>([](std::vector<GachaDrawMaster>& draws) {
        std::ranges::find(draws, 201, &GachaDrawMaster::Id)->DrawLimit = 8;
    });
    OpenTop(Steps);
    Press("nextWheel");
    AwaitText("轉到的特效可以在STEP10使用！");
}

TEST_F(GachaTest, TheLastStepOffersNoFurtherRoulette)
{
    for (const int step : {201, 202})
        Await(ApiClient::Create<IGachaService>().DrawGachaAsync(step, 1));
    OpenTop(Steps);
    EXPECT_EQ(TextOf("limit"), "STEP3");
    EXPECT_TRUE(FindWidget("ratesWithEffects"));
    EXPECT_FALSE(FindWidget("nextWheel"));
}

TEST_F(GachaTest, OpeningAGachaByALinkShowsHowManyDrawsAreLeft)
{
    const GachaDrawMaster* draw = GachaMaster::Get(Newcomers)->GetDraws().front();
    Await(ApiClient::Create<IGachaService>().DrawGachaAsync(draw->Id, 1));
    OpenTop(Nightly);
    EXPECT_FALSE(Shows("還有0次!")) << "this gacha has no limit of draws, so it must not show how many are left";
    CustomHrefCommand::Execute(fmt::format("scene:GachaTop,{}", Newcomers));
    Rest();
    EXPECT_EQ(TextOf("limit"), fmt::format("還有{}次!", draw->DrawLimit - 1));
}

TEST_F(GachaTest, TheRatesOfAllCardsOfARarityAddUpToTheRateOfTheRarity)
{
    OpenTop(Nightly);
    Press("gachaDetail");
    Press("★3以上");
    Settle();
    EXPECT_EQ(TextOf("rarities"), "★★★★\n★★★");
    EXPECT_EQ(TextOf("rates"), "6%\n94%");
    float sum = 0;
    for (const std::string& text : TextsOf("memberRates"))
        if (text.ends_with("%"))
            sum += std::stof(text);
    EXPECT_NEAR(sum, 94, 0.01);
}

class GachaModelTest : public GachaTest {
protected:
    static const GachaMaster* Opened(GachaStatus status, bool forced = false)
    {
        return GachaTopModel(std::move(status), forced).SelectedGachaMaster.Get();
    }
};

TEST_F(GachaModelTest, AGachaWithAFreeDrawOpensFirst)
{
    GachaSaveData().UpdateFirstGachaId(Steps);
    EXPECT_EQ(Opened({}, true)->Id, Steps);
    EXPECT_EQ(Opened({})->Id, Newcomers)
        << "a new player must first see the gacha for newcomers, which is cheaper and ends soon";
    EXPECT_EQ(Opened({.LimitCounts = {{602, 1}}})->Id, Nightly);
    const GachaStatus withoutFreeDraw{.LimitCounts = {{105, 1}, {602, 1}}};
    EXPECT_EQ(Opened(withoutFreeDraw)->Id, Audition);
    const GachaStatus withoutAudition{.LimitCounts = {{105, 1}, {602, 1}}, .AuditionCounts = {{Audition, {0, 3}}}};
    EXPECT_EQ(Opened(withoutAudition)->Id, Newcomers);
    GachaSaveData lookedAtAll{.LastCheckGachaId = Steps};
    for (const GachaMaster* gacha : GachaMaster::GetList())
        lookedAtAll.CheckedGachaIDs.insert(gacha->Id);
    lookedAtAll.Save();
    EXPECT_EQ(Opened(withoutAudition)->Id, Steps);
    EXPECT_FALSE(GachaSaveData::Load().HasNewGacha());

    // The gacha that was shown last has now ended, so the screen opens on another one. The ended gacha is removed from
    // CheckedGachaIDs.
    const GachaStatus over{.OverrideEndDate = {{Steps, DateTimeHelper::Now().AddSeconds(-1)}}};
    EXPECT_EQ(Opened(over, true)->Id, Newcomers);
    EXPECT_FALSE(GachaSaveData::Load().CheckedGachaIDs.contains(Steps));
}

TEST_F(GachaModelTest, AUsedUpGachaIsNeverMarkedNew)
{
    const auto service = ApiClient::Create<IGachaService>();
    constexpr int NewcomersDraw = 601, NewcomersFreeDraw = 602;
    for (const int draw : {NewcomersDraw, NewcomersDraw, NewcomersFreeDraw, 201, 202, 203})
        Await(service.DrawGachaAsync(draw, 1));
    const GachaTopModel model(Await(service.GetStatusAsync()), true);
    GachaSaveData lookedAt;
    for (const GachaMaster* gacha : model.GachaMasters())
        lookedAt.CheckedGachaIDs.insert(gacha->Id);
    EXPECT_TRUE(lookedAt.CheckedGachaIDs.contains(Nightly));
    EXPECT_FALSE(lookedAt.CheckedGachaIDs.contains(Newcomers) || lookedAt.CheckedGachaIDs.contains(Steps));
    EXPECT_FALSE(lookedAt.HasNewGacha());
}

TEST_F(GachaModelTest, EachKindOfDrawOffersOnlyItsCheapestPrice)
{
    GachaSaveData().UpdateFirstGachaId(Nightly);
    const auto drawIds = [](GachaStatus status) {
        const GachaTopModel model(std::move(status), true);
        std::vector<int> ids;
        for (const auto& option : model.DrawOptions())
            ids.push_back(option.CanDraw ? option.Draw->Id : -option.Draw->Id);
        return ids;
    };
    EXPECT_THAT(drawIds({}), ElementsAre(101, 105, 103, 104));
    EXPECT_THAT(drawIds({.LimitCounts = {{101, 1}, {105, 1}}}), ElementsAre(-101, 102, 103, 104));

    GachaSaveData().UpdateFirstGachaId(Steps);
    EXPECT_THAT(drawIds({}), ElementsAre(201));
    EXPECT_THAT(drawIds({.LimitCounts = {{201, 1}}}), ElementsAre(202));
    EXPECT_THAT(drawIds({.LimitCounts = {{201, 1}, {202, 1}}}), ElementsAre(203));
}

} // namespace
